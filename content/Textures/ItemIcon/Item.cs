using Drawing;

namespace Textures.ItemIcon;

/// Marks a method that draws the item of this id around 0, 0. It makes two pictures: `L` for lists, and `XL` for pages that
/// show the item alone. There it's larger, so its outlines are finer.
class ItemAttribute(int id) : PictureAttribute($"icon_{id}", 256, 256)
{
    public override IEnumerable<Recipe> Recipes(Draw draw) => InBothSizes("", canvas => draw(canvas));

    /// `end` is added to the pictures' names. If `draw` makes only a part of the item, `whole` makes all of it.
    protected IEnumerable<Recipe> InBothSizes(string end, Action<Canvas> draw, Action<Canvas>? whole = null) =>
        [Small(end, draw, whole), Small(end, Fine(draw), whole ?? draw) with { Name = $"XL/{Name}{end}" }];

    protected Recipe Small(string end, Action<Canvas> draw, Action<Canvas>? whole = null) =>
        new($"L/{Name}{end}", Width, Height, canvas => canvas.Center(Width, Height, draw, whole));

    static Action<Canvas> Fine(Action<Canvas> draw) =>
        canvas =>
        {
            canvas.Fine();
            draw(canvas);
        };
}
