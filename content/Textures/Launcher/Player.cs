/*
 * Paints a man's hip, holster, hand and sleeve at the right edge of the title picture, directly in
 * that picture's coordinates. Draw goes from the back to the front: each garment hides the raw
 * edge of the one before. Only the holster, the hand and the cartridges are placed with canvas.At,
 * so they can be moved or turned without touching their paths.
 */
namespace Textures.Launcher;

/// The player on the title: his hip with the holster, and the hand that is about to draw.
static class Player
{
    /// <summary>
    /// The jacket and the sleeve both fade into this colour, so they look like one cloth.
    /// </summary>
    const string DarkBlue = "#2A3880";

    public static void Draw(Canvas canvas)
    {
        Trousers(canvas);
        Jacket(canvas);
        Belt(canvas);
        using (canvas.At(640, 1114, turn: 8))
            Holster(canvas);
        using (canvas.At(654, 692, turn: 6))
            Hand.Draw(canvas);
        Sleeve(canvas);
    }

    /// <summary>
    /// The path runs to x = 770 and y = 1350, past the picture's 750 by 1334, so the outline on
    /// those sides stays out of sight.
    /// </summary>
    static void Trousers(Canvas canvas) =>
        canvas.Inked(
            "M562,1010 Q660,960 770,978 V1350 H546 Q540,1180 562,1010 Z",
            Fade(540, 1000, 750, 1334, "#5A5FB8", "#3F4392", "#23204F"),
            9,
            shade: "M670,960 H780 V1350 H590 Q680,1180 670,960 Z",
            light: "M574,1022 Q556,1150 560,1340 H574 Q570,1160 590,1016 Z",
            bright: .35
        );

    static void Jacket(Canvas canvas) =>
        canvas.Inked(
            "M770,520 Q696,610 644,760 Q602,880 562,968 Q660,1006 770,990 Z",
            Fade(580, 640, 770, 980, "#8CC8F4", Blue, DarkBlue),
            9,
            shade: "M770,560 Q710,760 700,1000 H790 Z",
            light: "M684,676 Q632,790 580,958 L594,962 Q648,800 706,664 Z"
        );

    /// <summary>
    /// The belt covers the seam where the jacket's hem, at y = 968 to 990, overlaps the trousers.
    /// If the hem moves, the belt has to follow.
    /// </summary>
    static void Belt(Canvas canvas)
    {
        canvas.Inked(
            "M550,962 Q660,1004 770,980 V1034 Q660,1058 540,1016 Z",
            "#7A4468",
            8,
            shade: "M530,1004 Q660,1040 780,1014 V1060 H530 Z",
            light: "M554,970 Q660,1010 770,988 V994 Q660,1018 553,977 Z"
        );
        // The cartridge comes first and the loop second, so the loop seems to hold it.
        foreach (var (x, y) in new[] { (572, 1004), (600, 1010) })
            using (canvas.At(x, y, turn: 4))
            {
                canvas.SmallCartridge(68, 18, line: 5.5);
                canvas.Inked(Box(-14, 0, 14, 18), "#8A5A3E", 4.5);
            }
    }

    static void Holster(Canvas canvas)
    {
        // The revolver is painted before the leather, which then hides whatever lies below the
        // holster's mouth.
        using (canvas.At(-8, 4, turn: -108, scale: 1.26))
            canvas.Revolver("#B4AFF0", "#FFE3BC", line: 7);
        canvas.Inked(
            "M-50,0 Q0,26 52,2 L48,118 Q42,206 12,220 Q-24,214 -34,132 Z",
            Fade(-50, 0, 52, 210, "#D87A62", "#5F3056"),
            8,
            shade: "M16,-10 H70 V240 H-8 Q34,120 16,-10 Z",
            light: "M-41,12 Q-30,18 -18,21 L-8,180 Q-22,164 -26,130 Z",
            bright: .3
        );
        const string Seams = "M-26,42 Q4,58 40,44 M-20,146 Q8,160 38,146";
        canvas.Stroke(Seams, "#FFD9A0", 3.5, .7, dash: (9, 7));
        // The star reaches from y = 73 to 115 and so fits between the two seams, which lie at
        // about 50 and 150.
        canvas.Inked(Star(7, 94, 21, 9), "#FFD36B", 5);
    }

    static void Sleeve(Canvas canvas)
    {
        canvas.Inked(
            "M814,396 Q714,476 620,652 L712,716 Q764,616 824,546 Z",
            Fade(624, 476, 784, 676, "#9AD2F8", Blue, DarkBlue),
            9,
            shade: "M814,476 Q724,576 684,706 L744,746 L834,576 Z",
            light: "M770,444 Q700,506 636,640 L648,648 Q714,516 782,452 Z"
        );
        // The cuff goes 8 units past each corner of the sleeve's end, and it is painted last to
        // cover that end and the wrist.
        Shape cuff = "M612,644 L720,722 L700,756 L592,682 Z";
        canvas.Inked(
            cuff,
            Amber,
            7.5,
            shade: "M674,686 L734,726 L704,766 L644,722 Z",
            light: "M616,650 L714,720 L710,728 L611,658 Z"
        );
        const string Wrinkles = "M700,556 q30,4 54,34 M714,528 q30,4 56,32";
        canvas.Stroke(Wrinkles, "#274079", 5, .7);
    }
}
