using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// The machine's sound output. It is opened on another thread while the game starts, because that takes a while. Without a sound device the game is
/// silent.
/// </summary>
static unsafe class AudioDevice
{
    /// <summary>The volume of everything. It leaves room for the loudest moments of a duel, when many sounds play together.</summary>
    public const float Headroom = 0.68f;

    static Task? s_opening;

    public static bool IsReady { get; private set; }

    public static void Open() => s_opening ??= Task.Run(() =>
    {
        QuietAlsa();
        Raylib.InitAudioDevice();
        bool ready = Raylib.IsAudioDeviceReady();
        if (ready) Raylib.SetMasterVolume(Headroom);
        Host.Post(() =>
        {
            IsReady = ready;
            if (!ready) Log.Info("no sound device: the game is silent");
        });
    });

    /// <summary>
    /// Waits a second at most. If the sound server has ended before the game, as when the user logs out, raylib would wait for it for ever.
    /// </summary>
    public static void Close()
    {
        if (s_opening == null) return;
        IsReady = false;
        var closing = s_opening.ContinueWith(static _ =>
        {
            AudioClip.LetAllGo();
            if (Raylib.IsAudioDeviceReady()) Raylib.CloseAudioDevice();
        }, TaskScheduler.Default);
        s_opening = null;
        closing.Wait(1000);
    }

    /// <summary>Called when the game is paused or goes on, because the music would play on during the pause.</summary>
    public static void Mute(bool mute)
    {
        if (IsReady) Raylib.SetMasterVolume(mute ? 0 : Headroom);
    }

    /// <summary>Turns off the messages of the sound library. On machines without a sound card it would fill the console with them.</summary>
    static void QuietAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint library)) return;
        if (NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
