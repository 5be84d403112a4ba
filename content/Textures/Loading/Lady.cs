/*
 * Draws one passenger as a lap and a body of the same Size, and a loose orange with its shadow as
 * two further pictures. The body is built up from the coat to the face, with the net between the
 * arms and the hands so that the hands seem to hold it. Shapes that are needed more than once,
 * such as the net and the scarf, are kept in variables: they are filled, used for clipping and
 * outlined again.
 */
namespace Textures.Loading;

/// A small old lady with a net of oranges.
static class Lady
{
    const double Size = .72;
    const string Coat = "#D0587E";
    const string Skin = "#FFCFA4";

    /// Her feet don't reach the floor.
    [Passenger("loading_01_lady_lap", Size)]
    static void Lap(Canvas canvas)
    {
        // Only the general shadow is drawn here, not ShadowOfFeet, since the shoes hang in the
        // air.
        Passengers.Shadow(canvas);
        foreach (var leg in Both(Line((42, 66), (40, 132))))
            canvas.Limb(leg, "#7D74C4", 42);
        // The skirt's shadow on the legs. The hem, painted later, lies at about y = 96 there, so
        // only the last few units down to 100 stay visible.
        canvas.Fill(Together(Both(Box(20, 74, 62, 100))), Shade, .4);
        Passengers.Shoes(canvas, 41, 128, "#8A4A5E", wide: .74, high: .9);
        canvas.Inked(
            "M-88,-50 C-104,-34 -122,10 -122,34 C-122,52 -116,74 -108,88 Q0,106 108,88 C116,74 122,52 122,34 C122,10 "
                + "104,-34 88,-50 Z",
            Across(1, 1, "#8A78CC", "#6A5AB0"),
            6,
            shade: "M-130,40 Q-60,58 0,40 Q60,58 130,40 V120 H-130 Z",
            light: "M-100,-18 Q-112,8 -112,26 L-98,28 Q-98,4 -88,-16 Z"
        );
        canvas.Stroke("M0,-40 Q-6,6 0,40 V92 M-112,72 Q0,92 112,72", Ink, 3.5, .45);
    }

    [Passenger("loading_01_lady", Size)]
    static void Body(Canvas canvas)
    {
        canvas.Inked(
            "M-84,-176 C-60,-202 60,-202 84,-176 C106,-120 106,-50 104,-18 Q0,4 -104,-18 C-106,-50 -106,-120 -84,-176 Z",
            Across(1, 1, Lit(Coat, .25), Dim(Coat, .25)),
            6,
            shade: "M50,-210 H130 V50 H10 Q64,-70 50,-210 Z"
        );
        foreach (var arm in Both(Bent((84, -152), (134, -72), (34, -62))))
            canvas.Limb(arm, Coat, 52);
        // The net has to come after the arms and before the hands, which lie over its opening at y
        // = -46.
        Oranges(canvas);
        foreach (var hand in Both(Oval(20, -58, 25, 22)))
            canvas.Inked(hand, Skin, 5, shade: Box(-50, -46, 50, -26));
        const string Bow = "M-8,-176 Q-56,-180 -58,-140 Q-30,-132 0,-164 Q30,-132 58,-140 Q56,-180 8,-176 Z";
        canvas.Inked(Bow, "#FFF1DD", 5, shade: Box(14, -190, 70, -130), dark: .25);
        // The scarf comes before the face, which is painted onto it and leaves a rim of cloth all
        // round.
        Headscarf(canvas);
        Face(canvas);
    }

