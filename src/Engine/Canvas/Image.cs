using System.Numerics;

namespace Engine;

public enum ImageType { Simple, Sliced, Tiled, Filled }

public enum FillMethod { Horizontal, Vertical, Radial360 }

public partial class Image : Graphic
{
    MeshBuilder? _mesh;

    public Sprite? Sprite;
    public ImageType Type;
    public FillMethod FillMethod;

    /// <summary>How much of a filled image is shown, from 0 to 1.</summary>
    public float FillAmount = 1;

    /// <summary>
    /// Fills the image from the right or from the top, instead of from the left or from below. Radial images are filled anticlockwise.
    /// </summary>
    public bool FillReverse;

    /// <summary>Says that the picture has no transparent pixels. It is then drawn without blending, which is faster.</summary>
    public bool Opaque;

    /// <summary>Keeps the picture's proportions within the rectangle, unless the image is sliced or tiled.</summary>
    public bool KeepAspect;

    /// <summary>Can change the finished vertices before they are drawn. Their positions are in canvas units.</summary>
    public Action<MeshBuilder>? ModifyMesh;

    public override Vector2 PreferredSize => Sprite?.Size ?? Vector2.Zero;

    internal override void Draw(Painter painter)
    {
        var area = Rect.Area;
        if (area.Width <= 0 || area.Height <= 0) return;
        var sprite = State?.StateSprite ?? Sprite;
        var texture = sprite?.Texture ?? Texture.White;
        if (sprite != null && KeepAspect && Type is ImageType.Simple or ImageType.Filled) area = Fit(area, sprite.Size);
        if (ModifyMesh == null && (sprite == null ? Type != ImageType.Filled : Type == ImageType.Simple))
        {
            var part = sprite == null ? area : ImageMesh.DrawnPart(sprite, area);
            bool replaces = Opaque && painter.Alpha >= 1;
            if (replaces) painter.Batch.Mix(false);
            painter.Quad(texture, new(part.X, part.Y, part.Right, part.Top), sprite?.Uv ?? new(0, 0, 1, 1), Shown, Material);
            if (replaces) painter.Batch.Mix(true);
            return;
        }
        _mesh ??= new();
        _mesh.Clear();
        ImageMesh.Build(_mesh, this, sprite, area);
        ModifyMesh?.Invoke(_mesh);
        painter.Mesh(texture, _mesh.VertexSpan, _mesh.IndexSpan, Color.White, Material);
    }

    static Area Fit(in Area area, Vector2 size)
    {
        float scale = MathF.Min(area.Width / size.X, area.Height / size.Y);
        var fitted = size * scale;
        return new(area.Center.X - fitted.X / 2, area.Center.Y - fitted.Y / 2, fitted.X, fitted.Y);
    }
}

/// <summary>Shows any texture, such as a render texture.</summary>
public sealed partial class RawImage : Graphic
{
    public Texture? Texture;

    /// <summary>The part of the texture that is shown: u0, v0 (top left), u1, v1 (bottom right).</summary>
    public Vector4 Uv = new(0, 0, 1, 1);

    public override Vector2 PreferredSize => Texture == null ? Vector2.Zero : new(Texture.Width, Texture.Height);

    internal override void Draw(Painter painter)
    {
        var a = Rect.Area;
        if (a.Width > 0 && a.Height > 0) painter.Quad(Texture ?? Texture.White, new(a.X, a.Y, a.Right, a.Top), Uv, Shown, Material);
    }
}
