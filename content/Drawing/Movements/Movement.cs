using System.Diagnostics;
using Engine;

namespace Drawing.Movements;

/// A movement of a figure, which consists of bones and of slots with pictures on them. Each `MovingPart` is a bone.
[StackTraceHidden]
public class Movement(double seconds)
{
    readonly Dictionary<string, Dictionary<string, Keys>> _bones = [];

    /// The keys of slots, and the events. These rows are written to the file as they are, so each begins with its time.
    readonly Dictionary<string, Dictionary<string, object[][]>> _slots = [];
    readonly List<object[]> _events = [];

    public double Seconds { get; private set; } = seconds;

    public bool Loops { get; init; }

    /// Whether it's added to the movement that runs at the same time.
    public bool IsAdded { get; init; }

    /// While this is true, parts move like mirror images of what is written.
    public bool Mirrored { get; set; }

    public MovingPart Part(string bone) => new(this, bone);

    /// A bone on the left, and the one on the right as its mirror image.
    public MovingPart Pair(string left) => new(this, left, isPair: true);

    /// Changes the picture in a slot: "0.4: eyes_happy; 0.8: eyes". Before that the slot shows its own one.
    public void Shows(string slot, string pictures)
    {
        var keys = Keys.Timed(pictures);
        if (keys[0].Time > 0)
            keys = [(0, slot), .. keys];
        Write(slot, "picture", keys.Select(key => new object[] { key.Time, key.Value }));
    }

    /// The names of all pictures that a slot is told to show.
    public IEnumerable<string> PicturesIn(string slot) =>
        _slots.GetValueOrDefault(slot)?.GetValueOrDefault("picture")?.Select(row => (string)row[1]) ?? [];

    /// Shows a slot more or less clearly, from 0 to 1.
    public void Fades(string slot, Keys keys) =>
        Write(slot, "colour", keys.List.Select(key => Row(key, $"#FFFFFF{(int)(key.Numbers[0] * 255):X2}")));

    /// Tells the game that something happens at these times.
    public void Tells(string name, params double[] times) => _events.AddRange(times.Select(time => new object[] { time, name }));

    /// Makes the movement longer: what is written already goes on so many seconds later after this time.
    public void Waits(double seconds, double at)
    {
        Seconds += seconds;
        foreach (var bone in _bones.Values)
        foreach (var (channel, keys) in bone)
            bone[channel] = new([
                .. keys.List.Where(key => key.Time <= at),
                .. keys.List.Where(key => key.Time >= at).Select(key => key with { Time = key.Time + seconds }),
            ]);
        foreach (var row in _slots.Values.SelectMany(slot => slot.Values).SelectMany(rows => rows).Concat(_events))
            if ((double)row[0] > at)
                row[0] = (double)row[0] + seconds;
    }

    /// Whether the figure has a bone or a slot with this name.
    protected virtual bool Has(string name) => true;

    void Check(string name)
    {
        if (!Has(name))
            throw new ArgumentException($"the figure has no {name}");
    }

    void Write(string slot, string channel, IEnumerable<object[]> rows)
    {
        Check(slot);
        if (!_slots.TryGetValue(slot, out var channels))
            _slots[slot] = channels = [];
        channels[channel] = [.. rows];
    }

    /// If the bone has a pose already, the keys are added to it. `rest` has its numbers while the figure stands still.
    internal void Write(string bone, string channel, Keys keys, double[] rest)
    {
        Check(bone);
        if (!_bones.TryGetValue(bone, out var channels))
            _bones[bone] = channels = [];
        if (channels.TryGetValue(channel, out var pose))
            keys = pose.List is [var only]
                ? keys.Select(numbers => [.. numbers.Select((number, i) => number + only.Numbers[i] - rest[i])])
                : throw new ArgumentException($"{bone} moves in this way already");
        channels[channel] = keys;
    }

    /// Takes back the pose of a bone.
    protected void Forget(string bone) => _bones.Remove(bone);

    /// What the game reads. content/Character/README.md explains it.
    public object ToJson() =>
        new
        {
            Length = Seconds,
            Loop = Loops,
            Add = IsAdded,
            Bones = _bones.ToDictionary(
                bone => bone.Key,
                bone =>
                    bone.Value.ToDictionary(
                        channel => channel.Key,
                        channel => channel.Value.List.Select(key => Row(key, [.. key.Numbers]))
                    )
            ),
            Slots = _slots,
            Events = _events,
        };

    static object[] Row(Key key, params object[] values) =>
        key.Arrival == Arrival.Soft ? [key.Time, .. values] : [key.Time, .. values, key.Arrival];
}
