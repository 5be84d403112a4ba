using Engine;
using Xunit;

public sealed class AudioTests : IDisposable
{
    readonly GameRun _game = new();

    public AudioTests()
    {
        var package = new SmallPackage();
        foreach (string track in new[] { "lobby.mp3", "duel.mp3" }) package.Add("audio_music.u", "Audio/Music/" + track, Silence());
        string folder = Path.Combine(_game.Host.PackageFolder, "Android");
        var stored = package.Write(folder, "1.0.0");
        Directory.CreateDirectory(_game.Host.WritableFolder);
        File.Copy(Path.Combine(folder, stored["ResMap.xml"]), Path.Combine(_game.Host.WritableFolder, stored["ResMap.xml"]));
        App.GameResManager.Init(stored, "Android");
    }

    public void Dispose() => _game.Dispose();

    /// <summary>Returns a WAV file with one second of silence.</summary>
    static byte[] Silence()
    {
        const int Rate = 8000;
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(36 + Rate);
        writer.Write("WAVEfmt "u8);
        foreach (int value in new[] { 16, 1 | 1 << 16, Rate, Rate, 1 | 8 << 16 }) writer.Write(value);
        writer.Write("data"u8);
        writer.Write(Rate);
        writer.Write(Enumerable.Repeat((byte)128, Rate).ToArray());
        return file.ToArray();
    }

    static string Playing => App.Instance.GetComponentsInChildren<AudioSource>().Find(source => source.IsPlaying)?.Clip!.Name ?? "";

    [Fact]
    public void MusicFollowsThePlaceAlsoWhileItIsMuted()
    {
        var audio = App.AudioPlayer;
        audio.PlayMusic("lobby.mp3");
        audio.PlayMusic("duel.mp3"); // the lobby's track arrives when it isn't wanted any more
        _game.Wait(() => Playing == "duel.mp3");

        audio.SetMusicMute(true);
        Assert.Equal("", Playing);
        audio.SetMusicMute(false);
        Assert.Equal("duel.mp3", Playing);

        audio.SetMusicMute(true);
        audio.StopMusic();
        audio.PlayMusic("duel.mp3"); // the next duel begins while music is muted
        audio.SetMusicMute(false);
        _game.Wait(() => Playing == "duel.mp3");
        audio.StopMusic();
        Assert.Equal("", Playing);
    }
}
