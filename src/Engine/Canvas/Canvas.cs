using System.Numerics;

namespace Engine;

public enum CanvasMode { Screen, World }

/// <summary>Draws the graphics below it in the order of the hierarchy through its camera. Nested ones can be switched off alone.</summary>
public sealed partial class Canvas : Component
{
    public CanvasMode Mode;
    public Camera? Camera;

    /// <summary>Screen canvases: the size of the layout, portrait.</summary>
    public Vector2 ReferenceSize = new(750, 1334);

    /// <summary>0 matches the width, 1 the height.</summary>
    public float MatchHeight;

    public string SortingLayer = "Default";
    public int SortingOrder;

    /// <summary>Pixels of the window per canvas unit.</summary>
    public float ScaleFactor => throw new NotImplementedException();

    public int PixelWidth => throw new NotImplementedException();
    public int PixelHeight => throw new NotImplementedException();
}

/// <summary>Fades, and takes from the pointer, everything below.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;
    public bool Interactable = true;
    public bool BlocksPointer = true;
}

/// <summary>Anything that a canvas draws.</summary>
public abstract partial class Graphic : Component
{
    public Color Color = Color.White;

    /// <summary>Shared; use <see cref="OwnMaterial"/> to change values for this one alone.</summary>
    public Material? Material;

    /// <summary>Whether it can be hit by the pointer.</summary>
    public bool PointerTarget = true;

    /// <summary>This graphic's own copy of its material, made on first use.</summary>
    public Material OwnMaterial => throw new NotImplementedException();

    /// <summary>The size that the picture or text would like to have.</summary>
    public virtual Vector2 PreferredSize => Vector2.Zero;

    public virtual void SetNativeSize() => Rect.SizeDelta = PreferredSize;
}

public enum ImageType { Simple, Sliced, Tiled, Filled }

public enum FillMethod { Horizontal, Vertical, Radial360 }

public partial class Image : Graphic
{
    public Sprite? Sprite;
    public ImageType Type;
    public FillMethod FillMethod;

    /// <summary>0..1</summary>
    public float FillAmount = 1;

    /// <summary>From the other side; clockwise for radial ones.</summary>
    public bool FillReverse;

    /// <summary>Keeps the picture's proportions within the rectangle.</summary>
    public bool KeepAspect;

    /// <summary>Effects may bend the finished vertices (position in canvas units, uv, colour) before they are drawn.</summary>
    public Action<MeshBuilder>? ModifyMesh;

    public override Vector2 PreferredSize => Sprite?.Size ?? Vector2.Zero;
}

/// <summary>Shows any texture, such as a render texture.</summary>
public sealed partial class RawImage : Graphic
{
    public Texture? Texture;
    public Vector4 Uv = new(0, 0, 1, 1);

    public override Vector2 PreferredSize => Texture == null ? Vector2.Zero : new(Texture.Width, Texture.Height);
}

public struct UiVertex
{
    public Vector2 Position, Uv;
    public Color Color;
}

public sealed class MeshBuilder
{
    public List<UiVertex> Vertices { get; } = [];
    public List<int> Indices { get; } = [];

    public void Quad(in UiVertex a, in UiVertex b, in UiVertex c, in UiVertex d)
    {
        int i = Vertices.Count;
        Vertices.Add(a); Vertices.Add(b); Vertices.Add(c); Vertices.Add(d);
        Indices.AddRange([i, i + 1, i + 2, i, i + 2, i + 3]);
    }
}

/// <summary>Shows what lies below it only within its own shape: the rectangle, or the picture of the image beside it.</summary>
public sealed class Mask : Component
{
    public bool UseImageShape;
    public bool ShowShape = true;
}
