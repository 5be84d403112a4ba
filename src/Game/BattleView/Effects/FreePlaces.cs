/// <summary>Finds free places for signs and drones.</summary>
/// <param name="sight">The area in which they have to stay.</param>
public sealed class FreePlaces(StreetBox sight)
{
    const float Touching = 1e-3f;

    /// <summary>Prefers the left if both sides are equally near. Otherwise signs that follow each other would jump to and fro.</summary>
    static readonly Vector2 s_rather = new(-0.3f, 0);

    readonly List<StreetBox> m_Taken = [];

    public void Take(StreetBox box) => m_Taken.Add(box);

    public bool Sees(float x) => x >= sight.Low.X && x <= sight.High.X;

    /// <summary>Whether the place is free, and completely in sight.</summary>
    public bool IsFree(Vector2 middle, Vector2 size)
    {
        var box = StreetBox.Around(middle, size - new Vector2(2 * Touching));
        return box.Low.X >= sight.Low.X && box.Low.Y >= sight.Low.Y && box.High.X <= sight.High.X && box.High.Y <= sight.High.Y
            && !m_Taken.Exists(box.Meets);
    }

    /// <summary>The middle of the free place that is nearest to the wished one, if there is any.</summary>
    public Vector2? Find(Vector2 wish, Vector2 size)
    {
        var half = size / 2;
        wish = Within(wish, size);
        if (IsFree(wish, size)) return wish;
        Vector2? best = null;
        float nearest = float.MaxValue;
        foreach (float x in Beside(wish.X, half.X, static at => at.X))
            foreach (float y in Beside(wish.Y, half.Y, static at => at.Y))
            {
                var at = new Vector2(x, y);
                float way = Vector2.DistanceSquared(at, wish + s_rather);
                if (way >= nearest || !IsFree(at, size)) continue;
                (best, nearest) = (at, way);
            }
        return best;
    }

    /// <summary>The nearest place to the middle where a box of that size is completely in sight.</summary>
    public Vector2 Within(Vector2 middle, Vector2 size)
    {
        var (low, high) = (sight.Low + size / 2, sight.High - size / 2);
        return Vector2.Min(Vector2.Max(middle, low), Vector2.Max(high, low));
    }

    List<float> Beside(float wish, float half, Func<Vector2, float> along)
    {
        List<float> all = [wish];
        foreach (var (low, high) in m_Taken)
        {
            all.Add(along(low) - half);
            all.Add(along(high) + half);
        }
        return all;
    }
}
