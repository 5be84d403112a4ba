/// <summary>The configuration tables. All callers share the records, so take a clone before you change one.</summary>
public interface IConfigSource
{
    /// <summary>Returns null if no record has the id.</summary>
    T? Get<T>(string id) where T : class;

    T? Get<T>(int id) where T : class;

    T? GetClone<T>(string id) where T : class;

    /// <summary>In the order of the file.</summary>
    IReadOnlyList<T> All<T>() where T : class;
}

public static class ConfigSourceExtensions
{
    /// <summary>Returns a record that must exist. Throws an exception with the id if it doesn't.</summary>
    public static T Need<T>(this IConfigSource source, string id) where T : class =>
        source.Get<T>(id) ?? throw new KeyNotFoundException($"no {typeof(T).Name} {id}");

    public static T Need<T>(this IConfigSource source, int id) where T : class => source.Need<T>(id.ToString(CultureInfo.InvariantCulture));

    /// <summary>Returns the only record of a table (see <see cref="TableAttribute.Single"/>).</summary>
    public static T Single<T>(this IConfigSource source) where T : class => source.Need<T>(typeof(T).Name);
}
