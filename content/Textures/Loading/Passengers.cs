namespace Textures.Loading;

/// What several passengers have.
static class Passengers
{
    /// The shadow of a passenger on the bench and below it, away from the evening light.
    public static void Shadow(Canvas canvas)
    {
        canvas.Fill("M-60,-170 Q120,-190 132,-20 H-60 Z", Shade, .4);
        canvas.Fill(Oval(26, 4, 128, 15), Ink, .4);
        canvas.Fill("M-70,34 H150 V130 L122,196 H-40 Z", Shade, .5);
    }

    public static void ShadowOfFeet(Canvas canvas) => canvas.Fill(Together(Both(Oval(78, 234, 62, 10))).At(8, 0), Ink, .45);

    /// The legs of somebody who sits with his knees apart.
    public static void Trousers(Canvas canvas, string color, string shoes = "#8A4A5E")
    {
        foreach (var shin in Both(Line((84, 56), (78, 176))))
            canvas.Limb(shin, color, 58);
        canvas.Fill(Together(Both("M52,60 H112 V100 Q82,112 52,100 Z")), Shade, .42);
        Shoes(canvas, 78, 174, shoes);
        Shape thigh = "M6,-58 Q50,-70 90,-56 Q112,-22 130,26 Q136,74 88,76 Q44,78 40,34 Q26,-10 6,-58 Z",
            shade = "M30,26 Q86,46 140,26 V90 H30 Z",
            light = "M52,-40 Q68,-10 78,20 H92 Q82,-10 66,-42 Z";
        canvas.Inked(
            Together(Both(thigh)),
            Fade(-90, -50, 90, 60, Lit(color), color),
            6,
            Together(Both(shade)),
            Together(Both(light)),
            bright: .35
        );
    }

    /// Both shoes from the front. x, y is the upper edge of the right one.
    public static void Shoes(Canvas canvas, double x, double y, string color, double wide = 1, double high = 1)
    {
        canvas.Inked(
            Pair("M-35,0 H35 L52,41 Q59,62 34,62 H-34 Q-49,62 -42,38 Z"),
            color,
            5,
            shade: Pair(Box(-60, 42, 60, 72)),
            light: Pair(Box(-15, 6, 15, 15))
        );

        Shape Pair(Shape right) => Together(Both(right.Stretched(wide, high).At(x, y)));
    }

    /// The fingers of both hands, which hold something at its sides. x, y is the uppermost one of the right hand.
    public static void Fingers(Canvas canvas, double x, double y, string skin)
    {
        foreach (var below in new[] { 0, 17, 34 })
        foreach (var finger in Both(Line((x, y + below), (x - 19, y + below - 2))))
            canvas.Limb(finger, skin, 15, 4);
    }
}
