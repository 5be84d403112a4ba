using ResultGraph;

/// <summary>How the lines share the page.</summary>
public partial class BattleResultGraphs
{
    const float Room = 746, Spacing = 4, Width = 674, CellWidth = 330;

    /// <summary>Of the player's places that hold nothing: they stand side by side at the foot.</summary>
    const float PlaceHeight = 40, PlaceGap = 10;

    /// <summary>It is as high as its lines need.</summary>
    public UiRect m_Window = null!;

    float m_HighestWindow;

    BattleResultGraphLine Line(int i) => Lines.GetChild(i).Object.GetComponent<BattleResultGraphLine>()!;

    int OwnItems => m_Data!.SelfData!.cells.Count(static cell => cell.sid != -1);

    int Items => Math.Max(OwnItems, m_Data!.EnemyData!.cells.Count);

    float Foot => OwnItems < m_Data!.SelfData!.cells.Count ? PlaceGap + PlaceHeight : 0;

    /// <summary>When all lines are equally high.</summary>
    float EvenHeight => MathF.Min(170, (Room - Foot) / Items - Spacing);

    void FitWindow()
    {
        if (m_HighestWindow == 0) m_HighestWindow = m_Window.Height;
        m_Window.SetHeight(m_HighestWindow - Room + Items * (EvenHeight + Spacing) + Foot);
    }

    /// <summary>Where it is scarce, lines on which nothing was done are low and leave theirs to the others.</summary>
    void ShareRoom()
    {
        const float enough = 110, leastLow = 60, mostLow = 88, mostHigh = 124;
        float high = EvenHeight, low = high;
        if (high < enough)
        {
            float room = high * Items;
            int idle = Enumerable.Range(0, Items).Count(i => Line(i).IsIdle), busy = Items - idle;
            high = MathF.Min(mostHigh, (room - leastLow * idle) / Math.Max(1, busy));
            low = MathF.Min(mostLow, (room - high * busy) / Math.Max(1, idle));
        }
        float y = 0;
        for (int i = 0; i < Items; i++)
        {
            var line = Line(i);
            float height = line.IsIdle ? low : high;
            if (i < OwnItems) line.m_SelfCell.Place(new(0, y), new(CellWidth, height));
            line.m_EnemyCell.Place(new(Width - CellWidth, y), new(CellWidth, height));
            y += height + Spacing;
        }
        int places = m_Data!.SelfData!.cells.Count - OwnItems;
        float width = (Width + Spacing) / Math.Max(1, places) - Spacing;
        for (int i = 0; i < places; i++)
            Line(OwnItems + i).m_SelfCell.Place(new(i * (width + Spacing), y + PlaceGap), new(width, PlaceHeight));
    }

    IEnumerable<(CellData Data, BattleResultGraphCell View)> Cells =>
        m_Data!.SelfData!.cells.Select((cell, i) => (cell, Line(i).m_SelfCell)).Concat(m_Data.EnemyData!.cells.Select((cell, i) => (cell, Line(i).m_EnemyCell)));

    Dictionary<CellData, float> Heights() => Cells.ToDictionary(cell => cell.Data, cell => cell.View.Height);

    /// <summary>Whoever changes his line is seen to go there.</summary>
    void ComeFrom(Dictionary<CellData, float> before)
    {
        foreach (var (data, view) in Cells) view.ComeFrom(before[data]);
    }
}
