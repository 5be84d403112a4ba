using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Knows which blocks of a texture aren't empty. Only these are drawn, because transparent pixels take as much time as others, and pictures as large
/// as the screen are often mostly transparent.
/// </summary>
sealed class FilledBlocks
{
    const int Side = 32;

    /// <summary>Pictures with fewer pixels are drawn as a whole.</summary>
    const float WorthIt = 200 * 200;

    /// <summary>A picture is drawn in pieces only if they have less than this share of its pixels.</summary>
    const float MostWorthIt = 0.75f;

    readonly int _width, _height, _columns;
    readonly bool[] _filled;
    readonly Dictionary<Vector4, Vector4[]?> _pieces = [];

    public FilledBlocks(ReadOnlySpan<byte> pixels, int width, int height)
    {
        (_width, _height, _columns) = (width, height, (width + Side - 1) / Side);
        int rows = (height + Side - 1) / Side;
        _filled = new bool[_columns * rows];
        var all = MemoryMarshal.Cast<byte, uint>(pixels);
        for (int y = 0; y < height; y++)
        {
            var line = all.Slice(y * width, width);
            int row = y / Side;
            for (int column = 0; column < _columns; column++)
            {
                // Includes the pixels right beside the block, because filtering blends them into its edge.
                int from = Math.Max(0, column * Side - 1), to = Math.Min(width, (column + 1) * Side + 1);
                if (!line[from..to].ContainsAnyExcept(0u)) continue;
                _filled[row * _columns + column] = true;
                if (y % Side == 0 && row > 0) _filled[(row - 1) * _columns + column] = true;
                if (y % Side == Side - 1 && row < rows - 1) _filled[(row + 1) * _columns + column] = true;
            }
        }
    }

    /// <summary>
    /// Returns pieces (texture coordinates) that cover everything filled in a picture. Null when drawing them would save too little time.
    /// </summary>
    public Vector4[]? PiecesOf(in Vector4 uv)
    {
        if (!_pieces.TryGetValue(uv, out var pieces)) _pieces[uv] = pieces = Cut(uv);
        return pieces;
    }

    Vector4[]? Cut(in Vector4 uv)
    {
        float area = (uv.Z - uv.X) * _width * (uv.W - uv.Y) * _height;
        if (uv.Z <= uv.X || uv.W <= uv.Y || area < WorthIt) return null;
        int left = (int)(uv.X * _width) / Side, right = Math.Min(_columns - 1, (int)(uv.Z * _width) / Side),
            top = (int)(uv.Y * _height) / Side, low = Math.Min(_filled.Length / _columns - 1, (int)(uv.W * _height) / Side);
        var open = (bool[])_filled.Clone();
        bool IsOpen(int row, int from, int to) => !open.AsSpan(row * _columns + from, to - from + 1).Contains(false);
        List<Vector4> pieces = [];
        float drawn = 0;
        for (int row = top; row <= low; row++)
            for (int column = left; column <= right; column++)
            {
                if (!open[row * _columns + column]) continue;
                int to = column, end = row;
                while (to < right && open[row * _columns + to + 1]) to++;
                while (end < low && IsOpen(end + 1, column, to)) end++;
                for (int y = row; y <= end; y++) open.AsSpan(y * _columns + column, to - column + 1).Clear();
                Vector4 piece =
                    new(MathF.Max(uv.X, column * Side / (float)_width), MathF.Max(uv.Y, row * Side / (float)_height),
                    MathF.Min(uv.Z, (to + 1) * Side / (float)_width), MathF.Min(uv.W, (end + 1) * Side / (float)_height));
                if (piece.Z <= piece.X || piece.W <= piece.Y) continue;
                drawn += (piece.Z - piece.X) * _width * (piece.W - piece.Y) * _height;
                pieces.Add(piece);
            }
        return drawn < area * MostWorthIt ? [.. pieces] : null;
    }

    /// <summary>
    /// Returns where a piece is drawn (x0, y0, x1, y1 with y up) when <paramref name="rect"/> shows the whole picture. Neighbouring pieces share
    /// their edges exactly.
    /// </summary>
    public static Vector4 Place(in Vector4 piece, in Vector4 rect, in Vector4 uv)
    {
        float wide = (rect.Z - rect.X) / (uv.Z - uv.X), high = (rect.W - rect.Y) / (uv.W - uv.Y);
        return new(rect.X + (piece.X - uv.X) * wide, rect.W - (piece.W - uv.Y) * high, rect.X + (piece.Z - uv.X) * wide,
            rect.W - (piece.Y - uv.Y) * high);
    }
}
