using QoCore.Dc;

/// <summary>
/// The page for a new step in the season: its badge, its rewards and the gear that it unlocks. A tap takes the rewards; if there is new gear, the
/// first tap shows that, then the rewards.
/// </summary>
public sealed class ReputationLvUpUI : BaseUI
{
    const string GearPage = Assets.Root + "Prefabs/Main/UI/GetNewPropDetailUI.prefab";

    public ReputationLevelUnlockListItem m_UnlockListItem = null!;
    public SceneObject m_UnlockItemTitle = null!, m_UnlockItemSlots = null!;
    public RankIconParent rankIconParent = null!;
    public List<ReputationRankRewardItem> rewardItems = [];

    /// <summary>The badge of the step before the new one.</summary>
    public RankIconParent m_Before = null!;

    /// <summary>One mark for each step of the badge, from the first.</summary>
    public List<Animator> m_Steps = [];

    /// <summary>The first are shown for a new badge, the others for a new step of the same badge.</summary>
    public List<SceneObject> m_NewBadge = [], m_NewStep = [];

    /// <summary>
    /// The two views of the page: the badge with everything about the new step, and the rewards alone, which follow after the new gear was shown.
    /// </summary>
    public SceneObject m_News = null!, m_Yours = null!;
    public List<ReputationRankRewardItem> m_YourItems = [];

    /// <summary>The rewards below the badge. Hidden when new gear stands there, because the rewards then get a view of their own.</summary>
    public SceneObject m_Prizes = null!;

    /// <summary>The hint to tap and the button that takes the rewards. One of them is shown, depending on what the next tap does.</summary>
    public SceneObject m_Tap = null!, m_TakeBtn = null!;

    List<TblPrestigeLevel>? m_ToClaimLevels;
    TblPrestigeLevel? m_PrestigeLevel;
    BTNode? m_Tree;
    bool m_GearShowed;
    int m_Reached;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_ToClaimLevels = App.GameDataManager.GetInfo<PrestigeInfo>().GetCanClaimLevelRewards();
        m_GearShowed = false;
        UpdateUI();
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("FinalRankingUI_open");

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        App.DCModel.CreateDcData<ReputationFameLvUpDCData>();
        App.DCModel.Send<ReputationFameLvUpDCData>();
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("FinalRankingUI_close");

    protected override void DidClose(object?[] param)
    {
        m_ToClaimLevels = null;
        base.DidClose(param);
    }

    public void UpdateUI()
    {
        // This isn't always the player's current step, because he may have reached it in a season that is over.
        m_PrestigeLevel = m_ToClaimLevels?[^1]
            ?? App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(App.GameDataManager.GetInfo<PrestigeInfo>().GetDanGrading());
        if (m_PrestigeLevel != null) ShowBadge(m_PrestigeLevel);
        bool unlocks = m_PrestigeLevel?.HasUnlockGears() ?? false;
        if (unlocks) m_UnlockListItem.SetData(m_PrestigeLevel!);
        m_UnlockItemTitle.SetActive(unlocks);
        m_UnlockItemSlots.SetActive(unlocks);
        m_Prizes.SetActive(!unlocks);
        foreach (var slots in new[] { rewardItems, m_YourItems })
            ReputationRankRewardItem.Fill(slots, m_PrestigeLevel?.HasFirstLevelReward() is true ? m_PrestigeLevel.firstlevelReward : []);
        Show(isBadge: true, takesNext: !unlocks);
    }

    void ShowBadge(TblPrestigeLevel step)
    {
        rankIconParent.SetData(step.serverId, true, false, -1);
        var all = App.GameConfigManager.GetConfigObjList<TblPrestigeLevel>();
        var before = all.LastOrDefault(other => other.starsMax < step.starsMin) ?? step;
        m_Before.SetData(before.serverId, false, false, -1);
        m_NewBadge.ForEach(part => part.SetActive(before.level != step.level));
        m_NewStep.ForEach(part => part.SetActive(before.level == step.level));
        int count = all.Count(other => other.level == step.level);
        m_Reached = step.medal - 1;
        for (int i = 0; i < m_Steps.Count; i++)
        {
            m_Steps[i].Object.SetActive(count > 1 && i < count);
            m_Steps[i].Play(i < m_Reached ? "Reached" : "Ahead");
        }
    }

    /// <summary>Lights up the mark of the step that the player has reached. Called by the opening animation.</summary>
    public void ReachStep() => m_Steps.ElementAtOrDefault(m_Reached)?.Play("Reach");

