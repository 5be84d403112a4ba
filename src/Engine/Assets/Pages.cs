using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The texture pages on which sprites lie. A page is unpacked on another thread when its first sprite is asked for, and then copied to the GPU. In
/// narrow windows most pages have half their width and height.
/// </summary>
static partial class Pages
{
    internal const string Folder = "Pages/";

    /// <summary>The window width from which texture pages have their full size.</summary>
    const int FullFrom = 800;

    static readonly Dictionary<string, LateTexture> s_pages = [];

    /// <summary>
    /// The bundle file from which each texture page was read. If the page is now in another file, it is read again: bundles can be replaced while the
    /// game runs.
    /// </summary>
    static readonly Dictionary<string, string> s_files = [];

    /// <summary>The texture page that is unpacked before there is a window.</summary>
    static Ahead? s_ahead;

    sealed record Ahead(string Page, Task<PixelMemory> Pixels);

    public static void UnpackAhead(string page) => s_ahead = new(page, Task.Run(() =>
    {
        using var packed = Assets.ReadAside(Folder + page);
        var (width, height) = Qoi.SizeOf(packed.Span);
        var pixels = new PixelMemory(width * height * 4);
        Qoi.Decode(packed.Span, pixels.Span);
        return pixels;
    }));

    static void Unpack(string page, int width, int height, bool halve, Span<byte> pixels)
    {
        if (s_ahead is { } ahead && ahead.Page == page)
        {
            s_ahead = null;
            using var full = ahead.Pixels.GetAwaiter().GetResult();
            if (halve) Qoi.Halve(MemoryMarshal.Cast<byte, uint>(full.Span), width, height, MemoryMarshal.Cast<byte, uint>(pixels));
            else full.Span.CopyTo(pixels);
            return;
        }
        using var packed = Assets.ReadAside(Folder + page);
        if (halve) Qoi.DecodeHalf(packed.Span, pixels);
        else Qoi.Decode(packed.Span, pixels);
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

    static LateTexture Page(in SpriteRecord record)
    {
        string file = Assets.FileOf(Folder + record.Page);
        if (!s_pages.TryGetValue(record.Page, out var page) || !page.Alive() || s_files[record.Page] != file)
        {
            if (page != null && page.Drawn < Time.Frame - 1) page.LetGo();   // a texture page that is still drawn stays loaded
            (s_pages[record.Page], s_files[record.Page]) = (page = NewPage(record), file);
        }
        page.Want();
        return page;
    }

    static LateTexture NewPage(in SpriteRecord record)
    {
        var (name, width, height) = (record.Page, (int)record.PageWidth, (int)record.PageHeight);
        // Texture pages of figures keep their pixels in main memory, because outfits are packed from them and hits are tested against them.
        bool keep = name.StartsWith("wear_", StringComparison.Ordinal) || name.StartsWith("body", StringComparison.Ordinal);
        bool halve = !name.Contains('!') && Host.Current.ScreenWidth < FullFrom;
        return new(name, halve ? width / 2 : width, halve ? height / 2 : height, keep,
            pixels => Unpack(name, width, height, halve, pixels))
        {
            HasSmallerCopies = name.Contains('~'),
            OnlyForOutfits = keep,
        };
    }

    /// <summary>Copies the sprite into its own texture, for shaders that scroll or repeat it.</summary>
    public static Texture CutOut(Sprite sprite)
    {
        var page = (LateTexture)sprite.Texture;
        int x = (int)MathF.Round(sprite.Uv.X * page.Width), y = (int)MathF.Round(sprite.Uv.Y * page.Height);
        int w = (int)MathF.Round((sprite.Uv.Z - sprite.Uv.X) * page.Width), h = (int)MathF.Round((sprite.Uv.W - sprite.Uv.Y) * page.Height);
        return new LateTexture(sprite.Name, w, h, ofFigure: false, cut =>
        {
            using var pixels = new PixelMemory(page.Width * page.Height * 4);
            page.Paint(pixels.Span);
            for (int row = 0; row < h; row++) pixels.Span.Slice(((y + row) * page.Width + x) * 4, w * 4).CopyTo(cut[(row * w * 4)..]);
        });
    }
}
