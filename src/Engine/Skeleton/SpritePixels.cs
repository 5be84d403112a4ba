using System.Numerics;

namespace Engine;

static class SpritePixels
{
    /// <summary>
    /// Whether the sprite isn't transparent at this point, which is measured from the lower left corner. If the pixels aren't known, the whole
    /// rectangle counts.
    /// </summary>
    public static bool Covers(this Sprite sprite, Vector2 point)
    {
        var drawn = sprite.Drawn;
        if (drawn.Width <= 0 || !drawn.Contains(point)) return false;
        if (sprite.Texture.Shape is not { } shape) return true;
        var (uv, width, height) = (sprite.Uv, sprite.Texture.Width, sprite.Texture.Height);
        float u = uv.X + (point.X - drawn.X) / drawn.Width * (uv.Z - uv.X), v = uv.Y + (drawn.Top - point.Y) / drawn.Height * (uv.W - uv.Y);
        int x = Math.Min((int)(u * width), width - 1), y = Math.Min((int)(v * height), height - 1);
        return shape.Covers(x, y);
    }

    /// <summary>
    /// Returns the pixels of the texture that the sprite covers, even in part, counted from the top. When texture pages have half their size, a
    /// sprite's edge may lie inside a pixel.
    /// </summary>
    public static (int X, int Y, int Width, int Height) PixelArea(this Sprite sprite)
    {
        const float Rounding = 0.01f;
        float w = sprite.Texture.Width, h = sprite.Texture.Height;
        int x = (int)(sprite.Uv.X * w + Rounding), y = (int)(sprite.Uv.Y * h + Rounding);
        return (x, y, Math.Max((int)MathF.Ceiling(sprite.Uv.Z * w - Rounding) - x, 1),
            Math.Max((int)MathF.Ceiling(sprite.Uv.W * h - Rounding) - y, 1));
    }
}
