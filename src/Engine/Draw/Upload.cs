using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Pixels on their way to the GPU: in one go beside the game where there is a context for that, else in pieces that fit into its frames.
/// </summary>
sealed unsafe class Upload(PixelMemory pixels, int width, int height, bool smallerCopies) : IDisposable
{
    /// <summary>Rows that are handed over in one go.</summary>
    const int Strip = 64;

    readonly int m_Levels = smallerCopies ? BitOperations.Log2((uint)Math.Max(width, height)) + 1 : 1;
    uint m_Texture;
    int m_Level, m_Row, m_At;

    public Task DoAside() => SideContext.Do(() =>
    {
        m_Texture = SideContext.NewTexture(width, height, m_Levels);
        if (m_Texture == 0) return;
        Smooth();
        while (Next()) { }
        pixels.Dispose();
    });

    /// <summary>The next piece. False when all is there.</summary>
    public bool Next()
    {
        if (m_Level == m_Levels) return false;
        if (m_Texture == 0)
        {
            m_Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, m_Levels);
            Smooth();
        }
        int wide = Math.Max(width >> m_Level, 1), high = Math.Max(height >> m_Level, 1), rows = Math.Min(Strip, high - m_Row);
        Rlgl.EnableTexture(m_Texture);
        fixed (byte* from = pixels.Span[m_At..]) Gl.TexSubImage2D(Gl.Texture2D, m_Level, 0, m_Row, wide, rows, Gl.Rgba, Gl.UnsignedByte, from);
        Rlgl.DisableTexture();
        m_At += wide * rows * 4;
        m_Row += rows;
        if (m_Row == high) (m_Level, m_Row) = (m_Level + 1, 0);
        return m_Level < m_Levels;
    }

    void Smooth()
    {
        Texture.Smooth(m_Texture, true);
        if (m_Levels > 1) Rlgl.TextureParameters(m_Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
    }

    /// <summary>The finished texture is the caller's.</summary>
    public uint Take()
    {
        uint texture = m_Texture;
        m_Texture = 0;
        Dispose();
        return texture;
    }

    /// <summary>On the window's thread.</summary>
    public void Dispose()
    {
        if (m_Texture != 0) Rlgl.UnloadTexture(m_Texture);
        m_Texture = 0;
        pixels.Dispose();
    }
}
