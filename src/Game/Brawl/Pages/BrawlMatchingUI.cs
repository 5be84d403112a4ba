using System.Globalization;
using System.Net;

/// <summary>Looks for the round's opponent: heads flip by in his place until he is found.</summary>
public sealed class BrawlMatchingUI : BaseUI
{
    const int OpponentSlot = 1, MovesLayer = 1;
    const float m_UpdateOppoHeadInterval = 0.1f, WaitingAfter = 3;

    /// <summary>Whoever hasn't been found by then is still in his own fight, or chooses.</summary>
    const float OthersAfter = 5;
    const string HeadEvent = "OnMatchIdleHead";

    public MultipleTextLabel m_TxtMatch = null!;
    public Label m_TxtEnemyName = null!;
    public List<Image> m_ImgHeads = null!;

    string[] m_CurrentHeadSids = [];
    int m_UpdateOppoHeadTimer = -1;

    /// <summary>He may be found while the page still opens: he appears when it has, and once.</summary>
    bool m_IsOpen, m_IsFound;

    static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();
    static List<int> Room => Brawl.GetBrawlInfo.ServerInfo.memberAvatars ?? [];

    protected override void OnEnable()
    {
        m_IsOpen = m_IsFound = false;
        this.Hear(m_QoAnimator!, OnAnimationEvent);
        this.Hear("Brawl:ModelStateUpdate", OnBrawlStateUpdate);
    }

    protected override void OnDisable() => UnScheduleUpdateOppoHead();

    protected override Promise WillOpen(object?[] param)
    {
        m_CurrentHeadSids = [.. m_ImgHeads.Select(static _ => "")];
        for (int slot = 0; slot < m_ImgHeads.Count; slot++)
        {
            m_ImgHeads[slot].Transform.Parent!.Object.SetActive(slot == OpponentSlot || Room.Count > 1);   // the last one left stands alone
            RollHead(slot);
        }
        m_TxtEnemyName.Text = "";
        m_TxtMatch.SetText(App.LocalizeManager.GetText("fight_again_match"));
        return AwaitPlayAnimation("BrawlMatchUIOpen");
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        m_IsOpen = true;
        m_IsFound |= Brawl.GetFightAiInfo.ServerInfo != null;
        if (m_IsFound)
        {
            m_QoAnimator!.Play("BrawlMatchUISuccess", MovesLayer);
            return;
        }
        m_QoAnimator!.Play("BrawlMatchUIIdle", MovesLayer);
        ScheduleUpdateOppoHead();
        this.After(OthersAfter, () =>
        {
            if (m_UpdateOppoHeadTimer != -1) m_TxtMatch.SetText(App.LocalizeManager.GetText("brawl_match_others"));
        });
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("BrawlMatchUIClose");

    void OnBrawlStateUpdate(object?[] args)
    {
        if (args[0] is not BrawlModel.State.MatchSuccess) return;
        UnScheduleUpdateOppoHead();
        if (m_IsOpen && !m_IsFound) m_QoAnimator!.Play("BrawlMatchUISuccess", MovesLayer);
        m_IsFound = true;
        App.TimeManager.OnceRealTimer(WaitingAfter, () => m_TxtMatch.SetText(App.LocalizeManager.GetText("fight_loading_waiting")));
    }

    void OnAnimationEvent(string name)
    {
        if (name == "OnMatchSuccessHead") ShowOpponent();
        else if (name.StartsWith(HeadEvent, StringComparison.Ordinal)) RollHead(name[^1] - '0');
    }

    void ShowOpponent()
    {
        var match = Brawl.GetFightMatchInfo.ServerInfo;
        m_TxtEnemyName.Text = WebUtility.UrlDecode(match.enemyNickname);
        m_ImgHeads[OpponentSlot].SetHead(match.enemyAvatar);
        m_TxtMatch.SetText(App.LocalizeManager.GetText("fight_match_success"));
    }

    /// <summary>Somebody who is still in; never the same head twice in a row, nor on both sides, nor anywhere else while there are enough.</summary>
    void RollHead(int slot)
    {
        var room = Room;
        var left = App.GameConfigManager.GetConfigObjList<TblAvatar>()
            .Where(head => room.Contains(int.Parse(head.serverId, CultureInfo.InvariantCulture))).ToList();
        if (left.Count > m_ImgHeads.Count) left.RemoveAll(head => m_CurrentHeadSids.Contains(head.serverId));
        else if (slot != OpponentSlot && left.Count > 1) left.RemoveAll(head => head.serverId == m_CurrentHeadSids[^(slot + 1)]);
        IEnumerator<TblAvatar> heads = left.GetEnumerator();
        if (!QORandom.RandomDistribute(ref heads, head => head.serverId == m_CurrentHeadSids[slot] ? 0 : head.brawlJoinWeight)) return;
        m_CurrentHeadSids[slot] = heads.Current.serverId;
        m_ImgHeads[slot].SetHead(int.Parse(heads.Current.serverId, CultureInfo.InvariantCulture));
    }

    void UpdateOppoHead() => RollHead(OpponentSlot);

    void ScheduleUpdateOppoHead()
    {
        if (m_UpdateOppoHeadTimer == -1)
            m_UpdateOppoHeadTimer = App.TimeManager.AddTimer(0, UpdateOppoHead, 0, m_UpdateOppoHeadInterval);
    }

    void UnScheduleUpdateOppoHead()
    {
        if (m_UpdateOppoHeadTimer != -1) App.TimeManager.Remove(m_UpdateOppoHeadTimer);
        m_UpdateOppoHeadTimer = -1;
    }
}
