using Character;

namespace Textures.Avatar;

/// The portraits of machine opponents: the figures that fight, in the clothes that the tables give to them.
static class Opponents
{
    sealed record Opponent(int Avatar, int ClothSetId);

    sealed record ClothSet(int[] PartList);

    /// `Above` is how much of the picture lies above the hexagon's middle, and `Edge` the width of the line at the lower end.
    sealed record Format(string Folder, int Size, double Above, double Scale, double Edge);

    static readonly Format[] s_formats =
    [
        new("/Textures/Avatar", 256, Above: 138, Scale: .82, Edge: 8),
        new("/Textures/AvatarXL", 352, Above: 176, Scale: .72, Edge: 4.4), // shows more of the clothes
    ];

    [Pictures]
    static IEnumerable<Recipe> All(
        Marked<FigurePictureAttribute>[] drawn,
        Dictionary<string, Opponent> aiplayermodel,
        Dictionary<string, Opponent> brawlguest,
        Dictionary<string, ClothSet> clothset
    )
    {
        var figure = new Figure(drawn);
        return from opponent in aiplayermodel.Values.Concat(brawlguest.Values)
            let clothes = clothset[$"{opponent.ClothSetId}"].PartList
            from format in s_formats
            select new Recipe(
                $"{format.Folder}/{opponent.Avatar}",
                format.Size,
                format.Size,
                canvas => Portrait(canvas, format, figure, clothes)
            );
    }

    static void Portrait(Canvas canvas, Format format, Figure figure, int[] clothes)
    {
        const int Chin = 424; // its height above the feet
        var half = format.Size / 2.0;
        using var middle = canvas.At(half, format.Above);
        Shape end = "M-93,0 H93 V54 Q94,58 88,62 L8,106 Q0,110 -8,106 L-88,62 Q-94,58 -93,54 Z";
        using (canvas.Inside(Box(-half, -format.Above, half, 30) + end))
        {
            // With a tall hat, the figure is drawn smaller
            var top = -Canvas.Around(trial => figure.Draw(trial, clothes, slot => slot is "hat" or "hair")).Top;
            var scale = Math.Min(format.Scale, (format.Above + 30) / (top - Chin));
            using (canvas.At(0, 40 + Chin * scale, scale: scale))
                figure.Draw(canvas, clothes, slot => slot is not ("back" or "straps" or "arm_l" or "arm_r"));
        }
        canvas.Stroke("M-88,62 L-8,106 Q0,110 8,106 L88,62", Ink, format.Edge);
    }
}
