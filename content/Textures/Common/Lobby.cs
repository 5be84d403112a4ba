namespace Textures.Common;

/// The bar at the bottom of the lobby: its background, the lit tab, and five large pictures.
static class Lobby
{
    /// The size of the large pictures, so that they get a margin.
    const double Size = .95;

    /// The bar ends at the lower edge of the screen.
    [Picture("lobby_bar", 96, 128)]
    [Stretch(left: 32, right: 32)]
    static void Bar(Canvas canvas)
    {
        canvas.Fill(Box(0, 2, 96, 9), Ink);
        canvas.Fill(Box(0, 9, 96, 128), Down(9, 128, Plum, Night));
        canvas.Fill(Box(0, 9, 96, 12), Lilac, .8);
        canvas.Fill(Box(0, 12, 96, 24), White, .1);
    }

    /// Lies behind the chosen tab, and is higher than the bar.
    [Picture("lobby_tab", 176, 160)]
    [Stretch(left: 72, right: 72)]
    static void Tab(Canvas canvas)
    {
        var tab = Corners((30, 6, 12), (170, 6, 12), (147.7, 160), (7.7, 160));
        canvas.Fill(tab, Down(6, 160, (0, "#A59BEA"), (.3, "#7268C2"), (1, "#453D85")));
        canvas.Fill("M0,6 H120 L112,60 H0 Z M130,6 H138 L130,60 H122 Z M147,6 H155 L147,60 H139 Z", White, .14, inside: tab);
        canvas.Edge(tab, -10, 0, Shade, .45);
        canvas.Stroke(Corners((30, 6, 12), (170, 6, 12), (146, 172), (6, 172)), Ink, 7);
        canvas.Stroke(Line((36, 15), (158, 15)), Flame, 9, .35);
        canvas.Stroke(Line((36, 15), (158, 15)), Gold, 4);
        canvas.Stroke(Line((37, 14.5), (157, 14.5)), Spark, 1.5, .9);
    }

    /// A narrow house with a lit window.
    [Picture("lobby_home", 112, 112, Scale = Size)]
    static void Home(Canvas canvas)
    {
        canvas.Solid(Box(73, 12, 87, 46).Soft(2), "#C9607A", 5, shadow: (2, 3), light: 1);
        var wall = Box(22, 48, 90, 104).Soft(3);
        canvas.Solid(wall, Down(44, 104, "#FFC98F", "#DB7A58"), 5, shadow: (6, 4));
        var gable = Corners((56, 22), (92, 54), (20, 54));
        canvas.Fill(gable, "#FFC98F");
        canvas.Fill("M56,24 L96,58 V68 L56,34 L16,68 V58 Z", Shade, .35, inside: wall + gable);
        var roof = Corners((56, 7, 5), (105, 50), (97, 61), (56, 27, 2), (15, 61), (7, 50)).Soft(4);
        canvas.Solid(roof, Fade(10, 10, 100, 60, "#8FB4FF", "#3F4FB4"), 5, shadow: (1, 3), light: 0);
        // The round window, and the door
        canvas.Fill(Circle(56, 51, 17), "#FFF0A0", .5);
        canvas.Inked(Circle(56, 51, 9.5), "#FFE88A");
        canvas.Stroke("M56,43 V59 M48,51 H64", Ink, 2.5);
        canvas.Solid("M43,104 V82 C43,70 69,70 69,82 V104 Z", Down(70, 104, "#7268C2", "#3E3679"), shadow: (4, 0));
        canvas.Fill(Circle(63, 90, 2.8), Gold);
        canvas.Solid(Box(36, 100, 76, 107).Soft(2), "#FFF0D8", 4, shadow: (0, 2), light: 1);
    }

