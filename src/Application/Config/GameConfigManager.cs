using System.Collections;
using System.Globalization;
using System.Text;

/// <summary>
/// The designers' tables: typed records by id, shared and not to be changed. The launcher loads them once; what asks for them comes later.
/// </summary>
public sealed class GameConfigManager : HashObject, IConfigSource
{
    const string Folder = Assets.Root + "Config/";

    /// <summary>For the fight and other code that knows no application.</summary>
    public ConfigTables Tables { get; set; } = new();

    /// <summary>Run it on the application. Progress tells (tables that have come, all). One of the two others ends it.</summary>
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

    /// <summary>Asks for all at once; the callback hears of each, in whatever order they come.</summary>
    static void LoadEncyptConfigs(IEnumerable<string> list, Action<string, byte[]?> callback)
    {
        foreach (var name in list)
            App.Instance.StartRoutine(App.GameResManager.GetResAsync<TextAsset>(Folder + name + ".bytes",
                asset => callback(name, asset == null ? null : MyStream.Decryption(asset.Bytes))));
    }

    /// <summary>All or nothing: after a failure the old tables stay.</summary>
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

    /// <summary>A table as it was written, by its path without an ending. Null when there is none.</summary>
    public string? GetConfigStr(string path) =>
        App.GameResManager.GetRes<TextAsset>(path + ".bytes") is { } table ? Encoding.UTF8.GetString(MyStream.Decryption(table.Bytes)) : null;

    /// <summary>Null when no record has the id.</summary>
    public T? GetConfigValue<T>(string id) where T : class => Tables.Get<T>(id);

    public T? GetConfigValue<T>(int id) where T : class => Tables.Get<T>(id);

    /// <summary>A copy of one's own.</summary>
    public T? GetConfigValueClone<T>(string id) where T : class => Tables.GetClone<T>(id);

    public T? GetConfigValueClone<T>(int id) where T : class => Tables.GetClone<T>(id.ToString(CultureInfo.InvariantCulture));

    /// <summary>All ids of a record type's table, in the order of the file.</summary>
    public IReadOnlyList<string> GetConfigSidList<T>() where T : class => Tables.Ids<T>();

    /// <summary>All records of a type's table, in the order of the file.</summary>
    public IReadOnlyList<T> GetConfigObjList<T>() where T : class => Tables.All<T>();

    T? IConfigSource.Get<T>(string id) where T : class => Tables.Get<T>(id);

    T? IConfigSource.Get<T>(int id) where T : class => Tables.Get<T>(id);

    T? IConfigSource.GetClone<T>(string id) where T : class => Tables.GetClone<T>(id);

    IReadOnlyList<T> IConfigSource.All<T>() => Tables.All<T>();
}
