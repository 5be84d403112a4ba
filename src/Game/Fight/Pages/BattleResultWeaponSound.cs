/// <summary>The shots that a gun on a result page fires, one with each call.</summary>
public class BattleResultWeaponSound : Component
{
    public List<AudioClip?> m_Audios = [];

    /// <summary>Of the loser's picture breaking; with the first shot.</summary>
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
