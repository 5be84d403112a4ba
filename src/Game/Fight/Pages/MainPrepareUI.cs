using System.Globalization;

/// <summary>
/// The page on which the player chooses gun and skills, and then starts the fight with "Fire". The lobby opens it before the shooting range.
/// </summary>
public sealed class MainPrepareUI : FightEntryUI
{
    const float TipChangeTime = 0.3f;

    public Label m_DuelTitleTxt = null!;

    /// <summary>"1V1" for a duel. For a brawl the second number is that of all opponents.</summary>
    public MultipleTextLabel m_DuelTxt = null!;
    public AlterableImage m_RewardImage = null!;
    public BattlePrepareChooseGun m_ChooseGun = null!;

    /// <summary>One list of skills for each place in the player's set.</summary>
    public BattlePrepareChooseProp[] m_ChooseProps = [];
    public Label m_SafeAreaTipsContent = null!;
    public QOButton m_SafeAreaTipsChangeTipBtn = null!;

    /// <summary>Shows the task at the shooting range: how many hats to get back, and in which time.</summary>
    public SceneObject m_RangeTask = null!;
    public Label m_RangeHats = null!, m_RangeTime = null!;

    bool m_IsChoosing;

    protected override Promise WillOpen(object?[] param)
    {
        base.WillOpen(param);
        ShowMode();
        ShowRangeTask();
        SetChoosing(false);
        m_ChooseGun.ChoosingSid = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.weaponId.ToString(CultureInfo.InvariantCulture);
        m_ChooseGun.OnToggleChooseCallback = OnToggleChooseGun;
        m_ChooseGun.SetChoosing(false);
        foreach (var picker in m_ChooseProps) Prepare(picker);
        ShowFirstTip();
        return AwaitPlayAnimation("PrepareUIOpen");
    }

    void ShowMode()
    {
        bool brawl = m_BattleType == BattleType.kBrawl, rewarded = IsDuel || brawl;
        m_RewardImage.Object.SetActive(rewarded);
        if (!rewarded) return;
        int others = brawl ? ConfigConst.GetBrawlConfig().brawlMatchNum - 1 : 1;
        m_DuelTxt.SetText("1V" + others.ToString(CultureInfo.InvariantCulture));
        m_DuelTitleTxt.SetKey(brawl ? "brawl_prepareUI_mode" : "MainPrepareUI_Duel");
        m_RewardImage.Alter(brawl ? 1 : 0);
    }

    void ShowRangeTask()
    {
        m_RangeTask.SetActive(m_BattleType == BattleType.kPvE);
        if (!m_RangeTask.ActiveSelf) return;
        App.EventManager.Fire("MainUI:RangeOpened");
        if (BattleMiddlePvE.LoadStage().GetSettlement() is not { collection: { } wanted } end) return;
        m_RangeHats.SetKey("ui_range_hats_wanted", wanted.collections.Sum(goods => goods.Count));
        m_RangeTime.SetKey("ui_range_time_given", end.time);
    }

    /// <summary>
    /// Shows the list of skills only at the shooting range, where skills can be tried out, and only for places that the player has unlocked.
    /// </summary>
    void Prepare(BattlePrepareChooseProp picker)
    {
        bool open = m_BattleType == BattleType.kPvE && picker.PropIndex < App.ModelManager.GetModel<GearModel>().UnlockSkillSlotNum();
        picker.SetActive(open);
        if (!open) return;
        var range = App.ModelManager.GetModel<PvEModel>();
        picker.SetBattleType(m_BattleType);
        picker.ChoosingSid = range.PropAt(picker.PropIndex);
        picker.OnChooseOnePropCallback = chosen => range.ChooseProp(chosen.PropIndex, chosen.ChoosingSid);
        picker.OnToggleChooseCallback = OnToggleChooseProp;
        picker.SetChoosing(false);
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        App.ModelManager.GetModel<TaskModel>().NeedNoticeTasks.Clear();
    }

