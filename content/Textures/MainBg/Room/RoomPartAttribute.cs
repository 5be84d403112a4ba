namespace Textures.MainBg;

/// Marks a method that draws a part of the room that moves, or that lies over something that does. The method draws as if it
/// drew the whole room. `left` and `top` are the picture's corner in it.
sealed class RoomPartAttribute(string name, int left, int top, int width, int height, params object[] values)
    : SceneAttribute(name, width, height, values)
{
    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        base.Recipes(
            (canvas, values) =>
            {
                using (canvas.At(-left, -top))
                    draw(canvas, values);
            }
        );
}
