using System.Reflection;

namespace Engine;

/// <summary>Finds and calls methods by name, for example for templates and animations.</summary>
static class Methods
{
    public const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Dictionary<(Type, string, bool), MethodInfo?> s_found = [];

    /// <summary>Calls a method without parameters, with one string, or with one number. Returns false when the target has no such method.</summary>
    public static bool Call(object target, string name, string? argument = null)
    {
        var method = Find(target.GetType(), name, argument != null);
        if (method == null) return false;
        try
        {
            object?[]? arguments = method.GetParameters() switch
            {
                [] => null,
                [{ ParameterType: var type }] when type == typeof(float) => [TextValues.Float(argument ?? "")],
                _ => [argument ?? ""],
            };
            method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
        catch (Exception e) { Log.Error($"{target.GetType().Name}.{name}", e); }
        return true;
    }

    public static MethodInfo? Find(Type type, string name, bool withText = false)
    {
        if (s_found.TryGetValue((type, name, withText), out var method)) return method;
        Type[] text = [typeof(string)], number = [typeof(float)];
        for (var t = type; t != null && t != typeof(Component) && method == null; t = t.BaseType)
        {
            const BindingFlags own = Instance | BindingFlags.DeclaredOnly;
            method = t.GetMethod(name, own, withText ? text : Type.EmptyTypes) ?? t.GetMethod(name, own, withText ? Type.EmptyTypes : text)
                ?? (withText ? t.GetMethod(name, own, number) : null);
        }
        return s_found[(type, name, withText)] = method;
    }
}
