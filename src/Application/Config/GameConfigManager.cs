using System.Collections;
using System.Globalization;
using System.Text;

/// <summary>
/// The configuration tables. All code shares their records, so they must not be changed. The launcher loads the tables before other code uses them.
/// </summary>
public sealed class GameConfigManager : HashObject, IConfigSource
{
    const string Folder = Assets.Root + "Config/";

    /// <summary>The tables alone, for the fight and other code that doesn't know <see cref="App"/>.</summary>
    public ConfigTables Tables { get; set; } = new();

    /// <summary>Loads all tables, as a routine. At the end calls either <paramref name="complete"/> or <paramref name="failed"/>.</summary>
    /// <param name="progress">Gets the number of finished tables and the number of all.</param>
    public IEnumerator LoadConfigs(Action<int, int>? progress, Action? complete, Action? failed = null)
    {
        var names = ConfigTables.Types.Select(table => table.Name).ToList();
        var texts = new Dictionary<string, byte[]>();
        int come = 0;
        LoadEncyptConfigs(names, (name, text) =>
        {
            if (text != null) texts[name] = text;
            come++;
            progress?.Invoke(come, names.Count);
        });
        while (come < names.Count) yield return null;
        bool good = LoadConfigObjs(name => texts.GetValueOrDefault(name) ?? throw new FileNotFoundException($"table {name} is missing"));
        (good ? complete : failed)?.Invoke();
    }

    /// <summary>Starts to read all files at the same time. Calls back for each one, in any order, with null if it's missing.</summary>
    static void LoadEncyptConfigs(IEnumerable<string> list, Action<string, byte[]?> callback)
    {
        foreach (var name in list)
            App.Instance.StartRoutine(App.GameResManager.GetResAsync<TextAsset>(Folder + name + ".bytes",
                asset => callback(name, asset == null ? null : MyStream.Decryption(asset.Bytes))));
    }

    /// <summary>Replaces all tables, or none if one can't be read. Also loads the texts. Returns false if anything failed.</summary>
    bool LoadConfigObjs(Func<string, byte[]> read)
    {
        try
        {
            Tables = ConfigTables.Load(read);
            App.LocalizeManager.LoadLangConfig(App.Locate);
            return true;
        }
        catch (Exception e)
        {
            LogUtil.Error(this, "the tables can't be loaded:", e.Message);
            return false;
        }
    }

    /// <summary>Returns the JSON text of a table, or null if there is no such table.</summary>
    /// <param name="path">The table's asset path without its ending.</param>
    public string? GetConfigStr(string path) =>
        App.GameResManager.GetRes<TextAsset>(path + ".bytes") is { } table ? Encoding.UTF8.GetString(MyStream.Decryption(table.Bytes)) : null;

    /// <summary>Returns null if no record has this id.</summary>
    public T? GetConfigValue<T>(string id) where T : class => Tables.Get<T>(id);

    public T? GetConfigValue<T>(int id) where T : class => Tables.Get<T>(id);

    /// <summary>Returns a copy of the record, which the caller may change.</summary>
    public T? GetConfigValueClone<T>(string id) where T : class => Tables.GetClone<T>(id);

    public T? GetConfigValueClone<T>(int id) where T : class => Tables.GetClone<T>(id.ToString(CultureInfo.InvariantCulture));

    /// <summary>Returns the ids of all records of this type, in the order of the file.</summary>
    public IReadOnlyList<string> GetConfigSidList<T>() where T : class => Tables.Ids<T>();

    /// <summary>Returns all records of this type, in the order of the file.</summary>
    public IReadOnlyList<T> GetConfigObjList<T>() where T : class => Tables.All<T>();

    T? IConfigSource.Get<T>(string id) where T : class => Tables.Get<T>(id);

    T? IConfigSource.Get<T>(int id) where T : class => Tables.Get<T>(id);

    T? IConfigSource.GetClone<T>(string id) where T : class => Tables.GetClone<T>(id);

    IReadOnlyList<T> IConfigSource.All<T>() => Tables.All<T>();
}
