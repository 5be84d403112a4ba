namespace Textures.Weapon.BulletIcon;

/// The ammunition of the guns.
static class Cartridges
{
    /// A cartridge with a star on its case.
    [Icon("zidan0")]
    static void Pistol(Canvas canvas)
    {
        using var turned = canvas.At(0, 0, turn: 32);
        canvas.Cartridge(214, 112);
        canvas.Flat(Star(0, 34, 27, 12).Soft(3), "#FFF0C0");
    }

    /// A shell with lightning on its red case.
    [Icon("zidan1")]
    static void Shotgun(Canvas canvas)
    {
        using var turned = canvas.At(0, 0, turn: 32);
        canvas.Can(Box(-50, -86, 50, 50).Soft(5), Soft("#F0483C", "#CF2F46"), inside: Ribs);
        canvas.Flat(Oval(0, -86, 50, 19), "#FF8A70");
        const string Folds = "M-38,-86 H38 M-19,-98 L19,-74 M19,-98 L-19,-74";
        canvas.Stroke(Folds, "#A82A4A", 5);
        canvas.Flat(Corners((12, -56), (-26, -6), (-4, -6), (-14, 36), (26, -20), (4, -20), (20, -56)).Soft(2), Gold);
        canvas.Can(Box(-53, 42, 53, 96).Soft(5), Brass);
        canvas.Can(Box(-60, 90, 60, 109).Soft(6), "#EFA844", shadow: 4);

        void Ribs() => canvas.Stroke("M-34,-80 V60 M-17,-80 V60 M17,-80 V60 M34,-80 V60", "#7A1F48", 5, .35);
    }

    /// A cartridge with a needle's eye.
    [Icon("zidan2")]
    static void Rifle(Canvas canvas)
    {
        using var turned = canvas.At(0, 0, turn: 32);
        canvas.RifleCartridge(268, 84);
        canvas.Flat(Oval(0, 74, 9, 20), "#6B4A3A");
    }
}
