using System.Diagnostics;
using Engine;

namespace Drawing.Movements;

/// A bone in a movement. All keys are changes of the figure's own pose: 0 is where the bone is while the figure stands still.
/// There it also is at the beginning, if the first key comes later.
[StackTraceHidden]
public sealed class MovingPart(Movement movement, string bone, bool isPair = false)
{
    /// How far it is to the right and up, "0.1: 16,4 out". `times` repeats the keys.
    public void Moves(Keys keys, int times = 1) => Write("at", keys, [0, 0], times);

    /// How far it is up.
    public void Rises(Keys keys, int times = 1) => Moves(keys.With(1).Select(up => [0, .. up]), times);

    /// Degrees, anticlockwise.
    public void Turns(Keys keys, int times = 1) => Write("turn", keys, [0], times);

    /// Factors for the width and the height.
    public void Stretches(Keys keys, int times = 1) => Write("size", keys, [1, 1], times);

    /// A factor for its size.
    public void Grows(Keys keys, int times = 1) => Stretches(keys.With(1).Select(size => [size[0], size[0]]), times);

    /// Whether the last bone of a limb is on its goal: 1 is there, 0 where the bones above it are.
    public void Reaches(Keys keys) => Write("reach", keys, [1]);

    /// How far the middle of a limb bends to the side: 1 is sideways, 0 towards the viewer.
    public void Bends(Keys keys) => Write("bend", keys, [0]);

    /// Moves evenly to and fro in a loop, so far to the right and up. It begins in the middle, or with `ahead` where it's furthest.
    public void Sways(double right, double up, int times = 1, bool ahead = false) =>
        Write("at", Swing([right, up], times, ahead), [0, 0]);

    /// Turns evenly to and fro in a loop.
    public void Rocks(double degrees, int times = 1, bool ahead = false) => Write("turn", Swing([degrees], times, ahead), [0]);

    Keys Swing(double[] most, int times, bool ahead)
    {
        double[] least = [.. most.Select(number => -number)],
            middle = new double[most.Length];
        var loop = movement.Seconds / times;
        Key[] keys = ahead
            ? [new(0, most), new(loop / 2, least), new(loop, most)]
            : [new(0, middle), new(loop / 4, most, Arrival.Out), new(loop * 3 / 4, least), new(loop, middle, Arrival.In)];
        return new Keys(keys).Repeated(times);
    }

    /// <param name="rest">The bone's numbers while the figure stands still.</param>
    void Write(string channel, Keys keys, double[] rest, int times = 1)
    {
        keys = keys.With(rest.Length).From(new([new(0, rest)])).Repeated(times);
        // Sizes are the same on both sides
        var mirrored = rest[0] == 0 ? keys.Select(numbers => [-numbers[0], .. numbers[1..]]) : keys;
        movement.Write(movement.Mirrored ? Other : bone, channel, movement.Mirrored ? mirrored : keys, rest);
        if (isPair)
            movement.Write(movement.Mirrored ? bone : Other, channel, movement.Mirrored ? keys : mirrored, rest);
    }

    /// The bone on the other side. Bones in the middle are their own mirror images.
    string Other =>
        bone.EndsWith("_l") ? bone[..^2] + "_r"
        : bone.EndsWith("_r") ? bone[..^2] + "_l"
        : bone;
}
