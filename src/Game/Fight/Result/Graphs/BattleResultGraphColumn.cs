using ResultGraph;

/// <summary>One player's side of the graphs panel: cards for the items that have a value, and small tiles for the others that were carried.</summary>
public class BattleResultGraphColumn : Component
{
    const float Width = 330, Spacing = 4;

    /// <summary>The background behind the tiles.</summary>
    public UiRect m_Ground = null!;

    /// <summary>The column's upper left corner, from the upper left corner of the list.</summary>
    public Vector2 m_Corner;

    /// <summary>Places the player's cards from the top down. If the opponent has more cards, the rest of this column stays free.</summary>
    /// <param name="view">Returns the cell of an item by the item's index in the player's list.</param>
    public void PlaceCards(PlayerData player, GraphRoom room, Func<int, BattleResultGraphCell> view)
    {
        foreach (var (i, card) in Views(player, static cell => cell.isCard, view).Index())
            if (i == 0) card.Place(m_Corner, new(Width, room.First - Spacing));
            else card.Place(m_Corner + new Vector2(0, room.First + (i - 1) * room.Row), new(Width, room.Row - Spacing));
    }

    /// <summary>Places the player's tiles in rows that are as equal as possible.</summary>
    public void PlaceTiles(PlayerData player, Vector2 corner, float width, GraphRoom room, Func<int, BattleResultGraphCell> view)
    {
        BattleResultGraphCell[] tiles = [.. Views(player, static cell => !cell.isCard && !cell.isEmpty, view)];
        m_Ground.Object.SetActive(tiles.Length > 0);
        if (tiles.Length == 0) return;
        var (rows, size) = (room.TileRows, room.Tile);
        m_Ground.SizeDelta = new(width, rows * size + 2 * Spacing);
        m_Ground.AnchoredPosition = new(corner.X, -corner.Y);
        int most = room.Columns(tiles.Length);
        float top = (rows - (tiles.Length + most - 1) / most) * size / 2;   // in the middle, if the tiles don't fill all rows
        foreach (var (i, tile) in tiles.Index())
        {
            int row = i / most, inRow = Math.Min(most, tiles.Length - row * most);
            tile.PlaceTile(corner + new Vector2((width - inRow * size + Spacing) / 2 + i % most * size, top + row * size + 1.5f * Spacing), size - Spacing);
        }
    }

    /// <summary>
    /// The cells of some of the player's items in the order in which they stand: for dealt damage the gun first, otherwise the highest value first.
    /// </summary>
    static IEnumerable<BattleResultGraphCell> Views(PlayerData player, Func<CellData, bool> which, Func<int, BattleResultGraphCell> view) =>
        player.cells.Index().Where(cell => which(cell.Item)).OrderByDescending(static cell => cell.Item.curSumType.IsDealt() ? 0 : cell.Item.curValue)
            .Select(cell => view(cell.Index));
}
