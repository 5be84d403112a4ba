using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>A sound as the build has packed it (QOA or WAV). It must be unpacked before it can be heard.</summary>
public sealed unsafe partial class AudioClip : EngineObject
{
    readonly byte[] _bytes;

    internal AudioClip(string name, byte[] bytes)
    {
        Name = name;
        _bytes = bytes;
        Length = LengthOf(bytes);
    }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    string Kind => _bytes.AsSpan().StartsWith("qoaf"u8) ? ".qoa" : ".wav";

    static float LengthOf(ReadOnlySpan<byte> data)
    {
        if (data.Length > 44 && data.StartsWith("RIFF"u8)) return (data.Length - 44f) / BinaryPrimitives.ReadInt32LittleEndian(data[28..]);
        if (data.Length < 16 || !data.StartsWith("qoaf"u8)) throw new InvalidDataException("no sound file");
        return BinaryPrimitives.ReadUInt32BigEndian(data[4..]) / (float)(BinaryPrimitives.ReadUInt32BigEndian(data[8..]) & 0xFFFFFF);
    }

    Wave Unpack()
    {
        fixed (byte* data = _bytes)
        fixed (byte* kind = System.Text.Encoding.ASCII.GetBytes(Kind + "\0"))
            return Raylib.LoadWaveFromMemory((sbyte*)kind, data, _bytes.Length);
    }

    /// <summary>
    /// Returns a WAV file in native memory, which never moves. raylib reads it while it plays, and would crash if it streamed QOA. Can be called from
    /// any thread.
    /// </summary>
    internal (nint Data, int Size) UnpackForStream()
    {
        var wave = Unpack();
        int bytesPerFrame = (int)(wave.Channels * wave.SampleSize / 8), size = (int)wave.SampleCount * bytesPerFrame;
        byte* file = (byte*)NativeMemory.Alloc((nuint)size + 44);
        var head = new Span<byte>(file, 44);
        "RIFF"u8.CopyTo(head);
        BinaryPrimitives.WriteInt32LittleEndian(head[4..], size + 36);
        "WAVEfmt "u8.CopyTo(head[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(head[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(head[22..], (short)wave.Channels);
        BinaryPrimitives.WriteInt32LittleEndian(head[24..], (int)wave.SampleRate);
        BinaryPrimitives.WriteInt32LittleEndian(head[28..], (int)wave.SampleRate * bytesPerFrame);
        BinaryPrimitives.WriteInt16LittleEndian(head[32..], (short)bytesPerFrame);
        BinaryPrimitives.WriteInt16LittleEndian(head[34..], (short)wave.SampleSize);
        "data"u8.CopyTo(head[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[40..], size);
        new ReadOnlySpan<byte>(wave.Data, size).CopyTo(new Span<byte>(file + 44, size));
        Raylib.UnloadWave(wave);
        return ((nint)file, size + 44);
    }
}
