/// <summary>An image with slanted edges: <c>SkewVector.X</c> slants the left and right ones, <c>Y</c> the upper and lower ones.</summary>
public sealed class SkewUIImage : Image
{
    public Vector2 SkewVector;

    protected override void Awake() => ModifyMesh = Skew;

    void Skew(MeshBuilder mesh)
    {
        var (area, skew) = (Rect.Area, SkewVector);
        var uv = Sprite?.Uv ?? new Vector4(0, 0, 1, 1);
        mesh.Clear();
        void Corner(float x, float y, float u, float v) => mesh.Vertices.Add(new() { Position = new(x, y), Uv = new(u, v), Color = Color });
        Corner(area.X - skew.X, area.Y - skew.Y, uv.X, uv.W);
        Corner(area.X + skew.X, area.Top - skew.Y, uv.X, uv.Y);
        Corner(area.Right + skew.X, area.Top + skew.Y, uv.Z, uv.Y);
        Corner(area.Right - skew.X, area.Y + skew.Y, uv.Z, uv.W);
        mesh.Triangle(0, 1, 2);
        mesh.Triangle(2, 3, 0);
    }
}

/// <summary>
/// Darkens the screen except for a hole in the shape of a picture. The image on its object must have no sprite, or one with a texture page of its
/// own.
/// </summary>
public sealed class PiercedSprite : Component
{
    public Shader piercedShader = null!;
    public float m_Alpha = 0.7f;

    Material m_Material = null!;
    float m_CurAlpha = -1;

    public Vector4 TextureRect { get; private set; }

    protected override void Awake() => GetComponent<Image>()!.Material = m_Material = new Material(piercedShader);

    public void SetPierced(UiRect rectTran, Texture texture)
    {
        var canvas = App.GameobjectFind.Find("Canvas")!.Rect;
        var hole = rectTran.Area;
        Tell(new(hole.X, hole.Y, hole.Width, hole.Height));
        TextureRect = new(hole.X / canvas.Width + 0.5f, hole.Y / canvas.Height + 0.5f, hole.Width / canvas.Width, hole.Height / canvas.Height);
        Tell(TextureRect);
        m_Material.Set("_PiercedRect", TextureRect);
        m_Material.Set("_Aplha", m_Alpha);
        m_Material.Set("_PiercedTex", texture);
    }

    void Tell(Vector4 r) => LogUtil.Instance?.Log(this, FormattableString.Invariant($"rect.x:{r.X}, rect.y:{r.Y}, rect.width:{r.Z}, rect.height:{r.W}"));

    protected override void Update()
    {
        if (m_Alpha == m_CurAlpha) return;
        m_CurAlpha = m_Alpha;
        m_Material.Set("_Aplha", m_Alpha);
    }

    public void Clear() { }
}

/// <summary>Draws a circle around its object.</summary>
public sealed class DrawCircle : Component
{
    const float theta_scale = 0.01f;

    public float radius = 0.15f;

    LineRenderer lineRenderer = null!;
    int size;

    protected override void Awake()
    {
        size = (int)(2 * MathF.PI / theta_scale) + 1;
        lineRenderer = Object.GetOrAddComponent<LineRenderer>();
        lineRenderer.StartWidth = lineRenderer.EndWidth = 0.02f;
        lineRenderer.Points = [.. new Vector3[size]];
    }

    protected override void Update()
    {
        var at = Transform.Position;
        for (int k = 1; k <= size; k++)
        {
            var (sin, cos) = MathF.SinCos(k * theta_scale * 2 * MathF.PI);
            lineRenderer.Points[k - 1] = new(radius * cos + at.X, radius * sin + at.Y, 0);
        }
    }
}

/// <summary>Keeps the triangles with which the image on its object was last drawn.</summary>
public sealed class UIWireframeLine : Component
{
    public Color m_LineColor = Color.White;

    public List<UiVertex> Triangles { get; } = [];

    protected override void Awake()
    {
        if (GetComponent<Image>() is { } image) image.ModifyMesh += Keep;
    }

    void Keep(MeshBuilder mesh)
    {
        Triangles.Clear();
        foreach (int index in mesh.Indices) Triangles.Add(mesh.Vertices[index]);
    }
}
