using ResultGraph;

/// <summary>One player's side of the page: cards for what has a figure; below them, as large as the rest of the page allows, tiles for what has none, and small ones for his empty places.</summary>
public class BattleResultGraphColumn : Component
{
    enum Kind { Card, Tile, Place }

    const float Width = 330, Spacing = 4, MoveSeconds = 0.25f;

    const float Heading = 40, WishedTile = 100, MostTile = 110;
    const int MostTilesInRow = 3;

    const int MostPlacesInRow = 5;
    const float PlaceSize = Width / MostPlacesInRow;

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

    int Places => m_Cells.Count(static cell => cell.sid == -1);

    int Tiles => m_Cells.Count - Cards - Places;

    bool IsAllCards => Tiles + Places == 0;

    int PlaceRows => (Places + MostPlacesInRow - 1) / MostPlacesInRow;

    float PlacesRoom => PlaceRows * PlaceSize;

    /// <summary>In few rows, whose tiles are as large as it is wished if they aren't too many.</summary>
    float LeastTileRoom
    {
        get
        {
            if (Tiles == 0) return IsAllCards ? 0 : Heading + PlacesRoom;
            int rows = Rows(MostTilesInRow), inRow = (Tiles + rows - 1) / rows;
            return Heading + rows * MathF.Min(WishedTile, Width / inRow) + PlacesRoom;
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
        return IsAllCards && each >= LeastPosterHeight ? MathF.Min(each, MostPosterHeight) : MathF.Min(each, CardHeights[0]);
    }

    /// <summary>The largest that its tiles can be below its cards.</summary>
    public float TileSize(float above, float room, float cardHeight)
    {
        float rest = room - above - Cards * cardHeight - Heading - PlacesRoom;
        return Tiles == 0 ? MostTile : Enumerable.Range(1, MostTilesInRow).Max(inRow => MathF.Min(MostTile, MathF.Min(Width / inRow, rest / Rows(inRow))));
    }

    int RowsOf(float tile) => Rows(Math.Clamp((int)(Width / tile + 0.01f), 1, MostTilesInRow));

    /// <summary>Between which the heading of the tiles can begin: right below the cards, or so that the tiles end with the page.</summary>
    public (float First, float Last) TilesTop(float above, float room, float cardHeight, float tile) =>
        (above + Cards * cardHeight, room - Heading - RowsOf(tile) * tile - PlacesRoom);

    /// <param name="above">Is taken by the words that nobody did anything.</param>
    /// <param name="view">Of the item at that place in the list.</param>
    public void Place(float above, float room, float cardHeight, float tileSize, float tilesTop, Func<int, BattleResultGraphCell> view)
    {
        Say(above > 0 ? "result_graph_carried" : IsAllCards ? "result_graph_no_more" : Tiles > 0 ? "result_graph_idle" : "result_graph_places",
            tilesTop, isRoom: room - above - Cards * cardHeight >= Heading);
        var shown = Enumerable.Range(0, m_Cells.Count).ToLookup(i => m_Cells[i] switch { { sid: -1 } => Kind.Place, { curValue: > 0 } => Kind.Card, _ => Kind.Tile }, view);
        foreach (var (i, card) in shown[Kind.Card].Index()) card.Place(m_Corner + new Vector2(0, above + i * cardHeight), new(Width, cardHeight - Spacing));
        int rows = RowsOf(tileSize);
        PlaceTiles([.. shown[Kind.Tile]], rows, tilesTop + Heading, tileSize);
        PlaceTiles([.. shown[Kind.Place]], PlaceRows, tilesTop + Heading + rows * tileSize, PlaceSize);
    }

    /// <summary>In rows that are as equal as possible.</summary>
    void PlaceTiles(List<BattleResultGraphCell> tiles, int rows, float top, float size)
    {
        if (tiles.Count == 0) return;
        int most = (tiles.Count + rows - 1) / rows;
        foreach (var (i, tile) in tiles.Index())
        {
            int row = i / most, inRow = Math.Min(most, tiles.Count - row * most);
            tile.PlaceTile(m_Corner + new Vector2((Width - inRow * size + Spacing) / 2 + i % most * size, top + row * size), size - Spacing);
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
