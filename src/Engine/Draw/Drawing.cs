using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Draws a frame: all cameras in the order of their depth, then the canvases that lie over everything.</summary>
static class Drawing
{
    static readonly List<Camera> s_cameras = [];
    static Painter? s_painter;

    /// <summary>
    /// Takes the window's place while the cameras draw, if the game's picture has fewer pixels than the window, or if an image effect needs what
    /// earlier cameras drew. Otherwise null.
    /// </summary>
    static RenderTexture? s_whole;

    static bool s_effectDrew;

    /// <summary>
    /// Whether the current target is a texture that may be shown again in later frames. Drawing into it waits for pictures that aren't loaded yet, so
    /// that none is missing.
    /// </summary>
    public static bool Lasts => Targets.Current is { } target && target != s_whole;

    /// <summary>
    /// The lower left corner of the game's picture in the window, in pixels. Around the picture are bars when the window is too wide or too tall.
    /// </summary>
    public static (int X, int Y) Corner { get; set; }

    public static WorldList World { get; } = new();

    /// <summary>Null without a window.</summary>
    public static Painter? Painter => s_painter;

    /// <summary>Counts the windows that were opened. What an earlier window had on the GPU is gone and must be made again.</summary>
    public static int Generation { get; private set; }

    /// <summary>Called once for each window, when it has opened.</summary>
    public static void Start()
    {
        Generation++;
        RenderTexture.ForgetReleased();
        Gl.Load();
        Rlgl.SetBlendMode(BlendMode.Alpha);   // raylib remembers an earlier window's blend mode, and wouldn't set it in this one
        ShaderPass.LoadBuiltIn();
        s_painter = new();
    }

    public static void Draw()
    {
        if (s_painter is not { } painter) return;
        painter.Batch.Draws = 0;
        FontAsset.Default.Deliver();
        if (Corner != (0, 0)) Targets.ClearBars();
        World.Refresh();
        CollectCameras();
        if (Camera.RenderScale < 1 || s_cameras.Exists(c => c.Target == null && c.ClearColor == null && c.Effects.Count > 0))
            s_whole = RenderTexture.Get((int)MathF.Ceiling(Host.Current.ScreenWidth * Camera.RenderScale),
                (int)MathF.Ceiling(Host.Current.ScreenHeight * Camera.RenderScale));
        foreach (var camera in s_cameras) Render(camera);
        if (s_whole is { } whole)
        {
            s_whole = null;
            Blit(whole, null, null, 0);
            whole.Release();
        }
        DrawOverlays(painter);
        Flush();
        Targets.Done();
        LateTexture.LoadSome();
        Pages.LetGoOfOld();
    }

    public static void Flush() => s_painter?.Batch.Flush();

    public static void Stop() => s_painter = null;

    static void CollectCameras()
    {
        s_cameras.Clear();
        foreach (var camera in Camera.Active)
        {
            int at = s_cameras.Count;
            while (at > 0 && s_cameras[at - 1].Depth > camera.Depth) at--;
            s_cameras.Insert(at, camera);
        }
    }

    public static void Render(Camera camera)
    {
        if (s_painter is not { } painter) return;
        World.Refresh();
        camera.RaiseBeforeDraw();
        var target = camera.Target ?? s_whole;
        var apart = camera.Effects.Count > 0 && camera.ClearColor != null
            ? RenderTexture.Get(target?.Width ?? camera.PixelWidth, target?.Height ?? camera.PixelHeight) : null;
        painter.Batch.Flush();
        Targets.Set(apart ?? target);
        if (camera.ClearColor is { } clear) Targets.Clear(clear);
        painter.Batch.SetView(Targets.Upright(camera.ViewProjection));
        World.Draw(painter, camera);
        painter.Batch.Flush();
        camera.RaiseAfterDraw();
        if (camera.Effects.Count > 0) ApplyEffects(camera, apart ?? CopyOf(target!), camera.Target ?? s_whole);
    }

    /// <summary>
    /// Draws one renderer into a texture. Restores target and view, so it can be called at any time in a frame, but not inside a mask.
    /// </summary>
    public static void DrawOnly(Camera camera, Renderer what, RenderTexture target, int pass)
    {
        if (s_painter is not { } painter) return;
        painter.Batch.Flush();
        var (before, view) = (Targets.Current, painter.Batch.ViewProjection);
        Targets.Set(target);
        Targets.Clear(Color.Clear);
        painter.Batch.SetView(Targets.Upright(camera.ViewProjection));
        (painter.World, painter.Alpha, painter.Pass) = (what.Transform.Matrix, 1, pass);
        what.Draw(painter);
        painter.Pass = 0;
        painter.Batch.Flush();
        Targets.Set(before);
        painter.Batch.SetView(view);
    }

