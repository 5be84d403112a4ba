namespace Textures.Shop;

/// Marks a method that draws what the shop sells, around 0, 0. The picture shows it in its middle, and smaller if it's too large.
/// `Config/goods.json` names it as the `icon` of an offer.
sealed class GoodsAttribute(string name) : PictureAttribute($"icon_{name}", Size, Size)
{
    const int Size = 256;

    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        [Recipe(Name, canvas => canvas.Center(Size, Size, goods => draw(goods)))];
}
