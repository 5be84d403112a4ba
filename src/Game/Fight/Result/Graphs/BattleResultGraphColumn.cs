using ResultGraph;

/// <summary>One player's side of the page: cards for whatever has a figure, tiles for what else was carried.</summary>
public class BattleResultGraphColumn : Component
{
    const float Width = 330, Spacing = 4;

    /// <summary>Below the tiles.</summary>
    public UiRect m_Ground = null!;

    /// <summary>Of its upper left corner, from that of the lines.</summary>
    public Vector2 m_Corner;

    List<CellData> m_Cells = [];

    public int Cards => m_Cells.Count(static cell => cell.isCard);

    public int Tiles => m_Cells.Count(IsTile);

    public int Empty => m_Cells.Count(static cell => cell.isEmpty);

    public void Refresh(PlayerData data) => m_Cells = data.cells;

    /// <summary>From the top down; a shorter side leaves the rest free.</summary>
    /// <param name="first">Of the first card: from there to the next.</param>
    /// <param name="row">From one card to the next.</param>
    /// <param name="view">Of the item at that place in the list.</param>
    public void PlaceCards(float first, float row, Func<int, BattleResultGraphCell> view)
    {
        foreach (var (i, card) in Views(static cell => cell.isCard, view).Index())
            if (i == 0) card.Place(m_Corner, new(Width, first - Spacing));
            else card.Place(m_Corner + new Vector2(0, first + (i - 1) * row), new(Width, row - Spacing));
    }

    /// <summary>In rows that are as equal as possible.</summary>
    public void PlaceTiles(Vector2 corner, float width, int rows, float size, Func<int, BattleResultGraphCell> view)
    {
        m_Ground.Object.SetActive(Tiles > 0);
        if (Tiles == 0) return;
        m_Ground.SizeDelta = new(width, rows * size + 2 * Spacing);
        m_Ground.AnchoredPosition = new(corner.X, -corner.Y);
        int most = (Tiles + rows - 1) / rows;
        float top = (rows - (Tiles + most - 1) / most) * size / 2;   // few don't fill all rows
        foreach (var (i, tile) in Views(IsTile, view).Index())
        {
            int row = i / most, inRow = Math.Min(most, Tiles - row * most);
            tile.PlaceTile(corner + new Vector2((width - inRow * size + Spacing) / 2 + i % most * size, top + row * size + 1.5f * Spacing), size - Spacing);
        }
    }

    static bool IsTile(CellData cell) => !cell.isCard && !cell.isEmpty;

    /// <summary>Guns lead where damage is dealt; what was taken or healed stands by its amount.</summary>
    IEnumerable<BattleResultGraphCell> Views(Func<CellData, bool> which, Func<int, BattleResultGraphCell> view) =>
        m_Cells.Index().Where(cell => which(cell.Item)).OrderByDescending(static cell => cell.Item.curSumType == SumType.Deal ? 0 : cell.Item.curValue)
            .Select(cell => view(cell.Index));
}
