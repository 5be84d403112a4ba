/// <summary>
/// The page over a running fight. The fight's view and its handlers call it. On its own it only refreshes the network read-out. Other files hold the
/// buttons (props, reload, dodge), the clock, the network read-out, and the bomb's ring and warning.
/// </summary>
public sealed partial class BattleMainUI : BaseUI
{
    public SceneObject BulletBar = null!, HeathBar = null!, m_ProgressBar = null!;
    public BattleEnemyBuffFloatTip? m_EnemyBuffTip;

    /// <summary>One for each place in which a drone can be carried. Some places may be empty.</summary>
    public List<BattleMainUiDrone> m_Drones = [];
    public UiRect m_ReverseWorld = null!;
    public BattleBuffBar m_BuffBar = null!;
    public BattleMainUiPhaseCharge m_PhaseCharge = null!;
    public SceneObject ObjBrawlTop = null!, ObjTop = null!;

    /// <summary>The parent of crosshair and scope.</summary>
    public SceneObject ObjScopeParent = null!;
    public SceneObject gunPos = null!;
    public AudioComponent? enemyMissAudio;
    public SceneObject BuffNodeList = null!;

    /// <summary>The place beside the health bar where the icon of a buff for the player's body lands.</summary>
    public SceneObject bodyBoostPos = null!;
    public SceneObject inputLayer = null!;
    public ToastView toast = null!;

    const float BeforeRecovery = 0.2f, FadeSeconds = 0.12f, CountIsRead = 1.1f;

    /// <summary>The page is enlarged before it has come in and when it leaves, so that its parts cross the edges of the screen.</summary>
    const float ComesFrom = 1.14f, ComesInSeconds = 0.28f;

    BattleWorldView? m_WorldView;

