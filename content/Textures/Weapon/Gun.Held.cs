namespace Textures.Weapon;

/// How the player holds a gun. Places are those of the gun's model.
abstract partial class Gun
{
    /// Where the player sees the gun.
    public abstract Hold Hold { get; }

    /// What the player's right hand holds.
    public abstract Grip Grip { get; }

    /// What the player's left hand holds, if the gun needs both.
    public virtual Support? Support => null;

    /// What the player's left hand puts into the gun, if that's a single round.
    public virtual Round? Round => null;

    /// Where shots come out, and empty cases.
    public abstract Point Muzzle { get; }
    public abstract Point ShellPort { get; }

    /// How far below the muzzle the shot's word appears.
    public virtual int Word => 10;

    /// The pictures that lie on each other, from the back to the front. Most are layers of the model. "arm" is also what the
    /// gun hides of the right hand, "hand" the other part of it, and "fore" the left hand.
    public abstract string[] Layers { get; }

    /// The layers that move, by name.
    public abstract Dictionary<string, MovingLayer> Movements { get; }

    public Model HeldModel => _heldModel.Value;

    /// Most guns look the same in the player's hands.
    protected virtual void BuildHeld(Model gun) => Build(gun);
}

/// How a layer moves around its pivot.
sealed record MovingLayer(Point Pivot)
{
    /// How far a shot or a loading hand moves the layer, as a way in the model.
    public Point Way { get; init; }

    /// How far a hand takes the layer away from the gun, in units of the picture.
    public Corner? Away { get; init; }

    /// How far the layer swings out of the gun, in units of the picture.
    public Corner? Open { get; init; }

    /// How far a shot turns the layer, in degrees.
    public int? Turn { get; init; }

    /// Layers that are shown one after the other while this one turns.
    public string[] Frames { get; init; } = [];

    /// Layers that show an open cylinder: with one empty chamber, with two and so on.
    public string[] Empty { get; init; } = [];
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

/// A round in the left hand, in units of the picture. `Tip` is the length of its bullet. If the whole length is 0, only the
/// hand is drawn.
sealed record Round(double Width, double Tip, double Length, string Color);
