namespace Textures.MainBg;

/// Marks a method that draws a poster for the screen on the wall.
sealed class PosterAttribute(int number) : SceneAttribute($"bg_{number:00}", 330, 455);

/// What several posters are made of.
static class Poster
{
    public static readonly Shape Sheet = Box(0, 0, 330, 455);

    /// A round face without anything in it. At the size 1 it's 144 wide. 0, 0 is in its middle.
    public static void Face(Canvas canvas, Color skin, double size = 1)
    {
        using var place = canvas.At(0, 0, scale: size);
        canvas.Inked(
            "M-72,-8 C-74,-78 74,-78 72,-8 C73,48 43,78 0,78 C-43,78 -73,48 -72,-8 Z",
            Across(1, 1, Lit(skin, .3), Mix(skin, "#C9605C", .25)),
            5.5,
            shade: "M26,-82 H80 V84 H-6 Q48,20 26,-82 Z"
        );
    }
}
