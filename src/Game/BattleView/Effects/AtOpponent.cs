/// <summary>Where tips and drones belong at the opponent: beside his health bar and his head.</summary>
/// <param name="Zoom">Of the gun: his bar and his tips are as large on the screen as ever.</param>
public readonly record struct AtOpponent(StreetBox Bar, StreetBox Face, float Zoom)
{
    /// <summary>Where he ends on the left (-1) or on the right (1).</summary>
    float End(float side, float overHair = 0) =>
        side < 0 ? MathF.Min(Bar.Low.X, Face.Low.X + overHair) : MathF.Max(Bar.High.X, Face.High.X - overHair);

    /// <summary>
    /// On the right, unless the screen ends; they don't change sides without need. Below a drone that flies there, but never as low as the player's
    /// crosshair: there they rather lie on it.
    /// </summary>
    /// <param name="size">Of all together, with some air beside them.</param>
    /// <param name="last">Where they were, if there were any.</param>
    public StreetBox PlaceTips(StreetBox seen, IEnumerable<StreetBox> drones, Vector2 size, StreetBox? last)
    {
        const float overHair = 0.3f, lowest = 1;
        float left = End(-1, overHair * Zoom) - size.X, right = End(1, overHair * Zoom), end = seen.High.X - size.X;
        bool areLeft = left >= seen.Low.X && (right > end || last?.Middle.X < Face.Middle.X);
        float x = Math.Clamp(areLeft ? left : right, seen.Low.X, end);
        var column = new FreePlaces(new(new(x, Bar.High.Y - lowest * Zoom - size.Y), new(x + size.X, Bar.High.Y)));
        foreach (var drone in drones) column.Take(drone);
        var wish = new Vector2(x + size.X / 2, Bar.High.Y - size.Y / 2);
        return StreetBox.Around(column.Find(wish, size) ?? wish, size);
    }

    /// <summary>
    /// The middle of a drone's place. Each has its side of him, whichever way he runs: outside of the bar, or above it where the screen ends.
    /// </summary>
    /// <param name="drone">As it would fly if it made way for nobody.</param>
    /// <param name="now">Its middle.</param>
    /// <param name="others">How high those reach that came before it on this side: the middle is for numbers.</param>
    public Vector2 PlaceDrone(FreePlaces places, StreetBox drone, Vector2 now, float side, float others)
    {
        const float far = 100;
        var (middle, size, end) = (drone.Middle, drone.Size, End(side));
        places.Take(new(new(side < 0 ? end : -far, -far), new(side < 0 ? far : end, Bar.High.Y)));   // neither before him nor on his other side
        float low = MathF.Max(Bar.High.Y, others) + size.Y / 2;
        var home = new Vector2(side * MathF.Max(side * middle.X, side * end + size.X / 2), MathF.Max(middle.Y, low));
        // Where two places are as near it stays at its own.
        var wish = places.IsFree(home, size) ? home : Vector2.Lerp(home, now, 0.5f);
        return places.Find(wish, size) ?? home with { X = places.Within(home, size).X };   // the screen's edge rather cuts it off
    }
}
