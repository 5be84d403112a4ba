namespace EngineTests;

static class Garbage
{
    /// <summary>Bytes that each frame makes, over and over. The least of three tries: a collection for other threads counts as garbage of this one.</summary>
    public static long Of(int frames, Action frame) => Enumerable.Range(0, 3).Min(_ =>
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++) frame();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
