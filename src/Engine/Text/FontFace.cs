using System.Collections.Concurrent;
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// One letter of a font. All measures are shares of the letter size. They are counted from the pen's place on the base line, with y up.
/// </summary>
sealed class Glyph
{
    public required FontFace Face { get; init; }
    public required int Codepoint { get; init; }
    public required float Advance { get; init; }

    /// <summary>The left, lower, right and upper edge of the letter's picture with its margin, as shares of the letter size.</summary>
    public Vector4 Box;
    public Vector4 Uv;

    /// <summary>The number of the atlas's filling that contains this letter. The atlas begins a new filling whenever it is full.</summary>
    public int Filling = -1;
    public bool Empty;
}

/// <summary>The distance field of a letter, and where it lies relative to the pen (see <see cref="Glyph.Box"/>).</summary>
sealed record GlyphPicture(byte[] Field, int Width, int Height, Vector4 Box);

/// <summary>One font file. The widths of letters are known at once. Their pictures are drawn when they are first needed, or in advance.</summary>
sealed unsafe class FontFace
{
    const int PixelHeight = 97;

    /// <summary>The letters that the game's own texts use. They are drawn in advance.</summary>
    const int First = '!', Last = '~';

    /// <summary>
    /// Makes spaces wider than in the font. In a condensed font they are so narrow that they vanish between letters with thick outlines.
    /// </summary>
    const float BlankWidth = 1.35f;

    readonly FontFile _file;
    readonly Dictionary<int, Glyph?> _glyphs = [];
    readonly ConcurrentDictionary<int, GlyphPicture> _drawnAhead = [];
    readonly byte[] _pinned;

    /// <summary>The letter size in the atlas, in pixels.</summary>
    public float EmPixels { get; }

    public FontFace(byte[] data)
    {
        _pinned = GC.AllocateUninitializedArray<byte>(data.Length, pinned: true);
        data.CopyTo(_pinned, 0);
        _file = new(_pinned);
        EmPixels = PixelHeight / (_file.Ascent - _file.Descent);
    }

    /// <summary>Returns null if the font lacks the letter.</summary>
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

    /// <summary>
    /// Draws the common letters in advance, because the first page that shows them would otherwise wait for each one. Any thread may call this.
    /// </summary>
    public void DrawAhead()
    {
        Parallel.For(First, Last + 1, new() { MaxDegreeOfParallelism = Math.Max(Environment.ProcessorCount / 2, 1) }, codepoint =>
        {
            if (Paint(codepoint) is { } picture) _drawnAhead[codepoint] = picture;
        });
    }

    /// <summary>
    /// Puts the letters that were drawn in advance into the atlas. Call this before a frame is drawn. In the middle of one, the graphics driver would
    /// first finish everything drawn so far.
    /// </summary>
    public void Deliver(GlyphAtlas atlas)
    {
        for (int codepoint = First; codepoint <= Last; codepoint++)
            if (_drawnAhead.ContainsKey(codepoint) && Find(codepoint) is { } glyph) atlas.Prepare(glyph);
    }

    /// <summary>Returns null if the letter has no picture.</summary>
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
