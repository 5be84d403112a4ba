using System.Numerics;

namespace Engine;

/// <summary>
/// The values that movements key for one bone. Movements are blended by these values, before hands and feet are moved to their goals.
/// </summary>
struct BoneKeys
{
    public Vector2 At, Size;
    public float Turn, Reach, Bend;

    public static BoneKeys Mix(in BoneKeys a, in BoneKeys b, float t) => new()
    {
        At = Vector2.Lerp(a.At, b.At, t),
        Size = Vector2.Lerp(a.Size, b.Size, t),
        Turn = a.Turn + (b.Turn - a.Turn) * t,
        Reach = a.Reach + (b.Reach - a.Reach) * t,
        Bend = a.Bend + (b.Bend - a.Bend) * t,
    };
}

/// <summary>One animation of a figure: keys for bones, for the pictures and colours of slots, and events.</summary>
sealed partial class Movement
{
    enum Channel { At, Turn, Size, Reach, Bend }

    readonly record struct Key(float Time, Vector4 Value, Arrival Arrival);

    readonly record struct BoneTrack(int Bone, Channel Channel, Key[] Keys);

    readonly record struct ColourTrack(int Slot, Key[] Keys);

    readonly record struct PictureTrack(int Slot, (float Time, string Name)[] Keys);

    BoneTrack[] _bones = [];
    ColourTrack[] _colours = [];
    PictureTrack[] _pictures = [];

    public required string Name { get; init; }
    public float Length { get; private set; }
    public bool Loop { get; private set; }

    /// <summary>Whether the values are added to those of the movements on lower tracks, instead of replacing them.</summary>
    public bool Add { get; private set; }

    public (float Time, string Name)[] Events { get; private set; } = [];

    /// <summary>Takes over what has changed in the file. The movement goes on where it is.</summary>
    public void Become(Movement newer)
    {
        (_bones, _colours, _pictures) = (newer._bones, newer._colours, newer._pictures);
        (Length, Loop, Add, Events) = (newer.Length, newer.Loop, newer.Add, newer.Events);
    }

    public void Apply(BoneKeys[] bones, float time)
    {
        foreach (var track in _bones)
        {
            ref var b = ref bones[track.Bone];
            var v = At(track.Keys, time);
            switch (track.Channel)
            {
                case Channel.At: b.At = Add ? b.At + new Vector2(v.X, v.Y) : new(v.X, v.Y); break;
                case Channel.Turn: b.Turn = Add ? b.Turn + v.X : v.X; break;
                case Channel.Size: b.Size = Add ? b.Size * new Vector2(v.X, v.Y) : new(v.X, v.Y); break;
                case Channel.Reach: b.Reach = Add ? b.Reach * v.X : v.X; break;
                case Channel.Bend: b.Bend = Add ? b.Bend + v.X : v.X; break;
            }
        }
    }

    public void Apply(SlotLook[] slots, float time)
    {
        foreach (var track in _colours) slots[track.Slot].Colour = At(track.Keys, time);
        foreach (var track in _pictures)
        {
            int i = 0;
            while (i + 1 < track.Keys.Length && track.Keys[i + 1].Time <= time + 1e-6f) i++;
            slots[track.Slot].Picture = track.Keys[i].Name;
        }
    }

    static Vector4 At(Key[] keys, float time)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        ref readonly var last = ref keys[next - 1];
        if (next == keys.Length) return last.Value;
        ref readonly var key = ref keys[next];
        return last.Value + (key.Value - last.Value) * key.Arrival.Way((time - last.Time) / (key.Time - last.Time));
    }
}

/// <summary>The picture and colour that a slot shows. If the skin has no picture of this name, the slot is empty.</summary>
struct SlotLook
{
    public string Picture;
    public Vector4 Colour;
}
