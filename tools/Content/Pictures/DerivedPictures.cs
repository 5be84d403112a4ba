using System.Globalization;

/// <summary>
/// Pictures that are made from the original of another one: small item icons, icons without colour, icons of guns as equipment, and icons of levels,
/// which look like their prop.
/// </summary>
static class DerivedPictures
{
    const float SmallIcon = 96, LargeIcon = 256;

    public static IEnumerable<PictureSource> Of(ContentFolder content, Dictionary<string, Original> originals)
    {
        IEnumerable<Original> Named(string beginning) => originals.Values.Where(original => original.Path.StartsWith(beginning, StringComparison.Ordinal));

        var large = new SortedDictionary<string, Original>(StringComparer.Ordinal);
        foreach (string folder in (string[])["Textures/Avatar/", "Textures/DroneIcon/", "Textures/PropIcon/", "Textures/ItemIcon/L/"])
            foreach (var original in Named(folder)) large[Path.GetFileName(original.Path).Replace("icon_", "")] = original;
        foreach (var (level, prop) in LevelRows(content))
            if (large.TryGetValue(prop, out var picture)) large.TryAdd(level, picture);

        foreach (var (id, original) in large)
        {
            yield return Copy($"Textures/ItemIcon/S/icon_{id}", original, SmallIcon);
            if (!original.Path.Contains("ItemIcon/L")) yield return Copy($"Textures/ItemIcon/L/icon_{id}", original, 0) with { Group = "items" };
            foreach (string path in (string[])[$"Textures/Common/icon_{id}", $"Textures/Common/iconlarge_{id}"])   // shown beside prices
                yield return Copy(path, original, SmallIcon) with { Group = "items_small~" };
            if (original.Path.Contains("ItemIcon/L"))
                yield return Copy($"Textures/Common/iconlarge_{id}_gray", original, SmallIcon) with { Group = "items_gray~", Gray = true };
        }
        for (int rarity = 1; rarity <= 5; rarity++)
            yield return Copy($"Textures/MainUI/Hq_{rarity}", originals[$"Textures/Common/cell_{rarity}"], 0) with { Group = "items" };
        foreach (string gear in (string[])["01", "02"])   // skills and drones get the same background as common items
            yield return Copy($"Textures/ReputationUI/SW_ranklist_box_{gear}", originals["Textures/Common/cell_1"], 0) with { Group = "items" };
        foreach (var (level, prop) in LevelRows(content))
        {
            string path = $"Textures/PropIcon/icon_{level}";
            if (!originals.ContainsKey(path) && originals.TryGetValue($"Textures/PropIcon/icon_{prop}", out var original))
                yield return Copy(path, original, 0) with { Group = "battle_icons~" };
        }
        foreach (var gun in Named("Textures/Weapon/Side/"))
            yield return Copy("Textures/Equip/" + Path.GetFileName(gun.Path), gun, 0) with { Group = "gun_sides~" };
        foreach (var (id, original) in large.Where(icon => icon.Value.Path.Contains("ItemIcon/L")))
            if (!originals.ContainsKey($"Textures/Weapon/Side/icon_{id}"))
                yield return Copy($"Textures/Equip/icon_{id}", original, SmallIcon) with { Group = "items_small~" };
    }

    static PictureSource Copy(string path, Original original, float shownAs)
    {
        var (group, scale) = PicturePlan.Of(path);
        return new(path, original, group, shownAs > 0 ? shownAs * scale / LargeIcon : PicturePlan.Of(original.Path).Scale) { ShownAs = shownAs };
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
