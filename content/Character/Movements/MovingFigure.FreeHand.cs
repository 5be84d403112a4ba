using Engine;

namespace Character;

/// The right hand, while the left one holds the gun.
sealed partial class MovingFigure
{
    /// The hand's place on the hip.
    public const string Hip = "86,272";

    /// The place of a raised fist. Nearer to hair and hats it would seem to hold the head.
    public const string RaisedFist = "168,586";

    const double ShoulderX = 90,
        ShoulderY = 394,
        ArmLength = 168;

    /// Opens the hand between these times.
    public void OpensHand(double from, double to) => Shows("hand_r", $"{from}: hand_r_open; {to}: hand_r");

    /// Moves the hand from the hip to one point after the other. The points are measured from the feet of the standing figure.
    /// Each way has keys for so many `pieces`, because the hand would swing out over the lobby's buttons if only the joints
    /// turned. With `stretches` the arm becomes longer for points that are too far away.
    public void MovesHand(Keys points, int times = 1, int pieces = 4, bool stretches = false)
    {
        var way = Straight(points.From(Hip).Repeated(times).List, pieces).ToList();
        var arms = way.Select(point => ArmTo(point.Numbers[0] - ShoulderX, point.Numbers[1] - ShoulderY)).ToList();
        // The elbow turns the short way, also where it comes to the arm's other side
        for (var i = arms.Count - 2; i >= 0; i--)
            arms[i] = arms[i] with { Elbow = arms[i].Elbow + 360 * Math.Round((arms[i + 1].Elbow - arms[i].Elbow) / 360) };

        Forget("arm_r");
        Forget("forearm_r");
        RightArm.Turns(Keys(arm => [arm.Shoulder]));
        RightForearm.Turns(Keys(arm => [arm.Elbow]));
        if (stretches)
        {
            RightArm.Stretches(Keys(arm => [1, arm.Stretch]));
            RightHand.Stretches(Keys(arm => [1, 1 / arm.Stretch]));
        }

        Keys Keys(Func<(double Shoulder, double Elbow, double Stretch), double[]> numbers) =>
            new([.. way.Zip(arms, (point, arm) => point with { Numbers = numbers(arm) })]);
    }

    static IEnumerable<Key> Straight(IReadOnlyList<Key> points, int pieces)
    {
        yield return points[0];
        foreach (var (from, to) in points.Zip(points.Skip(1)))
        {
            for (var i = 1; i < pieces; i++)
            {
                var way = to.Arrival.Way((float)i / pieces);
                yield return new(
                    from.Time + (to.Time - from.Time) * i / pieces,
                    [.. from.Numbers.Zip(to.Numbers, (a, b) => a + (b - a) * way)],
                    Arrival.Line
                );
            }
            yield return pieces > 1 ? to with { Arrival = Arrival.Line } : to;
        }
    }

    /// The degrees of the joints if the hand is so far to the right of the shoulder and above it, and how much longer the arm is.
    static (double Shoulder, double Elbow, double Stretch) ArmTo(double right, double up)
    {
        var distance = double.Hypot(right, up);
        var direction = double.RadiansToDegrees(Math.Atan2(right, -up));
        if (direction < -120)
            direction += 360;
        // An arm that is quite straight would throw the hand far out when the elbow changes sides
        var bend = double.RadiansToDegrees(Math.Acos(Math.Min(distance / ArmLength, .9994)));
        // The elbow of a raised arm points down
        if (direction > 15)
            bend = -bend;
        return (direction + bend, -2 * bend, Math.Max(1, distance / ArmLength));
    }
}
