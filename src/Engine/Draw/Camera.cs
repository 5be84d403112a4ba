using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the scene, looking along its own +z axis. Cameras draw in the order of their depth, the lowest first. A canvas that names a camera is drawn
/// by that one only.
/// </summary>
public sealed partial class Camera : Component
{
    internal static readonly List<Camera> Active = [];

    /// <summary>
    /// The size of the game's picture as a share of the window's. Slow machines draw fewer pixels, and the picture is stretched. In a small window the
    /// share is larger, because less than <see cref="LeastWidth"/> pixels across would make small texts unreadable.
    /// </summary>
    public static float RenderScale
    {
        get => MathF.Min(1, MathF.Max(field, LeastWidth / Host.Current.ScreenWidth));
        set;
    } = 1;

    const float LeastWidth = 360;

    const float Near = 0.1f, Far = 2000;

    /// <summary>Half the height of the view in world units, for cameras without perspective.</summary>
    public float OrthographicSize = 6.67f;

    public bool Perspective;

    /// <summary>The vertical angle of view in degrees, for perspective cameras.</summary>
    public float FieldOfView = 60;

    public int Depth;

    /// <summary>One bit for each layer that the camera draws (see <see cref="Layers"/>).</summary>
    public int CullingMask = ~0;

    /// <summary>Fills the target before the camera draws. Null keeps what is there.</summary>
    public Color? ClearColor;

    /// <summary>The texture to draw into. Null is the window.</summary>
    public RenderTexture? Target;

    /// <summary>The enabled camera with the lowest depth among those that draw to the window.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            foreach (var c in Active)
                if (c.Target == null && (first == null || c.Depth < first.Depth)) first = c;
            return first;
        }
    }

    public int PixelWidth => Target?.Width ?? Host.Current.ScreenWidth;
    public int PixelHeight => Target?.Height ?? Host.Current.ScreenHeight;
    public float Aspect => PixelWidth / (float)Math.Max(1, PixelHeight);

    /// <summary>Returns pixels, counted from the lower left corner.</summary>
    public Vector2 WorldToScreen(Vector3 world) => WorldToViewport(world) * new Vector2(PixelWidth, PixelHeight);

    /// <summary>Returns a position from (0, 0), the view's lower left corner, to (1, 1).</summary>
    public Vector2 WorldToViewport(Vector3 world)
    {
        var p = Vector4.Transform(new Vector4(world, 1), ViewProjection);
        return (new Vector2(p.X, p.Y) / (p.W == 0 ? 1e-6f : p.W) + Vector2.One) / 2;
    }

    /// <summary>Returns the world point that is seen at this pixel, at the given distance in front of the camera.</summary>
    public Vector3 ScreenToWorld(Vector2 screen, float distance = 0)
    {
        var (x, y) = FromMiddle(screen);
        float half = HalfHeight(distance);
        return Transform.Position + Vector3.Transform(new Vector3(x * half * Aspect, y * half, distance), Transform.Rotation);
    }

    public (Vector3 Origin, Vector3 Direction) ScreenRay(Vector2 screen)
    {
        var near = ScreenToWorld(screen, Near);
        return (near, Vector3.Normalize(ScreenToWorld(screen, Near + 1) - near));
    }

    /// <summary>Half the height of the view at this distance, in world units.</summary>
    internal float HalfHeight(float distance) => Perspective ? distance * MathF.Tan(FieldOfView * MathF.PI / 360) : OrthographicSize;

    (float X, float Y) FromMiddle(Vector2 screen) => (screen.X / PixelWidth * 2 - 1, screen.Y / PixelHeight * 2 - 1);

    internal Matrix4x4 ViewProjection
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            Matrix4x4.Invert(place, out var view);
            return view * (Perspective
                ? Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, Aspect, Near, Far)
                : Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, 0, Far));
        }
    }

    /// <summary>Image effects in their order. Each one gets the picture so far and draws its result into the target (null is the window).</summary>
    public List<Action<Texture, RenderTexture?>> Effects { get; } = [];

    public event Action? BeforeDraw;

    public event Action? AfterDraw;

    internal void RaiseBeforeDraw()
    {
        if (BeforeDraw != null) Host.Guard(BeforeDraw);
    }

    internal void RaiseAfterDraw()
    {
        if (AfterDraw != null) Host.Guard(AfterDraw);
    }

    /// <summary>Draws immediately, not only when the frame is drawn.</summary>
    public void Render() => Drawing.Render(this);

    /// <summary>
    /// Clears the target and draws only this renderer into it, as this camera sees it. <paramref name="pass"/> is a pass of the renderer's shader.
    /// </summary>
    public void DrawOnly(Renderer what, RenderTexture target, int pass = 0) => Drawing.DrawOnly(this, what, target, pass);

    protected internal override void OnEnable() => Active.Add(this);

    protected internal override void OnDisable() => Active.Remove(this);
}
