/*
 * Paints a poster from back to front: sea and moon, tail, body, wing, head, cartridge, legs and
 * revolver. The parts of the bird overlap, and each later one hides where the earlier one is
 * joined to it, so the order of calls in Draw matters. The bird uses the sheet's coordinates,
 * while the cartridge and the revolver have frames of their own.
 */
namespace Textures.MainBg;

/// The magpie after which the first revolver is named. It sits on one, with a cartridge in its beak.
static class Magpie
{
    const string Feathers = "#4A62C8";
    const string Chest = "#FFFAF0";

    [Poster(8)]
    static void Draw(Canvas canvas)
    {
        Sea(canvas);
        Tail(canvas);
        Body(canvas);
        Wing(canvas);
        Head(canvas);
        // The origin is close to the beak's tip at (22, 136). The cartridge follows the head, so
        // it lies over the beak.
        using (canvas.At(30, 138, turn: 62))
            Cartridge(canvas);
        // The legs start at 290, inside the body, which ends near 300, so no gap shows between
        // them.
        canvas.Outlined("M138,290 V322 M164,292 V322", Amber, 6, 4);
        using (canvas.At(172, 352, scale: 1.1))
        {
            // The feather is drawn in the revolver's frame, so it keeps its place on the revolver
            // when that is moved or scaled.
            canvas.Revolver("#6F8AE0", "#4A4292", line: 6);
            const string Feather = "M62,28 Q84,44 80,72 Q62,60 56,40 Z";
            canvas.Inked(Feather, Chest);
            canvas.Stroke("M66,44 L78,58 M66,52 L76,66", Feathers, 3);
        }
    }

    static void Sea(Canvas canvas)
    {
        canvas.Fill(Poster.Sheet, Down(0, 455, "#5FD0C0", "#3F7FB8", "#3A3A8E"));
        canvas.Inked(Circle(165, 176, 128), "#FFF6D8", 6);
        // The rays end at 125, where the moon's outline begins: its radius is 128 and half of its
        // line is 3.
        canvas.Fill(Rays(165, 176, 125, width: 7.5, apart: 15), "#FFE0A0", .7);
        // The wave runs from -20 to 350, past both edges of the sheet, so its ends stay hidden.
        // Two copies follow, 30 and 60 lower.
        Shape wave = "M-20,372 Q40,350 100,372 T220,372 T350,366";
        canvas.Stroke(wave + wave.At(0, 30) + wave.At(0, 60), "#A9E8E0", 5, .35);
    }

    static void Tail(Canvas canvas)
    {
        // The upper end lies inside the body, which is painted next and covers it.
        canvas.Inked(
            "M196,262 L300,372 L282,384 L268,376 L258,394 L238,382 L226,392 L150,292 Z",
            Fade(180, 260, 270, 390, Feathers, "#232058"),
            6.5,
            shade: "M226,280 L310,376 L226,400 L200,340 Z"
        );
        canvas.Stroke("M202,286 L262,376 M186,296 L238,380", "#6FF0E0", 4, .7);
    }

    static void Body(Canvas canvas)
    {
        canvas.Inked("M96,150 C64,196 84,280 150,298 C206,300 232,262 224,214 C214,162 170,130 140,122 Z", "#2B2A6A", 7);
        canvas.Inked(
            "M92,170 C76,214 92,276 140,290 C168,286 176,256 160,226 C146,200 118,188 92,170 Z",
            Chest,
            5,
            shade: "M150,200 H190 V300 H118 Q164,262 150,200 Z",
            dark: .25
        );
    }

    static void Wing(Canvas canvas)
    {
        canvas.Inked(
            "M138,168 C190,160 236,204 232,262 C226,288 196,290 178,270 C150,244 136,210 138,168 Z",
            Across(1, 1, "#6F8AE8", "#2F3A94"),
            6,
            shade: "M204,176 H244 V296 H170 Q222,250 204,176 Z",
            light: "M146,176 Q176,176 198,198 Q176,190 150,196 Z"
        );
        canvas.Stroke("M164,212 Q190,220 208,246 M160,232 Q182,240 196,264", Chest, 8);
    }

    static void Head(Canvas canvas)
    {
        canvas.Inked(
            "M84,168 C60,132 76,84 120,78 C164,76 180,118 164,156 C148,182 108,190 84,168 Z",
            "#35337A",
            7,
            shade: "M136,70 H186 V190 H110 Q156,140 136,70 Z",
            light: "M90,106 Q102,90 122,88 Q106,98 98,116 Z"
        );
        canvas.Inked(Circle(108, 118, 15), Chest, 5);
        // The pupil is 4 to the left of the eye's centre, so the bird looks towards its beak.
        canvas.Fill(Circle(104, 119, 7.5), Ink);
        canvas.Fill(Circle(101, 116, 2.8), White);
        const string Brow = "M92,98 Q108,88 126,98";
        canvas.Stroke(Brow, Ink, 6.5);
        Shape beak = "M80,120 Q48,116 22,136 Q48,146 84,146 Z";
        canvas.Inked(beak, Amber, 6, shade: "M20,136 Q52,134 86,134 V150 H20 Z");
    }

    /// The shining cartridge in the beak.
    static void Cartridge(Canvas canvas)
    {
        canvas.Inked("M-12,34 V-12 Q-12,-34 0,-38 T12,-12 V34 Z", Fade(-12, 0, 12, 0, "#FFF3B0", "#FFC94A", "#D8863A"), 5.5);
        canvas.Stroke("M-12,0 H12 M-12,26 H12", Ink, 4);
        // Each ray starts as a line from 34 to 50 above the origin and is then turned around it,
        // in steps of 46. The cartridge's frame adds its own 62, so 154 becomes 216 on the sheet
        // and 292 becomes 354.
        foreach (var turn in new[] { 154, 200, 246, 292 })
            canvas.Stroke(Line((0, -34), (0, -50)).Turned(turn), "#FFF6D8", 5);
    }
}
