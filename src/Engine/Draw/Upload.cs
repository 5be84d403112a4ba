using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Copies the pixels of one texture to the GPU: all at once on another thread if there is a <see cref="SideContext"/>, otherwise in pieces between
/// the frames.
/// </summary>
sealed unsafe class Upload(PixelMemory pixels, int width, int height, bool smallerCopies) : IDisposable
{
    /// <summary>
    /// Shifts the GPU's choice of mipmap by hundredths of a level. Less than 0 gives a larger one, because the usual one looks blurred beside
    /// pictures without mipmaps.
    /// </summary>
    const int Sharper = -60;

    /// <summary>Rows of pixels that are copied in one piece.</summary>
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

    /// <summary>Copies the next piece. Returns false when the texture is complete.</summary>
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

    /// <summary>Returns the finished texture, which the caller must free.</summary>
    public uint Take()
    {
        uint texture = _texture;
        _texture = 0;
        Dispose();
        return texture;
    }

    /// <summary>Must be called on the main thread.</summary>
    public void Dispose()
    {
        if (_texture != 0) Rlgl.UnloadTexture(_texture);
        _texture = 0;
        pixels.Dispose();
    }
}
