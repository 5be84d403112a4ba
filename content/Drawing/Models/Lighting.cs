namespace Drawing.Models;

/// The light on models. It comes from the upper left, a little from behind the viewer. Surfaces get brighter in hard steps.
static class Lighting
{
    static readonly Point s_source = new Point(-.5, .8, -.33).Unit;

    /// How bright it is on a surface that looks in this direction for the viewer: from -1 to 1.
    public static double On(Point direction) => Point.Dot(direction, s_source);

    /// How a colour looks where it's brighter or darker than usual. If several tones fit, the last one
    /// counts. Bright spots on dark things are violet.
    public static Tone[] Tones(Color color)
    {
        var isDark = color.Red + color.Green + color.Blue < 1.3;
        Color light = isDark ? "#B3A6EE" : Light;
        return
        [
            new(false, .22, Dim(color, .3)),
            new(false, -.35, Dim(color, .46)),
            new(true, .74, Mix(color, light, isDark ? .3 : .26)),
            new(true, .96, Mix(color, light, .6)),
        ];
    }
}

/// The look of a colour where the light is above a limit (if it's `IsBright`) or below it.
sealed record Tone(bool IsBright, double Limit, Color Color)
{
    public bool Has(double light) => IsBright ? light >= Limit : light < Limit;
}
