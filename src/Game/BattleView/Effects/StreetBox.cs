/// <summary>The rectangle that something takes up in the street, in world units.</summary>
public readonly record struct StreetBox(Vector2 Low, Vector2 High)
{
    public Vector2 Middle => (Low + High) / 2;

    public Vector2 Size => High - Low;

    public static StreetBox Around(Vector2 middle, Vector2 size) => new(middle - size / 2, middle + size / 2);

    /// <summary>Whether the two boxes overlap.</summary>
    public bool Meets(StreetBox other) => Low.X < other.High.X && High.X > other.Low.X && Low.Y < other.High.Y && High.Y > other.Low.Y;
}
