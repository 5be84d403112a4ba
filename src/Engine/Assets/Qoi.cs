using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The lossless picture format of the pages ("quite OK image"): unpacked five times faster than PNG.</summary>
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

    public static byte[] Decode(ReadOnlySpan<byte> file, out int width, out int height)
    {
        if (file.Length < HeadLength + s_end.Length || !file.StartsWith("qoif"u8)) throw new InvalidDataException("no picture");
        width = BinaryPrimitives.ReadInt32BigEndian(file[4..]);
        height = BinaryPrimitives.ReadInt32BigEndian(file[8..]);
        if (width is < 1 or > 16384 || height is < 1 or > 16384) throw new InvalidDataException($"a picture of {width} x {height}");
        var pixels = new byte[width * height * 4];
        Unpack(file[HeadLength..^s_end.Length], pixels);
        return pixels;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Unpack(ReadOnlySpan<byte> s, Span<byte> rgba)
    {
        var o = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(rgba);
        Span<uint> seen = stackalloc uint[64];
        int at = 0, i = 0;
        uint r = 0, g = 0, b = 0, a = 255;
        while (i < o.Length)
        {
            if (at >= s.Length) throw new InvalidDataException("a picture that ends too early");
            byte op = s[at++];
            if (op >= 0xC0 && op < 0xFE)
            {
                int run = Math.Min((op & 63) + 1, o.Length - i);
                o.Slice(i, run).Fill(r | g << 8 | b << 16 | a << 24);
                i += run;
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
            uint now = r | g << 8 | b << 16 | a << 24;
            seen[(int)(r * 3 + g * 5 + b * 7 + a * 11 & 63)] = now;
            o[i++] = now;
        }
    }

    /// <summary>Half the width and height, in place, each pixel the mean of four.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static unsafe void Halve(byte[] pixels, int width, int height)
    {
        const uint Mask = 0xFF00FF, Round = 0x20002;
        fixed (byte* start = pixels)
        {
            uint* to = (uint*)start;
            for (int y = 0; y + 1 < height; y += 2)
                for (uint* a = (uint*)start + (long)y * width, b = a + width, end = a + (width & ~1); a < end; a += 2, b += 2)
                    *to++ = ((a[0] & Mask) + (a[1] & Mask) + (b[0] & Mask) + (b[1] & Mask) + Round >> 2 & Mask)
                        | ((a[0] >> 8 & Mask) + (a[1] >> 8 & Mask) + (b[0] >> 8 & Mask) + (b[1] >> 8 & Mask) + Round >> 2 & Mask) << 8;
        }
    }
}
