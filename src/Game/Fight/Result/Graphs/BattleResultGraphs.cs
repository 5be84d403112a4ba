using QoCore.Dc;
using ResultGraph;

/// <summary>The panel over a result page that compares what both players did with guns, props and drones.</summary>
/// <remarks>
/// To add a tab, add a value to <see cref="SumType"/>, let the fight count it with <see cref="BattleSum.AddAmount"/>, and check <see
/// cref="SumTypes.IsDealt"/>. In ResultGraphs.xml add a Tab whose name ends in that value, name it in m_ToggleTypes, and give "Nothing" a picture for
/// it. In GraphCell.xml add a picture for its bar. Write the texts result_graph_says_ and result_graph_none_ with the value at the end, and add a
/// name for analytics to <see cref="Records"/>. All else, such as the panel's height, follows by itself.
/// </remarks>
public partial class BattleResultGraphs : Component
{
    static readonly string[] Records = ["graphs_dealt", "graphs_taken", "graphs_healed"];

    public QOButton m_BtnClose = null!;

    /// <summary>The tabs for dealt, taken and healed. The name of each ends in the number of its <see cref="SumType"/>.</summary>
    public QOToggle[] m_ToggleTypes = [];
    public ScrollView m_ScrollGraph = null!;
    public BattleResultGraphLine m_LineTemplate = null!;
    public BattleResultGraphHead m_SelfHead = null!, m_EnemyHead = null!;

    /// <summary>The totals of both players. They are shown only if more than one item of a player has a card on some tab.</summary>
    public SceneObject m_Totals = null!;
    public NumberTextRoll m_SelfTotal = null!, m_EnemyTotal = null!;

    /// <summary>Names the item or the player that did most.</summary>
    public Label m_Says = null!;

    /// <summary>A bar that shows how much of both totals is the player's.</summary>
    public Slider m_Balance = null!;

    /// <summary>The two parts of the bar between the totals, one for each player. A player who did nothing has none.</summary>
    public Image m_SelfShare = null!, m_EnemyShare = null!;

    /// <summary>Shows which item dealt the last blow.</summary>
    public SceneObject m_LastBlow = null!;
    public Label m_LastBlowName = null!;
    public Image m_LastBlowGun = null!, m_LastBlowThing = null!;

    /// <summary>Says who has won when there was no last blow, for example because the time was up.</summary>
    public Label m_Verdict = null!;

    Tween? m_Pull;

    GraphData? m_Data;

    Transform Lines => m_ScrollGraph.Content;

    protected override void OnEnable()
    {
        this.Hear(m_BtnClose, OnButton);
        foreach (var toggle in m_ToggleTypes)
        {
            toggle.StateCallback += OnToggle;
            WhenDisabled(() => toggle.StateCallback -= OnToggle);
        }
    }

    public void OpenWithData(GraphData data)
    {
        if (data.SelfData == null || data.EnemyData == null) return;
        m_Data = data;
        Object.SetActive(true);
        m_SelfHead.Refresh(data.SelfData);
        m_EnemyHead.Refresh(data.EnemyData);
        for (int i = 0; i < Lines.ChildCount; i++) Lines.GetChild(i).Object.SetActive(false);
        GraphRoom[] tabs = [.. m_ToggleTypes.Select(tab => GraphRoom.Of(data, TypeOf(tab)))];
        FitWindow(tabs);
        bool hasTotals = tabs.Any(static tab => tab.Rows > 1);   // with only one card each, the cards alone show everything
        m_Totals.SetActive(hasTotals);
        m_Balance.Rect.SetWidth(hasTotals ? 264 : 421);
        ResetTotals();
        ShowLastBlow();
        SayWhatDidMost();
        m_ToggleTypes[(int)data.curSumType - 1].IsOn = true;
        GetComponent<QOAnimator>()!.PlayAndOnComplete("Open", new TouchLock().Take().Free);
        SendRecord();
    }

    /// <summary>Called by the opening animation when the panel has reached its place.</summary>
    public void OpenList()
    {
        if (m_Data == null) return;
        for (int i = 0; i < m_Data.SelfData!.cells.Count; i++)
        {
            var line = i < Lines.ChildCount ? Lines.GetChild(i).Object : SceneObject.Instantiate(m_LineTemplate.Object, Lines);
            line.SetActive(true);
            var view = line.GetComponent<BattleResultGraphLine>()!;
            view.Refresh(m_Data.SelfData.cells[i], m_Data.EnemyData!.cells.ElementAtOrDefault(i));
            view.PlayOpen();
        }
        PlaceCells();
        CountTotals(from: 0);
    }

    void SayWhatDidMost()
    {
        m_Says.Object.SetActive(m_Data!.Leader != null);
        m_Says.SetKey($"result_graph_says_{m_Data.curSumType:D}", m_Data.Leader ?? "");
    }

