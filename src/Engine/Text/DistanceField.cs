using System.Buffers;
using System.Numerics;

namespace Engine;

/// <summary>
/// Turns the picture of a letter into a distance field, whose pixels say how far they are from the letter's edge. 128 is the edge, more is inside.
/// The picture is finer than the field, because errors of a fifth of a pixel make large letters wavy. Any thread may call this.
/// </summary>
static class DistanceField
{
    /// <summary>The largest distance that the field can store, in pixels.</summary>
    public const int Reach = 12;

    /// <summary>
    /// Pixels around the letter. The outermost are always empty. Otherwise a thick outline would show as a thin line beside the neighbouring letter
    /// in the atlas.
    /// </summary>
    public const int Margin = Reach + 1;

    /// <summary>Pixels of the letter's picture along one pixel of the field. The number is odd, so that one of them lies in the middle.</summary>
    public const int Fineness = 3;

    const int FineReach = Reach * Fineness;

    public static int SizeOf(int covered) => (covered + Fineness - 1) / Fineness + 2 * Margin;

    public static byte[] FromCoverage(ReadOnlySpan<byte> coverage, int coveredWidth, int coveredHeight)
    {
        int width = SizeOf(coveredWidth), height = SizeOf(coveredHeight), fineWidth = width * Fineness, fineHeight = height * Fineness;
        const float far = (FineReach + 1) * (FineReach + 1);
        float[] outside = ArrayPool<float>.Shared.Rent(fineWidth * fineHeight), inside = ArrayPool<float>.Shared.Rent(fineWidth * fineHeight);
        Array.Fill(outside, far);
        Array.Clear(inside);
        for (int y = 0; y < coveredHeight; y++)
            for (int x = 0; x < coveredWidth; x++)
            {
                float covered = coverage[y * coveredWidth + x] / 255f, edge = covered - 0.5f;
                int at = (y + Margin * Fineness) * fineWidth + x + Margin * Fineness;
                outside[at] = covered <= 0 ? far : edge < 0 ? edge * edge : 0;
                inside[at] = covered >= 1 ? far : edge > 0 ? edge * edge : 0;
            }
        var field = new byte[width * height];
        Span<float> column = new float[fineWidth], toLetter = new float[fineWidth], toOutside = new float[fineWidth];
        for (int y = 0; y < height; y++)
        {
            Nearest(outside, y * Fineness + Fineness / 2, fineHeight, column, toLetter);
            Nearest(inside, y * Fineness + Fineness / 2, fineHeight, column, toOutside);
            for (int x = 0; x < width; x++)
            {
                int middle = x * Fineness + Fineness / 2;
                float distance = MathF.Sqrt(toOutside[middle]) - MathF.Sqrt(toLetter[middle]);
                field[y * width + x] = (byte)Math.Clamp(128.5f + distance * (127f / FineReach), 0, 255);
            }
        }
        ArrayPool<float>.Shared.Return(outside);
        ArrayPool<float>.Shared.Return(inside);
        return field;
    }

    /// <summary>
    /// Computes for each pixel of a row the squared distance to the nearest pixel that is 0: first down the columns, then along the row.
    /// </summary>
    static void Nearest(ReadOnlySpan<float> field, int row, int height, Span<float> column, Span<float> nearest)
    {
        int width = column.Length;
        column.Fill(float.MaxValue);
        for (int y = Math.Max(0, row - FineReach); y <= Math.Min(height - 1, row + FineReach); y++)
            TakeNearer(column, field.Slice(y * width, width), (y - row) * (y - row));
        column.CopyTo(nearest);
        for (int k = 1; k <= FineReach && k < width; k++)
        {
            TakeNearer(nearest[k..], column[..^k], k * k);
            TakeNearer(nearest[..^k], column[k..], k * k);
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
