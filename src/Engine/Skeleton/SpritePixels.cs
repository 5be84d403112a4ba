using System.Numerics;

namespace Engine;

static class SpritePixels
{
    const byte LeastAlpha = 64;

    /// <summary>
    /// Whether the picture, as it is drawn, covers a point of its area (lower left origin). Without pixels at hand its rectangle counts.
    /// </summary>
    public static bool Covers(this Sprite sprite, Vector2 point)
    {
        var drawn = sprite.Drawn;
        if (drawn.Width <= 0 || !drawn.Contains(point)) return false;
        if (sprite.Texture.Pixels is not { } pixels) return true;
        var (x, y, width, height) = sprite.PixelArea();
        int px = x + Math.Min((int)((point.X - drawn.X) / drawn.Width * width), width - 1),
            py = y + Math.Min((int)((drawn.Top - point.Y) / drawn.Height * height), height - 1);
        return pixels[(py * sprite.Texture.Width + px) * 4 + 3] >= LeastAlpha;
    }

    /// <summary>The drawn part's rectangle in its texture, from the top.</summary>
    public static (int X, int Y, int Width, int Height) PixelArea(this Sprite sprite)
    {
        float w = sprite.Texture.Width, h = sprite.Texture.Height;
        int x = (int)MathF.Round(sprite.Uv.X * w), y = (int)MathF.Round(sprite.Uv.Y * h);
        return (x, y, Math.Max((int)MathF.Round(sprite.Uv.Z * w) - x, 1), Math.Max((int)MathF.Round(sprite.Uv.W * h) - y, 1));
    }
}
