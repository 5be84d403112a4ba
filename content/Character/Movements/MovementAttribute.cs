namespace Character;

/// Marks a method that moves the figure, and gives the movement the name by which the game plays it. The method also gets the
/// `values`.
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
class MovementAttribute(string name, double seconds, params object[] values) : Attribute
{
    public bool Loops { get; init; }

    /// Whether the movement is added to the one that runs at the same time.
    public bool IsAdded { get; init; }

    /// The name of a second movement, which is the mirror image.
    public string? Mirrored { get; init; }

    /// How the figure stands before the method moves it, and what is added to the movement's name.
    protected virtual (Action<MovingFigure> Pose, string Ending)[] Poses => [(_ => { }, "")];

    public IEnumerable<(string Name, MovingFigure Movement)> Movements(Action<object[]> method)
    {
        foreach (var (pose, ending) in Poses)
        {
            yield return (name + ending, Movement(pose, mirrored: false));
            if (Mirrored != null)
                yield return (Mirrored + ending, Movement(pose, mirrored: true));
        }

        MovingFigure Movement(Action<MovingFigure> pose, bool mirrored)
        {
            var figure = new MovingFigure(seconds) { Loops = Loops, IsAdded = IsAdded };
            pose(figure);
            figure.Mirrored = mirrored;
            method([figure, .. values]);
            return figure;
        }
    }
}

/// Marks a movement in which the figure aims to the front with both hands. There is one for long and one for short guns.
sealed class AimingAttribute(string name, double seconds) : MovementAttribute(name, seconds)
{
    protected override (Action<MovingFigure>, string)[] Poses =>
        [(Character.Poses.AimsALongGun, "/longgun"), (Character.Poses.AimsAShortGun, "/shotgun")];
}

/// Marks a movement in which the figure holds the gun up in the left hand, and begins with the right one on its hip.
sealed class GunUpAttribute(string name, double seconds) : MovementAttribute(name, seconds)
{
    protected override (Action<MovingFigure>, string)[] Poses => [(Character.Poses.HoldsTheGunUp, "")];
}

/// The file from which the game reads all movements. README.md explains the format.
static class Movements
{
    [Json("avatar.movements")]
    static object Json(Marked<MovementAttribute>[] methods) =>
        new
        {
            Animations = methods
                .SelectMany(method => method.Mark.Movements(method.Call))
                .ToDictionary(one => one.Name, one => one.Movement.ToJson()),
        };
}
