using System.Numerics;

namespace Engine;

public enum TextAlign { Left, Center, Right }

public enum TextAnchor { Top, Middle, Bottom }

/// <summary>Text from a distance-field atlas: sharp at every size, outline for free. Understands &lt;color=#RRGGBB&gt;, &lt;size=N&gt;, &lt;sprite name&gt; when Markup is on.</summary>
public sealed partial class Label : Graphic
{
    public string Text = "";
    public FontAsset? Font;
    public float Size = 32;
    public bool Italic;
    public TextAlign Align = TextAlign.Center;
    public TextAnchor Anchor = TextAnchor.Middle;

    /// <summary>Names and other texts of players are drawn as they stand.</summary>
    public bool Markup;
    public bool Wrap;

    /// <summary>Shrinks the text until it fits its rectangle, down to this size; 0 never shrinks.</summary>
    public float MinSize;
    public float LineSpacing = 1, LetterSpacing;
    public float OutlineWidth;
    public Color OutlineColor = Color.Parse("#1D1638");
    public Vector2 ShadowOffset;
    public Color ShadowColor = Color.Clear;

    /// <summary>Colour at the bottom, when the text runs from Color to another one.</summary>
    public Color? BottomColor;

    public override Vector2 PreferredSize => throw new NotImplementedException();

    public float PreferredWidth => PreferredSize.X;
    public float PreferredHeight => PreferredSize.Y;
}

public sealed partial class FontAsset : EngineObject
{
    public Material Material { get; set; } = null!;

    public static FontAsset Default => throw new NotImplementedException();
}
