using ResultGraph;

/// <summary>How the lines share the page.</summary>
public partial class BattleResultGraphs
{
    const float Room = 746, Spacing = 4, Width = 674, CellWidth = 330;

    /// <summary>From one line to the next: where nothing was done, and the most that any gets.</summary>
    const float Low = 62, MostHigh = 174;

    /// <summary>The player's places that hold nothing stand small below what he carried.</summary>
    const float PlaceHeight = 38, PlacesTitle = 36;
    const int PlacesInRow = 4;

    /// <summary>Heads and skulls stand out above the first line.</summary>
    const float Above = 18;

    /// <summary>It is as high as the list needs; its upper edge stays.</summary>
    public UiRect m_Window = null!;

    /// <summary>What the empty places are for.</summary>
    public Label m_Places = null!;

    float m_HighestWindow, m_Middle, m_Top;
    Vector2 m_Taken;
    Tween? m_Fit;

    BattleResultGraphLine Line(int i) => Lines.GetChild(i).Object.GetComponent<BattleResultGraphLine>()!;

    List<CellData> Own => m_Data!.SelfData!.cells;

    List<CellData> Rival => m_Data!.EnemyData!.cells;

    int OwnItems => Own.Count(static cell => cell.sid != -1);

    int Items => Math.Max(OwnItems, Rival.Count);

    int Places => Own.Count - OwnItems;

    float PlacesHeight => Places == 0 ? 0 : PlacesTitle + (Places + PlacesInRow - 1) / PlacesInRow * (PlaceHeight + Spacing);

    bool IsIdle(int line) => Own.ElementAtOrDefault(line) is not { curValue: > 0 } && Rival.ElementAtOrDefault(line) is not { curValue: > 0 };

    /// <summary>Lines on which something was done get what the others leave. Both columns must fit, the player's with his places.</summary>
    float[] Heights()
    {
        float high = MathF.Min(MostHigh, MathF.Min(InColumn(Items, Room), InColumn(OwnItems, Room - PlacesHeight)));
        return [.. Enumerable.Range(0, Items).Select(i => IsIdle(i) ? Low : high)];

        float InColumn(int lines, float room)
        {
            int idle = Enumerable.Range(0, lines).Count(IsIdle);
            return (room - Low * idle) / Math.Max(1, lines - idle);
        }
    }

    /// <summary>How much of the room the list takes, and what the player carried of that.</summary>
    Vector2 Taken()
    {
        float[] heights = Heights();
        float own = heights.Take(OwnItems).Sum();
        return new(MathF.Max(heights.Sum(), own + PlacesHeight), own);
    }

    /// <summary>The longest of the lists stands in the middle of the screen, and the others begin where it does.</summary>
    void FitWindow()
    {
        if (m_HighestWindow == 0) (m_HighestWindow, m_Middle) = (m_Window.Height, m_Window.AnchoredPosition.Y);
        var shown = m_Data!.curSumType;
        float longest = 0;
        for (var type = SumType.Deal; type < SumType.Max; type++)
        {
            m_Data.Show(type);
            longest = MathF.Max(longest, Taken().X);
        }
        m_Data.Show(shown);
        m_Top = m_Middle + (m_HighestWindow - Room + longest) / 2;
        m_Fit?.Kill();
        Fit(Taken());
        m_Places.Object.SetActive(false);
    }

    void Fit(Vector2 taken)
    {
        m_Taken = taken;
        float height = m_HighestWindow - Room + taken.X;
        m_Window.SetHeight(height);
        m_Window.AnchoredPosition = m_Window.AnchoredPosition with { Y = m_Top - height / 2 };
        m_Places.Rect.AnchoredPosition = m_Places.Rect.AnchoredPosition with { Y = -Above - taken.Y - PlacesTitle / 2 };
    }

    void PlaceLines()
    {
        float[] heights = Heights();
        float y = Above;
        for (int i = 0; i < Items; i++)
        {
            Vector2 size = new(CellWidth, heights[i] - Spacing);
            if (i < OwnItems) Line(i).m_SelfCell.Place(new(0, y), size);
            Line(i).m_EnemyCell.Place(new(Width - CellWidth, y), size);
            y += heights[i];
        }
        var taken = Taken();
        const float width = (CellWidth + Spacing) / PlacesInRow;
        for (int i = 0; i < Places; i++)
            Line(OwnItems + i).m_SelfCell.Place(new(i % PlacesInRow * width, Above + taken.Y + PlacesTitle + i / PlacesInRow * (PlaceHeight + Spacing)), new(width - Spacing, PlaceHeight));
        m_Places.Object.SetActive(Places > 0);
        m_Fit?.Kill();
        m_Fit = Tween.Value(() => m_Taken, Fit, taken, 0.25f).SetEase(Ease.OutQuad);
    }

    IEnumerable<(CellData Data, BattleResultGraphCell View)> Cells =>
        Own.Select((cell, i) => (cell, Line(i).m_SelfCell)).Concat(Rival.Select((cell, i) => (cell, Line(i).m_EnemyCell)));

    Dictionary<CellData, float> Standing() => Cells.ToDictionary(cell => cell.Data, cell => cell.View.Height);

    /// <summary>Whoever changes his line is seen to go there.</summary>
    void ComeFrom(Dictionary<CellData, float> before)
    {
        foreach (var (data, view) in Cells) view.ComeFrom(before[data]);
    }
}
