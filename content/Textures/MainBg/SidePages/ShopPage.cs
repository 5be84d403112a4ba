/*
 * Paints the side page MainBg/TY_Shop: a faint pattern of price tags, coins and bags, and over it
 * the striped awning.
 */
namespace Textures.MainBg;

/// The wall behind the shop, with an awning at its top.
static class ShopPage
{
    const string Print = "#FFF1DD";

    [SidePage("Shop", "#F2B25A", "#A84A66")]
    static void Draw(Canvas canvas)
    {
        canvas.Pattern(230, (150, 132), .13, PriceTag, Coin, Bag);
        for (var i = 0; i < 10; i++)
            canvas.Fill(((Shape)"M0,0 H75 V92 Q37,124 0,92 Z").At(i * 75, 0), i % 2 == 0 ? "#FFE9C8" : "#E0603A", .34);
        // This band darkens the awning just above 92, where the scallops begin.
        canvas.Fill(Box(0, 84, 750, 92), Shade, .2);
    }

    static void PriceTag(Canvas canvas) =>
        canvas.Fill(((Shape)"M-34,-20 L8,-30 L40,0 L8,30 L-34,20 Z").Except(Circle(22, 0, 7)), Print);

    static void Coin(Canvas canvas) => canvas.Fill(Circle(0, 0, 30).Except(Star(0, 0, 17, 7)), Print);

    static void Bag(Canvas canvas)
    {
        canvas.Fill("M-28,-14 H28 L34,36 H-34 Z", Print);
        canvas.Stroke("M-12,-14 Q-12,-34 0,-34 T12,-14", Print, 7);
    }
}
