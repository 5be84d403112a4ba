namespace Textures.Common;

/// The common icons. They are small things with light and shadow, not flat signs. Icons.Signs.cs has the simpler ones.
static partial class Icons
{
    /// Icons are drawn a little smaller than their picture, so that they get a margin.
    const double Size = .94;

    // The colours of materials, from top to bottom

    static Paint Metal(double top, double bottom) => Down(top, bottom, "#CBC6F8", "#6D66B4");

    static Paint Brass(double top, double bottom) => Down(top, bottom, Lemon, "#EE8A30");

    static Paint Crimson(double top, double bottom) => Down(top, bottom, "#FF8A5C", "#D6374A");

    static Paint Azure(double top, double bottom) => Down(top, bottom, "#8FC6FF", "#3C5BC8");

    static Paint Green(double top, double bottom) => Down(top, bottom, "#96F5CC", "#1C9F88");

    static Paint Sheet(double top, double bottom) => Down(top, bottom, Paper, "#F2D9C6");

    /// A cogwheel with a screw in the middle.
    [Picture("icon_settings", 64, 64, Scale = Size)]
    static void Settings(Canvas canvas)
    {
        var wheel = Cogwheel(32, 32, teeth: 8, foot: (20, 14), tip: (27, 9.5), start: 8);
        canvas.Solid(wheel.Soft(2.5), Metal(5, 59), shadow: (2, 3), light: .2, dark: .42, bright: .75);
        canvas.Solid(Circle(32, 32, 11), Brass(20, 44), 4, shadow: (2, 3), light: 1);
        canvas.Stroke(Line((34.5, 26.5), (29.5, 37.5)), Ink, 4);
    }

    /// A clipboard with two tasks, of which one is done.
    [Picture("icon_tasks", 64, 64, Scale = Size)]
    static void Tasks(Canvas canvas)
    {
        using var turned = canvas.Turned(5, 32, 32);
        canvas.Solid(Box(10, 9, 54, 60).Soft(5), Down(8, 56, "#E39A5A", "#A85A3C"), shadow: (3, 3), light: 1);
        var paper = Box(16, 16, 48, 54).Soft(2);
        canvas.Fill(paper, "#FFF6E2");
        canvas.Fill("M38,10 H60 V60 H26 Z", "#E9B98F", .4, inside: paper);
        canvas.Stroke(paper, Ink, 3);
        canvas.Stroke("M21,27 L25,31 L31,22", "#1C9F88", 4.5);
        canvas.Stroke("M36,27 H43 M36,42 H43", Ink, 4);
        canvas.Stroke(Circle(25.5, 42, 4), Red, 3.5);
        canvas.Solid(Corners((21, 14), (24, 6), (40, 6), (43, 14)).Soft(3), Metal(4, 16), 4, shadow: (1, 2), light: 1);
    }

    /// A medal with a sunset over roofs.
    [Picture("icon_season", 64, 64, Scale = Size)]
    static void Season(Canvas canvas)
    {
        canvas.Solid(Corners((18, 30), (36, 30), (27, 61), (21, 54), (12, 58)).Soft(1.5), Red, 4, shadow: (2, 2), light: 1);
        canvas.Solid(Corners((28, 30), (46, 30), (52, 58), (43, 54), (37, 61)).Soft(1.5), Blue, 4, shadow: (2, 2), light: 1);
        canvas.Solid(Circle(32, 25, 21), Brass(4, 46), shadow: (3, 4));
        var face = Circle(32, 25, 14);
        canvas.Fill(face, Down(11, 39, Plum, "#C9708F"));
        canvas.Fill(Rays(32, 30, 20, width: 15, apart: 34.4, from: -76.3, to: 76.3), "#FFB072", .8, inside: face);
        canvas.Fill(Circle(32, 30, 8), Lemon, inside: face);
        canvas.Fill("M16,30 H21 V26 H24.5 V31 H48 V42 H16 Z", Night, inside: face);
        canvas.Stroke(face, Ink, 3.5);
    }

    /// A flying letter with a star as its seal.
    [Picture("icon_mail", 64, 64, Scale = Size)]
    static void Mail(Canvas canvas)
    {
        canvas.Stroke("M4,26 H11 M3,35 H9 M5,44 H10", Light, 3, .8);
        using var turned = canvas.Turned(-7, 32, 32);
        canvas.Solid(Box(11, 14, 60, 51).Soft(4), Sheet(14, 51), shadow: (3, 4), light: 1);
        canvas.Stroke("M14,48 L29,34 M57,48 L42,34", "#C98F7C", 3);
        canvas.Solid(Corners((11, 14, 4), (60, 14, 4), (38, 37, 5), (33, 37, 5)), Paper, shadow: (0, 3), light: 1, dark: .25);
        canvas.Solid(Circle(35.5, 34, 8.5), Crimson(25, 43), 3.5, shadow: (1.5, 2), light: 1);
        canvas.Fill(Star(35.5, 34.3, 5, 2.4).Soft(.5), "#FFE9C9");
    }

