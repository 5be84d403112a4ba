using ResultGraph;

/// <summary>One player's side of the page: cards for what has a figure, below them small what has none, at the foot his places that hold nothing.</summary>
public class BattleResultGraphColumn : Component
{
    const float Width = 330, Spacing = 4, MoveSeconds = 0.25f;

    /// <summary>A card's parts are laid out for these heights, from one card to the next.</summary>
    static readonly float[] CardHeights = [174, 136, 108];
    const float Heading = 36, IconHeight = 82, PlaceHeight = 74;
    const int IconsInRow = 4, PlacesInRow = 5;

    /// <summary>Above what did nothing, and above the empty places.</summary>
    public Label m_Idle = null!, m_Places = null!;

    /// <summary>Of its upper left corner, from that of the lines.</summary>
    public Vector2 m_Corner;

    List<CellData> m_Cells = [];

    int Cards => m_Cells.Count(static cell => cell.curValue > 0);

    int Empty => m_Cells.Count(static cell => cell.sid == -1);

    int Idle => m_Cells.Count - Cards - Empty;

    public float SmallRoom => Block(Idle, IconsInRow, IconHeight) + Block(Empty, PlacesInRow, PlaceHeight);

    /// <summary>What its cards would take if they had the page for themselves.</summary>
    public float CardRoom => Cards * CardHeights[Math.Clamp(Cards - 2, 0, 2)];

    static int Rows(int count, int inRow) => (count + inRow - 1) / inRow;

    static float Block(int count, int inRow, float height) => count == 0 ? 0 : Heading + Rows(count, inRow) * height;

    public void Refresh(PlayerData data, SumType shown)
    {
        m_Cells = data.cells;
        m_Idle.SetKey($"result_graph_idle_{shown:D}");
    }

    /// <summary>The most that its cards can have.</summary>
    public float CardHeight(float room)
    {
        float each = room / Math.Max(1, Cards);
        return CardHeights.FirstOrDefault(height => height <= each, each);
    }

    /// <param name="above">Is taken by the words that nobody did anything.</param>
    /// <param name="idle">Where what did nothing begins, the same for both players.</param>
    /// <param name="view">Of the item at that place in the list.</param>
    public void Place(float above, float idle, float room, float cardHeight, Func<int, BattleResultGraphCell> view)
    {
        float foot = room - Block(Empty, PlacesInRow, PlaceHeight);
        if (above > 0) m_Idle.SetKey("result_graph_carried");   // that they did nothing has been said
        Place(m_Idle, idle, Idle);
        Place(m_Places, foot, Empty);
        int card = 0, icon = 0, place = 0;
        for (int i = 0; i < m_Cells.Count; i++)
        {
            if (m_Cells[i].curValue > 0) view(i).Place(m_Corner + new Vector2(0, card++ * cardHeight), new(Width, cardHeight - Spacing));
            else if (m_Cells[i].sid != -1) PlaceSmall(view(i), icon++, Idle, IconsInRow, idle, IconHeight);
            else PlaceSmall(view(i), place++, Empty, PlacesInRow, foot, PlaceHeight);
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

    void PlaceSmall(BattleResultGraphCell view, int i, int count, int mostInRow, float y, float height)
    {
        float width = Width / mostInRow;
        int rows = Rows(count, mostInRow), most = (count + rows - 1) / rows, row = i / most, inRow = Math.Min(most, count - row * most);
        Vector2 corner = new((Width - inRow * width) / 2 + i % most * width, y + Heading + row * height);
        view.Place(m_Corner + corner + new Vector2(Spacing / 2, 0), new(width - Spacing, height - Spacing));
    }

    /// <summary>Before the page is opened again.</summary>
    public void Clear()
    {
        m_Idle.Object.SetActive(false);
        m_Places.Object.SetActive(false);
    }
}
