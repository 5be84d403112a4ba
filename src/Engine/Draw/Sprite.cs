using System.Numerics;

namespace Engine;

/// <summary>
/// A picture that is a rectangle of a texture. Its size is in canvas units (100 are 1 world unit), whatever resolution the texture has.
/// </summary>
public sealed class Sprite : EngineObject
{
    Texture _texture = null!;
    Vector2 _size;
    Area _drawn;
    Vector4 _uv = new(0, 0, 1, 1), _border;

    public required Texture Texture { get => _texture; init => _texture = value; }

    /// <summary>The size in canvas units, including transparent margins that were trimmed at build time.</summary>
    public required Vector2 Size { get => _size; init => _size = value; }

    /// <summary>The point that lies at the object's origin, from (0, 0) in the lower left corner to (1, 1).</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>
    /// The part of <see cref="Size"/> that the texture contains, counted from the lower left corner. Smaller than the whole only if margins were
    /// trimmed.
    /// </summary>
    public Area Drawn { get => _drawn.Width > 0 ? _drawn : new(0, 0, _size.X, _size.Y); init => _drawn = value; }

    /// <summary>Texture coordinates of <see cref="Drawn"/>: u0, v0 (top left), u1, v1 (bottom right).</summary>
    public Vector4 Uv { get => _uv; init => _uv = value; }

    /// <summary>The left, bottom, right and top borders that a sliced image doesn't stretch, in canvas units.</summary>
    public Vector4 Border { get => _border; init => _border = value; }

    /// <summary>Takes over the new version of the picture after its file has changed, so that it appears wherever this sprite is shown.</summary>
    internal void Become(Sprite other) =>
        (_texture, _size, _drawn, _uv, _border) = (other._texture, other._size, other._drawn, other._uv, other._border);

    /// <summary>Makes a sprite of the whole texture, or of a part given in pixels from the lower left corner.</summary>
    public static Sprite Create(Texture texture, Area? pixels = null, Vector2? pivot = null, float pixelsPerUnit = 100)
    {
        var part = pixels ?? new(0, 0, texture.Width, texture.Height);
        return new()
        {
            Name = texture.Name,
            Texture = texture,
            Size = new Vector2(part.Width, part.Height) * (100 / pixelsPerUnit),
            Pivot = pivot ?? new(0.5f, 0.5f),
            Uv = new(part.X / texture.Width, 1 - part.Top / texture.Height, part.Right / texture.Width, 1 - part.Y / texture.Height),
        };
    }
}
