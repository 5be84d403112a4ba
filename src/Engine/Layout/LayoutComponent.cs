using System.Numerics;

namespace Engine;

/// <summary>Sizes or places something by its content, in the frame's layout step, whenever what it depends on has changed.</summary>
public abstract class LayoutComponent : Component
{
    int _seen;

    /// <summary>Whatever the result depends on.</summary>
    private protected abstract int Inputs();

    private protected abstract void Apply();

    public void LayoutNow()
    {
        Apply();
        _seen = Inputs();
    }

    /// <summary>False when nothing had changed: what moves things by hand or animation isn't disturbed.</summary>
    internal bool LayOutIfChanged()
    {
        if (!IsActiveAndEnabled || Inputs() == _seen) return false;
        LayoutNow();
        return true;
    }

    protected internal override void OnEnable() => _seen = 0;

    /// <summary>What an object would like to measure: by its element, its own layout, its picture or text, else as it is.</summary>
    internal static Vector2 PreferredOf(UiRect rect)
    {
        LayoutElement? element = null;
        LayoutGroup? group = null;
        Graphic? graphic = null;
        foreach (var component in rect.Object.OwnComponents)
            if (!component.Enabled) continue;
            else if (component is LayoutElement e) element = e;
            else if (component is LayoutGroup g) group = g;
            else if (component is Graphic h) graphic ??= h;
        float width = element?.PreferredWidth ?? -1, height = element?.PreferredHeight ?? -1;
        if (width >= 0 && height >= 0) return new(width, height);
        var own = group?.PreferredSize
            ?? (graphic is Label or Image { Sprite: not null } ? graphic.PreferredSize : new Vector2(rect.Width, rect.Height));
        return new(width >= 0 ? width : own.X, height >= 0 ? height : own.Y);
    }
}

/// <summary>What a child asks of its layout group; negative leaves it to the graphic.</summary>
public sealed class LayoutElement : Component
{
    public float PreferredWidth = -1, PreferredHeight = -1, FlexibleWidth = -1, FlexibleHeight = -1;
    public bool Ignore;
}

/// <summary>Gives the rectangle the size that its content prefers.</summary>
public sealed partial class SizeFitter : LayoutComponent
{
    public bool FitWidth, FitHeight;

    private protected override int Inputs() => HashCode.Combine(PreferredOf(Rect), Rect.Width, Rect.Height, FitWidth, FitHeight);

    private protected override void Apply()
    {
        if (FitWidth) Rect.SetWidth(PreferredOf(Rect).X);
        if (FitHeight) Rect.SetHeight(PreferredOf(Rect).Y);
    }
}

public enum AspectMode { None, WidthControlsHeight, HeightControlsWidth, FitInParent, EnvelopeParent }

public sealed partial class AspectFitter : LayoutComponent
{
    public AspectMode Mode;

    /// <summary>Width by height.</summary>
    public float Ratio = 1;

    private protected override int Inputs() => HashCode.Combine(Mode, Ratio, Rect.Width, Rect.Height, Outer);

    Vector2 Outer => Transform.Parent is UiRect parent ? new(parent.Width, parent.Height) : Vector2.Zero;

    private protected override void Apply()
    {
        if (Ratio <= 0) return;
        if (Mode == AspectMode.WidthControlsHeight) Rect.SetHeight(Rect.Width / Ratio);
        else if (Mode == AspectMode.HeightControlsWidth) Rect.SetWidth(Rect.Height * Ratio);
        else if (Mode != AspectMode.None)
        {
            bool byWidth = Outer.X / Ratio <= Outer.Y == (Mode == AspectMode.FitInParent);
            Rect.SetWidth(byWidth ? Outer.X : Outer.Y * Ratio);
            Rect.SetHeight(byWidth ? Outer.X / Ratio : Outer.Y);
        }
    }
}
