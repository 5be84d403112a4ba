namespace Drawing.Motifs;

/// Glass bottles and their corks.
public static class Bottles
{
    public const string Glass = "#E6E9FF";

    /// A bottle that is filled up to the height `level`.
    public static void Bottle(this Canvas canvas, Shape outline, string liquid, double level)
    {
        canvas.Glossy(outline, Glass, shadow: 12, inside: Liquid);

        void Liquid()
        {
            using var moved = canvas.At(0, level);
            const string Surface = "M-130,0 C-60,-12 -20,14 130,-4";
            canvas.Fill($"{Surface} V180 H-130 Z", liquid);
            canvas.Stroke(Surface, Cream, 7, .65);
            canvas.Fill("M130,4 V180 H-130 C-10,130 58,84 62,4 Z", Shade, .25);
        }
    }

    /// A cork whose lower end is in a bottle. It sticks out from 0, 0 upwards.
    public static void Cork(this Canvas canvas, double width, double height) =>
        canvas.Glossy(Corners((-width / 2, -height), (width / 2, -height), (width * .42, 8), (-width * .42, 8)).Soft(5), Wood, shadow: 6);
}
