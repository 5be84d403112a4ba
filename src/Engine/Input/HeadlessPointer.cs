namespace Engine;

public sealed partial class HeadlessHost
{
    /// <summary>The same path as a real pointer. Takes effect in the next frame; fails when nothing of that name can be hit.</summary>
    public void PointerDown(string objectName, int pointerId = -1) => FakePointer.Down(objectName, pointerId);

    public void PointerUp(int pointerId = -1) => FakePointer.Up(pointerId);

    /// <summary>Down and up, each in a frame of its own.</summary>
    public void Click(string objectName)
    {
        PointerDown(objectName);
        Step();
        PointerUp();
        Step();
    }
}
