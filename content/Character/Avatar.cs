namespace Character;

/// The file from which the game reads the figure. README.md explains the format.
static class Avatar
{
    [Json("avatar")]
    static object Json(Marked<FigurePictureAttribute>[] drawn)
    {
        var pictures = drawn.SelectMany(method => method.Mark.Pictures(method.Draw));
        var skins = pictures.GroupBy(picture => picture.Skin).ToDictionary(skin => skin.Key, Skin);
        // The game puts this one on before all others.
        skins["default"] = new { From = "body", Slots = new { } };
        return new
        {
            Include = new[] { "avatar.movements.json" },
            Bones = Skeleton.Bones,
            Reach = Skeleton.Reaches,
            Slots = Skeleton.Slots.Select(slot => new { slot.Name, slot.Bone }),
            Skins = skins,
        };
    }

    /// The pictures of a skin for each slot, with the places of their middles, and the slots that it covers.
    static object Skin(IEnumerable<FigurePicture> pictures)
    {
        var slots = pictures.GroupBy(picture => picture.Slot).ToList();
        return new
        {
            From = pictures.First().Folder,
            Slots = slots.ToDictionary(slot => slot.Key.Name, Places),
            Covers = Skeleton.CoveredBy(pictures),
        };

        // The looks of a gun have the same pictures at the same places.
        static Dictionary<string, double[]> Places(IEnumerable<FigurePicture> pictures) =>
            pictures.DistinctBy(picture => picture.Name).ToDictionary(picture => picture.Name, picture => picture.Middle);
    }
}
