/// <summary>A named channel of sound effects with an audio source of its own. Pooled.</summary>
public class AudioChannel : HashObject
{
    string m_ChannelName = "";
    float m_Volume;
    bool m_IsMute;
    AudioSource m_AudioSource = null!;

    public string Name => m_ChannelName;

    public AudioSource AudioSource => m_AudioSource;

    public float Volume { get => m_Volume; set => m_AudioSource.Volume = m_Volume = value; }

    public bool IsMute { get => m_IsMute; set => m_AudioSource.Mute = m_IsMute = value; }

    void Init(string name, float volume, AudioSource audioSource)
    {
        m_AudioSource = audioSource;
        m_ChannelName = name;
        Volume = volume;
    }

    /// <summary>Plays a clip together with what the channel is already playing.</summary>
    public void PlayClip(AudioClip clip)
    {
        if (!m_IsMute) m_AudioSource.PlayOneShot(clip);
    }
}
