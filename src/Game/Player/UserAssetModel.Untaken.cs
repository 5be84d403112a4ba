/// <summary>A box is paid when it's opened. If the game is closed before its things were taken out, the player sees them at the next start.</summary>
public partial class UserAssetModel
{
    const string UntakenBoxKey = "UntakenBox";

    sealed class UntakenBox
    {
        public int boxSid;
        public ServerBoxGainInfo gains = new();

        /// <summary>What he has got for the first time.</summary>
        public List<int> isNew = [];
    }

    void KeepUntaken(int boxSid) => UserStorage.SetString(UntakenBoxKey, JsonMapper.ToText(new UntakenBox
    {
        boxSid = boxSid, gains = CurrentBoxGainInfo.ServerInfo, isNew = [.. m_FirstObtainItems],
    }));

    /// <summary>From now on it counts.</summary>
    public void TakeOutOfBox()
    {
        CurrentBoxGainInfo.Clear();
        UserStorage.DeleteKey(UntakenBoxKey);
    }

    public bool HasUntakenBox => OpeingBoxSid == -1 && UserStorage.GetString(UntakenBoxKey) is { Length: > 0 };

    /// <summary>What its page shows. It counts as open again.</summary>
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
