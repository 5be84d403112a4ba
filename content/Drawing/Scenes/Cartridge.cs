namespace Drawing.Scenes;

public static class Cartridge
{
    // 1 wide and 1 high
    static readonly Shape s_outline = "M-.5,.5 V-.1 Q-.5,-.46 0,-.5 T.5,-.1 V.5 Z";

    /// A cartridge that stands upright, with its middle at 0, 0.
    public static void Draw(Canvas canvas, double width, double height, double line = 5)
    {
        canvas.Inked(
            s_outline.Stretched(width, height),
            Fade(-width / 2, 0, width / 2, 0, "#FFF3B0", "#FFC94A", "#D8863A"),
            line
        );
        var groove = Line((-width / 2, height * .26), (width / 2, height * .26));
        canvas.Stroke(groove, Ink, line * .8);
    }
}
