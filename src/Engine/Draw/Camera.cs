using System.Numerics;

namespace Engine;

/// <summary>Looks along +z. Cameras draw in the order of their depth. Canvases draw through the camera they name.</summary>
public sealed partial class Camera : Component
{
    /// <summary>Half the height in world units that is seen (when not a perspective one).</summary>
    public float OrthographicSize = 6.67f;

    public bool Perspective;

    /// <summary>Vertical, in degrees; perspective cameras only.</summary>
    public float FieldOfView = 60;

    public int Depth;

    /// <summary>Bits of the layers that are drawn.</summary>
    public int CullingMask = ~0;

    /// <summary>Null clears nothing.</summary>
    public Color? ClearColor;

    /// <summary>Null is the window.</summary>
    public RenderTexture? Target;

    /// <summary>The first enabled camera that draws to the window, lowest depth first.</summary>
    public static Camera? Main => throw new NotImplementedException();

    public float Aspect => throw new NotImplementedException();
    public int PixelWidth => throw new NotImplementedException();
    public int PixelHeight => throw new NotImplementedException();

    /// <summary>Pixels, lower left origin.</summary>
    public Vector2 WorldToScreen(Vector3 world) => throw new NotImplementedException();

    /// <summary>At the given distance in front of the camera.</summary>
    public Vector3 ScreenToWorld(Vector2 screen, float distance = 0) => throw new NotImplementedException();

    /// <summary>0..1 with y up.</summary>
    public Vector2 WorldToViewport(Vector3 world) => throw new NotImplementedException();

    public (Vector3 Origin, Vector3 Direction) ScreenRay(Vector2 screen) => throw new NotImplementedException();

    /// <summary>Image effects in order: each gets the camera's picture and draws it into the target.</summary>
    public List<Action<Texture, RenderTexture?>> Effects { get; } = [];

    public event Action? BeforeDraw;

    public event Action? AfterDraw;

    /// <summary>Draws now, outside the frame's order.</summary>
    public void Render() => throw new NotImplementedException();
}
