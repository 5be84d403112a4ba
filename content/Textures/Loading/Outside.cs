using Drawing;
using Drawing.Scenes;
using static Drawing.Paint;
using static Drawing.Shape;

namespace Textures.Loading;

/// What moves past outside the tram's windows.
static class Outside
{
    /// The town. The picture repeats after 748 units: what leaves at the left comes back at the right.
    [Part("loading_01_town")]
    static void Town(Canvas canvas)
    {
        canvas.Fill(Box(0, 290, 750, 700), Down(290, 690, (0, "#2B3A80"), (.4, "#6B5BB0"), (.74, "#E5798A"), (1, "#FFC98A")));
        Houses(canvas, new(5), 230, 90, .45, "#A8588E", "#E08A80");
        Houses(canvas, new(7), 150, 50, .9, "#5A3886", "#A4527A");
    }

    /// A row of houses up to this height, with so many lights.
    static void Houses(Canvas canvas, Chance chance, int height, int lights, double bright, string top, string bottom)
    {
        var houses = Skyline.Of(chance, 0, 748, 700, (34, 74), (height / 3, height));
        canvas.Fill(houses, Down(690 - height, 690, top, bottom));
        var windows =
            from _ in Enumerable.Range(0, lights)
            let x = chance.Between(0, 737)
            let y = chance.Between(700 - height, 680)
            select Box(x, y, x + 11, y + 7);
        canvas.Fill(Together(windows), "#FFDC82", bright, inside: houses);
    }

    /// A street lamp close to the window, which passes quickly.
    [Part("loading_01_lamp")]
    static void Lamp(Canvas canvas)
    {
        canvas.Glow(60, 400, 58, 58, (0, "#FFF3C4", .9), (.4, "#FFC98A", .4), (1, "#FF9A7A", 0));
        canvas.Stroke("M60,396 V700", "#2F2460", 13);
        canvas.Inked("M36,392 Q60,366 84,392 Z", "#FFF3C4", 5);
    }
}
