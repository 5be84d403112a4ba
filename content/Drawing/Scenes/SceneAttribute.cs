namespace Drawing.Scenes;

/// Marks a method that draws a scene or a part of one. Its lines are as wide as they are written, however large or far away a
/// thing is. So a whole scene looks as if it were drawn with one pen.
public class SceneAttribute(string name, int width, int height, params object[] values)
    : PictureAttribute(name, width, height, values)
{
    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        base.Recipes((canvas, values) => canvas.Steady(steady => draw(steady, values)));
}
