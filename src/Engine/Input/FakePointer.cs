using System.Numerics;

namespace Engine;

/// <summary>Fingers that a script or a test moves. Their input goes through the same queue as real input.</summary>
public static class FakePointer
{
    /// <summary>Returns where a press hits the topmost object with this name or end of path. Null while none can be hit.</summary>
    public static Vector2? Find(string objectName) => Picking.Find(objectName);

    /// <summary>Returns where the object is seen on the screen, by its canvas or by the main camera.</summary>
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

    /// <summary>Puts the finger elsewhere without a drag, as happens when the window is resized.</summary>
    public static void Shift(Vector2 position, int pointerId = -1) => Input.Feed(new()
    {
        Kind = RawKind.Shift, Pointer = pointerId, Position = position,
    });

    /// <summary>Lifts the finger at this position, or where it is if the position is null.</summary>
    public static void Up(int pointerId = -1, Vector2? position = null) =>
        Input.Feed(new() { Kind = RawKind.Up, Pointer = pointerId, Position = position ?? new(float.NaN) });

    /// <summary>
    /// Whether the last press and release had no effect, for example because another object covered the target or came over it before the release.
    /// Known one frame after the release.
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
