namespace Textures.Buffer;

/// Marks a method that draws the icon of a buff. The icon stands on a plate whose middle is 0, 0. So that it fits there, it's
/// moved by `x` and `y`, and scaled.
abstract class PlateAttribute(string name, double x, double y, double scale) : PictureAttribute(name, 256, 256)
{
    protected const string Rim = "#FFE2A6";

    protected static Paint Warm => Soft("#F7AC45", "#E8743C");

    /// Draws the plate, and returns the surface on which the icon stands.
    protected abstract Shape Plate(Canvas canvas);

    public override IEnumerable<Recipe> Recipes(Draw draw)
    {
        return [Recipe(Name, Picture)];

        void Picture(Canvas canvas)
        {
            using (canvas.At(128, 128))
                canvas.Whole(Buff);
        }

        void Buff(Canvas canvas)
        {
            var surface = Plate(canvas);
            canvas.Whole(Icon, line: 11, on: surface);
        }

        void Icon(Canvas canvas)
        {
            using (canvas.At(x, y, scale: scale))
                draw(canvas);
        }
    }
}

/// The round plate of buffs that help their holder.
class GoodAttribute(string name, double x = 0, double y = 0, double scale = 1) : PlateAttribute(name, x, y, scale)
{
    protected override Shape Plate(Canvas canvas)
    {
        var surface = Circle(0, 0, 95);
        canvas.Glossy(Circle(0, 0, 115), Rim, shadow: 8, light: 0);
        canvas.Hollow(surface, Warm, 9);
        return surface;
    }
}

/// The same plate with circles, for buffs of drones that help their owner.
sealed class AuraAttribute(string name, double x = 0, double y = 0, double scale = 1) : GoodAttribute(name, x, y, scale)
{
    protected override Shape Plate(Canvas canvas)
    {
        var surface = base.Plate(canvas);
        canvas.Stroke(Circle(0, 0, 62) + Circle(0, 0, 82), Cream, 8, .65);
        return surface;
    }
}

/// The jagged plate of buffs that harm their holder, and of bombs that he should see coming.
sealed class BadAttribute(string name, double x = 0, double y = 0, double scale = 1) : PlateAttribute(name, x, y, scale)
{
    protected override Shape Plate(Canvas canvas)
    {
        var surface = Circle(0, 0, 86);
        canvas.Glossy(Star(0, 0, 119, 98, count: 12).Soft(4), "#FF7F6A", shadow: 8, light: 0);
        canvas.Hollow(surface, Soft("#E8443F", "#B02A52"), 9);
        return surface;
    }
}

/// The shield of buffs in a brawl.
sealed class BrawlAttribute(int number, double x = 0, double y = 0, double scale = 1) : PlateAttribute($"icon_brawl{number:00}", x, y, scale)
{
    protected override Shape Plate(Canvas canvas)
    {
        var shield = Corners((-110, -98, 26), (0, -118, 50), (110, -98, 26), (106, 34, 60), (0, 124, 20), (-106, 34, 60));
        var surface = shield.Scaled(.82);
        canvas.Glossy(shield, Rim, shadow: 8, light: 0);
        canvas.Hollow(surface, Warm, 9);
        return surface;
    }
}
