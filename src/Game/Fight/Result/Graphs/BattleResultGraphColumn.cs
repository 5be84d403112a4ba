using ResultGraph;

/// <summary>One player's side of the page: cards for what has a figure; below them, as large as the rest of the page allows, tiles for what has none and for his empty places.</summary>
public class BattleResultGraphColumn : Component
{
    const float Width = 330, Spacing = 4, MoveSeconds = 0.25f;

    const float Heading = 40, WishedTile = 100, MostTile = 110;
    const int MostTilesInRow = 3;

    /// <summary>From one card to the next, as long as all lists have room for it.</summary>
    static readonly float[] CardHeights = [174, 136, 108];

    /// <summary>Whoever has carried little else than his gun has the page filled by it.</summary>
    const float LeastPosterHeight = 340, MostPosterHeight = 400;

    /// <summary>Above what did nothing.</summary>
    public Label m_Idle = null!;

    /// <summary>Of its upper left corner, from that of the lines.</summary>
    public Vector2 m_Corner;

    List<CellData> m_Cells = [];

    int Cards => m_Cells.Count(static cell => cell.curValue > 0);

    int Tiles => m_Cells.Count - Cards;

    /// <summary>In few rows, whose tiles are as large as it is wished if they aren't too many.</summary>
    float LeastTileRoom
    {
        get
        {
            if (Tiles == 0) return 0;
            int rows = Rows(MostTilesInRow), inRow = (Tiles + rows - 1) / rows;
            return Heading + rows * MathF.Min(WishedTile, Width / inRow);
        }
    }

    /// <summary>What it would take if it had the page for itself.</summary>
    public float Room => Cards * CardHeights[Math.Clamp(Cards - 2, 0, 2)] + LeastTileRoom;

    int Rows(int inRow) => (Tiles + inRow - 1) / inRow;

    public void Refresh(PlayerData data) => m_Cells = data.cells;

    /// <summary>The most that its cards can have.</summary>
    public float CardHeight(float room)
    {
        float each = (room - LeastTileRoom) / Math.Max(1, Cards);
        return Tiles == 0 && each >= LeastPosterHeight ? MathF.Min(each, MostPosterHeight) : MathF.Min(each, CardHeights[0]);
    }

    /// <summary>The largest that its tiles can be below its cards.</summary>
    public float TileSize(float above, float room, float cardHeight)
    {
        float rest = room - above - Cards * cardHeight - Heading;
        return Tiles == 0 ? MostTile : Enumerable.Range(1, MostTilesInRow).Max(inRow => MathF.Min(MostTile, MathF.Min(Width / inRow, rest / Rows(inRow))));
    }

    int RowsOf(float tile) => Rows(Math.Clamp((int)(Width / tile + 0.01f), 1, MostTilesInRow));

    /// <summary>Between which the heading of the tiles can begin: right below the cards, or so that the tiles end with the page.</summary>
    public (float First, float Last) TilesTop(float above, float room, float cardHeight, float tile) =>
        (above + Cards * cardHeight, room - Heading - RowsOf(tile) * tile);

    /// <param name="above">Is taken by the words that nobody did anything.</param>
    /// <param name="view">Of the item at that place in the list.</param>
    public void Place(float above, float room, float cardHeight, float tileSize, float tilesTop, SumType shown, Func<int, BattleResultGraphCell> view)
    {
        int rows = RowsOf(tileSize);
        Say(above > 0 ? "result_graph_carried"   // that they did nothing has been said
            : Tiles == 0 ? "result_graph_no_more"
            : m_Cells.Exists(static cell => cell is { curValue: 0, sid: not -1 }) ? $"result_graph_idle_{shown:D}" : "result_graph_places", tilesTop, isRoom: room - above - Cards * cardHeight >= Heading);
        int card = 0, tile = 0;
        for (int i = 0; i < m_Cells.Count; i++)
        {
            if (m_Cells[i].curValue > 0)
            {
                view(i).Place(m_Corner + new Vector2(0, above + card++ * cardHeight), new(Width, cardHeight - Spacing));
                continue;
            }
            int most = (Tiles + rows - 1) / rows, row = tile / most, inRow = Math.Min(most, Tiles - row * most);
            view(i).PlaceTile(m_Corner + new Vector2((Width - inRow * tileSize + Spacing) / 2 + tile++ % most * tileSize, tilesTop + Heading + row * tileSize), tileSize - Spacing);
        }
    }

    void Say(string key, float top, bool isRoom)
    {
        m_Idle.SetKey(key);
        Vector2 at = new(0, -top - Heading / 2);
        Tween.KillAll(m_Idle.Rect);
        if (m_Idle.Object.ActiveSelf) m_Idle.Rect.AnchorTo(at, MoveSeconds).SetEase(Ease.OutQuad);
        else m_Idle.Rect.AnchoredPosition = at;
        m_Idle.Object.SetActive(isRoom);
    }

    /// <summary>Before the page is opened again.</summary>
    public void Clear() => m_Idle.Object.SetActive(false);
}
