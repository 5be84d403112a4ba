namespace Drawing.Movements;

/// Marks a method that draws a part of a puppet, such as the arm of a drone. 0, 0 is the joint on which the part hangs. The
/// picture has the joint in its middle, and is as large as what is drawn.
public sealed class PuppetPictureAttribute : SpriteAttribute
{
    public PuppetPictureAttribute(string name, params object[] values)
        : base(name, 0, 0, values) => Scale = .56; // puppets are drawn as large as icons

    protected override Recipe Picture(string name, Action<Canvas>[] all, Action<Canvas> frame)
    {
        var box = Canvas.Around(trial => trial.Whole(frame, Line));
        int right = Room(-box.Left, box.Right),
            down = Room(-box.Top, box.Bottom);
        return new(name, 2 * right, 2 * down, Draw);

        int Room(double one, double other) => (int)Math.Ceiling(Math.Max(one, other) * Scale) + 3;

        void Draw(Canvas canvas)
        {
            using (canvas.At(right, down, scale: Scale))
                canvas.Whole(frame, Line);
        }
    }
}
