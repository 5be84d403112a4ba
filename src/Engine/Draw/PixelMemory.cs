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
    void* _start = NativeMemory.Alloc((nuint)length);

    public Span<byte> Span => new(_start, length);

    public void Dispose()
    {
        NativeMemory.Free(_start);
        _start = null;
        GC.SuppressFinalize(this);
    }

    ~PixelMemory() => NativeMemory.Free(_start);
}
