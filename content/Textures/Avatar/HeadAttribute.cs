namespace Textures.Avatar;

/// Marks a method that draws a head around 0, 0. It makes two pictures: one for lists, and one in `AvatarXL` for pages that show
/// the head large. There its outlines are finer.
sealed class HeadAttribute(int id) : PictureAttribute($"{id}", 256, 256)
{
    const int Large = 352;

    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        [
            new(Name, Width, Height, canvas => DrawCentered(canvas, draw, Width)),
            new($"/Textures/AvatarXL/{Name}", Large, Large, canvas =>
            {
                canvas.Fine();
                DrawCentered(canvas, draw, Large);
            }),
        ];

    static void DrawCentered(Canvas canvas, Draw draw, double size)
    {
        using var middle = canvas.At(size / 2, size / 2);
        draw(canvas);
    }
}
