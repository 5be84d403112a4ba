using System.Collections;

namespace Engine;

/// <summary>Which pixels of a picture cover what lies behind it. Hits on figures are tested with this alone.</summary>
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
