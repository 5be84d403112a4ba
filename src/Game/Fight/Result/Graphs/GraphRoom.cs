namespace ResultGraph;

/// <summary>
/// How one tab shares the panel's height: what leads on either side faces each other, what else did something stands below, the rest in one band
/// of icons, then the player's empty slots. It follows from how many there are of each. The fullest tab decides how high the panel is; on the
/// others cards and icons are larger.
/// </summary>
/// <param name="Rows">Of cards, on the side that has more.</param>
/// <param name="Height">Of the panel's part that all of it shares.</param>
public sealed record GraphRoom(int Rows, int OwnTiles, int RivalTiles, int Slots, float Height = 0)
{
    public const float Width = 674, Heading = 44, Gap = 14;

    /// <summary>Of an empty slot.</summary>
    public const float SlotHeight = 44;

    /// <summary>The most that all of it can have together.</summary>
    const float Most = 736;

    /// <summary>Of an icon on the fullest tab, and where there is more room.</summary>
    const float UsualTile = 84, MostTile = 104;

    const int TilesInRow = 8;

    /// <summary>From the leading cards to the next, and from there on, on the fullest tab.</summary>
    const float FirstRow = 224, NextRow = 128;

    /// <summary>For the words in the cards' place.</summary>
    const float Words = 190;

    public static GraphRoom Of(GraphData data, SumType type)
    {
        var (own, rival) = (data.SelfData!, data.EnemyData!);
        int ownCards = data.Cards(own, type).Count, rivalCards = data.Cards(rival, type).Count, slots = own.cells.Count(static cell => cell.isEmpty);
        return new(Math.Max(ownCards, rivalCards), own.cells.Count - slots - ownCards, rival.cells.Count - rivalCards, slots);
    }

    /// <summary>The height that it needs.</summary>
    public float Least => MathF.Min(Most, LeastCards + Band(UsualTile) + SlotRoom);

    float LeastCards => Rows == 0 ? Words : FirstRow + (Rows - 1) * NextRow;

    public int TileRows => (OwnTiles + RivalTiles + TilesInRow - 1) / TilesInRow;

    /// <summary>Of the rows that they fill together.</summary>
    public int Columns(int tiles) => (tiles + TileRows - 1) / TileRows;

    /// <summary>An icon's size.</summary>
    public float Tile => TileOf(Largest);

    float Largest => Math.Clamp((Height - LeastCards - SlotRoom - Heading - Gap) / TileRows, UsualTile, MostTile);

    float TileOf(float most) => MathF.Min(most, (Width - Gap) / (Columns(OwnTiles) + Columns(RivalTiles)));

    float Band(float mostTile) => TileRows == 0 ? 0 : Heading + TileRows * TileOf(mostTile) + Gap;

    float SlotRoom => Slots == 0 ? 0 : Heading + SlotHeight;

    /// <summary>All that the others leave. The band of icons begins below.</summary>
    public float Cards => AboveSlots - Band(Largest);

    public float AboveSlots => Height - SlotRoom;

    /// <summary>From a card to the next, from the second one on.</summary>
    public float Row => Rows < 2 ? 0 : MathF.Min((Cards - FirstRow) / (Rows - 1), Cards / Rows);

    /// <summary>From the leading cards to the next.</summary>
    public float First => Cards - Math.Max(0, Rows - 1) * Row;
}
