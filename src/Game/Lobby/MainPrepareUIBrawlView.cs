using System.Globalization;
using QoCore.Dc;

/// <summary>A brawl's room while players join: one portrait appears after another, with the time until the start.</summary>
public sealed class MainPrepareUIBrawlView : Component
{
    const int HeadsInRow = 8, StepMilliseconds = 50, RushMilliseconds = 1199;
    const float StartTime = 0.5f;

    public MultipleTextLabel m_TxtJoinCount = null!, m_TxtStartTime = null!;

    /// <summary>The first portrait; the others are its copies.</summary>
    public MainPrepareUIBrawlHead m_HeadCell = null!;
    public List<Transform> m_HeadRows = null!;

    readonly List<MainPrepareUIBrawlHead> m_Heads = [];
    int m_JoinCountMax, m_InitJoinCount, m_CurrentJoinCount, m_TargetJoinCount;
    long m_NextUpdateJoinCountTime, m_StartTime;
    bool m_ReceiveJoinContinue, m_IsJoinStartPlayed;

    static ServerBrawlInfo Info => App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo;
    static long Now => App.TimeManager.HttpSerMilliTimeStamp;

    public void PreJoinStart()
    {
        Reset();
        m_JoinCountMax = ConfigConst.GetBrawlConfig().brawlMatchNum;
        m_HeadCell.Object.SetActive(false);
        foreach (var head in m_Heads) head.Object.SetActive(false);
        ShowCount(1);
        m_TxtStartTime.SetText("");
        App.EventManager.Fire("Brawl:RoomOpened");
    }

    public void Reset()
    {
        m_ReceiveJoinContinue = m_IsJoinStartPlayed = false;
        m_InitJoinCount = m_CurrentJoinCount = 0;
    }

    /// <summary>Shows the player's own portrait and the empty places. Called by the page's animation.</summary>
    public void JoinStart()
    {
        if (m_Heads.Count == 0) m_Heads.Add(m_HeadCell);
        while (m_Heads.Count < m_JoinCountMax)
            m_Heads.Add(SceneObject.Instantiate(m_HeadCell.Object,
                m_HeadRows[m_Heads.Count / HeadsInRow]).GetComponent<MainPrepareUIBrawlHead>()!);
        for (int i = 0; i < m_Heads.Count; i++)
        {
            m_Heads[i].Object.SetActive(true);
            m_Heads[i].SetSelfHead(i == 0);
            m_Heads[i].AvatarIn(i == 0 ? App.GameDataManager.GetInfo<UserInfo>().ServerInfo.avatar : MainPrepareUIBrawlHead.EmptyAvataSid);
        }
        this.After(StartTime, () =>
        {
            m_IsJoinStartPlayed = true;
            if (m_ReceiveJoinContinue) JoinContinue();
        });
    }

    public void JoinContinue()
    {
        m_ReceiveJoinContinue = true;
        if (!m_IsJoinStartPlayed) return;
        m_JoinCountMax = Info.memberMax;
        m_StartTime = Info.statusEnd;
        SendStrangersAway();
        if (m_InitJoinCount != 0) return;
        int count = GetJoinCountByPastTime();
        var first = ConfigConst.GetBrawlConfig().brawlStartAiNum;
        m_InitJoinCount = m_TargetJoinCount = count > 1 ? count : Chance.Range(first[0], first[1] + 1);
        m_CurrentJoinCount = 1;
    }

    static int GetJoinCountByPastTime()
    {
        float total = Info.startTime - Info.createTime, past = Now - Info.createTime;
        return (int)MathF.Ceiling(MathF.Min(total, past) / total * Info.memberMax);
    }

    public void UpdateView()
    {
        if (!m_ReceiveJoinContinue || !m_IsJoinStartPlayed) return;
        RefreshStartTime();
        if (Now > m_NextUpdateJoinCountTime)
        {
            m_NextUpdateJoinCountTime = Now + StepMilliseconds;
            Step();
            if (Info.startTime - Now <= RushMilliseconds) m_TargetJoinCount = m_JoinCountMax;
            else Drift(GetJoinCountByPastTime(), Chance.Range(1, 100));
        }
        ShowCount(m_CurrentJoinCount = Math.Clamp(m_CurrentJoinCount, 1, m_JoinCountMax));
    }

    void Step()
    {
        if (m_CurrentJoinCount < m_TargetJoinCount)
        {
            m_CurrentJoinCount++;
            AddHeadJoin();
        }
        else if (m_CurrentJoinCount > m_TargetJoinCount)
        {
            m_CurrentJoinCount--;
            SetHeadExit();
        }
    }

