/*
 * Paints the board first, then its rows of holes, then the tools, because later paint covers
 * earlier. Draw opens a frame with `At` for each tool, and the helpers draw around that frame's
 * origin, with negative y upwards. Each frame ends with its `using`, so the next position is again
 * given in the board's own coordinates.
 */
namespace Textures.MainBg;

/// The board with the tools. The revolver has only its outline there, because the player holds it.
static class ToolBoard
{
    /// A spanner that points up, 195 high.
    public static readonly Shape Spanner =
        "M-10,-66 C-30,-74 -30,-104 -12,-110 V-90 L0,-84 L12,-90 V-110 C30,-104 30,-74 10,-66 V70 Q10,84 0,84 T-10,70 Z";

    public static void Draw(Canvas canvas)
    {
        canvas.Inked(Box(846, 408, 1088, 764), Across(1, 1, "#D9A07A", "#9A5F74"), 5, light: Box(851, 413, 1083, 419));
        canvas.Inked(Box(838, 398, 1096, 414) + Box(838, 758, 1096, 774), "#7A4A72", 4.5);
        // Nine columns and thirteen rows, 26 apart, end at 866 + 8 * 26 = 1074 and 434 + 12 * 26 =
        // 746, just inside the board's 1088 and 764.
        var holes =
            from column in Enumerable.Range(0, 9)
            from row in Enumerable.Range(0, 13)
            select Circle(866 + column * 26, 434 + row * 26, 2.5);
        canvas.Fill(Together(holes), "#7A4A62", .55);
        using (canvas.At(974, 478, turn: 4, scale: .78, mirrored: true))
        {
            canvas.Fill(Revolvers.Outline, "#B8788A", .6);
            canvas.Stroke(Revolvers.Outline, "#FFF1DD", 4, .9, dash: (14, 5));
        }
        using (canvas.At(896, 640, turn: -8, scale: .94))
            canvas.Inked(Spanner, "#A9A6E6", 4.5, shade: Box(2, -112, 32, 90), light: Box(-7, -60, -3, 70));
        using (canvas.At(950, 648, scale: .94))
            Hammer(canvas);
        using (canvas.At(1004, 652, turn: 4, scale: .94))
            Screwdriver(canvas);
        using (canvas.At(1052, 650, scale: .94))
            Pliers(canvas);
    }

    static void Hammer(Canvas canvas)
    {
        // The handle starts at -50, inside the head, which reaches down to -46. The head must come
        // second to cover that end.
        canvas.Outlined("M0,-50 V86", Red, 10, 4.5);
        canvas.Inked("M-34,-76 H22 Q34,-74 38,-56 H22 V-46 H-34 Z", Steel, 4.5, shade: Box(-36, -58, 40, -44));
    }

    static void Screwdriver(Canvas canvas)
    {
        canvas.Inked("M-8,-80 H8 L5,10 H-5 Z", Silver);
        canvas.Inked("M-12,8 H12 V74 Q0,86 -12,74 Z", Amber, 4.5, shade: Box(2, 4, 16, 86));
    }

    static void Pliers(Canvas canvas)
    {
        // The handles come first, because the jaws and then the pivot cover their upper ends.
        foreach (var handle in Both("M20,86 Q24,20 -4,-14"))
            canvas.Outlined(handle, "#5FB0B8", 9, 4.5);
        canvas.Inked("M-14,-14 Q-20,-60 -3,-76 V-30 H3 V-76 Q20,-60 14,-14 Q0,2 -14,-14 Z", "#8F8BD6", 4.5);
        canvas.Fill(Circle(0, -12, 6), Ink);
    }
}