    /// Two speech bubbles.
    [Picture("icon_chat", 64, 64, Scale = Size)]
    static void Chat(Canvas canvas)
    {
        var behind = Corners((24, 7, 8), (60, 7, 8), (60, 34, 8), (55, 34), (56, 43), (46, 34), (24, 34, 8)).Soft(2);
        canvas.Solid(behind, Azure(6, 40), shadow: (3, 3), light: 1);
        var front = Corners((4, 21, 9), (45, 21, 9), (45, 49, 9), (25, 49), (13, 59), (14, 49), (4, 49, 9)).Soft(2);
        canvas.Solid(front, Sheet(20, 52), shadow: (3, 4), light: 1);
        canvas.Fill(Circle(14.5, 35, 3.6), Red);
        canvas.Fill(Circle(24.5, 35, 3.6), Amber);
        canvas.Fill(Circle(34.5, 35, 3.6), "#45CDA6");
    }

    /// A loudspeaker.
    [Picture("icon_sound", 64, 64, Scale = Size)]
    static void Sound(Canvas canvas)
    {
        canvas.Solid(Box(5, 23, 19, 42).Soft(4), Metal(22, 42), shadow: (2, 3), light: 1);
        canvas.Solid(Corners((15, 23, 2), (35, 8, 4), (38, 32, 30), (35, 56, 4), (15, 42, 2)), Brass(8, 56));
        canvas.Solid("M36,9 C43,16 43,49 36,56 C30,49 30,16 36,9 Z", Wine, 4, shadow: (1, 1), light: 1, dark: .3, bright: .4);
        canvas.Outlined("M45,23 C50.4,28 50.4,36 45,41", "#FFF6E2", 4.5, 2.5);
        canvas.Outlined("M49,14 C59.8,23.9 59.8,40.1 49,50", "#FFF6E2", 4.5, 2.5);
    }

    /// Two notes whose heads are cartridges.
    [Picture("icon_music", 64, 64, Scale = Size)]
    static void Music(Canvas canvas)
    {
        canvas.Outlined("M23,46 V15 L53,9 V40", "#8FC6FF", 5, 4);
        canvas.Solid(Corners((19, 12), (57, 4.5), (57, 15), (19, 22.5)).Soft(2), Azure(4, 22), shadow: (0, 2), light: 1);
        foreach (var (x, y) in new[] { (16.5, 48), (46.5, 42) })
            using (canvas.Turned(-18, x, y))
                canvas.Solid(Oval(x, y, 10.5, 8.5), Brass(y - 9, y + 9), shadow: (3, 3), light: 1.5);
    }

    [Picture("icon_copy", 64, 64, Scale = Size)]
    static void Copy(Canvas canvas)
    {
        using (canvas.Turned(8, 32, 32))
            canvas.Solid(Box(22, 5, 55, 46).Soft(4), Azure(5, 46), shadow: (3, 3), light: 1);
        using var turned = canvas.Turned(-4, 32, 32);
        var sheet = Corners((9, 17, 4), (32, 17, 1), (43, 28, 1), (43, 59, 4), (9, 59, 4));
        canvas.Solid(sheet, Sheet(17, 59), shadow: (3, 4), light: 1);
        canvas.Inked(Corners((32, 17), (43, 28), (32, 28)).Soft(1), Amber, 3.5);
        canvas.Stroke("M17,37 H35 M17,45 H35 M17,29 H24", "#6D66B4", 3.5);
    }

    /// A small television with an aerial.
    [Picture("icon_video", 64, 64, Scale = Size)]
    static void Video(Canvas canvas)
    {
        canvas.Outlined("M22,5.5 L31,16 L43,5.5", "#CBC6F8", 3, 2.5);
        canvas.Inked(Box(16, 50, 24, 60).Soft(2), Wine);
        canvas.Inked(Box(40, 50, 48, 60).Soft(2), Wine);
        canvas.Solid(Box(4, 15, 60, 55).Soft(8), Crimson(14, 56), shadow: (3, 4));
        var screen = Box(11, 21, 46, 48).Soft(6);
        canvas.Fill(screen, Down(20, 48, "#3E3679", "#6B5BB0"));
        canvas.Fill("M11,21 H28 L14,48 H11 Z", White, .18, inside: screen);
        canvas.Stroke(screen, Ink, 4);
        canvas.Solid(Corners((22.5, 26), (37, 34.5), (22.5, 43)).Soft(2), Lemon, 3.5, shadow: (1, 2), dark: .3, bright: 0);
        canvas.Fill(Circle(53, 28, 3), Ink);
        canvas.Fill(Circle(53, 38, 3), Ink);
    }

