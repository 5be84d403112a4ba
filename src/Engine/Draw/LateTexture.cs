namespace Engine;

/// <summary>
/// A texture whose pixels are painted on another thread when they are first needed, and then copied to the GPU. Until then small pictures are left
/// out of the frames.
/// </summary>
sealed partial class LateTexture : Texture
{
    readonly Paint _paint;
    readonly Lock _lock = new();

    /// <summary>The pixels on their way to the GPU.</summary>
    Task<Upload>? _coming;

    /// <summary>The pixels in main memory, from which outfits are packed.</summary>
    Task<byte[]>? _kept;

    /// <summary>Finds out which pixels are filled, for testing hits.</summary>
    Task<PixelShape>? _shape;
    int _wanted;

    /// <param name="ofFigure">Whether the pixels are needed outside the GPU too (see <see cref="Texture.HasPixels"/>).</param>
    public LateTexture(string name, int width, int height, bool ofFigure, Paint paint) =>
        (Name, Width, Height, HasPixels, _paint) = (name, width, height, ofFigure, paint);

    /// <summary>
    /// Whether the texture has mipmaps. Pictures that are also shown at less than half their size need them, or their lines would break up.
    /// </summary>
    public bool HasSmallerCopies { get; init; }

    /// <summary>
    /// Whether the sprites are copied into the textures of outfits and hardly ever drawn from here. Then <see cref="Want"/> loads the pixels into
    /// main memory, not onto the GPU.
    /// </summary>
    public bool OnlyForOutfits { get; init; }

    public override bool HasPixels { get; }

    /// <summary>Paints the pixels again for each call, unless they are kept for outfits.</summary>
    public override byte[]? Pixels => !HasPixels ? null : OnlyForOutfits ? Keep().GetAwaiter().GetResult() : PaintArray();

    internal override PixelShape? Shape => HasPixels ? Outline().GetAwaiter().GetResult() : null;

    /// <summary>The last frame in which the texture was drawn or requested.</summary>
    public int Wanted => Math.Max(_wanted, Drawn);

    public override void Want()
    {
        _wanted = Time.Frame;
        if (OnlyForOutfits) Keep();
        else if (Host.Current.HasWindow && !IsLoaded) Come();
        else if (HasPixels) Outline();
    }

    /// <summary>Always true in runs with fixed steps: to look the same each time, they wait for the texture when they draw it.</summary>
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

    /// <summary>Frees the memory of the pixels, on the GPU and in main memory. They are painted again when they are next needed.</summary>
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

    /// <summary>Fills the span with the texture's pixels, or with grey if they can't be read.</summary>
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
