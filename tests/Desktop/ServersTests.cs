using Engine;
using Xunit;

namespace DesktopTests;

public sealed class ServersTests
{
    /// <summary>A folder lies in the place of the file with the saved progress. Once it has gone, the player can go on without a restart.</summary>
    [Fact]
    public void TryAgainReallyTriesAgain()
    {
        System.Reflection.Assembly.Load("Game");   // has the classes that templates name
        string package = Path.Combine(AppContext.BaseDirectory, "content"), data = Directory.CreateTempSubdirectory("servers-").FullName;
        string obstacle = Path.Combine(data, "server", "server.db");
        Directory.CreateDirectory(obstacle);
        using (var servers = new Servers(new CommandLine { DataFolder = data }, package))
        using (var host = new HeadlessHost(new HostOptions { Width = 270, Height = 480, PackageFolder = package, DataFolder = data }))
        {
            void Wait(Func<bool> done) => Assert.True(host.StepUntil(() =>
            {
                Thread.Sleep(16);   // or the game's time would run ahead of the servers
                return done();
            }, 60));
            Assets.OpenFolder(Path.Combine(package, "Android"));
            App.GlobalData.UseServers(servers.GameUrl, servers.ContentUrl, servers.TakeNotice);
            Scenes.Load("Launcher");
            Wait(() => servers.TakeNotice().Contains(obstacle) && FakePointer.Find("BtnConfirm") != null);
            Directory.Delete(obstacle);
            Wait(() => servers.TakeNotice().Length == 0);
            FakePointer.Down("BtnConfirm");
            host.Step();
            FakePointer.Up();
            Wait(() => FakePointer.Find("BtnVisitor") != null);
        }
        Directory.Delete(data, recursive: true);
    }
}
