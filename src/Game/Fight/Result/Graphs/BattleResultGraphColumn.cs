using ResultGraph;

/// <summary>One player's side of the page: cards for what has a figure, below them small what has none, at the foot his places that hold nothing.</summary>
public class BattleResultGraphColumn : Component
{
    const float Width = 330, Spacing = 4, MoveSeconds = 0.25f;

    /// <summary>A card's parts are laid out for these heights, from one card to the next.</summary>
    static readonly float[] CardHeights = [174, 136, 108];
    const float Heading = 36, IconHeight = 82, PlaceHeight = 42;
    const int SmallInRow = 4;

    /// <summary>Above what did nothing, and above the empty places.</summary>
    public Label m_Idle = null!, m_Places = null!;

    /// <summary>Of its upper left corner, from that of the lines.</summary>
    public Vector2 m_Corner;

    List<CellData> m_Cells = [];

    int Cards => m_Cells.Count(static cell => cell.curValue > 0);

    int Empty => m_Cells.Count(static cell => cell.sid == -1);

    int Idle => m_Cells.Count - Cards - Empty;

    float SmallRoom => Rows(Idle, IconHeight) + Rows(Empty, PlaceHeight);

    /// <summary>What it would take if it had the page for itself.</summary>
    public float Needs => Cards * CardHeights[Math.Clamp(Cards - 2, 0, 2)] + SmallRoom;

    static float Rows(int count, float height) => count == 0 ? 0 : Heading + (count + SmallInRow - 1) / SmallInRow * height;

    public void Refresh(PlayerData data)
    {
        m_Cells = data.cells;
        m_Idle.SetKey($"result_graph_idle_{m_Cells[0].curSumType:D}");
    }

    /// <summary>The most that its cards can have.</summary>
    public float CardHeight(float room)
    {
        float each = (room - SmallRoom) / Math.Max(1, Cards);
        return CardHeights.FirstOrDefault(height => height <= each, each);
    }

    /// <summary>What did nothing stands in the middle of what the cards leave.</summary>
    /// <param name="view">Of the item at that place in the list.</param>
    public void Place(float room, float cardHeight, Func<int, BattleResultGraphCell> view)
    {
        float cards = Cards * cardHeight, foot = room - Rows(Empty, PlaceHeight);
        float idle = (cards + foot - Rows(Idle, IconHeight)) / 2;
        Place(m_Idle, idle, Idle);
        Place(m_Places, foot, Empty);
        int card = 0, icon = 0, place = 0;
        for (int i = 0; i < m_Cells.Count; i++)
        {
            if (m_Cells[i].curValue > 0) view(i).Place(m_Corner + new Vector2(0, card++ * cardHeight), new(Width, cardHeight - Spacing));
            else if (m_Cells[i].sid != -1) PlaceSmall(view(i), icon++, Idle, idle, IconHeight);
            else PlaceSmall(view(i), place++, Empty, foot, PlaceHeight);
        }
    }

    static void Place(Label heading, float y, int count)
    {
        Vector2 to = new(0, -y - Heading / 2);
        Tween.KillAll(heading.Rect);
        if (heading.Object.ActiveSelf) heading.Rect.AnchorTo(to, MoveSeconds).SetEase(Ease.OutQuad);
        else heading.Rect.AnchoredPosition = to;
        heading.Object.SetActive(count > 0);
    }

    void PlaceSmall(BattleResultGraphCell view, int i, int count, float y, float height)
    {
        const float width = Width / SmallInRow;
        int row = i / SmallInRow, inRow = Math.Min(SmallInRow, count - row * SmallInRow);
        Vector2 corner = new((Width - inRow * width) / 2 + i % SmallInRow * width, y + Heading + row * height);
        view.Place(m_Corner + corner + new Vector2(Spacing / 2, 0), new(width - Spacing, height - Spacing));
    }

    /// <summary>Before the page is opened again.</summary>
    public void Clear()
    {
        m_Idle.Object.SetActive(false);
        m_Places.Object.SetActive(false);
    }
}
