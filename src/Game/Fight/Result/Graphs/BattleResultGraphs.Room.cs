using ResultGraph;

/// <summary>This part places everything on the panel as the <see cref="GraphRoom"/> of the shown tab says.</summary>
public partial class BattleResultGraphs
{
    /// <summary>The height that the window needs above and below the items.</summary>
    const float AroundRoom = 514;

    /// <summary>When there are no cards, a text takes their place. It begins this much higher than they would.</summary>
    const float AboveCards = 42;

    /// <summary>The largest width of an empty slot.</summary>
    const float MostEmpty = 112;

    public UiRect m_Frame = null!;

    public BattleResultGraphColumn m_SelfColumn = null!, m_EnemyColumn = null!;

    /// <summary>The heading above the tiles. If only one of the players has tiles, it names that player.</summary>
    public Label m_Idle = null!;

    /// <summary>The heading above the player's empty slots.</summary>
    public Label m_Places = null!;

    /// <summary>Shown in place of the cards when a tab has none.</summary>
    public SceneObject m_Nothing = null!;
    public Label m_NothingSays = null!;
    public AlterableImage m_NothingPicture = null!;

    /// <summary>The height that cards, tiles and empty slots have together.</summary>
    float m_Height;

    BattleResultGraphLine Line(int i) => Lines.GetChild(i).Object.GetComponent<BattleResultGraphLine>()!;

    /// <summary>Makes the window as high as the fullest tab needs it.</summary>
    void FitWindow(IReadOnlyCollection<GraphRoom> tabs)
    {
        m_Height = tabs.Max(static tab => tab.Least);
        m_Frame.SetHeight(AroundRoom + m_Height);
        foreach (var part in new[] { m_SelfColumn.m_Ground.Object, m_EnemyColumn.m_Ground.Object, m_Idle.Object, m_Places.Object, m_Nothing }) part.SetActive(false);
    }

    void PlaceCells()
    {
        var room = GraphRoom.Of(m_Data!, m_Data!.curSumType) with { Height = m_Height };
        m_SelfColumn.PlaceCards(m_Data.SelfData!, room, i => Line(i).m_SelfCell);
        m_EnemyColumn.PlaceCards(m_Data.EnemyData!, room, i => Line(i).m_EnemyCell);
        PlaceTiles(room);
        PlaceSlots(room);
        m_Nothing.SetActive(room.Rows == 0);
        m_Nothing.Rect.SetHeight(room.Cards + AboveCards);
        m_NothingSays.SetKey($"result_graph_none_{m_Data.curSumType:D}");
        m_NothingPicture.Alter((int)m_Data.curSumType - 1);
    }

    /// <summary>Places the tiles of both players in one band. A player with more tiles gets more of its width.</summary>
    void PlaceTiles(GraphRoom room)
    {
        const float width = GraphRoom.Width;
        bool own = room.OwnTiles > 0, rival = room.RivalTiles > 0;
        m_Idle.Object.SetActive(own || rival);
        if (!own && !rival) return;
        m_Idle.Rect.AnchoredPosition = new(0, -m_SelfColumn.m_Corner.Y - room.Cards - GraphRoom.Heading / 2);
        var owner = own ? m_Data!.SelfData! : m_Data!.EnemyData!;
        if (room.Rows == 0) m_Idle.SetKey("result_graph_carried");
        else if (own && rival) m_Idle.SetKey("result_graph_idle");
        else m_Idle.SetKey("result_graph_idle_of", owner.nickName);
        int left = room.Columns(room.OwnTiles), right = room.Columns(room.RivalTiles);
        float size = room.Tile, free = width - (left + right) * size - (own && rival ? GraphRoom.Gap : 0), share = own && rival ? free / 2 : free;
        float ownWidth = left * size + share, rivalWidth = right * size + share;
        var corner = m_SelfColumn.m_Corner + new Vector2(0, room.Cards + GraphRoom.Heading);
        m_SelfColumn.PlaceTiles(m_Data.SelfData!, corner, ownWidth, room, i => Line(i).m_SelfCell);
        m_EnemyColumn.PlaceTiles(m_Data.EnemyData!, corner + new Vector2(width - rivalWidth, 0), rivalWidth, room, i => Line(i).m_EnemyCell);
    }

    /// <summary>Places the empty slots in one row: first those for skills, then those for drones.</summary>
    void PlaceSlots(GraphRoom room)
    {
        m_Places.Object.SetActive(room.Slots > 0);
        m_Places.Rect.AnchoredPosition = new(0, -m_SelfColumn.m_Corner.Y - room.AboveSlots - GraphRoom.Heading / 2);
        float step = MathF.Min(MostEmpty, GraphRoom.Width / room.Slots);
        var corner = m_SelfColumn.m_Corner + new Vector2((GraphRoom.Width - room.Slots * step) / 2, room.AboveSlots + GraphRoom.Heading);
        foreach (var (i, slot) in m_Data!.SelfData!.cells.Index().Where(static cell => cell.Item.isEmpty).OrderBy(static cell => cell.Item.type).Index())
            Line(slot.Index).m_SelfCell.PlaceEmpty(corner + new Vector2(i * step, 0), new(step, GraphRoom.SlotHeight));
    }

    IEnumerable<(CellData Data, BattleResultGraphCell View)> Cells =>
        m_Data!.SelfData!.cells.Select((cell, i) => (cell, Line(i).m_SelfCell)).Concat(m_Data.EnemyData!.cells.Select((cell, i) => (cell, Line(i).m_EnemyCell)));

    Dictionary<CellData, (Vector2 Spot, bool IsCard)> Standing() => Cells.ToDictionary(cell => cell.Data, cell => (cell.View.Spot, cell.Data.isCard));

    /// <summary>Lets the cells move from their old places to the new ones, except where a card has become a tile or a tile a card.</summary>
    void ComeFrom(Dictionary<CellData, (Vector2 Spot, bool IsCard)> before)
    {
        foreach (var (data, view) in Cells)
            if (before[data].IsCard == data.isCard)
                view.ComeFrom(before[data].Spot);
    }
}
