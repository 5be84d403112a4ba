using Raylib_cs;

namespace Engine;

/// <summary>
/// The machine's sound output. It is opened and closed on other threads, because both can take long. While there is no sound device, the game is silent.
/// </summary>
static unsafe class AudioDevice
{
    /// <summary>The volume of everything. It leaves room for the loudest moments of a duel, when many sounds play together.</summary>
    public const float Headroom = 0.68f;

    /// <summary>After this many milliseconds without sound the device is opened again. Each vain attempt doubles the time.</summary>
    const int FirstWait = 3000;

    /// <summary>
    /// Longer on Linux, because there each vain attempt leaves an open file behind. A game that is left open for days without a sound device must not
    /// run out of them.
    /// </summary>
    static readonly int s_longestWait = OperatingSystem.IsLinux() ? 300_000 : 6000;

    /// <summary>Opens or closes the device. Null in games without sound.</summary>
    static Task? s_work;

    /// <summary>A moment of silence, which plays again and again. If it doesn't end, the device takes no more sound.</summary>
    static Sound s_silence;

    static int s_wait;
    static long s_due;
    static bool s_muted;

    public static bool IsReady { get; private set; }

    public static void Open()
    {
        if (s_work != null) return;
        s_wait = FirstWait;
        s_work = Task.Run(OpenNative);
    }

    static void OpenNative()
    {
        LinuxSound.Prepare();
        Raylib.InitAudioDevice();
        s_due = Environment.TickCount64 + s_wait;
    }

    static void CloseNative()
    {
        if (!Raylib.IsAudioDeviceReady()) return;
        using var waker = LinuxSound.KeepAwake();
        Raylib.CloseAudioDevice();
    }

    /// <summary>
    /// Called once a frame. Opens the device again if it was lost, for example because the sound server was restarted. raylib doesn't report that.
    /// </summary>
    public static void Watch()
    {
        if (s_work is not { IsCompleted: true }) return;
        if (!IsReady && Raylib.IsAudioDeviceReady()) Begin();
        else if (IsReady && !Raylib.IsSoundPlaying(s_silence))
        {
            s_wait = FirstWait;
            PlaySilence();
        }
        else if (Environment.TickCount64 >= s_due) OpenAgain();
    }

    static void PlaySilence()
    {
        Raylib.PlaySound(s_silence);
        s_due = Environment.TickCount64 + s_wait;
    }

    static void Begin()
    {
        const int Rate = 8000, Length = Rate / 10;
        fixed (byte* silence = new byte[Length * sizeof(short)])
            s_silence = Raylib.LoadSoundFromWave(new() { SampleCount = Length, SampleRate = Rate, SampleSize = 16, Channels = 1, Data = silence });
        PlaySilence();
        IsReady = true;
        Mute(s_muted);
    }

    static void OpenAgain()
    {
        if (IsReady) Log.Info("the sound device takes no more sound");
        else if (s_wait == FirstWait) Log.Info("no sound device: the game is silent");
        LetAllGo();
        s_wait = Math.Min(s_wait * 2, s_longestWait);
        s_work = Task.Run(() =>
        {
            CloseNative();
            OpenNative();
        });
    }

    /// <summary>Frees everything that raylib has loaded for this device, because the next one may play at another rate.</summary>
    static void LetAllGo()
    {
        if (!IsReady) return;
        IsReady = false;
        AudioSource.LetAllGo();
        AudioClip.LetAllGo();
        Raylib.UnloadSound(s_silence);
    }

    /// <summary>Waits a second at most, because a sound server that hangs would keep the game from closing.</summary>
    public static void Close()
    {
        if (s_work == null) return;
        LetAllGo();
        var closing = s_work.ContinueWith(static _ => CloseNative(), TaskScheduler.Default);
        s_work = null;
        closing.Wait(1000);
    }

    /// <summary>Called when the game is paused or goes on, because the music would play on during the pause.</summary>
    public static void Mute(bool mute)
    {
        s_muted = mute;
        if (IsReady) Raylib.SetMasterVolume(mute ? 0 : Headroom);
    }
}
