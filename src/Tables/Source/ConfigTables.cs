using System.Reflection;

/// <summary>All tables in memory, filled from their JSON texts.</summary>
public sealed class ConfigTables : IConfigSource
{
    /// <summary>All indexes are filled at once, because fights and servers read the tables on several threads.</summary>
    sealed class Table<T> where T : class
    {
        /// <summary>Keeps the order of the file, because entries are never removed.</summary>
        public readonly Dictionary<string, T> ById;
        public readonly List<T> All;
        readonly Dictionary<int, T> m_ByNumber;

        public Table(Dictionary<string, T> records)
        {
            ById = records;
            All = [.. records.Values];
            m_ByNumber = new(records.Count);
            foreach (var (id, record) in records)
                if (int.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out int number)) m_ByNumber[number] = record;
        }

        public T? Find(int id) => m_ByNumber.GetValueOrDefault(id);
    }

    static readonly Type[] s_types = [.. typeof(ConfigTables).Assembly.GetTypes().Where(t => t.GetCustomAttribute<TableAttribute>() != null)];

    readonly Dictionary<Type, object> m_Tables = [];

    /// <summary>Every record type that has a table, with the table's name.</summary>
    public static IEnumerable<(string Name, Type Record)> Types => s_types.Select(t => (t.GetCustomAttribute<TableAttribute>()!.Name, t));

    /// <param name="read">Returns the UTF-8 text of the table with that name, or null if there is none.</param>
    public static ConfigTables Load(Func<string, byte[]?> read)
    {
        var tables = new ConfigTables();
        foreach (var (name, record) in Types) tables.Add(record, name, read(name));
        return tables;
    }

    /// <summary>Loads the tables from a folder of NAME.json files.</summary>
    public static ConfigTables FromFolder(string folder) => Load(name =>
    {
        string file = Path.Combine(folder, name + ".json");
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    });

    /// <summary>Reads a table, or replaces it. Throws an exception with the table's name if the text is broken.</summary>
    public void Add(Type record, string name, byte[]? json)
    {
        var add = typeof(ConfigTables).GetMethod(nameof(AddTable), BindingFlags.NonPublic | BindingFlags.Instance)!.MakeGenericMethod(record);
        try { add.Invoke(this, [json]); }
        catch (TargetInvocationException e) { throw new InvalidDataException($"table {name}: {e.InnerException!.Message}", e.InnerException); }
    }

    void AddTable<T>(byte[]? json) where T : class
    {
        m_Tables[typeof(T)] = new Table<T>(
            json == null ? []
            : typeof(T).GetCustomAttribute<TableAttribute>()!.Single ? new() { [typeof(T).Name] = JsonMapper.ToObject<T>(json) }
            : JsonMapper.ToMap<T>(json, StringUtil.IsInt));   // entries with other names are notes
    }

    Table<T> Of<T>() where T : class =>
        m_Tables.TryGetValue(typeof(T), out var table) ? (Table<T>)table : throw new InvalidOperationException($"{typeof(T).Name} has no table");

    public T? Get<T>(string id) where T : class => Of<T>().ById.GetValueOrDefault(id);

    public T? Get<T>(int id) where T : class => Of<T>().Find(id);

    public T? GetClone<T>(string id) where T : class => Get<T>(id) is { } record ? RecordCopy.Of(record) : null;

    public IReadOnlyList<T> All<T>() where T : class => Of<T>().All;

    /// <summary>In the order of the file.</summary>
    public IReadOnlyList<string> Ids<T>() where T : class => [.. Of<T>().ById.Keys];
}
