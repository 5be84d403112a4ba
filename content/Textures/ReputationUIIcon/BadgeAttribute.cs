namespace Textures.ReputationUIIcon;

/// Marks a method that draws a badge or one of its steps around 0, 0. That's the middle of the picture.
sealed class BadgeAttribute(string name, int width = 320, int height = 320, params object[] values)
    : PictureAttribute($"HZ_icon_big_{name}", width, height, values)
{
    public override IEnumerable<Recipe> Recipes(Draw draw) => [Recipe(Name, canvas => DrawCentered(canvas, draw))];

    void DrawCentered(Canvas canvas, Draw draw)
    {
        using var middle = canvas.At(Width / 2.0, Height / 2.0);
        canvas.Steady(badge => draw(badge, Values));
    }
}
