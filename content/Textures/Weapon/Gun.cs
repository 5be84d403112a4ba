using Drawing;
using Drawing.Models;
using static Drawing.Colors;
using static Drawing.Shape;

namespace Textures.Weapon;

/// A gun in one of its looks. It's a small model from which all its pictures are drawn. Its barrel points ahead, and lengths
/// are centimetres.
abstract class Gun
{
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

    public Model Model()
    {
        var model = new Model();
        Build(model);
        return model;
    }

    protected abstract void Build(Model gun);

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

/// The corners of a gun's grip, as seen from the right: x is ahead, and y is up.
sealed record Grip(Corner FrontTop, Corner FrontBottom, Corner BackTop, Corner BackBottom, double Width)
{
    public Point Middle =>
        (
            0,
            (FrontTop.Y + FrontBottom.Y + BackTop.Y + BackBottom.Y) / 4,
            (FrontTop.X + FrontBottom.X + BackTop.X + BackBottom.X) / 4
        );
}
