using Drawing;
using Drawing.Models;
using static Drawing.Colors;
using static Drawing.Shape;

namespace Textures.Weapon;

/// A gun in one of its looks. It's a small model from which all its pictures are drawn. Its barrel points ahead, and lengths
/// are centimetres.
abstract class Gun
{
    readonly Lazy<Model> _model;
    readonly Lazy<Model> _heldModel;

    protected Gun() => (_model, _heldModel) = (new(() => Built(Build)), new(() => Built(BuildHeld)));

    /// All guns in all looks.
    public static IReadOnlyList<Gun> All =>
        [.. Magpie.Looks, .. Cricket.Looks, .. Thunderjug.Looks, .. Longneedle.Looks, .. SewingMachine.Looks];

    protected const string Mint = "#5FE0B8";
    protected const string Cream = "#FFF1DD";
    protected const string Silver = "#BDB5C9";
    protected const string Walnut = "#B2734E";

    /// The numbers of the gun and of the look, as in the tables.
    public abstract int Id { get; }
    public required int Look { get; init; }

    /// How richly this look is decorated: 0 is plain, 2 the finest.
    public int Decor { get; init; }

    /// Where the shot comes out.
    public abstract Point Muzzle { get; }

    public abstract Grip Grip { get; }

    /// How the gun lies in small pictures for lists. `Slant` lifts the muzzle so far that the gun fills a square.
    public abstract Pose Pose { get; }
    public abstract double Slant { get; }

    /// How far the muzzle comes nearer in all other pictures from the side.
    public virtual double Turn => 7;

    /// How the player holds the gun, and where his left hand supports it.
    public abstract Hold Hold { get; }
    public virtual Support? Support => null;

    /// What his left hand puts into the gun, if it's a single round.
    public virtual Round? Round => null;

    /// The parts of the picture in his hands, from the back to the front. Each is a picture of its own, because the game moves
    /// some of them. Apart from the layers of the model, "arm" is what the gun hides of the right hand, "hand" its other part,
    /// and "fore" the left hand.
    public abstract string[] Layers { get; }

    /// The layers that move, by name.
    public abstract Dictionary<string, Movement> Movements { get; }

    /// Where empty cases fly out, and how far below the muzzle the shot's word appears.
    public abstract Point ShellPort { get; }
    public virtual int Word => 10;

    /// The model, and how it is in the player's hands.
    public Model Model => _model.Value;
    public Model HeldModel => _heldModel.Value;

    protected abstract void Build(Model gun);

    /// Most guns look the same in the player's hands.
    protected virtual void BuildHeld(Model gun) => Build(gun);

    static Model Built(Action<Model> build)
    {
        var model = new Model();
        build(model);
        return model;
    }

    /// The head of a screw on the sides of a part.
    protected static void Screw(Solid part, double x, double y, double radius = .42, Color? color = null)
    {
        part.Sides.Inked(Circle(x, y, radius), color ?? Lit(part.Color, .5), .13);
        part.Sides.Stroke(Line((x - radius * .5, y - radius * .3), (x + radius * .5, y + radius * .3)), Ink, .13);
    }

    /// Two reflections across the sides of a part.
    protected static void Shine(Solid part, double x, double bottom, double top)
    {
        foreach (var (left, right) in new[] { (x, x + 1.1), (x + 1.6, x + 2.1) })
            part.Sides.Fill(Corners((left, bottom), (right, bottom), (right + .5, top), (left + .5, top)), Light, .3);
    }

    protected static void Flower(Solid part, double x, double y, double radius, Color color)
    {
        part.Sides.Inked(Smooth([.. Star(x, y, radius, radius * .66, start: 180).All], closed: true, pull: .6), color, .1);
        part.Sides.Fill(Circle(x, y, radius * .3), Cream);
    }
}

/// How far a gun is turned, in degrees: `Turn` brings the muzzle nearer, and `Lift` raises it.
readonly record struct Pose(double Turn, double Lift);
