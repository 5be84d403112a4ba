namespace Drawing;

/// The parts of icons for skills, drones and buffs, and of effects. Their light is a thin line beside the outline.
public sealed partial class Canvas
{
    /// The shadow on glossy parts.
    const string Mauve = "#43267C";

    /// A part with a shadow at its lower right, and light at its upper left. `light` is how strong that is. `inside` draws on
    /// the shape, above the shadow.
    public void Glossy(Shape shape, Paint paint, double line = 7, double shadow = 11, double light = .5, Action? inside = null)
    {
        Fill(shape, Shining(paint));
        Edge(shape, -shadow, -shadow, Mauve, .42);
        if (inside != null)
            using (Inside(shape))
                inside();
        var apart = line / 2 + 3.5;
        if (light > 0)
            Stroke(Shifted(shape, apart, apart), Light, 4, light, inside: shape);
        Stroke(shape, Ink, line);
        Belongs(shape);
    }

    /// A round part, like a can that stands upright: stripes of light and shadow run down on it.
    public void Can(Shape shape, Paint paint, double line = 7, double shadow = 6, double light = .5, Action? inside = null)
    {
        Glossy(shape, paint, line, shadow, light, Stripes);

        void Stripes()
        {
            var box = shape.Path.TightBounds;
            var half = box.Width / 2;
            // The light comes from the left even if the can stands upside down.
            var right = Place.MapVector(1, 0);
            using (At(box.MidX, 0, mirrored: right.X + right.Y < 0))
            {
                Fill(Box(-half * .66, box.Top, -half * .34, box.Bottom), "#FFF3C0", .7);
                Fill(Box(half * .42, box.Top, half, box.Bottom), Mauve, .3);
            }
            inside?.Invoke();
        }
    }

    /// A surface that lies deeper than what surrounds it, like a clock's face.
    public void Hollow(Shape shape, Paint paint, double shadow = 7)
    {
        Fill(shape, Shining(paint));
        Edge(shape, shadow, shadow, Mauve, .28);
        Stroke(shape, Ink, 7);
    }

    static Paint Shining(Paint paint) => paint.Softened(color => Soft(color, Mix(color, Mauve, .12)));
}
