/// <summary>A leaderboard, of this season or the last.</summary>
public sealed class ReputationRankList : Component
{
    public RecyclingScrollView m_ScrollViewList = null!;

    List<PrestigeRank>? m_ListData;

    protected override void OnEnable()
    {
        m_ListData ??= [];
        m_ScrollViewList.Count = ItemCountFunc;
        m_ScrollViewList.Fill = UpdateFunc;
    }

    public void SetData(List<PrestigeRank>? list)
    {
        LogUtil.Instance?.Log("UpdateFunc SetData:", list?.Count ?? 0);
        m_ListData = list;
        m_ScrollViewList.Object.SetActive(list is { Count: > 0 });
        if (list is { Count: > 0 }) m_ScrollViewList.Reload(toStart: true);
    }

    public int ItemCountFunc() => m_ListData?.Count ?? 0;

    public void UpdateFunc(int index, SceneObject item)
    {
        item.SetActive(m_ListData != null);
        if (m_ListData == null) LogUtil.Instance?.Log("UpdateFunc m_ListData is null");
        else if (index < m_ListData.Count) item.GetComponent<ReputationRankItem>()!.SetData(m_ListData[index], index + 1);
    }
}

/// <summary>The player's own row, which stays below the leaderboard.</summary>
public sealed class SelfReputationRankItem : Component
{
    public ReputationRankItem m_SelfRankItem = null!;

    public void SetData(List<PrestigeRank>? list)
    {
        long uid = App.ModelManager.GetModel<PlatUserModel>().Uid;
        int index = list?.FindLastIndex(row => row.uid == uid) ?? -1;
        if (index >= 0) m_SelfRankItem.SetData(list![index], index + 1);
        else m_SelfRankItem.SetData(Unranked(uid), -1);
    }

    /// <summary>Makes the row of a player who isn't on the leaderboard. It has his strength in fights only if he is on the top level.</summary>
    static PrestigeRank Unranked(long uid)
    {
        var user = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
        bool isTop = App.GameDataManager.GetInfo<PrestigeInfo>().GetDanGrading() is { Length: > 0 } level
            && App.GameConfigExt.IsMaxPrestigeLevel(level);
        int power = isTop ? App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.power : -1;
        return new() { uid = uid, name = user.nickname, avatar = user.avatar, rankChange = -1, power = power };
    }
}
