using System.Numerics;

namespace Engine;

/// <summary>Anything that a canvas draws, such as an image or a label.</summary>
public abstract partial class Graphic : Component
{
    Material? _own;

    public Color Color = Color.White;

    /// <summary>Other graphics may use the same material. Use <see cref="OwnMaterial"/> to change values for this one only.</summary>
    public Material? Material;

    /// <summary>Whether the pointer can hit this graphic.</summary>
    public bool PointerTarget = true;

    /// <summary>A hole for the pointer: inside this rectangle it goes through to what lies below the graphic.</summary>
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

    /// <summary>The natural size of the picture or text.</summary>
    public virtual Vector2 PreferredSize => Vector2.Zero;

    public virtual void SetNativeSize() => Rect.SizeDelta = PreferredSize;

    /// <summary>The button or similar widget whose state changes this graphic's colour or picture.</summary>
    internal Selectable? State { get; set; }

    /// <summary>The colour with the tint of the button's state.</summary>
    internal Color Shown => State == null ? Color : Color * State.Tint;

    /// <summary>The area that contains everything the graphic draws, in the object's own coordinates.</summary>
    internal virtual Area Bounds => Rect.Area;

    internal virtual void Draw(Painter painter) { }
}