    void SetHeadExit() => Any(head => !head.IsEmpty && !head.IsSelf)?.Exit();

    /// <summary>Changes <see cref="m_TargetJoinCount"/> by chance. Players come and go, but more come.</summary>
    void Drift(int expected, int drawn)
    {
        if (m_TargetJoinCount >= expected)
        {
            if ((float)expected / m_TargetJoinCount * 10 > drawn && m_TargetJoinCount < m_JoinCountMax) m_TargetJoinCount++;
        }
        else if (m_TargetJoinCount >= 1 && drawn <= 4 && m_StartTime > 0) m_TargetJoinCount--;
        else if (drawn < 5 + MathF.Min((1 - (float)m_TargetJoinCount / m_JoinCountMax) * 1.5f, 0.8f) * 100) m_TargetJoinCount++;
    }

    void AddHeadJoin()
    {
        m_TxtJoinCount.PlayState("BrawlJoinTxtLight");
        if (Any(static head => head.IsEmpty) is { } empty && Outside() is { Count: > 0 } faces) empty.JoinWithAvatar(QORandom.RandomFromList(faces));
    }

    /// <summary>The portraits of the brawl's players that aren't shown yet.</summary>
    List<int> Outside()
    {
        var faces = new List<int>(Info.memberAvatars ?? []);
        foreach (var head in m_Heads)
            if (!head.IsSelf) faces.Remove(head.Avatar);
        return faces;
    }

    /// <summary>Removes the portraits of machine players whose places people have taken.</summary>
    void SendStrangersAway()
    {
        foreach (var head in m_Heads)
        {
            if (head.IsEmpty || head.IsSelf || Info.memberAvatars?.Contains(head.Avatar) == true) continue;
            head.Exit();
            m_CurrentJoinCount--;
        }
    }

    MainPrepareUIBrawlHead? Any(Predicate<MainPrepareUIBrawlHead> which) =>
        m_Heads.FindAll(which) is { Count: > 0 } found ? QORandom.RandomFromList(found) : null;

    void RefreshStartTime()
    {
        long seconds = m_StartTime > 0 ? Math.Max(0, (m_StartTime - Now + 999) / 1000) : 0;
        m_TxtStartTime.SetText(seconds > 0 ? App.LocalizeManager.GetText("brawl_matchui_starttime", seconds) : App.LocalizeManager.GetText("brawl_matchui_startnow"));
    }

    void ShowCount(int count) => m_TxtJoinCount.SetText(string.Create(CultureInfo.InvariantCulture, $"{count}/{m_JoinCountMax}"));

    public void JoinSuccess()
    {
        bool isFull = m_CurrentJoinCount == m_JoinCountMax;
        m_TargetJoinCount = m_JoinCountMax;
        m_StartTime = 0;
        RefreshStartTime();
        App.GameHttpManager.BrawlGetDcInfo().Then(_ =>
        {
            App.DCModel.GetDcData<BrawlMatchEndDCData>()!.fillPeople = isFull;
            App.DCModel.Send<BrawlMatchEndDCData>();
        }, static _ => { });
    }
}

/// <summary>A place in the brawl's room, with the portrait of the player who has taken it.</summary>
public sealed class MainPrepareUIBrawlHead : Component
{
    /// <summary>The portrait id of an empty place.</summary>
    public const int EmptyAvataSid = 3800009;

    public Image m_Avatar = null!;

    public int Avatar { get; private set; } = EmptyAvataSid;

    public bool IsEmpty => Avatar == EmptyAvataSid;
    public bool IsSelf { get; private set; }

    public void SetSelfHead(bool isSelf)
    {
        IsSelf = isSelf;
        this.PlayState(isSelf ? "AvatarSelf" : "AvatarOthers", 1);
    }

    public void AvatarIn(int avatarId) => Show(avatarId, IsSelf ? "AvatarIn" : "AvatarOthersIn");

    public void JoinWithAvatar(int avatarId) => Show(avatarId, IsSelf ? "AvatarIn" : "AvatarJoin");

    public void Exit() => Show(EmptyAvataSid, "AvatarOut");

    void Show(int avatarId, string state)
    {
        Avatar = avatarId;
        RefreshAvatar();
        this.PlayState(state);
    }

    void RefreshAvatar() => m_Avatar.SetHead(Avatar);
}
