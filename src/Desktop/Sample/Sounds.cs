using Engine;

namespace Sample;

/// <summary>Plays all sounds from one source, which mixes them with each other and with the music.</summary>
static class Sounds
{
    static AudioSource? s_source;

    static AudioSource Source => s_source.OrNull() ?? (s_source = new SceneObject("Sound").AddComponent<AudioSource>());

    public static void Play(string name)
    {
        if (Assets.Load<AudioClip>($"Audio/Sound/{name}.ogg") is { } clip) Source.PlayOneShot(clip);
    }

    public static void Loop(string name)
    {
        Source.Clip = Assets.Load<AudioClip>($"Audio/Music/{name}.mp3");
        Source.Loop = true;
        Source.Play();
    }
}
