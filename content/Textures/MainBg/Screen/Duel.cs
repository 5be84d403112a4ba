/*
 * Paints a poster from back to front: sky and town, road, distant gunman, boots, then the hand
 * with the revolver. The near figures run past the edges of the sheet, so only parts of them show.
 * The distant one stands at x = 165, in the gap between the boots. Most helpers use the sheet's
 * coordinates; only the distant gunman and the revolver get frames of their own.
 */
namespace Textures.MainBg;

/// Two gunmen at sunset. One is seen between the boots of the other.
static class Duel
{
    const string Skin = "#E0905E";

    [Poster(1)]
    static void Draw(Canvas canvas)
    {
        Sunset(canvas);
        Road(canvas);
        Opponent(canvas);
        Boots(canvas);
        Hand(canvas);
    }

    static void Sunset(Canvas canvas)
    {
        canvas.Fill(Poster.Sheet, Down(0, 330, (0, "#33408A"), (.4, "#8A5AB0"), (.72, "#F0787A"), (1, "#FFC07A")));
        // The fade runs from 116 to 312, which is the top and the bottom of the disc: 214 - 98 and
        // 214 + 98. Move both together.
        canvas.Fill(Circle(165, 214, 98), Down(116, 312, "#FFF6D0", "#FF9A5A"));
        // The strips of haze grow thicker towards the horizon: the index adds 2 each time, so they
        // are 3, 5, 7 and 9 high.
        var haze = new[] { 238, 255, 272, 289 }.Select((y, i) => Box(60, y, 270, y + 3 + 2 * i));
        canvas.Fill(Together(haze), "#F28A74");
        canvas.Fill(
            "M0,318 V270 H34 V252 H62 V278 H84 V240 H108 V290 H128 V300 H204"
                + "V286 H222 V246 H240 V262 H262 V232 H296 V262 H330 V318 Z",
            "#7A3F86"
        );
        canvas.Fill(Skyline.Windows(6, 8, (92, 250), (92, 266), (230, 256), (270, 244), (282, 244), (42, 262)), "#FFDC82");
    }

    static void Road(Canvas canvas)
    {
        // The road starts at 314, while the town reaches down to 318. The overlap of 4 leaves no
        // gap between them.
        canvas.Fill(Box(0, 314, 330, 455), Down(314, 455, (0, "#F29A78"), (.3, "#A8587E"), (1, "#43306E")));
        canvas.Fill("M152,314 H178 L290,455 H40 Z", "#4A2F74", .4);
    }

    /// The gunman in the distance, with his long shadow.
    static void Opponent(Canvas canvas)
    {
        // The shadow is drawn before the frame is opened, because its path uses the sheet's
        // coordinates. It falls towards the viewer, as the sun is behind the man.
        canvas.Fill("M154,352 L96,455 H190 L176,352 Z", Ink, .4);
        using var place = canvas.At(165, 356, scale: .82);
        Shape legs = "M-16,0 L-13,-50 H13 L16,0 H5 L1,-28 H-1 L-5,0 Z";
        Shape coat = "M-20,-54 Q-24,-92 0,-92 T20,-54 L28,-34 L22,-30 L14,-46 H-14 L-24,-30 L-30,-36 Z";
        Shape head = "M-12,-98 Q-14,-118 0,-118 T12,-98 Q8,-90 0,-90 T-12,-98 Z";
        Shape hat = "M-24,-108 Q0,-118 24,-108 L14,-112 Q12,-128 0,-128 T-14,-112 Z";
        // The feet are at y = 0, so the hat's top is at 356 - 128 * .82, about 251, in front of
        // the sun. The parts are joined and filled once as one silhouette.
        canvas.Fill(legs + coat + head + hat, Ink);
        canvas.Stroke("M-12,-88 Q-17,-74 -17,-58", "#FFC07A", 2.5);
    }

    /// The boots of the near gunman, with evening light on their inner sides.
    static void Boots(Canvas canvas)
    {
        Boot(
            canvas,
            "M-10,-10 H96 Q88,60 92,130 Q96,220 84,300 Q82,350 96,382 L128,408 Q136,432 118,434 H-10 Z",
            shade: "M-10,-10 H60 Q50,200 40,330 V440 H-10 Z"
        );
        Boot(
            canvas,
            "M340,-10 H226 Q244,70 240,150 Q238,230 250,300 Q254,350 238,384 L208,410 Q200,434 220,436 H340 Z",
            shade: "M340,-10 H290 Q296,200 300,330 V440 H340 Z"
        );
        canvas.Stroke("M-10,300 Q44,312 84,300 M340,300 Q292,312 250,300", Ink, 6);
        // These lines follow the curves of the two outlines, as (89, 132) does beside (92, 130),
        // so they must change with them.
        const string InnerSides = "M92,20 Q85,70 89,132 Q92,214 80,292 M232,20 Q242,80 237,150 Q235,228 246,292";
        canvas.Stroke(InnerSides, "#FF9A78", 4, .9);
        var spurs = Star(97, 398, 13, 5, count: 8) + Star(238, 400, 13, 5, count: 8);
        canvas.Inked(spurs, "#FFD36B", 3.5);
    }

    /// <summary>
    /// The fade spans the whole sheet and not one boot, so the two boots show different parts of
    /// it.
    /// </summary>
    static void Boot(Canvas canvas, Shape outline, Shape shade) =>
        canvas.Inked(outline, Fade(0, 0, 330, 430, "#4A3F92", "#2A2258"), 6, shade, dark: .5);

    /// The hand with the revolver hangs at the right leg.
    static void Hand(Canvas canvas)
    {
        // The sleeve starts outside the sheet, which hides its open end. The hand covers the other
        // end and the revolver's grip, so it must come after both.
        canvas.Cord(Bent((344, -24), (330, 40), (304, 92)), Red, 46);
        using (canvas.At(262, 160, turn: -84, scale: .66))
            canvas.Revolver("#B9B4F2", "#C98B5A");
        canvas.Inked(
            "M278,88 Q288,76 306,80 L322,92 Q330,108 322,124 L300,132 Q280,130 274,116 Z",
            Skin,
            5.5,
            shade: "M308,74 H334 V140 H288 Q310,112 308,74 Z",
            light: "M282,92 Q292,82 304,85 L300,91 Q290,90 284,98 Z"
        );
        canvas.Stroke("M292,94 L286,126 M304,96 L299,130 M315,100 L311,127", Ink, 4);
        Shape thumb = "M276,112 Q262,108 252,112 Q248,122 258,126 L280,126 Z";
        canvas.Inked(thumb, Skin, 5);
    }
}
