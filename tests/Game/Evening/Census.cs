using System.Reflection;
using Engine;

/// <summary>Counts all objects that can be reached from the static fields of the game and its servers.</summary>
sealed class Census
{
    static readonly string[] s_ours = ["Core", "Tables", "Protocol", "Battle", "Engine", "Application", "Game", "Server"];
    static readonly Dictionary<Type, FieldInfo[]> s_fields = [];

    sealed record Way(Way? From, FieldInfo? By)
    {
        public override string ToString() => By == null ? "" : $"{From} > {By.DeclaringType!.Name}.{By.Name}";
    }

    readonly HashSet<object> m_Seen = new(ReferenceEqualityComparer.Instance);
    readonly Queue<(object Object, Way Way)> m_Next = new();
    readonly Dictionary<Type, int> m_Counts = [];

    /// <summary>Destroyed objects that are still in memory, each with the fields that lead to it.</summary>
    public List<string> Gone { get; } = [];

    /// <param name="more">Objects from which the search begins, too.</param>
    public Census(params object[] more)
    {
        var start = new Way(null, null);
        foreach (object o in more) Visit(o, start);
        foreach (var type in AppDomain.CurrentDomain.GetAssemblies().Where(IsOurs).SelectMany(static assembly => assembly.GetTypes()).Where(static type => !type.ContainsGenericParameters))
            foreach (var field in FieldsOf(type, BindingFlags.Static))
                if (!field.IsLiteral) Visit(field.GetValue(null), new(start, field));
        while (m_Next.TryDequeue(out var next)) Follow(next.Object, next.Way);
        m_Seen.Clear();
    }

    static bool IsOurs(Assembly assembly) => s_ours.Contains(assembly.GetName().Name);

    void Visit(object? o, Way way)
    {
        if (o is null or MemberInfo or Assembly or Module or Pointer) return;
        if (o is ValueType) Follow(o, way);
        else if (m_Seen.Add(o))
        {
            m_Counts[o.GetType()] = m_Counts.GetValueOrDefault(o.GetType()) + 1;
            if (o is EngineObject { IsDestroyed: true }) Gone.Add($"{o}:{way}");
            else m_Next.Enqueue((o, way));
        }
    }

    void Follow(object o, Way way)
    {
        if (o is Array all)
        {
            if (LeadsOn(all.GetType().GetElementType()!))
                foreach (object? one in all) Visit(one, way);
            return;
        }
        if (!s_fields.TryGetValue(o.GetType(), out var fields)) s_fields[o.GetType()] = fields = AllFieldsOf(o.GetType());
        foreach (var field in fields) Visit(field.GetValue(o), IsOurs(field.Module.Assembly) ? new(way, field) : way);
    }

    static FieldInfo[] AllFieldsOf(Type? type) => type == null ? [] : [.. FieldsOf(type, BindingFlags.Instance), .. AllFieldsOf(type.BaseType)];

    static IEnumerable<FieldInfo> FieldsOf(Type type, BindingFlags kind) =>
        type.GetFields(kind | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Where(static field => LeadsOn(field.FieldType));

    static bool LeadsOn(Type type) => type is { IsPrimitive: false, IsPointer: false, IsEnum: false };

    public int Count<T>() => m_Counts.Where(static entry => entry.Key.IsAssignableTo(typeof(T))).Sum(static entry => entry.Value);

    /// <summary>The kinds of objects that have clearly become more. Small differences are normal.</summary>
    public IEnumerable<string> MoreThan(Census earlier)
    {
        return new[] { More<SceneObject>(), More<Component>(), More<Sprite>(), More<Texture>(), More<NoticeHandler>(), More<TimerHandler>(), More<Tween>(), More<Routine>() }.OfType<string>();

        string? More<T>() => Count<T>() > earlier.Count<T>() * 1.02 + 20 ? $"{typeof(T).Name}: {earlier.Count<T>()}, now {Count<T>()}" : null;
    }

    public IEnumerable<string> GrownSince(Census earlier) => m_Counts
        .Select(entry => (entry.Key, Now: entry.Value, Then: earlier.m_Counts.GetValueOrDefault(entry.Key)))
        .Where(static entry => entry.Now > entry.Then).OrderByDescending(static entry => entry.Now - entry.Then)
        .Select(static entry => $"{entry.Key}: {entry.Then}, now {entry.Now}");
}
