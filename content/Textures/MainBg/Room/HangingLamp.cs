/*
 * Draws two hanging lamps in two passes over the same list. The room calls DrawAll early, so that
 * later things and the haze cover the lamps, and LightAll near its end, so that the light isn't
 * made paler. A new lamp in the list gets both.
 */
namespace Textures.MainBg;

/// The two lamps that hang from the ceiling. X, Y is the middle of the shade's lower edge.
sealed record HangingLamp(double X, double Y, string Color)
{
    static readonly HangingLamp[] s_all = [new(250, 286, Red), new(950, 306, "#5FB0B8")];

    public static void DrawAll(Canvas canvas)
    {
        foreach (var lamp in s_all)
            lamp.Draw(canvas);
    }

    public static void LightAll(Canvas canvas)
    {
        foreach (var lamp in s_all)
            lamp.Light(canvas);
    }

    void Draw(Canvas canvas)
    {
        // The cord is in picture coordinates, so it comes before the canvas is moved. It ends 2
        // below the top of the shade, which covers the end: for Y = 286 these are 242 and 240.
        canvas.Stroke(Line((X, 112), (X, Y - 44)), Ink, 5);
        using var place = canvas.At(X, Y);
        canvas.Inked(
            "M-10,-46 H10 L16,-30 Q48,-22 52,4 H-52 Q-48,-22 -16,-30 Z",
            Color,
            5,
            shade: "M10,-50 H58 V8 H-4 Q24,-12 10,-50 Z",
            light: "M-44,-4 Q-38,-20 -16,-26 L-18,-20 Q-34,-14 -38,-2 Z"
        );
        canvas.Inked(Oval(0, 5, 17, 9), "#FFF6CF");
    }

    void Light(Canvas canvas)
    {
        using var place = canvas.At(X, Y + 8);
        canvas.Glow(0, 10, 120, 90, (0, "#FFF0B8", .85), (.3, "#FFD98A", .35), (1, "#FFC46A", 0));
        // The light fades to nothing at 420, exactly where the cone ends, so no lower edge shows.
        canvas.Fill("M0,0 L-170,420 H170 Z", Down(0, 420, (0, "#FFE6A8", .15), (1, "#FFD08A", 0)));
    }
}
