using System.Numerics;

namespace Engine;

/// <summary>Places children in a row, a column or a grid. Switched off it leaves them where they are.</summary>
public abstract partial class LayoutGroup : Component
{
    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Padding;
    public TextAlign Align = TextAlign.Left;
    public TextAnchor Anchor = TextAnchor.Top;
    public bool ControlWidth, ControlHeight, ExpandWidth, ExpandHeight, UseChildScale;

    public void LayoutNow() => throw new NotImplementedException();
}

public sealed partial class HorizontalLayout : LayoutGroup
{
    public float Spacing;
}

public sealed partial class VerticalLayout : LayoutGroup
{
    public float Spacing;
}

public sealed partial class GridLayout : LayoutGroup
{
    public Vector2 CellSize = new(100, 100), Spacing;

    /// <summary>0 takes as many as fit.</summary>
    public int Columns;
}

/// <summary>What a child asks of its layout group; negative leaves it to the graphic.</summary>
public sealed class LayoutElement : Component
{
    public float PreferredWidth = -1, PreferredHeight = -1, FlexibleWidth = -1, FlexibleHeight = -1;
    public bool Ignore;
}

/// <summary>Gives the rectangle the size that its content prefers.</summary>
public sealed partial class SizeFitter : Component
{
    public bool FitWidth, FitHeight;
}

public enum AspectMode { None, WidthControlsHeight, HeightControlsWidth, FitInParent, EnvelopeParent }

public sealed partial class AspectFitter : Component
{
    public AspectMode Mode;
    public float Ratio = 1;
}
