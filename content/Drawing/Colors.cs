namespace Drawing;

/// The colours that have names, and how to mix new ones. All others are written where they are used: "#FF8A3C".
public static class Colors
{
    // Outlines, shadows and light
    public const string Ink = "#1D1638";
    public const string Shade = "#2A1F5C";
    public const string Light = "#FFF0C8";
    public const string White = "#FFFFFF";

    // Almost white: the brightest spot of something yellow, and paper
    public const string Spark = "#FFFBE0";
    public const string Paper = "#FFFBEF";

    public const string Gold = "#FFD447";
    public const string Lemon = "#FFE27A";
    public const string Amber = "#F2A33A";
    public const string Flame = "#FF8A3C";
    public const string Ember = "#E2491F";
    public const string Red = "#F0563E";
    public const string Wine = "#A23C33";
    public const string Blue = "#4A7FC9";

    // From light to dark, for everything that is neither warm nor cold
    public const string Lilac = "#8C86D6";
    public const string Steel = "#6D6BB0";
    public const string Plum = "#4B448E";
    public const string Dusk = "#2A2357";
    public const string Night = "#241E4C";

    /// The colour between two others: the first one if `part` is 0, the second one if it's 1.
    public static Color Mix(Color first, Color second, double part) =>
        new(
            first.Red + (second.Red - first.Red) * part,
            first.Green + (second.Green - first.Green) * part,
            first.Blue + (second.Blue - first.Blue) * part
        );

    /// The colour in a brighter light.
    public static Color Lit(Color color, double part = .35) => Mix(color, Light, part);

    /// The colour in the shadow.
    public static Color Dim(Color color, double part = .35) => Mix(color, Shade, part);
}
