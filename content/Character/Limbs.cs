namespace Character;

static class Limbs
{
    /// The length of each half of an arm and of a leg.
    const double Half = 84;

    /// Draws one half of an arm or a leg, or the cloth around it: from its joint at 0, 0 down to the next one. `top` and
    /// `bottom` are its widths there, and `bulge` makes its middle wider. If it doesn't begin at the `hip`, it continues the
    /// half above it at every angle, without a line between them. Cloth ends in a `hem` instead of a round joint.
    public static void Limb(
        this Canvas canvas,
        Color color,
        double top,
        double bottom,
        double length = Half,
        bool hip = false,
        bool hem = false,
        double bulge = 0,
        Action? inside = null
    )
    {
        // Half of the widths, and half of the length
        var (a, b, middle) = (top / 2, bottom / 2, length / 2);
        var side = (a + b) / 2 + 2 * bulge;
        var end = hem ? $"Q0,{length + b * .24}" : $"A{b},{b} 0 0 1";
        // What continues another half covers its round end, but not the lines beside it.
        Shape whole = hip ? $"{Sides(a, 0)} A{a},{a} 0 0 1 {a},0 Z" : $"{Sides(a - 2.5, 0)} Q0,{-a / 2} {a - 2.5},0 Z";
        canvas.Fill(whole, Across(1, .3, Lit(color, .1), color, Dim(color, .1)));
        using (canvas.Inside(whole))
        {
            inside?.Invoke();
            canvas.Fill($"M{a * .42},{-a} Q{side * .7},{middle} {b * .4},{length + b} H99 V{-a} Z", Shade, .34);
            canvas.Stroke($"M{-a * .62},{a * .1} Q{-side * .74},{middle} {-b * .62},{length - b * .1}", Light, a * .18, .42);
        }
        canvas.Stroke(hip ? whole : Sides(a, 4), Ink, 7);

        string Sides(double x, double y) =>
            $"M{x},{y} Q{side},{middle} {b},{length} {end} {-b},{length} Q{-side},{middle} {-x},{y}";
    }
}
