using System.Globalization;
using Engine;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (CommandLine.Read(args, out var wishes) is { } complaint)
{
    Console.Error.WriteLine(complaint);
    return 2;
}
string package = Path.Combine(AppContext.BaseDirectory, "content");
if (wishes.Check) return ContentCheck.Run(package);
try
{
    using var servers = wishes.NeedsServers ? new Servers(wishes, package) : null;
    var bundles = Task.Run(() =>   // while the window opens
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
    Console.Error.WriteLine(problem);
    return 1;
}
catch (NoWindowException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
