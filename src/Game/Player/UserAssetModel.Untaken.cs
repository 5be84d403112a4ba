using System.Globalization;

/// <summary>
/// This part keeps the content of an open box. The player owns it already, but if the game is closed before he has taken it out, he sees it at the
/// next start.
/// </summary>
public partial class UserAssetModel
{
    const string UntakenBoxKey = "UntakenBox", UnansweredBoxKey = "UnansweredBox";

    /// <summary>A box that the server has been asked to open.</summary>
    sealed class UnansweredBox
    {
        public int boxSid;

        /// <summary>How many the player had of each thing that can be in the box.</summary>
        public OrderedDictionary<int, int> before = [];
    }

    sealed class UntakenBox
    {
        public int boxSid;
        public ServerBoxGainInfo gains = new();

        /// <summary>The items that the player has got for the first time.</summary>
        public List<int> isNew = [];
    }

    void KeepUntaken(int boxSid) => Keep(new()
    {
        boxSid = boxSid, gains = CurrentBoxGainInfo.ServerInfo, isNew = [.. m_FirstObtainItems],
    });

    static void Keep(UntakenBox box) => UserStorage.SetString(UntakenBoxKey, JsonMapper.ToText(box));

    void KeepUnanswered(int boxSid)
    {
        if (App.GameConfigManager.GetConfigValue<TblRewardBox>(boxSid.ToString(CultureInfo.InvariantCulture)) is not { } box) return;
        var asked = new UnansweredBox { boxSid = boxSid };
        foreach (int item in box.content.Keys.Append(ItemIds.COIN)) asked.before[item] = GetOwnCount(item);
        UserStorage.SetString(UnansweredBoxKey, JsonMapper.ToText(asked));
    }

    /// <summary>
    /// Called at the start. If the game was closed before the server's answer came, what the player has more than before was in the box.
    /// </summary>
    void FindUnanswered()
    {
        if (UserStorage.GetString(UnansweredBoxKey) is not { Length: > 0 } kept) return;
        UserStorage.DeleteKey(UnansweredBoxKey);
        var asked = JsonMapper.ToObject<UnansweredBox>(kept);
        var found = new UntakenBox { boxSid = asked.boxSid };
        foreach (var (item, count) in asked.before.Where(entry => GetOwnCount(entry.Key) > entry.Value))
        {
            found.gains.boxGainList.Add(new() { resourceList = { [item] = GetOwnCount(item) - count } });
            if (count == 0 && GameEnum.GetItemType(item) != ItemClass.DRONE) found.isNew.Add(item);   // the player may have the drone at another level
        }
        if (found.gains.boxGainList.Count > 0) Keep(found);
    }

    /// <summary>Deletes the saved content of the open box. From now on the lobby's counts include it.</summary>
    public void TakeOutOfBox()
    {
        CurrentBoxGainInfo.Clear();
        UserStorage.DeleteKey(UntakenBoxKey);
    }

    public bool HasUntakenBox => OpeingBoxSid == -1 && UserStorage.GetString(UntakenBoxKey) is { Length: > 0 };

    /// <summary>Opens the kept box again, and returns what its page shows.</summary>
    public GetItemsData OpenUntakenBox()
    {
        var box = JsonMapper.ToObject<UntakenBox>(UserStorage.GetString(UntakenBoxKey)!);
        OpeingBoxSid = box.boxSid;
        CurrentBoxGainInfo.ServerInfo = box.gains;
        m_FirstObtainItems.UnionWith(box.isNew);
        m_CurrentGetData.Recycle();
        m_CurrentGetData.boxSid = box.boxSid;
        m_CurrentGetData.gains = GainsOfBox();
        App.EventManager.Fire("User:InfoChanged");
        return m_CurrentGetData;
    }
}
