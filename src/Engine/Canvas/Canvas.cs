using System.Numerics;

namespace Engine;

public enum CanvasMode { Screen, World }

/// <summary>Draws the graphics below it in the order of the hierarchy through its camera. Nested ones can be switched off alone.</summary>
public sealed partial class Canvas : Component
{
    public CanvasMode Mode;

    /// <summary>
    /// A screen canvas fills its camera's picture; without one it lies over everything. A world canvas without one is drawn by every
    /// camera.
    /// </summary>
    public Camera? Camera;

    /// <summary>Screen canvases: the size of the layout, portrait.</summary>
    public Vector2 ReferenceSize = new(750, 1334);

    /// <summary>0 matches the width, 1 the height; negative keeps all of the reference size in sight, so that nothing is ever cut off.</summary>
    public float MatchHeight = -1;

    public string SortingLayer = "Default";
    public int SortingOrder;

    internal CanvasTree Tree { get; }

    public Canvas() => Tree = new(this);

    /// <summary>Pixels of the window per canvas unit.</summary>
    public float ScaleFactor
    {
        get
        {
            var scale = new Vector2(PixelWidth, PixelHeight) / ReferenceSize;
            return MatchHeight < 0 ? MathF.Min(scale.X, scale.Y) : MathF.Pow(scale.X, 1 - MatchHeight) * MathF.Pow(scale.Y, MatchHeight);
        }
    }

    public int PixelWidth => Camera.OrNull()?.PixelWidth ?? Host.Current.ScreenWidth;
    public int PixelHeight => Camera.OrNull()?.PixelHeight ?? Host.Current.ScreenHeight;

    bool IsOutermost => Transform.Parent?.Object.GetComponentInParent<Canvas>() == null;

    /// <summary>World units between a camera and the canvases that fill its picture.</summary>
    const float Distance = 10;

    const float WorldPerUnit = 0.01f;

    protected internal override void OnEnable() => Fit();

    /// <summary>
    /// Gives a screen canvas the size of its camera's picture and puts it before the camera.
    /// The camera's view is fitted too, since 100 canvas units are 1 world unit in every window.
    /// </summary>
    internal void Fit()
    {
        if (Mode != CanvasMode.Screen || !IsOutermost || Transform is not UiRect rect) return;
        var size = new Vector2(PixelWidth, PixelHeight) / ScaleFactor;
        rect.SizeDelta = size;
        rect.LocalScale = new(WorldPerUnit);
        if (!Camera.Alive())
        {
            rect.LocalPosition = Vector3.Zero;
            return;
        }
        float half = size.Y / 2 * WorldPerUnit, distance = Distance;
        if (Camera.Perspective) distance = half / MathF.Tan(Camera.FieldOfView * MathF.PI / 360);
        else Camera.OrthographicSize = half;
        rect.LocalRotation = Camera.Transform.Rotation;
        rect.Position = Camera.Transform.Position + Vector3.Transform(new Vector3(0, 0, distance), Camera.Transform.Rotation);
    }

    internal bool IsSeenBy(Camera? camera) =>
        Camera.Alive() ? Camera == camera : camera == null || (camera.CullingMask & Layers.Mask(Object.Layer)) != 0;

    /// <summary>For canvases without a camera.</summary>
    internal Matrix4x4 OverlayView
    {
        get
        {
            var a = Rect.Area;
            return Matrix4x4.CreateOrthographicLeftHanded(a.Width * WorldPerUnit, a.Height * WorldPerUnit, -Distance, Distance);
        }
    }

    /// <summary>From a point of the screen into the world that this canvas stands in.</summary>
    internal (Vector3 Origin, Vector3 Direction) RayThrough(Vector2 screen)
    {
        var camera = Camera.OrNull() ?? (Mode == CanvasMode.World ? Engine.Camera.Main : null);
        if (camera != null) return camera.ScreenRay(screen);
        var a = Rect.Area;
        return (new((screen.X / PixelWidth - 0.5f) * a.Width * WorldPerUnit, (screen.Y / PixelHeight - 0.5f) * a.Height * WorldPerUnit,
            -Distance), Vector3.UnitZ);
    }
}

/// <summary>Fades, and takes from the pointer, everything below.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// <summary>What overlaps below it doesn't shine through while it fades. Costs a picture of its own then, and no mask may be around it.</summary>
    public bool AsWhole;

    /// <summary>
    /// For a whole: is given its picture, which is as large as the view, and says with which material it's laid over what is there. Costs that
    /// picture as long as it's set.
    /// </summary>
    [NonSerialized] public Func<RenderTexture, Material>? Finish;

    public bool Interactable = true;
    public bool BlocksPointer = true;
}

/// <summary>Shows what lies below it only within its own shape: the rectangle, or the picture of the image beside it.</summary>
public sealed class Mask : Component
{
    public bool UseImageShape;
    public bool ShowShape = true;

    /// <summary>Over how many units what reaches the upper or lower edge fades out there. Scroll views say so; only upright rectangles do it.</summary>
    internal float FadeTop, FadeBottom;
}
