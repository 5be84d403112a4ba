/// <summary>The configuration tables. Records are shared: whoever wants to change one takes a clone.</summary>
public interface IConfigSource
{
    /// <summary>Null when no record has the id.</summary>
    T? Get<T>(string id) where T : class;

    T? Get<T>(int id) where T : class;

    T? GetClone<T>(string id) where T : class;

    /// <summary>In the order of the file.</summary>
    IReadOnlyList<T> All<T>() where T : class;
}

public static class ConfigSourceExtensions
{
    /// <summary>For records that must be there: an unknown id fails with its name.</summary>
    public static T Need<T>(this IConfigSource source, string id) where T : class =>
        source.Get<T>(id) ?? throw new KeyNotFoundException($"no {typeof(T).Name} {id}");

    public static T Need<T>(this IConfigSource source, int id) where T : class => source.Need<T>(id.ToString(CultureInfo.InvariantCulture));

    /// <summary>The three tables of one record.</summary>
    public static T Single<T>(this IConfigSource source) where T : class => source.Need<T>(typeof(T).Name);
}
