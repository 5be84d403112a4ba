/*
 * Draws one icon for each kind of ammunition. The methods with an `Icon` attribute first call
 * `RoundArrow` at full size and only then open a scope with scale .9 for what lies inside the
 * arrow, so the arrow is the same in all of them. That scope has no block and holds until the
 * method ends. `Shell` opens its own place within the one of `Shells`.
 */
namespace Textures.PropIcon;

/// The gun's own ammunition in a round arrow, for the button that reloads it.
public static class Reloading
{
    /// For the Magpie, a revolver, and for the skill.
    [GearIcon(1100037)]
    [Icon("reload_1001001")]
    public static void Drum(Canvas canvas)
    {
        RoundArrow(canvas);
        using var moved = canvas.At(0, 0, scale: .9);
        canvas.Glossy(Circle(0, 0, 71), "#A29DE4", light: 0, inside: Notches);
        for (var chamber = 0; chamber < 6; chamber++)
        {
            // Six corners on a radius of 43 are also 43 apart, so chambers with a radius of 15
            // leave a gap of 13. Chamber 1 is the empty one: it's dark and gets no dot in its
            // middle.
            var (x, y) = Ring(0, 0, 43, 6).All[chamber];
            var loaded = chamber != 1;
            canvas.Inked(Circle(x, y, 15), loaded ? Brass : Dusk, 5);
            if (loaded)
                canvas.Fill(Circle(x, y, 5.5), "#B9622F");
        }
        canvas.Inked(Circle(0, 0, 12), Silver, 5);

        void Notches()
        {
            // The notches sit on radius 72, just beyond the drum's 71, so they bite into its rim.
            // A start of 30 is half the step of 60 degrees between two of them.
            foreach (var (x, y) in Ring(0, 0, 72, 6, start: 30).All)
                canvas.Inked(Circle(x, y, 12), Plum, 5);
        }
    }

    /// For the Cricket, a pistol.
    [Icon("reload_1002001")]
    static void Magazine(Canvas canvas)
    {
        RoundArrow(canvas);
        using var turned = canvas.At(2, 4, turn: 14, scale: .9);
        // Drawn before the magazine, which begins at y -40 and hides what reaches below that.
        using (canvas.At(0, -50, turn: 90))
            canvas.Cartridge(78, 34);
        canvas.Glossy(
            Corners((-31, -40, 5), (31, -40, 5), (31, 62), (40, 62, 5), (40, 78, 5), (-40, 78, 5), (-40, 62, 5), (-31, 62)),
            "#6FBF7A",
            shadow: 8,
            light: 0
        );
        // The cast gives the list a type, which `foreach` needs for a collection expression.
        foreach (var y in (double[])[-14, 12, 38])
            canvas.Inked(Circle(0, y, 8), Brass, 5);
    }

    /// For the Thunderjug, a shotgun.
    [Icon("reload_1003001")]
    static void Shells(Canvas canvas)
    {
        RoundArrow(canvas);
        using var smaller = canvas.At(0, 0, scale: .9);
        Shell(canvas, -26, 4, turn: -12);
        Shell(canvas, 26, -2, turn: 12);
    }

    /// <summary>
    /// `x`, `y` and `turn` count within the caller's scope, so the shell is also scaled by .9. The
    /// brass overlaps the case from y 26 to 38, so it's drawn second.
    /// </summary>
    static void Shell(Canvas canvas, double x, double y, double turn)
    {
        using var moved = canvas.At(x, y, turn);
        canvas.Can(Box(-23, -62, 23, 38).Soft(8), "#F0483C", light: 0);
        canvas.Can(Box(-27, 26, 27, 62).Soft(6), Brass, light: 0);
    }

    /// For the Longneedle, a rifle.
    [Icon("reload_1004001")]
    static void Needles(Canvas canvas)
    {
        RoundArrow(canvas);
        using var smaller = canvas.At(0, 0, scale: .9);
        foreach (var x in (double[])[-38, 0, 38])
            using (canvas.At(x, -4))
                canvas.RifleCartridge(136, 34);
        // Comes last, so that it lies across the three cartridges and holds them together.
        canvas.Glossy(Box(-66, 34, 66, 62).Soft(8), Tin, shadow: 6, light: 0);
    }

    /// For the Sewing Machine, a submachine gun.
    [Icon("reload_1005001")]
    static void Spool(Canvas canvas)
    {
        RoundArrow(canvas);
        using var turned = canvas.At(0, 0, turn: 14, scale: .9);
        canvas.Glossy(Box(-36, -50, 36, 50).Soft(4), "#E0443F", shadow: 8, light: 0);
        canvas.Stroke("M-34,-25 L34,-37 M-34,-7 L34,-19 M-34,11 L34,-1 M-34,29 L34,17", "#8E2440", 5);
        // The two ends overlap the red body by 4, from 46 to 50, so no gap shows.
        canvas.Glossy(Box(-52, -70, 52, -46).Soft(8), Cream, shadow: 5, light: 0);
        canvas.Glossy(Box(-52, 46, 52, 70).Soft(8), Cream, shadow: 5, light: 0);
    }

    /// <summary>
    /// The ring runs from 66 to 322 degrees, between the radii 86 and 118. The tip starts at 322,
    /// is 60 wide there and ends in a point at 354, which leaves 72 degrees open. Merging the two
    /// avoids a line between them.
    /// </summary>
    static void RoundArrow(Canvas canvas)
    {
        var ring = Arc(0, 0, 102, 66, 322).Thick(32, flat: true);
        var tip = Corners(Corner.Around(0, 0, 132, 322), Corner.Around(0, 0, 102, 354), Corner.Around(0, 0, 72, 322));
        canvas.Glossy(Merged(ring, tip), Cream, shadow: 6, light: 0);
    }
}
