using Raylib_cs;

namespace Engine;

/// <summary>
/// This part unpacks clips only when they are needed, because one second takes 0.4 MB. A clip is unpacked on another thread when it is first wanted.
/// It is freed when the player goes to a place where he didn't hear it last time.
/// </summary>
public sealed unsafe partial class AudioClip
{
    /// <summary>How often one clip can play at the same time. After that its voices begin anew, one after the other.</summary>
    const int Voices = 8;

    static readonly List<AudioClip> s_unpacked = [];
    static readonly Dictionary<string, AudioClip[]> s_heardAt = [];
    static string s_place = "";
    static float s_arrived;
    static Task s_unpacking = Task.CompletedTask;

    readonly List<Sound> _voices = [];
    Task<Sound>? _first;
    float _begun = -1, _ends = -1;
    int _next;

    /// <summary>Whether the clip is unpacked, so that it can be played at once.</summary>
    internal bool IsAtHand => _first is { IsCompleted: true };

    /// <summary>Unpacks the clip on another thread. Clips are unpacked one after the other, so that no frame has to wait.</summary>
    public void UnpackAhead()
    {
        if (_first != null || !AudioDevice.IsReady) return;
        s_unpacked.Add(this);
        s_unpacking = _first = s_unpacking.ContinueWith(_ => AudioDevice.IsReady ? Load() : default, TaskScheduler.Default);
    }

    Sound Load()
    {
        var wave = Unpack();
        var voice = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
        return voice;
    }

    /// <summary>Returns a free voice. If all are playing, takes the next one in turn.</summary>
    /// <param name="ends">The clip stays unpacked until this time.</param>
    internal Sound NextVoice(float ends)
    {
        UnpackAhead();
        (_begun, _ends) = (Time.RealNow, Math.Max(_ends, ends));
        if (_voices.Count == 0) _voices.Add(_first!.Result);
        foreach (var voice in _voices)
            if (!Raylib.IsSoundPlaying(voice)) return voice;
        if (_voices.Count < Voices)
        {
            _voices.Add(Raylib.LoadSoundAlias(_voices[0]));
            return _voices[^1];
        }
        return _voices[_next++ % Voices];
    }

    /// <summary>Unpacks the clips that the player heard at this place last time, and frees all others that have ended.</summary>
    internal static void GoTo(string place)
    {
        if (place == s_place) return;
        s_heardAt[s_place] = [.. s_unpacked.Where(clip => clip._begun >= s_arrived)];
        (s_place, s_arrived) = (place, Time.RealNow);
        var expected = s_heardAt.GetValueOrDefault(place, []);
        foreach (var clip in s_unpacked.Except(expected).ToArray())
            if (clip.IsAtHand && clip._ends < Time.RealNow) clip.LetGo();
        foreach (var clip in expected)
            if (clip.Alive()) clip.UnpackAhead();
    }

    void LetGo()
    {
        foreach (var other in _voices.Skip(1)) Raylib.UnloadSoundAlias(other);
        Raylib.UnloadSound(_first!.Result);
        _voices.Clear();
        _first = null;
        s_unpacked.Remove(this);
    }

    /// <summary>Called before the sound device closes. Clips that still wait to be unpacked are skipped.</summary>
    internal static void LetAllGo()
    {
        s_unpacking.Wait();
        foreach (var clip in s_unpacked.ToArray()) clip.LetGo();
        s_heardAt.Clear();
    }
}
