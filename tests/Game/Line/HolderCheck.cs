using System.Text.Json.Nodes;

/// <summary>Compares the game's holders with what the server has stored.</summary>
static class HolderCheck
{
    /// <summary>Returns the first difference, or null if game and server agree.</summary>
    public static string? Difference(PlayedGame game)
    {
        var saved = game.Saved();
        if (saved["resources"]!.AsObject().FirstOrDefault(count => (int)count.Value! < 0) is { Key: { } debt }) return "less than nothing of " + debt;
        var info = App.GameDataManager;
        return Compare("resources", info.GetInfo<ResourceInfo>().ServerInfo.resource) ?? Compare("weapons", info.GetInfo<WeaponListInfo>().ServerInfo.weapons)
            ?? Compare("props", info.GetInfo<PropListInfo>().ServerInfo.props) ?? Compare("drones", info.GetInfo<DroneListInfo>().ServerInfo.drones)
            ?? Compare("slots", info.GetInfo<EquipSlotListInfo>().ServerInfo.slots) ?? Compare("clothes", info.GetInfo<ClothListInfo>().ServerInfo.clothList)
            ?? Compare("prestige", info.GetInfo<PrestigeInfo>().ServerInfo) ?? Compare("fights", info.GetInfo<FightOverInfo>().ServerInfo, "brawlCnt")
            ?? Compare("user", info.GetInfo<UserInfo>().ServerInfo, "lastLoginTime", "nickname", "droneList", "propSidList") ?? Compare("guides", info.GetInfo<GuideInfo>().ServerInfo.guides);

        string? Compare(string name, object? record, params string[] ignored) =>
            Difference(name, saved[name], JsonNode.Parse(JsonMapper.ToText(record)), "the server", "the game", ignored);
    }

    /// <summary>Returns where two records differ first, and what they have there. Null if they are equal.</summary>
    /// <param name="ignored">Names of entries that may differ.</param>
    public static string? Difference(string path, JsonNode? one, JsonNode? other, string whose, string whoseOther, params string[] ignored)
    {
        if (one is JsonObject a && other is JsonObject b)
            return a.Select(entry => entry.Key).Union(b.Select(entry => entry.Key)).Except(ignored)
                .Select(key => Difference($"{path} {key}", a[key], b[key], whose, whoseOther, ignored)).FirstOrDefault(found => found != null);
        return JsonNode.DeepEquals(one, other) ? null : $"{path}: {whose} has {one?.ToJsonString() ?? "nothing"}, {whoseOther} {other?.ToJsonString() ?? "nothing"}";
    }
}
