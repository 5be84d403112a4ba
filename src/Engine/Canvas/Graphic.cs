using System.Numerics;

namespace Engine;

/// <summary>Anything that a canvas draws.</summary>
public abstract partial class Graphic : Component
{
    Material? _own;

    public Color Color = Color.White;

    /// <summary>Shared; use <see cref="OwnMaterial"/> to change values for this one alone.</summary>
    public Material? Material;

    /// <summary>Whether it can be hit by the pointer.</summary>
    public bool PointerTarget = true;

    /// <summary>Where this lies, the pointer goes through to what is below.</summary>
    public UiRect? Opening;

    /// <summary>This graphic's own copy of its material, made on first use.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (_own == null || Material != _own) Material = _own = Material == null ? new(Shader.Plain) : new(Material);
            return _own;
        }
    }

    /// <summary>The size that the picture or text would like to have.</summary>
    public virtual Vector2 PreferredSize => Vector2.Zero;

    public virtual void SetNativeSize() => Rect.SizeDelta = PreferredSize;

    /// <summary>The button or the like that this graphic shows the state of.</summary>
    internal Selectable? State { get; set; }

    /// <summary>The colour as it is drawn.</summary>
    internal Color Shown => State == null ? Color : Color * State.Tint;

    /// <summary>What is drawn lies within this, in own units.</summary>
    internal virtual Area Bounds => Rect.Area;

    internal virtual void Draw(Painter painter) { }
}
