namespace Engine;

public sealed partial class HeadlessHost
{
    /// <summary>Takes effect in the next frame, like a real press. Throws when no object with this name can be hit.</summary>
    public void PointerDown(string objectName, int pointerId = -1) => FakePointer.Down(objectName, pointerId);

    public void PointerUp(int pointerId = -1) => FakePointer.Up(pointerId);

    /// <summary>Presses and releases, each in a frame of its own.</summary>
    public void Click(string objectName)
    {
        PointerDown(objectName);
        Step();
        PointerUp();
        Step();
    }
}
