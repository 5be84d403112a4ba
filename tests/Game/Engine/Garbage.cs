namespace EngineTests;

static class Garbage
{
    /// <summary>
    /// Returns the bytes that so many frames allocate. The least of three tries counts, because garbage collections that other threads cause can add
    /// to the number.
    /// </summary>
    public static long Of(int frames, Action frame) => Enumerable.Range(0, 3).Min(_ =>
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++) frame();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
