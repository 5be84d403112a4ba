using System.Numerics;

namespace Engine;

/// <summary>
/// Renderers and graphics draw with this. Before each one draws, World and Alpha are set for its object. Coordinates are the object's own (canvas
/// units on canvases, otherwise world units), and colours aren't premultiplied.
/// </summary>
public sealed unsafe class Painter
{
    internal Batch Batch { get; } = new();

    /// <summary>Converts the object's coordinates to world coordinates.</summary>
    public Matrix4x4 World;

    /// <summary>The combined alpha of the canvas groups on the object and above it.</summary>
    public float Alpha = 1;

    /// <summary>The index of the shader pass that materials draw with.</summary>
    public int Pass;

    /// <summary>
    /// Draws a rectangle x0, y0, x1, y1 (y up) with the texture's part u0, v0 (top left), u1, v1 (bottom right). Dark is a colour that is added
    /// wherever the picture isn't transparent. With light, the picture is added to what lies below instead of covering it.
    /// </summary>
    public void Quad(Texture texture, in Vector4 rect, in Vector4 uv, in Color color, Material? material = null,
        PropertyBlock? block = null, in Color dark = default, bool light = false)
    {
        uint tint = Batch.Pack(color, Alpha);
        if (light) tint &= 0xFFFFFF;
        uint over = Batch.Pack(dark, Alpha * color.A);
        // Invisible rectangles that only catch the pointer aren't drawn, because they would cost as much time as others.
        if (tint == 0 && over == 0 && material == null && !ShapeOnly) return;
        if (!Drawing.Lasts && !ShapeOnly && !texture.IsAtHand && !(tint >> 24 > 127 && FillsMuch(rect))) return;
        var program = ProgramOf(material);
        // Draws the whole picture, not only its filled pieces, if a shader may draw elsewhere, or if rounding could leave gaps between rotated
        // pieces.
        if (material != null || World is not { M12: 0, M21: 0 } || Batch.ViewProjection is not { M12: 0, M21: 0 }
            || texture.Filled?.PiecesOf(uv) is not { } pieces)
        {
            Batch.Quad(texture.Handle, program, material, block, World, rect, uv, tint, over);
            return;
        }
        foreach (var piece in pieces)
            Batch.Quad(texture.Handle, program, material, block, World, FilledBlocks.Place(piece, rect, uv), piece, tint, over);
    }

    /// <summary>Draws a sprite with its pivot at the object's origin.</summary>
    public void Sprite(Sprite sprite, in Vector2 scale, in Color color, Material? material = null, PropertyBlock? block = null,
        in Color dark = default, bool light = false)
    {
        var corner = new Vector2(sprite.Drawn.X, sprite.Drawn.Y) - sprite.Pivot * sprite.Size;
        var far = corner + new Vector2(sprite.Drawn.Width, sprite.Drawn.Height);
        Quad(sprite.Texture, new(corner * scale, far.X * scale.X, far.Y * scale.Y), sprite.Uv, color, material, block, dark, light);
    }

    /// <summary>Draws triangles. The colour of each vertex is multiplied by the tint.</summary>
    public void Mesh(Texture texture, ReadOnlySpan<UiVertex> vertices, ReadOnlySpan<int> indices, in Color tint, Material? material = null,
        PropertyBlock? block = null, in Color dark = default)
    {
        if (vertices.Length == 0) return;
        Batch.Reserve(texture.Handle, ProgramOf(material), material, block, vertices.Length, indices.Length, out var v, out var i, out int first);
        uint over = Batch.Pack(dark, Alpha * tint.A);
        for (int k = 0; k < vertices.Length; k++)
            v[k] = new Vertex
            {
                Position = Vector3.Transform(new Vector3(vertices[k].Position, 0), World),
                Uv = vertices[k].Uv,
                Color = Batch.Pack(vertices[k].Color * tint, Alpha),
                Dark = over,
            };
        for (int k = 0; k < indices.Length; k++) i[k] = (ushort)(first + indices[k]);
    }

    /// <summary>Set while a mask's shape is drawn. Then only the filled pixels count, not their colours.</summary>
    internal bool ShapeOnly;

    /// <summary>Returns false if an area in the object's plane certainly lies outside the part of the target that may be drawn to.</summary>
    internal bool Sees(in Area area)
    {
        if (!Find(area, out var middle, out var half)) return true;
        var clip = Targets.ClipInView;
        return middle.X + half.X > clip.X && middle.X - half.X < clip.Z && middle.Y + half.Y > clip.Y && middle.Y - half.Y < clip.W;
    }

    /// <summary>
    /// Whether a rectangle fills much of the view. Such a picture is waited for, because it would leave a hole; smaller ones may appear some frames
    /// late. True if the size can't be computed.
    /// </summary>
    bool FillsMuch(in Vector4 rect)
    {
        const float Much = 0.3f;
        return !Find(new(rect.X, rect.Y, rect.Z - rect.X, rect.W - rect.Y), out _, out var half) || MathF.Min(half.X, 1) * MathF.Min(half.Y, 1) > Much;
    }

    /// <summary>
    /// Computes where an area in the object's plane lies in the view, from -1 to 1. Returns false if the camera is rotated or has perspective.
    /// </summary>
    bool Find(in Area area, out Vector2 middle, out Vector2 half)
    {
        var m = Batch.ViewProjection;
        middle = half = default;
        if (m.M14 != 0 || m.M24 != 0 || m.M34 != 0 || m.M12 != 0 || m.M21 != 0) return false;
        Vector2 own = new(MathF.Abs(area.Width) / 2, MathF.Abs(area.Height) / 2), at = area.Center;
        middle = new((World.M41 + World.M11 * at.X + World.M21 * at.Y) * m.M11 + m.M41,
            (World.M42 + World.M12 * at.X + World.M22 * at.Y) * m.M22 + m.M42);
        half = new((MathF.Abs(World.M11) * own.X + MathF.Abs(World.M21) * own.Y) * MathF.Abs(m.M11),
            (MathF.Abs(World.M12) * own.X + MathF.Abs(World.M22) * own.Y) * MathF.Abs(m.M22));
        return true;
    }

    internal void PushMask(in CanvasTree.Item mask)
    {
        var toView = mask.Component.Transform.Matrix * Batch.ViewProjection;
        bool upright = toView is { M14: 0, M24: 0, M34: 0 } && MathF.Abs(toView.M12) < 1e-6f && MathF.Abs(toView.M21) < 1e-6f;
        var own = (Mask)mask.Component;
        if (!upright || own.UseImageShape)
        {
            Targets.PushShape(this, mask);
            return;
        }
        var area = mask.Component.Rect.Area;
        Vector2 a = new(area.X * toView.M11 + toView.M41, area.Y * toView.M22 + toView.M42),
            b = new(area.Right * toView.M11 + toView.M41, area.Top * toView.M22 + toView.M42);
        Targets.PushRectangle(this, Vector2.Min(a, b), Vector2.Max(a, b), new(b.Y, b.Y - own.FadeTop * toView.M22), new(a.Y, a.Y + own.FadeBottom * toView.M22));
    }

    ShaderPass ProgramOf(Material? material) => ShapeOnly ? ShaderPass.Shape : material == null ? ShaderPass.Plain
        : material.Shader.Pass(Math.Min(Pass, material.Shader.PassCount - 1));
}
