/*
 * Draws an arched window, the town behind it and a plant in front. One arch shape serves as frame
 * and as clip, so the town fits the opening even if the arch changes. Inside the clip the layers
 * go from far to near: sky, sun, clouds, distant houses with the clock, then the nearer houses
 * with their lit windows. The bars, the sill and the plant come after the clip has ended.
 */
namespace Textures.MainBg;

/// The window with the town at dusk, and a plant on its sill.
static class EveningWindow
{
    static readonly Shape s_arch = "M116,802 V472 Q116,372 234,372 T352,472 V802 Z";

    public static void Draw(Canvas canvas)
    {
        // Both strokes are centred on the arch, and the town later covers their inner halves. Of
        // the frame's 30, the outer 15 stay visible, and 8 of the shadow beyond them.
        canvas.Stroke(s_arch, Shade, 46, .35);
        canvas.Stroke(s_arch, "#B98AA6", 30);
        using (canvas.Inside(s_arch))
            Town(canvas);
        Shape bars = "M234,378 V802 M120,502 H348 M116,652 H352";
        canvas.Stroke(bars, "#8A5F92", 10);
        // The same bars again, thinner and shifted up and left, give them a light edge.
        canvas.Stroke(bars.At(-2, -3), "#D9A3AC", 3, .8);
        canvas.Inked(Box(100, 800, 368, 816), "#D9A3AC", 4.5, shade: Box(100, 809, 368, 818));
        // The plant's y = 0 is the foot of its pot, which stands on the sill's upper edge at 800.
        using (canvas.At(158, 800, scale: 1.2))
            Plant(canvas);
    }

    static void Town(Canvas canvas)
    {
        // The sky is larger than the arch on all sides, so nothing of the wall shows through.
        canvas.Fill(
            Box(0, 300, 400, 820),
            Down(360, 800, (0, "#3A4A94"), (.3, "#7A64B8"), (.6, "#E5798A"), (.85, "#FFB072"), (1, "#FFDF9E"))
        );
        canvas.Glow(250, 730, 190, 150, (0, "#FFF3C4", 1), (.4, "#FFD08A", .5), (1, "#FF9A7A", 0));
        canvas.Fill(Circle(256, 706, 24), "#FFFBE6");
        canvas.Cloud(170, 520, size: .42, "#FFD0C4", "#C77FB4", opacity: .9);
        canvas.Cloud(320, 600, size: .36, "#FFF0CF", "#FFA58A", opacity: .9);
        // The tower is part of this outline, from x = 188 to 220 with its tip at 204, 606.
        // ClockTower relies on these numbers for the clock and the vane.
        canvas.Fill(
            "M100,820 V742 H124 V716 H150 V748 H172 V700 H176 V690 H184 V700 H188 V640 L204,606"
                + "L220,640 V742 H246 V724 H276 V756 H300 V712 L318,696 L336,712 V740 H360 V820 Z",
            Down(640, 810, "#B9608C", "#F2A080")
        );
        ClockTower(canvas);
        canvas.Fill("M100,820 V778 H140 V760 L162,744 L184,760 V786 H230 V770 H262 V790 H310 V766 H360 V820 Z", "#7A4A86");
        canvas.Fill(Skyline.Windows(7, 9, (152, 772), (166, 772), (240, 780), (322, 778), (336, 778), (116, 790)), "#FFDC82");
    }

    /// The clock on the tower between the distant houses, and the revolver that shows the wind.
    static void ClockTower(Canvas canvas)
    {
        canvas.Fill(Circle(204, 662, 10), "#FFF0C4");
        Shape vane = "M204,606 V588 M190,590 H214 L217,594 H208 L205,602 H200 V594 H190 Z";
        canvas.Fill(vane, "#8A4F86");
        // The pole is a line without area, so the fill leaves it out and only this stroke makes it
        // visible.
        canvas.Stroke(vane, "#8A4F86", 2);
    }

    static void Plant(Canvas canvas)
    {
        canvas.Inked("M-15,-24 H15 L11,0 H-11 Z", "#E08A5A", 3.5, shade: "M2,-26 H18 V2 H-3 Z");
        canvas.Inked(Fluffy(0, -40, 20, 17, bumps: 8, seed: 4), "#5FA07A", 3.5);
        foreach (var flower in new[] { Circle(-10, -44, 4.5), Circle(6, -50, 4.5), Circle(10, -36, 4.5) })
            canvas.Inked(flower, "#FF9AB0", 2);
    }
}
