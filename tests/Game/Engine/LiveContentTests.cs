using System.Numerics;
using System.Text;
using Engine;
using Xunit;

namespace EngineTests;

/// <summary>Open pages change when a file of content/ is saved while the game runs.</summary>
public sealed class LiveContentTests : IDisposable
{
    const string Page = """
        <Object rect="center 400 300">
          <Object name="Window" rect="center 200 100" Image.Color="#FF0000"/>
          <Object name="Title" Label.Text="old" Label.Size="30"/>
          <Object name="Gone"/>
        </Object>
        """;

    readonly HeadlessHost _host = new();
    readonly string _folder = Directory.CreateTempSubdirectory("live").FullName;
    int _version;

    public void Dispose()
    {
        _host.Dispose();
        Bundle.UnloadAll(withObjects: true);
        Directory.Delete(_folder, recursive: true);
    }

    void Save(string page)
    {
        foreach (var old in Directory.GetFiles(_folder)) File.Delete(old);
        var bundle = new BundleWriter();
        bundle.Add($"{Assets.Root}Prefabs/Page.prefab", AssetKind.Data, Encoding.UTF8.GetBytes(page));
        bundle.Add($"{Assets.Root}Prefabs/Outer.prefab", AssetKind.Data,
            """<Object><Use template="Prefabs/Page" name="Inner"/></Object>"""u8.ToArray());
        File.WriteAllBytes(Path.Combine(_folder, $"{_version++}.prefabs.u"), bundle.ToFile());
    }

    SceneObject Open(string name) => Assets.Load<Template>($"Prefabs/{name}.prefab")!.Instantiate();

    [Fact]
    public void LivingCopiesTakeOverWhatChangedAndKeepTheRest()
    {
        Save(Page);
        Assets.OpenFolder(_folder);
        var page = Open("Page");
        var inner = Open("Outer").Transform.Find("Inner")!;
        var title = page.Transform.Find("Title")!.Object.GetComponent<Label>()!;
        title.Text = "set by code";
        page.Rect.AnchoredPosition = new(5, 5);

        Save(Page.Replace("#FF0000", "#00FF00").Replace("200 100", "250 100").Replace("Label.Size=\"30\"", "Label.Size=\"40\"")
            .Replace("name=\"Gone\"", "name=\"New\""));
        Bundle.Refresh(_folder);
        foreach (var root in new[] { page.Transform, inner })
        {
            var window = root.Find("Window")!.Object;
            Assert.Equal(new Color(0, 1, 0), window.GetComponent<Image>()!.Color);
            Assert.Equal(250, window.Rect.Width);
            Assert.Null(root.Find("Gone"));
            Assert.NotNull(root.Find("New"));
        }
        Assert.Equal(("set by code", 40), (title.Text, title.Size));
        Assert.Equal(new Vector2(5, 5), page.Rect.AnchoredPosition);
        Assert.Equal(40, Open("Page").Transform.Find("Title")!.Object.GetComponent<Label>()!.Size);

        Save("<Object><Broken");
        Bundle.Refresh(_folder);
        Assert.All([page.Transform, inner], root => Assert.NotNull(root.Find("New")));
        Save(Page);
        Bundle.Refresh(_folder);
        Assert.Equal(30, title.Size);
    }
}
