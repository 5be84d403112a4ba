using Textures.PropIcon;

namespace Textures.EquipAttrIcon;

/// The values of guns. Rows show these icons small, so each is one large thing with few details.
static class Guns
{
    /// A bullet that hits.
    [Icon("icon1")]
    static void Damage(Canvas canvas)
    {
        using (canvas.At(48, -48))
            canvas.Spark(100);
        using (canvas.At(-22, 22, turn: 45))
            canvas.Bullet(160, 84);
    }

    /// Three bullets, one after the other.
    [Icon("icon2")]
    static void FireRate(Canvas canvas)
    {
        foreach (var (x, y) in new[] { (-6, -72), (30, 0), (-6, 72) })
        {
            canvas.Cord(Line((x - 106, y), (x - 70, y)), Cream, 14, bright: 0);
            using (canvas.At(x + 26, y, turn: 90))
                canvas.Bullet(128, 54);
        }
    }

    [Icon("icon3")]
    static void Magazine(Canvas canvas)
    {
        using (canvas.At(0, 0, turn: 16))
            canvas.Magazine();
    }

    /// A target with a bullet in its middle.
    [Icon("icon4")]
    static void Accuracy(Canvas canvas)
    {
        const string Paper = "#FFF6E4";
        canvas.Glossy(Circle(-8, 10, 106), Paper, shadow: 12);
        canvas.Inked(Circle(-8, 10, 76), Red, 6);
        canvas.Inked(Circle(-8, 10, 46), Paper, 6);
        canvas.Inked(Circle(-8, 10, 20), Red, 6);
        using (canvas.At(38, -38, turn: -135))
            canvas.Bullet(120, 46);
    }

    [Icon("icon5")]
    static void Reloading(Canvas canvas) => PropIcon.Reloading.Drum(canvas);

    /// A telescope.
    [Icon("icon6")]
    static void Reach(Canvas canvas)
    {
        using var turned = canvas.At(0, 0, turn: 45);
        canvas.Can(Box(-26, 52, 26, 128).Soft(8), Lavender, shadow: 8);
        canvas.Can(Box(-36, -14, 36, 62).Soft(8), Wood, shadow: 8);
        canvas.Can(Box(-47, -106, 47, -4).Soft(8), Lavender, shadow: 9);
        foreach (var (y, half) in new[] { (118, 33), (46, 41), (-18, 52), (-118, 55) })
            canvas.Can(Box(-half, y, half, y + 24).Soft(8), Gold, shadow: 5);
        canvas.Flat(Oval(0, -118, 50, 17), "#8FE9F5");
    }
}
