using System.Collections;
using System.Text;
using Component = Engine.Component;

/// <summary>Tries many small things, with a button for each. Game time runs slowly here, so that one can watch what happens.</summary>
public sealed partial class Test : Component
{
    const float SlowTime = 0.1f;

    /// <summary>How much of each table is logged, in letters or bytes.</summary>
    const int Shown = 40;

    public SceneObject m_Template = null!;
    public string m_TemplateKey = "helloWorld";
    public int m_Int;
    public float m_Float;

    SceneObject? m_Instance;
    int m_Presses;
    bool m_MusicWasOn;

    protected override void Start()
    {
        LogUtil.Instance?.Log("game.IOS".Contains(".IOS"), "game.IOS.xml".Contains(".IOS"));
        CanvasGroupTest();
        Time.Scale = SlowTime;
        LogUtil.Instance?.Log("b:", Encoding.ASCII.GetByteCount("hellowor"));
    }

    protected override void Update()
    {
        LogUtil.Instance?.Log("Time.time:", Time.Now);
        LogUtil.Instance?.Log("Time.deltaTime:", Time.Delta);
        LogUtil.Instance?.Log("Time.frameCount:", Time.Frame);
    }

    public void CanvasGroupTest() => GetComponent<CanvasGroup>()?.FadeTo(0.3f, 0.16f);

    public void PropertyTest()
    {
        try
        {
            var record = Activator.CreateInstance(typeof(TblCommon))!;
            foreach (var field in record.GetType().GetFields()) field.GetValue(record);
        }
        catch (Exception e) { LogUtil.Instance?.Warn("ex:", e.ToString()); }
    }

    public IEnumerator LoadGlocalConfig(Action? done = null)
    {
        string path = Path.Combine(Host.Current.PackageFolder, "Global", "GlobalConfig.json");
        LogUtil.Instance?.Log(path);
        yield return null;
        LogUtil.Instance?.Log(File.ReadAllText(path));
        done?.Invoke();
    }

    /// <summary>Logs the beginning of each table, as it's stored in the package and as the game reads it.</summary>
    public void EncyptConfigss()
    {
        foreach (var (name, _) in ConfigTables.Types)
        {
            string path = $"{Assets.Root}Config/{name}";
            var shipped = App.GameResManager.GetRes<TextAsset>(path + ".bytes");
            LogUtil.Instance?.Log(name, "text:", Convert.ToHexString([.. (shipped?.Bytes ?? []).Take(Shown)]));
            LogUtil.Instance?.Log(name, "text1:", StringUtil.TruncateString(App.GameConfigManager.GetConfigStr(path), Shown));
        }
    }

    /// <summary>Logs the files of the installed resources.</summary>
    public void Tests()
    {
        foreach (var (name, info) in VersionFile.ReadMD5File(VersionFile.PathOf(App.UpdateCheck.InstalledVersion)) ?? [])
            LogUtil.Instance?.Log("File:", name, "Md5:", info.Md5, "FileSize:", info.FileSize);
    }

    public void bbb()
    {
        LogUtil.Instance?.Log("hello world!");
        App.AudioPlayer.PlaySound("duel_clip_fill.mp3");
        bool resume = m_MusicWasOn;
        m_MusicWasOn = !m_MusicWasOn;
        if (resume) App.AudioPlayer.ResumeMusic();
        else App.AudioPlayer.StopMusic();
        Log.Info("a developer's build");
    }

    public void TextTest()
    {
        var font = Packaged.Load<FontAsset>(Packaged.TestFont);
        Log.Info("font:" + font?.Name);
        if (GetComponentInChildren<Label>() is { } text) text.Font = font;
    }

    public void TransformTest() => Log.Info("g:" + App.GameobjectFind.Find("Canvas/ButtonAssetBundle/TransformTest")?.Name);

    public void HashobjectTest()
    {
        if (new HashObjectTest().GetTransform() is not { } dummy) return;
        dummy.Transform.SetParent(Transform, false);
        dummy.Transform.Position = Vector3.Zero;
    }

    public void GameObjectTest()
    {
        switch (m_Presses++)
        {
            case 0: App.NodePool.Register(m_TemplateKey, m_Template); break;
            case 1: Take(new(1, 1, 1)); break;
            case 2 when m_Instance.Alive(): App.NodePool.Destroy(m_Instance); break;
            case 3: Take(new(2, 2, 1)); break;
        }
    }

    void Take(Vector3 at)
    {
        m_Instance = App.NodePool.Create(m_TemplateKey);
        if (m_Instance == null) return;
        m_Instance.Transform.SetParent(Transform, false);
        m_Instance.Transform.LocalPosition = at;
    }

    public void NumberNullTest()
    {
        LogUtil.Instance?.Log("a:", m_Int);
        LogUtil.Instance?.Log("a:", m_Float);
    }

    public void PropertyUtilTest()
    {
        var a = new A();
        Log.Info("ContainField a:" + PropertyUtil.ContainsField(a, "a"));
        Log.Info("ContainProperty AA:" + PropertyUtil.ContainsProperty(a, "AA"));
        Log.Info("ContainProperty testA:" + PropertyUtil.ContainsFunc(a, "testA"));
        Log.Info("ContainField b:" + PropertyUtil.ContainsField(a, "b"));
        if (!PropertyUtil.ContainsFunc(a, "testB")) return;
        Log.Info("ContainProperty testB: True");
        PropertyUtil.InvokeFunc(a, "testB", "Olga");
        PropertyUtil.InvokeFunc(a, "testB");
    }
}
