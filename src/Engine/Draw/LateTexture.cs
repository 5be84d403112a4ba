namespace Engine;

/// <summary>
/// A texture whose pixels are made on another thread as soon as somebody wants them, and then go to the GPU bit by bit. Drawn before that, it
/// is finished at once. What has been let go is made again.
/// </summary>
sealed partial class LateTexture : Texture
{
    readonly Func<byte[]> m_Make;
    readonly Lock m_Lock = new();
    Task<byte[]>? m_Pixels;

    /// <param name="keepsPixels">Also outside the GPU (see <see cref="Texture.Pixels"/>).</param>
    public LateTexture(string name, int width, int height, bool keepsPixels, Func<byte[]> make)
    {
        (Name, Width, Height, HasPixels, m_Make) = (name, width, height, keepsPixels, make);
        Want();
    }

    /// <summary>For pictures that are also shown at less than half their size: without these their lines would break up.</summary>
    public bool HasSmallerCopies { get; init; }

    /// <summary>Its pictures are copied into others and hardly ever drawn from here.</summary>
    public bool OnlyForOutfits { get; init; }

    public override bool HasPixels { get; }

    public override byte[]? Pixels => HasPixels ? Ask().GetAwaiter().GetResult() : null;

    /// <summary>The last frame in which somebody had a use for it.</summary>
    public int Wanted => Math.Max(m_Wanted, Drawn);

    int m_Wanted;

    public override void Want()
    {
        m_Wanted = Time.Frame;
        if (!IsLoaded && (HasPixels || Host.Current.HasWindow)) Ask();
    }

    public byte[] MakePixels() => m_Make();

    /// <summary>Until somebody wants it again.</summary>
    public void LetGo()
    {
        Free();
        lock (m_Lock) m_Pixels = null;
    }

    Task<byte[]> Ask()
    {
        lock (m_Lock) return m_Pixels ??= Task.Run(MakeOrGrey);
    }

    /// <summary>A damaged page is shown as a plain grey one.</summary>
    byte[] MakeOrGrey()
    {
        byte[] pixels;
        try { pixels = m_Make(); }
        catch (Exception e)
        {
            Log.Error($"page {Name}: {e.Message}");
            pixels = new byte[Width * Height * 4];
            Array.Fill(pixels, (byte)128);
        }
        if (!HasPixels) Filled = new(pixels, Width, Height);
        if (HasSmallerCopies) pixels = Qoi.WithSmallerCopies(pixels, Width, Height);
        if (!OnlyForOutfits && Host.Current is { HasWindow: true }) s_made.Enqueue(this);
        return pixels;
    }
}
