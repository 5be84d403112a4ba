namespace Textures.Weapon;

/// A gun in one of its looks. It's a small model, from which all its pictures are drawn. Gun.Held.cs tells how the player
/// holds it.
abstract partial class Gun
{
    protected const string Mint = "#5FE0B8";
    protected const string Cream = "#FFF1DD";
    protected const string Silver = "#BDB5C9";
    protected const string Walnut = "#B2734E";

    readonly Lazy<Model> _model;
    readonly Lazy<Model> _heldModel;

    protected Gun() => (_model, _heldModel) = (new(() => Built(Build)), new(() => Built(BuildHeld)));

    /// All guns in all looks.
    public static IReadOnlyList<Gun> All =>
        [.. Magpie.Looks, .. Cricket.Looks, .. Thunderjug.Looks, .. Longneedle.Looks, .. SewingMachine.Looks];

    /// The number of the gun, and that of the look, as in the tables.
    public abstract int Id { get; }
    public required int Look { get; init; }

    /// How richly this look is decorated: 0 is plain, 2 the finest.
    public int Decor { get; init; }

    /// How far the muzzle comes nearer in pictures from the side, in degrees.
    public virtual double Turn => 7;

    /// How far the muzzle is lifted in square pictures, so that the gun fills them.
    public abstract double Slant { get; }

    public Model Model => _model.Value;

    /// Adds all parts to the model. The barrel points ahead, and lengths are centimetres.
    protected abstract void Build(Model gun);

    static Model Built(Action<Model> build)
    {
        var model = new Model();
        build(model);
        return model;
    }

    /// The head of a screw on both sides of a part.
    protected static void Screw(Solid part, double x, double y, double radius = .42, Color? color = null)
    {
        part.Sides.Inked(Circle(x, y, radius), color ?? Lit(part.Color, .5), .13);
        part.Sides.Stroke(Line((x - radius * .5, y - radius * .3), (x + radius * .5, y + radius * .3)), Ink, .13);
    }

    protected static void Flower(Solid part, double x, double y, double radius, Color color)
    {
        var petals = Star(x, y, radius, radius * .66, start: 180).All;
        part.Sides.Inked(Smooth([.. petals], closed: true, pull: .6), color, .1);
        part.Sides.Fill(Circle(x, y, radius * .3), Cream);
    }
}