    /// The net, from which one orange is missing.
    static void Oranges(Canvas canvas)
    {
        Shape net = "M-30,-46 C-78,-24 -84,52 0,56 C84,52 78,-24 30,-46 Q0,-34 -30,-46 Z";
        canvas.Fill(net, "#4A2F68");
        // The outer oranges reach x = 62 + 31 = 93, but the net is only about 65 wide to each
        // side. Clipping cuts them off and makes the net look full.
        using (canvas.Inside(net))
        {
            // The shade is drawn for an orange at 0, 0, and At moves a copy to each orange.
            Shape shade = "M10,-30 q14,34 -24,58 h50 v-58 Z";
            foreach (var (x, y) in new[] { (-32, -6), (32, -8), (0, 26), (-62, 30), (62, 28) })
                canvas.Inked(Circle(x, y, 31), "#FF9F3A", 4.5, shade.At(x, y));
            // Four parallel lines, about 40 units apart. Their mirror images cross them and make
            // the mesh.
            const string Strings = "M12,-100 L-128,40 M48,-80 L-92,60 M84,-60 L-56,80 M120,-40 L-20,100";
            canvas.Stroke(Together(Both(Strings)), "#FFF1DD", 3);
        }
        // The outline comes after the clipping has ended, because inside it the outer half of the
        // line would be lost.
        canvas.Stroke(net, Ink, 6);
    }

    static void Headscarf(Canvas canvas)
    {
        Shape scarf = "M-94,-276 C-104,-412 104,-412 94,-276 C92,-222 46,-176 0,-170 C-46,-176 -92,-222 -94,-276 Z";
        canvas.Inked(
            scarf,
            Across(1, 1, "#FFFAF0", "#F0C8B8"),
            6,
            shade: "M50,-400 H120 V-160 H-10 Q80,-250 50,-400 Z",
            dark: .25
        );
        // Lines without a length are dots.
        const string Dots =
            "M-74,-300 h0 M-58,-348 h0 M-14,-368 h0 M34,-362 h0 M70,-322 h0 M80,-268 h0 M-80,-246 h0 M60,-212 h0 M-50,-200 h0";
        // A dot is as wide as the line, 13. Some touch the edge of the scarf, so the outline is
        // painted again over them.
        canvas.Stroke(Dots, "#F0567A", 13, inside: scarf);
        canvas.Stroke(scarf, Ink, 6);
    }

    static void Face(Canvas canvas)
    {
        Shape face = "M-66,-268 C-66,-346 66,-346 66,-268 C66,-214 34,-188 0,-188 C-34,-188 -66,-214 -66,-268 Z";
        canvas.Inked(face, Across(1, 1, "#FFE0BA", "#F0A686"), 5, shade: "M34,-350 H80 V-180 H-10 Q56,-230 34,-350 Z", dark: .25);
        // The curls are wider than the face, so they are clipped to it. The features follow
        // outside the block.
        using (canvas.Inside(face))
        {
            const string Curls = "M-80,-280 Q-50,-284 -34,-304 Q-20,-290 0,-304 Q16,-288 36,-304 Q50,-284 80,-280 V-360 H-80 Z";
            canvas.Inked(Curls, "#E6E2FF", 5);
        }
        canvas.Fill(Together(Both(Circle(42, -232, 14))), "#FF8A7C", .55);
        canvas.Fill(Together(Both(Circle(26, -260, 8))), Ink);
        canvas.Stroke(Together(Both("M14,-280 q14,-9 26,1")), Ink, 4.5);
        canvas.Inked(Oval(0, -242, 13, 11), "#F8A88C", 4.5);
        canvas.Stroke("M-24,-218 Q0,-198 24,-218", Ink, 5);
    }

    /// The missing orange rolls on the floor.
    [Part("loading_01_orange", 420, 1102, 1.9)]
    static void Orange(Canvas canvas)
    {
        // The circle's lowest point is at 0, 0, so the orange stands on the floor at 420, 1102.
        // Its radius there is 10 * 1.9 = 19.
        canvas.Inked(Circle(0, -10, 10), "#FF9F3A", 4.5, shade: "M5,-22 Q7,-6 -8,2 H14 V-22 Z");
        canvas.Inked("M0,-20 q6,-7 11,-2 q-5,5 -11,2 Z", "#4F9A68", 3);
    }

    /// <summary>
    /// The shadow has the same place but no scale, so its sizes are final. As a picture of its own
    /// it needn't turn with the orange.
    /// </summary>
    [Part("loading_01_orange_shadow", 420, 1102)]
    static void OrangeShadow(Canvas canvas) => canvas.Fill(Oval(6, 0, 27, 8), Ink, .35);
}