    public List<BattlePropBtn> PropBtns => m_PropBtns;
    public BattlePropBtn ReloadPropBtn => m_ReloadBtn;
    public BattlePropBtn DodgePropBtn => m_DodgeBtn;
    public BattleMainUiPhaseCharge PhaseCharge => m_PhaseCharge;
    public UiRect ReverseWorld => m_ReverseWorld;
    public UiRect RangeShow => m_RangeShow;
    public List<BattleMainUiDrone> Drones => m_Drones;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        (Rect.LocalScale, Group.Alpha) = (Vector3.One, 1);
        m_ProgressBar.SetActive(false);
        m_TimerState = TimerState.Normal;
        m_WorldView = param.Length > 0 ? param[0] as BattleWorldView : null;
        m_PropBtnClass.Object.SetActive(false);
        foreach (var drone in m_Drones) drone.Object.SetActive(false);
        m_PhaseCharge.Object.SetActive(false);
        if (m_PropBtns.Count == 0) m_PropBtns.Add(m_PropBtnClass);
        BringRangeHome();
        m_ShowNetworkInfo = App.SettingManager.NetworkEnable;
        MakeRoomForWarning();
        m_NextUpdateTime = 0;
        RefreshNetwork();
    }

    /// <summary>Lets the page come in. Called when the player gets his gun.</summary>
    public void ComeIn()
    {
        (Rect.LocalScale, Group.Alpha) = (new(ComesFrom), 0);
        Rect.ScaleTo(1, ComesInSeconds).SetEase(Ease.OutBack);
        Group.FadeTo(1, FadeSeconds);
    }

    /// <summary>
    /// When the last goal has just been counted, the page stays until the player has seen that. Uses real time, because the fight may already be in
    /// slow motion.
    /// </summary>
    protected override Promise WillClose(object?[] param) => new((resolve, _) =>
    {
        float delay = m_ProgressBar is { ActiveSelf: true } bar && bar.GetComponent<BattleProgressBar>()!.IsFull ? CountIsRead : 0;
        Tween.KillAll(Rect, complete: true);
        Tween.KillAll(Group, complete: true);
        Rect.ScaleTo(ComesFrom, FadeSeconds).SetEase(Ease.InQuad).SetDelay(delay).SetRealTime();
        Group.FadeTo(0, FadeSeconds).SetDelay(delay).SetRealTime().OnComplete(resolve);
    });

    /// <summary>
    /// Called at the end of a brawl's round. Hides the page's parts, but doesn't close the page, because it is needed between the rounds.
    /// </summary>
    public void LeaveFight() => WillClose([]).Then(() =>
    {
        HideAllUI();
        (Rect.LocalScale, Group.Alpha) = (Vector3.One, 1);
    });

    CanvasGroup Group => Object.GetOrAddComponent<CanvasGroup>();

    public void SelfHpActive(bool active) => HeathBar.SetActive(active);

    public void BulletBarActive(bool active) => BulletBar.SetActive(active);

    public void ToastActive(bool active) => toast.Object.SetActive(active);

    public void TopActive(bool active) => ObjTop.SetActive(active);

    public void BuffNodeListActive(bool active) => BuffNodeList.SetActive(active);

    public void BrawlTopActive(bool active) => ObjBrawlTop.SetActive(active);

    public void HideAllUI()
    {
        SelfHpActive(false);
        BulletBarActive(false);
        PropsActive(false);
        ReloadActive(false);
        QuitReload();
        ToastActive(false);
        TopActive(false);
        BuffNodeListActive(false);
        foreach (var drone in m_Drones) drone.Object.SetActive(false);
        m_PhaseCharge.Object.SetActive(false);
        m_BuffBar.HideAll();
        m_EnemyBuffTip?.HideAll();
        BringRangeHome();
    }

    /// <summary>Forgets the largest health of the last fight, because the same page is used for the next one.</summary>
    public void ResetSelfHp() => HeathBar.GetComponent<BattleSelfHealthBar>()!.ForgetMax();

    public void RefreshSelfHp(int cur, int max)
    {
        HeathBar.SetActive(true);
        HeathBar.GetComponent<BattleSelfHealthBar>()!.RefreshHealth(Math.Min(cur, max), max, refresh: false, startFill: false);
    }

    public int MissingHealth => HeathBar.GetComponent<BattleSelfHealthBar>()!.Missing;

    public void RefreshBullets(int left, int max, bool startFill, bool reset)
    {
        BulletBar.SetActive(true);
        BulletBar.GetComponent<BattleSelfAmmoBar>()!.RefreshBullets(left, max, startFill, reset);
    }

    public void RefreshDrones()
    {
        var world = m_WorldView!.World;
        var drones = world.GetPlayer(world.SelfUserId)?.drones;
        for (int i = 0; i < m_Drones.Count; i++)
        {
            var drone = drones?.Find(d => d.carryIndex == i);
            m_Drones[i].IsCarried = drone != null;
            m_Drones[i].Object.SetActive(drone != null);
            if (drone != null) m_Drones[i].Refresh(world, drone);
        }
    }

    /// <summary>Called between the rounds of a brawl. Shows how the health grows back, drones live again and the magazine fills.</summary>
    public void RecoverHealth(int addHp)
    {
        var health = HeathBar.GetComponent<BattleSelfHealthBar>()!;
        var drones = m_Drones.FindAll(drone => drone.IsCarried);
        List<SceneObject> parts = [HeathBar, BulletBar, .. drones.Select(drone => drone.Object)];
        FadeIn(parts);
        health.ResetUI();
        this.After(BeforeRecovery, () =>
        {
            foreach (var drone in drones) drone.DoRecover();
            health.RecoverHealth(addHp).Then(() => FadeAway(parts));
            BulletBar.GetComponent<BattleSelfAmmoBar>()!.Refill();
        });
        m_PhaseCharge.Reset();
    }

    /// <summary>Called before the next opponent comes. Fades out the health, the buffs and the buttons.</summary>
    public void LeaveRound() => FadeAway([HeathBar, BuffNodeList, m_ReloadBtn.Object, m_DodgeBtn.Object, .. ShownPropBtns.Select(button => button.Object)]);

    static void FadeIn(List<SceneObject> parts)
    {
        foreach (var part in parts.FindAll(part => !part.ActiveSelf))
        {
            part.SetActive(true);
            var group = part.GetOrAddComponent<CanvasGroup>();
            group.Alpha = 0;
            group.FadeTo(1, FadeSeconds);
        }
    }

    void FadeAway(List<SceneObject> parts)
    {
        var groups = parts.FindAll(part => part.ActiveSelf).ConvertAll(part => part.GetOrAddComponent<CanvasGroup>());
        foreach (var group in groups) group.FadeTo(0, FadeSeconds);
        this.After(FadeSeconds, () =>
        {
            foreach (var group in groups)
            {
                Tween.KillAll(group);
                group.Object.SetActive(false);
                group.Alpha = 1;
            }
        });
    }

    public void ShowBuffList()
    {
        FadeIn([BuffNodeList]);
        BuffNodeList.GetComponent<BrawlBuffList>()?.SetData();
    }

    /// <summary>
    /// Lets the icon of the chosen buff fly into the list of buffs. A buff for the player's body, not for a gun, first lands beside the health bar.
    /// </summary>
    public void SelectBuff(BattleViewActionBrawlChooseBuff buff, Action gunGains)
    {
        var list = BuffNodeList.GetComponent<BrawlBuffList>();
        if (!buff.isForBody)
        {
            list?.SelectBuff(buff, gunGains);
            return;
        }
        FadeIn([HeathBar]);
        var health = HeathBar.GetComponent<BattleSelfHealthBar>()!;
        var brawl = App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo;
        health.GoOnWith(brawl.hp, brawl.hpMax);
        list?.SelectBuff(buff, () => health.Strengthen(buff.addHp), bodyBoostPos.Transform);
    }

    public void AddBuffIcon(BattleBuffId id) => m_BuffBar.Add(id);

    public void RemoveBuffIcon(BattleBuffId id) => m_BuffBar.Remove(id);

    public void EnemyStatusFloatTip(BattleBuffId id) => m_EnemyBuffTip?.ShowTip(id);

    /// <summary>The box of the first tip about the opponent, in world coordinates. The other tips hang below it.</summary>
    public (Vector3 Low, Vector3 High) EnemyTips => Box(m_EnemyBuffTip!.Rect);

    public int EnemyTipCount => m_EnemyBuffTip!.Count;

    public void PlaceEnemyTips(Vector3 middle, float strength)
    {
        m_EnemyBuffTip!.Object.GetOrAddComponent<CanvasGroup>().Alpha = strength;
        m_EnemyBuffTip.Transform.Position = middle;
    }

    /// <summary>Hides the tips at once, until they are placed again. Called when the opponent has been hit for the last time.</summary>
    public void HideEnemyTips() => m_EnemyBuffTip?.Object.GetOrAddComponent<CanvasGroup>().Alpha = 0;

    /// <summary>The box of what always stands at the screen's top, in world coordinates: the clock, or the progress bar below it.</summary>
    public (Vector3 Low, Vector3 High) Top => Box((m_ProgressBar.ActiveSelf ? m_ProgressBar : GoalTime).Rect);

    public Vector3 TopEdge => Top.Low;

    /// <summary>The box of the network read-out, in world coordinates.</summary>
    public (Vector3 Low, Vector3 High) Corner => Box(m_NetworkIcon.Transform.Parent!.Object.Rect);

    /// <summary>The boxes of the icons of the player's drones, in world coordinates. They cover part of the street.</summary>
    public IEnumerable<(Vector3 Low, Vector3 High)> DroneBoxes =>
        m_Drones.Where(static drone => drone.Object.ActiveInHierarchy).Select(static drone => Box(drone.Rect));

    /// <summary>The group that holds the icons of the player's drones. It becomes faint while the opponent stands behind it.</summary>
    public CanvasGroup m_DroneStrip = null!;

    public (Vector3 Low, Vector3 High) DroneStrip => Box((UiRect)m_DroneStrip.Transform);

    static (Vector3 Low, Vector3 High) Box(UiRect rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return (corners[0], corners[2]);
    }

    protected override void Update() => RefreshNetwork();
}
