/*
 * Draws one passenger as several pictures: lap, body with the radio, speakers, head, and two
 * notes. The first four share Size and one coordinate system, so the speakers land on the radio
 * and the head on the neck. Because speakers and head are separate, they can move while the body
 * stands still. The notes are placed directly in the coordinates of the whole picture.
 */
namespace Textures.Loading;

/// A passenger with headphones and a radio on his knees.
static class Listener
{
    const double Size = .74;
    const string Skin = "#A8684A";

    [Passenger("loading_01_listener_lap", Size)]
    static void Lap(Canvas canvas)
    {
        Passengers.Shadow(canvas);
        Passengers.Trousers(canvas, "#4A4A92", "#FFF1DD");
    }

    [Passenger("loading_01_listener", Size)]
    static void Body(Canvas canvas)
    {
        const string Hood = "M-70,-186 Q0,-226 70,-186 Q84,-150 0,-146 Q-84,-150 -70,-186 Z";
        // The hood lies behind the neck: the coat, painted next, covers its lower part.
        canvas.Inked(Hood, Dim(Red, .3), 5);
        canvas.Inked(
            "M-88,-172 C-60,-198 60,-198 88,-172 C108,-120 106,-60 104,-14 Q0,8 -104,-14 C-106,-60 -108,-120 -88,-172 Z",
            Across(1, 1, Lit(Red, .25), Dim(Red, .2)),
            6,
            shade: "M46,-210 H130 V50 H10 Q60,-70 46,-210 Z"
        );
        const string Strings = "M-26,-180 V-126 M26,-180 V-132";
        canvas.Outlined(Strings, "#FFF1DD", 4, 2.5);
        foreach (var arm in Both(Bent((86, -146), (142, -84), (118, -34))))
            canvas.Limb(arm, Red, 50);
        // The radio covers the ends of the arms, and the fingers come after it so that they grip
        // its sides.
        Radio(canvas);
        Passengers.Fingers(canvas, 124, -52, Skin);
    }

    static void Radio(Canvas canvas)
    {
        const string Handle = "M-74,-104 V-122 Q-74,-132 -64,-132 H64 Q74,-132 74,-122 V-104";
        // The handle ends at y = -104, just below the radio's upper edge at -106, so the box
        // painted next hides its feet.
        canvas.Outlined(Handle, Silver, 8, 5.5);
        canvas.Inked(
            Box(-116, -106, 116, 22).Soft(10),
            Fade(-116, -106, 116, 22, "#D4D0FF", "#8A84CC", "#5A4FA8"),
            6,
            shade: "M-20,30 Q90,10 100,-110 H130 V40 H-20 Z",
            light: Box(-104, -98, 104, -91)
        );
        canvas.Inked(Box(-22, -62, 22, -30), "#FFF1DD");
        canvas.Fill(Circle(-9, -46, 5) + Circle(9, -46, 5), Ink);
        // Three buttons of 12 with gaps of 4 fill x = -22 to 22, the same width as the panel above
        // them.
        foreach (var (x, color) in new[] { (-22, Gold), (-6, Red), (10, "#FFF1DD") })
            canvas.Inked(Box(x, -14, x + 12, -2), color, 3);
    }

    [Passenger("loading_01_speakers", Size)]
    static void Speakers(Canvas canvas)
    {
        // The speakers reach from 29 to 95 on each side. They stay inside the radio, which ends at
        // 116, and leave 7 units free beside the panel.
        foreach (var x in new[] { -62, 62 })
        {
            canvas.Inked(Circle(x, -36, 33), "#2A2358", 5);
            canvas.Inked(Circle(x, -36, 21), Across(1, 1, "#A99CF0", "#5A4FA8"));
            canvas.Inked(Circle(x, -36, 8), Gold, 3.5);
        }
    }

    /// He nods. The neck is at 0, -176.
    [Passenger("loading_01_listener_head", Size)]
    static void Head(Canvas canvas)
    {
        // Eleven curls in steps of 20 degrees, from -104 to 96. On a radius of 90 their middles
        // are about 31 apart, and with a radius of 27 each they overlap into a closed rim.
        var curls = Enumerable.Range(0, 11).Select(i => Corner.Around(0, -296, 90, -104 + 20 * i));
        // The circles are merged into one shape so that the line follows only the outer edge and
        // doesn't cross the hair.
        var hair = Merged([Circle(0, -290, 88), .. curls.Select(curl => Circle(curl.X, curl.Y, 27))]);
        // The line goes under the fill, which covers its inner half. About 4.5 of the 9 units
        // remain outside.
        canvas.Stroke(hair, Ink, 9);
        canvas.Fill(hair, Fade(-90, -400, 90, -250, "#8A5A9A", "#4A2F68"));
        canvas.Inked(
            "M-76,-266 C-78,-340 78,-340 76,-266 C74,-206 42,-172 0,-172 C-42,-172 -74,-206 -76,-266 Z",
            Across(1, 1, "#CF8C62", "#8A4F50"),
            6,
            shade: "M34,-350 H90 V-160 H-10 Q60,-220 34,-350 Z"
        );
        canvas.Stroke(Together(Both("M16,-258 Q33,-276 52,-258")), Ink, 6);
        canvas.Stroke(Together(Both("M18,-290 Q36,-302 54,-292")), Ink, 8);
        canvas.Inked(Oval(0, -240, 15, 12), "#BF7A58", 4.5);
        canvas.Inked("M-30,-216 Q0,-206 30,-216 Q24,-186 0,-186 T-30,-216 Z", "#6A2F4E", 5);
        const string Teeth = "M-22,-210 Q0,-203 22,-210 L19,-203 Q0,-197 -19,-203 Z";
        canvas.Fill(Teeth, "#FFFAF0");
        // The headphones come last, as they lie over both the hair and the cheeks.
        Headphones(canvas);
    }

    static void Headphones(Canvas canvas)
    {
        canvas.Outlined("M-86,-262 C-104,-400 104,-400 86,-262", "#FFF1DD", 13, 6);
        Shape cushion = "M76,-296 Q112,-300 112,-262 Q112,-222 76,-226 Q66,-228 66,-262 Q66,-294 76,-296 Z";
        // The cushions cover the ends of the band at x = 86 on both sides, so they have to follow
        // it.
        foreach (var side in Both(cushion))
            canvas.Inked(side, Brass, 5, shade: Box(-120, -250, 120, -216));
    }

    [Part("loading_01_notes")]
    static void Notes(Canvas canvas)
    {
        var head = Oval(-8, 15, 7, 5);
        foreach (var (x, y, size) in new[] { (270, 656, .8), (258, 608, 1.1) })
            using (canvas.At(x, y, turn: 10, size))
            {
                canvas.Outlined("M0,14 V-26 Q16,-22 20,-8" + head, Gold, 5, 5);
                // Outlined only draws along the lines and leaves the note's head open, so its
                // inside is filled here.
                canvas.Fill(head, Gold);
            }
    }
}
