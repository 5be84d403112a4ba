using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// A vertex in world space, 28 bytes. Colours are premultiplied. A pixel shows texel * Color + Dark * texel's alpha, so a Color without alpha adds
/// light, and a white Dark turns the whole picture white.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
struct Vertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public uint Color, Dark;
}

/// <summary>
/// Everything that is drawn goes through here. Collects vertices until texture, shader, material, view or mask change, then draws them in one call.
/// Allocates nothing while drawing.
/// </summary>
sealed unsafe class Batch
{
    const int MaxVertices = 65536, MaxIndices = 131072, Ring = 6;

    readonly Vertex* _vertices = (Vertex*)NativeMemory.AlignedAlloc((nuint)(MaxVertices * sizeof(Vertex)), 64);
    readonly ushort* _indices = (ushort*)NativeMemory.AlignedAlloc(MaxIndices * 2, 64);
    readonly uint[] _arrays = new uint[Ring], _vertexBuffers = new uint[Ring], _indexBuffers = new uint[Ring];
    int _vertexCount, _indexCount, _ring;

    uint _texture;
    ShaderPass _program = null!;
    Material? _material;
    PropertyBlock? _block;
    int _materialVersion, _blockVersion;

    /// <summary>The number of draw calls in this frame.</summary>
    public int Draws;

    /// <summary>Set by benchmarks, so that nothing is sent to the GPU.</summary>
    public bool Dry;

    public Matrix4x4 ViewProjection { get; private set; }

    /// <summary>The bounds of everything drawn since this was set, from -1 to 1 in the view. While it is null, no bounds are computed.</summary>
    public (Vector2 Low, Vector2 High)? Drawn;

