namespace ResultGraph;

/// <summary>
/// Divides the panel's height on one tab. From top to bottom there are the first card of each player, their other cards, one band of tiles, and the
/// player's empty slots. The sizes follow from the number of each. The fullest tab decides how high the panel is; on the others cards and tiles are
/// larger.
/// </summary>
/// <param name="Rows">The number of cards of the player who has more.</param>
/// <param name="Height">The height that is divided.</param>
public sealed record GraphRoom(int Rows, int OwnTiles, int RivalTiles, int Slots, float Height = 0)
{
    public const float Width = 674, Heading = 44, Gap = 14;

    /// <summary>The height of an empty slot.</summary>
    public const float SlotHeight = 44;

    /// <summary>The largest height that cards, tiles and empty slots may have together.</summary>
    const float Most = 736;

    /// <summary>The size of a tile on the fullest tab, and its largest size on tabs with more room.</summary>
    const float UsualTile = 84, MostTile = 104;

    const int TilesInRow = 8;

    /// <summary>On the fullest tab: the height of a player's first card, and of each card below it. Both include a gap.</summary>
    const float FirstRow = 224, NextRow = 128;

    /// <summary>The height of the text that is shown when there are no cards.</summary>
    const float Words = 190;

    public static GraphRoom Of(GraphData data, SumType type)
    {
        var (own, rival) = (data.SelfData!, data.EnemyData!);
        int ownCards = data.Cards(own, type).Count, rivalCards = data.Cards(rival, type).Count, slots = own.cells.Count(static cell => cell.isEmpty);
        return new(Math.Max(ownCards, rivalCards), own.cells.Count - slots - ownCards, rival.cells.Count - rivalCards, slots);
    }

    /// <summary>The height that this tab of the graphs panel needs at least.</summary>
    public float Least => MathF.Min(Most, LeastCards + Band(UsualTile) + SlotRoom);

    float LeastCards => Rows == 0 ? Words : FirstRow + (Rows - 1) * NextRow;

    public int TileRows => (OwnTiles + RivalTiles + TilesInRow - 1) / TilesInRow;

    /// <summary>How many tiles of one player stand side by side, when both players' tiles have the same number of rows.</summary>
    public int Columns(int tiles) => (tiles + TileRows - 1) / TileRows;

    /// <summary>The size of the tiles, which stand for items that did nothing.</summary>
    public float Tile => TileOf(Largest);

    float Largest => Math.Clamp((Height - LeastCards - SlotRoom - Heading - Gap) / TileRows, UsualTile, MostTile);

    float TileOf(float most) => MathF.Min(most, (Width - Gap) / (Columns(OwnTiles) + Columns(RivalTiles)));

    float Band(float mostTile) => TileRows == 0 ? 0 : Heading + TileRows * TileOf(mostTile) + Gap;

    float SlotRoom => Slots == 0 ? 0 : Heading + SlotHeight;

    /// <summary>The height that tiles and empty slots leave for the cards. The band of tiles begins below it.</summary>
    public float Cards => AboveSlots - Band(Largest);

    public float AboveSlots => Height - SlotRoom;

    /// <summary>The height of each card below a player's first one, with a gap.</summary>
    public float Row => Rows < 2 ? 0 : MathF.Min((Cards - FirstRow) / (Rows - 1), Cards / Rows);

    /// <summary>The height of a player's first card, with a gap.</summary>
    public float First => Cards - Math.Max(0, Rows - 1) * Row;
}
