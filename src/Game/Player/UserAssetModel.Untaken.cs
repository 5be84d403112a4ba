/// <summary>
/// This part keeps the content of an open box. The player owns it already, but if the game is closed before he has taken it out, he sees it at the
/// next start.
/// </summary>
public partial class UserAssetModel
{
    const string UntakenBoxKey = "UntakenBox";

    sealed class UntakenBox
    {
        public int boxSid;
        public ServerBoxGainInfo gains = new();

        /// <summary>The items that the player has got for the first time.</summary>
        public List<int> isNew = [];
    }

    void KeepUntaken(int boxSid) => UserStorage.SetString(UntakenBoxKey, JsonMapper.ToText(new UntakenBox
    {
        boxSid = boxSid, gains = CurrentBoxGainInfo.ServerInfo, isNew = [.. m_FirstObtainItems],
    }));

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
