namespace Drawing;

/// Light. It fades out towards its edge, and has no outline.
public sealed partial class Canvas
{
    /// The coloured light around something that shines.
    public void Halo(double x, double y, double radius, Color color, double opacity = .8)
    {
        var before = _reach;
        Glow(x, y, radius, radius, (0, color, opacity), (.45, color, opacity * .4), (1, color, 0));
        if (!_halos)
            _reach = before;
    }

    /// The light of a lamp or a fire. Its middle is almost white, if no other colour is given.
    public void Shine(double x, double y, double radius, Color color, double opacity = .8, Color? middle = null)
    {
        var hot = middle ?? Mix(color, White, .5);
        Glow(
            x,
            y,
            radius,
            radius,
            (0, hot, opacity),
            (.12, Mix(hot, color, .5), opacity * .8),
            (.26, color, opacity * .5),
            (.42, color, opacity * .25),
            (.6, color, opacity * .09),
            (.8, color, opacity * .02),
            (1, color, 0)
        );
    }

    /// An oval of light, mist or soft shadow. Its colours go from the middle to the edge. `width` and `height` are measured from the middle.
    public void Glow(double x, double y, double width, double height, params Stop[] colors) =>
        Fill(Oval(x, y, width, height), Outwards(colors));

    /// A tube of glass that shines: a glow, the colour, and a white line in the middle.
    public void Neon(Shape shape, Color color, double width = 5)
    {
        Stroke(shape, color, width * 3.6, .22);
        Stroke(shape, color, width);
        Stroke(shape, Mix(color, White, .75), width * .42);
    }
}
