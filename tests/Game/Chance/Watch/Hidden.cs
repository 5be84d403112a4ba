using System.Reflection;

/// <summary>Reads what isn't public, so that nothing has to be told to the tests.</summary>
static class Hidden
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The field or property of the first name, of that one the next, and so on. Null as soon as one is.</summary>
    public static object? In(object? owner, params ReadOnlySpan<string> path)
    {
        foreach (string name in path)
            if (owner != null) owner = owner.GetType().GetField(name, Any) is { } field ? field.GetValue(owner) : owner.GetType().GetProperty(name, Any)!.GetValue(owner);
        return owner;
    }
}
