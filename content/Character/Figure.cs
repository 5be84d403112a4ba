namespace Character;

/// The figure as it stands still, for pictures of people. A method with [Pictures] gets what it needs for this if it has a
/// parameter `Marked<FigurePictureAttribute>[]`.
sealed class Figure(Marked<FigurePictureAttribute>[] drawn)
{
    readonly ILookup<string, FigurePicture> _folders = drawn
        .SelectMany(method => method.Mark.Pictures(method.Draw))
        .ToLookup(picture => picture.Folder);

    /// Draws a figure whose feet are at 0, 0. `clothes` are ids, also those of its skin and its face. Only the slots that are
    /// `shown` are drawn.
    public void Draw(Canvas canvas, IEnumerable<int> clothes, Func<string, bool> shown)
    {
        var worn = clothes.SelectMany(id => _folders[FolderOf(id)]).ToList();
        var covered = Skeleton.CoveredBy(worn).ToHashSet();
        foreach (var slot in Skeleton.Slots.Where(slot => shown(slot.Name) && !covered.Contains(slot.Name)))
            if (worn.FindLast(picture => picture.Name == slot.Name) is { } picture)
                Skeleton.DrawOn(slot.Bone, canvas, picture.Draw);
    }

    static string FolderOf(int id) =>
        (id / 1000) switch
        {
            2801 => $"body/{id % 1000}nacked",
            2804 => $"body/face_{id % 1000}",
            _ => $"parts/{id}",
        };
}
