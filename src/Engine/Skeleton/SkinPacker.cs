using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Copies all pictures of a skin into one texture, so that the figure needs only one draw call. The new skin can be used at once, while another
/// thread still copies the pixels. If the pictures don't fit at their full size, all are shrunk by the same factor.
/// </summary>
public static class SkinPacker
{
    const int Gap = 10;
    const float ShrinkStep = 0.9f;

    record struct Part(Sprite Sprite, int X, int Y, int Width, int Height);

    /// <summary>
    /// Pictures without <see cref="Texture.Pixels"/> stay on their old texture, but also get the material from <paramref name="materialOf"/>.
    /// </summary>
    public static (Skin Skin, Texture Texture) Pack(Skin skin, string name, Func<Texture, Material> materialOf, int largest = 2048)
    {
        var sprites = new HashSet<Sprite>();
        foreach (var entry in skin.Entries)
            if (entry.Attachment.Sprite is { Texture.HasPixels: true } sprite) sprites.Add(sprite);
        var parts = sprites.Select(s => new Part(s, 0, 0, s.PixelArea().Width, s.PixelArea().Height)).OrderByDescending(p => p.Height)
            .ThenBy(p => p.Sprite.InstanceId).ToArray();

        int width, height;
        float scale = 1;
        while (!Place(parts, scale, largest, out width, out height)) scale *= ShrinkStep;
        foreach (var sprite in sprites) sprite.Texture.Want();
        var texture = new LateTexture(name, width, height, ofFigure: true, pixels =>
        {
            pixels.Clear();   // the gaps between pictures show at their edges, so they must be transparent
            foreach (var part in parts) Copy(part, pixels, width);
        });
        texture.Want();
        return (Dress(skin, name, parts, texture, materialOf(texture)), texture);
    }

    /// <summary>Places the pictures in rows, the highest first. Returns false if they don't fit into the largest texture.</summary>
    static bool Place(Part[] parts, float scale, int largest, out int width, out int height)
    {
        double area = parts.Sum(p => (p.Sprite.PixelArea().Width * scale + Gap) * (p.Sprite.PixelArea().Height * scale + Gap));
        width = area * 1.1 < largest * largest / 4 ? largest / 2 : largest;
        int x = 0, y = 0, row = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            ref var part = ref parts[i];
            var (_, _, w, h) = part.Sprite.PixelArea();
            (part.Width, part.Height) = (Math.Max((int)(w * scale), 1), Math.Max((int)(h * scale), 1));
            if (x + part.Width > width) (x, y, row) = (0, y + row + Gap, 0);
            (part.X, part.Y) = (x, y);
            x += part.Width + Gap;
            row = Math.Max(row, part.Height);
            if (part.Width > width) y = largest + 1;
        }
        height = Math.Max(y + row, 1);
        return height <= largest;
    }

    static void Copy(in Part part, Span<byte> pixels, int width)
    {
        var from = MemoryMarshal.Cast<byte, uint>(part.Sprite.Texture.Pixels);
        var to = MemoryMarshal.Cast<byte, uint>(pixels);
        int fromWidth = part.Sprite.Texture.Width;
        var (x, y, w, h) = part.Sprite.PixelArea();
        for (int row = 0; row < part.Height; row++)
        {
            var target = to.Slice((part.Y + row) * width + part.X, part.Width);
            if (w == part.Width && h == part.Height) from.Slice((y + row) * fromWidth + x, w).CopyTo(target);
            else Shrink(from, fromWidth, (x, y, w, h), row / (float)part.Height, (row + 1) / (float)part.Height, target);
        }
    }

    /// <summary>Writes one row of a smaller copy. Each new pixel is the mean of the old ones that it covers.</summary>
    static void Shrink(ReadOnlySpan<uint> from, int fromWidth, (int X, int Y, int Width, int Height) area, float top, float bottom, Span<uint> row)
    {
        int y0 = (int)(top * area.Height), y1 = Math.Max((int)MathF.Ceiling(bottom * area.Height), y0 + 1);
        for (int i = 0; i < row.Length; i++)
        {
            int x0 = i * area.Width / row.Length, x1 = Math.Max(((i + 1) * area.Width + row.Length - 1) / row.Length, x0 + 1);
            uint r = 0, g = 0, b = 0, a = 0, count = (uint)((x1 - x0) * (y1 - y0));
            for (int y = y0; y < y1; y++)
                foreach (uint p in from.Slice((area.Y + y) * fromWidth + area.X + x0, x1 - x0))
                    (r, g, b, a) = (r + (p & 255), g + (p >> 8 & 255), b + (p >> 16 & 255), a + (p >> 24));
            row[i] = r / count | g / count << 8 | b / count << 16 | a / count << 24;
        }
    }

    /// <summary>
    /// Returns the part of the new texture that the sprite shows. If the sprite's edge lay inside a pixel of the old texture, it lies at the same
    /// point of the copied pixel.
    /// </summary>
    static Vector4 PlaceOf(in Part part, Texture texture)
    {
        var (x, y, w, h) = part.Sprite.PixelArea();
        var page = part.Sprite.Texture;
        Vector2 at = new(x, y), scale = new(part.Width / (float)w, part.Height / (float)h), of = new(page.Width, page.Height),
            to = new(part.X, part.Y), size = new(texture.Width, texture.Height);
        var uv = part.Sprite.Uv;
        Vector2 low = (to + (new Vector2(uv.X, uv.Y) * of - at) * scale) / size, high = (to + (new Vector2(uv.Z, uv.W) * of - at) * scale) / size;
        return new(low.X, low.Y, high.X, high.Y);
    }

    static Skin Dress(Skin skin, string name, Part[] parts, Texture texture, Material material)
    {
        var packed = parts.ToDictionary(p => p.Sprite, p => new Sprite
        {
            Name = p.Sprite.Name,
            Texture = texture,
            Size = p.Sprite.Size,
            Drawn = p.Sprite.Drawn,
            Uv = PlaceOf(p, texture),
        });
        var dressed = new Skin(name);
        foreach (var entry in skin.Entries)
        {
            var a = entry.Attachment;
            dressed.Set(entry.Slot, entry.Name, a.Sprite == null ? a : a.With(packed.GetValueOrDefault(a.Sprite, a.Sprite), material));
        }
        return dressed;
    }
}
