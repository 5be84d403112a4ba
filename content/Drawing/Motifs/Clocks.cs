namespace Drawing.Motifs;

public static class Clocks
{
    /// A clock's face. The minute hand points up, and `hour` is the angle of the other one.
    public static void ClockFace(this Canvas canvas, double radius, double hour, string hand = Red)
    {
        canvas.Hollow(Circle(0, 0, radius), "#FFF6E2");
        for (var quarter = 0; quarter < 4; quarter++)
            using (canvas.At(0, 0, quarter * 90))
                canvas.Stroke(Line((0, -radius * .72), (0, -radius * .8)), Lilac, 6);
        canvas.Stroke(Line((0, 0), (0, -radius * .62)), Ink, 9);
        using (canvas.At(0, 0, hour))
            canvas.Stroke(Line((0, 0), (0, -radius * .45)), hand, 9);
    }
}
