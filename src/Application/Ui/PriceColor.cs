/// <summary>Text colours of prices and other requirements.</summary>
public static class PriceColor
{
    /// <summary>For a price that the player can't pay.</summary>
    public static readonly Color Short = Color.Parse("#FF6B55");
}
