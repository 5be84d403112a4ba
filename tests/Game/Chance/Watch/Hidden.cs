using System.Reflection;

/// <summary>Reads members that aren't public, so that no class must open them for the tests.</summary>
static class Hidden
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Returns the value at the end of a path of fields and properties, or null as soon as one of them is null.</summary>
    public static object? In(object? owner, params ReadOnlySpan<string> path)
    {
        foreach (string name in path)
            if (owner != null) owner = owner.GetType().GetField(name, Any) is { } field ? field.GetValue(owner) : owner.GetType().GetProperty(name, Any)!.GetValue(owner);
        return owner;
    }
}
