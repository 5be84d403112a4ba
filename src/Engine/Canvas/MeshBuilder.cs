using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

public struct UiVertex
{
    public Vector2 Position, Uv;
    public Color Color;
}

public sealed class MeshBuilder
{
    public List<UiVertex> Vertices { get; } = [];
    public List<int> Indices { get; } = [];

    internal ReadOnlySpan<UiVertex> VertexSpan => CollectionsMarshal.AsSpan(Vertices);
    internal ReadOnlySpan<int> IndexSpan => CollectionsMarshal.AsSpan(Indices);

    public void Clear()
    {
        Vertices.Clear();
        Indices.Clear();
    }

    public void Quad(in UiVertex a, in UiVertex b, in UiVertex c, in UiVertex d)
    {
        int i = Vertices.Count;
        Vertices.Add(a); Vertices.Add(b); Vertices.Add(c); Vertices.Add(d);
        Triangle(i, i + 1, i + 2);
        Triangle(i, i + 2, i + 3);
    }

    /// <summary>Adds a rectangle. Uv is u0, v0 (top left), u1, v1 (bottom right).</summary>
    public void Quad(in Area area, in Vector4 uv, in Color color) => Quad(
        new() { Position = new(area.X, area.Top), Uv = new(uv.X, uv.Y), Color = color },
        new() { Position = new(area.Right, area.Top), Uv = new(uv.Z, uv.Y), Color = color },
        new() { Position = new(area.Right, area.Y), Uv = new(uv.Z, uv.W), Color = color },
        new() { Position = new(area.X, area.Y), Uv = new(uv.X, uv.W), Color = color });

    public void Triangle(int a, int b, int c)
    {
        Indices.Add(a);
        Indices.Add(b);
        Indices.Add(c);
    }
}