    protected override string FoundState => "MatchingToFight";

    protected override void OnClick(Button button)
    {
        switch (button.Object.Name)
        {
            case "BtnFire": ChangeTip(); break;
            case "BtnCloseChoosing" when m_IsChoosing: CloseChoosing(); break;
            case "ChangeTipBtn": TurnTip(ChangeTip); break;
        }
        base.OnClick(button);
    }

    /// <summary>
    /// Called when the list of guns is to open or close. The server is told the chosen gun only when the fight begins or the player leaves the page.
    /// </summary>
    void OnToggleChooseGun(bool changed, BattlePrepareChooseGun picker)
    {
        if (changed)
        {
            App.ModelManager.GetModel<UserModel>().ChooseWeapon(int.Parse(picker.ChoosingSid, CultureInfo.InvariantCulture));
            TurnTip(() => ShowTip("ui_range_gun"));
        }
        if (picker.IsChoosing)
        {
            CloseChoosing();
            return;
        }
        foreach (var prop in m_ChooseProps) prop.EnterOut();
        picker.SetChoosing(true);
        SetChoosing(true);
    }

    void OnToggleChooseProp(bool changed, BattlePrepareChooseProp picker)
    {
        bool opens = !picker.IsChoosing && !m_ChooseGun.IsChoosing;   // the open list of guns covers the skills, so this was a tap beside that list
        CloseChoosing();
        if (!opens) return;
        picker.SetChoosing(true);
        // The chosen gun disappears, because the names of the skills take its place.
        m_ChooseGun.m_ChooseList.Object.SetActive(false);
        m_ChooseGun.m_Bg.Object.SetActive(false);
        SetChoosing(true);
    }

    void CloseChoosing()
    {
        SetChoosing(false);
        m_ChooseGun.m_ChooseList.Object.SetActive(true);
        m_ChooseGun.SetDarken(false);
        if (m_ChooseGun.IsChoosing) m_ChooseGun.SetChoosing(false);
        foreach (var prop in m_ChooseProps)
        {
            if (prop.IsChoosing) prop.SetChoosing(false);
            else prop.EnterDefault();
        }
    }

    /// <summary>While a list is open, a tap beside it closes it.</summary>
    void SetChoosing(bool choosing)
    {
        m_IsChoosing = choosing;
        m_CloseChoosing.SetActive(choosing);
    }

    void TurnTip(Action next)
    {
        m_SafeAreaTipsChangeTipBtn.Interactable = false;
        m_SafeAreaTipsContent.PlayState("Change");
        this.After(TipChangeTime, next);
    }

    /// <summary>Shows the tip with which the page opens. At the shooting range it's about the targets there.</summary>
    void ShowFirstTip()
    {
        if (m_BattleType == BattleType.kPvE && ConfigConst.GetCommonConfig().rangeTips is [var first, var last]) ShowTip(first, last);
        else ChangeTip();
    }

    void ChangeTip()
    {
        var common = ConfigConst.GetCommonConfig();
        ShowTip(1, m_BattleType == BattleType.kBrawl ? common.brawlJoinTipsAmount : common.loadingTipsAmount);
    }

    void ShowTip(int first, int last)
    {
        string key = m_BattleType == BattleType.kBrawl ? "brawl_loadingTips_text" : "loadingTips_text";
        ShowTip(key + UnseededRandom.Range(first, last + 1).ToString(CultureInfo.InvariantCulture));
    }

    void ShowTip(string key)
    {
        m_SafeAreaTipsChangeTipBtn.Interactable = true;
        m_SafeAreaTipsContent.SetKey(key);
    }

    protected override void Leave()
    {
        App.GameUIManager.PopPage(FightPages.Prepare);
        App.EventManager.Fire("MainUI:BackToMain");
    }

    /// <summary>Returns to the choice of guns, where "Fire" can be pressed again.</summary>
    protected override void CancelMatching() => m_QoAnimator!.Play("MatchingToPrepare");
}
