using ResultGraph;

/// <summary>How the lines share the page.</summary>
public partial class BattleResultGraphs
{
    const float Room = 746, Spacing = 4, Width = 674;

    /// <summary>Of the places that neither side used: they stand side by side at the foot.</summary>
    const float PlaceHeight = 52, PlaceGap = 8;

    /// <summary>It is as high as its lines need.</summary>
    public UiRect m_Window = null!;

    float m_HighestWindow;

    BattleResultGraphLine Line(int i) => Lines.GetChild(i).Object.GetComponent<BattleResultGraphLine>()!;

    int Items => Math.Max(m_Data!.SelfData!.cells.Count(static cell => cell.sid != -1), m_Data.EnemyData!.cells.Count);

    float Foot => Items < m_Data!.SelfData!.cells.Count ? PlaceGap + PlaceHeight : 0;

    /// <summary>When all lines with an item are equally high.</summary>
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
        var lines = Enumerable.Range(0, m_Data!.SelfData!.cells.Count).Select(Line).ToList();
        float high = EvenHeight, low = high;
        if (high < enough)
        {
            float room = high * Items;
            int idle = lines.Count(static line => line is { IsIdle: true, IsPlace: false }), busy = Items - idle;
            high = MathF.Min(mostHigh, (room - leastLow * idle) / Math.Max(1, busy));
            low = MathF.Min(mostLow, (room - high * busy) / Math.Max(1, idle));
        }
        float placeWidth = (Width + Spacing) / Math.Max(1, lines.Count - Items) - Spacing, x = 0, y = 0;
        foreach (var line in lines)
        {
            var size = line.IsPlace ? new Vector2(placeWidth, PlaceHeight) : new(Width, line.IsIdle ? low : high);
            line.Place(new(x, line.IsPlace ? -y - PlaceGap : -y), size);
            if (line.IsPlace) x += size.X + Spacing;
            else y += size.Y + Spacing;
        }
    }

    Dictionary<CellData, float> Heights() => m_Data!.players.SelectMany(player => player.cells.Select((cell, i) => (cell, Line(i).Rect.AnchoredPosition.Y)))
        .ToDictionary();

    /// <summary>Whoever changes his line is seen to go there.</summary>
    void ComeFrom(Dictionary<CellData, float> before)
    {
        foreach (var player in m_Data!.players)
            for (int i = 0; i < player.cells.Count; i++)
                (player == m_Data.SelfData ? Line(i).m_SelfCell : Line(i).m_EnemyCell).ComeFrom(before[player.cells[i]] - Line(i).Rect.AnchoredPosition.Y);
    }
}
