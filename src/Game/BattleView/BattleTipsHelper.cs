using System.Globalization;

/// <summary>
/// Chooses the hints before a fight: first those for the player's level, then those about what the last opponent carried, then others. Each is shown
/// once before any comes again.
/// </summary>
public sealed class BattleTipsHelper : HashObject
{
    const string m_UsedTipsStr = "UsedTips:smryvd$I11BlR5TW", m_LastEnemyGearStr = "EnemyGear:hnBToSA5Q3ndhPLa",
        m_LastEnemyShotStr = "EnemyShot:H4UFKR117DeLisb6";
    const int BrawlMode = 1, DuelMode = 2;

    readonly Queue<TblEnterTips> m_EnterTips = [];
    readonly OrderedDictionary<string, int> m_EnterTipsUsed = [];
    List<TblEnterTips> m_ChooseEnterTips = [];

    /// <summary>The hint that was shown last on the way to this fight, or null.</summary>
    public TblEnterTips? Shown { get; private set; }

    public BattleTipsHelper()
    {
        foreach (string id in Stored(m_UsedTipsStr).Split('_')) m_EnterTipsUsed[id] = 1;
    }

    static string Stored(string key) => UserStorage.GetString(key) ?? "";

    /// <summary>Called before the search for an opponent begins.</summary>
    public void EnterMatching(BattleType battleType)
    {
        int mode = battleType switch { BattleType.kNet or BattleType.kFake => DuelMode, BattleType.kBrawl => BrawlMode, _ => 0 };
        int level = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel;
        string gear = Stored(m_LastEnemyGearStr), shot = Stored(m_LastEnemyShotStr);
        int Rank(TblEnterTips tip) =>
            tip.userLevel == level ? 0 : shot.Contains(tip.lastEnemyShot ?? "") ? 1 : gear.Contains(tip.LastEnemyGear ?? "") ? 2 : 3;
        m_ChooseEnterTips = [.. App.GameConfigExt.GetEnterTips().Where(tip => tip.userLevel <= level && tip.modeType.Contains(mode)).OrderBy(Rank)];
        Shown = null;
        Refill();
    }

    void Refill()
    {
        m_EnterTips.Clear();
        foreach (var tip in m_ChooseEnterTips)
            if (!m_EnterTipsUsed.ContainsKey(tip.serverId)) m_EnterTips.Enqueue(tip);
    }

    public TblEnterTips? GetNextBattleTips()
    {
        if (m_EnterTips.Count == 0)
        {
            m_EnterTipsUsed.Clear();
            UserStorage.SetString(m_UsedTipsStr, null);
            Refill();
        }
        if (!m_EnterTips.TryDequeue(out var tip)) return Shown = null;
        if (!m_EnterTipsUsed.TryAdd(tip.serverId, 1)) LogUtil.Instance?.Warn("error add same tips serverId:", tip.serverId);
        UserStorage.SetString(m_UsedTipsStr, string.Join('_', m_EnterTipsUsed.Keys));
        return Shown = tip;
    }

    /// <summary>Stores what the last opponent carried, because the next hints are about that.</summary>
    public void SaveEnemyGear(FightWorld fightWorld)
    {
        if (fightWorld.BattleModel.GetPlayer(fightWorld.BattleModel.EnemyUserId)?.stagePlayerConfig is not { } enemy) return;
        var drones = (enemy.carryDrones ?? []).OfType<TblDroneProp>().Select(drone => drone.propId.ToString(CultureInfo.InvariantCulture));
        var props = (enemy.carryProps ?? []).OfType<TblPropertyLevel>().Select(prop => prop.propId);
        string gear = string.Concat(drones.Concat(props).Select(id => "_" + id));
        LogUtil.Instance?.Log("m_LastEnemyGear:", gear);
        UserStorage.SetString(m_LastEnemyGearStr, gear);
    }
}

/// <summary>
/// A card with a hint and its icon. A tap shows the next hint, but not before the player can have read this one. After some seconds the next one
/// comes by itself.
/// </summary>
public sealed class BattleTips : Component
{
    const float SmallIcon = 80, LargeIcon = 100, LongestShown = 9;

    public Image m_Icon = null!;
    public Label m_Content = null!;

    /// <summary>Whether the card begins with the hint of the page before, so that the player can read on.</summary>
    public bool m_GoesOn;

    float m_TipsChangeTime, m_Shown;

    protected override void OnEnable()
    {
        if (GetComponent<Button>() is { } button) this.Hear(button.Click, OnClick);
        Show(m_GoesOn ? App.BattleTipsHelper.Shown : null);
    }

    protected override void Update()
    {
        if (m_TipsChangeTime > 0 && (m_TipsChangeTime -= Time.Delta) <= 0) LogUtil.Instance?.Log("kCanClick:");
        if ((m_Shown += Time.Delta) > LongestShown) Show(null);
    }

    void OnClick()
    {
        LogUtil.Instance?.Log("OnClick 000:");
        if (m_TipsChangeTime > 0) return;
        Show(null);
        LogUtil.Instance?.Log("OnClick 111:");
    }

    /// <param name="same">The hint to show again, or null for the next one.</param>
    void Show(TblEnterTips? same)
    {
        m_Shown = 0;
        m_TipsChangeTime = ConfigConst.GetCommonConfig().tipsChangeTime / 1000;
        var next = same ?? App.BattleTipsHelper.GetNextBattleTips();
        SetVisible(next != null);
        if (next is not { } tip) return;
        LogUtil.Instance?.Log("tblEnterTips:", tip.serverId);
        m_Content.SetKey(tip.textId);
        if (IconPath(tip) is not { } path) return;
        m_Icon.SetPicture(path, nativeSize: true);
        float size = MathF.Max(m_Icon.Rect.Width, m_Icon.Rect.Height);
        float scale = size <= 0 ? 1 : size < SmallIcon ? SmallIcon / size : size >= LargeIcon ? LargeIcon / size : 1;
        m_Icon.Transform.LocalScale = new(scale, scale, 1);
    }

    /// <summary>Shows or hides the whole card. The shooting range has no hints.</summary>
    void SetVisible(bool any)
    {
        if (GetComponent<Image>() is { } card) card.Enabled = any;
        m_Icon.Object.SetActive(any);
        m_Content.Object.SetActive(any);
    }

    static string? IconPath(TblEnterTips tip) => tip.tipsType switch
    {
        TipsType.kType1 => Picture("Buffer/icon_", tip),
        TipsType.kType2 => Picture("PropIcon/icon_", tip),
        TipsType.kType3 => Picture("DroneIcon/icon_", tip),
        TipsType.kType4 => Picture("Shop/", tip),
        TipsType.kType5 => Picture("MainUI/", tip),
        TipsType.kType6 => Picture("MainPrepareUI/", tip),
        TipsType.kType7 => Picture("ItemIcon/S/icon_", tip),
        TipsType.kType8 => Picture("ReputationUIIcon/", tip),
        _ => null,
    };

    static string Picture(string folder, TblEnterTips tip) => $"{Assets.Root}Textures/{folder}{tip.picId}.png";
}

public static class BattleTipsServices
{
    extension(App)
    {
        public static BattleTipsHelper BattleTipsHelper => App.GetManager<BattleTipsHelper>();
    }
}
