namespace Engine;

/// <summary>
/// A texture whose pixels are painted on another thread as soon as somebody wants them, and then go to the GPU. Drawn before that, small pictures
/// are missing for some frames. What has been let go is painted again.
/// </summary>
sealed partial class LateTexture : Texture
{
    readonly Paint _paint;
    readonly Lock _lock = new();

    /// <summary>For the GPU.</summary>
    Task<Upload>? _coming;

    /// <summary>For outfits.</summary>
    Task<byte[]>? _kept;

    /// <summary>For hits.</summary>
    Task<PixelShape>? _shape;
    int _wanted;

    /// <param name="ofFigure">It is needed outside the GPU too (see <see cref="Texture.HasPixels"/>).</param>
    public LateTexture(string name, int width, int height, bool ofFigure, Paint paint) =>
        (Name, Width, Height, HasPixels, _paint) = (name, width, height, ofFigure, paint);

    /// <summary>For pictures that are also shown at less than half their size: without these their lines would break up.</summary>
    public bool HasSmallerCopies { get; init; }

    /// <summary>Its pictures are copied into others, for which its pixels are kept, and hardly ever drawn from here.</summary>
    public bool OnlyForOutfits { get; init; }

    public override bool HasPixels { get; }

    /// <summary>Painted anew for each who asks, unless they are for outfits.</summary>
    public override byte[]? Pixels => !HasPixels ? null : OnlyForOutfits ? Keep().GetAwaiter().GetResult() : PaintArray();

    internal override PixelShape? Shape => HasPixels ? Outline().GetAwaiter().GetResult() : null;

    /// <summary>The last frame in which somebody had a use for it.</summary>
    public int Wanted => Math.Max(_wanted, Drawn);

    public override void Want()
    {
        _wanted = Time.Frame;
        if (OnlyForOutfits) Keep();
        else if (Host.Current.HasWindow && !IsLoaded) Come();
        else if (HasPixels) Outline();
    }

    /// <summary>Runs that must look the same each time wait.</summary>
    internal override bool IsAtHand
    {
        get
        {
            if (IsLoaded || IsDestroyed || !Host.Current.HasWindow || Host.Current.Options.Step > 0) return true;
            _wanted = Time.Frame;
            Come();
            s_missed.Add(this);
            return false;
        }
    }

    /// <summary>Until somebody wants it again.</summary>
    public void LetGo()
    {
        Free();
        lock (_lock)
        {
            _coming?.ContinueWith(static coming => Host.Post(coming.Result.Dispose), TaskContinuationOptions.OnlyOnRanToCompletion);
            (_coming, _kept) = (null, null);
        }
    }

    Task<byte[]> Keep()
    {
        lock (_lock) return _kept ??= PaintAside(PaintArray);
    }

    byte[] PaintArray()
    {
        var pixels = new byte[Width * Height * 4];
        Paint(pixels);
        return pixels;
    }

    Task<PixelShape> Outline()
    {
        lock (_lock)
            return _shape ??= PaintAside(() =>
            {
                using var memory = new PixelMemory(Width * Height * 4);
                Paint(memory.Span);
                return new PixelShape(memory.Span, Width, Height);
            });
    }

    void NoteShape(PixelShape shape)
    {
        lock (_lock) _shape ??= Task.FromResult(shape);
    }

    /// <summary>A damaged page is shown as a plain grey one.</summary>
    public void Paint(Span<byte> pixels)
    {
        try { _paint(pixels); }
        catch (Exception e)
        {
            Log.Error($"page {Name}: {e.Message}");
            pixels.Fill(128);
        }
    }
}
