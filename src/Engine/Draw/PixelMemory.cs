using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Writes premultiplied RGBA8 pixels into the span, the top row first.</summary>
delegate void Paint(Span<byte> pixels);

/// <summary>
/// Memory for one picture, packed or unpacked, on its way to the GPU. It is freed immediately after use. The garbage collector would leave arrays of
/// this size for long, because it rarely looks at the oldest objects.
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
