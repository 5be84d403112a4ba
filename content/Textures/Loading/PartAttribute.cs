namespace Textures.Loading;

/// Marks a method that draws a part of the tram that moves or changes. 0, 0 is the point x, y of the whole picture, and
/// `size` is the scale.
class PartAttribute(string name, double x = 0, double y = 0, double size = 1) : SceneAttribute(name, 750, 1334)
{
    public override IEnumerable<Recipe> Recipes(Draw draw)
    {
        return base.Recipes(Place);

        void Place(Canvas canvas, object[] values)
        {
            using var place = canvas.At(x, y, scale: size);
            draw(canvas, values);
        }
    }
}

/// Marks a method that draws a part of a passenger, who sits in the middle of the bench until the game chooses a seat. 0, 0 is
/// the middle of the lap.
sealed class PassengerAttribute(string name, double size) : PartAttribute(name, 375, 922, size);
