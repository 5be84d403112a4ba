using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Everything that decides how a text is laid out. Equal wishes give equal layouts.</summary>
readonly record struct TextWish(string Text, FontAsset Font, float Size, bool Italic, bool Markup, float WrapWidth, float LineSpacing,
    float LetterSpacing, bool Even = false);

struct PlacedGlyph
{
    /// <summary>Null for a line break, and for a sprite between the letters.</summary>
    public Glyph? Glyph;
    public Sprite? Sprite;

    /// <summary>Where the letter begins on the base line, counted from the upper left corner of the text, with y up.</summary>
    public Vector2 Pen;
    public float Size, Advance;
    public Color? Color;
    public bool IsSpace;
}

/// <summary>The letters of a text, placed in lines. Works without a window.</summary>
sealed class TextLayout
{
    /// <summary>
    /// The height of a line, and of the base line above its lower edge, as shares of the letter size. Capital letters then stand in the middle of the
    /// line.
    /// </summary>
    const float LineHeight = 1.2f, BaseLine = 0.243f;

    public readonly List<PlacedGlyph> Glyphs = [];
    public readonly List<(int Start, int End, float Width)> Lines = [];

    public TextWish Wish { get; private set; }

    /// <summary>The number of the atlas's filling (see <see cref="Glyph.Filling"/>) that contains all letters of this text.</summary>
    public int PreparedIn { get; set; } = -1;

    public Vector2 Size { get; private set; }

    /// <summary>Whether a word is longer than a line and continues in the next one.</summary>
    public bool BreaksWord { get; private set; }

    /// <summary>Lays out the text. Does nothing if the wish is the same as last time.</summary>
    public void Update(in TextWish wish)
    {
        if (Wish == wish) return;
        Wish = wish;
        PreparedIn = -1;
        Glyphs.Clear();
        Read(wish);
        BreakLines(wish);
        if (wish.Even && Lines.Count > 1) EvenOut(wish);
    }

    /// <summary>Makes the lines as narrow as possible while their number stays the same, so that no single word stands below a full line.</summary>
    void EvenOut(in TextWish wish)
    {
        int lines = Lines.Count;
        float tooNarrow = WidestWord(), enough = Size.X;
        while (enough - tooNarrow > wish.Size / 4)
        {
            float width = (tooNarrow + enough) / 2;
            BreakLines(wish with { WrapWidth = width });
            if (Lines.Count > lines) tooNarrow = width;
            else enough = width;
        }
        BreakLines(wish with { WrapWidth = enough });
    }

    float WidestWord()
    {
        float widest = 0, word = 0;
        foreach (var g in Glyphs)
        {
            word = g.IsSpace || g is { Glyph: null, Sprite: null } ? 0 : word + g.Advance;
            widest = MathF.Max(widest, word);
        }
        return widest;
    }

    void Read(in TextWish wish)
    {
        float size = wish.Size;
        Color? color = null;
        for (int i = 0; i < wish.Text.Length; i++)
        {
            char c = wish.Text[i];
            if (wish.Markup && c == '<' && wish.Text.IndexOf('>', i) is > 0 and var end
                && Tag(wish.Text.AsSpan(i + 1, end - i - 1), wish.Size, ref size, ref color))
            {
                i = end;
                continue;
            }
            int codepoint = c;
            if (char.IsHighSurrogate(c) && i + 1 < wish.Text.Length && char.IsLowSurrogate(wish.Text[i + 1]))
                codepoint = char.ConvertToUtf32(c, wish.Text[++i]);
            if (c == '\r') continue;
            if (c == '\n')
            {
                Glyphs.Add(new() { Size = size });
                continue;
            }
            var glyph = wish.Font.Find(codepoint == '\t' ? ' ' : codepoint, wish.Italic);
            Glyphs.Add(new()
            {
                Glyph = glyph, Size = size, Color = color, Advance = glyph.Advance * size + wish.LetterSpacing, IsSpace = glyph.Empty,
            });
        }
    }

    /// <summary>Applies a tag such as "size=20". Returns false if there is no such tag, and the text is then shown as it stands.</summary>
    bool Tag(ReadOnlySpan<char> tag, float usual, ref float size, ref Color? color)
    {
        if (tag is "/color") color = null;
        else if (tag is "/size") size = usual;
        else if (tag.StartsWith("color=") && Color.TryParse(tag[6..].ToString(), out var c)) color = c;
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out float s)) size = s;
        else if (tag.StartsWith("sprite ") && TextSprites.Find(tag[7..].Trim().ToString()) is { } sprite)
            Glyphs.Add(new() { Sprite = sprite, Size = size, Advance = size * 1.1f * sprite.Size.X / sprite.Size.Y });
        else return false;
        return true;
    }

    void BreakLines(in TextWish wish)
    {
        Lines.Clear();
        BreaksWord = false;
        int start = 0, lastBreak = -1;
        float x = 0, wide = 0, top = 0;
        for (int i = 0; i <= Glyphs.Count; i++)
        {
            bool ends = i == Glyphs.Count, newLine = !ends && Glyphs[i].Glyph == null && Glyphs[i].Sprite == null;
            if (!ends && !newLine)
            {
                var g = Glyphs[i];
                bool fits = wish.WrapWidth <= 0 || x + g.Advance <= wish.WrapWidth + 0.01f || g.IsSpace || i == start;
                if (fits)
                {
                    x += g.Advance;
                    if (g.IsSpace || g.Glyph is { Codepoint: >= 0x2E80 } || (g.Glyph is { Codepoint: '-' } && !IsMinus(i))) lastBreak = i + 1;
                    continue;
                }
                if (lastBreak > start) i = lastBreak;
                else BreaksWord = true;
            }
            top = EndLine(start, i, top, wish, ref wide);
            start = newLine ? i + 1 : i;
            (x, lastBreak) = (0, -1);
            if (!ends && !newLine) i--;
        }
        Size = new(wide, top);
    }

    /// <summary>Whether this hyphen begins a word, as the minus sign of a number does. Then the line isn't broken after it.</summary>
    bool IsMinus(int glyph) => glyph == 0 || Glyphs[glyph - 1] is { IsSpace: true } or { Glyph: null, Sprite: null };

    /// <summary>Places the letters of one line and returns its lower edge. Spaces at its end don't count for its width.</summary>
    float EndLine(int start, int end, float top, in TextWish wish, ref float widest)
    {
        float x = 0, width = 0, tallest = start < end ? 0 : wish.Size;
        for (int i = start; i < end; i++) tallest = MathF.Max(tallest, Glyphs[i].Size);
        float height = tallest * LineHeight * wish.LineSpacing, pen = top + height / 2 + tallest * (LineHeight / 2 - BaseLine);
        for (int i = start; i < end; i++)
        {
            var g = Glyphs[i];
            g.Pen = new(x, -pen);
            Glyphs[i] = g;
            x += g.Advance;
            if (!g.IsSpace) width = x - wish.LetterSpacing;
        }
        Lines.Add((start, end, width));
        widest = MathF.Max(widest, width);
        return top + height;
    }
}

/// <summary>Small pictures that texts can show with a tag such as &lt;sprite coin&gt;.</summary>
public static class TextSprites
{
    static readonly Dictionary<string, Sprite> s_sprites = [];

    public static void Register(string name, Sprite sprite) => s_sprites[name] = sprite;

    internal static Sprite? Find(string name) => s_sprites.GetValueOrDefault(name);
}
