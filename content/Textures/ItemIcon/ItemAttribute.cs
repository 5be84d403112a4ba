namespace Textures.ItemIcon;

/// Marks a method that draws the item of this id around 0, 0. It makes two pictures: `L` for lists, and `XL` for pages that
/// show the item alone. There it's larger, so its outlines are finer.
sealed class ItemAttribute(int id) : PictureAttribute($"icon_{id}", Size, Size)
{
    const int Size = 256;

    public override IEnumerable<Recipe> Recipes(Draw draw) => InBothSizes(Name, canvas => draw(canvas));

    /// If `draw` makes only a part of an item, `whole` makes all of it.
    public static IEnumerable<Recipe> InBothSizes(string name, Action<Canvas> draw, Action<Canvas>? whole = null) =>
        [InLists(name, draw, whole), InLists(name, Fine(draw), whole ?? draw) with { Name = $"XL/{name}" }];

    /// Only the picture for lists.
    public static Recipe InLists(string name, Action<Canvas> draw, Action<Canvas>? whole = null) =>
        new($"L/{name}", Size, Size, canvas => canvas.Center(Size, Size, draw, whole));

    static Action<Canvas> Fine(Action<Canvas> draw) =>
        canvas =>
        {
            canvas.Fine();
            draw(canvas);
        };
}
