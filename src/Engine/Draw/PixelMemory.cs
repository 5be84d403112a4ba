using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Fills premultiplied RGBA8 pixels, top row first.</summary>
delegate void Paint(Span<byte> pixels);

/// <summary>
/// Room for one picture, packed or not, on its way to the GPU. Given back at once: arrays of this size would lie about until the garbage
/// collector looks at the oldest objects, which it rarely does.
/// </summary>
sealed unsafe class PixelMemory(int length) : IDisposable
{
    void* m_Start = NativeMemory.Alloc((nuint)length);

    public Span<byte> Span => new(m_Start, length);

    public void Dispose()
    {
        NativeMemory.Free(m_Start);
        m_Start = null;
        GC.SuppressFinalize(this);
    }

    ~PixelMemory() => NativeMemory.Free(m_Start);
}
