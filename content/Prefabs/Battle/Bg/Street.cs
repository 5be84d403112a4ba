namespace Prefabs.Battle.Bg;

/// What all places have in common. The player stands in the middle of a street and looks along it.
static class Street
{
    public static readonly Camera Camera = new(600, 800);

    /// Where the ground begins at the lower edge of the picture.
    public const double Near = 1.5;

    /// How far the houses and the kerbs are from the middle of the street.
    public const double Wall = 5;
    public const double Kerb = 2.9;

    /// The shadow at the foot of something that stands on the street.
    public static void FootShadow(Canvas canvas, double x, double z, double width) =>
        canvas.Fill(Camera.Ground().On(Oval(x, z, width, width * .55)), Ink, .4);
}
