/// <summary>Says where tips and drones belong beside the opponent's health bar and head.</summary>
/// <param name="Zoom">The view's zoom, because bar and tips keep their size on the screen.</param>
public readonly record struct AtOpponent(StreetBox Bar, StreetBox Face, float Zoom)
{
    /// <summary>The x at which the opponent and his bar end on the left (-1) or on the right (1).</summary>
    float End(float side, float overHair = 0) =>
        side < 0 ? MathF.Min(Bar.Low.X, Face.Low.X + overHair) : MathF.Max(Bar.High.X, Face.High.X - overHair);

    /// <summary>
    /// The place of the tips about the opponent: on his right, unless the screen ends there. They don't change sides without need. Drones push them
    /// down, but never as low as the player's crosshair: then the tips rather lie on the drone.
    /// </summary>
    /// <param name="size">The size of all tips together, with some air beside them.</param>
    /// <param name="last">Where the tips were, or null if there were none.</param>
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
    /// The middle of a drone's place. Each drone has its side of the opponent, whichever way he runs: outside of his health bar, or above the bar
    /// where the screen ends.
    /// </summary>
    /// <param name="drone">The drone's place if it made way for nothing.</param>
    /// <param name="now">The middle of the drone's present place.</param>
    /// <param name="others">
    /// The upper edge of the drones that came to this side earlier. This one flies above them, because the middle is for numbers.
    /// </param>
    public Vector2 PlaceDrone(FreePlaces places, StreetBox drone, Vector2 now, float side, float others)
    {
        const float far = 100;
        var (middle, size, end) = (drone.Middle, drone.Size, End(side));
        // The drone flies neither in front of the opponent nor on his other side.
        places.Take(new(new(side < 0 ? end : -far, -far), new(side < 0 ? far : end, Bar.High.Y)));
        float low = MathF.Max(Bar.High.Y, others) + size.Y / 2;
        var home = new Vector2(side * MathF.Max(side * middle.X, side * end + size.X / 2), MathF.Max(middle.Y, low));
        // Of two places that are equally near, the drone takes the one where it is.
        var wish = places.IsFree(home, size) ? home : Vector2.Lerp(home, now, 0.5f);
        // Without a free place the screen's edge may cut the drone off.
        return places.Find(wish, size) ?? home with { X = places.Within(home, size).X };
    }
}
