using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Plays a clip as endless music without gaps. It is first unpacked on another thread.</summary>
sealed unsafe class MusicStream : IDisposable
{
    /// <summary>The length of each of the two buffers, about 0.4 seconds.</summary>
    const int BufferFrames = 16384;

    /// <summary>The buffers are filled again after this many milliseconds.</summary>
    const int FillTime = 100;

    /// <summary>
    /// Makes music as loud as its file. raylib plays centred sound at only 0.6875 of its volume, and music doesn't need the headroom.
    /// </summary>
    const float Whole = 1 / (0.6875f * AudioDevice.Headroom);

    readonly Task<(nint Data, int Size)> _file;

    /// <summary>
    /// Fills the buffers, because frames can come too late for that: while a scene is loaded, or once a second while a Wayland desktop hides the window.
    /// </summary>
    readonly Timer _filler;

    /// <summary>Held while the buffers are filled, so that the music isn't unloaded then.</summary>
    readonly Lock _lock = new();
    Music? _music;
    bool _paused;

    /// <summary>Seconds from the track's beginning at which the music goes on with the next sound device.</summary>
    float _position;

    public MusicStream(AudioClip clip)
    {
        _file = Task.Run(clip.UnpackForStream);
        _filler = new(_ => Fill(), null, FillTime, FillTime);
    }

    public void Update(float volume, float pitch)
    {
        if (_music == null && !Begin()) return;
        Raylib.SetMusicVolume(_music!.Value, volume * Whole);
        Raylib.SetMusicPitch(_music.Value, pitch);
    }

    void Fill()
    {
        lock (_lock)
            if (_music is { } music && !_paused) Raylib.UpdateMusicStream(music);
    }

    bool Begin()
    {
        if (!_file.IsCompletedSuccessfully) return false;
        Raylib.SetAudioStreamBufferSizeDefault(BufferFrames);
        Music music;
        fixed (byte* kind = Encoding.ASCII.GetBytes(".wav\0"))
            music = Raylib.LoadMusicStreamFromMemory((sbyte*)kind, (byte*)_file.Result.Data, _file.Result.Size);
        music.Looping = true;
        Raylib.PlayMusicStream(music);
        if (_position > 0) Raylib.SeekMusicStream(music, _position);
        lock (_lock) _music = music;
        return true;
    }

    public void Pause(bool paused)
    {
        _paused = paused;
        if (_music is not { } music) return;
        if (paused) Raylib.PauseMusicStream(music);
        else Raylib.ResumeMusicStream(music);
    }

    /// <summary>Unloads the music from the sound device. It goes on from here at the next update.</summary>
    public void LetGo()
    {
        if (_music is not { } music) return;
        _position = Raylib.GetMusicTimePlayed(music);
        lock (_lock) _music = null;
        Raylib.UnloadMusicStream(music);
    }

    /// <summary>Frees the file's bytes after the music was unloaded, because raylib reads them until then.</summary>
    public void Dispose()
    {
        _filler.Dispose();
        LetGo();
        _file.ContinueWith(static done => NativeMemory.Free((void*)done.Result.Data), TaskContinuationOptions.OnlyOnRanToCompletion);
    }
}