    /// <summary>
    /// Draws something into a texture of its own and lays that over the picture, so that the parts of something half transparent don't show through
    /// one another.
    /// </summary>
    /// <param name="finish">Gets the finished texture and returns the material with which it is drawn.</param>
    public static void DrawApart(Painter painter, float alpha, Action draw, Func<RenderTexture, Material>? finish = null)
    {
        painter.Batch.Flush();
        var (before, view) = (Targets.Current, painter.Batch.ViewProjection);
        var whole = RenderTexture.Get(Targets.Width, Targets.Height);
        Targets.Set(whole);
        Targets.Clear(Color.Clear);
        painter.Batch.SetView(before == null ? Targets.Upright(view) : view);
        var around = painter.Batch.Drawn;
        painter.Batch.Drawn = (Vector2.One, -Vector2.One);
        draw();
        painter.Batch.Flush();
        var (low, high) = painter.Batch.Drawn.Value;
        painter.Batch.Drawn = around;
        Targets.Set(before);
        var material = finish?.Invoke(whole);
        // Copies only the area that was drawn to, because each pixel costs time. But a material's shader may draw anywhere.
        var (from, to) = material != null ? (-Vector2.One, Vector2.One) : (Vector2.Max(low, -Vector2.One), Vector2.Min(high, Vector2.One));
        painter.Batch.SetView(Targets.Upright(Matrix4x4.Identity));
        painter.Batch.Quad(whole.Handle, material?.Shader.Pass(0) ?? ShaderPass.Plain, material, null, Matrix4x4.Identity,
            new(from.X, -to.Y, to.X, -from.Y), (new Vector4(from, to.X, to.Y) + Vector4.One) / 2, Batch.Pack(Color.White, alpha), 0);
        painter.Batch.Flush();
        whole.Release();
        painter.Batch.SetView(view);
    }

    /// <summary>
    /// Draws a UI object and everything below it into a texture. The texture shows exactly the given area, which is in the object's own coordinates.
    /// </summary>
    public static void DrawPart(UiRect part, in Area area, RenderTexture target)
    {
        if (s_painter is not { } painter || !Matrix4x4.Invert(part.Matrix, out var own)) return;
        painter.Batch.Flush();
        var (before, view) = (Targets.Current, painter.Batch.ViewProjection);
        Targets.Set(target);
        Targets.Clear(Color.Clear);
        painter.Batch.SetView(Targets.Upright(own
            * Matrix4x4.CreateOrthographicOffCenterLeftHanded(area.X, area.Right, area.Y, area.Top, -1000, 1000)));
        new CanvasTree(null, part).Draw(painter);
        painter.Batch.Flush();
        Targets.Set(before);
        painter.Batch.SetView(view);
    }

    public static void Clear(RenderTexture target)
    {
        if (s_painter is not { } painter) return;
        painter.Batch.Flush();
        var before = Targets.Current;
        Targets.Set(target);
        Targets.Clear(Color.Clear);
        Targets.Set(before);
    }

    static RenderTexture CopyOf(RenderTexture source)
    {
        var copy = RenderTexture.Get(source.Width, source.Height);
        Blit(source, copy, null, 0);
        return copy;
    }

    /// <summary>Runs the image effects one after the other. One that draws nothing leaves the picture unchanged.</summary>
    static void ApplyEffects(Camera camera, RenderTexture from, RenderTexture? target)
    {
        for (int i = 0; i < camera.Effects.Count; i++)
        {
            var to = i == camera.Effects.Count - 1 ? target : RenderTexture.Get(from.Width, from.Height);
            var (effect, source) = (camera.Effects[i], from);
            s_effectDrew = false;
            Host.Guard(() => effect(source, to));
            if (!s_effectDrew) Blit(source, to, null, 0);
            from.Release();
            if (to != null) from = to;
        }
    }

    static void DrawOverlays(Painter painter)
    {
        Targets.Set(null);
        foreach (var canvas in World.Overlays)
        {
            if (!canvas.Enabled) continue;
            painter.Batch.SetView(canvas.OverlayView);
            canvas.Tree.Draw(painter);
        }
    }

    public static void Blit(Texture source, RenderTexture? target, Material? material, int pass)
    {
        if (s_painter is not { } painter) return;
        s_effectDrew = true;
        painter.Batch.Flush();
        var before = Targets.Current;
        var view = painter.Batch.ViewProjection;
        Targets.Set(target ?? s_whole);
        painter.Batch.SetView(Targets.Upright(Matrix4x4.Identity));
        var program = material == null ? ShaderPass.Plain : material.Shader.Pass(pass);
        bool replace = material == null;
        if (replace) Rlgl.DisableColorBlend();
        painter.Batch.Quad(source.Handle, program, material, null, Matrix4x4.Identity, new(-1, -1, 1, 1), new(0, 0, 1, 1), 0xFFFFFFFF, 0);
        painter.Batch.Flush();
        Rlgl.EnableColorBlend();
        Targets.Set(before);
        painter.Batch.SetView(view);
    }
}
