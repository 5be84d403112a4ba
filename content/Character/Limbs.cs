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
        // Half of the widths: at the upper joint, at the lower one, and between them
        var (upper, lower) = (top / 2, bottom / 2);
        var side = (upper + lower) / 2 + 2 * bulge;
        var middle = length / 2;
        var end = hem ? $"Q0,{length + lower * .24}" : $"A{lower},{lower} 0 0 1";
        // A half that continues another one covers its round end, but not the lines beside it
        Shape whole = hip
            ? $"{Sides(upper, 0)} A{upper},{upper} 0 0 1 {upper},0 Z"
            : $"{Sides(upper - 2.5, 0)} Q0,{-upper / 2} {upper - 2.5},0 Z";
        canvas.Fill(whole, Across(1, .3, Lit(color, .1), color, Dim(color, .1)));
        using (canvas.Inside(whole))
        {
            inside?.Invoke();
            var shadow = $"M{upper * .42},{-upper} Q{side * .7},{middle} {lower * .4},{length + lower} H99 V{-upper} Z";
            var light = $"M{-upper * .62},{upper * .1} Q{-side * .74},{middle} {-lower * .62},{length - lower * .1}";
            canvas.Fill(shadow, Shade, .34);
            canvas.Stroke(light, Light, upper * .18, .42);
        }
        canvas.Stroke(hip ? whole : Sides(upper, 4), Ink, 7);

        // From the upper right corner, at x and y, down to the end, around it, and up to the upper left corner
        string Sides(double x, double y) =>
            $"M{x},{y} Q{side},{middle} {lower},{length} {end} {-lower},{length} Q{-side},{middle} {-x},{y}";
    }
}
