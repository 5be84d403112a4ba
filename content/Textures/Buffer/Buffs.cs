using Textures.DroneIcon;
using Textures.PropIcon;

namespace Textures.Buffer;

/// What happens to the players in a fight.
static class Buffs
{
    // Buffs that come from a skill look like the skill

    [Good("icon_5200001", x: 2, y: 4, scale: .78)]
    static void Dodge(Canvas canvas) => Dodging.Dodge(canvas);

    [Good("icon_5200011", scale: .8)]
    static void Reload(Canvas canvas) => Reloading.Drum(canvas);

    [Good("icon_5200501", x: -4, y: 4, scale: .74)]
    static void Pepper(Canvas canvas) => Tricks.PepperPot(canvas);

    [Good("icon_5290801", scale: .82)]
    static void Protection(Canvas canvas) => Tricks.Umbrella(canvas);

    [Good("icon_5200701", scale: .76)]
    static void Hiding(Canvas canvas) => Tricks.Dustbin(canvas);

    [Good("icon_5200801", x: 8, scale: .86)]
    static void Speed(Canvas canvas) => canvas.Runner();

    [Bad("icon_1100001", x: 4, scale: .78)]
    static void Baseball(Canvas canvas) => Bombs.Baseball(canvas);

    [Bad("icon_1100003", scale: .8)]
    static void FlashBulb(Canvas canvas) => Bombs.FlashBulb(canvas);

    [Bad("icon_1100041", x: 4, scale: .76)]
    static void Heartbreaker(Canvas canvas) => Bombs.Heartbreaker(canvas);

    [Bad("icon_1100042", scale: .78)]
    static void SpinningTop(Canvas canvas) => Bombs.SpinningTop(canvas);

    /// A mirror ball that throws a bullet back.
    [Good("icon_5200021", scale: .92)]
    static void Revenge(Canvas canvas)
    {
        using (canvas.At(-14, 14, scale: .89))
            canvas.MirrorBall();
        using (canvas.At(48, -44))
            canvas.Spark(36);
        using (canvas.At(70, -68, turn: 46))
            canvas.Bullet(74, 46);
    }

    [Good("icon_5200101", scale: .95)]
    static void Healing(Canvas canvas)
    {
        const string Mint = "#8FF0CF";
        using (canvas.At(0, 0, turn: 78))
            canvas.Plaster(172, 62, Mint);
        using (canvas.At(0, 0, turn: -12))
            canvas.Plaster(172, 62, Mint);
        canvas.Glossy(Heart(0, 2, 30), "#FF6A58", shadow: 4);
    }

    [Good("icon_5200201", scale: .84)]
    static void HarderHits(Canvas canvas)
    {
        using (canvas.At(30, -34))
            canvas.Spark(104);
        using (canvas.At(-22, 28, turn: 45))
            canvas.Bullet(128, 70);
    }

    /// A bullet with wings.
    [Aura("icon_5200601", scale: .9)]
    static void SpeedAura(Canvas canvas)
    {
        using (canvas.At(-18, 22, turn: 6, scale: .86))
            canvas.Wing();
        using (canvas.At(18, 22, turn: -6, scale: .86, mirrored: true))
            canvas.Wing();
        canvas.Bullet(150, 66);
    }

    [Bad("icon_5200031", scale: .8)]
    static void PaperPlanes(Canvas canvas)
    {
        using (canvas.At(70, -60))
            canvas.Spark(74);
        using (canvas.At(-16, 14, scale: .9))
            canvas.SharkPlane();
    }

    [Bad("icon_5200301", y: 8, scale: .9)]
    static void Dizzy(Canvas canvas)
    {
        canvas.Glossy(Oval(0, 6, 76, 70), Faces.Skin, shadow: 14);
        foreach (var side in (int[])[-1, 1])
            using (canvas.At(side * 32, -4, mirrored: side < 0))
            {
                canvas.Inked(Circle(0, 0, 27), Paper, 6);
                canvas.Stroke(Spiral(0, 0, inner: 2, outer: 21, turns: 1.9, start: 90), "#8A3F9E", 7);
            }
        canvas.Stroke(Curve((-30, 44), (-16, 36), (0, 46), (16, 36), (30, 46)), Ink, 8);
        foreach (var (x, y, size) in new[] { (-62, -62, 24), (0, -82, 27), (64, -58, 24) })
            canvas.Glossy(Star(x, y, size, size * .48, start: x * .3).Soft(3), Gold, line: 6, shadow: 4, light: 0);
    }

    /// A face that a flash has blinded.
    [Bad("icon_5200401", y: -4, scale: .95)]
    static void Blind(Canvas canvas)
    {
        canvas.Glossy(Oval(0, 8, 78, 74), Faces.Skin, shadow: 14);
        canvas.Flat("M-78,-22 C-40,-34 40,-34 78,-22 C82,0 80,14 74,24 C40,34 -40,34 -74,24 C-80,14 -82,0 -78,-22 Z", Plum);
        foreach (var x in (int[])[-32, 32])
        {
            canvas.Halo(x, 0, 34, "#FFF3C0", .9);
            canvas.Fill(Star(x, 0, 38, 9, count: 4).Soft(1), White);
        }
        canvas.Inked(Oval(0, 52, 17, 13), "#8A2F52", 6);
    }
}
