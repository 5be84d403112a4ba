using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Where is drawn now, and the part of it that may be touched.</summary>
static unsafe class Targets
{
    static readonly Stack<(Vector4 Clip, Vector4? Fade, int Stencil)> s_masks = new();
    static int s_stencil;

    /// <summary>Null is the window.</summary>
    public static RenderTexture? Current { get; private set; }

    public static bool Masked => s_masks.Count > 0;

    public static int Width => Current?.Width ?? Host.Current.ScreenWidth;
    public static int Height => Current?.Height ?? Host.Current.ScreenHeight;

    /// <summary>What may be drawn, -1..1 in the target: left, low, right, high as the view has them.</summary>
    public static Vector4 ClipInView { get; private set; }

    /// <summary>
    /// How much is left of what is drawn, when it fades out at a mask's edges: for the upper one, then the lower, the part at the target's first
    /// row of pixels and how much each further row adds. The innermost mask that has such edges counts.
    /// </summary>
    public static Vector4? Fade { get; private set; }

    /// <summary>Batches must have been flushed.</summary>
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

    /// <summary>The window may be wider or taller than the game's picture.</summary>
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

    /// <summary>Textures have their top row first, so what draws into one draws upside down.</summary>
    public static Matrix4x4 Upright(in Matrix4x4 viewProjection) =>
        Current == null ? viewProjection : viewProjection * Matrix4x4.CreateScale(1, -1, 1);

    /// <summary>Hand the window back to raylib.</summary>
    public static void Done()
    {
        Rlgl.DisableScissorTest();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>Views that draw into textures stand on their head, so low is the first row of pixels in both cases.</summary>
    static void SetClip(in Vector4 clip)
    {
        ClipInView = clip;
        var (x, y) = Current == null ? Drawing.Corner : (0, 0);
        int left = Pixel(clip.X, Width), right = Pixel(clip.Z, Width), low = Pixel(clip.Y, Height), high = Pixel(clip.W, Height);
        Rlgl.Scissor(x + left, y + low, Math.Max(0, right - left), Math.Max(0, high - low));
    }

    static int Pixel(float inView, int size) => (int)MathF.Round((inView + 1) / 2 * size);

    /// <summary>A rectangle of the view: free, unless it fades.</summary>
    /// <param name="upper">The height of its upper edge, where nothing is left, and the one from where on all is there. They may be the same.</param>
    /// <param name="lower">The same for its lower edge.</param>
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

    /// <summary>A line over the rows of pixels that is 0 at the first of two heights and 1 at the second.</summary>
    static Vector2 Slope(Vector2 heights)
    {
        float rows = (heights.Y - heights.X) / 2 * Height, from = (Current == null ? Drawing.Corner.Y : 0) + (heights.X + 1) / 2 * Height;
        return rows == 0 ? new(1, 0) : new(-from / rows, 1 / rows);
    }

    /// <summary>Any shape: what <paramref name="mask"/> draws is counted up in the stencil.</summary>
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
