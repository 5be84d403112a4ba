using System.Numerics;

namespace Engine;

public enum CanvasMode { Screen, World }

/// <summary>
/// Draws everything on and below its object, in the order of the hierarchy. A canvas inside another one is drawn as a part of it, but can be disabled
/// separately.
/// </summary>
public sealed partial class Canvas : Component
{
    public CanvasMode Mode;

    /// <summary>
    /// The camera that draws the canvas. A screen canvas fills the camera's picture, and without a camera it lies over everything. A world canvas
    /// without a camera is drawn by every camera that draws its layer.
    /// </summary>
    public Camera? Camera;

    /// <summary>The screen size for which a screen canvas is designed, in canvas units.</summary>
    public Vector2 ReferenceSize = new(750, 1334);

    /// <summary>
    /// How a screen canvas is fitted to the window: 0 keeps the reference width, 1 the reference height. Less than 0 keeps both in sight, so that
    /// nothing is cut off.
    /// </summary>
    public float MatchHeight = -1;

    public string SortingLayer = "Default";
    public int SortingOrder;

    internal CanvasTree Tree { get; }

    public Canvas() => Tree = new(this);

    /// <summary>Pixels per canvas unit, in the window or in the camera's texture.</summary>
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

    /// <summary>World units between a camera without perspective and its screen canvases.</summary>
    const float Distance = 10;

    const float WorldPerUnit = 0.01f;

    protected internal override void OnEnable() => Fit();

    /// <summary>
    /// Gives a screen canvas the size of its camera's picture and places it in front of the camera. Also changes how much a camera without
    /// perspective sees, because 100 canvas units must be 1 world unit in every window.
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

    /// <summary>The view of a screen canvas without a camera.</summary>
    internal Matrix4x4 OverlayView
    {
        get
        {
            var a = Rect.Area;
            return Matrix4x4.CreateOrthographicLeftHanded(a.Width * WorldPerUnit, a.Height * WorldPerUnit, -Distance, Distance);
        }
    }

    /// <summary>Returns the ray that runs from a point of the screen into the world, where it may hit this canvas.</summary>
    internal (Vector3 Origin, Vector3 Direction) RayThrough(Vector2 screen)
    {
        var camera = Camera.OrNull() ?? (Mode == CanvasMode.World ? Engine.Camera.Main : null);
        if (camera != null) return camera.ScreenRay(screen);
        var a = Rect.Area;
        return (new((screen.X / PixelWidth - 0.5f) * a.Width * WorldPerUnit, (screen.Y / PixelHeight - 0.5f) * a.Height * WorldPerUnit,
            -Distance), Vector3.UnitZ);
    }
}

/// <summary>Fades its object and everything below it, and can hide them from the pointer.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// <summary>
    /// Fades the group as one picture, so that parts that overlap don't show through one another. This needs a texture of its own while the group
    /// fades, and no mask may be around the group.
    /// </summary>
    public bool AsWhole;

    /// <summary>
    /// For a group that fades as a whole: gets its picture, which is as large as the view, and returns the material with which it is drawn. While
    /// this is set, the group always needs a texture of its own.
    /// </summary>
    [NonSerialized] public Func<RenderTexture, Material>? Finish;

    public bool Interactable = true;
    public bool BlocksPointer = true;
}

/// <summary>Shows what lies below its object only within a shape: its rectangle, or the picture of the image on the same object.</summary>
public sealed class Mask : Component
{
    public bool UseImageShape;
    public bool ShowShape = true;

    /// <summary>
    /// The height of the strips at the upper and lower edge in which the content fades out, in canvas units. Scroll views set it. It works only for
    /// upright rectangles.
    /// </summary>
    internal float FadeTop, FadeBottom;
}
