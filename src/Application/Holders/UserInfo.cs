using System.Globalization;

/// <summary>
/// The player's account, with name, level and equipment. A change from the server has only some of the fields. Fires "Main:LevelUpdate" when the
/// level has changed.
/// </summary>
public class UserInfo : IInfo<ServerUserInfo>
{
    bool m_PropSidListDirty, m_WeaponPropChanged;
    int m_CurLevel = -1;
    readonly List<int> m_PropSids = [];

    /// <summary>Whether the sets of skills and drones must be fetched from the server again.</summary>
    public bool SetUpChanged;

    /// <summary>Whether the player has chosen another gun, skills or drones since the choice was last sent to the server.</summary>
    public bool WeaponPropChanged { get => m_WeaponPropChanged; set => m_WeaponPropChanged = value; }

    /// <summary>The ids of the equipped props by slot. 0 is an empty slot.</summary>
    public List<int> PropSidList => m_PropSids;

    /// <summary>The equipped props by slot. The first read after new server data also sets <see cref="WeaponPropChanged"/> to true.</summary>
    public List<ServerPropInfo?>? PropList
    {
        get
        {
            if (m_PropSidListDirty) m_WeaponPropChanged = true;
            m_PropSidListDirty = false;
            return ServerInfo.propSidList;
        }
    }

    public override void SetData(object? serverData)
    {
        base.SetData(serverData);
        m_PropSids.Clear();
        m_PropSids.AddRange((ServerInfo.propSidList ?? []).Select(p => p?.propId ?? 0));
        if (m_CurLevel == -1) m_CurLevel = ServerInfo.userLevel;
        m_PropSidListDirty = true;
        CheckLevelUpdate();
    }

    public override void ChangeData(object? serverData)
    {
        m_ServerData = serverData;
        foreach (var (key, value) in (JsonMap)serverData!)
            switch (key)
            {
                case "avatar": ServerInfo.avatar = (int)Number(value); break;
                case "userLevel": ServerInfo.userLevel = (int)Number(value); break;
                case "changeNameCd": ServerInfo.changeNameCd = Number(value); break;
                case "changeNameCnt": ServerInfo.changeNameCnt = (int)Number(value); break;
                case "equipSetId": ServerInfo.equipSetId = (int)Number(value); break;
                case "droneList": ServerInfo.droneList = DeserializeData<List<ServerDroneInfo?>>(value); break;
                case "propSidList": ServerInfo.propSidList = DeserializeData<List<ServerPropInfo?>>(value); break;
            }
        m_PropSidListDirty = true;
        CheckLevelUpdate();
    }

    static long Number(object? value) => Convert.ToInt64(value, CultureInfo.InvariantCulture);

    public void CheckLevelUpdate()
    {
        if (m_CurLevel == ServerInfo.userLevel) return;
        m_CurLevel = ServerInfo.userLevel;
        App.EventManager.Fire("Main:LevelUpdate");
    }
}
