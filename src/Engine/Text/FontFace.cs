using System.Collections.Concurrent;
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>One letter of one face. Measures are parts of the letter size, from the pen on the base line, y up.</summary>
sealed class Glyph
{
    public required FontFace Face { get; init; }
    public required int Codepoint { get; init; }
    public required float Advance { get; init; }

    /// <summary>Left, low, right, high of the picture, its margin included.</summary>
    public Vector4 Box;
    public Vector4 Uv;

    /// <summary>Which filling of the atlas it lies in.</summary>
    public int Filling = -1;
    public bool Empty;
}

/// <summary>Distances around a letter, and where they lie about the pen (see <see cref="Glyph.Box"/>).</summary>
sealed record GlyphPicture(byte[] Field, int Width, int Height, Vector4 Box);

/// <summary>One font file: widths at once, pictures of letters when they are first drawn, or ahead of that.</summary>
sealed unsafe class FontFace
{
    const int PixelHeight = 97;

    /// <summary>The letters of our own texts.</summary>
    const int First = '!', Last = '~';

    /// <summary>A condensed face's own blanks vanish between letters with a fat outline.</summary>
    const float BlankWidth = 1.35f;

    readonly FontFile _file;
    readonly Dictionary<int, Glyph?> _glyphs = [];
    readonly ConcurrentDictionary<int, GlyphPicture> _drawnAhead = [];
    readonly byte[] _pinned;

    /// <summary>Pixels of the letter size in the atlas.</summary>
    public float EmPixels { get; }

    public FontFace(byte[] data)
    {
        _pinned = GC.AllocateUninitializedArray<byte>(data.Length, pinned: true);
        data.CopyTo(_pinned, 0);
        _file = new(_pinned);
        EmPixels = PixelHeight / (_file.Ascent - _file.Descent);
    }

    /// <summary>Null when the face lacks the letter.</summary>
    public Glyph? Find(int codepoint)
    {
        if (_glyphs.TryGetValue(codepoint, out var known)) return known;
        int index = _file.GlyphOf(codepoint);
        bool blank = codepoint is ' ' or 0xA0;
        return _glyphs[codepoint] = index == 0 ? null : new()
        {
            Face = this, Codepoint = codepoint, Advance = _file.Advance(index) * (blank ? BlankWidth : 1), Empty = blank || codepoint == 0x3000,
        };
    }

    /// <summary>A page that says something new would otherwise wait for each letter. Any thread.</summary>
    public void DrawAhead()
    {
        Parallel.For(First, Last + 1, new() { MaxDegreeOfParallelism = Math.Max(Environment.ProcessorCount / 2, 1) }, codepoint =>
        {
            if (Paint(codepoint) is { } picture) _drawnAhead[codepoint] = picture;
        });
    }

    /// <summary>
    /// Puts what was drawn ahead into the atlas, before a picture begins: in the middle of one, the driver would first finish all that was drawn.
    /// </summary>
    public void Deliver(GlyphAtlas atlas)
    {
        for (int codepoint = First; codepoint <= Last; codepoint++)
            if (_drawnAhead.ContainsKey(codepoint) && Find(codepoint) is { } glyph) atlas.Prepare(glyph);
    }

    /// <summary>Null when there is nothing to see.</summary>
    public GlyphPicture? Draw(Glyph glyph) => _drawnAhead.TryRemove(glyph.Codepoint, out var ready) ? ready : Paint(glyph.Codepoint);

    GlyphPicture? Paint(int codepoint)
    {
        GlyphInfo* info;
        fixed (byte* data = _pinned) info = Raylib.LoadFontData(data, _pinned.Length, PixelHeight * DistanceField.Fineness, &codepoint, 1, FontType.Default);
        if (info == null) return null;
        var image = info->Image;
        GlyphPicture? picture = null;
        if (image.Width > 0 && image.Height > 0 && image.Data != null)
        {
            var field = DistanceField.FromCoverage(new ReadOnlySpan<byte>(image.Data, image.Width * image.Height), image.Width, image.Height);
            int width = DistanceField.SizeOf(image.Width), height = DistanceField.SizeOf(image.Height);
            const float fineness = DistanceField.Fineness;
            float left = info->OffsetX / fineness - DistanceField.Margin;
            float high = ((int)(_file.Ascent * EmPixels * fineness) - info->OffsetY) / fineness + DistanceField.Margin;
            picture = new(field, width, height, new Vector4(left, high - height, left + width, high) / EmPixels);
        }
        Raylib.UnloadFontData(info, 1);
        return picture;
    }
}
