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
try
{
    using var folder = wishes.NeedsServers ? DataFolderLock.Take(wishes.DataFolder) : null;
    using var servers = wishes.NeedsServers ? new Servers(wishes, package) : null;
    var bundles = Task.Run(() =>   // runs while the window opens
    {
        Assets.OpenFolder(Path.Combine(package, "Android"));
        Assets.Prepare(Splash.Picture);
    });
    using var host = new WindowHost(new HostOptions
    {
        Title = "Duskvane", DataFolder = wishes.DataFolder, PackageFolder = package, Step = wishes.Step, Width = wishes.Width, Height = wishes.Height,
    });
    bundles.Wait();
    using var live = new LiveContent();
    if (Start.Show(host, wishes, servers) is not { } problem) return host.Run();
    Notice.Show(problem);
    return 1;
}
catch (Exception e) when (e is NoWindowException or FolderInUseException)
{
    Notice.Show(e.Message);
    return 1;
}
