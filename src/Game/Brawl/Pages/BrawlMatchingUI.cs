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
            Place(slot).SetActive(slot == OpponentSlot || Room.Count >= m_ImgHeads.Count);   // fewer take turns in the middle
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
        ShowHead(OpponentSlot, match.enemyAvatar.ToString(CultureInfo.InvariantCulture));
        m_TxtMatch.SetText(App.LocalizeManager.GetText("fight_match_success"));
    }

    SceneObject Place(int slot) => m_ImgHeads[slot].Transform.Parent!.Object;

    /// <summary>Somebody who is still in and isn't seen yet. When all are, those at the sides change places with the one in the middle.</summary>
    void RollHead(int slot)
    {
        if (!Place(slot).ActiveSelf) return;
        var room = Room;
        IEnumerator<TblAvatar> unseen = App.GameConfigManager.GetConfigObjList<TblAvatar>()
            .Where(head => room.Contains(int.Parse(head.serverId, CultureInfo.InvariantCulture)) && !m_CurrentHeadSids.Contains(head.serverId))
            .ToList().GetEnumerator();
        if (QORandom.RandomDistribute(ref unseen, static head => head.brawlJoinWeight)) ShowHead(slot, unseen.Current.serverId);
        else if (slot != OpponentSlot && m_CurrentHeadSids[slot] != "") ShowHead(slot, m_CurrentHeadSids[OpponentSlot]);
    }

    /// <summary>Nobody is there twice: who stood here goes where the new one came from.</summary>
    void ShowHead(int slot, string head)
    {
        int from = Array.IndexOf(m_CurrentHeadSids, head);
        if (from >= 0) SetHead(from, m_CurrentHeadSids[slot]);
        SetHead(slot, head);
    }

    void SetHead(int slot, string head)
    {
        m_CurrentHeadSids[slot] = head;
        m_ImgHeads[slot].SetHead(int.Parse(head, CultureInfo.InvariantCulture));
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
