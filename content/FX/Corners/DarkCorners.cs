// If the namespace were FX.Corners, the other effects could no longer call Shape.Corners
namespace FX;

/// Fights are darker in the corners of the screen.
static class DarkCorners
{
    [Sprite("Corners/screen", 750, 1334)]
    static void Dark(Canvas canvas) => canvas.Fill(Beyond(375, 667), Outwards((.55, Ink, 0), (.8, Ink, .22), (1, Ink, .62)));

    /// The player has little health left. The picture is shown four times as large.
    [Sprite("Corners/danger", 188, 334)]
    static void Danger(Canvas canvas) =>
        canvas.Fill(Beyond(94, 167), Outwards((.6, Red, 0), (.82, Red, .4), (1, "#B3263A", .95)));

    /// The gradient ends a little beyond the picture's corners.
    static Shape Beyond(double width, double height) => Box(-1.44 * width, -1.44 * height, 1.44 * width, 1.44 * height);
}
