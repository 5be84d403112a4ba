using System.Numerics;

namespace Engine;

/// <summary>Cuts a picture into the pieces that sliced, tiled and filled images are made of.</summary>
static class ImageMesh
{
    public static void Build(MeshBuilder mesh, Image image, Sprite sprite, in Area area)
    {
        if (image.Type == ImageType.Sliced) Slice(mesh, sprite, area, image.Shown);
        else if (image.Type == ImageType.Tiled) Tile(mesh, sprite, area, image.Shown);
        else if (image.Type == ImageType.Filled) Fill(mesh, image, sprite, area);
        else mesh.Quad(DrawnPart(sprite, area), sprite.Uv, image.Shown);
    }

    /// <summary>Corners keep their size, edges stretch along themselves, the middle both ways. A rectangle too small for its corners makes them smaller.</summary>
    static void Slice(MeshBuilder mesh, Sprite sprite, in Area area, in Color color)
    {
        var (border, drawn) = (sprite.Border, sprite.Drawn);
        float shrinkX = MathF.Min(1, area.Width / MathF.Max(1, border.X + border.Z)), shrinkY = MathF.Min(1, area.Height / MathF.Max(1, border.Y + border.W));
        // Clear margins were cut off: where a border is narrower, the middle begins at the picture's own edge.
        Span<float> fromX = [drawn.X, MathF.Max(drawn.X, border.X), MathF.Min(drawn.Right, sprite.Size.X - border.Z), drawn.Right];
        Span<float> fromY = [drawn.Y, MathF.Max(drawn.Y, border.Y), MathF.Min(drawn.Top, sprite.Size.Y - border.W), drawn.Top];
        Span<float> toX = [area.X + fromX[0] * shrinkX, area.X + fromX[1] * shrinkX, area.Right - (sprite.Size.X - fromX[2]) * shrinkX, area.Right - (sprite.Size.X - fromX[3]) * shrinkX];
        Span<float> toY = [area.Y + fromY[0] * shrinkY, area.Y + fromY[1] * shrinkY, area.Top - (sprite.Size.Y - fromY[2]) * shrinkY, area.Top - (sprite.Size.Y - fromY[3]) * shrinkY];
        for (int y = 0; y < 3; y++)
            for (int x = 0; x < 3; x++)
            {
                if (toX[x + 1] <= toX[x] || toY[y + 1] <= toY[y]) continue;
                var uv = UvOf(sprite, fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]);
                mesh.Quad(new Area(toX[x], toY[y], toX[x + 1] - toX[x], toY[y + 1] - toY[y]), uv, color);
            }
    }

    static void Tile(MeshBuilder mesh, Sprite sprite, in Area area, in Color color)
    {
        if (sprite.Size.X < 1 || sprite.Size.Y < 1) return;
        for (float y = area.Y; y < area.Top; y += sprite.Size.Y)
            for (float x = area.X; x < area.Right; x += sprite.Size.X)
            {
                float wide = MathF.Min(sprite.Size.X, area.Right - x), high = MathF.Min(sprite.Size.Y, area.Top - y);
                mesh.Quad(new Area(x, y, wide, high), UvOf(sprite, 0, 0, wide, high), color);
            }
    }

    static void Fill(MeshBuilder mesh, Image image, Sprite sprite, in Area area)
    {
        float amount = Math.Clamp(image.FillAmount, 0, 1);
        if (amount <= 0) return;
        var part = DrawnPart(sprite, area);
        if (image.FillMethod == FillMethod.Radial360)
        {
            Pie(mesh, part, sprite.Uv, amount, image.FillReverse, image.Shown);
            return;
        }
        bool across = image.FillMethod == FillMethod.Horizontal;
        float low = image.FillReverse ? 1 - amount : 0, high = image.FillReverse ? 1 : amount;
        var shown = across ? new Area(area.X + area.Width * low, area.Y, area.Width * (high - low), area.Height) : new Area(area.X, area.Y + area.Height * low, area.Width, area.Height * (high - low));
        float x0 = MathF.Max(part.X, shown.X), x1 = MathF.Min(part.Right, shown.Right), y0 = MathF.Max(part.Y, shown.Y), y1 = MathF.Min(part.Top, shown.Top);
        if (x1 <= x0 || y1 <= y0) return;
        var uv = Within(sprite.Uv, (x0 - part.X) / part.Width, (y0 - part.Y) / part.Height, (x1 - part.X) / part.Width, (y1 - part.Y) / part.Height);
        mesh.Quad(new Area(x0, y0, x1 - x0, y1 - y0), uv, image.Shown);
    }

    /// <summary>From the top around the middle, clockwise unless reversed; corners lie at 1/8, 3/8, 5/8 and 7/8 of the way.</summary>
    static void Pie(MeshBuilder mesh, in Area area, in Vector4 uv, float amount, bool reverse, in Color color)
    {
        int first = mesh.Vertices.Count;
        Add(mesh, area, uv, new(0.5f, 0.5f), color);
        Add(mesh, area, uv, new(0.5f, 1), color);
        for (float corner = 0.125f; corner < amount; corner += 0.25f) Add(mesh, area, uv, OnEdge(corner, reverse), color);
        Add(mesh, area, uv, OnEdge(amount, reverse), color);
        for (int i = first + 1; i < mesh.Vertices.Count - 1; i++) mesh.Triangle(first, i, i + 1);
    }

    static void Add(MeshBuilder mesh, in Area area, in Vector4 uv, Vector2 at, in Color color) => mesh.Vertices.Add(new()
    {
        Position = new(area.X + area.Width * at.X, area.Y + area.Height * at.Y),
        Uv = new(uv.X + (uv.Z - uv.X) * at.X, uv.W + (uv.Y - uv.W) * at.Y),
        Color = color,
    });

    static Vector2 OnEdge(float turn, bool reverse)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        float reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new(0.5f + (reverse ? -sin : sin) * reach, 0.5f + cos * reach);
    }

    /// <summary>Where the pixels lie: margins that were trimmed stay empty.</summary>
    public static Area DrawnPart(Sprite sprite, in Area area)
    {
        float x = area.Width / sprite.Size.X, y = area.Height / sprite.Size.Y;
        return new(area.X + sprite.Drawn.X * x, area.Y + sprite.Drawn.Y * y, sprite.Drawn.Width * x, sprite.Drawn.Height * y);
    }

    static Vector4 UvOf(Sprite sprite, float x0, float y0, float x1, float y1)
    {
        var d = sprite.Drawn;
        return Within(sprite.Uv, (x0 - d.X) / d.Width, (y0 - d.Y) / d.Height, (x1 - d.X) / d.Width, (y1 - d.Y) / d.Height);
    }

    /// <summary>A part of texture coordinates, told in 0..1 with y up.</summary>
    static Vector4 Within(in Vector4 uv, float x0, float y0, float x1, float y1) =>
        new(uv.X + (uv.Z - uv.X) * x0, uv.W + (uv.Y - uv.W) * y1, uv.X + (uv.Z - uv.X) * x1, uv.W + (uv.Y - uv.W) * y0);
}