    void Show(bool isBadge, bool takesNext)
    {
        m_News.SetActive(isBadge);
        m_Yours.SetActive(!isBadge);
        m_Tap.SetActive(!takesNext);
        m_TakeBtn.SetActive(takesNext);
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name is "ScreenBtn" or "TakeBtn") OnClickScreenBtn();
    }

    public void OnClickScreenBtn()
    {
        if (m_Tree == null && !m_GearShowed && (m_PrestigeLevel?.HasUnlockGears() ?? false)) ShowGears(m_PrestigeLevel.unlocksGears);
        else GetRewardItems();
    }

    /// <summary>Shows a page for each new piece of gear, one after the other. The first skill and the first drone among them are explained.</summary>
    void ShowGears(List<int> gears)
    {
        LogUtil.Instance?.Log("OnClickScreenBtn HasUnlockGears 000");
        m_Tree = new BTSequence();
        App.ObjectPool.CreateBatch<BTActShowAndHideUI>(gears.Count);
        int skills = 0, drones = 0;
        foreach (int gear in gears)
        {
            int type = (int)App.GameConfigManager.GetConfigValue<TblPropertyData>(gear)!.type;
            if (type == 4) skills++;
            else if (type == 5) drones++;
            var step = App.ObjectPool.Create<BTActShowAndHideUI>();
            step.InitData("GetNewPropDetailUI", GearPage, [gear, skills == 1 || drones == 1]);
            LogUtil.Instance?.Log("OnClickScreenBtn HasUnlockGears 111");
            m_Tree.AddNode(step);
        }
        m_GearShowed = true;
        m_QoAnimator!.Play("MakeRoom");   // hides this page, which would otherwise be seen between two pages about gear
    }

    protected override void Update()
    {
        if (m_Tree == null || m_Tree.Execute([]) != NodeResultType.kSuccess) return;
        m_Tree.ClearNode(App.ObjectPool.Destroy);
        m_Tree = null;
        Show(isBadge: false, takesNext: true);
        m_QoAnimator!.Play("Yours");
    }

    /// <summary>
    /// Takes all rewards of steps that the player hasn't taken yet. Requests are sent one after the other, so the answer to the last one means that
    /// all have been taken.
    /// </summary>
    public void GetRewardItems()
    {
        if (m_ToClaimLevels == null)
        {
            SeasonPage.Close("FinalRankingLvUpUI");
            return;
        }
        foreach (var level in m_ToClaimLevels.SkipLast(1)) Claim(level);
        // The rewards start from the message layer, because this page closes at once, and nothing flies from a hidden object.
        Claim(m_ToClaimLevels[^1]).Then(_ => App.GameUIManager.HarvestGain((UiRect)App.GameUIManager.MessageLayer, null))
            .Finally(() => SeasonPage.Close("FinalRankingLvUpUI"));
    }

    static Promise<JsonMap> Claim(TblPrestigeLevel level) => App.GameHttpManager.PrestigeGainFirstLevelReward(SeasonPage.Number(level.serverId));
}

/// <summary>Shows the gear that a step unlocks.</summary>
public sealed class ReputationLevelUnlockListItem : Component
{
    public ReputationRankRewardIcon m_UnlockItemClass = null!;
    public SceneObject m_UnlockTitle = null!;

    RowPool<ReputationRankRewardIcon>? m_SlotItems;

    public void SetData(TblPrestigeLevel data)
    {
        (m_SlotItems ??= new(m_UnlockItemClass)).Clear();
        m_UnlockTitle.SetActive(true);
        foreach (int gear in data.unlocksGears) m_SlotItems.Next().SetData(SeasonPage.Text(gear), 1);
    }
}

/// <summary>A reward with its count; wide pictures are made smaller.</summary>
public sealed class ReputationRankRewardItem : Component
{
    public Image m_RewardIcon = null!;
    public Label m_NumTxt = null!;
    public float m_WidthStandard = 84;

    /// <summary>True where the reward is shown much enlarged and needs the large picture.</summary>
    public bool m_FromNear;

    public void SetData(string serverId, int count)
    {
        int id = SeasonPage.Number(serverId);
        m_RewardIcon.SetPicture(m_FromNear ? GameEnum.GetItemIconPathXL(id) : GameEnum.GetItemIconPathS(id), nativeSize: true);
        float width = m_RewardIcon.Sprite?.Size.X ?? 0;
        m_RewardIcon.Transform.LocalScale = new(width > m_WidthStandard ? m_WidthStandard / width : 1);
        m_NumTxt.Text = count > 1 ? "X" + SeasonPage.Text(count) : "";
    }

    /// <summary>Shows each reward in a slot of its own and hides the unused slots.</summary>
    public static void Fill(List<ReputationRankRewardItem> slots, OrderedDictionary<string, int> rewards)
    {
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].Object.SetActive(i < rewards.Count);
            if (i < rewards.Count) slots[i].SetData(rewards.GetAt(i).Key, rewards.GetAt(i).Value);
        }
    }
}
