namespace Character;

/// The bones of the figure, and the slots in which its pictures hang on them.
static class Skeleton
{
    /// `At` is the joint's place in the parent, with y up. With `Swing` a bone lags behind: 1 is for a loose braid, and a
    /// number below 0 for what stands up.
    public record Bone(string Name, string? Parent, int[]? At = null, double? Swing = null);

    /// An arm or a leg. Its last bone is put on the bone `To`, and its middle joint bends to the left (-1) or the right (1).
    public record Reach(string[] Bones, string To, double Bend);

    /// A place for pictures on a bone. While clothes are in it, the slot that it `Covers` shows nothing.
    public record Slot(string Name, string Bone, string? Covers = null);

    public static readonly Bone[] Bones =
    [
        new("root", null),
        new("hips", "root", [0, 232]),
        new("chest", "hips", [0, 30]),
        new("head", "chest", [0, 168]),
        new("face", "head", [0, 78]),
        new("mouth", "face", [0, -42]),
        new("brow_l", "face", [-34, 25]),
        new("brow_r", "face", [34, 25]),
        new("hair", "head", [0, 60], Swing: .2),
        new("braid", "head", [99, 64], Swing: 1),
        new("back", "chest", [0, 80], Swing: .12),
        new("tail", "hips", [0, 6], Swing: -.6),
        new("gun", "chest", [-44, 30]),
        new("hold_l", "gun"),
        new("hold_r", "gun", [94, 2]),
        new("arm_l", "chest", [-90, 132]),
        new("forearm_l", "arm_l", [0, -84]),
        new("hand_l", "forearm_l", [0, -84]),
        new("arm_r", "chest", [90, 132]),
        new("forearm_r", "arm_r", [0, -84]),
        new("hand_r", "forearm_r", [0, -84]),
        new("step_l", "root", [-78, 64]),
        new("step_r", "root", [78, 64]),
        new("thigh_l", "hips", [-46, -4]),
        new("shin_l", "thigh_l", [0, -84]),
        new("foot_l", "shin_l", [0, -84]),
        new("thigh_r", "hips", [46, -4]),
        new("shin_r", "thigh_r", [0, -84]),
        new("foot_r", "shin_r", [0, -84]),
    ];

    public static readonly Reach[] Reaches =
    [
        new(["arm_l", "forearm_l", "hand_l"], To: "hold_l", Bend: -1),
        new(["arm_r", "forearm_r", "hand_r"], To: "hold_r", Bend: 1),
        new(["thigh_l", "shin_l", "foot_l"], To: "step_l", Bend: -.35),
        new(["thigh_r", "shin_r", "foot_r"], To: "step_r", Bend: .35),
    ];

    /// All slots, from back to front.
    public static readonly Slot[] Slots =
    [
        new("back", "back"),
        new("tail", "tail"),
        new("hair_back", "hair"),
        new("thigh_l", "thigh_l"),
        new("thigh_r", "thigh_r"),
        new("shin_l", "shin_l"),
        new("shin_r", "shin_r"),
        new("foot_l", "foot_l"),
        new("foot_r", "foot_r"),
        new("chest", "chest"),
        new("hips", "hips"),
        new("leg_l", "thigh_l", Covers: "thigh_l"),
        new("leg_r", "thigh_r", Covers: "thigh_r"),
        new("calf_l", "shin_l"),
        new("calf_r", "shin_r"),
        new("shoe_l", "foot_l", Covers: "foot_l"),
        new("shoe_r", "foot_r", Covers: "foot_r"),
        new("pants", "hips", Covers: "hips"),
        new("top", "chest"),
        new("belt", "hips"),
        new("straps", "chest"),
        new("head", "head"),
        new("eyes", "face"),
        new("mouth", "mouth"),
        new("nose", "face"),
        new("marks", "face"),
        new("brow_l", "brow_l"),
        new("brow_r", "brow_r"),
        new("hair_side", "head"),
        new("mask", "head", Covers: "mouth"),
        new("hair", "head"),
        new("hat", "head", Covers: "hair"),
        new("arm_l", "arm_l"),
        new("arm_r", "arm_r"),
        new("forearm_l", "forearm_l"),
        new("forearm_r", "forearm_r"),
        new("sleeve_l", "arm_l"),
        new("sleeve_r", "arm_r"),
        new("cuff_l", "forearm_l", Covers: "arm_l"),
        new("cuff_r", "forearm_r", Covers: "arm_r"),
        new("shoulders", "chest"),
        new("braid", "braid"),
        new("gun", "gun"),
        new("gun_side", "gun"),
        new("hand_l", "hand_l"),
        new("hand_r", "hand_r"),
        new("glove_l", "hand_l"),
        new("glove_r", "hand_r"),
        new("flash", "gun"),
    ];

    /// The slots that show nothing while these pictures are worn.
    public static IEnumerable<string> CoveredBy(IEnumerable<FigurePicture> pictures) =>
        pictures.SelectMany(picture => picture.Covers.Append(picture.Slot.Covers)).OfType<string>().Distinct();

    /// The slot in which a picture of this name shows, or null.
    public static Slot? SlotOf(string picture) =>
        Slots.Where(slot => $"{picture}_".StartsWith($"{slot.Name}_")).MaxBy(slot => slot.Name.Length);

    /// Draws on a bone while the figure stands still, with the feet at 0, 0. Its arms are a little apart from the body.
    public static void DrawOn(string name, Canvas canvas, Action<Canvas> draw)
    {
        var bone = Bones.First(bone => bone.Name == name);
        var turn = name switch
        {
            "arm_l" => 25,
            "arm_r" => -25,
            _ => 0,
        };
        if (bone.Parent == null)
            draw(canvas);
        else
            DrawOn(bone.Parent, canvas, parent =>
            {
                using (parent.At(bone.At?[0] ?? 0, -(bone.At?[1] ?? 0), turn))
                    draw(parent);
            });
    }
}
