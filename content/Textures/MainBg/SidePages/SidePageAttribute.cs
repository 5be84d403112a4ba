namespace Textures.MainBg;

/// Marks a method that draws on the wall behind a side page. The wall has these colours at its top and bottom, light at the
/// upper left, and a shadow at the lower right.
sealed class SidePageAttribute(string name, string top, string bottom) : SceneAttribute($"MainBg/TY_{name}", 750, 1334)
{
    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        base.Recipes(
            (canvas, _) =>
            {
                canvas.Fill(Box(0, 0, 750, 1334), Fade(120, 0, 630, 1334, top, bottom));
                canvas.Glow(150, 60, 620, 560, (0, Light, .3), (1, Light, 0));
                draw(canvas);
                canvas.Glow(640, 1330, 640, 520, (0, Shade, .4), (1, Shade, 0));
            }
        );
}
