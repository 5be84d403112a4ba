namespace Engine;

/// <summary>
/// The pages that sprites lie on. A page is unpacked on another thread when the first of its sprites is asked for, and goes to the GPU when it is
/// first drawn. Narrow windows take half the pixels.
/// </summary>
static class Pages
{
    internal const string Folder = "Pages/";

    /// <summary>Windows from this width on show every pixel.</summary>
    const int FullFrom = 800;

    static readonly Dictionary<string, PageTexture> s_pages = [];

    /// <summary>Unpacked before there was a window.</summary>
    static Ahead? s_ahead;

    sealed record Ahead(string Page, Task<Unpacked> Pixels);

    internal readonly record struct Unpacked(byte[] Pixels, int Width, int Height);

    public static void UnpackAhead(string page) => s_ahead = new(page, Task.Run(() => Decode(Assets.ReadBytes(Folder + page))));

    static Unpacked Decode(byte[] file) => new(Qoi.Decode(file, out int width, out int height), width, height);

    static Unpacked Unpack(string page)
    {
        if (s_ahead is not { } ahead || ahead.Page != page) return Decode(Assets.ReadBytes(Folder + page));
        s_ahead = null;   // the pixels are changed by whoever gets them
        return ahead.Pixels.GetAwaiter().GetResult();
    }

    public static Sprite ReadSprite(string path, byte[] bytes)
    {
        var record = SpriteRecord.Read(new BinaryReader(new MemoryStream(bytes)));
        float w = record.PageWidth, h = record.PageHeight;
        return new()
        {
            Name = Path.GetFileNameWithoutExtension(path),
            Texture = Page(record),
            Size = record.Size,
            Drawn = record.Drawn,
            Border = record.Border,
            Uv = new(record.X / w, record.Y / h, (record.X + record.Width) / w, (record.Y + record.Height) / h),
        };
    }

    /// <summary>Its picture has changed: sprites that are read from now on take the new one.</summary>
    public static void Forget(string page) => s_pages.Remove(page);

    static PageTexture Page(in SpriteRecord record)
    {
        if (s_pages.TryGetValue(record.Page, out var page) && page.Alive()) return page;
        string name = record.Page;
        // Pages of figures keep their pixels: outfits are packed anew, and hits are tested as they are drawn.
        bool keep = record.Page.StartsWith("wear_", StringComparison.Ordinal) || record.Page.StartsWith("body", StringComparison.Ordinal);
        bool halve = !keep && !record.Page.Contains('!') && Host.Current.ScreenWidth < FullFrom;
        return s_pages[record.Page] = new(record.Page, record.PageWidth, record.PageHeight, halve, keep, () => Unpack(name));
    }

    /// <summary>A texture of the sprite alone, for shaders that roll or repeat it.</summary>
    public static Texture CutOut(Sprite sprite)
    {
        var page = (PageTexture)sprite.Texture;
        var pixels = page.ReadPixels();
        int x = (int)MathF.Round(sprite.Uv.X * page.Width), y = (int)MathF.Round(sprite.Uv.Y * page.Height);
        int w = (int)MathF.Round((sprite.Uv.Z - sprite.Uv.X) * page.Width), h = (int)MathF.Round((sprite.Uv.W - sprite.Uv.Y) * page.Height);
        var cut = new byte[w * h * 4];
        for (int row = 0; row < h; row++) pixels.AsSpan(((y + row) * page.Width + x) * 4, w * 4).CopyTo(cut.AsSpan(row * w * 4));
        return Texture.FromPixels(cut, w, h);
    }
}

/// <summary>A page whose pixels come when they are needed.</summary>
sealed class PageTexture : Texture
{
    readonly Func<Pages.Unpacked> m_Read;
    readonly bool m_Halve;
    Task<byte[]>? m_Unpacking;

    public PageTexture(string name, int width, int height, bool halve, bool keepPixels, Func<Pages.Unpacked> read)
    {
        Name = name;
        (Width, Height) = halve ? (width / 2, height / 2) : (width, height);
        m_Halve = halve;
        m_Read = read;
        if (keepPixels) Pixels = ReadPixels();
        else if (Host.Current.HasWindow) m_Unpacking = Task.Run(Unpack);
    }

    public byte[] ReadPixels() => Pixels ?? Unpack();

    byte[] Unpack()
    {
        var (pixels, width, height) = m_Read();
        if (m_Halve) Qoi.Halve(pixels, width, height);
        if (Pixels == null) Filled = new(pixels, Width, Height);
        return pixels;
    }

    /// <summary>A damaged page is shown as a plain grey one.</summary>
    private protected override void BeforeUse()
    {
        if (!Host.Current.HasWindow || m_Unpacking == null && Pixels == null) return;
        var unpacking = m_Unpacking;
        m_Unpacking = null;
        byte[] pixels;
        try { pixels = Pixels ?? unpacking!.GetAwaiter().GetResult(); }
        catch (Exception e)
        {
            Log.Error($"page {Name}: {e.Message}");
            pixels = new byte[Width * Height * 4];
            Array.Fill(pixels, (byte)128);
        }
        Upload(pixels);
        if (Name.Contains('~')) AddSmallerCopies();
    }
}
