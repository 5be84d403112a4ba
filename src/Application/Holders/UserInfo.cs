using System.Globalization;

/// <summary>The player's account record. A change touches only some of its fields; a new level is told by "Main:LevelUpdate".</summary>
public class UserInfo : IInfo<ServerUserInfo>
{
    bool m_PropSidListDirty, m_WeaponPropChanged;
    int m_CurLevel = -1;
    readonly List<int> m_PropSids = [];

    /// <summary>The loadout model's own mark.</summary>
    public bool SetUpChanged;

    /// <summary>The loadout differs from what the server was told; sending it lowers this.</summary>
    public bool WeaponPropChanged { get => m_WeaponPropChanged; set => m_WeaponPropChanged = value; }

    /// <summary>By slot; 0 is an empty one.</summary>
    public List<int> PropSidList => m_PropSids;

    /// <summary>The first reading after new server data counts as a changed loadout.</summary>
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
