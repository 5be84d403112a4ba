public enum TransparentCompType { kNone, kProp, kReload, kWeapon }

/// <summary>The buttons of the fight's page: one for each prop slot, reload and dodge.</summary>
public sealed partial class BattleMainUI
{
    public const int ReloadProp = 1000, DodgeProp = 1001;

    /// <summary>The first prop button. All others are copies of it.</summary>
    public BattlePropBtn m_PropBtnClass = null!;

    /// <summary>The places of the prop buttons, in the order of the slots.</summary>
    public List<UiRect> m_PropBtnOffests = [];
    public BattlePropBtn m_ReloadBtn = null!, m_DodgeBtn = null!;
    public BattleReloadClipUI m_ReloadClip = null!;

    readonly List<BattlePropBtn> m_PropBtns = new(4);
    int m_UnlockPropCnt, m_UnlockPropSlotCnt;
    List<BattleProperty?>? m_CarryProps;

    IEnumerable<BattlePropBtn> ShownPropBtns => m_PropBtns.Take(m_UnlockPropSlotCnt);

    public void PropsActive(bool active)
    {
        foreach (var button in ShownPropBtns) button.Object.SetActive(active);
        m_DodgeBtn.Object.SetActive(active);
    }

    public void ReloadActive(bool active) => m_ReloadBtn.Object.SetActive(active);

    /// <summary>Shows how long it takes until the gun can be fired again.</summary>
    public void EnterReload(float seconds) => m_ReloadClip.GoOnWithSeconds(seconds);

    public bool ShowsReload => m_ReloadClip.Object.ActiveSelf;

    public void QuitReload() => m_ReloadClip.Object.SetActive(false);

    public void Refresh() { }
    public void RefreshReloadBtn() { }
    public void RefreshEnemy(BattleTargetView view, BattleElement element) { }
    public void PlayScopeOn(float duration) { }
    public void PlayScopeOff(float duration) { }

    public void TurnReloadIcon() => m_ReloadBtn.GetComponent<BattleReloadBtn>()!.ReloadBullets();

    public void RefreshProp()
    {
        var world = m_WorldView!.World;
        var self = m_WorldView.SelfElemData!;
        var player = world.GetPlayer(self.userId)!;
        m_UnlockPropCnt = player.unlockPropCnt;
        m_UnlockPropSlotCnt = player.unlockPropSlotCnt;
        m_CarryProps = self.carryProps;
        InitPropBtns();
        if (self.nativeProps != null) InitNativePropBtns(self.nativeProps);
    }

    /// <summary>
    /// Makes the prop buttons of a brawl, still hidden, if the game was started between two rounds, so that no fight has made them yet. They only show
    /// what the player carries. The next round gives them their real props.
    /// </summary>
    public void InitPropBtnsBeforeRound()
    {
        if (m_UnlockPropSlotCnt > 0) return;
        var player = FightModel.CreateBrawlPlayerConfig(SideType.S1);
        (m_UnlockPropCnt, m_UnlockPropSlotCnt) = (player.unlockPropCnt, player.unlockPropSlotCnt);
        m_CarryProps = player.carryProps?.ConvertAll(static level =>
            level == null ? null : new BattleProperty { levelConf = level, status = BattlePropStatus.Entering });
        InitPropBtns();
        foreach (var button in ShownPropBtns) button.Object.SetActive(false);
    }

    public void InitPropBtns()
    {
        for (int i = m_UnlockPropSlotCnt; i < m_PropBtns.Count; i++) m_PropBtns[i].Object.SetActive(false);
        while (m_PropBtns.Count < m_UnlockPropSlotCnt)
        {
            var copy = SceneObject.Instantiate(m_PropBtnClass, m_PropBtnClass.Transform.Parent);
            copy.Transform.Position = m_PropBtnOffests[m_PropBtns.Count].Position;
            copy.Transform.LocalScale = Vector3.One;
            m_PropBtns.Add(copy);
        }
        for (int k = 0; k < m_UnlockPropSlotCnt; k++)
        {
            m_PropBtns[k].Object.SetActive(true);
            m_PropBtns[k].Init(m_WorldView!, m_CarryProps?.ElementAtOrDefault(k), k < m_UnlockPropCnt);
            m_PropBtns[k].SetIndex(k);
        }
    }

    public void InitNativePropBtns(IReadOnlyDictionary<int, BattleProperty> nativeProps)
    {
        m_ReloadBtn.Init(m_WorldView!, nativeProps[ReloadProp], true);
        m_DodgeBtn.Init(m_WorldView!, nativeProps[DodgeProp], true);
    }

    public void UpdatePropBtns()
    {
        foreach (var button in m_PropBtns) button.UpdateStatus();
        m_DodgeBtn.UpdateStatus();
        m_ReloadBtn.UpdateStatus();
    }

    public void TellReadyProps()
    {
        foreach (var button in m_PropBtns) button.TellReady();
        m_DodgeBtn.TellReady();
    }

    /// <summary>Opens the prop slot that the player got for winning a round of a brawl.</summary>
    public void UnlockProp(int unlockCnt) => NewlyUnlocked(unlockCnt)?.PlayOpen();

    public BattlePropBtn? NewlyUnlocked(int unlockCnt) =>
        m_UnlockPropCnt < unlockCnt && unlockCnt <= m_UnlockPropSlotCnt ? m_PropBtns[unlockCnt - 1] : null;

    public void TransparentFade(TransparentCompType compType, TransparentType alphaType, bool isAnim)
    {
        if (compType == TransparentCompType.kReload) ShowFaded(m_ReloadBtn, alphaType, isAnim);
        else if (compType == TransparentCompType.kProp)
        {
            // Empty slots aren't shown.
            foreach (var button in ShownPropBtns.Where(button => button.Prop != null)) ShowFaded(button, alphaType, isAnim);
            ShowFaded(m_DodgeBtn, alphaType, isAnim);
            m_ReloadBtn.TransparentFade(alphaType, isAnim);
        }
    }

    /// <summary>Fades a button to this opacity. One that was hidden fades in from nothing.</summary>
    static void ShowFaded(BattlePropBtn button, TransparentType alphaType, bool isAnim)
    {
        if (isAnim && !button.Object.ActiveSelf) button.TransparentFade(TransparentType.kTransparent, false);
        button.Object.SetActive(true);
        button.TransparentFade(alphaType, isAnim);
    }

    public void ShowProps()
    {
        foreach (var button in ShownPropBtns) button.Object.SetActive(true);
    }

    public void ShowReloadBtn()
    {
        m_ReloadBtn.Object.SetActive(true);
        m_ReloadBtn.GetComponent<BattleReloadBtn>()!.ReloadShow();
    }

    public void ChangeProp(string serverId1, string serverId2, Vector3 pos1, Vector3 pos2)
    {
        foreach (var button in m_PropBtns) button.Object.SetActive(true);
    }
}
