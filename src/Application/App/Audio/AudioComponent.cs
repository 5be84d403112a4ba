/// <summary>A sound that a template gives to an object: one clip, a list in random order, or a clip by name.</summary>
public class AudioComponent : Component
{
    public AudioClip? m_PlayedAudio;
    public List<AudioClip> m_PlayedAudios = [];
    public bool m_PlayRandom;
    public string m_AudioName = "";

    [NonSerialized] List<int> m_RandomIndexes = [];
    [NonSerialized] int m_LastRandomIndex;

    public AudioClip? PlayedAudio { get => m_PlayedAudio; set => m_PlayedAudio = value; }
    public bool PlayRandom { get => m_PlayRandom; set => m_PlayRandom = value; }
    public string AudioName { get => m_AudioName; set => m_AudioName = value; }

    public void SetPlay()
    {
        if (m_PlayedAudio != null) App.AudioPlayer.PlaySoundClip(m_PlayedAudio);
        else if (m_PlayRandom) PlayNext();
        else if (m_AudioName.Length > 0) App.AudioPlayer.PlaySound(m_AudioName);
    }

    /// <summary>Plays the next clip of the list. When all clips have played, the list is shuffled again.</summary>
    void PlayNext()
    {
        if (m_PlayedAudios.Count == 0) return;
        if (m_RandomIndexes.Count != m_PlayedAudios.Count || m_LastRandomIndex >= m_RandomIndexes.Count)
        {
            m_RandomIndexes = Enumerable.Range(0, m_PlayedAudios.Count).ToList();
            QORandom.ShuffleList(m_RandomIndexes);
            m_LastRandomIndex = 0;
        }
        App.AudioPlayer.PlaySoundClip(m_PlayedAudios[m_RandomIndexes[m_LastRandomIndex++]]);
    }
}

/// <summary>Plays when its button is clicked.</summary>
public class ButtonAudio : AudioComponent
{
    public ButtonAudio() => m_AudioName = "game_click.ogg";

    protected override void OnEnable() => this.Hear(Object.GetComponent<Button>()!.Click, SetPlay);
}

/// <summary>Plays when its slider is let go, so that the player hears the new volume.</summary>
public class SliderAudio : AudioComponent, IPointerUp
{
    public SliderAudio() => m_AudioName = "game_click.ogg";

    public void OnPointerUp(PointerEvent e) => SetPlay();
}

/// <summary>Plays when the player presses its toggle, but not when code switches it.</summary>
public class ToggleAudio : AudioComponent, IPointerClick
{
    public ToggleAudio() => m_AudioName = "game_toggle.ogg";

    public void OnPointerClick(PointerEvent e)
    {
        if (GetComponent<Toggle>() is { CanBeUsed: true }) SetPlay();
    }
}
