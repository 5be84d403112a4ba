using System.Collections.Concurrent;
using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>The way to the GPU.</summary>
sealed unsafe partial class LateTexture
{
    /// <summary>Rows that are handed over in one go.</summary>
    const int Strip = 64;

    /// <summary>Of a frame, for what isn't drawn yet, and for what is missing in the picture.</summary>
    static readonly TimeSpan s_share = TimeSpan.FromMilliseconds(2), s_shareOfMissed = TimeSpan.FromMilliseconds(5);

    static readonly ConcurrentQueue<LateTexture> s_made = new();

    /// <summary>Asked for in this frame.</summary>
    static readonly HashSet<LateTexture> s_missed = [];

    uint m_Begun;
    int m_Level, m_Row, m_At;

    /// <summary>Once a frame.</summary>
    public static void LoadSome()
    {
        long begun = Stopwatch.GetTimestamp();
        foreach (var missed in s_missed)
            while (missed.m_Coming is { IsCompleted: true } && Stopwatch.GetElapsedTime(begun) < s_shareOfMissed && missed.LoadMore()) { }
        s_missed.Clear();
        while (s_made.TryPeek(out var next) && next.m_Coming is not { IsCompleted: false } && Stopwatch.GetElapsedTime(begun) < s_share)
            if (!next.LoadMore()) s_made.TryDequeue(out _);
    }

    private protected override void BeforeUse()
    {
        if (!Host.Current.HasWindow || IsDestroyed) return;
        Come();
        while (LoadMore()) { }
    }

    /// <summary>False when there is nothing left to do.</summary>
    bool LoadMore()
    {
        var coming = m_Coming;
        if (IsLoaded || IsDestroyed || coming == null)
        {
            if (m_Begun != 0) Rlgl.UnloadTexture(m_Begun);
            m_Begun = 0;
            return false;
        }
        var pixels = coming.GetAwaiter().GetResult();
        int levels = HasSmallerCopies ? BitOperations.Log2((uint)Math.Max(Width, Height)) + 1 : 1;
        if (m_Begun == 0) Begin(levels);
        int width = Math.Max(Width >> m_Level, 1), height = Math.Max(Height >> m_Level, 1), rows = Math.Min(Strip, height - m_Row);
        Rlgl.EnableTexture(m_Begun);
        fixed (byte* from = pixels.Span[m_At..]) Gl.TexSubImage2D(Gl.Texture2D, m_Level, 0, m_Row, width, rows, Gl.Rgba, Gl.UnsignedByte, from);
        Rlgl.DisableTexture();
        m_At += width * rows * 4;
        m_Row += rows;
        if (m_Row < height) return true;
        (m_Level, m_Row) = (m_Level + 1, 0);
        if (m_Level < levels) return true;
        (Handle, m_Begun) = (m_Begun, 0);
        lock (m_Lock) m_Coming = null;
        pixels.Dispose();
        return false;
    }

    void Begin(int levels)
    {
        (m_Level, m_Row, m_At) = (0, 0, 0);
        m_Begun = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, levels);
        Smooth(m_Begun, true);
        if (levels > 1) Rlgl.TextureParameters(m_Begun, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
    }
}
