using Prefabs.Battle.Bg;

namespace FX.Places;

/// Marks a method that draws something that moves in a place. The numbers are the distances from the drawing's 0, 0 to the edges
/// of the picture. `left` and `top` are also the pivot in effect.json, if the thing moves around 0, 0.
sealed class PieceAttribute(string name, int left, int top, int right, int bottom, params object[] values)
    : SceneAttribute(name, left + right, top + bottom, values)
{
    /// How many metres away the thing is, so that it can be drawn in centimetres. At the default distance a centimetre is as
    /// large as a unit of the picture.
    public double Distance { get; init; } = Street.Camera.Focal / 100;

    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        base.Recipes(
            (canvas, values) =>
            {
                using (canvas.At(left, top, scale: Street.Camera.Focal / 100 / Distance))
                    draw(canvas, values);
            }
        );
}