    /// A short pencil, for something that can be changed.
    [Picture("icon_pencil", 64, 64, Scale = Size)]
    static void Pencil(Canvas canvas)
    {
        using var turned = canvas.Turned(40, 32, 32);
        canvas.Solid(Box(23, 2, 41, 14).Soft(4), Crimson(2, 14), shadow: (2, 2), light: 1);
        canvas.Solid(Corners((23, 42), (41, 42), (32, 62)).Soft(1.5), Sheet(42, 62), shadow: (2, 2), light: 1);
        canvas.Fill(Corners((29, 55), (35, 55), (32, 62)).Soft(.5), Ink);
        canvas.Solid(Box(23, 17, 41, 44).Soft(1), Brass(17, 44), shadow: (4, 0), light: 1);
        canvas.Solid(Box(22, 12, 42, 18).Soft(1), Metal(12, 18), 3.5, shadow: (1, 1), light: 1);
    }

    [Picture("icon_clock", 64, 64, Scale = Size)]
    static void Clock(Canvas canvas) => AlarmClock(canvas);

    /// As large as the picture of a gun. It takes the gun's place when time has decided the fight.
    [Picture("time_out", 300, 150)]
    static void TimeOut(Canvas canvas)
    {
        using (canvas.At(82, 7, scale: 2.125))
            AlarmClock(canvas);
    }

    /// An alarm clock that runs away.
    static void AlarmClock(Canvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Outlined(Line((32 + side * 14, 50), (32 + side * 19, 58)), "#CBC6F8", 4.5);
            using (canvas.Turned(side * 38, 32, 35))
                canvas.Solid("M23,11 C23,2 41,2 41,11 Z", Brass(3, 12), 4, shadow: (2, 1), light: 1);
        }
        canvas.Solid(Circle(32, 35, 22.5), Crimson(12, 58), shadow: (3, 4));
        canvas.Inked(Circle(32, 35, 15), Sheet(20, 50), 3.5);
        foreach (var (x, y) in Ring(32, 35, 11.2, 4).All)
            canvas.Fill(Circle(x, y, 1.6), "#6D66B4");
        canvas.Stroke("M32,26.5 V35 L38,38.5", Ink, 4);
    }

    [Picture("icon_trophy", 64, 64, Scale = Size)]
    static void Trophy(Canvas canvas)
    {
        canvas.Outlined("M17,13 C-1,11 8,31 21,32", Amber, 4.5);
        canvas.Outlined("M47,13 C65,11 56,31 43,32", Amber, 4.5);
        canvas.Solid(Corners((27, 36), (37, 36), (39, 50), (25, 50)).Soft(2), "#EE8A30", shadow: (2, 0), light: 1);
        canvas.Solid(Box(17, 48, 47, 60).Soft(3), Down(48, 60, "#7670C0", "#3E3679"), shadow: (2, 3), light: 1);
        canvas.Solid("M14,6 L50,6 C51,26 45,41 32,42 C19,41 13,26 14,6 Z", Fade(14, 6, 50, 42, "#FFE88A", "#F0932E"), shadow: (5, 5));
        canvas.Inked(Star(32, 21.5, 10, 4.8).Soft(1), Paper, 3);
    }

    /// The trophy of a brawl, as large as two portraits.
    [Picture("trophy_large", 300, 300)]
    static void LargeTrophy(Canvas canvas)
    {
        canvas.Outlined("M78,62 C-14,44 30,150 100,152", Amber, 17, 7);
        canvas.Outlined("M222,62 C314,44 270,150 200,152", Amber, 17, 7);
        var stem = Corners((134, 180), (166, 180), (176, 236), (124, 236)).Soft(8);
        canvas.Solid(stem, Fade(124, 0, 176, 0, "#FFC861", "#C9622A"), 8, shadow: (6, 0), light: 3);
        canvas.Solid(Box(88, 226, 212, 284).Soft(10), Down(226, 284, "#7670C0", "#3E3679"), 8, shadow: (6, 8), light: 4);
        canvas.Solid(Box(118, 244, 182, 266).Soft(4), Brass(244, 266), 4, shadow: (0, 0));
        canvas.Solid(
            "M64,28 L236,28 C242,122 212,198 150,202 C88,198 58,122 64,28 Z",
            Fade(64, 28, 236, 202, "#FFF0A0", "#FFC24A", "#E27A2A"),
            8,
            shadow: (20, 14),
            light: 5
        );
        canvas.Solid(Box(54, 16, 246, 42).Soft(9), Fade(54, 0, 246, 0, "#FFF3B8", Amber), 8, shadow: (0, 6), light: 3);
        canvas.Inked(Star(150, 112, 44, 20).Soft(4), Paper, 6);
        canvas.Stroke("M86,64 C86,104 94,138 110,162", Paper, 8, .75);
    }

    /// Two arrows that follow each other in a circle.
    [Picture("icon_refresh", 64, 64, Scale = Size)]
    static void Refresh(Canvas canvas)
    {
        Shape arrow = "M9,34 C8,18 22,7 37,10 L40,3 L57,18 L37,29 L37.5,21 C28,19 20,25 20,34 Z";
        canvas.Solid(arrow, Fade(8, 8, 56, 32, "#96F5CC", "#1C9F88"), shadow: (2, 3), light: 1);
        canvas.Solid(arrow.Turned(180, 32, 32), Fade(56, 56, 8, 32, "#3C5BC8", "#8FC6FF"), light: .5, dark: 0);
    }
}
