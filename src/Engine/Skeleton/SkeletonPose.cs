using System.Numerics;

namespace Engine;

/// <summary>Computes the matrices of all bones from the keyed values. The arrays are reused in every frame.</summary>
sealed class SkeletonPose(SkeletonData data)
{
    const float Degrees = 180 / MathF.PI;

    readonly Matrix3x2[] _local = new Matrix3x2[data.Bones.Length];

    /// <summary>The matrices that convert from a bone to the figure, whose feet stand at the origin.</summary>
    public Matrix3x2[] World { get; } = new Matrix3x2[data.Bones.Length];

    /// <summary>Sets the values that bones have before movements key them.</summary>
    public void Reset(BoneKeys[] keys)
    {
        Array.Fill(keys, new BoneKeys { Size = Vector2.One, Reach = 1 });
        foreach (var reach in data.Reaches) keys[reach.End].Bend = reach.Bend;
    }

    /// <param name="swings">Degrees for each bone, which are added to the keyed ones.</param>
    public void Place(BoneKeys[] keys, float[] swings)
    {
        var bones = data.Bones;
        for (int i = 0; i < bones.Length; i++)
        {
            ref readonly var bone = ref bones[i];
            ref var key = ref keys[i];
            _local[i] = Place(bone.At + key.At, bone.Turn + key.Turn + swings[i], key.Size);
            World[i] = bone.Parent < 0 ? Matrix3x2.Identity : _local[i] * World[bone.Parent];
        }
        foreach (var reach in data.Reaches) Follow(reach, keys[reach.End]);
        // The first bone moves the whole figure, so its matrix is applied last, to all bones.
        for (int i = 0; i < World.Length; i++) World[i] *= _local[0];
    }

    public static Matrix3x2 Place(Vector2 at, float degrees, Vector2 size)
    {
        var (sin, cos) = MathF.SinCos(degrees / Degrees);
        return new(cos * size.X, sin * size.X, -sin * size.Y, cos * size.Y, at.X, at.Y);
    }

    /// <summary>
    /// Puts the end bone on its goal and turns it like the goal. Both pieces of the limb become as long as the way between their joints, so that no
    /// gap opens.
    /// </summary>
    void Follow(in SkeletonData.Reach reach, in BoneKeys end)
    {
        float weight = end.Reach;
        if (weight <= 0) return;
        float up = -data.Bones[reach.Low].At.Y, low = -data.Bones[reach.End].At.Y;
        Vector2 from = World[reach.Up].Translation, way = World[reach.To].Translation - from;
        float distance = MathF.Max(1, way.Length());
        bool inReach = distance < up + low;
        float along = inReach ? (up * up - low * low + distance * distance) / (2 * distance) : distance * up / (up + low);
        float aside = inReach ? end.Bend * MathF.Sqrt(MathF.Max(0, up * up - along * along)) : 0;
        Vector2 joint = (way * along + new Vector2(-way.Y, way.X) * aside) / distance, rest = way - joint;

        float endTurn = Between(Turn(World[reach.End]), Turn(World[reach.To]) + end.Turn, weight);
        float upTurn = Between(Turn(World[reach.Up]), Hanging(joint), weight), lowTurn = Between(Turn(World[reach.Low]), Hanging(rest), weight);
        World[reach.Up] = Place(from, upTurn, new(1, 1 + (joint.Length() / up - 1) * weight));
        World[reach.Low] = Place(Vector2.Transform(new(0, -up), World[reach.Up]), lowTurn, new(1, 1 + (rest.Length() / low - 1) * weight));
        World[reach.End] = Place(Vector2.Transform(new(0, -low), World[reach.Low]), endTurn, end.Size);
    }

    public static float Turn(in Matrix3x2 m) => MathF.Atan2(m.M12, m.M11) * Degrees;

    /// <summary>Returns the turn of a limb that points this way. At 0 degrees it hangs straight down.</summary>
    static float Hanging(Vector2 way) => MathF.Atan2(way.X, -way.Y) * Degrees;

    /// <summary>Interpolates between two angles, the shorter way round.</summary>
    static float Between(float a, float b, float part) => a + MathF.IEEERemainder(b - a, 360) * part;
}
