using System.Collections.Concurrent;
using System.Reflection;

/// <summary>Finds members of an object by name, public or not, and the texts of enumeration members.</summary>
public static class PropertyUtil
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Enum, string?> s_enumStrings = new();

    public static bool ContainsProperty(object? instance, string? propertyName) =>
        Find(instance, propertyName, (type, name) => type.GetProperty(name, Own)) != null;

    public static bool ContainsField(object? instance, string? fieldName) =>
        Find(instance, fieldName, (type, name) => type.GetField(name, Own)) != null;

    public static bool ContainsFunc(object? instance, string? funcName) => GetMethod(instance, funcName) != null;

    public static MethodInfo? GetMethod(object? instance, string? funcName) =>
        instance == null || string.IsNullOrEmpty(funcName) ? null : FindMethod(instance.GetType(), funcName);

    /// <summary>Does nothing when there is no such method. Without arguments, a method that has a parameter gets null.</summary>
    public static void InvokeFunc(object? instance, string? funcName, params object?[] args)
    {
        if (GetMethod(instance, funcName) is not { } method) return;
        if (args.Length > 0 || method.GetParameters().Length == 0) Invoke(instance!, method, args);
        else Invoke(instance!, method, [null]);
    }

    public static string GetObjectPropertyValue<T>(T instance, string propertyName) =>
        instance == null ? "" : typeof(T).GetProperty(propertyName)?.GetValue(instance)?.ToString() ?? "";

    /// <summary>Null when the member has no text.</summary>
    public static string? GetEnumStringValue(Enum value) => s_enumStrings.GetOrAdd(value, member =>
        member.GetType().GetField(member.ToString())?.GetCustomAttribute<EnumStringValue>(false)?.Value);

    /// <summary>Looks for the method in the class itself first, then in its base classes.</summary>
    internal static MethodInfo? FindMethod(Type type, string name)
    {
        for (Type? t = type; t != null; t = t.BaseType)
            foreach (var method in t.GetMethods(Own))
                if (method.Name == name) return method;
        return null;
    }

    static void Invoke(object instance, MethodInfo method, object?[] args) =>
        method.Invoke(instance, BindingFlags.DoNotWrapExceptions, null, args, null);

    static MemberInfo? Find(object? instance, string? name, Func<Type, string, MemberInfo?> find)
    {
        if (string.IsNullOrEmpty(name)) return null;
        for (var type = instance?.GetType(); type != null; type = type.BaseType)
            if (find(type, name) is { } member) return member;
        return null;
    }
}
