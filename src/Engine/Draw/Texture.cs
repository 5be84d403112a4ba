using Raylib_cs;

namespace Engine;

/// <summary>A picture on the GPU. Without a window it isn't loaded, but its size is known.</summary>
public unsafe class Texture : EngineObject
{
    static Texture? s_white;
    static int s_whiteOf;

    public int Width { get; internal set; }
    public int Height { get; internal set; }

    /// <summary>The GPU's number for the texture, 0 without a window. Reading it loads the texture if necessary, and counts as drawing it.</summary>
    internal uint Handle
    {
        get
        {
            if (_handle == 0) BeforeUse();
            Drawn = Time.Frame;
            return _handle;
        }
        set => _handle = value;
    }

    uint _handle;

    internal bool IsLoaded => _handle != 0;

    /// <summary>The number of the last frame in which the texture was drawn.</summary>
    internal int Drawn { get; private set; }

    /// <summary>The blocks that aren't empty, so that the rest of large pictures isn't drawn. Null draws everything.</summary>
    internal FilledBlocks? Filled { get; set; }

    /// <summary>Called before the texture is drawn if it isn't on the GPU yet, so that it can load its pixels.</summary>
    private protected virtual void BeforeUse() { }

    /// <summary>Announces that the texture will be drawn soon, so that it loads in time.</summary>
    public virtual void Want() { }

    /// <summary>
    /// Whether the texture can be drawn without waiting. If not, asking speeds up its loading, so callers that can leave the picture out for some
    /// frames only need to ask again.
    /// </summary>
    internal virtual bool IsAtHand => true;

    /// <summary>
    /// A copy of the pixels in main memory (premultiplied RGBA8, top row first). Only textures of figures have one, for packing outfits and testing
    /// hits.
    /// </summary>
    public virtual byte[]? Pixels { get; set; }

    /// <summary>Whether there are <see cref="Pixels"/>. Never waits for them.</summary>
    public virtual bool HasPixels => Pixels != null;

    /// <summary>Knows which pixels are filled, for testing hits. With null the whole rectangle can be hit.</summary>
    internal virtual PixelShape? Shape => Pixels is { } pixels ? field ??= new(pixels, Width, Height) : null;

    /// <summary>One white pixel, for areas in a plain colour.</summary>
    public static Texture White
    {
        get
        {
            if (s_white != null && s_whiteOf == Drawing.Generation) return s_white;
            s_whiteOf = Drawing.Generation;
            return s_white = FromPixels([255, 255, 255, 255], 1, 1);
        }
    }

    /// <summary>Makes a texture from premultiplied RGBA8 pixels, top row first.</summary>
    public static Texture FromPixels(ReadOnlySpan<byte> rgba, int width, int height, bool pointFilter = false)
    {
        var texture = new Texture { Width = width, Height = height };
        texture.Upload(rgba, pointFilter);
        return texture;
    }

    /// <summary>Replaces all pixels.</summary>
    public void SetPixels(ReadOnlySpan<byte> rgba)
    {
        if (Handle == 0) return;
        fixed (byte* pixels = rgba) Rlgl.UpdateTexture(Handle, 0, 0, Width, Height, PixelFormat.UncompressedR8G8B8A8, pixels);
    }

