using QoCore.Dc;

/// <summary>One task of the season with its reward: not earned yet, ready to be taken, or taken.</summary>
public sealed class ReputationRewardItem : Component
{
    const float TakenAlpha = 120 / 255f;

    public Image m_RewardIcon = null!;
    public SceneObject m_Check = null!;

    /// <summary>The word that asks the player to take the reward. The whole slot is the button.</summary>
    public SceneObject m_Take = null!;
    public Label m_Amount = null!, m_TaskText = null!;

    /// <summary>
    /// Tells how far the player has come with the task, for example "2/3". Empty when the reward can be taken, because <see cref="m_Take"/> stands
    /// there.
    /// </summary>
    public Label m_Count = null!;

    /// <summary>The usual background, and the one for a reward that can be taken.</summary>
    public List<Sprite> m_BgList = [];
    public Image m_Bg = null!;

    QOButton? m_Button;
    TblPrestigeTask m_TblPrestigeTask = null!;
    int m_Index = 1;
    SceneObject? m_FxEffectObj, m_RewardItemFx_receive;

    public PretigeTaskState PretigeTaskState { get; private set; }

    protected override void OnEnable()
    {
        m_Button = GetComponent<QOButton>();
        if (m_Button != null) this.Hear(m_Button.Click, OnClick);
    }

    protected override void OnDisable()
    {
        SceneObject.Destroy(m_FxEffectObj);
        SceneObject.Destroy(m_RewardItemFx_receive);
        m_FxEffectObj = m_RewardItemFx_receive = null;
    }

    /// <param name="index">The task's place in its row, from 1.</param>
    public void SetData(TblPrestigeTask taskData, int index)
    {
        (m_TblPrestigeTask, m_Index) = (taskData, index);
        UpdateUI();
    }

    public void UpdateUI()
    {
        PretigeTaskState = App.ModelManager.GetModel<ReputationModel>().GetTaskState(m_TblPrestigeTask.serverId);
        bool taken = PretigeTaskState == PretigeTaskState.kAlreadyReceived, ready = PretigeTaskState == PretigeTaskState.kUnclaimed;
        if (m_Button != null) m_Button.Interactable = !taken;
        m_Check.SetActive(taken);
        m_Take.SetActive(ready);
        int target = m_TblPrestigeTask.target;
        int come = Math.Min(App.ModelManager.GetModel<ReputationModel>().Counter(m_TblPrestigeTask), target);
        m_Count.Text = ready ? "" : $"{SeasonPage.Text(come)}/{SeasonPage.Text(target)}";
        m_Bg.Sprite = m_BgList[ready ? 1 : 0];
        m_RewardIcon.Color = m_RewardIcon.Color with { A = taken ? TakenAlpha : 1 };
        if (ready) Glow();
        else
        {
            m_FxEffectObj?.SetActive(false);
            this.PlayState("Default");   // stops the icon, which moves while the reward can be taken
        }
        var reward = m_TblPrestigeTask.rewardContent.FirstOrDefault(KeyValuePair.Create("0", 0));
        m_RewardIcon.SetPicture(GameEnum.GetItemIconPathS(SeasonPage.Number(reward.Key)));
        m_Amount.Text = reward.Value > 1 && !taken ? "x" + SeasonPage.Text(reward.Value) : "";
        string? text = m_TblPrestigeTask.taskType switch
        {
            ReputationTaskType.kSeason => "reputation_reward_season_task",
            ReputationTaskType.kDaily => "reputation_reward_daily_task_" + SeasonPage.Text(m_Index),
            _ => null,
        };
        if (text != null) m_TaskText.SetKey(text, m_TblPrestigeTask.target);
    }

    void Glow()
    {
        this.PlayState("ReputationRankUI_Sw_kuang_Available");
        m_FxEffectObj ??= NewEffect("Fx_effect");
        m_FxEffectObj?.SetActive(true);
        m_Take.Transform.SetAsLastSibling();
    }

    SceneObject? NewEffect(string name)
    {
        var effect = App.GameResManager.GetInstGameObject($"{SeasonPage.Folder}{name}.prefab");
        effect?.Transform.SetParent(Transform, keepWorld: false);
        return effect;
    }

    public void OnClick()
    {
        if (PretigeTaskState == PretigeTaskState.kUnFinish)
            App.GameUIManager.ShowToast(App.LocalizeManager.GetText("reputation_reward_task_notfinish"), atTop: true);
        if (PretigeTaskState != PretigeTaskState.kUnclaimed) return;
        if (m_RewardItemFx_receive == null) m_RewardItemFx_receive = NewEffect("Fx_receive");
        else m_RewardItemFx_receive.GetComponentInChildren<FrameEffect>()?.Play();
        App.GameHttpManager.PrestigeGainTaskReward(SeasonPage.Number(m_TblPrestigeTask.serverId)).Then(_ => ReceiveTask(), _ => { });
    }

    public void ReceiveTask()
    {
        if (!this.Alive()) return;
        App.AudioPlayer.PlaySound("game_claim.ogg");
        App.GameUIManager.HarvestGain(Rect, null);
        // The other tasks can be tapped while the reward flies, so that the player can take the next one. For a box everything is locked.
        App.GameUIManager.ExceptFromTouchMask(m_TblPrestigeTask.rewardContent.Keys.Any(id => GameEnum.GetItemType(id) == ItemClass.TREATURE) ? null
            : Object.GetComponentInParent<ReputationRewardUI>()!.m_Tasks);
        App.GameDataManager.GetInfo<PrestigeInfo>().AwardRecord(m_TblPrestigeTask);
        m_FxEffectObj?.SetActive(false);
        this.PlayState("Default");
        var dc = App.DCModel.CreateDcData<ReputationAcceptTaskDCData>();
        (dc.keyword_type, dc.id) = ((int)m_TblPrestigeTask.taskType, m_TblPrestigeTask.serverId);
        App.DCModel.Send<ReputationAcceptTaskDCData>();
        App.EventManager.Fire("Reputation:TaskAwarded");
    }
}
