namespace Drawing;

/// Marks a method that draws an icon: a whole thing that fills its square by itself, so the method may use any size and place.
/// Icons must be recognisable with a height of 48 pixels.
public class IconAttribute(string name, params object[] values) : PictureAttribute(name, Size, Size, values)
{
    protected const int Size = 256;

    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        [Recipe(Name, canvas => canvas.Icon(icon => draw(icon, Values), Size))];
}

/// The icon of a skill or a drone. Pages that show it alone have a larger picture, whose lines are finer.
public sealed class GearIconAttribute(int id) : IconAttribute($"icon_{id}")
{
    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        [
            .. base.Recipes(draw),
            Recipe(
                $"/Textures/ItemIcon/XL/{Name}",
                canvas =>
                {
                    canvas.Fine();
                    canvas.Icon(icon => draw(icon), Size, line: 12);
                }
            ),
        ];
}
