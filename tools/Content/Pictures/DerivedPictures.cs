using System.Globalization;

/// <summary>
/// Pictures that use the drawing of another one: small item icons, icons without colour, icons of guns as equipment, and icons of levels, which look
/// like their prop.
/// </summary>
static class DerivedPictures
{
    const float SmallIcon = 96, LargeIcon = 256;

    public static IEnumerable<PictureSource> Of(ContentFolder content, IReadOnlyCollection<string> drawings)
    {
        var large = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (string folder in (string[])["Textures/Avatar", "Textures/DroneIcon", "Textures/PropIcon", "Textures/ItemIcon/L"])
            foreach (string file in drawings.Where(d => d.StartsWith(folder + "/", StringComparison.Ordinal)))
                large[Path.GetFileNameWithoutExtension(file).Replace("icon_", "")] = file;
        foreach (var (level, prop) in LevelRows(content))
            if (large.TryGetValue(prop, out var picture)) large.TryAdd(level, picture);

        foreach (var (id, file) in large)
        {
            yield return Copy($"Textures/ItemIcon/S/icon_{id}.svg", file, SmallIcon);
            if (!file.Contains("ItemIcon/L")) yield return Copy($"Textures/ItemIcon/L/icon_{id}.svg", file, 0) with { Group = "items" };
            foreach (string path in (string[])[$"Textures/Common/icon_{id}.svg", $"Textures/Common/iconlarge_{id}.svg"])   // shown beside prices
                yield return Copy(path, file, SmallIcon) with { Group = "items_small~" };
            if (file.Contains("ItemIcon/L"))
                yield return Copy($"Textures/Common/iconlarge_{id}_gray.svg", file, SmallIcon) with { Group = "items_gray~", Gray = true };
        }
        foreach (string file in drawings.Where(d => d.StartsWith("Textures/Common/cell_", StringComparison.Ordinal) && char.IsDigit(d[^5])))
            yield return Copy($"Textures/MainUI/Hq_{file[^5]}.svg", file, 0) with { Group = "items" };
        foreach (string gear in (string[])["01", "02"])   // skills and drones get the same background as common items
            yield return Copy($"Textures/ReputationUI/SW_ranklist_box_{gear}.svg", "Textures/Common/cell_1.svg", 0) with { Group = "items" };
        foreach (var (level, prop) in LevelRows(content))
        {
            string path = $"Textures/PropIcon/icon_{level}.svg", from = $"Textures/PropIcon/icon_{prop}.svg";
            if (!drawings.Contains(path) && drawings.Contains(from)) yield return Copy(path, from, 0) with { Group = "battle_icons~" };
        }
        foreach (string file in drawings.Where(d => d.StartsWith("Textures/Weapon/Side/", StringComparison.Ordinal)))
            yield return Copy("Textures/Equip/" + Path.GetFileName(file), file, 0) with { Group = "gun_sides~" };
        foreach (var (id, file) in large.Where(icon => icon.Value.Contains("ItemIcon/L")))
            if (!drawings.Contains($"Textures/Weapon/Side/icon_{id}.svg"))
                yield return Copy($"Textures/Equip/icon_{id}.svg", file, SmallIcon) with { Group = "items_small~" };
    }

    static PictureSource Copy(string path, string drawing, float shownAs)
    {
        var (group, scale) = PicturePlan.Of(path);
        return new(path, [drawing], group, shownAs > 0 ? shownAs * scale / LargeIcon : PicturePlan.Of(drawing).Scale) { ShownAs = shownAs };
    }

    /// <summary>
    /// Returns the ids of prop and drone levels, each with the id of its prop. If a level names a picture of its own, that picture's id is returned,
    /// too.
    /// </summary>
    static IEnumerable<(string Level, string Prop)> LevelRows(ContentFolder content)
    {
        var tables = ConfigTables.FromFolder(content.FullPath("Config"));
        foreach (var level in tables.All<TblPropertyLevel>())
        {
            yield return (level.serverId, level.propId);
            if (level.resId != null && level.resId != level.propId) yield return (level.resId, level.propId);
        }
        foreach (var level in tables.All<TblDroneProp>()) yield return (level.serverId, level.propId.ToString(CultureInfo.InvariantCulture));
    }
}
