/// <summary>Plays the shots of the gun on a result page, one with each call of <see cref="Play"/>.</summary>
public class BattleResultWeaponSound : Component
{
    public List<AudioClip?> m_Audios = [];

    /// <summary>The sound of the loser's portrait breaking. It's played with the first shot.</summary>
    public AudioClip? m_AvatarBrokeAudio;

    int m_SoundIndex;
    bool m_AvatarBroke;

    public void Reset()
    {
        m_AvatarBroke = false;
        m_SoundIndex = 0;
    }

    public void Play()
    {
        if (!m_AvatarBroke && m_AvatarBrokeAudio != null)
        {
            m_AvatarBroke = true;
            App.AudioPlayer.PlaySoundClip(m_AvatarBrokeAudio);
        }
        if (m_SoundIndex >= m_Audios.Count) m_SoundIndex = 0;
        else if (m_Audios[m_SoundIndex] is { } shot)
        {
            App.AudioPlayer.PlaySoundClip(shot);
            m_SoundIndex++;
        }
    }
}
