namespace Server;

/// <summary>Collects a method's answer: new values and changes by holder, in the order in which the client must take them.</summary>
sealed partial class GameApi
{
    /// <summary>`gainInfo` comes before `boxGainInfo`, because the client adds the gains from boxes to it.</summary>
    static readonly string[] s_order =
    [
        "loginInfo", "userInfo", "resourceInfo", "clothListInfo", "weaponListInfo", "propListInfo", "equipSlotListInfo", "boxListInfo", "gainInfo",
        "costInfo", "boxGainInfo", "droneListInfo", "equipSetInfo",
    ];

    readonly JsonMap m_Info = [], m_Change = [];

    /// <summary>The answer's code. If it isn't success, the method still keeps its effect, unlike after a <see cref="Refusal"/>.</summary>
    int m_Code = Codes.Success;

    /// <summary>Sends a whole record, which replaces the client's.</summary>
    void Tell(string holder, object value) => m_Info[holder] = value;

    /// <summary>Sends only one entry of a map in a holder.</summary>
    void TellEntry(string holder, string map, int id, object value)
    {
        if (m_Info.ContainsKey(holder)) return;   // the holder is sent as a whole
        if (m_Change.GetValueOrDefault(holder) is not JsonMap change) m_Change[holder] = change = [];
        if (change.GetValueOrDefault(map) is not OrderedDictionary<int, object> entries) change[map] = entries = [];
        entries[id] = value;
    }

    /// <summary>Sends only some fields of the user's record.</summary>
    void TellUser(params (string Field, object? Value)[] fields)
    {
        if (m_Change.GetValueOrDefault("userInfo") is not JsonMap change) m_Change["userInfo"] = change = [];
        foreach (var (field, value) in fields) change[field] = value;
    }

    public JsonMap Result()
    {
        if (m_LoggedIn) FinishTasks();
        return new() { ["method"] = request.Method, ["retCode"] = m_Code, ["info"] = Ordered(m_Info), ["changeInfo"] = Ordered(m_Change) };
    }

    static JsonMap Ordered(JsonMap holders)
    {
        var ordered = new JsonMap();
        foreach (var (key, value) in holders.OrderBy(h => Array.IndexOf(s_order, h.Key) is >= 0 and var at ? at : s_order.Length))
            ordered.Add(key, value);
        return ordered;
    }
}
