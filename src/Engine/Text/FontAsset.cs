namespace Engine;

/// <summary>A font with an upright and an italic face. Letters that it lacks come from the system's fonts.</summary>
public sealed partial class FontAsset : EngineObject
{
    static FontAsset? s_default;

    readonly FontFace _upright, _italic;
    Task? _ahead;

    internal static GlyphAtlas Atlas { get; } = new();

    internal FontAsset(string name, byte[] upright, byte[]? italic = null)
    {
        Name = name;
        _upright = new(upright);
        _italic = italic == null ? _upright : new(italic);
        Material = new(Shader.Plain) { Name = name };
        Material.Set("_MainTex", Atlas.Texture);
    }

    /// <summary>A material whose "_MainTex" is the texture with all letters.</summary>
    public Material Material { get; set; }

    public static FontAsset Default => s_default ??= new("OpenSansCondensed", Resource("Upright.ttf"), Resource("Italic.ttf"));

    internal void DrawAhead() => _ahead = Task.Run(() =>
    {
        _upright.DrawAhead();
        if (_italic != _upright) _italic.DrawAhead();
    });

    /// <summary>
    /// Puts the letters that were drawn in advance into the atlas once they are ready. Called before each frame. Runs with fixed steps wait for them,
    /// so that each letter has the same place every time.
    /// </summary>
    internal void Deliver()
    {
        if (_ahead is not { } drawing || !drawing.IsCompleted && Host.Current.Options.Step == 0) return;
        drawing.Wait();
        _ahead = null;
        _upright.Deliver(Atlas);
        if (_italic != _upright) _italic.Deliver(Atlas);
    }

    /// <summary>Whether this machine has all letters of a text.</summary>
    public bool CanWrite(string text) => text.EnumerateRunes().All(letter => _upright.Find(letter.Value) != null || FromSystem(letter.Value) != null);

    internal Glyph Find(int codepoint, bool italic)
    {
        var face = italic ? _italic : _upright;
        return face.Find(codepoint) ?? FromSystem(codepoint) ?? face.Find(0x25A1) ?? face.Find('?')
            ?? throw new InvalidDataException($"{Name} has no letters");
    }

    static Glyph? FromSystem(int codepoint) => codepoint < 0x250 ? null : SystemFonts.Find(codepoint);

    static byte[] Resource(string name)
    {
        using var stream = typeof(FontAsset).Assembly.GetManifestResourceStream(name)
            ?? throw new InvalidDataException($"the engine was built without {name}");
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}

/// <summary>
/// Finds the system's fonts. Letters that the game's font lacks come from them, such as Chinese ones in names and on the testers' panel.
/// </summary>
static class SystemFonts
{
    /// <summary>The files that haven't been opened yet.</summary>
    static readonly Queue<string> s_files = new(
    [
        "/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc", "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc",
        "/usr/share/fonts/noto-cjk/NotoSansCJK-Regular.ttc",
        "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc", "/usr/share/fonts/truetype/wqy/wqy-zenhei.ttc",
        "/usr/share/fonts/truetype/dejavu/DejaVuSans-Bold.ttf",
        "C:/Windows/Fonts/msyhbd.ttc", "C:/Windows/Fonts/msyh.ttc", "C:/Windows/Fonts/simhei.ttf", "C:/Windows/Fonts/malgunbd.ttf",
        "C:/Windows/Fonts/segoeuib.ttf", "/System/Library/Fonts/PingFang.ttc", "/System/Library/Fonts/STHeiti Medium.ttc",
    ]);
    static readonly List<FontFace> s_open = [];

    /// <summary>Returns null if no font has the letter. Opens a file only if those before it lack the letter, because the files are large.</summary>
    public static Glyph? Find(int codepoint)
    {
        foreach (var face in s_open)
            if (face.Find(codepoint) is { } glyph) return glyph;
        while (s_files.TryDequeue(out var file))
        {
            if (Open(file) is not { } face) continue;
            s_open.Add(face);
            if (face.Find(codepoint) is { } glyph) return glyph;
        }
        return null;
    }

    static FontFace? Open(string file)
    {
        if (!File.Exists(file)) return null;
        try { return new(File.ReadAllBytes(file)); }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentOutOfRangeException)
        {
            Log.Warning($"{file}: {e.Message}");
            return null;
        }
    }
}
