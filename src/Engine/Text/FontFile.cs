using System.Buffers.Binary;

namespace Engine;

/// <summary>
/// Reads from a TrueType or OpenType file which letters it has, how wide they are, and how far they reach above and below the base line. Works
/// without a window too.
/// </summary>
sealed class FontFile
{
    readonly byte[] _data;
    readonly int _widths, _widthCount, _unitsPerEm, _map;

    public byte[] Data => _data;

    /// <summary>How far letters reach above the base line. All measures here are shares of the letter size.</summary>
    public float Ascent { get; }
    public float Descent { get; }

    public FontFile(byte[] data)
    {
        _data = data;
        if (U32(0) == 0x74746366) UseFirstOfCollection();
        _unitsPerEm = U16(Table("head") + 18);
        int lines = Table("hhea");
        Ascent = I16(lines + 4) / (float)_unitsPerEm;
        Descent = I16(lines + 6) / (float)_unitsPerEm;
        _widthCount = U16(lines + 34);
        _widths = Table("hmtx");
        _map = FindMap(Table("cmap"));
    }

    /// <summary>
    /// In a file with several fonts, raylib reads the first one only if its table directory stands at the start. So the directory is copied there.
    /// </summary>
    void UseFirstOfCollection()
    {
        int at = (int)U32(12);
        Array.Copy(_data, at, _data, 0, 12 + U16(at + 4) * 16);
    }

    /// <summary>Returns the number of the letter's glyph in the font, or 0 if the font lacks it.</summary>
    public int GlyphOf(int codepoint) => U16(_map) == 12 ? FromGroups(codepoint) : FromSegments(codepoint);

    public float Advance(int glyph) => U16(_widths + Math.Min(glyph, _widthCount - 1) * 4) / (float)_unitsPerEm;

    int FromGroups(int codepoint)
    {
        int low = 0, high = (int)U32(_map + 12) - 1;
        while (low <= high)
        {
            int middle = (low + high) / 2, at = _map + 16 + middle * 12;
            if (codepoint < U32(at)) high = middle - 1;
            else if (codepoint > U32(at + 4)) low = middle + 1;
            else return (int)(U32(at + 8) + codepoint - U32(at));
        }
        return 0;
    }

    int FromSegments(int codepoint)
    {
        if (codepoint > 0xFFFF) return 0;
        int count = U16(_map + 6) / 2, ends = _map + 14, starts = ends + count * 2 + 2, deltas = starts + count * 2, offsets = deltas + count * 2;
        for (int i = 0; i < count; i++)
        {
            if (codepoint > U16(ends + i * 2)) continue;
            if (codepoint < U16(starts + i * 2)) return 0;
            int offset = U16(offsets + i * 2);
            int glyph = offset == 0 ? codepoint : U16(offsets + i * 2 + offset + (codepoint - U16(starts + i * 2)) * 2);
            return glyph == 0 ? 0 : glyph + U16(deltas + i * 2) & 0xFFFF;
        }
        return 0;
    }

    int FindMap(int table)
    {
        int found = 0;
        for (int i = 0; i < U16(table + 2); i++)
        {
            int at = table + (int)U32(table + 4 + i * 8 + 4), format = U16(at);
            if (format == 12 || format == 4 && found == 0) found = at;
        }
        return found != 0 ? found : throw new InvalidDataException("the font maps no Unicode letters");
    }

    int Table(string name)
    {
        for (int i = 0; i < U16(4); i++)
        {
            int at = 12 + i * 16;
            if (_data[at] == name[0] && _data[at + 1] == name[1] && _data[at + 2] == name[2] && _data[at + 3] == name[3]) return (int)U32(at + 8);
        }
        throw new InvalidDataException($"the font has no table {name}");
    }

    int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(_data.AsSpan(at));
    int I16(int at) => BinaryPrimitives.ReadInt16BigEndian(_data.AsSpan(at));
    uint U32(int at) => BinaryPrimitives.ReadUInt32BigEndian(_data.AsSpan(at));
}
