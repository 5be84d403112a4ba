/*
 * Paints a poster from back to front: sky, porthole, uniform, face, beard, fish, cap and gull.
 * Draw moves the origin to the middle of the sheet, so the helpers can draw around x = 0 and
 * mirror shapes with `Both`. The face, the beard and the fish share a second frame inside the
 * first, while the cap and the uniform keep the sheet's own heights.
 */
namespace Textures.MainBg;

/// The captain of the harbour, with a fish in his beard and a gull on his cap.
static class Captain
{
    const string Navy = "#2B3A86";
    const string Wool = "#FFF6E8";

    [Poster(3)]
    static void Draw(Canvas canvas)
    {
        canvas.Fill(Poster.Sheet, Down(0, 455, (0, "#5FC0C8"), (.55, "#3A6FB8"), (1, Navy)));
        // The sheet is 330 wide, so 165 is its middle. Without a block, this frame lasts until
        // Draw ends, and the frames opened later add to it: the fish lands at x = 165 + 38 = 203
        // and y = 236 + 92 = 328.
        using var middle = canvas.At(165, 0);
        Porthole(canvas);
        Uniform(canvas);
        using (canvas.At(0, 236))
        {
            Face(canvas);
            Beard(canvas);
            using (canvas.At(38, 92, turn: -38, scale: .62))
                Fish(canvas);
        }
        // The cap waits until the face's frame is closed, because its path counts y from the top
        // of the sheet. It also has to cover the top of the head.
        Cap(canvas);
        using (canvas.At(17, 112, scale: 1.5))
            Gull(canvas);
    }

    /// The porthole behind the captain. Twelve screws hold its frame.
    static void Porthole(Canvas canvas)
    {
        canvas.Fill(Circle(0, 236, 150), "#FFD9A0");
        canvas.Fill(Rays(0, 236, 150, width: 10, apart: 20, from: 10), "#FFB87A", .5);
        canvas.Stroke(Circle(0, 236, 150), Ink, 6);
        // The screws are 30 degrees apart, and the start at 15 keeps them off the horizontal. A
        // screw there would reach 162 + 5 = 167, past the sheet's half width of 165.
        foreach (var (x, y) in Ring(0, 236, 162, 12, start: 15).All)
            canvas.Inked(Circle(x, y, 5), "#D9F2F2", 3);
    }

    static void Uniform(Canvas canvas)
    {
        // The path runs down to 470, below the sheet's edge at 455, so the lower outline does not
        // show.
        canvas.Inked(
            "M-159,470 Q-157,350 -77,332 L0,372 L77,332 Q157,350 159,470 Z",
            Fade(-125, 330, 135, 455, "#4A62B8", "#232457"),
            6.5,
            shade: "M35,330 H175 V470 H-5 Q51,420 35,330 Z"
        );
        foreach (var epaulette in Both("M96,338 Q130,330 146,344 L150,368 Q124,352 92,352 Z"))
            canvas.Inked(epaulette, "#FFC94A", 4.5);
        foreach (var button in Both(Circle(34, 400, 9) + Circle(34, 436, 9)))
            canvas.Inked(button, "#FFC94A", 4);
        foreach (var lapel in Both("M60,346 L0,372 L4,455 H18 L76,378 Z"))
            canvas.Inked(lapel, "#D9434E", 4.5);
    }

    /// The captain's face. One eye winks.
    static void Face(Canvas canvas)
    {
        Poster.Face(canvas, "#F0A078");
        canvas.Inked("M-20,2 Q0,-12 20,2 Q28,22 0,26 T-20,2 Z", "#E8806A", 5, shade: "M6,-10 H30 V30 H-2 Q14,10 6,-10 Z");
        canvas.Stroke("M-52,-10 Q-38,-20 -24,-10", Ink, 6);
        canvas.Fill(Circle(38, -8, 8), Ink);
        canvas.Fill(Circle(35, -11, 2.8), White);
        Shape brows = "M-60,-30 Q-40,-40 -20,-28 M22,-34 Q42,-44 60,-28";
        // The same brows are drawn twice: a broad band of wool, then a thin dark line along its
        // middle.
        canvas.Stroke(brows, Wool, 12);
        canvas.Stroke(brows, Ink, 2, .35);
    }

    static void Beard(Canvas canvas)
    {
        // The upper edge dips to y = 30 in the middle, just below the nose, which ends at 26. A
        // change to either can close that gap.
        canvas.Inked(
            "M-76,-14 Q-66,16 -46,26 Q-20,16 0,30 Q20,16 46,26 Q66,16 76,-14 Q96,40 78,80"
                + "Q70,112 44,116 Q30,140 0,142 T-44,116 Q-70,112 -78,80 Q-96,40 -76,-14 Z",
            Across(1, 1, "#FFFAF0", "#D9CDF2"),
            6,
            shade: "M30,10 H100 V150 H-10 Q50,90 30,10 Z",
            dark: .24
        );
        canvas.Inked("M-30,40 Q0,58 30,40 Q24,58 0,58 T-30,40 Z", "#A23A4E", 4.5);
        canvas.Stroke("M-50,70 Q-46,92 -34,100 M-10,84 V116", "#A99AD0", 4);
    }

    static void Fish(Canvas canvas)
    {
        canvas.Inked("M-34,0 C-18,-24 16,-22 28,-2 L46,-16 V18 L28,4 C16,22 -18,24 -34,0 Z", Red, 6, shade: Box(-40, 4, 50, 24));
        canvas.Inked(Circle(-16, -3, 4.5), "#FFF6E2", 3);
    }

    static void Cap(Canvas canvas)
    {
        canvas.Inked(
            "M-81,190 Q-91,110 0,106 T81,190 Q41,166 0,166 T-81,190 Z",
            Wool,
            6,
            shade: "M25,100 H95 V200 H15 Q41,150 25,100 Z",
            dark: .25
        );
        // The band covers the lower edge of the crown, and the peak covers that of the band: in
        // the middle the band ends at 182, but the peak starts at 176.
        Shape band = "M-83,194 Q-81,162 0,158 T83,194 L75,204 Q41,182 0,182 T-75,204 Z";
        canvas.Inked(band, Navy, 6);
        Shape peak = "M-87,206 Q-65,174 0,176 T87,206 Q49,196 0,196 T-87,206 Z";
        canvas.Inked(peak, "#1F1F52", 5);
        Shape anchor = "M0,118 V150 M-10,126 H10 M-15,138 Q-13,152 0,152 T15,138";
        canvas.Stroke(anchor, Amber, 6);
    }

    static void Gull(Canvas canvas)
    {
        // The legs reach up to -12, past the belly at -9, so the body must follow to hide their
        // ends.
        canvas.Stroke("M-5,0 V-12 M5,0 V-12", Ink, 5);
        canvas.Inked(
            "M-30,-22 C-26,-12 -14,-8 0,-9 C16,-10 20,-24 16,-36 C20,-50 2,-56 -4,-44 C-8,-34 -18,-28 -30,-22 Z",
            White,
            5,
            shade: "M-34,-20 C-10,-16 14,-18 20,-40 V0 H-34 Z",
            dark: .25
        );
        Shape wing = "M-34,-24 C-24,-30 -10,-32 2,-26 C-6,-16 -18,-14 -34,-24 Z";
        canvas.Inked(wing, Lilac);
        canvas.Inked("M15,-44 L31,-40 L15,-36 Z", Amber);
        canvas.Stroke("M2,-48 L10,-45", Ink, 4);
        canvas.Fill(Circle(7, -42, 2.6), Ink);
    }
}
