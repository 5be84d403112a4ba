using ResultGraph;

/// <summary>How both sides share the page: what leads on either side faces each other, what else did something stands below, the rest in one band, and small at the end where there is room for more. The panel is as high as the fullest tab needs it; on the others cards and icons are larger.</summary>
public partial class BattleResultGraphs
{
    /// <summary>The most that all of it can have together, and what the window needs besides.</summary>
    const float MostRoom = 736, AroundRoom = 514;

    const float Width = 674, Heading = 44, Gap = 14;

    /// <summary>On the fullest tab, and where there is more room.</summary>
    const float UsualTile = 84, MostTile = 104;

    const int TilesInRow = 8;

    /// <summary>From the leading cards to the next.</summary>
    const float FirstRow = 224;

    /// <summary>From one card to the next, on the fullest tab.</summary>
    const float MostRow = 128;

    /// <summary>For the words in the cards' place, and how much higher they begin.</summary>
    const float LeastRoom = 190, AboveCards = 42;

    /// <summary>Of an empty slot.</summary>
    const float MostEmpty = 112, EmptyHeight = 44;

    public UiRect m_Frame = null!;

    public BattleResultGraphColumn m_SelfColumn = null!, m_EnemyColumn = null!;

    /// <summary>Above what else was carried, and by whom if it was only one of them.</summary>
    public Label m_Idle = null!;

    /// <summary>Above the player's empty slots.</summary>
    public Label m_Places = null!;

    /// <summary>Stands in the cards' place when there are none.</summary>
    public SceneObject m_Nothing = null!;
    public Label m_NothingSays = null!;
    public AlterableImage m_NothingPicture = null!;

    /// <summary>For all that a tab shows.</summary>
    float m_Room;

    int m_TileRows;
    float m_TileSize;

    int CardRows => Math.Max(m_SelfColumn.Cards, m_EnemyColumn.Cards);

    bool IsNothing => CardRows == 0;

    float UsualCards => IsNothing ? LeastRoom : FirstRow + (CardRows - 1) * MostRow;

    float BandRoom => m_TileRows == 0 ? 0 : Heading + m_TileRows * m_TileSize + Gap;

    float EmptyRoom => m_SelfColumn.Empty == 0 ? 0 : Heading + EmptyHeight;

    BattleResultGraphLine Line(int i) => Lines.GetChild(i).Object.GetComponent<BattleResultGraphLine>()!;

    int TileColumns(BattleResultGraphColumn side) => (side.Tiles + m_TileRows - 1) / m_TileRows;

    void FitWindow()
    {
        var shown = m_Data!.curSumType;
        m_Room = 0;
        m_HasTotals = false;
        for (var type = SumType.Deal; type < SumType.Max; type++)
        {
            m_Data.Show(type);
            RefreshColumns();
            m_Room = MathF.Min(MostRoom, MathF.Max(m_Room, UsualCards + BandRoom + EmptyRoom));
            m_HasTotals |= CardRows > 1;
        }
        m_Frame.SetHeight(AroundRoom + m_Room);
        m_Data.Show(shown);
        RefreshColumns();
        foreach (var part in new[] { m_SelfColumn.m_Ground.Object, m_EnemyColumn.m_Ground.Object, m_Idle.Object, m_Places.Object, m_Nothing }) part.SetActive(false);
    }

    void RefreshColumns()
    {
        m_SelfColumn.Refresh(m_Data!.SelfData!);
        m_EnemyColumn.Refresh(m_Data.EnemyData!);
        m_TileRows = (m_SelfColumn.Tiles + m_EnemyColumn.Tiles + TilesInRow - 1) / TilesInRow;
        FitTiles(UsualTile);
    }

    void FitTiles(float most)
    {
        if (m_TileRows > 0) m_TileSize = MathF.Min(most, (Width - Gap) / (TileColumns(m_SelfColumn) + TileColumns(m_EnemyColumn)));
    }

    void PlaceCells()
    {
        RefreshColumns();
        if (m_TileRows > 0) FitTiles(Math.Clamp((m_Room - EmptyRoom - UsualCards - Heading - Gap) / m_TileRows, UsualTile, MostTile));
        float room = m_Room - BandRoom - EmptyRoom;
        int others = Math.Max(0, CardRows - 1);
        float row = others == 0 ? 0 : MathF.Min((room - FirstRow) / others, room / CardRows), first = room - others * row;
        m_SelfColumn.PlaceCards(first, row, i => Line(i).m_SelfCell);
        m_EnemyColumn.PlaceCards(first, row, i => Line(i).m_EnemyCell);
        PlaceTiles(room);
        PlaceEmpty(room + BandRoom);
        m_Nothing.SetActive(IsNothing);
        m_Nothing.Rect.SetHeight(room + AboveCards);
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
        else m_Idle.SetKey("result_graph_idle_of", owner.nickName);
        int left = TileColumns(m_SelfColumn), right = TileColumns(m_EnemyColumn);
        float size = m_TileSize, free = Width - (left + right) * size - (own && rival ? Gap : 0), share = own && rival ? free / 2 : free;
        float ownWidth = left * size + share, rivalWidth = right * size + share;
        var corner = m_SelfColumn.m_Corner + new Vector2(0, top + Heading);
        m_SelfColumn.PlaceTiles(corner, ownWidth, m_TileRows, size, i => Line(i).m_SelfCell);
        m_EnemyColumn.PlaceTiles(corner + new Vector2(Width - rivalWidth, 0), rivalWidth, m_TileRows, size, i => Line(i).m_EnemyCell);
    }

    /// <summary>The skills', then the drones'.</summary>
    void PlaceEmpty(float top)
    {
        m_Places.Object.SetActive(m_SelfColumn.Empty > 0);
        m_Places.Rect.AnchoredPosition = new(0, -m_SelfColumn.m_Corner.Y - top - Heading / 2);
        float step = MathF.Min(MostEmpty, Width / m_SelfColumn.Empty);
        var corner = m_SelfColumn.m_Corner + new Vector2((Width - m_SelfColumn.Empty * step) / 2, top + Heading);
        foreach (var (i, slot) in m_Data!.SelfData!.cells.Index().Where(static cell => cell.Item.isEmpty).OrderBy(static cell => cell.Item.type).Index())
            Line(slot.Index).m_SelfCell.PlaceEmpty(corner + new Vector2(i * step, 0), new(step, EmptyHeight));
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
