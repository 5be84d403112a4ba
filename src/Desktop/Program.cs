using System.Globalization;
using System.Reflection;
using Engine;
using Server;

NativeHeap.Start();
Assembly.Load("Game");   // its classes are found by name, from templates and scenes
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (CommandLine.Read(args, out var wishes) is { } answer)
{
    Notice.Show(answer, wishes.AsksHelp);
    return wishes.AsksHelp ? 0 : 2;
}
string package = Path.Combine(AppContext.BaseDirectory, "content");
if (wishes.Check) return ContentCheck.Run(package);
var options = new HostOptions
{
    Title = "Duskvane", DataFolder = wishes.DataFolder, PackageFolder = package, Step = wishes.Step, Width = wishes.Width, Height = wishes.Height,
};
Problem.WatchThreads();
try
{
    using var folder = wishes.NeedsServers ? DataFolderLock.Take(wishes.DataFolder, patience: 2000) : null;
    using var servers = wishes.NeedsServers ? new Servers(wishes, package) : null;
    var bundles = Task.Run(() =>   // runs while the window opens
    {
        if (!Assets.OpenFolder(Path.Combine(package, "Android"))) throw new InvalidDataException("a bundle is damaged");
        Assets.Prepare(Splash.Picture);
    });
    using var host = new WindowHost(options);
    bundles.Wait();
    using var live = new LiveContent();
    Start.Show(host, wishes, servers);
    int exitCode = host.Run();
    Problem.ThrowCrash();
    return exitCode;
}
catch (Exception e) when (Problem.Note(e))   // the filter runs before the window is closed, and the log with it
{
    Problem.Tell(e, wishes, options);
    return 1;
}
