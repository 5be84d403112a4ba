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
        var (tasks, sets, keptTasks) = (info.GetInfo<TaskInfo>().ServerInfo, info.GetInfo<EquipSetInfo>().ServerInfo, saved["tasks"]!);
        // The device remembers each finished guide until the server has confirmed it.
        var unconfirmed = App.GameConfigManager.GetConfigObjList<TblUserGuide>().Select(guide => guide.serverId).Where(UserStorage.HadKey);
        return Compare("resources", info.GetInfo<ResourceInfo>().ServerInfo.resource) ?? Compare("weapons", info.GetInfo<WeaponListInfo>().ServerInfo.weapons)
            ?? Compare("props", info.GetInfo<PropListInfo>().ServerInfo.props) ?? Compare("drones", info.GetInfo<DroneListInfo>().ServerInfo.drones)
            ?? Compare("slots", info.GetInfo<EquipSlotListInfo>().ServerInfo.slots) ?? Compare("clothes", info.GetInfo<ClothListInfo>().ServerInfo.clothList)
            ?? Compare("prestige", info.GetInfo<PrestigeInfo>().ServerInfo) ?? Compare("fights", info.GetInfo<FightOverInfo>().ServerInfo)
            ?? Compare("user", info.GetInfo<UserInfo>().ServerInfo, "lastLoginTime", "nickname", "droneList", "propSidList")
            ?? DifferenceTo(Uri.UnescapeDataString((string?)saved["user"]!["nickname"] ?? ""), "name", App.ModelManager.GetModel<UserModel>().NickName)
            ?? Compare("guides", info.GetInfo<GuideInfo>().ServerInfo.guides, [.. unconfirmed])
            ?? DifferenceTo(Unopened(saved["boxes"]!), "boxes", info.GetInfo<BoxListInfo>().ServerInfo.boxList, "boxCount", "totalCount")
            ?? DifferenceTo(keptTasks["gainedDaily"], "finished daily tasks", tasks.gainedDailyTasks)
            ?? DifferenceTo(keptTasks["gainedGrowth"], "finished tasks", tasks.gainedNormalTasks)
            ?? First(tasks.dailyTasks!.Concat(tasks.normalTasks!), task => DifferenceTo(keptTasks["told"]![$"{task.Key}"], $"task {task.Key}", task.Value))
            ?? First(sets.droneSets!, set => InSet(saved["droneSets"]!, "drones", set.Key, set.Value.Select(drone => drone?.droneLevelId ?? 0)))
            ?? First(sets.propSets!, set => InSet(saved["skillSets"]!, "skills", set.Key, set.Value.Select(skill => skill?.propId ?? 0)));

        string? Compare(string name, object? record, params string[] ignored) => DifferenceTo(saved[name], name, record, ignored);
    }

    static string? DifferenceTo(JsonNode? kept, string name, object? record, params string[] ignored) =>
        Difference(name, kept, JsonNode.Parse(JsonMapper.ToText(record)), "the server", "the game", ignored);

    static string? First<T>(IEnumerable<T> all, Func<T, string?> difference) => all.Select(difference).FirstOrDefault(found => found != null);

    /// <summary>
    /// The server also keeps kinds of boxes of which the player has none left. It doesn't tell the game of them. How many there are of the others, the
    /// game may only learn when it opens the next one: if the server has refused to open two, the game knows of one.
    /// </summary>
    static JsonObject Unopened(JsonNode boxes) =>
        new(boxes.AsObject().Where(box => (int)box.Value!["boxCount"]! > 0).Select(box => KeyValuePair.Create(box.Key, box.Value?.DeepClone())));

    /// <summary>A set that the player has never changed is empty on the server, which then proposes what it tells.</summary>
    static string? InSet(JsonNode sets, string what, int set, IEnumerable<int> ids) =>
        sets[set]!.AsArray().Count == 0 ? null : DifferenceTo(sets[set], $"{what} of set {set}", ids.ToList());

    /// <summary>Returns where two records differ first, and what they have there. Null if they are equal.</summary>
    /// <param name="ignored">Names of entries that may differ.</param>
    public static string? Difference(string path, JsonNode? one, JsonNode? other, string whose, string whoseOther, params string[] ignored)
    {
        if (one is JsonObject a && other is JsonObject b)
            return First(a.Select(entry => entry.Key).Union(b.Select(entry => entry.Key)).Except(ignored),
                key => Difference($"{path} {key}", a[key], b[key], whose, whoseOther, ignored));
        return JsonNode.DeepEquals(one, other) ? null : $"{path}: {whose} has {one?.ToJsonString() ?? "nothing"}, {whoseOther} {other?.ToJsonString() ?? "nothing"}";
    }
}
