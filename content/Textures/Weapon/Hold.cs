using Drawing;
using Drawing.Models;

namespace Textures.Weapon;

/// How the player sees a gun in his hands: the point 0, 0, 0 of its model is at this place of the picture, and that far away.
/// The gun points to what he looks at, `Reach` centimetres away.
sealed record Hold(Corner Place, double Distance, double Reach)
{
    /// The middle of the screen.
    public static readonly Corner Aim = (375, 233);

    public Camera Camera
    {
        get
        {
            const double Lens = 764;
            Point origin = ((Place.X - Aim.X) * Distance / Lens, (Aim.Y - Place.Y) * Distance / Lens, Distance);
            var ahead = (Point.Ahead * Reach - origin).Unit;
            var right = Point.Cross(Point.Up, ahead).Unit;
            return new(right, Point.Cross(ahead, right), ahead, origin, Lens, Aim);
        }
    }
}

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

/// Where the left hand holds the gun. `Along` is the place of its first finger, and the others are so far `Apart`.
sealed record Support(double Along, double Apart, double Bottom, double Top, double Width);

/// A round in the left hand. `Tip` is the length of its bullet. If the whole length is 0, only the hand is drawn.
sealed record Round(double Width, double Tip, double Length, string Color);

/// How a layer moves around its pivot.
sealed record Movement(Point Pivot)
{
    /// How far a shot moves it, or a hand that loads the gun.
    public Point Way { get; init; }

    /// Such a way in the picture, for what a hand takes away.
    public Corner? Away { get; init; }

    /// How far it swings out of the gun, in the picture.
    public Corner? Open { get; init; }

    /// How far a shot turns it, in degrees.
    public int? Turn { get; init; }

    /// Layers that are shown one after the other while it turns.
    public string[]? Frames { get; init; }

    /// How it looks when it's open: with one empty chamber, with two and so on.
    public string[]? Empty { get; init; }
}
