using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Plays a clip as endless music without gaps. It is first unpacked on another thread.</summary>
sealed unsafe class MusicStream(AudioClip clip) : IDisposable
{
    /// <summary>
    /// The length of each of the two buffers, about 0.4 seconds. The main thread fills them, and it may need as long to load a scene.
    /// </summary>
    const int BufferFrames = 16384;

    /// <summary>
    /// Makes music as loud as its file. raylib plays centred sound at only 0.6875 of its volume, and music doesn't need the headroom.
    /// </summary>
    const float Whole = 1 / (0.6875f * AudioDevice.Headroom);

    readonly Task<(nint Data, int Size)> _file = Task.Run(clip.UnpackForStream);
    Music? _music;
    bool _paused;

    /// <summary>Seconds from the track's beginning at which the music goes on with the next sound device.</summary>
    float _position;

    public void Update(float volume, float pitch)
    {
        if (_music == null && !Begin()) return;
        Raylib.SetMusicVolume(_music!.Value, volume * Whole);
        Raylib.SetMusicPitch(_music.Value, pitch);
        if (!_paused) Raylib.UpdateMusicStream(_music.Value);
    }

    bool Begin()
    {
        if (!_file.IsCompletedSuccessfully) return false;
        Raylib.SetAudioStreamBufferSizeDefault(BufferFrames);
        fixed (byte* kind = Encoding.ASCII.GetBytes(".wav\0"))
        {
            var music = Raylib.LoadMusicStreamFromMemory((sbyte*)kind, (byte*)_file.Result.Data, _file.Result.Size);
            music.Looping = true;
            _music = music;
        }
        Raylib.PlayMusicStream(_music.Value);
        if (_position > 0) Raylib.SeekMusicStream(_music.Value, _position);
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
        Raylib.UnloadMusicStream(music);
        _music = null;
    }

    /// <summary>Frees the file's bytes after the music was unloaded, because raylib reads them until then.</summary>
    public void Dispose()
    {
        LetGo();
        _file.ContinueWith(static done => NativeMemory.Free((void*)done.Result.Data), TaskContinuationOptions.OnlyOnRanToCompletion);
    }
}
