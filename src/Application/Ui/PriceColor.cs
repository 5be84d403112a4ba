/// <summary>Colours of prices and other needs.</summary>
public static class PriceColor
{
    /// <summary>The player can't pay it.</summary>
    public static readonly Color Short = Color.Parse("#FF6B55");
}
