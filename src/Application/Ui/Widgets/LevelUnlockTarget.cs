/// <summary>How a control shows that it is locked.</summary>
public enum LevelLockType { kNone = 0, kDiffImageObj = 1, kDiffImgRes = 2, kAddObj = 3, kAddObjAndColor = 4 }

/// <summary>
/// Shows a control as locked until the player has reached a level. It can still be pressed, so its owner has to check <see cref="Unlock"/> each time.
/// </summary>
public class LevelUnlockTarget : Component
{
    public int m_UnlockLevel = 1;

    /// <summary>The field of the common table that holds the level, for example "brawlUnlockLevel".</summary>
    public string m_UnlockStr = "";
    public LevelLockType m_LockType = LevelLockType.kDiffImageObj;

    public Image? m_LockImg, m_UnlockImg;
    public Image? m_DefaultImg;
    public Sprite? m_LockSprite, m_UnlockSprite;
    public Image? m_AddObj;
    public Image? m_CDefaultImg;
    public Color m_LockColor, m_UnlockColor;
    public Image? m_CAddObj;
    public SceneObject? m_CRemoveObj;

    /// <summary>
    /// What the player unlocks by reaching a level: the texts (opened_brawlUnlockLevel and so on), each with the icon of the button that leads there.
    /// </summary>
    public static IEnumerable<(string Words, string Sign)> OpenedAt(int level)
    {
        var common = ConfigConst.GetCommonConfig();
        var opened = s_signs.Where(way => (int)typeof(TblCommon).GetField(way.Key)!.GetValue(common)! == level);
        if (common.skillUnlockOrder.ContainsValue(level) || common.droneUnlockOrder.ContainsValue(level)) opened = opened.Append(new("slots", "lobby_gear"));
        return opened.Select(way => (App.LocalizeManager.GetText("opened_" + way.Key), $"{Assets.Root}Textures/Common/{way.Value}.png"));
    }

    static readonly Dictionary<string, string> s_signs = new()
    {
        [nameof(TblCommon.gearsUnlockLevel)] = "lobby_gear", [nameof(TblCommon.EquipUnlockLevel)] = "lobby_equipment",
        [nameof(TblCommon.prestigeUnlockLevel)] = "icon_season", [nameof(TblCommon.droneUnlockLevel)] = "lobby_gear",
        [nameof(TblCommon.brawlUnlockLevel)] = "icon_skull", [nameof(TblCommon.setUnlockLevel)] = "lobby_equipment",
    };

    /// <summary>Computed on each call, because the control that asks may be enabled before this component.</summary>
    public bool Unlock => m_LockType == LevelLockType.kNone || App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel >= UnlockLevel;

    public int UnlockLevel => m_UnlockStr.Length == 0 ? m_UnlockLevel
        : (int)typeof(TblCommon).GetField(m_UnlockStr)!.GetValue(ConfigConst.GetCommonConfig())!;

    protected override void OnEnable()
    {
        if (m_LockType == LevelLockType.kNone) return;
        LevelUpdate([]);
        this.Hear("Main:LevelUpdate", LevelUpdate);
    }

    /// <param name="atTop">Shows the toast near the screen's upper edge, for pages that have controls in its usual place.</param>
    public void ShowLockToast(bool atTop = false) => ShowLockToast(UnlockLevel, atTop);

    public static void ShowLockToast(int unlockLevel, bool atTop = false)
    {
        App.AudioPlayer.PlaySound("game_denied.ogg");
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText("locked_btn_hit", unlockLevel), atTop);
    }

    void LevelUpdate(object?[] args)
    {
        bool isOpen = Unlock;
        switch (m_LockType)
        {
            case LevelLockType.kDiffImageObj:
                m_LockImg?.Object.SetActive(!isOpen);
                m_UnlockImg?.Object.SetActive(isOpen);
                break;
            case LevelLockType.kDiffImgRes:
                m_DefaultImg!.Sprite = isOpen ? m_UnlockSprite : m_LockSprite;
                break;
            case LevelLockType.kAddObj:
                m_AddObj?.Object.SetActive(!isOpen);
                break;
            case LevelLockType.kAddObjAndColor:
                m_CDefaultImg!.Color = isOpen ? m_UnlockColor : m_LockColor;
                m_CAddObj?.Object.SetActive(!isOpen);
                m_CRemoveObj?.SetActive(isOpen);
                break;
        }
    }
}
