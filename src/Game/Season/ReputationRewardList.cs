/// <summary>A row of three tasks over a bar that grows with the number of finished ones.</summary>
public sealed class ReputationRewardList : Component
{
    /// <summary>The widths of the bar's fill, by the number of finished tasks.</summary>
    static readonly float[] s_widths = [0, 120, 300, 472.4f];

    /// <summary>The width of the light end of the bar's fill. When all tasks are done, the fill has no such end.</summary>
    const float FrameEnd = 25;

    public List<SceneObject> m_RewardItems = [];
    public UiRect m_Progress = null!;
    public Image m_ProgressFr = null!;
    public ReputationTaskType m_TaskType;

    List<TblPrestigeTask> m_List = [];

    public void SetData(List<TblPrestigeTask> list)
    {
        if (list.Count != m_RewardItems.Count) LogUtil.Error("reputation task count error! please check config");
        m_List = list;
        int done = 0;
        for (int i = 0; i < m_RewardItems.Count; i++)
        {
            m_RewardItems[i].SetActive(i < list.Count);
            if (i >= list.Count) continue;
            var item = m_RewardItems[i].GetComponent<ReputationRewardItem>()!;
            item.SetData(list[i], i + 1);
            if (item.PretigeTaskState != PretigeTaskState.kUnFinish) done++;
        }
        UpdateProgress(done);
    }

    public void UpdateProgress(int finishCount)
    {
        bool all = finishCount == s_widths.Length - 1;
        float width = s_widths[finishCount];
        // The bar of the season's tasks also shows how far the player has come with the next task.
        if (m_TaskType == ReputationTaskType.kSeason && !all && finishCount < m_List.Count)
        {
            float from = finishCount == 0 ? 0 : m_List[finishCount - 1].target, to = m_List[finishCount].target;
            int fights = App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.taskPvpCnt;
            width += (s_widths[finishCount + 1] - width) * (fights - from) / (to - from);
        }
        m_Progress.SetWidth(width);
        m_ProgressFr.Rect.SetWidth(all ? width : width - FrameEnd);
    }
}
