/// <summary>Finds room for the numbers over the health bars, so that each can be read. All in world units.</summary>
public sealed class NumberPlaces
{
    /// <summary>Seconds in which no other pellet's number may take the same place; then it fades.</summary>
    const float Shown = 0.35f;

    readonly List<Place> m_Taken = [];

    /// <summary>What a number passes beside when it would rise through it, from corner to corner.</summary>
    public List<(Vector2 Low, Vector2 High)> Obstacles { get; } = [];

    sealed record Place(Vector2 Low, Vector2 High, float Until);

    /// <summary>The middle of the free place nearest to <paramref name="foot"/>, or where there is none, of that. Small numbers keep off each other, too.</summary>
    public float Take(Vector2 foot, Vector2 size, float rise, bool isSmall, float left, float right)
    {
        m_Taken.RemoveAll(static place => place.Until <= Time.Now);
        var row = Obstacles.FindAll(o => foot.Y < o.High.Y && foot.Y + size.Y + rise > o.Low.Y);
        if (isSmall) row.AddRange(m_Taken.Where(place => place.Low.Y < foot.Y + size.Y && place.High.Y > foot.Y).Select(static place => (place.Low, place.High)));
        float half = size.X / 2, from = left + half, to = MathF.Max(right - half, from);
        float wish = Math.Clamp(foot.X, from, to);
        float x = row.SelectMany(other => (float[])[other.Low.X - half, other.High.X + half]).Append(wish)
            .Where(at => at >= from && at <= to && row.TrueForAll(other => at + half <= other.Low.X + 1e-4f || at - half >= other.High.X - 1e-4f))
            .OrderBy(at => MathF.Abs(at - wish)).Select(static at => (float?)at).FirstOrDefault() ?? wish;
        if (isSmall) m_Taken.Add(new(new(x - half, foot.Y), new(x + half, foot.Y + size.Y), Time.Now + Shown));
        return x;
    }
}
