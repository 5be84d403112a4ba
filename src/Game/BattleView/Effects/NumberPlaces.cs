/// <summary>Finds room for the numbers over the health bars, so that each can be read. All in world units.</summary>
public sealed class NumberPlaces
{
    /// <summary>Seconds in which no other number may take the same place; then it has risen and fades.</summary>
    const float Large = 0.7f, Small = 0.35f;

    readonly List<Place> m_Taken = [];

    /// <summary>What a number passes beside when it would rise through it, from corner to corner.</summary>
    public List<(Vector2 Low, Vector2 High)> Obstacles { get; } = [];

    sealed record Place(Vector2 Low, Vector2 High, bool IsSmall, float Until);

    /// <summary>
    /// The middle of the free place nearest to <paramref name="foot"/>. A large number would rather lie over small ones than over its like,
    /// and when there is no room at all, over the oldest.
    /// </summary>
    public float Take(Vector2 foot, Vector2 size, float rise, bool isSmall, float left, float right)
    {
        m_Taken.RemoveAll(static place => place.Until <= Time.Now);
        var row = m_Taken.FindAll(place => place.Low.Y < foot.Y + size.Y && place.High.Y > foot.Y);
        row.AddRange(Obstacles.Where(o => foot.Y < o.High.Y && foot.Y + size.Y + rise > o.Low.Y).Select(static o => new Place(o.Low, o.High, false, 0)));
        var large = row.FindAll(static place => !place.IsSmall);
        float half = size.X / 2, from = left + half, to = MathF.Max(right - half, from);
        float wish = Math.Clamp(foot.X, from, to);
        float x = Free(row) ?? Free(large) ?? (large.Count > 0 ? Math.Clamp((large[0].Low.X + large[0].High.X) / 2, from, to) : wish);
        m_Taken.Add(new(new(x - half, foot.Y), new(x + half, foot.Y + size.Y), isSmall, Time.Now + (isSmall ? Small : Large)));
        return x;

        float? Free(List<Place> others) => others.SelectMany(other => (float[])[other.Low.X - half, other.High.X + half]).Append(wish)
            .Where(at => at >= from && at <= to && others.TrueForAll(other => at + half <= other.Low.X + 1e-4f || at - half >= other.High.X - 1e-4f))
            .OrderBy(at => MathF.Abs(at - wish)).Select(static at => (float?)at).FirstOrDefault();
    }
}
