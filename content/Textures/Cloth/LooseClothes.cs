using Character;

namespace Textures.Cloth;

/// Tights and stockings for the dummy in developers' scenes (`Character/Dummy.cs`).
static class LooseClothes
{
    /// A part of the clothes, and the part of the body over which it lies. Without a shape of its own it's as large as that one.
    public sealed record Part(string Name, string Over, Shape? Shape = null);

    static readonly Part[] s_parts =
    [
        new("leg1_l", "thigh_l"),
        new("leg1_r", "thigh_r"),
        new("leg2_l", "shin_l"),
        new("leg2_r", "shin_r"),
        new("foot_l", "foot_l"),
        new("foot_r", "foot_r"),
        new("neck", "chest", "M-34,-176 Q0,-162 34,-176 L32,-152 Q0,-138 -32,-152 Z"),
        new("body", "chest"),
        new("head", "head"),
        new("arm1_l", "arm_l"),
        new("arm1_r", "arm_r"),
        new("arm2_l", "forearm_l"),
        new("arm2_r", "forearm_r"),
        new("gunhand_l", "hand_l"),
        new("gunhand_r", "hand_r"),
    ];

    static readonly Part[] s_ears = [new("ear_l", "head", Oval(-94, -80, 15, 21)), new("ear_r", "head", Oval(94, -80, 15, 21))];

    /// The pictures of hands that open and close.
    public static readonly Part[] Hands =
    [
        .. from side in new[] { "l", "r" }
        from number in Enumerable.Range(1, 4)
        select new Part($"hand_{side}_{number}", number % 2 == 0 ? $"hand_{side}_open" : $"hand_{side}"),
    ];

    /// A heart, for the dummy's arm.
    [Picture("tattoo", 34, 32)]
    static void Tattoo(Canvas canvas) => canvas.Fill("M17,30 C-7,12 3,-6 17,6 C31,-6 41,12 17,30 Z", Red);

    [Pictures]
    static IEnumerable<Recipe> Pictures(Marked<BareAttribute>[] body) =>
        Worn(body).Concat(Tights(Hands, body)).Select(loose => loose.Picture.Recipe);

    /// What the dummy can wear, and the part of its body over which each picture lies.
    public static IEnumerable<(string Over, FigurePicture Picture)> Worn(Marked<BareAttribute>[] body) =>
        [.. Made("stocking", "#F58AB4", "#B64F86", [.. s_parts, .. s_ears], body), .. Tights(s_parts, body)];

    static IEnumerable<(string Over, FigurePicture Picture)> Tights(Part[] parts, Marked<BareAttribute>[] body) =>
        Made("tights", "#4FC0B8", "#2F7F96", parts, body);

    /// Draws the body in the colours of the clothes.
    static IEnumerable<(string Over, FigurePicture Picture)> Made(
        string name,
        Color color,
        Color deep,
        Part[] parts,
        Marked<BareAttribute>[] body
    )
    {
        var colors = new Character.Tone(0, color, deep);
        var shapes = body.Select(method => method.Mark.Pictures((canvas, _) => method.Draw(canvas, colors)).First())
            .ToDictionary(picture => picture.Name);
        return parts.Select(part =>
            (part.Over, new FigurePicture($"skin/{name}", $"{name}_color2", $"{name}_{part.Name}", canvas => Draw(canvas, part)))
        );

        void Draw(Canvas canvas, Part part)
        {
            if (part.Shape is { } shape)
                canvas.Part(shape, color, shadow: 4, light: 3);
            else
                shapes[part.Over].Draw(canvas);
        }
    }
}
