using System.Numerics;

namespace Engine;

/// <summary>Builds the meshes of sliced, tiled and filled images.</summary>
static class ImageMesh
{
    /// <param name="sprite">With null the rectangle has a plain colour.</param>
    public static void Build(MeshBuilder mesh, Image image, Sprite? sprite, in Area area)
    {
        var (part, uv) = sprite == null ? (area, new Vector4(0, 0, 1, 1)) : (DrawnPart(sprite, area), sprite.Uv);
        if (image.Type == ImageType.Filled) Fill(mesh, image, part, uv, area);
        else if (image.Type == ImageType.Sliced && sprite != null) Slice(mesh, sprite, area, image.Shown);
        else if (image.Type == ImageType.Tiled && sprite != null) Tile(mesh, sprite, area, image.Shown);
        else mesh.Quad(part, uv, image.Shown);
    }

    /// <summary>
    /// Cuts a picture into nine parts. The corners keep their size, the edges are stretched in one direction, the middle in both. If the rectangle is
    /// too small for the corners, they shrink. If only two opposite borders are set, these ends grow with the rectangle and keep their proportions.
    /// </summary>
    static void Slice(MeshBuilder mesh, Sprite sprite, in Area area, in Color color)
    {
        var (border, drawn, size) = (sprite.Border, sprite.Drawn, sprite.Size);
        float scaleX = ScaleOfEnds(border.X + border.Z, border.Y + border.W, size, area),
            scaleY = ScaleOfEnds(border.Y + border.W, border.X + border.Z, new(size.Y, size.X), new(0, 0, area.Height, area.Width));
        Span<float> fromX = stackalloc float[4], toX = stackalloc float[4], fromY = stackalloc float[4], toY = stackalloc float[4];
        Cut(border.X, border.Z, drawn.X, drawn.Right, size.X, area.X, area.Right, scaleX, fromX, toX);
        Cut(border.Y, border.W, drawn.Y, drawn.Top, size.Y, area.Y, area.Top, scaleY, fromY, toY);
        for (int y = 0; y < 3; y++)
            for (int x = 0; x < 3; x++)
            {
                if (toX[x + 1] <= toX[x] || toY[y + 1] <= toY[y]) continue;
                var uv = UvOf(sprite, fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]);
                mesh.Quad(new Area(toX[x], toY[y], toX[x + 1] - toX[x], toY[y + 1] - toY[y]), uv, color);
            }
    }

    /// <summary>
    /// Returns the scale of the left and right border. <paramref name="borders"/> is the sum of these two, <paramref name="others"/> that of the
    /// lower and upper one. For the lower and upper border, the caller swaps width and height in all arguments.
    /// </summary>
    static float ScaleOfEnds(float borders, float others, Vector2 size, in Area area) =>
        borders == 0 ? area.Width / size.X : MathF.Min(others == 0 ? area.Height / size.Y : 1, area.Width / borders);

    /// <summary>
    /// Computes where the picture is cut along one side, and where these cuts lie on the rectangle. The cuts stay within the drawn part, because
    /// other pictures lie beside it in the texture.
    /// </summary>
    static void Cut(float low, float high, float drawnFrom, float drawnTo, float size, float areaFrom, float areaTo, float scale,
        Span<float> from, Span<float> to)
    {
        (from[0], from[1], from[2], from[3]) = (drawnFrom, MathF.Max(low, drawnFrom), MathF.Min(size - high, drawnTo), drawnTo);
        for (int i = 0; i < 2; i++) to[i] = areaFrom + from[i] * scale;
        for (int i = 2; i < 4; i++) to[i] = areaTo - (size - from[i]) * scale;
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

    /// <param name="part">The part of the rectangle that the picture's pixels cover, without trimmed margins.</param>
    static void Fill(MeshBuilder mesh, Image image, in Area part, in Vector4 picture, in Area area)
    {
        float amount = Math.Clamp(image.FillAmount, 0, 1);
        if (amount <= 0) return;
        if (image.FillMethod == FillMethod.Radial360)
        {
            Pie(mesh, part, picture, amount, image.FillReverse, image.Shown);
            return;
        }
        bool across = image.FillMethod == FillMethod.Horizontal;
        float low = image.FillReverse ? 1 - amount : 0, high = image.FillReverse ? 1 : amount;
        var shown = across ? new Area(area.X + area.Width * low, area.Y, area.Width * (high - low), area.Height)
            : new Area(area.X, area.Y + area.Height * low, area.Width, area.Height * (high - low));
        float x0 = MathF.Max(part.X, shown.X), x1 = MathF.Min(part.Right, shown.Right), y0 = MathF.Max(part.Y, shown.Y),
            y1 = MathF.Min(part.Top, shown.Top);
        if (x1 <= x0 || y1 <= y0) return;
        var uv = Within(picture, (x0 - part.X) / part.Width, (y0 - part.Y) / part.Height, (x1 - part.X) / part.Width, (y1 - part.Y) / part.Height);
        mesh.Quad(new Area(x0, y0, x1 - x0, y1 - y0), uv, image.Shown);
    }

    /// <summary>
    /// Adds triangles around the middle, from the top clockwise, or anticlockwise if reversed. The corners lie at 1/8, 3/8, 5/8 and 7/8 of a full
    /// turn.
    /// </summary>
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

    /// <summary>Returns the part of the area that the sprite's pixels cover. Trimmed margins stay empty.</summary>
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

    /// <summary>Returns a part of these texture coordinates. The part is given from 0 to 1, with y up.</summary>
    static Vector4 Within(in Vector4 uv, float x0, float y0, float x1, float y1) =>
        new(uv.X + (uv.Z - uv.X) * x0, uv.W + (uv.Y - uv.W) * y1, uv.X + (uv.Z - uv.X) * x1, uv.W + (uv.Y - uv.W) * y0);
}
