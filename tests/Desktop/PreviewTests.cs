using Engine;
using Xunit;

namespace DesktopTests;

public sealed class PreviewTests
{
    [Fact]
    public void EveryTemplateCanBeShownAlone()
    {
        System.Reflection.Assembly.Load("Game");   // has the classes that templates name
        string package = Path.Combine(AppContext.BaseDirectory, "content");
        string data = Directory.CreateTempSubdirectory("preview-").FullName;
        using var host = new HeadlessHost(new HostOptions { Width = 270, Height = 480, Silent = true, PackageFolder = package, DataFolder = data });
        Assets.OpenFolder(Path.Combine(package, "Android"));
        string shown = "";
        List<string> errors = [];
        Engine.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) errors.Add($"{shown}: {text.Split('\n')[0]}");
        };
        Scenes.Register("Nothing", () => null);
        foreach (string path in Assets.Paths.Where(path => path.EndsWith(".prefab", StringComparison.Ordinal)).ToArray())
        {
            shown = path[Assets.Root.Length..];
            if (shown.StartsWith(Preview.Scene, StringComparison.Ordinal)) continue;
            Assert.True(Preview.Show(shown, ""), shown);
            for (int i = 0; i < 40; i++) host.Step();
            Scenes.Load("Nothing");
            host.Step();
        }
        Directory.Delete(data, recursive: true);
        Assert.True(errors.Count == 0, string.Join("\n", errors.Distinct()));
    }
}
