using Textures.Common;
using Textures.Shop;

namespace DressUI.Textures;

/// How a player gets a piece of clothing.
static class Ways
{
    [Picture("obtain_icon_1", 112, 112, Scale = .95)]
    static void FromTheShop(Canvas canvas) => Lobby.Shop(canvas);

    /// A closed box with a question mark.
    [Picture("obtain_icon_2", 112, 112)]
    static void FromABox(Canvas canvas)
    {
        Shape box = "M17,38 H95 V97 Q95,102 90,102 H22 Q17,102 17,97 Z";
        canvas.Fill(box, Down(40, 102, "#A79FEA", "#5A53A4"));
        canvas.Fill("M78,38 H95 V102 H17 V92 H78 Z", Shade, .35, inside: box);
        canvas.Stroke("M21,38 V98", Light, 3, .5, inside: box);
        canvas.Fill(Box(17, 38, 95, 48), Shade, .45, inside: box);
        canvas.Stroke(box, Ink, 5);
        canvas.Inked(Box(11, 17, 101, 41).Soft(5), Down(16, 42, "#FFC36A", "#E8752E"), 5);
        canvas.Stroke("M16,21.5 H95", Light, 3, .7);
        canvas.Outlined("M42,62 C42,46 70,46 70,61 C70,71 56,70 56,80 M56,92 V92.1", Gold, 9.5, 4.25);
    }

    [Picture("obtain_icon_3", 256, 256)]
    static void FromAnOffer(Canvas canvas) => canvas.Center(256, 256, Offers.Barrow);
}
