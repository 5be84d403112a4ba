using SkiaSharp;
using Textures.Weapon;

namespace Character;

/// How the figure holds a gun. `Name` is that of the gun's skins, and `Scale` the size of a centimetre. `Turn`, `Tilt` and
/// `Roll` let the gun point past the viewer. He then sees the muzzle's opening, which has the radius `Opening`. A long gun
/// that is held up in one hand is gripped `Balance` centimetres further forward.
record Grasp(string Name, double Scale, double Turn, double Tilt, double Roll, Flash Flash, double Opening = 0, double Balance = 0);

/// The colours of the flash at a gun's muzzle, from outside to inside, and its size.
record Flash(string Edge, string Color, string Middle, double Size);

/// Marks a method that draws a picture for every look of every gun, around the grip. The looks of a gun share a skin, so
/// their pictures have the same size.
sealed class HeldAttribute(string name) : FigurePictureAttribute(name)
{
    static readonly Dictionary<int, Grasp> s_grasps = new()
    {
        [1001001] = new("revolver", 8.4, Turn: 45, Tilt: -1, Roll: -3.5, new("#E2491F", "#FF8A2B", "#FFD54A", 1.15), Opening: 1.75),
        [1002001] = new("pistol", 9.4, Turn: 29, Tilt: 1, Roll: -2.5, new("#2F9A5A", "#5FE06A", "#D8FF9A", 1), Opening: 1.5),
        [1003001] = new("shotgun", 6.8, Turn: 56, Tilt: -3.5, Roll: -7, new("#6A3FD0", "#A78BFF", "#E6DCFF", 1.4)),
        [1004001] = new("rifle", 6.9, Turn: 53, Tilt: -2.5, Roll: -5.5, new("#1F8F8A", "#5FE0B8", "#D8FFF0", .9), Balance: 6),
        [1005001] = new("submachine", 8.2, Turn: 48, Tilt: -2.5, Roll: -4.5, new("#E2491F", "#FF8A2B", "#FFD54A", 1), Opening: 1.2),
    };

    /// The end of the skin's name. The figure wears another skin when it holds the gun up.
    public string Skin { get; init; } = "";

    protected override IEnumerable<FigurePicture> PicturesBy(Draw draw) =>
        from looks in Gun.All.GroupBy(gun => gun.Id)
        let grasp = s_grasps[looks.Key]
        let box = looks.Select(gun => Canvas.Around(canvas => draw(canvas, gun, grasp))).Aggregate(SKRect.Union)
        from gun in looks
        select new FigurePicture($"gun/{grasp.Name}{Skin}", $"parts/{gun.Look}", Name, canvas => draw(canvas, gun, grasp), box);
}

/// The guns in the figure's hands. They are drawn from the models of Textures/Weapon.
static class Guns
{
    [Held("gun")]
    static void Front(Canvas canvas, Gun gun, Grasp grasp)
    {
        var camera = FrontView(gun, grasp);
        Draw(canvas, gun.Model, camera);
        if (grasp.Opening > 0)
            Draw(canvas, Opening(gun, grasp.Opening), camera);
    }

    static Model Opening(Gun gun, double radius)
    {
        var metal = gun.Decor switch
        {
            0 => "#928CB6",
            1 => "#CDC5D0",
            _ => "#FFDB66",
        };
        var opening = new Model();
        opening.Lathe("opening", Line((0, radius), (.3, radius)), metal, gun.Muzzle).Front.Fill(Circle(0, 0, radius * .58), Ink);
        return opening;
    }

    /// The gun from the side, as it's held up in one hand.
    [Held("gun_side", Skin = "_side")]
    static void Side(Canvas canvas, Gun gun, Grasp grasp) =>
        Draw(canvas, gun.Model, Held(gun, ModelCamera.Side(distance: 95, scale: grasp.Scale), grasp.Balance));

    /// The flash at the muzzle. It's visible for two frames.
    [Held("flash_on")]
    static void Flash(Canvas canvas, Gun gun, Grasp grasp)
    {
        var (x, y) = FrontView(gun, grasp).At(gun.Muzzle);
        using var muzzle = canvas.At(x, y, scale: grasp.Flash.Size);
        canvas.Stroke(Burst(78, 30, 102), grasp.Flash.Edge, 7);
        canvas.Fill(Burst(78, 30, 102), grasp.Flash.Color);
        canvas.Fill(Burst(56, 22, 102), grasp.Flash.Middle);
        canvas.Fill(Burst(34, 15, 120), "#FFFEF0");
    }

    /// Eight rays. Every other one is short.
    static Shape Burst(double radius, double between, double turn) => Star(0, 0, radius, between, 8, turn, uneven: .62);

    static ModelCamera FrontView(Gun gun, Grasp grasp) =>
        Held(gun, ModelCamera.Side(grasp.Turn, grasp.Tilt, grasp.Roll, distance: 95, scale: grasp.Scale));

    /// Moves the camera so that the hand is at 0, 0: around the upper part of the grip, or `forward` of it.
    static ModelCamera Held(Gun gun, ModelCamera camera, double forward = 0)
    {
        var (x, y) = camera.At(gun.Grip.Middle + (0, 1, forward));
        return camera with { Middle = (-x, -y) };
    }

    /// Leaves out the model's finest lines, because they would look like dirt here.
    static void Draw(Canvas canvas, Model model, ModelCamera camera) => model.Draw(canvas, camera with { Finest = .18 }, 6.4, 2.4);
}
