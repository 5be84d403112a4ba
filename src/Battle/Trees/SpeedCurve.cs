/// <summary>
/// Tells how much of a way is done when a given share of its time has passed. Straight lines connect the keys, and the last value stays.
/// </summary>
public class SpeedCurve
{
    /// <summary>Pairs of time and value, sorted by time.</summary>
    public List<List<float>> keys = [[0, 0], [1, 1]];

    public float Evaluate(float time)
    {
        int next = 0;
        while (next < keys.Count && keys[next][0] <= time) next++;
        if (next == keys.Count) return keys[^1][1];
        if (next == 0) return keys[0][1];
        float t0 = keys[next - 1][0], v0 = keys[next - 1][1], t1 = keys[next][0], v1 = keys[next][1];
        return v0 + (float)((float)(v1 - v0) * (float)((float)(time - t0) / (float)(t1 - t0)));
    }
}