    public Batch()
    {
        for (int r = 0; r < Ring; r++)
        {
            _arrays[r] = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(_arrays[r]);
            _vertexBuffers[r] = Rlgl.LoadVertexBuffer(null, MaxVertices * sizeof(Vertex), true);
            Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(Vertex), 0);
            Rlgl.SetVertexAttribute(1, 2, Rlgl.FLOAT, false, sizeof(Vertex), 12);
            Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(Vertex), 20);
            Rlgl.SetVertexAttribute(3, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(Vertex), 24);
            for (uint k = 0; k < 4; k++) Rlgl.EnableVertexAttribute(k);
            _indexBuffers[r] = Rlgl.LoadVertexBufferElement(null, MaxIndices * 2, true);
        }
        Rlgl.DisableVertexArray();
    }

    /// <summary>Switches blending on or off for everything that is drawn next.</summary>
    public void Mix(bool on)
    {
        Flush();
        if (on) Rlgl.EnableColorBlend();
        else Rlgl.DisableColorBlend();
    }

    public void SetView(in Matrix4x4 viewProjection)
    {
        Flush();
        ViewProjection = viewProjection;
    }

    /// <summary>Reserves room for a mesh that the caller fills. Its first vertex has the index <paramref name="first"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Reserve(uint texture, ShaderPass program, Material? material, PropertyBlock? block, int vertices, int indices,
        out Vertex* v, out ushort* i, out int first)
    {
        if (texture != _texture || program != _program || material != _material || block != _block
            || material != null && material.Version != _materialVersion || block != null && block.Version != _blockVersion
            || _vertexCount + vertices > MaxVertices || _indexCount + indices > MaxIndices)
            Switch(texture, program, material, block);
        v = _vertices + _vertexCount;
        i = _indices + _indexCount;
        first = _vertexCount;
        _vertexCount += vertices;
        _indexCount += indices;
    }

    void Switch(uint texture, ShaderPass program, Material? material, PropertyBlock? block)
    {
        Flush();
        _texture = texture;
        _program = program;
        _material = material;
        _block = block;
        _materialVersion = material?.Version ?? 0;
        _blockVersion = block?.Version ?? 0;
    }

    /// <summary>Draws a rectangle x0, y0, x1, y1 in the plane of the matrix. Uv is u0, v0 (top left), u1, v1 (bottom right).</summary>
    public void Quad(uint texture, ShaderPass program, Material? material, PropertyBlock? block, in Matrix4x4 m, in Vector4 rect,
        in Vector4 uv, uint color, uint dark)
    {
        Reserve(texture, program, material, block, 4, 6, out var v, out var i, out int f);
        var ax = new Vector3(m.M11, m.M12, m.M13);
        var ay = new Vector3(m.M21, m.M22, m.M23);
        var o = new Vector3(m.M41, m.M42, m.M43);
        Vector3 left = o + ax * rect.X, right = o + ax * rect.Z, low = ay * rect.Y, high = ay * rect.W;
        v[0] = new Vertex { Position = left + high, Uv = new(uv.X, uv.Y), Color = color, Dark = dark };
        v[1] = new Vertex { Position = right + high, Uv = new(uv.Z, uv.Y), Color = color, Dark = dark };
        v[2] = new Vertex { Position = right + low, Uv = new(uv.Z, uv.W), Color = color, Dark = dark };
        v[3] = new Vertex { Position = left + low, Uv = new(uv.X, uv.W), Color = color, Dark = dark };
        i[0] = (ushort)f; i[1] = (ushort)(f + 1); i[2] = (ushort)(f + 2);
        i[3] = (ushort)f; i[4] = (ushort)(f + 2); i[5] = (ushort)(f + 3);
    }

    public void Flush()
    {
        if (_indexCount == 0) return;
        if (Drawn is { } drawn) Drawn = Around(drawn);
        if (!Dry) Send();
        _vertexCount = _indexCount = 0;
        Draws++;
    }

    (Vector2 Low, Vector2 High) Around((Vector2 Low, Vector2 High) drawn)
    {
        for (int k = 0; k < _vertexCount; k++)
        {
            var at = Vector4.Transform(_vertices[k].Position, ViewProjection);
            var seen = new Vector2(at.X, at.Y) / at.W;
            drawn = (Vector2.Min(drawn.Low, seen), Vector2.Max(drawn.High, seen));
        }
        return drawn;
    }

    void Send()
    {
        _ring = (_ring + 1) % Ring;
        SetBlend(_material?.Blend ?? Blend.Normal);
        Rlgl.EnableVertexArray(_arrays[_ring]);
        Rlgl.UpdateVertexBuffer(_vertexBuffers[_ring], _vertices, _vertexCount * sizeof(Vertex), 0);
        Rlgl.UpdateVertexBufferElements(_indexBuffers[_ring], _indices, _indexCount * 2, 0);
        (Targets.Fade == null ? _program : _program.Fading).Use(ViewProjection, _texture, _material, _block);
        Rlgl.DrawVertexArrayElements(0, _indexCount, null);
        Rlgl.DisableVertexArray();
    }

    static void SetBlend(Blend blend)
    {
        const int one = Rlgl.ONE, zero = Rlgl.ZERO, add = Rlgl.FUNC_ADD;
        var (from, to) = blend switch
        {
            Blend.Additive => (one, one),
            Blend.Multiply => (Rlgl.DST_COLOR, Rlgl.ONE_MINUS_SRC_ALPHA),
            Blend.Screen => (one, Rlgl.ONE_MINUS_SRC_COLOR),
            Blend.Opaque => (one, zero),
            _ => (one, Rlgl.ONE_MINUS_SRC_ALPHA),
        };
        Rlgl.SetBlendFactors(from, to, add);
        Rlgl.SetBlendMode(BlendMode.Custom);
    }

    /// <summary>Packs a colour as vertices store it: premultiplied, 8 bits for each channel.</summary>
    public static uint Pack(in Color c, float alpha)
    {
        float a = Math.Clamp(c.A * alpha, 0, 1) * 255;
        return (uint)(Math.Clamp(c.R, 0, 1) * a + 0.5f) | (uint)(Math.Clamp(c.G, 0, 1) * a + 0.5f) << 8
            | (uint)(Math.Clamp(c.B, 0, 1) * a + 0.5f) << 16 | (uint)(a + 0.5f) << 24;
    }
}