    /// <summary>Main thread only. Does nothing without a window.</summary>
    internal void Upload(ReadOnlySpan<byte> rgba, bool pointFilter = false)
    {
        if (rgba.Length < Width * Height * 4) throw new ArgumentException($"{rgba.Length} bytes are too few for {Width} x {Height} pixels");
        if (!Host.Current.HasWindow) return;
        fixed (byte* pixels = rgba) Handle = Rlgl.LoadTexture(pixels, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Smooth(Handle, !pointFilter);
    }

    /// <summary>Frees the memory on the GPU. Any thread may call this, because the main thread does the work.</summary>
    internal void Free()
    {
        uint handle = _handle;   // not Handle, because reading that loads the texture
        _handle = 0;
        if (handle != 0) Host.Post(() => Rlgl.UnloadTexture(handle));
    }

    internal static void Smooth(uint handle, bool smooth)
    {
        int filter = smooth ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        Rlgl.TextureParameters(handle, Rlgl.TEXTURE_MIN_FILTER, filter);
        Rlgl.TextureParameters(handle, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(handle, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(handle, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }
}

/// <summary>A texture that cameras and materials can draw into. Call Release when it is no longer needed.</summary>
public sealed unsafe partial class RenderTexture : Texture
{
    static readonly List<RenderTexture> s_free = [];

    bool _hasStencil;

    internal uint Framebuffer { get; private set; }

    internal static void ForgetReleased() => s_free.Clear();

    /// <summary>Returns a released texture of this size, which still has its old content, or a new one if there is none.</summary>
    public static RenderTexture Get(int width, int height)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        int i = s_free.FindIndex(t => t.Width == width && t.Height == height);
        if (i >= 0)
        {
            var used = s_free[i];
            s_free.RemoveAt(i);
            return used;
        }
        var target = new RenderTexture { Width = width, Height = height };
        if (Host.Current.HasWindow) target.Create();
        return target;
    }

    public void Release()
    {
        if (s_free.Contains(this)) return;
        s_free.Add(this);
        if (s_free.Count <= 8) return;
        s_free[0].Delete();
        s_free.RemoveAt(0);
    }

    /// <summary>
    /// Makes a picture of a UI object and everything below it, as they look now but without what lies over them. It also shows a margin around the
    /// object's rectangle.
    /// </summary>
    public static RenderTexture PictureOf(UiRect part, float margin)
    {
        var a = part.Area;
        Area area = new(a.X - margin, a.Y - margin, a.Width + 2 * margin, a.Height + 2 * margin);
        float pixels = part.Object.GetComponentInParent<Canvas>()?.ScaleFactor ?? 1;
        var picture = Get((int)MathF.Ceiling(area.Width * pixels), (int)MathF.Ceiling(area.Height * pixels));
        Drawing.DrawPart(part, area, picture);
        return picture;
    }

    /// <summary>Returns premultiplied RGBA8 pixels, top row first. Without a window they are all transparent.</summary>
    public byte[] ReadPixels()
    {
        var pixels = new byte[Width * Height * 4];
        if (Handle == 0) return pixels;
        Drawing.Flush();
        void* read = Rlgl.ReadTexturePixels(Handle, Width, Height, PixelFormat.UncompressedR8G8B8A8);
        new ReadOnlySpan<byte>(read, pixels.Length).CopyTo(pixels);
        Raylib.MemFree(read);
        return pixels;
    }

    /// <summary>Makes all pixels transparent.</summary>
    public void Clear() => Drawing.Clear(this);

    /// <summary>Draws the source over the whole target with a material, or copies it without one. A null target is the window.</summary>
    public static void Blit(Texture source, RenderTexture? target, Material? material = null, int pass = 0) =>
        Drawing.Blit(source, target, material, pass);

    void Create()
    {
        Framebuffer = Rlgl.LoadFramebuffer();
        Handle = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Smooth(Handle, true);
        Rlgl.FramebufferAttach(Framebuffer, Handle, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Check();
    }

    /// <summary>
    /// Adds a stencil to this texture, which must be the current target. Only masks that aren't upright rectangles need one, and it takes as much
    /// memory as the picture.
    /// </summary>
    internal void AddStencil()
    {
        if (_hasStencil) return;
        _hasStencil = true;
        uint stencil = 0;
        Gl.GenRenderbuffers(1, &stencil);
        Gl.BindRenderbuffer(Gl.Renderbuffer, stencil);
        Gl.RenderbufferStorage(Gl.Renderbuffer, Gl.Depth24Stencil8, Width, Height);
        Gl.BindFramebuffer(Gl.Framebuffer, Framebuffer);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, Gl.DepthStencilAttachment, Gl.Renderbuffer, stencil);
        Check();
        Gl.BindFramebuffer(Gl.Framebuffer, Framebuffer);
    }

    void Check()
    {
        Gl.BindFramebuffer(Gl.Framebuffer, Framebuffer);
        if (Gl.CheckFramebufferStatus(Gl.Framebuffer) != Gl.Complete) Log.Error($"no render texture of {Width} x {Height}");
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
    }

    void Delete()
    {
        if (Handle == 0) return;
        Rlgl.UnloadTexture(Handle);
        Rlgl.UnloadFramebuffer(Framebuffer);   // also deletes the stencil
        Handle = 0;
        IsDestroyed = true;
    }
}
