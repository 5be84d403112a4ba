namespace Drawing.Motifs;

public static class Hearts
{
    /// A red heart with a reflection. `size` is half of its width.
    public static void RedHeart(this Canvas canvas, double size)
    {
        canvas.Glossy(Heart(0, 0, size), Soft("#FF6254", "#E83E4E"), shadow: size * .16);
        canvas.Stroke(Curve((-.71, -.23), (-.64, -.52), (-.41, -.67)).Scaled(size), "#FFE3D8", size * .13, .85);
    }
}
