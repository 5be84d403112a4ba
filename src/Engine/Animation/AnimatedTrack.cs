using System.Numerics;

namespace Engine;

/// <summary>
/// The keys of one track, and the value in the scene that they move. <paramref name="part"/> is the index (0 to 3) of the only number that is moved,
/// or -1 for the whole value.
/// </summary>
sealed class AnimatedTrack(AnimationKey[] keys, int part, AnimatedValue value)
{
    Vector4 _from;

    /// <summary>Remembers the current value, from which the blend starts.</summary>
    public void StartBlend() => _from = value.Read();

    public void Show(float time, float blend, float weight)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (value.IsItem)
        {
            if (next > 0) value.WriteItem(keys[next - 1].Item);
            return;
        }
        var target = At(time, next);
        if (part < 0 && blend >= 1 && weight >= 1)
        {
            value.Write(target);
            return;
        }
        Vector4 now = value.Read(), whole = now;
        if (part < 0) whole = Mix(_from, target, blend);
        else whole[part] = Mix(new(_from[part]), target, blend).X;
        value.Write(Mix(now, whole, weight));
    }

    Vector4 At(float time, int next)
    {
        ref readonly var last = ref keys[Math.Max(next - 1, 0)];
        if (next == 0 || next == keys.Length || keys[next].Jump) return last.Value;
        ref readonly var key = ref keys[next];
        return last.Value + (key.Value - last.Value) * key.Ease.At((time - last.Time) / (key.Time - last.Time));
    }

    static Vector4 Mix(Vector4 from, Vector4 to, float part) => part >= 1 ? to : Vector4.Lerp(from, to, part);
}
