using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Pixels on their way to the GPU: in one go beside the game where there is a context for that, else in pieces that fit into its frames.
/// </summary>
sealed unsafe class Upload(PixelMemory pixels, int width, int height, bool smallerCopies) : IDisposable
{
    /// <summary>Hundredths of a step towards the next larger copy: the one that fits exactly looks soft beside what needs none.</summary>
    const int Sharper = -60;

    /// <summary>Rows that are handed over in one go.</summary>
    const int Strip = 64;

    readonly int _levels = smallerCopies ? BitOperations.Log2((uint)Math.Max(width, height)) + 1 : 1;
    uint _texture;
    int _level, _row, _at;

    public Task DoAside() => SideContext.Do(() =>
    {
        _texture = SideContext.NewTexture(width, height, _levels);
        if (_texture == 0) return;
        Smooth();
        while (Next()) { }
        pixels.Dispose();
    });

    /// <summary>The next piece. False when all is there.</summary>
    public bool Next()
    {
        if (_level == _levels) return false;
        if (_texture == 0)
        {
            _texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, _levels);
            Smooth();
        }
        int wide = Math.Max(width >> _level, 1), high = Math.Max(height >> _level, 1), rows = Math.Min(Strip, high - _row);
        Rlgl.EnableTexture(_texture);
        fixed (byte* from = pixels.Span[_at..]) Gl.TexSubImage2D(Gl.Texture2D, _level, 0, _row, wide, rows, Gl.Rgba, Gl.UnsignedByte, from);
        Rlgl.DisableTexture();
        _at += wide * rows * 4;
        _row += rows;
        if (_row == high) (_level, _row) = (_level + 1, 0);
        return _level < _levels;
    }

    void Smooth()
    {
        Texture.Smooth(_texture, true);
        if (_levels == 1) return;
        Rlgl.TextureParameters(_texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(_texture, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, Sharper);
    }

    /// <summary>The finished texture is the caller's.</summary>
    public uint Take()
    {
        uint texture = _texture;
        _texture = 0;
        Dispose();
        return texture;
    }

    /// <summary>On the window's thread.</summary>
    public void Dispose()
    {
        if (_texture != 0) Rlgl.UnloadTexture(_texture);
        _texture = 0;
        pixels.Dispose();
    }
}
