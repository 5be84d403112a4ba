using System.Numerics;

namespace Engine;

/// <summary>Lets braids, tails and loose hair lag behind the bone that carries them, and swing until they hang straight again.</summary>
sealed class SkeletonSprings(SkeletonData data)
{
    const float Stiffness = 70, Friction = 7, Lag = 0.05f, Widest = 22, Steepest = 60, LongestStep = 0.05f;

    readonly int[] _bones = [.. Enumerable.Range(0, data.Bones.Length).Where(i => data.Bones[i].Swing != 0)];
    readonly float[] _speeds = new float[data.Bones.Length];
    readonly Vector2[] _before = new Vector2[data.Bones.Length];
    bool _measured;

    /// <summary>How far the bones swing; 0 holds them still.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>How far each bone has swung, in degrees.</summary>
    public float[] Angles { get; } = new float[data.Bones.Length];

    /// <summary>Lets the next step ignore how far the bones have moved, because the figure has changed its clothes or place.</summary>
    public void Measure(float scale)
    {
        Scale = scale;
        _measured = false;
    }

    /// <param name="carried">How far the whole figure has moved since the last call, in its own units.</param>
    public void Advance(Matrix3x2[] world, float seconds, Vector2 carried)
    {
        if (seconds <= 0) return;
        foreach (int bone in _bones)
        {
            var at = world[bone].Translation;
            float speed = _measured ? (at.X - _before[bone].X + carried.X) / seconds : 0, swing = data.Bones[bone].Swing;
            _before[bone] = at;
            float turn = MathF.IEEERemainder(SkeletonPose.Turn(world[bone]) - Angles[bone], 360);
            float hanging = Math.Clamp(-turn * MathF.Max(0, swing), -Steepest, Steepest);
            float wanted = (Math.Clamp(-speed * Lag * swing, -Widest, Widest) + hanging) * Scale, step = MathF.Min(seconds, LongestStep);
            _speeds[bone] += ((wanted - Angles[bone]) * Stiffness - _speeds[bone] * Friction) * step;
            Angles[bone] += _speeds[bone] * step;
        }
        _measured = true;
    }
}
