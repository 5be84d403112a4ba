using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>A sound as the build made it (QOA, or WAV). Unpacked when it is first played, or ahead of that.</summary>
public sealed unsafe partial class AudioClip : EngineObject
{
    /// <summary>So many of one sound can run at once; then the oldest begins anew.</summary>
    const int Voices = 8;

    static Task s_unpacking = Task.CompletedTask;

    readonly byte[] _bytes;
    readonly Lazy<Sound> _first;
    readonly List<Sound> _voices = [];
    int _next;

    internal AudioClip(string name, byte[] bytes)
    {
        Name = name;
        _bytes = bytes;
        Length = LengthOf(bytes);
        _first = new(() =>
        {
            var wave = Unpack();
            var voice = Raylib.LoadSoundFromWave(wave);
            Raylib.UnloadWave(wave);
            return voice;
        });
    }

    /// <summary>Nobody can play it any more; the library's memory is not the collector's.</summary>
    ~AudioClip()
    {
        if (!_first.IsValueCreated) return;
        var (first, others) = (_first.Value, _voices.Skip(1).ToArray());
        Host.Post(() =>
        {
            if (!AudioDevice.IsReady) return;
            foreach (var voice in others) Raylib.UnloadSoundAlias(voice);
            Raylib.UnloadSound(first);
        });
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

    /// <summary>On another thread, one clip after the other, so that no frame waits for it later.</summary>
    public void UnpackAhead() => s_unpacking = s_unpacking.ContinueWith(before =>
    {
        if (AudioDevice.IsReady) _ = _first.Value;
    }, TaskScheduler.Default);

    /// <summary>Before the device closes: what is still to be unpacked is left as it is.</summary>
    internal static void EndUnpacking() => s_unpacking.Wait();

    /// <summary>A voice that is free, or the one that began longest ago.</summary>
    internal Sound NextVoice()
    {
        if (_voices.Count == 0) _voices.Add(_first.Value);
        foreach (var voice in _voices)
            if (!Raylib.IsSoundPlaying(voice)) return voice;
        if (_voices.Count < Voices)
        {
            _voices.Add(Raylib.LoadSoundAlias(_voices[0]));
            return _voices[^1];
        }
        return _voices[_next++ % Voices];
    }

    /// <summary>A WAV file in memory that never moves: raylib reads it while it plays, and crashes over streamed QOA. Any thread.</summary>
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
