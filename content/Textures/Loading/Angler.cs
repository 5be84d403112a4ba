/*
 * Draws one passenger as four separate pictures: the lap, the body with the head, the caught
 * animal, and the bucket with the arms. All use the same Size, so they fit together when they are
 * laid over each other. The bucket has to lie over the animal, whose lower end is meant to be
 * hidden, and the arms belong to the bucket's picture because they reach around it.
 */
namespace Textures.Loading;

/// A passenger with braids and a sou'wester, who has been fishing.
static class Angler
{
    const double Size = .8;
    const string Hair = "#D8683E";

    [Passenger("loading_01_angler_lap", Size)]
    static void Lap(Canvas canvas)
    {
        Passengers.Shadow(canvas);
        Passengers.ShadowOfFeet(canvas);
        Passengers.Trousers(canvas, Blue, "#D8403C");
    }

    [Passenger("loading_01_angler", Size)]
    static void Body(Canvas canvas)
    {
        // The braids come first so that face and coat cover their upper ends and their middle. The
        // coat also hides their tips, which are therefore painted again further down.
        foreach (var braid in Both("M66,-250 Q96,-200 84,-150"))
            canvas.Outlined(braid, Hair, 25, 5.5);
        canvas.Stroke(Together(Both("M70,-222 l20,12 M78,-196 l20,10 M78,-170 l18,4")), Ink, 4);
        canvas.Inked(
            "M-92,-172 C-62,-200 62,-200 92,-172 C110,-120 114,-60 112,-8 Q0,14 -112,-8 C-114,-60 -110,-120 -92,-172 Z",
            Across(1, 1, "#FFDC82", "#E08A3E"),
            6,
            shade: "M46,-210 H130 V50 H10 Q60,-70 46,-210 Z"
        );
        // The ends of the braids lie on the coat.
        canvas.Stroke(Together(Both("M88,-150 Q90,-170 74,-186")), Hair, 20);
        // The ribbons lie across y = -150, where the braids end, and hide the blunt tips.
        foreach (var ribbon in Both(Box(71, -160, 101, -146)))
            canvas.Inked(ribbon, Blue);
        const string Collar = "M-4,-178 Q-50,-186 -60,-150 L-10,-140 L0,-164 L10,-140 L60,-150 Q50,-186 4,-178 Z";
        canvas.Inked(Collar, "#FFE08A", 5, shade: Box(14, -190, 70, -130), dark: .25);
        // The face has to come before the hat, whose brim covers the forehead and the top of the
        // hair.
        Face(canvas);
        Hat(canvas);
    }

    static void Face(Canvas canvas)
    {
        Shape face = "M-72,-264 C-72,-338 72,-338 72,-264 C72,-208 38,-176 0,-176 C-38,-176 -72,-208 -72,-264 Z";
        canvas.Inked(face, Across(1, 1, "#FFE0BA", "#F0A686"), 6, shade: "M34,-350 H80 V-170 H-10 Q56,-220 34,-350 Z", dark: .28);
        // The hair is drawn out to x = 90 on both sides, but the face is at most 72 wide there.
        // Clipping gives the hair the exact edge of the face, and it has to end before the eyes
        // are drawn.
        using (canvas.Inside(face))
            canvas.Inked("M-90,-262 Q-58,-270 -30,-300 Q10,-268 90,-270 V-360 H-90 Z", Hair, 5);
        canvas.Fill(Together(Both(Circle(44, -226, 13))), "#FF8A7C", .55);
        foreach (var eye in Both("M14,-248 q15,-18 32,0 q-16,16 -32,0 Z"))
            canvas.Inked(eye, "#FFFAF0");
        // The eyes run from x = 14 to 46, so their middle is 30. Pupils at 29 look almost straight
        // ahead.
        canvas.Fill(Together(Both(Circle(29, -241, 7))), Ink);
        canvas.Inked(Oval(0, -226, 11, 9), "#F8A88C", 4.5);
        canvas.Stroke("M-16,-202 Q6,-192 22,-208", Ink, 5);
    }

    static void Hat(Canvas canvas)
    {
        canvas.Inked(
            "M-78,-296 C-82,-398 82,-398 78,-296 Q0,-276 -78,-296 Z",
            Across(1, 1, "#FFE08A", "#E8963E"),
            6,
            shade: "M30,-400 H90 V-270 H0 Q50,-320 30,-400 Z",
            light: "M-62,-312 Q-60,-352 -30,-364 L-24,-356 Q-48,-344 -50,-310 Z"
        );
        // The brim is painted over the crown and hides its lower edge. It is 112 wide to each side
        // against 78 for the crown.
        const string Brim = "M-112,-274 Q-96,-312 -60,-312 Q0,-296 60,-312 Q96,-312 112,-274 Q60,-292 0,-290 T-112,-274 Z";
        canvas.Inked(Brim, Brass, 6, shade: "M10,-284 Q60,-290 118,-270 V-290 L60,-300 Z");
    }

    /// The animal that was caught looks out of the bucket.
    [Part("loading_01_catch", 375, 874, Size)]
    static void Catch(Canvas canvas)
    {
        canvas.Inked(
            "M-34,4 C-46,-50 -34,-104 4,-110 C40,-104 46,-50 32,4 Z",
            Across(1, 1, "#FF9A78", "#E0483E"),
            6,
            shade: "M16,-120 H50 V10 H-4 Q34,-40 16,-120 Z",
            light: "M-30,-40 Q-32,-70 -18,-90 L-10,-86 Q-20,-66 -20,-40 Z"
        );
        foreach (var fin in Both("M36,-48 Q66,-58 62,-30 Q54,-16 34,-26 Z"))
            canvas.Inked(fin, Brass, 5);
        // The eyes aren't made with Both, because both pupils are moved 3 to the left, to -23 and
        // 17. Mirrored pupils would squint instead of looking to one side.
        foreach (var eye in new[] { -20, 20 })
        {
            canvas.Inked(Circle(eye, -78, 15), "#FFFAF0", 4.5);
            canvas.Fill(Circle(eye - 3, -78, 6.5), Ink);
        }
        canvas.Inked(Oval(0, -46, 13, 10), "#FFB08A", 4.5);
        canvas.Fill(Circle(0, -46, 5), "#6A2F4E");
    }

    /// The bucket, and the arms that hold it.
    [Passenger("loading_01_bucket", Size)]
    static void Bucket(Canvas canvas)
    {
        canvas.Inked(
            "M-72,-78 H72 L56,34 Q0,48 -56,34 Z",
            Across(1, 1, Silver, "#8A84CC", "#5A54A0"),
            6,
            shade: "M20,-90 H80 V50 H-20 Q30,0 20,-90 Z",
            light: "M-58,-64 L-46,22 L-36,24 L-46,-64 Z"
        );
        canvas.Stroke("M-66,-40 Q0,-24 66,-40", Ink, 4, .5);
        canvas.Inked("M-78,-84 Q0,-66 78,-84 L76,-68 Q0,-50 -76,-68 Z", "#E0DCFF", 5);
        // The arms start at the coat's shoulders and end at x = 84 on the bucket's side. The hands
        // come afterwards, to cover those ends and lie on the metal.
        foreach (var arm in Both(Bent((96, -146), (140, -70), (84, -14))))
            canvas.Limb(arm, Brass, 52);
        // One shade serves both hands: the box is wide enough for the pair, and only its part from
        // y = 2 down to the edge of each hand matters.
        foreach (var hand in Both(Oval(62, -10, 26, 23)))
            canvas.Inked(hand, "#FFCFA4", 5, shade: Box(-92, 2, 92, 22));
    }
}
