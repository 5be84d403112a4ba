namespace Drawing;

/// What clothes, goods and furniture are made of. Plain colours first, then gradients for large shining things.
public static class Materials
{
    public const string Cream = "#FFF0D8";
    public const string Brass = "#FFC24D";
    public const string Wood = "#D98B4A";
    public const string Leather = "#C98B45";
    public const string Fox = "#F57A3D";
    public const string Grape = "#7A3F7E";
    public const string Mint = "#5FE0B8";
    public const string Teal = "#35A79C";
    public const string Silver = "#C9C5FF";
    public const string Tin = "#8D8AD0";
    public const string Lavender = "#9A92E0";
    public const string Violet = "#474795";
    public const string Navy = "#2F2F66";

    // The colour of seams and wrinkles in something white, and in something golden
    public const string Crease = "#C99F8A";
    public const string Rust = "#B4552A";

    public static readonly Paint Golden = Across("#FFF0A8", Brass, "#D9702E");
    public static readonly Paint Ivory = Across("#FFFAF0", Cream, "#ECC8B0");
    public static readonly Paint Scarlet = Across("#FF8A5C", Red, "#C23444");
    public static readonly Paint Orange = Across("#FFAB6A", Fox, "#D14F38");
    public static readonly Paint Azure = Across("#86C4F2", Blue, "#33509F");
    public static readonly Paint Lagoon = Across("#7FE0CC", Teal, "#23707C");
}
