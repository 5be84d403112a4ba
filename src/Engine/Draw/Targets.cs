using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Knows what is currently drawn into (the window or a texture), and which part of it is masked off.</summary>
static unsafe class Targets
{
    static readonly Stack<(Vector4 Clip, Vector4? Fade, int Stencil)> s_masks = new();
    static int s_stencil;

    /// <summary>The texture that is currently drawn into. Null is the window.</summary>
    public static RenderTexture? Current { get; private set; }

    public static bool Masked => s_masks.Count > 0;

    public static int Width => Current?.Width ?? Host.Current.ScreenWidth;
    public static int Height => Current?.Height ?? Host.Current.ScreenHeight;

    /// <summary>The rectangle that may be drawn to, as left, bottom, right, top in the view, from -1 to 1.</summary>
    public static Vector4 ClipInView { get; private set; }

    /// <summary>
    /// How the picture fades out at the edges of a mask; null if it doesn't. X + Y * row says how much of the picture is left (0 to 1) in a row of
    /// pixels near the upper edge, Z + W * row near the lower one. Of nested masks, the innermost one that fades counts.
    /// </summary>
    public static Vector4? Fade { get; private set; }

    /// <summary>Flush the batch first, or its vertices are drawn into the new target.</summary>
    public static void Set(RenderTexture? target)
    {
        Current = target;
        if (target == null) Rlgl.DisableFramebuffer();
        else Rlgl.EnableFramebuffer(target.Framebuffer);
        var (x, y) = target == null ? Drawing.Corner : (0, 0);
        Rlgl.Viewport(x, y, Width, Height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableScissorTest();
        SetClip(new(-1, -1, 1, 1));
        Fade = null;
    }

    /// <summary>Gives the bars around the game's picture a plain colour. They appear when the window is too wide or too tall.</summary>
    public static void ClearBars()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.DisableScissorTest();
        Clear(Color.Ink * new Color(0.5f, 0.5f, 0.5f));
    }

    public static void Clear(in Color color)
    {
        uint c = Batch.Pack(color, 1);
        Rlgl.ClearColor((byte)c, (byte)(c >> 8), (byte)(c >> 16), (byte)(c >> 24));
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Turns the view upside down for textures, because these have their top row first.</summary>
    public static Matrix4x4 Upright(in Matrix4x4 viewProjection) =>
        Current == null ? viewProjection : viewProjection * Matrix4x4.CreateScale(1, -1, 1);

    /// <summary>Restores the settings that raylib needs to draw into the window.</summary>
    public static void Done()
    {
        Rlgl.DisableScissorTest();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>
    /// Sets the rectangle that may be drawn to, in the view from -1 to 1. This also works for textures, because their view is already upside down.
    /// </summary>
    static void SetClip(in Vector4 clip)
    {
        ClipInView = clip;
        var (x, y) = Current == null ? Drawing.Corner : (0, 0);
        int left = Pixel(clip.X, Width), right = Pixel(clip.Z, Width), low = Pixel(clip.Y, Height), high = Pixel(clip.W, Height);
        Rlgl.Scissor(x + left, y + low, Math.Max(0, right - left), Math.Max(0, high - low));
    }

    static int Pixel(float inView, int size) => (int)MathF.Round((inView + 1) / 2 * size);

    /// <summary>Begins a mask that is an upright rectangle, given in the view from -1 to 1. Unlike other shapes it needs no stencil.</summary>
    /// <param name="upper">
    /// The height of the upper edge, and the height from which the picture fades out towards it. If they are equal, it doesn't fade.
    /// </param>
    /// <param name="lower">The same for the lower edge.</param>
    public static void PushRectangle(Painter painter, Vector2 low, Vector2 high, Vector2 upper, Vector2 lower)
    {
        painter.Batch.Flush();
        s_masks.Push((ClipInView, Fade, s_stencil));
        var c = ClipInView;
        SetClip(new(MathF.Max(c.X, low.X), MathF.Max(c.Y, low.Y), MathF.Min(c.Z, high.X), MathF.Min(c.W, high.Y)));
        if (upper.X == upper.Y && lower.X == lower.Y) return;
        var (a, b) = (Slope(upper), Slope(lower));
        Fade = new(a.X, a.Y, b.X, b.Y);
    }

    /// <summary>Returns a and b for which a + b * row (of pixels) is 0 at the first height and 1 at the second.</summary>
    static Vector2 Slope(Vector2 heights)
    {
        float rows = (heights.Y - heights.X) / 2 * Height, from = (Current == null ? Drawing.Corner.Y : 0) + (heights.X + 1) / 2 * Height;
        return rows == 0 ? new(1, 0) : new(-from / rows, 1 / rows);
    }

    /// <summary>Begins a mask of any shape. Each pixel that <paramref name="mask"/> draws raises the stencil's value there by 1.</summary>
    public static void PushShape(Painter painter, CanvasTree.Item mask)
    {
        painter.Batch.Flush();
        s_masks.Push((ClipInView, Fade, s_stencil));
        if (s_stencil == 0)
        {
            Current?.AddStencil();
            Gl.Enable(Gl.StencilTest);
            Gl.ClearStencil(0);
            Gl.Clear(Gl.StencilBufferBit);
        }
        Count(painter, mask, Gl.Incr);
        s_stencil++;
        Gl.StencilFunc(Gl.Equal, s_stencil, 255);
    }

    public static void Pop(Painter painter, CanvasTree.Item mask)
    {
        painter.Batch.Flush();
        (var clip, Fade, int stencil) = s_masks.Pop();
        if (stencil != s_stencil)
        {
            Count(painter, mask, Gl.Decr);
            s_stencil = stencil;
            if (stencil == 0) Gl.Disable(Gl.StencilTest);
            else Gl.StencilFunc(Gl.Equal, stencil, 255);
        }
        SetClip(clip);
    }

    static void Count(Painter painter, CanvasTree.Item mask, uint change)
    {
        Gl.StencilFunc(Gl.Equal, s_stencil, 255);
        Gl.StencilOp(Gl.Keep, Gl.Keep, change);
        Rlgl.ColorMask(false, false, false, false);
        painter.ShapeOnly = true;
        mask.DrawShape(painter);
        painter.Batch.Flush();
        painter.ShapeOnly = false;
        Rlgl.ColorMask(true, true, true, true);
        Gl.StencilOp(Gl.Keep, Gl.Keep, Gl.Keep);
    }
}
