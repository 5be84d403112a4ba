using Engine;
using Xunit;

namespace ConfigTests;

public sealed class ResourceTests : IDisposable
{
    const string Root = SmallPackage.Root;

    readonly GameRun _game = new();
    readonly Dictionary<string, string> _stored;

    public ResourceTests()
    {
        var package = new SmallPackage();
        package.Add("a.u", "one.json", "1");
        package.Add("b.u", "two.json", "2");
        package.Add("b.u", "box.prefab", "<Node name=\"box\"/>");
        package.Map("two.json", "a.u"); // a second entry for the file, which the game ignores
        package.Map("lost.json", "C.u");
        _stored = package.Write(Packaged(""), "1.0.0");
        Directory.CreateDirectory(_game.Host.WritableFolder);
        File.Copy(Packaged(_stored["ResMap.xml"]), Downloaded(_stored["ResMap.xml"]));
    }

    public void Dispose() => _game.Dispose();

    string Packaged(string name) => Path.Combine(_game.Host.PackageFolder, "Android", name);

    string Downloaded(string name) => Path.Combine(_game.Host.WritableFolder, name);

    static string? Text(string path) => App.GameResManager.GetRes<TextAsset>(Root + path)?.Text;

    void OpenAll()
    {
        App.GameResManager.ReleaseAllRes();
        App.GameResManager.Init(_stored, "Android");
        var progress = new List<(int, int)>();
        bool done = false;
        App.GameResManager.LoadAllResAsyncMultiThread((now, all) => progress.Add((now, all)), () => done = true);
        _game.Wait(() => done);
        Assert.Equal([(1, 4), (2, 4), (3, 4), (4, 4)], progress);
    }

    [Fact]
    public void FindsAssetsByTheirPath()
    {
        Assert.Null(Text("one.json")); // the launcher hasn't opened the bundles yet
        OpenAll();
        Assert.Equal(("1", "2"), (Text("one.json"), Text("two.json")));
        Assert.Null(App.GameResManager.GetRes<Sprite>(Root + "one.json"));
        _game.Errors.Clear();
        Assert.Null(Text("lost.json"));
        Assert.Null(App.GameResManager.GetInstGameObject(Root + "ONE.json"));
        Assert.Equal(2, _game.Errors.Count(line => line.Contains("can not get res, res name:")));
    }

    [Fact]
    public void PrefersWhatWasDownloadedAsLongAsItIsWhole()
    {
        var newer = new SmallPackage();
        newer.Add("a.u", "one.json", "new");
        var stored = newer.Write(_game.Host.WritableFolder, "1.0.1")["a.u"];
        _stored["a.u"] = stored;
        OpenAll();
        Assert.Equal("new", Text("one.json"));

        File.AppendAllText(Downloaded(stored), "!");
        File.Copy(Packaged(Directory.GetFiles(Packaged(""), "*.a.u")[0]), Packaged(stored));
        OpenAll();
        Assert.Equal("1", Text("one.json"));
    }

    [Fact]
    public void WithoutItsMapNothingIsFoundAndNothingBreaks()
    {
        File.WriteAllText(Downloaded(_stored["ResMap.xml"]), "<Files><File");
        OpenAll();
        Assert.Null(Text("one.json"));
    }

    [Fact]
    public void TwoWhoAskForABundleShareOneOpening()
    {
        App.GameResManager.Init(_stored, "Android");
        var got = new List<TextAsset?>();
        foreach (var path in new[] { "one.json", "one.json", "lost.json", "nowhere.json" })
            App.Instance.StartRoutine(App.GameResManager.GetResAsync<TextAsset>(Root + path, got.Add));
        _game.Wait(() => got.Count == 4);
        Assert.Equal(2, got.Count(asset => asset == null));
        Assert.Single(got.OfType<TextAsset>().Distinct());
    }

    [Fact]
    public void WaitingLoadsStartOneAFrame()
    {
        OpenAll();
        var frames = new List<int>();
        for (int i = 0; i < 3; i++)
            App.Instance.StartRoutine(App.GameResManager.GetResAsyncFrame<TextAsset>(Root + "one.json", _ => frames.Add(Time.Frame)));
        _game.Wait(() => frames.Count == 3);
        Assert.Equal(3, frames.Distinct().Count());
    }

    [Fact]
    public void ATreeCanBeginToLoadAndWaitLater()
    {
        OpenAll();
        var start = new BTActLoadGameobjectAsyncFrameStart([Root + "box.prefab", Root + "nowhere.prefab"]);
        var end = new BTActLoadGameobjectAsyncFrameEnd(start);
        Assert.Equal(NodeResultType.kSuccess, start.Execute([]));
        Assert.Equal(NodeResultType.kRunning, end.Execute([]));
        _game.Wait(() => end.Execute([]) == NodeResultType.kSuccess);
        Assert.Equal("box", App.NodePool.Create(Root + "box.prefab")!.Name);
        Assert.False(App.NodePool.HadRegister(Root + "nowhere.prefab"));
    }
}
