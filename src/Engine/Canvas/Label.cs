using System.Numerics;

namespace Engine;

public enum TextAlign { Left, Center, Right }

public enum TextAnchor { Top, Middle, Bottom }

/// <summary>
/// A text. Its letters are drawn from a distance field, so they are sharp at every size and can have outlines. With Markup it understands
/// &lt;color=#RRGGBB&gt;, &lt;size=N&gt; and &lt;sprite name&gt;.
/// </summary>
public sealed partial class Label : Graphic
{
    readonly TextLayout _natural = new(), _shown = new();
    float _largest = float.MaxValue;

    public string Text = "";
    public FontAsset? Font;
    public float Size = 32;
    public bool Italic;
    public TextAlign Align = TextAlign.Center;
    public TextAnchor Anchor = TextAnchor.Middle;

    /// <summary>Whether tags in the text count. Off for names and other texts of players, which are shown exactly as written.</summary>
    public bool Markup;
    public bool Wrap;

    /// <summary>
    /// The smallest letter size to which the text may shrink until it fits its rectangle without a broken word. With 0 it never shrinks.
    /// </summary>
    public float MinSize;
    public float LineSpacing = 1, LetterSpacing;

    /// <summary>In canvas units, at most a sixth of the letter size.</summary>
    public float OutlineWidth;
    public Color OutlineColor = Color.Ink;
    public Vector2 ShadowOffset;
    public Color ShadowColor = Color.Clear;

    /// <summary>If set, the letters have a gradient from Color at the top to this colour at the bottom.</summary>
    public Color? BottomColor;

    /// <summary>The width of the whole text in one line, and its height when its lines are as wide as the rectangle.</summary>
    public override Vector2 PreferredSize
    {
        get
        {
            _natural.Update(Wish(Size, 0));
            if (!Wrap || Rect.Width <= 0) return _natural.Size;
            _shown.Update(Wish(Size, Rect.Width));
            return new(_natural.Size.X, _shown.Size.Y);
        }
    }

    public float PreferredWidth => PreferredSize.X;
    public float PreferredHeight => PreferredSize.Y;

    /// <summary>The lines and letters as they are drawn, after shrinking.</summary>
    internal TextLayout Layout
    {
        get
        {
            var area = Rect.Area;
            float width = Wrap ? MathF.Max(1, area.Width) : 0, size = MathF.Min(Size, _largest);
            _shown.Update(Wish(size, width));
            if (MinSize <= 0) return _shown;
            while (size > MinSize && (_shown.BreaksWord || _shown.Size.X > area.Width + 0.5f || _shown.Size.Y > area.Height + 0.5f))
            {
                float ratio = MathF.Min(area.Width / _shown.Size.X, area.Height / _shown.Size.Y);
                size = MathF.Max(MinSize, Wrap ? size - 1 : size * Math.Clamp(ratio, 0.01f, 0.995f));
                _shown.Update(Wish(size, width));
            }
            return _shown;
        }
    }

    /// <summary>Gives labels that stand side by side the same letter size: that of the label that had to shrink most.</summary>
    public static void ShrinkAlike(IReadOnlyCollection<Label> labels)
    {
        foreach (var label in labels) label._largest = float.MaxValue;
        float size = labels.Min(label => label.Layout.Wish.Size);
        foreach (var label in labels) label._largest = size;
    }

    TextWish Wish(float size, float wrapWidth) =>
        new(Text ?? "", Font ?? FontAsset.Default, size, Italic, Markup, wrapWidth, LineSpacing, LetterSpacing,
            Wrap && Align == TextAlign.Center);

    /// <summary>Larger than the rectangle, because the text may reach beyond it.</summary>
    internal override Area Bounds
    {
        get
        {
            var area = Rect.Area;
            var size = Layout.Size;
            float x = MathF.Max(0, size.X - area.Width) + Size / 2, y = MathF.Max(0, size.Y - area.Height) + Size / 2;
            return new(area.X - x, area.Y - y, area.Width + 2 * x, area.Height + 2 * y);
        }
    }

    internal override void Draw(Painter painter)
    {
        if (string.IsNullOrEmpty(Text)) return;
        TextPainter.Draw(painter, this, Layout);
    }

    /// <summary>Returns where the letter with this index begins on the base line. The text cursor stands there.</summary>
    internal Vector2 PlaceBefore(int letter)
    {
        var layout = Layout;
        for (int line = layout.Lines.Count - 1; line >= 0; line--)
        {
            var (start, end, _) = layout.Lines[line];
            if (letter < start && line > 0) continue;
            var at = StartOf(layout, line);
            if (start == end) return at - new Vector2(0, Size);
            int i = Math.Clamp(letter, start, end);
            return at + (i < end ? layout.Glyphs[i].Pen : layout.Glyphs[i - 1].Pen + new Vector2(layout.Glyphs[i - 1].Advance, 0));
        }
        return Vector2.Zero;
    }

    /// <summary>
    /// Returns the point from which the places of a line's letters are counted: the left end of the line, at the upper edge of the whole text.
    /// </summary>
    internal Vector2 StartOf(TextLayout layout, int line)
    {
        var area = Rect.Area;
        float free = area.Width - layout.Lines[line].Width, above = area.Height - layout.Size.Y;
        return new(area.X + Align switch { TextAlign.Left => 0, TextAlign.Right => free, _ => free / 2 },
            area.Top - Anchor switch { TextAnchor.Top => 0, TextAnchor.Bottom => above, _ => above / 2 });
    }
}
