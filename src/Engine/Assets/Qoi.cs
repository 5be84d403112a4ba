using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The lossless picture format of texture pages ("quite OK image"). It is unpacked five times faster than PNG.</summary>
public static class Qoi
{
    const int HeadLength = 14;
    static readonly byte[] s_end = [0, 0, 0, 0, 0, 0, 0, 1];

    public static byte[] Encode(ReadOnlySpan<byte> rgba, int width, int height)
    {
        var file = new byte[HeadLength + width * height * 5 + s_end.Length];
        "qoif"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(4), width);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(8), height);
        file[12] = 4;
        int at = HeadLength + Pack(rgba, file.AsSpan(HeadLength));
        s_end.CopyTo(file, at);
        return file[..(at + s_end.Length)];
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static int Pack(ReadOnlySpan<byte> rgba, Span<byte> o)
    {
        Span<uint> seen = stackalloc uint[64];
        int at = 0, run = 0;
        byte r = 0, g = 0, b = 0, a = 255;
        for (int i = 0; i < rgba.Length; i += 4)
        {
            byte nr = rgba[i], ng = rgba[i + 1], nb = rgba[i + 2], na = rgba[i + 3];
            if (nr == r && ng == g && nb == b && na == a)
            {
                if (++run < 62 && i + 4 < rgba.Length) continue;
                o[at++] = (byte)(0xC0 | run - 1);
                run = 0;
                continue;
            }
            if (run > 0)
            {
                o[at++] = (byte)(0xC0 | run - 1);
                run = 0;
            }
            uint pixel = (uint)(nr | ng << 8 | nb << 16 | na << 24);
            int hash = (nr * 3 + ng * 5 + nb * 7 + na * 11) & 63;
            if (seen[hash] == pixel) o[at++] = (byte)hash;
            else
            {
                seen[hash] = pixel;
                int dr = (sbyte)(nr - r), dg = (sbyte)(ng - g), db = (sbyte)(nb - b), drg = dr - dg, dbg = db - dg;
                if (na != a)
                {
                    o[at++] = 0xFF;
                    (o[at], o[at + 1], o[at + 2], o[at + 3]) = (nr, ng, nb, na);
                    at += 4;
                }
                else if (dr is >= -2 and <= 1 && dg is >= -2 and <= 1 && db is >= -2 and <= 1)
                    o[at++] = (byte)(0x40 | dr + 2 << 4 | dg + 2 << 2 | db + 2);
                else if (dg is >= -32 and <= 31 && drg is >= -8 and <= 7 && dbg is >= -8 and <= 7)
                {
                    o[at++] = (byte)(0x80 | dg + 32);
                    o[at++] = (byte)(drg + 8 << 4 | dbg + 8);
                }
                else
                {
                    o[at++] = 0xFE;
                    (o[at], o[at + 1], o[at + 2]) = (nr, ng, nb);
                    at += 3;
                }
            }
            (r, g, b, a) = (nr, ng, nb, na);
        }
        return at;
    }

    public static void Decode(ReadOnlySpan<byte> file, Span<byte> pixels) => Open(file, out _, out _).Fill(MemoryMarshal.Cast<byte, uint>(pixels));

    /// <summary>Unpacks at half the width and height, without the memory that the full size would need.</summary>
    public static void DecodeHalf(ReadOnlySpan<byte> file, Span<byte> pixels)
    {
        var unpacker = Open(file, out int width, out int height);
        var half = MemoryMarshal.Cast<byte, uint>(pixels);
        var rows = new uint[width * 2];
        for (int y = 0; y < height / 2; y++)
        {
            unpacker.Fill(rows);
            Halve(rows, width, 2, half.Slice(y * (width / 2), width / 2));
        }
    }

    public static (int Width, int Height) SizeOf(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeadLength + s_end.Length || !file.StartsWith("qoif"u8)) throw new InvalidDataException("no picture");
        int width = BinaryPrimitives.ReadInt32BigEndian(file[4..]), height = BinaryPrimitives.ReadInt32BigEndian(file[8..]);
        if (width is < 1 or > 16384 || height is < 1 or > 16384) throw new InvalidDataException($"a picture of {width} x {height}");
        return (width, height);
    }

    static Unpacker Open(ReadOnlySpan<byte> file, out int width, out int height)
    {
        (width, height) = SizeOf(file);
        return new(file[HeadLength..^s_end.Length]);
    }

    /// <summary>Unpacks the pixels in their order. Each call continues where the last one ended.</summary>
    ref struct Unpacker(ReadOnlySpan<byte> packed)
    {
        [InlineArray(64)]
        struct Colours
        {
            uint _first;
        }

        readonly ReadOnlySpan<byte> _packed = packed;
        Colours _seen;
        uint _last = 0xFF000000;
        int _at, _run;

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public void Fill(Span<uint> o)
        {
            var s = _packed;
            Span<uint> seen = _seen;
            int at = _at, i = Math.Min(_run, o.Length);
            o[..i].Fill(_last);
            _run -= i;
            uint r = _last & 255, g = _last >> 8 & 255, b = _last >> 16 & 255, a = _last >> 24;
            while (i < o.Length)
            {
                if (at >= s.Length) throw new InvalidDataException("a picture that ends too early");
                byte op = s[at++];
                if (op >= 0xC0 && op < 0xFE)
                {
                    int run = (op & 63) + 1, now = Math.Min(run, o.Length - i);
                    o.Slice(i, now).Fill(r | g << 8 | b << 16 | a << 24);
                    i += now;
                    _run = run - now;
                    continue;
                }
                if (op == 0xFE) (r, g, b, at) = (s[at], s[at + 1], s[at + 2], at + 3);
                else if (op == 0xFF) (r, g, b, a, at) = (s[at], s[at + 1], s[at + 2], s[at + 3], at + 4);
                else if (op < 0x40)
                {
                    uint pixel = seen[op];
                    (r, g, b, a) = (pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255, pixel >> 24);
                }
                else if (op < 0x80)
                    (r, g, b) = ((uint)(r + (op >> 4 & 3) - 2) & 255, (uint)(g + (op >> 2 & 3) - 2) & 255, (uint)(b + (op & 3) - 2) & 255);
                else
                {
                    int dg = (op & 63) - 32, more = s[at++];
                    (r, g, b) = ((uint)(r + dg - 8 + (more >> 4)) & 255, (uint)(g + dg) & 255, (uint)(b + dg - 8 + (more & 15)) & 255);
                }
                uint next = r | g << 8 | b << 16 | a << 24;
                seen[(int)(r * 3 + g * 5 + b * 7 + a * 11 & 63)] = next;
                o[i++] = next;
            }
            (_at, _last) = (at, r | g << 8 | b << 16 | a << 24);
        }
    }

    /// <summary>Halves the width and height. Each new pixel is the mean of four. A side that is only one pixel long stays so.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Halve(ReadOnlySpan<uint> from, int width, int height, Span<uint> to)
    {
        const uint Mask = 0xFF00FF, Round = 0x20002;
        int wide = Math.Max(width / 2, 1), high = Math.Max(height / 2, 1), beside = width > 1 ? 1 : 0;
        for (int y = 0; y < high; y++)
        {
            ReadOnlySpan<uint> a = from.Slice(2 * y * width, width), b = from.Slice(Math.Min(2 * y + 1, height - 1) * width, width);
            var row = to.Slice(y * wide, wide);
            for (int x = 0; x < row.Length; x++)
            {
                uint p = a[2 * x], q = a[2 * x + beside], r = b[2 * x], s = b[2 * x + beside];
                row[x] = ((p & Mask) + (q & Mask) + (r & Mask) + (s & Mask) + Round >> 2 & Mask)
                    | ((p >> 8 & Mask) + (q >> 8 & Mask) + (r >> 8 & Mask) + (s >> 8 & Mask) + Round >> 2 & Mask) << 8;
            }
        }
    }

    /// <summary>Returns the number of pixels of a picture together with its mipmaps, down to a single pixel.</summary>
    public static int LengthWithCopies(int width, int height)
    {
        int length = width * height;
        while (width > 1 || height > 1)
        {
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            length += width * height;
        }
        return length;
    }

    /// <summary>Writes the mipmaps into the same memory, after the picture's own pixels.</summary>
    public static void AddSmallerCopies(Span<byte> pixels, int width, int height)
    {
        var rest = MemoryMarshal.Cast<byte, uint>(pixels);
        while (width > 1 || height > 1)
        {
            var below = rest[(width * height)..];
            Halve(rest, width, height, below);
            rest = below;
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        }
    }
}
