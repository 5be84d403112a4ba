using System.Numerics;

namespace Engine;

/// <summary>Turns a letter's coverage into distances from its edge: 128 lies on the edge, more is inside. Any thread.</summary>
static class DistanceField
{
    /// <summary>How far the distances reach, in pixels; also the margin around the letter.</summary>
    public const int Reach = 8;

    public static byte[] FromCoverage(ReadOnlySpan<byte> coverage, int coveredWidth, int coveredHeight)
    {
        int width = coveredWidth + 2 * Reach, height = coveredHeight + 2 * Reach;
        const float far = (Reach + 1) * (Reach + 1);
        var outside = new float[width * height];
        var inside = new float[width * height];
        Array.Fill(outside, far);
        for (int y = 0; y < coveredHeight; y++)
            for (int x = 0; x < coveredWidth; x++)
            {
                float covered = coverage[y * coveredWidth + x] / 255f, edge = covered - 0.5f;
                int at = (y + Reach) * width + x + Reach;
                outside[at] = covered <= 0 ? far : edge < 0 ? edge * edge : 0;
                inside[at] = covered >= 1 ? far : edge > 0 ? edge * edge : 0;
            }
        var row = new float[width * height];
        Spread(outside, row, width, height);
        Spread(inside, row, width, height);
        var field = new byte[width * height];
        for (int i = 0; i < field.Length; i++)
            field[i] = (byte)Math.Clamp(128 + (MathF.Sqrt(inside[i]) - MathF.Sqrt(outside[i])) * (127f / Reach), 0, 255);
        return field;
    }

    /// <summary>Squared distances to the nearest zero: first down the columns, then along the rows, whole rows at a time.</summary>
    static void Spread(float[] field, float[] columns, int width, int height)
    {
        for (int y = 0; y < height; y++)
        {
            var to = columns.AsSpan(y * width, width);
            field.AsSpan(y * width, width).CopyTo(to);
            for (int other = Math.Max(0, y - Reach); other <= Math.Min(height - 1, y + Reach); other++)
                if (other != y) TakeNearer(to, field.AsSpan(other * width, width), (other - y) * (other - y));
        }
        for (int y = 0; y < height; y++)
        {
            var to = field.AsSpan(y * width, width);
            var from = columns.AsSpan(y * width, width);
            from.CopyTo(to);
            for (int k = 1; k <= Reach && k < width; k++)
            {
                TakeNearer(to[k..], from[..^k], k * k);
                TakeNearer(to[..^k], from[k..], k * k);
            }
        }
    }

    static void TakeNearer(Span<float> to, ReadOnlySpan<float> from, float farther)
    {
        int i = 0;
        var all = new Vector<float>(farther);
        for (; i <= to.Length - Vector<float>.Count; i += Vector<float>.Count)
            Vector.Min(new Vector<float>(to[i..]), new Vector<float>(from[i..]) + all).CopyTo(to[i..]);
        for (; i < to.Length; i++) to[i] = MathF.Min(to[i], from[i] + farther);
    }
}
