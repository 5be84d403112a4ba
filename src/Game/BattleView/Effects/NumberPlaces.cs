/// <summary>Finds room for the numbers over the health bars, so that each can be read. All in world units, boxes from corner to corner.</summary>
public sealed class NumberPlaces
{
    /// <summary>What a number passes beside when it would rise through it.</summary>
    public List<(Vector2 Low, Vector2 High)> Obstacles { get; } = [];

    /// <summary>What rises as fast as the number itself: over them is room, too.</summary>
    public List<(Vector2 Low, Vector2 High)> Others { get; } = [];

    public void Clear()
    {
        Obstacles.Clear();
        Others.Clear();
    }

    /// <summary>The middle of the free place nearest to <paramref name="foot"/>, if there is one.</summary>
    public float? Find(Vector2 foot, Vector2 size, float rise, float left, float right)
    {
        var row = Obstacles.FindAll(o => foot.Y < o.High.Y && foot.Y + size.Y + rise > o.Low.Y);
        row.AddRange(Others.Where(other => other.Low.Y < foot.Y + size.Y && other.High.Y > foot.Y));
        float half = size.X / 2, from = left + half, to = MathF.Max(right - half, from);
        float wish = Math.Clamp(foot.X, from, to);
        return row.SelectMany(other => (float[])[other.Low.X - half, other.High.X + half]).Append(wish)
            .Where(at => at >= from && at <= to && row.TrueForAll(other => at + half <= other.Low.X + 1e-4f || at - half >= other.High.X - 1e-4f))
            .OrderBy(at => MathF.Abs(at - wish)).Select(static at => (float?)at).FirstOrDefault();
    }
}
