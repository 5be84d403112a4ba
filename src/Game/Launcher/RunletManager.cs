/// <summary>Loads the script assembly and calls its methods. A call that comes too early is made as soon as the assembly has loaded.</summary>
public sealed class RunletManager : HashObject
{
    const string Folder = Assets.Root + "Runlet/";
    public const string EntryClass = "KX_Hotfix.RLT_UIResponseClass";

    readonly List<string> m_Waiting = [];

    /// <summary>Whether the loading of the script assembly is over, even if it has failed.</summary>
    public bool IsReady { get; private set; }

    public void Run()
    {
        RegisterRunletTypes();
        LoadHotfix();
    }

    /// <summary>Registers widgets that scripts can look up by name.</summary>
    static void RegisterRunletTypes()
    {
        foreach (var type in new[] { typeof(Button), typeof(Image), typeof(Dropdown), typeof(InputField), typeof(Label), typeof(Toggle),
            typeof(QOButton), typeof(Slider), typeof(RawImage) })
            App.RLT_UIComponentTypes[type.FullName!] = type;
    }

    void LoadHotfix()
    {
        IsReady = false;
        App.AppDomain?.Unload(); // the old assembly is removed when nothing uses it any more
        var domain = App.AppDomain = new HotfixDomain();
        var resources = App.GameResManager;
        App.Instance.StartRoutine(resources.GetResAsync<TextAsset>(Folder + "KX_Hotfix.bytes", dll =>
            App.Instance.StartRoutine(resources.GetResAsync<TextAsset>(Folder + "KX_Hotfix.sig.bytes", signature => Start(domain, dll, signature)))));
    }

    void Start(HotfixDomain domain, TextAsset? dll, TextAsset? signature)
    {
        if (App.AppDomain != domain) return; // a newer assembly is being loaded
        try
        {
            domain.LoadAssembly(dll?.Bytes ?? [], signature?.Bytes ?? [],
                File.ReadAllText(Path.Combine(Host.Current.PackageFolder, "Global", "HotfixKey.pem")));
        }
        catch (Exception e)
        {
            LogUtil.Error("加载热更DLL失败,请确保Assets/Resources/SeparateAssetBundle/Runlet/KX_Hotfix.bytes存在", e.Message);
                // "the script assembly can't be loaded"
        }
        InitRunlet();
    }

    void InitRunlet()
    {
        IsReady = true;
        Invoke("Start");
        foreach (var method in m_Waiting) Invoke(method);
        m_Waiting.Clear();
    }

    /// <summary>Calls a method of the script assembly: "Start", "InitUIManager" or "OpenSettingUI".</summary>
    public void Invoke(string method)
    {
        if (!IsReady)
        {
            m_Waiting.Add(method);
            return;
        }
        bool done = App.AppDomain!.IsLoaded && App.AppDomain.Invoke(EntryClass, method);
        if (!done && method == "OpenSettingUI") App.GameUIManager.PushPage(SettingUI.Path); // the settings must open even without scripts
    }
}
