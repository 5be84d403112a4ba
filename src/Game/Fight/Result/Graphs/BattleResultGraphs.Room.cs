using ResultGraph;

/// <summary>How both sides share the page: what leads on either side faces each other, what else did something stands below in rows that are equally high on all tabs, and the rest in one band.</summary>
public partial class BattleResultGraphs
{
    /// <summary>The most that columns and band can have together.</summary>
    const float MostRoom = 736;

    const float Width = 674, Heading = 44, MostTile = 108, Gap = 14;
    const int TilesInRow = 8;

    /// <summary>From the leading cards to the next.</summary>
    const float FirstRow = 224;

    /// <summary>From one card to the next, unless there are too many.</summary>
    const float MostRow = 128;

    /// <summary>For the words in the cards' place.</summary>
    const float LeastRoom = 280;

    /// <summary>As high as the tab with the most on it needs it.</summary>
    public UiRect m_Window = null!;

    public BattleResultGraphColumn m_SelfColumn = null!, m_EnemyColumn = null!;

    /// <summary>Above what else was carried, and by whom if it was only one of them.</summary>
    public Label m_Idle = null!;

    /// <summary>Stands in the cards' place when there are none.</summary>
    public UiRect m_Nothing = null!;
    public Label m_NothingSays = null!;
    public AlterableImage m_NothingPicture = null!;

    float m_HighestWindow, m_Room, m_Row;

    int CardRows => Math.Max(m_SelfColumn.Cards, m_EnemyColumn.Cards);

    bool IsNothing => CardRows == 0;

    int TileRows => (m_SelfColumn.Tiles + m_EnemyColumn.Tiles + TilesInRow - 1) / TilesInRow;

    float TileSize => MathF.Min(MostTile, (Width - Gap) / (TileColumns(m_SelfColumn) + TileColumns(m_EnemyColumn)));

    float BandRoom => TileRows == 0 ? 0 : Heading + TileRows * TileSize + Gap;

    BattleResultGraphLine Line(int i) => Lines.GetChild(i).Object.GetComponent<BattleResultGraphLine>()!;

    int TileColumns(BattleResultGraphColumn side) => (side.Tiles + TileRows - 1) / TileRows;

    void FitWindow()
    {
        if (m_HighestWindow == 0) m_HighestWindow = m_Window.Height;
        var shown = m_Data!.curSumType;
        List<(int Rows, float Band)> tabs = [];
        for (var type = SumType.Deal; type < SumType.Max; type++)
        {
            m_Data.Show(type);
            RefreshColumns();
            tabs.Add((CardRows, BandRoom));
        }
        m_Data.Show(shown);
        m_Row = tabs.Min(static tab => MathF.Min(MostRow, (MostRoom - tab.Band - FirstRow) / MathF.Max(1, tab.Rows - 1)));
        m_Room = tabs.Max(tab => MathF.Max(LeastRoom, FirstRow + (tab.Rows - 1) * m_Row) + tab.Band);
        m_Window.SetHeight(m_HighestWindow - MostRoom + m_Room);
        foreach (var part in new[] { m_SelfColumn.m_Ground, m_EnemyColumn.m_Ground, m_Idle.Rect, m_Nothing }) part.Object.SetActive(false);
    }

    void RefreshColumns()
    {
        m_SelfColumn.Refresh(m_Data!.SelfData!);
        m_EnemyColumn.Refresh(m_Data.EnemyData!);
    }

    void PlaceCells()
    {
        RefreshColumns();
        float room = m_Room - BandRoom;
        m_SelfColumn.PlaceCards(FirstRow, m_Row, i => Line(i).m_SelfCell);
        m_EnemyColumn.PlaceCards(FirstRow, m_Row, i => Line(i).m_EnemyCell);
        PlaceTiles(room);
        m_Nothing.Object.SetActive(IsNothing);
        m_Nothing.SetHeight(room);
        m_NothingSays.SetKey($"result_graph_none_{m_Data!.curSumType:D}");
        m_NothingPicture.Alter((int)m_Data.curSumType - 1);
    }

    /// <summary>The more somebody has carried, the more of the band is his.</summary>
    void PlaceTiles(float top)
    {
        bool own = m_SelfColumn.Tiles > 0, rival = m_EnemyColumn.Tiles > 0;
        m_Idle.Object.SetActive(own || rival);
        if (!own && !rival) return;
        m_Idle.Rect.AnchoredPosition = new(0, -m_SelfColumn.m_Corner.Y - top - Heading / 2);
        var owner = own ? m_Data!.SelfData! : m_Data!.EnemyData!;
        if (IsNothing) m_Idle.SetKey("result_graph_carried");
        else if (own && rival) m_Idle.SetKey("result_graph_idle");
        else if (owner.cells.TrueForAll(static cell => cell.isCard || cell.sid == -1)) m_Idle.SetKey("result_graph_places");
        else m_Idle.SetKey("result_graph_idle_of", owner.nickName);
        int left = TileColumns(m_SelfColumn), right = TileColumns(m_EnemyColumn);
        float size = TileSize, free = Width - (left + right) * size - (own && rival ? Gap : 0), share = own && rival ? free / 2 : free;
        float ownWidth = left * size + share, rivalWidth = right * size + share;
        var corner = m_SelfColumn.m_Corner + new Vector2(0, top + Heading);
        m_SelfColumn.PlaceTiles(corner, ownWidth, TileRows, size, i => Line(i).m_SelfCell);
        m_EnemyColumn.PlaceTiles(corner + new Vector2(Width - rivalWidth, 0), rivalWidth, TileRows, size, i => Line(i).m_EnemyCell);
    }

    IEnumerable<(CellData Data, BattleResultGraphCell View)> Cells =>
        m_Data!.SelfData!.cells.Select((cell, i) => (cell, Line(i).m_SelfCell)).Concat(m_Data.EnemyData!.cells.Select((cell, i) => (cell, Line(i).m_EnemyCell)));

    Dictionary<CellData, (Vector2 Spot, bool IsCard)> Standing() => Cells.ToDictionary(cell => cell.Data, cell => (cell.View.Spot, cell.Data.isCard));

    /// <summary>Whoever stays a card or an icon is seen to go to his new place.</summary>
    void ComeFrom(Dictionary<CellData, (Vector2 Spot, bool IsCard)> before)
    {
        foreach (var (data, view) in Cells)
            if (before[data].IsCard == data.isCard)
                view.ComeFrom(before[data].Spot);
    }
}
