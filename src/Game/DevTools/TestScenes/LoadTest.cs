using System.Collections;
using Component = Engine.Component;

/// <summary>Tries ways to load assets over several frames: the queue, nodes of behaviour trees, and the sprite pool.</summary>
public sealed class LoadTest : Component
{
    public List<Image> m_Cells = [];
    public List<Label> m_Frames = [];
    public Label m_Said = null!;

    /// <summary>Assets to load: a picture for each cell, and a template for each tree node that makes objects.</summary>
    public List<string> m_Pictures = [], m_Templates = [];

    int m_Begun;
    bool m_IsOpen;

    /// <summary>Asks for all pictures in one frame. Each of them arrives in a frame of its own.</summary>
    public void LoadInQueue()
    {
        Begin("");
        foreach (var (i, path) in m_Pictures.Index())
            StartRoutine(App.GameResManager.GetInstSpriteAsyncFrame(Assets.Root + path, Vector2.Zero, sprite =>
            {
                Show(i, sprite);
                m_Frames[i].Text = FormattableString.Invariant($"{Time.Frame - m_Begun}");
            }));
    }

    /// <summary>Runs the loading tree nodes one after the other, and shows how many frames each of them takes.</summary>
    public IEnumerator RunLeaves()
    {
        List<string> pictures = [.. m_Pictures.Select(path => Assets.Root + path)], templates = [.. m_Templates.Select(path => Assets.Root + path)];
        var sprites = pictures.Select(path =>
        {
            var request = App.ObjectPool.Create<SpriteAsyncRes>();
            request.resName = path;
            return request;
        }).ToList();
        var start = new BTActLoadGameobjectAsyncFrameStart([templates[3]]);
        OpenPackage();
        Begin("");
        foreach (var leaf in (BTActionNode[])
        [
            new BTActLoadRes(pictures), new BTActLoadResAsync(pictures), new BTActLoadResAsyncFrame(pictures),
            new BTActLoadGameobject([templates[0]]), new BTActLoadGameobjectAsync([templates[1]]), new BTActLoadGameobjectAsyncFrame([templates[2]]),
            start, new BTActLoadGameobjectAsyncFrameEnd(start),
            new BTActLoadSpriteAsyncFrame(sprites), new BTActLoadGroupAbAsyncFrame(new GameMainResHelper().GetLaunLoadAssetBundleNames()),
        ])
        {
            m_Begun = Time.Frame;
            while (leaf.Execute([]) == NodeResultType.kRunning) yield return null;
            m_Said.Text += FormattableString.Invariant($"{leaf.GetType().Name}: {Time.Frame - m_Begun}\n");
        }
    }

    /// <summary>Shows the sprites that <see cref="RunLeaves"/> has put into the pool.</summary>
    public void ShowSpritePool()
    {
        Begin("from the pool");
        foreach (var (i, path) in m_Pictures.Index()) Show(i, App.SpritePool.GetSprite(Assets.Root + path));
    }

    public void ReleaseSpritePool() => App.SpritePool.Release();

    void Begin(string said)
    {
        m_Said.Text = said;
        m_Begun = Time.Frame;
        foreach (var cell in m_Cells) cell.Object.SetActive(false);
        foreach (var frame in m_Frames) frame.Text = "";
    }

    void Show(int cell, Sprite? sprite)
    {
        m_Cells[cell].Sprite = sprite;
        m_Cells[cell].Object.SetActive(sprite != null);
    }

    /// <summary>Tells the resource manager which bundles there are. In the game the launcher does that.</summary>
    void OpenPackage()
    {
        if (m_IsOpen) return;
        m_IsOpen = true;
        string folder = Path.Combine(Host.Current.PackageFolder, App.PlatformStr);
        var files = VersionFile.ReadMD5File(Directory.EnumerateFiles(folder, VersionFile.NameOf("*")).First());
        App.GameResManager.Init(VersionFile.BundleMap(files!), App.PlatformStr);
    }
}
