using System.Globalization;
using System.Net;

/// <summary>
/// The page that is shown while the server looks for the round's opponent. The portraits of the other players run past the player's own until one of
/// them stays.
/// </summary>
public sealed class BrawlMatchingUI : BaseUI
{
    const int OpponentSlot = 1, MovesLayer = 1;
    const float m_UpdateOppoHeadInterval = 0.1f, WaitingAfter = 3;

    /// <summary>
    /// Seconds of search after which the page says that it waits for the other players, because they are still fighting or choosing.
    /// </summary>
    const float OthersAfter = 5;

    public MultipleTextLabel m_TxtMatch = null!;
    public Label m_TxtEnemyName = null!;

    /// <summary>The portraits of the other players, from top to bottom.</summary>
    public List<Image> m_ImgHeads = null!;

    /// <summary>The parent of the moving portraits. At rest it's in the middle of its own parent.</summary>
    public UiRect m_Reel = null!;
    public Image m_OwnHead = null!;
    public Label m_OwnName = null!;

    string[] m_CurrentHeadSids = [];
    int m_UpdateOppoHeadTimer = -1;
    Tween? m_Turning;

    /// <summary>The opponent may be found while the page is still opening. He then appears once it's open.</summary>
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
            // With fewer portraits only the middle slot is used. People who have never chosen one all have the same.
            Place(slot).SetActive(slot == OpponentSlot || Room.Distinct().Count() >= m_ImgHeads.Count);
            if (Place(slot).ActiveSelf) RollHead(slot);
        }
        var own = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
        m_OwnHead.SetHead(own.avatar);
        m_OwnName.Text = own.nickname ?? "";
        m_TxtEnemyName.Text = "";
        m_TxtMatch.SetText(App.LocalizeManager.GetText(Room.Count == 1 ? "brawl_match_last" : "fight_again_match"));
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
    }

    void ShowOpponent()
    {
        var match = Brawl.GetFightMatchInfo.ServerInfo;
        m_TxtEnemyName.Text = WebUtility.UrlDecode(match.enemyNickname);
        SetHead(OpponentSlot, match.enemyAvatar.ToString(CultureInfo.InvariantCulture));
        m_TxtMatch.SetText(App.LocalizeManager.GetText("fight_match_success"));
    }

    SceneObject Place(int slot) => m_ImgHeads[slot].Transform.Parent!.Object;

    /// <summary>Shows a random player who is still in the brawl and whose portrait isn't visible yet.</summary>
    void RollHead(int slot)
    {
        var room = Room;
        IEnumerator<TblAvatar> unseen = App.GameConfigManager.GetConfigObjList<TblAvatar>()
            .Where(head => room.Contains(int.Parse(head.serverId, CultureInfo.InvariantCulture)) && !m_CurrentHeadSids.Contains(head.serverId))
            .ToList().GetEnumerator();
        if (QORandom.RandomDistribute(ref unseen, static head => head.brawlJoinWeight)) SetHead(slot, unseen.Current.serverId);
    }

    void SetHead(int slot, string head)
    {
        m_CurrentHeadSids[slot] = head;
        m_ImgHeads[slot].SetHead(int.Parse(head, CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Moves all portraits one place down and shows another one at the top. If only the middle place is used, its portrait changes.
    /// </summary>
    void UpdateOppoHead()
    {
        if (!Place(0).ActiveSelf)
        {
            RollHead(OpponentSlot);
            return;
        }
        for (int slot = m_ImgHeads.Count - 1; slot > 0; slot--) SetHead(slot, m_CurrentHeadSids[slot - 1]);
        RollHead(0);
        StopReel();
        m_Turning = m_Reel.AnchorTo(-Place(0).Rect.AnchoredPosition, m_UpdateOppoHeadInterval).SetEase(Ease.Linear);
    }

    void StopReel()
    {
        m_Turning?.Kill();
        m_Reel.AnchoredPosition = default;
    }

    void ScheduleUpdateOppoHead()
    {
        if (m_UpdateOppoHeadTimer == -1)
            m_UpdateOppoHeadTimer = App.TimeManager.AddTimer(0, UpdateOppoHead, 0, m_UpdateOppoHeadInterval);
    }

    void UnScheduleUpdateOppoHead()
    {
        if (m_UpdateOppoHeadTimer != -1) App.TimeManager.Remove(m_UpdateOppoHeadTimer);
        m_UpdateOppoHeadTimer = -1;
        StopReel();
    }
}
