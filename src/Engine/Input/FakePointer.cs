using System.Numerics;

namespace Engine;

/// <summary>Fingers that a script or a test moves. They take the same way as real ones.</summary>
public static class FakePointer
{
    /// <summary>Where a press would hit the topmost object of that name (or end of its path); null while none can be hit.</summary>
    public static Vector2? Find(string objectName) => Picking.Find(objectName);

    /// <summary>Where an object is seen: by its canvas, or by the main camera.</summary>
    public static Vector2? PlaceOf(SceneObject obj) =>
        obj.Transform is UiRect rect ? Picking.ToScreen(rect, Vector2.Zero) : Camera.Main?.WorldToScreen(obj.Transform.Position);

    public static void Down(string objectName, int pointerId = -1) =>
        Down(Find(objectName) ?? throw new InvalidOperationException($"nothing named {objectName} can be hit now"), pointerId);

    public static void Down(Vector2 position, int pointerId = -1)
    {
        Move(position, pointerId);
        Input.Feed(new() { Kind = RawKind.Down, Pointer = pointerId, Position = position });
    }

    public static void Move(Vector2 position, int pointerId = -1) => Input.Feed(new()
    {
        Kind = RawKind.Move, Pointer = pointerId, Position = position,
    });

    /// <summary>Where the finger is, or at another place.</summary>
    public static void Up(int pointerId = -1, Vector2? position = null) =>
        Input.Feed(new() { Kind = RawKind.Up, Pointer = pointerId, Position = position ?? new(float.NaN) });

    /// <summary>
    /// Whether the last press and release were in vain, since something lay over their target or came over it meanwhile. Known a frame after
    /// the release.
    /// </summary>
    public static bool Missed(int pointerId = -1) => Fingers.Find(pointerId) is { Missed: true };

    public static void Scroll(Vector2 position, float amount) => Input.Feed(new()
    {
        Kind = RawKind.Scroll, Pointer = -1, Position = position, Scroll = amount,
    });

    public static void Key(string key, bool down) => Input.Feed(new() { Kind = down ? RawKind.KeyDown : RawKind.KeyUp, Key = key });

    public static void Type(string text)
    {
        foreach (char c in text) Input.Feed(new() { Kind = RawKind.Character, Character = c });
    }
}
