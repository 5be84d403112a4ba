namespace Textures.Launcher;

static class Medal
{
    /// A golden ring with the evening sky in it, 340 wide and with its middle at 0, 0. `inside` draws what lies in the ring.
    public static void Draw(Canvas canvas, Action inside)
    {
        var ring = Circle(0, 0, 170);
        canvas.Fill(ring.At(0, 7), Ink);
        canvas.Inked(ring, Fade(-130, -130, 130, 130, "#FFE08A", Amber, "#A3485A"), 8);
        canvas.Stroke(Arc(0, 0, 162, -57, 7), Spark, 6, .8);
        var sky = Circle(0, 0, 150);
        using (canvas.Inside(sky))
        {
            canvas.Fill(sky, Down(-150, 150, (0, "#2B3A80"), (.34, "#6B5BB0"), (.62, "#E5798A"), (.84, "#FFB072")));
            inside();
        }
        canvas.Stroke(sky, Ink, 7);
    }
}
