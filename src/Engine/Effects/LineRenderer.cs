using System.Numerics;

namespace Engine;

/// <summary>Draws a band through several points. Its texture runs along the band.</summary>
public sealed partial class LineRenderer : Renderer
{
    readonly MeshBuilder _mesh = new();

    public List<Vector3> Points = [];
    public float StartWidth = 0.1f, EndWidth = 0.1f;
    public Color EndColor = Color.White;
    public bool WorldSpace = true;
    public Texture? Texture;

    internal override void Draw(Painter painter)
    {
        if (Points.Count < 2) return;
        _mesh.Clear();
        for (int i = 0; i < Points.Count; i++)
        {
            var at = Flat(Points[i]);
            var side = SideAt(i);
            float part = i / (Points.Count - 1f);
            side *= (StartWidth + (EndWidth - StartWidth) * part) / 2;
            var color = Color.Lerp(Color, EndColor, part);
            _mesh.Vertices.Add(new() { Position = at + side, Uv = new(part, 0), Color = color });
            _mesh.Vertices.Add(new() { Position = at - side, Uv = new(part, 1), Color = color });
            if (i == 0) continue;
            _mesh.Triangle(i * 2 - 2, i * 2 - 1, i * 2);
            _mesh.Triangle(i * 2 - 1, i * 2 + 1, i * 2);
        }
        var world = painter.World;
        if (WorldSpace) painter.World = Matrix4x4.CreateTranslation(0, 0, world.M43);
        painter.Mesh(Texture ?? Texture.White, _mesh.VertexSpan, _mesh.IndexSpan, Color.White, Material, Properties);
        painter.World = world;
    }

    static Vector2 Flat(Vector3 v) => new(v.X, v.Y);

    /// <summary>
    /// Returns the direction across the band at a point. At a corner this is halfway between both sections, and longer the sharper the corner is.
    /// </summary>
    Vector2 SideAt(int i)
    {
        var before = Way(Math.Max(0, i - 1), Math.Max(1, i));
        var after = Way(Math.Min(Points.Count - 2, i), Math.Min(Points.Count - 1, i + 1));
        var both = before + after;
        if (both.LengthSquared() < 0.01f) return new(-before.Y, before.X);
        both = Vector2.Normalize(both);
        return new Vector2(-both.Y, both.X) / MathF.Max(0.4f, Vector2.Dot(both, before));
    }

    Vector2 Way(int from, int to)
    {
        var way = Flat(Points[to]) - Flat(Points[from]);
        return way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way);
    }
}
