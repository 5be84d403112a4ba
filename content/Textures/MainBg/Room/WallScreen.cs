namespace Textures.MainBg;

/// The screen on the wall, in the frame of an old cinema sign. The game shows posters and digits in its opening.
static class WallScreen
{
    static readonly Shape s_opening = Box(435, 400, 765, 855).Soft(16);
    static readonly Paint s_steel = Fade(435, 350, 765, 915, (0, "#A29DE4"), (.4, Steel), (1, "#3F3A80"));

    static IEnumerable<Corner> Bulbs => Enumerable.Range(0, 9).Select(i => new Corner(448 + i * 38, 368));

    public static void Draw(Canvas canvas)
    {
        Glass(canvas);
        canvas.Fill(Box(405, 378, 819, 925).Soft(26).Except(s_opening), Shade, .4);
        Cables(canvas);
        Frame(canvas);
        foreach (var (x, y) in Bulbs)
            canvas.Inked(Circle(x, y, 9), "#C98F86", 3.5);
        Controls(canvas);
        foreach (var (x, y) in new Corner[] { (409, 368), (791, 368), (409, 901), (791, 901) })
            canvas.Inked(Circle(x, y, 6), Silver, 3);
    }

    /// The dark glass, which is visible when the screen is off.
    static void Glass(Canvas canvas)
    {
        canvas.Fill(Box(423, 388, 777, 867), "#17133A");
        var lines = Enumerable.Range(0, 38).Select(i => Line((435, 408 + i * 12), (765, 408 + i * 12)));
        canvas.Stroke(Together(lines), "#4A4590", 2, .35);
        canvas.Fill(Star(600, 627, 44, 20), "#3A3474");
    }

    /// The cables to the workbench and to the sewing machine, and the rod that carries the weather vane.
    static void Cables(Canvas canvas)
    {
        canvas.Outlined("M410,880 C380,940 400,1000 352,1010", Red, 5, 3.5);
        canvas.Outlined("M790,890 C830,930 800,1010 880,1010", "#5FB0B8", 5, 3.5);
        canvas.Outlined("M600,360 V272", "#C98B5A", 5, 4);
    }

    static void Frame(Canvas canvas)
    {
        var frame = Box(395, 348, 805, 921).Soft(30);
        canvas.Fill(frame.Except(s_opening), s_steel);
        canvas.Fill("M765,404 H799 V895 L745,909 H765 Z", Shade, .26);
        canvas.Stroke("M405,855 V380 Q405,358 427,358 H765", Light, 5, .6);
        canvas.Stroke(frame, Ink, 7);
        canvas.Stroke(s_opening, Ink, 7);
        canvas.Stroke(Box(426, 391, 774, 864).Soft(20), Amber, 6);
        canvas.Stroke(Box(421, 386, 779, 869).Soft(24), Ink, 3);
    }

    /// A meter, three knobs and a loudspeaker.
    static void Controls(Canvas canvas)
    {
        canvas.Inked(Box(451, 875, 547, 909).Soft(8), Night);
        canvas.Stroke("M475,902 A30,30 0 0 1 523,902", Mint, 4);
        canvas.Stroke("M499,905 L515,884", Red, 4);
        foreach (var (x, color, turn) in new[] { (583, Amber, 32), (619, Red, -32), (655, Mint, 0) })
        {
            canvas.Inked(Circle(x, 892, 13), color);
            canvas.Stroke(Line((x, 892), Corner.Around(x, 892, 9, turn)), Ink, 4);
        }
        canvas.Stroke("M689,879 V905 M703,879 V905 M717,879 V905 M731,879 V905 M745,879 V905", Ink, 5);
    }

    /// The inner edge of the frame, which lies over what the screen shows.
    [RoomPart("bezel", 427, 392, 346, 471)]
    static void Bezel(Canvas canvas)
    {
        canvas.Fill(Box(431, 396, 769, 859).Except(s_opening), s_steel);
        canvas.Stroke(s_opening, Mix(Ink, "#B08AC2", .36), 7);
    }

    /// Every second bulb above the screen, switched on. `first` is the number of the first one.
    [RoomPart("bulbs_1", 427, 348, 346, 40, 0, "#FFF4CC")]
    [RoomPart("bulbs_2", 427, 348, 346, 40, 1, "#FFB0A0")]
    static void ShiningBulbs(Canvas canvas, int first, string color)
    {
        foreach (var (x, y) in Bulbs.Where((_, i) => i % 2 == first))
        {
            canvas.Glow(x, y, 19, 19, (0, "#FFF4CC", .8), (1, "#FFD98A", 0));
            canvas.Inked(Circle(x, y, 9), color, 3.5);
        }
    }
}
