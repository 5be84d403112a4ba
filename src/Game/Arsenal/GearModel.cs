using System.Globalization;

/// <summary>The player's drones and skills, and the five sets in which he takes them into fights.</summary>
public partial class GearModel : BaseModel
{
    public const int SETUP_SLOT_NUM = 5, DRONE_SLOT_NUM = 4, SKILL_SLOT_NUM = 3;

    UserInfo m_UserInfo = null!;
    DroneListInfo m_DroneListInfo = null!;
    PropListInfo m_PropListInfo = null!;
    GainInfo m_GainInfo = null!;

    /// <summary>Whether the server has sent changes since the lists were built.</summary>
    bool m_DroneInfoDirty = true, m_SkillInfoDirty = true;

    /// <summary>Whether the lists must be built again before a page gets them.</summary>
    bool m_AllDronesInfoDirty, m_AllPropsInfoDirty;

    public bool AllDronesInfoDirty { set => m_AllDronesInfoDirty = value; }

    public override void InitData()
    {
        var data = App.GameDataManager;
        m_UserInfo = data.GetInfo<UserInfo>();
        m_DroneListInfo = data.GetInfo<DroneListInfo>();
        m_PropListInfo = data.GetInfo<PropListInfo>();
        m_GainInfo = data.GetInfo<GainInfo>();
        App.EventManager.Add(m_GainInfo.ServerSettedKey, InfoChange);
        Listen<DroneListInfo>(_ => m_DroneInfoDirty = true);
        Listen<PropListInfo>(_ => m_SkillInfoDirty = true);
        Listen<GainInfo>(BothDirty);
        Listen<EquipSetInfo>(BothDirty);
        Listen<UserInfo>(BothDirty);
        Listen<ResourceInfo>(BothDirty);   // what was spent elsewhere may be missing for an upgrade
        App.EventManager.Add("GE:AllDataHandler", _ => RefreshLists(clear: true));
        Listen<PrestigeInfo>(CheckUnlockSkills);
        App.EventManager.Add("Main:LevelUpdate", OnLevel);
        LoadNewGears();
        CheckUnlockSkills([]);
        DealAllSetUpInfo();
        RefreshLists(clear: false);
        RecordUnlockDrone();
        RecordUnlockSkill();
        CheckBadges();
    }

    /// <summary>At a new level the server may have unlocked and filled more sets, so all are fetched again.</summary>
    void OnLevel(object?[] args)
    {
        m_UserInfo.SetUpChanged = true;
        CheckBadges();
    }

    void CheckBadges()
    {
        CheckNewUnlockSlot();
        CheckSetupRedot();
    }

    static void Listen<T>(NoticeHandler handler) where T : IInfo
    {
        App.EventManager.Add(App.GameDataManager.InfoChanged<T>(), handler);
        App.EventManager.Add(App.GameDataManager.InfoSetted<T>(), handler);
    }

    void BothDirty(object?[] args) => m_DroneInfoDirty = m_SkillInfoDirty = true;

    void RefreshLists(bool clear)
    {
        if (m_DroneInfoDirty) DealDronesData();
        if (m_SkillInfoDirty) DealPropsData();
        if (clear) m_DroneInfoDirty = m_SkillInfoDirty = false;
    }

    static string Text(int id) => id.ToString(CultureInfo.InvariantCulture);

    static int Id(string id) => int.Parse(id, CultureInfo.InvariantCulture);
}
