namespace Drawing;

/// Marks a method that draws a picture for an effect or a figure, which moves it. 0, 0 is the point on which it's placed: the
/// picture's middle, if X and Y don't say something else. Everything has one outline together, like in icons.
public class SpriteAttribute(string name, int width, int height, params object[] values)
    : PictureAttribute(name, width, height, values)
{
    /// Where 0, 0 is, counted from the upper left corner. `pivots` in effect.json names the same point.
    public double X { get; init; } = width / 2.0;
    public double Y { get; init; } = height / 2.0;

    /// The width of the outline.
    public double Line { get; init; } = 15;

    /// If it's set, the method draws so many pictures that follow each other: NAME1, NAME2 and so on. It gets the number of
    /// each, beginning with 0.
    public int Frames { get; init; }

    public override IEnumerable<Recipe> Recipes(Draw draw)
    {
        if (Frames == 0)
            return [Picture(Name, [Single], Single)];
        var frames = Enumerable.Range(0, Frames).Select(Frame).ToArray();
        return frames.Select((frame, i) => Picture($"{Name}{i + 1}", frames, frame));

        void Single(Canvas canvas) => draw(canvas, Values);

        Action<Canvas> Frame(int number) => canvas => draw(canvas, [number, .. Values]);
    }

    /// One frame. `all` are those that follow each other.
    protected virtual Recipe Picture(string name, Action<Canvas>[] all, Action<Canvas> frame)
    {
        return new(name, Width, Height, Draw);

        void Draw(Canvas canvas)
        {
            using (Place(canvas, all))
                canvas.Whole(frame, Line);
        }
    }

    /// Moves and scales what is drawn. That's the same for all frames.
    protected virtual IDisposable Place(Canvas canvas, Action<Canvas>[] frames) => canvas.At(X, Y, scale: Scale);
}

/// Marks a method that draws a thing for an effect. The thing fills its picture by itself, so the method may use any size and
/// place. If it has several frames, they all have the same.
public sealed class ThingAttribute(string name, int width, int height, params object[] values)
    : SpriteAttribute(name, width, height, values)
{
    protected override IDisposable Place(Canvas canvas, Action<Canvas>[] frames)
    {
        const double Margin = 2.5;
        var box = Canvas.Around(All);
        var scale = Math.Min((Width - 2 * Margin) / box.Width, (Height - 2 * Margin) / box.Height);
        return canvas.At(X - box.MidX * scale, Y - box.MidY * scale, scale: scale);

        void All(Canvas trial)
        {
            foreach (var frame in frames)
                trial.Whole(frame, Line);
        }
    }
}