    void ShowLastBlow()
    {
        var (own, rival) = (m_Data!.SelfData!, m_Data.EnemyData!);
        var finisher = own.cells.Concat(rival.cells).FirstOrDefault(static cell => cell.isFinisher);
        m_LastBlow.SetActive(finisher != null);
        m_Verdict.Object.SetActive(finisher == null);
        m_Verdict.SetKey(own.isWinner ? "ui_result_win" : rival.isWinner ? "ui_result_lose" : "ui_result_draw");
        if (finisher == null) return;
        finisher.ShowIcon(m_LastBlowGun, m_LastBlowThing);
        m_LastBlowGun.Rect.LocalScale = new(own.cells.Contains(finisher) ? 1 : -1, 1, 1);   // points at the player who was struck
        m_LastBlowName.Text = finisher.itemName;
    }

    /// <param name="from">The number from which the totals begin to count. -1 goes on from the numbers that are shown.</param>
    void CountTotals(int from = -1)
    {
        m_SelfTotal.RollTo(m_Data!.SelfData!.Total, "{0}", from);
        m_EnemyTotal.RollTo(m_Data.EnemyData!.Total, "{0}", from);
        PullTotals(m_Data.SelfData.Total, m_Data.EnemyData.Total);
    }

    /// <summary>Clears the totals until the list appears. Otherwise the panel would still show those of the tab that was open last.</summary>
    void ResetTotals()
    {
        m_Pull?.Kill();
        Divide(0.5f);
        foreach (var share in (ReadOnlySpan<Image>)[m_SelfShare, m_EnemyShare]) share.Color = share.Color with { A = 1 };
        foreach (var total in (ReadOnlySpan<NumberTextRoll>)[m_SelfTotal, m_EnemyTotal]) total.RollTo(0, "{0}", 0);
    }

    /// <summary>
    /// Moves the border between the two parts of the bar. It never reaches an end, because the sign on the border must stay on the bar.
    /// </summary>
    void PullTotals(float own, float rival)
    {
        const float least = 0.16f, seconds = 0.4f;
        float share = own + rival > 0 ? Math.Clamp(own / (own + rival), least, 1 - least) : 0.5f;
        m_Pull?.Kill();
        m_Pull = new Sequence().Join(Tween.Value(() => m_Balance.Value, Divide, share, seconds).SetEase(Ease.OutBack))
            .Join(m_SelfShare.FadeTo(own > 0 ? 1 : 0, seconds)).Join(m_EnemyShare.FadeTo(rival > 0 ? 1 : 0, seconds));
    }

    void Divide(float share)
    {
        m_Balance.Value = share;
        m_EnemyShare.Rect.AnchorMin = new(share, 0);
    }

    void OnToggle(QOToggle toggle, QOToggle.PointerState state)
    {
        if (state != QOToggle.PointerState.PointerClick || m_Data == null) return;
        var before = Standing();
        m_Data.Show(TypeOf(toggle));
        SayWhatDidMost();
        for (int i = 0; i < Lines.ChildCount; i++)
            Lines.GetChild(i).Object.GetComponent<BattleResultGraphLine>()!.PlaySwitch(m_Data.SelfData!.cells.ElementAtOrDefault(i),
                m_Data.EnemyData!.cells.ElementAtOrDefault(i));
        PlaceCells();
        ComeFrom(before);
        CountTotals();
        SendRecord();
    }

    static SumType TypeOf(QOToggle tab) => (SumType)(tab.Object.Name[^1] - '0');

    void OnButton(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerClick) Close();
    }

    public void Close()
    {
        GetComponent<QOAnimator>()!.PlayAndHide("Close");
        m_Data = null;
    }

    void SendRecord()
    {
        string name = Records[(int)m_Data!.curSumType - 1];
        App.DCModel.CreateDcData<ResultGraphDCData>().SetDcData(name, name);
        App.DCModel.Send<ResultGraphDCData>();
    }
}

/// <summary>A line of the graphs panel: one item of each player, side by side.</summary>
public class BattleResultGraphLine : Component
{
    public BattleResultGraphCell m_SelfCell = null!, m_EnemyCell = null!;

    public void Refresh(CellData? self, CellData? enemy)
    {
        Refresh(m_SelfCell, self);
        Refresh(m_EnemyCell, enemy);
    }

    static void Refresh(BattleResultGraphCell cell, CellData? data)
    {
        cell.Object.SetActive(data != null);
        if (data != null) cell.Refresh(data);
    }

    public void PlayOpen()
    {
        if (m_SelfCell.Object.ActiveSelf) m_SelfCell.PlayOpen();
        if (m_EnemyCell.Object.ActiveSelf) m_EnemyCell.PlayOpen();
    }

    public void PlaySwitch(CellData? self, CellData? enemy)
    {
        Refresh(self, enemy);
        if (self != null) m_SelfCell.PlaySwitch();
        if (enemy != null) m_EnemyCell.PlaySwitch();
    }
}

public class BattleResultGraphHead : Component
{
    public Label m_TxtName = null!;
    public Image m_ImgHead = null!;
    public RankIcon m_RankIcon = null!;

    public void Refresh(PlayerData data)
    {
        m_TxtName.Text = data.nickName;
        m_ImgHead.SetHead(data.avatar);
        m_RankIcon.SetData(App.GameConfigExt.GetPrestigeLevelConfByStar(data.rankStar).serverId, effect: false, showNum: true, power: -1);
        GetComponent<QOAnimator>()?.Play(data.isWinner ? "StateN" : "StateD");
    }
}
