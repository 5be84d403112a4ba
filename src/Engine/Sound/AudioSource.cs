using Raylib_cs;

namespace Engine;

/// <summary>Plays one looping or long clip, and any number of short ones over it.</summary>
public sealed partial class AudioSource : Component
{
    /// <summary>Of the short sounds that begin within this many seconds, each is softer than the one before.</summary>
    const float Moment = 0.05f;

    static readonly List<AudioSource> s_active = [];

    readonly List<(Sound Sound, float Volume, float End)> _shots = [];

    /// <summary>Clips that are still being unpacked. Each one starts when it is ready, some frames late.</summary>
    readonly List<(AudioClip Clip, float Volume)> _late = [];
    [Saved] float _volume = 1, _pitch = 1;
    [Saved] bool _mute;
    MusicStream? _stream;
    Sound? _voice;
    float _begun, _pausedAt = -1, _moment = -1;
    int _together;
    bool _on;

    public AudioClip? Clip;
    public bool Loop;

    /// <summary>From 0 to 1.</summary>
    public float Volume { get => _volume; set { _volume = Math.Clamp(value, 0, 1); Balance(); } }
    public float Pitch { get => _pitch; set { _pitch = Math.Clamp(value, 0.1f, 4); Balance(); } }

    /// <summary>Also silences what <see cref="PlayOneShot"/> has started.</summary>
    public bool Mute { get => _mute; set { _mute = value; Balance(); } }

    /// <summary>Computed from the clock, so that it is also right on machines without sound.</summary>
    public bool IsPlaying => _on && _pausedAt < 0 && (Loop || Clip != null && Time.RealNow - _begun < Clip.Length / _pitch);

    float Loudness => _mute ? 0 : _volume;

    public void Play()
    {
        Stop();
        if (Clip == null || !IsActiveAndEnabled) return;
        _on = true;
        _begun = Time.RealNow;
        if (Loop) _stream = new(Clip);
        else if (AudioDevice.IsReady) _voice = Begin(Clip, 1, float.MaxValue);   // stays unpacked for ever, because it may be paused for any time
    }

    public void Stop()
    {
        _on = false;
        _pausedAt = -1;
        _stream?.Dispose();
        _stream = null;
        if (_voice is { } voice) Raylib.StopSound(voice);
        _voice = null;
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        _pausedAt = Time.RealNow;
        _stream?.Pause(true);
        if (_voice is { } voice) Raylib.PauseSound(voice);
    }

    public void Resume()
    {
        if (!_on || _pausedAt < 0) return;
        _begun += Time.RealNow - _pausedAt;
        _pausedAt = -1;
        _stream?.Pause(false);
        if (_voice is { } voice) Raylib.ResumeSound(voice);
    }

    /// <summary>
    /// Plays a clip over everything else. If others began at the same moment, it is softer, because together they would be too loud.
    /// </summary>
    public void PlayOneShot(AudioClip clip, float volume = 1)
    {
        if (!AudioDevice.IsReady || !IsActiveAndEnabled) return;
        _shots.RemoveAll(s => s.End < Time.RealNow);
        if (Time.RealNow - _moment > Moment) (_moment, _together) = (Time.RealNow, 0);
        volume /= MathF.Sqrt(++_together);
        if (clip.IsAtHand) BeginShot(clip, volume);
        else
        {
            clip.UnpackAhead();
            _late.Add((clip, volume));
        }
    }

    void BeginShot(AudioClip clip, float volume)
    {
        float end = Time.RealNow + clip.Length / _pitch;
        _shots.Add((Begin(clip, volume, end), volume, end));
    }

    void BeginLate()
    {
        for (int i = _late.Count - 1; i >= 0; i--)
        {
            var (clip, volume) = _late[i];
            if (!clip.IsAtHand) continue;
            _late.RemoveAt(i);
            BeginShot(clip, volume);
        }
    }

    Sound Begin(AudioClip clip, float volume, float end)
    {
        var voice = clip.NextVoice(end);
        Raylib.SetSoundVolume(voice, Loudness * volume);
        Raylib.SetSoundPitch(voice, _pitch);
        Raylib.PlaySound(voice);
        return voice;
    }

    void Balance()
    {
        if (_voice is { } voice) Raylib.SetSoundVolume(voice, Loudness);
        foreach (var (sound, volume, end) in _shots)
            if (end > Time.RealNow) Raylib.SetSoundVolume(sound, Loudness * volume);
    }

    protected internal override void OnEnable() => s_active.Add(this);

    protected internal override void OnDisable()
    {
        s_active.Remove(this);
        _late.Clear();
        _shots.Clear();
        Stop();
    }

    /// <summary>Called when the sound device was lost. Music goes on when there is one again, other sounds are over.</summary>
    internal static void LetAllGo()
    {
        foreach (var source in s_active)
        {
            source._stream?.LetGo();
            source._voice = null;
            source._shots.Clear();
            source._late.Clear();
        }
    }

    /// <summary>Called once a frame.</summary>
    internal static void UpdateAll()
    {
        AudioDevice.Watch();
        if (!AudioDevice.IsReady) return;
        foreach (var source in s_active)
        {
            source._stream?.Update(source.Loudness, source._pitch);
            source.BeginLate();
        }
    }
}