    /// A thick revolver with a raised hammer.
    [Picture("lobby_equipment", 112, 112, Scale = Size)]
    static void Equipment(Canvas canvas)
    {
        using var smaller = canvas.At(2.5, 5, scale: .93);
        using var turned = canvas.Turned(-18, 56, 56);
        Shape grip = "M74,52 L96,50 C97,66 104,80 107,93 C100,101 88,102 82,98 C80,84 76,74 68,68 Z";
        canvas.Solid(grip, Fade(70, 50, 104, 100, Amber, "#B8562F"), 5, shadow: (5, 4));
        canvas.Stroke("M88,62 C90,72 93,80 96,88", "#7A3A2E", 3, .7);
        const string TriggerGuard = "M62,66 C60,84 76,84 76,70";
        canvas.Outlined(TriggerGuard, Steel, 4.5, 3.5);
        var hammer = Corners((88, 36), (100, 24), (106, 29), (97, 46)).Soft(3);
        canvas.Solid(hammer, "#B9B4EC", shadow: (1, 2), light: 1);
        var barrel = Corners((5, 33, 4), (64, 33, 2), (64, 51, 2), (5, 51, 4));
        canvas.Solid(barrel, Down(33, 52, "#D8D4FF", "#7A74C2"), 5, shadow: (0, 4));
        canvas.Solid(Corners((13, 51), (56, 51), (56, 60), (18, 60)).Soft(3), "#5A53A4", shadow: (0, 2), light: 1);
        var sight = Corners((10, 24), (19, 24), (19, 33), (8, 33)).Soft(2);
        canvas.Solid(sight, Red, 4, shadow: (1, 1), light: 1);
        var frame = Corners((52, 31), (92, 31, 6), (96, 54, 6), (80, 66), (52, 64)).Soft(5);
        canvas.Solid(frame, Down(30, 66, "#B4AEF0", "#5F58A8"), 5);
        var drum = Box(50, 35, 78, 62).Soft(5);
        canvas.Solid(drum, Down(34, 64, "#FFE6A6", "#E07F35"), shadow: (0, 5));
        canvas.Stroke("M57,43.5 H71 M57,53.5 H71", Ink, 4);
    }

    /// A jacket on a hanger.
    [Picture("lobby_wardrobe", 112, 112, Scale = Size)]
    static void Wardrobe(Canvas canvas)
    {
        canvas.Outlined("M56,24 C56,18 65,18 65,12 C65,4 51,4 50,11", "#E4DFFF", 4);
        Paint cloth = Down(30, 88, "#FF8A5C", "#D63F45");
        var arm = Corners((80, 30, 6), (99, 44, 8), (105, 82, 5), (90, 87, 5), (84, 58, 3));
        var cuff = Corners((89, 78), (104.5, 73), (106.5, 83), (91, 88)).Soft(2.5);
        canvas.Solid(arm.Mirrored(56), cloth, 5, shadow: (4, 3));
        canvas.Solid(cuff.Mirrored(56), "#FFC24D", 4, shadow: (2, 2), light: 1);
        canvas.Solid(arm, cloth, 5, shadow: (4, 3));
        canvas.Solid(cuff, "#FFC24D", 4, shadow: (2, 2), light: 1);
        Shape coat = "M34,28 C44,24 68,24 78,28 L86,42 L83,100 C70,105 42,105 29,100 L26,42 Z";
        canvas.Solid(coat, Down(26, 104, "#FF8A5C", "#D63F45"), 5, shadow: (6, 5));
        canvas.Fill("M20,66 L92,58 V69 L20,77 Z", "#FFF0D8", inside: coat);
        canvas.Fill("M20,77 L92,69 V73 L20,81 Z", Blue, inside: coat);
        canvas.Fill("M66,20 H92 V110 H70 Z", Shade, .22, inside: coat);
        canvas.Stroke(coat, Ink, 5);
        canvas.Stroke(Line((56, 44), (56, 101)), Ink, 4);
        Shape lining = "M40,26 C46,36 52,42 56,46 C60,42 66,36 72,26 C66,22 46,22 40,26 Z";
        canvas.Solid(lining, "#3A3275", shadow: (2, 2), light: 1, dark: .3, bright: .3);
        var collar = Corners((71, 23), (79, 28), (68, 48), (57, 44)).Soft(3);
        canvas.Solid(collar.Mirrored(56), "#FFC24D", 4, shadow: (2, 2), light: 1);
        canvas.Solid(collar, "#FFC24D", 4, shadow: (2, 2), light: 1);
        canvas.Fill(Circle(56, 56, 3.2), Lemon);
    }

