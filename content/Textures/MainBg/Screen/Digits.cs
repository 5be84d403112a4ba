namespace Textures.MainBg;

/// The screen on the wall counts down with these digits of glass.
static class Digits
{
    [Digit(1, "M40,58 L66,36 V146")]
    [Digit(2, "M36,62 Q36,34 61,34 T86,62 Q86,82 66,104 L36,146 H88")]
    [Digit(3, "M38,36 H84 L56,78 Q88,78 88,112 Q88,146 60,146 Q38,146 33,126")]
    [Digit(4, "M74,146 V34 L32,112 H92")]
    [Digit(5, "M82,36 H44 L40,82 Q52,73 64,74 Q88,76 88,110 Q88,146 58,146 Q40,146 33,128")]
    [Digit(6, "M76,34 Q40,58 36,108 Q36,146 62,146 T88,112 T62,80 Q42,80 36,104", ends: 1)]
    [Digit(7, "M34,36 H88 L56,146")]
    [Digit(8, "M61,86 Q38,84 38,60 Q38,34 61,34 T84,60 Q84,84 61,86 Q34,90 34,117 Q34,146 61,146 T88,117 Q88,90 61,86", ends: 1)]
    [Digit(9, "M48,146 Q84,122 88,72 Q88,34 62,34 T36,68 T62,100 Q82,100 88,76", ends: 1)]
    static void Draw(Canvas canvas, string commands, int ends)
    {
        Shape tube = commands;
        foreach (var (width, opacity) in new[] { (52, .03), (47, .03), (42, .04), (37, .05), (32, .06), (27, .08), (23, .1) })
            canvas.Stroke(tube, "#FF7A3A", width, opacity);
        foreach (var (width, color) in new[] { (19, "#7A2A3E"), (14.5, "#FF8A3A"), (8.5, "#FFD36B"), (3.6, "#FFFBE0") })
            canvas.Stroke(tube, color, width);
        canvas.Stroke(tube.At(-3, -3), White, 1.6, .7);
        var points = tube.Points();
        foreach (var end in ends == 1 ? points[..1] : [points[0], points[^1]])
            Cap(canvas, end);
    }

    /// The cap at an end of the tube, where the wire comes out.
    static void Cap(Canvas canvas, Corner place)
    {
        canvas.Inked(Circle(place.X, place.Y, 9.5), "#3A2A5E", 3);
        canvas.Fill(Circle(place.X - 2, place.Y - 2, 2.6), "#C9A0D8");
    }
}

/// Marks a method that draws a digit. `tube` is a single line. If it returns to itself, the digit has only one visible end.
sealed class DigitAttribute(int digit, string tube, int ends = 2)
    : PictureAttribute($"Number/ScreenNum_{digit}", 120, 180, tube, ends);
