using System.Runtime.InteropServices;
using System.Security.Cryptography;

using SkiaSharp;

/// <summary>One picture to draw: its asset path without ending, the original that it is made of, and how many pixels a unit gets.</summary>
sealed record PictureSource(string Path, Original Original, string Group, float Scale, bool Gray = false)
{
    /// <summary>The width that the picture has in the game, in units. 0 means the original's own width.</summary>
    public float ShownAs { get; init; }
}

/// <summary>A drawn picture without its clear margins, and its place on a page.</summary>
sealed class Picture
{
    public required PictureSource Source { get; init; }
    public required byte[] Pixels { get; init; }
    public required int Width { get; init; }
    public required int Height { get; init; }

    /// <summary>Where the pixels begin in the whole picture. FullWidth and FullHeight are in units.</summary>
    public required int Left { get; init; }
    public required int Top { get; init; }
    public required float FullWidth { get; init; }
    public required float FullHeight { get; init; }
    public required string Digest { get; init; }

    public string Page = "";
    public int X, Y, PageWidth, PageHeight;

    public static Picture Draw(PictureSource source)
    {
        using var bitmap = Paint(source);
        int w = bitmap.Width, h = bitmap.Height;
        var all = bitmap.GetPixelSpan();
        if (source.Gray) TakeColour(MemoryMarshal.AsBytes(bitmap.GetPixelSpan().ToArray().AsSpan()), bitmap);
        var (x0, y0, x1, y1) = Trim(all, w, h);
        int width = x1 - x0, height = y1 - y0;
        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++) all.Slice(((y0 + y) * w + x0) * 4, width * 4).CopyTo(pixels.AsSpan(y * width * 4));
        return new()
        {
            Source = source, Pixels = pixels, Width = width, Height = height, Left = x0, Top = y0,
            FullWidth = source.Original.Recording.Width, FullHeight = source.Original.Recording.Height,
            Digest = $"{Convert.ToHexString(SHA256.HashData(pixels))}{width}",
        };
    }

    public static SKBitmap Paint(PictureSource source)
    {
        var (width, height, _, _) = source.Original.Recording;
        int w = (int)MathF.Ceiling(width * source.Scale - 0.01f), h = (int)MathF.Ceiling(height * source.Scale - 0.01f);
        var bitmap = new SKBitmap(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(source.Scale);
        using var drawing = source.Original.Open();
        canvas.DrawPicture(drawing);
        return bitmap;
    }

    static unsafe void TakeColour(Span<byte> copy, SKBitmap bitmap)
    {
        byte* p = (byte*)bitmap.GetPixels();
        for (int i = 0; i < copy.Length; i += 4) p[i] = p[i + 1] = p[i + 2] = (byte)((copy[i] * 77 + copy[i + 1] * 150 + copy[i + 2] * 29) >> 8);
    }

    /// <summary>One clear pixel stays on each side, because it gives rotated pictures soft edges.</summary>
    static (int X0, int Y0, int X1, int Y1) Trim(ReadOnlySpan<byte> pixels, int w, int h)
    {
        int x0 = w, y0 = h, x1 = 0, y1 = 0;
        for (int y = 0; y < h; y++)
        {
            var row = pixels.Slice(y * w * 4, w * 4);
            int a = 0, b = w - 1;
            while (a < w && row[a * 4 + 3] == 0) a++;
            if (a == w) continue;
            while (row[b * 4 + 3] == 0) b--;
            (x0, x1, y0, y1) = (Math.Min(x0, a), Math.Max(x1, b + 1), Math.Min(y0, y), y + 1);
        }
        return x1 == 0 ? (0, 0, 1, 1) : (Math.Max(0, x0 - 1), Math.Max(0, y0 - 1), Math.Min(w, x1 + 1), Math.Min(h, y1 + 1));
    }
}
