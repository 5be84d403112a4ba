namespace Engine;

public sealed partial class HeadlessHost
{
    /// <summary>The same path as a real pointer.</summary>
    public void PointerDown(string objectName, int pointerId = -1) => throw new NotImplementedException();
    public void PointerUp(int pointerId = -1) => throw new NotImplementedException();
    public void Click(string objectName) => throw new NotImplementedException();
}
