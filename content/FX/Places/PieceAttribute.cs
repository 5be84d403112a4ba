using Drawing;
using Drawing.Scenes;
using Prefabs.Battle.Bg;

namespace FX.Places;

/// Marks a method that draws something that moves in a place. 0, 0 is the point around which it moves, its pivot in effect.json,
/// and the numbers are the distances from there to the picture's edges.
sealed class PieceAttribute(string name, int left, int top, int right, int bottom, params object[] values)
    : SceneAttribute(name, left + right, top + bottom, values)
{
    /// The distance in metres from which the thing is seen. Then it's drawn in centimetres.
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
