using System.Numerics;

namespace Engine;

/// <summary>
/// Sizes or places objects by their content. Runs in the layout step of a frame if anything has changed on which the result depends.
/// </summary>
public abstract class LayoutComponent : Component
{
    int _seen;

    /// <summary>Returns a hash of everything on which the layout depends.</summary>
    private protected abstract int Inputs();

    private protected abstract void Apply();

    public void LayoutNow()
    {
        Apply();
        _seen = Inputs();
    }

    /// <summary>Returns false and does nothing if no input has changed. So objects that code or an animation has moved stay where they are.</summary>
    internal bool LayOutIfChanged()
    {
        if (!IsActiveAndEnabled || Inputs() == _seen) return false;
        LayoutNow();
        return true;
    }

    protected internal override void OnEnable() => _seen = 0;

    /// <summary>
    /// Returns the size that an object should have: that of its layout element, else of its layout group, else of its picture or text, else its
    /// current size.
    /// </summary>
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

/// <summary>What an object asks of the layout group around it. A preferred size below 0 means that the object's content decides.</summary>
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

    /// <summary>The rectangle's width divided by its height.</summary>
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
