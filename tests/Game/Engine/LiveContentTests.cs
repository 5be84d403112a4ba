/*
 * Saves content as bundle files in a temporary folder, changes it and checks that objects already
 * in use follow. Each test saves a first version, opens the folder, creates something from it,
 * saves again and calls Bundle.Refresh, which is the moment the change arrives. Pages, skeleton
 * figures and frame effects are covered, including changes that can't be used and must leave the
 * living object as it was. The decoder for skeletons and the loaded bundles are shared by the
 * whole process, so Dispose puts the one back and unloads the others.
 */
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
    /// <summary>
    /// Field initializers run before the constructor body, so this holds the decoder that was set
    /// before the test put in its own.
    /// </summary>
    readonly Func<byte[], byte[]> _decoder = AssetReaders.SkeletonBytes;
    int _version;

    // The game encodes its figures. If it ran before these tests, it would decode theirs, too.
    public LiveContentTests() => AssetReaders.SkeletonBytes = bytes => bytes;

    public void Dispose()
    {
        AssetReaders.SkeletonBytes = _decoder;
        _host.Dispose();
        Bundle.UnloadAll(withObjects: true);
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Outer contains Page as a nested template, which lets a test check that a change also reaches
    /// copies inside other pages.
    /// </summary>
    void Save(string page) => Save(bundle =>
    {
        bundle.Add($"{Assets.Root}Prefabs/Page.prefab", AssetKind.Data, Encoding.UTF8.GetBytes(page));
        bundle.Add($"{Assets.Root}Prefabs/Outer.prefab", AssetKind.Data,
            """<Object><Use template="Prefabs/Page" name="Inner"/></Object>"""u8.ToArray());
    });

    void Save(Action<BundleWriter> files)
    {
        foreach (var old in Directory.GetFiles(_folder)) File.Delete(old);
        var bundle = new BundleWriter();
        files(bundle);
        // The folder holds one bundle at a time, and the rising number gives each save a new file
        // name: 0.prefabs.u, then 1.prefabs.u.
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

        // Two values change, one object disappears and another comes. The text of the title and
        // the rect of the root stay as they were in the file.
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
        // A value is taken over only if it differs between the two versions of the file. The text
        // is "old" in both, so the one set by code stays, while the size goes from 30 to 40.
        Assert.Equal(("set by code", 40), (title.Text, title.Size));
        Assert.Equal(new Vector2(5, 5), page.Rect.AnchoredPosition);
        Assert.Equal(40, Open("Page").Transform.Find("Title")!.Object.GetComponent<Label>()!.Size);

        // This page can't be parsed. The copies keep their last good state, and the next good
        // version is still taken over.
        Save("<Object><Broken");
        Bundle.Refresh(_folder);
        Assert.All([page.Transform, inner], root => Assert.NotNull(root.Find("New")));
        Save(Page);
        Bundle.Refresh(_folder);
        Assert.Equal(30, title.Size);
    }

    /// <summary>The file with the bones includes the one that has changed.</summary>
    [Fact]
    public void AFigureGoesOnWithTheChangedMovement()
    {
        void Save(double far, string bones = """{"name": "root"}, {"name": "hand", "parent": "root"}""") => this.Save(bundle =>
        {
            void Add(string name, string text) => bundle.Add($"{Assets.Root}Character/{name}.json", AssetKind.Data, Encoding.UTF8.GetBytes(text));
            Add("puppet", $$"""{"include": ["moves.json"], "bones": [{{bones}}], "slots": []}""");
            string keys = $$"""{"at": [[0, 0, 0], [1, {{far}}, 0, "line"]]}""";
            // The spaces between the closing braces are needed: in a raw string with two dollar
            // signs, a pair of braces ends an inserted value, and a longer run would not compile.
            Add("moves", $$"""{"animations": {"wave": {"length": 1, "loop": true, "bones": {"hand": {{keys}} } } } }""");
        });
        Save(10);
        Assets.OpenFolder(_folder);
        var player = new SkeletonPlayer(Assets.Load<SkeletonData>("Character/puppet.json")!);
        player.Play(0, "wave", true);
        float HandAfter(float seconds)
        {
            player.Advance(seconds);
            Assert.True(player.TryGetBone("hand", out var at));
            return at.Translation.X;
        }
        // The hand moves evenly from 0 to far within one second, so half a second gives 5 of 10.
        Assert.Equal(5, HandAfter(0.5f), 0.01f);

        Save(20);
        Bundle.Refresh(_folder);
        // The player keeps its time: 0.5 + 0.25 of the way to 20 is 15. Starting over would give
        // 5.
        Assert.Equal(15, HandAfter(0.25f), 0.01f);
        Save(30, """{"name": "root"}""");
        Bundle.Refresh(_folder);   // the movement needs a bone that the figure no longer has
        // The figure without the hand is refused, and the old movement goes on: 0.9 of 20 is 18,
        // where the new distance of 30 would give 27.
        Assert.Equal(18, HandAfter(0.15f), 0.01f);
    }

    [Fact]
    public void AnEffectGoesOnAsItsFileSays()
    {
        void Save(double length) => this.Save(bundle => bundle.Add($"{Assets.Root}FX/Try/effect.json", AssetKind.Data,
            Encoding.UTF8.GetBytes($$"""{"Flash": {"zero": "spot", "parts": [], "states": {"on": {"length": {{length}}, "moves": {} } } } }""")));
        Save(1);
        Assets.OpenFolder(_folder);
        var effect = new SceneObject("Effect").AddComponent<FrameEffect>();
        effect.Effect = "FX/Try/effect.json#Flash";
        effect.Play();
        Assert.Equal(1, effect.Length);
        Save(2);
        Bundle.Refresh(_folder);
        // The new length applies to the effect while it plays, without another call of Play.
        Assert.Equal((2, true), (effect.Length, effect.IsPlaying));
    }
}
