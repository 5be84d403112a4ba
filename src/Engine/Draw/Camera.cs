using System.Numerics;

namespace Engine;

/// <summary>Looks along +z. Cameras draw in the order of their depth. Canvases draw through the camera they name.</summary>
public sealed partial class Camera : Component
{
    internal static readonly List<Camera> Active = [];

    /// <summary>The share of the window's width that is drawn; slow machines draw fewer pixels and stretch them.</summary>
    public static float RenderScale { get; set; } = 1;

    const float Near = 0.1f, Far = 2000;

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

    /// <summary>Pixels, lower left origin.</summary>
    public Vector2 WorldToScreen(Vector3 world) => WorldToViewport(world) * new Vector2(PixelWidth, PixelHeight);

    /// <summary>0..1 with y up.</summary>
    public Vector2 WorldToViewport(Vector3 world)
    {
        var p = Vector4.Transform(new Vector4(world, 1), ViewProjection);
        return (new Vector2(p.X, p.Y) / (p.W == 0 ? 1e-6f : p.W) + Vector2.One) / 2;
    }

    /// <summary>At the given distance in front of the camera.</summary>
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

    /// <summary>Half the height that is seen at a distance.</summary>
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

    /// <summary>Image effects in order: each gets the camera's picture (what lies under it included) and draws it into the target.</summary>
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

    /// <summary>Draws now, outside the frame's order.</summary>
    public void Render() => Drawing.Render(this);

    /// <summary>Clears the target and draws this one renderer into it, where this camera sees it: pass chooses among its material's.</summary>
    public void DrawOnly(Renderer what, RenderTexture target, int pass = 0) => Drawing.DrawOnly(this, what, target, pass);

    protected internal override void OnEnable() => Active.Add(this);

    protected internal override void OnDisable() => Active.Remove(this);
}
