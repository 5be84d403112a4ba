/// <summary>
/// Plays background music, one looping track at a time, and sound effects. Clips are named by their file, with or without folders in front.
/// </summary>
public partial class AudioPlayer : HashObject
{
    const string m_DefaultSoundChannel = "sound";
    const string m_SoundPath = Assets.Root + "Audio/Sound/{0}";
    const string m_MusicPath = Assets.Root + "Audio/Music/{0}";

    readonly SceneObject m_Audio;
    readonly Dictionary<string, AudioChannel> m_SoundChannels = [];
    AudioSource? m_BgmSource;

    /// <summary>The track that was asked for last, even while music is muted. Empty after the music was stopped.</summary>
    string m_WantMusic = "";

    /// <summary>The track that is loaded in the music source. Empty after the music was stopped.</summary>
    string m_LoadedMusic = "";

    public AudioPlayer()
    {
        m_Audio = new SceneObject("Audio", App.Instance.Transform);
        ReadSettings();
        if (!m_MusicMute) AddBgmSource();
    }

    /// <summary>True while a fight catches up with what the player has missed. No sound effects play then.</summary>
    public bool IsQuiet { get; set; }

    /// <summary>Plays a clip on the named channel, or on the default one when that doesn't exist.</summary>
    public void PlaySoundClip(AudioClip? clip, string channelName = "")
    {
        if (!m_SoundMute && !IsQuiet && clip.Alive()) Channel(channelName).PlayClip(clip);
    }

    public void PlaySound(string? clipName, string channelName = "")
    {
        if (m_SoundMute || IsQuiet || string.IsNullOrEmpty(clipName) || Time.RealNow - m_Begun.GetValueOrDefault(clipName, -1) < Together) return;
        m_Begun[clipName] = Time.RealNow;
        var channel = Channel(channelName);
        Load(m_SoundPath, NextTake(clipName), clip => channel.PlayClip(clip));
    }

    /// <summary>
    /// Returns the next recording of a sound. Frequent sounds have several (NAME_b and so on), and never play the same one twice in a row.
    /// </summary>
    string NextTake(string name)
    {
        if (!m_Takes.TryGetValue(name, out var takes))
        {
            string begin = Path.GetFileNameWithoutExtension(name), end = Path.GetExtension(name);
            m_Takes[name] = takes = [name, .. "bcde".Select(take => $"{begin}_{take}{end}")
                .TakeWhile(take => App.GameResManager.HasRes(string.Format(null, m_SoundPath, take)))];
        }
        if (takes.Count == 1) return name;
        string next = takes[Random.Shared.Next(1, takes.Count)];
        takes.Remove(next);
        takes.Insert(0, next);
        return next;
    }

    readonly Dictionary<string, List<string>> m_Takes = [];
    readonly Dictionary<string, float> m_Begun = [];

    /// <summary>A sound isn't repeated within this many seconds, because it would only be louder.</summary>
    const float Together = 0.04f;

    /// <summary>Plays a track in a loop. If another track or none is wanted by the time it is loaded, it isn't played.</summary>
    public void PlayMusic(string? name)
    {
        m_WantMusic = name ?? "";
        if (m_MusicMute || m_WantMusic.Length == 0) return;
        AddBgmSource().Stop();
        Load(m_MusicPath, m_WantMusic, clip =>
        {
            if (m_MusicMute || m_WantMusic != name || !m_BgmSource.Alive()) return;
            m_LoadedMusic = name;
            m_BgmSource.Clip = clip;
            m_BgmSource.Loop = true;
            m_BgmSource.Play();
        });
    }

    /// <summary>Plays the last track again from its beginning, unless it is playing.</summary>
    public void PlayMusic()
    {
        if (!m_MusicMute && m_BgmSource is { Clip: not null, IsPlaying: false }) m_BgmSource.Play();
    }

    public void StopMusic()
    {
        m_WantMusic = m_LoadedMusic = "";
        m_BgmSource?.Stop();
    }

    public void PauseMusic()
    {
        if (!m_MusicMute && m_BgmSource is { IsPlaying: true }) m_BgmSource.Pause();
    }

    public void ResumeMusic()
    {
        if (!m_MusicMute) m_BgmSource?.Resume();
    }

    public AudioChannel GetChannel(string name)
    {
        AddChannel(name);
        return m_SoundChannels[name];
    }

    public void AddChannel(string name)
    {
        if (m_SoundChannels.ContainsKey(name)) return;
        var channel = App.ObjectPool.Create<AudioChannel>(name, m_SoundVolume, m_Audio.AddComponent<AudioSource>());
        channel.IsMute = m_SoundMute;
        m_SoundChannels.Add(name, channel);
    }

    AudioChannel Channel(string name) => GetChannel(m_SoundChannels.ContainsKey(name) ? name : m_DefaultSoundChannel);

    AudioSource AddBgmSource()
    {
        if (m_BgmSource.Alive()) return m_BgmSource;
        m_BgmSource = m_Audio.AddComponent<AudioSource>();
        m_BgmSource.Volume = m_MusicVolume;
        return m_BgmSource;
    }

    /// <summary>Hands over the clip at once if its bundle is open, so that a press is heard in the same frame. Otherwise loads it first.</summary>
    static void Load(string folder, string name, Action<AudioClip> loaded)
    {
        string path = string.Format(null, folder, name[(name.LastIndexOf('/') + 1)..]);
        void Play(AudioClip? clip)
        {
            if (clip != null) loaded(clip);
        }
        if (App.GameResManager.IsAtHand(path)) Play(App.GameResManager.GetRes<AudioClip>(path));
        else if (!App.GameResManager.HasRes(path)) Play(Assets.Load<AudioClip>(path));   // the launcher plays sounds before the resources are known
        else App.Instance.StartRoutine(App.GameResManager.GetResAsync<AudioClip>(path, Play));
    }

    public override void Recycle()
    {
        base.Recycle();
        m_WantMusic = "";
        SceneObject.DestroyNow(m_Audio);
    }
}
