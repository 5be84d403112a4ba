namespace Textures.Loading;

/// What moves past outside the tram's windows.
static class Outside
{
    /// The town. The picture repeats after 748 units: what leaves at the left comes back at the right.
    [Part("loading_01_town")]
    static void Town(Canvas canvas)
    {
        canvas.Fill(Box(0, 290, 750, 700), Down(290, 690, (0, "#2B3A80"), (.4, "#6B5BB0"), (.74, "#E5798A"), (1, "#FFC98A")));
        Houses(canvas, new(5), 230, Down(460, 690, "#A8588E", "#E08A80"), light: .45);
        Houses(canvas, new(7), 150, Down(540, 690, "#5A3886", "#A4527A"), light: .9);
    }

    /// A row of houses up to this height. `light` is how bright their windows are.
    static void Houses(Canvas canvas, Chance chance, int height, Paint paint, double light)
    {
        var houses = Skyline.Of(chance, left: 0, right: 748, ground: 700, width: (34, 74), height: (height / 3, height));
        canvas.Fill(houses, paint);
        var windows =
            from _ in Enumerable.Range(0, height / 3)
            select new Corner(chance.Between(0, 737), chance.Between(700 - height, 680));
        canvas.Fill(Skyline.Windows(11, 7, windows), "#FFDC82", light, inside: houses);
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