    /// A small drone with a bomb below it.
    [Picture("lobby_gear", 112, 112, Scale = Size)]
    static void Gear(Canvas canvas)
    {
        Propeller(canvas, 20, 42);
        Propeller(canvas, 92, 70);
        // The bomb, and its hook
        canvas.Stroke("M46,68 V78 M66,68 V78", Ink, 5);
        canvas.Solid(Circle(56, 89, 14.5), Fade(44, 74, 68, 102, "#7DE3A8", "#23845E"), 5, shadow: (4, 4));
        canvas.Solid(Box(49, 70, 63, 79).Soft(2), "#B9B4EC", 4, shadow: (2, 2), light: 1);
        Shape body = "M32,48 C32,25 80,25 80,48 C80,66 71,73 56,73 C41,73 32,66 32,48 Z";
        canvas.Solid(body, Fade(30, 28, 80, 74, "#C6C1F6", "#5F58A8"), 5, shadow: (6, 6), light: 2.5);
        // The eye
        canvas.Inked(Circle(56, 50, 15), Night, 4.5);
        canvas.Fill(Circle(56, 50, 10.5), Outwards(53, 46, 14, "#D8FFFB", "#3FC6D8", "#1F6FA8"));
        canvas.Fill(Circle(57.5, 51, 4.2), Ink);
        canvas.Fill(Circle(52.5, 46, 3), White);
        canvas.Stroke("M40,34 L52,38.5 M72,34 L60,38.5", Ink, 4.5);
    }

    /// A propeller with its middle at x, on an arm that begins at the drone's body.
    static void Propeller(Canvas canvas, double x, double body)
    {
        canvas.Outlined(Line((body, 48), (x, 36)), "#8F89D8", 5, 3.5);
        using var moved = canvas.At(x, 0);
        canvas.Fill("M-18,22 C-10,13 10,13 18,22 C10,27 -10,27 -18,22 Z", "#DCEBFF", .55);
        canvas.Outlined(Line((-16, 24), (16, 20)), "#FFF6E2", 3, 2.5);
        canvas.Solid(Box(-6, 22, 6, 38).Soft(3), Amber, 4, shadow: (2, 2), light: 1);
    }

    /// A shop with an awning.
    [Picture("lobby_shop", 112, 112, Scale = Size)]
    internal static void Shop(Canvas canvas)
    {
        canvas.Solid(Box(18, 42, 94, 103).Soft(4), Down(42, 103, "#8F89D8", "#5A53A4"), 5);
        var window = Box(27, 58, 60, 86).Soft(2);
        canvas.Fill(window, Down(56, 88, "#FFF0A8", "#FFB45C"));
        canvas.Fill(Box(32, 72, 42, 90).Soft(2), "#C9607A", inside: window);
        canvas.Fill(Circle(51, 80, 6), Blue, inside: window);
        canvas.Fill("M27,58 H44 L30,86 H27 Z", White, .4, inside: window);
        canvas.Stroke(window, Ink, 4);
        canvas.Solid(Box(68, 58, 86, 103).Soft(2), "#E8663E", 4, shadow: (2, 3), light: 1.5);
        canvas.Fill(Circle(73, 82, 2.4), Lemon);
        Awning(canvas);
    }

    static void Awning(Canvas canvas)
    {
        Shape awning =
            "M22,14 H90 L102,46 C102,60 83.6,60 83.6,46 C83.6,60 65.2,60 65.2,46 C65.2,60 46.8,60 46.8,46 "
            + "C46.8,60 28.4,60 28.4,46 C28.4,60 10,60 10,46 Z";
        canvas.Fill(awning.At(0, 6), Ink, .45);
        canvas.Fill(awning, "#FFF6E2");
        canvas.Fill("M22,12 H35.6 L28.4,46 V62 H10 V46 Z", Red, inside: awning);
        canvas.Fill("M49.2,12 H62.8 L65.2,46 V62 H46.8 V46 Z", Red, inside: awning);
        canvas.Fill("M76.4,12 H90 L102,46 V62 H83.6 V46 Z", Red, inside: awning);
        canvas.Fill(Box(0, 45, 112, 62), Shade, .25, inside: awning);
        canvas.Fill(Box(0, 10, 112, 20.5), White, .4, inside: awning);
        canvas.Stroke(awning, Ink, 5);
        canvas.Stroke("M35.6,15 L28.4,45 M49.2,15 L46.8,45 M62.8,15 L65.2,45 M76.4,15 L83.6,45", Ink, 2, .5);
    }
}
