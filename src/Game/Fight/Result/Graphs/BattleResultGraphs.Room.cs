using ResultGraph;

/// <summary>How the two columns share the page.</summary>
public partial class BattleResultGraphs
{
    /// <summary>The most that the columns can have.</summary>
    const float MostRoom = 706, NothingRoom = 174;

    /// <summary>As high as the longest of the lists needs it.</summary>
    public UiRect m_Window = null!;

    public BattleResultGraphColumn m_SelfColumn = null!, m_EnemyColumn = null!;

    /// <summary>Stands in the cards' place when there are none.</summary>
    public SceneObject m_Nothing = null!;
    public Label m_NothingSays = null!;
    public AlterableImage m_NothingPicture = null!;

    float m_HighestWindow, m_Room;

    bool IsNothing => m_Data!.players.Sum(Total) == 0;

    float Above => IsNothing ? NothingRoom : 0;

    BattleResultGraphLine Line(int i) => Lines.GetChild(i).Object.GetComponent<BattleResultGraphLine>()!;

    void FitWindow()
    {
        if (m_HighestWindow == 0) m_HighestWindow = m_Window.Height;
        var shown = m_Data!.curSumType;
        m_Room = 0;
        for (var type = SumType.Deal; type < SumType.Max; type++)
        {
            m_Data.Show(type);
            RefreshColumns();
            m_Room = MathF.Max(m_Room, Above + MathF.Max(m_SelfColumn.Room, m_EnemyColumn.Room));
        }
        m_Data.Show(shown);
        m_Room = MathF.Min(m_Room, MostRoom);
        m_Window.SetHeight(m_HighestWindow - MostRoom + m_Room);
        m_SelfColumn.Clear();
        m_EnemyColumn.Clear();
        m_Nothing.SetActive(false);
    }

    void RefreshColumns()
    {
        m_SelfColumn.Refresh(m_Data!.SelfData!);
        m_EnemyColumn.Refresh(m_Data.EnemyData!);
    }

    void PlaceCells()
    {
        RefreshColumns();
        float card = MathF.Min(m_SelfColumn.CardHeight(m_Room), m_EnemyColumn.CardHeight(m_Room));
        float tile = MathF.Min(m_SelfColumn.TileSize(Above, m_Room, card), m_EnemyColumn.TileSize(Above, m_Room, card));
        var (self, enemy) = (m_SelfColumn.TilesTop(Above, m_Room, card, tile), m_EnemyColumn.TilesTop(Above, m_Room, card, tile));
        // The headings of both sides stand on one line, unless one has too many tiles for that.
        float line = MathF.Max(MathF.Min(self.First + self.Last, enemy.First + enemy.Last) / 2, MathF.Max(self.First, enemy.First));
        m_SelfColumn.Place(Above, m_Room, card, tile, MathF.Min(line, self.Last), i => Line(i).m_SelfCell);
        m_EnemyColumn.Place(Above, m_Room, card, tile, MathF.Min(line, enemy.Last), i => Line(i).m_EnemyCell);
        m_Nothing.SetActive(IsNothing);
        m_NothingSays.SetKey($"result_graph_none_{m_Data!.curSumType:D}");
        m_NothingPicture.Alter((int)m_Data.curSumType - 1);
    }

    IEnumerable<(CellData Data, BattleResultGraphCell View)> Cells =>
        m_Data!.SelfData!.cells.Select((cell, i) => (cell, Line(i).m_SelfCell)).Concat(m_Data.EnemyData!.cells.Select((cell, i) => (cell, Line(i).m_EnemyCell)));

    Dictionary<CellData, (Vector2 Spot, bool IsCard)> Standing() => Cells.ToDictionary(cell => cell.Data, cell => (cell.View.Spot, cell.Data.curValue > 0));

    /// <summary>Whoever stays a card or an icon is seen to go to his new place.</summary>
    void ComeFrom(Dictionary<CellData, (Vector2 Spot, bool IsCard)> before)
    {
        foreach (var (data, view) in Cells)
            if (before[data].IsCard == data.curValue > 0)
                view.ComeFrom(before[data].Spot);
    }
}
