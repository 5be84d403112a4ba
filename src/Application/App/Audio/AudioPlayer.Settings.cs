using QoCore.Dc;

/// <summary>The volumes, and whether music and sounds are muted. Stored on the device.</summary>
public partial class AudioPlayer
{
    // The names under which the values are stored. They only look like secrets.
    const string m_MusicVolStr = "MusItqFAl@KRxIQdODH";
    const string m_MusicMuteStr = "Mus&reQ2Zt3MBU@mt3F";
    const string m_SoundVolStr = "SouKjgQhifLI@LS%BYP";
    const string m_SoundMuteStr = "Sou%#n89fPI#172!HGf";

    float m_MusicVolume, m_SoundVolume;
    bool m_MusicMute, m_SoundMute;

    public float MusicVolume => m_MusicVolume;
    public bool MusicMute => m_MusicMute;
    public float SoundVolume => m_SoundVolume;
    public bool SoundMute => m_SoundMute;

    void ReadSettings()
    {
        SetMusicVolume(UserStorage.GetFloat(m_MusicVolStr, 1, device: true));
        m_MusicMute = UserStorage.GetBool(m_MusicMuteStr, false, device: true);
        SetSoundVolume(UserStorage.GetFloat(m_SoundVolStr, 1, device: true));
        m_SoundMute = UserStorage.GetBool(m_SoundMuteStr, false, device: true);
    }

    public void SetMusicVolume(float value)
    {
        if (m_MusicVolume == value) return;
        UserStorage.SetFloat(m_MusicVolStr, m_MusicVolume = value, device: true);
        if (m_BgmSource.Alive()) m_BgmSource.Volume = value;
    }

    public void SetSoundVolume(float value)
    {
        if (m_SoundVolume == value) return;
        UserStorage.SetFloat(m_SoundVolStr, m_SoundVolume = value, device: true);
        foreach (var channel in m_SoundChannels.Values) channel.Volume = value;
    }

    /// <summary>When music is switched on again, the track that was asked for last plays.</summary>
    public void SetMusicMute(bool mute)
    {
        if (m_MusicMute == mute) return;
        UserStorage.SetBool(m_MusicMuteStr, m_MusicMute = mute, device: true);
        Report("set_music");
        if (mute) m_BgmSource?.Pause();
        else if (m_LoadedMusic == m_WantMusic) m_BgmSource?.Resume();
        else PlayMusic(m_WantMusic);
    }

    public void SetSoundMute(bool mute)
    {
        if (m_SoundMute == mute) return;
        UserStorage.SetBool(m_SoundMuteStr, m_SoundMute = mute, device: true);
        foreach (var channel in m_SoundChannels.Values) channel.IsMute = mute;
        Report("set_sound");
    }

    static void Report(string action)
    {
        App.DCModel.CreateDcData<SettingActionDCData>().action = action;
        App.DCModel.Send<SettingActionDCData>();
    }
}
