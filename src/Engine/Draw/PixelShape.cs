using System.Collections;

namespace Engine;

/// <summary>Knows which pixels of a picture are opaque enough to be hit. This takes much less memory than the picture.</summary>
sealed class PixelShape
{
    const byte LeastAlpha = 64;

    readonly int _width;
    readonly BitArray _covered;

    public PixelShape(ReadOnlySpan<byte> pixels, int width, int height)
    {
        (_width, _covered) = (width, new(width * height));
        for (int i = 0; i < _covered.Length; i++)
            if (pixels[i * 4 + 3] >= LeastAlpha) _covered[i] = true;
    }

    public bool Covers(int x, int y) => _covered[y * _width + x];
}
