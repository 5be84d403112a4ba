namespace Engine;

public sealed partial class AudioClip : EngineObject
{
    public float Length => throw new NotImplementedException();
}

/// <summary>One voice for a looping or long clip, and any number of short ones over it. Silent without a device.</summary>
public sealed partial class AudioSource : Component
{
    public AudioClip? Clip;
    public bool Loop;

    public float Volume { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float Pitch { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Silences also what PlayOneShot has started.</summary>
    public bool Mute { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public bool IsPlaying => throw new NotImplementedException();
    public void Play() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Resume() => throw new NotImplementedException();

    /// <summary>Mixes over whatever runs.</summary>
    public void PlayOneShot(AudioClip clip, float volume = 1) => throw new NotImplementedException();
}
