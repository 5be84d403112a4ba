using System.Reflection;

/// <summary>One of the files that a method in content/ makes.</summary>
/// <param name="Name">The file's path below the folder to which the method belongs. If it begins with "/", it's the path below content/.</param>
sealed record Piece(string Name, Func<byte[]> Make)
{
    /// <summary>The path below content/. The namespace of a method names its folder.</summary>
    public string PathFrom(MethodInfo method) => Name.StartsWith('/') ? Name[1..] : $"{FolderOf(method)}/{Name}";

    public static string? FolderOf(MethodInfo method) => method.DeclaringType!.Namespace?.Replace('.', '/');

    /// <summary>Calls a method whose parameters say what it needs.</summary>
    public static object? CallWithNeeds(MethodInfo method) =>
        Call(method, [.. method.GetParameters().Select(parameter => MarkedMethods.ValueFor(parameter) ?? Tables.ValueFor(parameter)).OfType<object>()]);

    /// <summary>Calls a method in content/.</summary>
    public static object? Call(MethodInfo method, params object[] values)
    {
        try { return method.Invoke(null, values); }
        catch (Exception e) when (e is not TargetInvocationException)   // which would be a mistake inside the method
        {
            string wanted = string.Join(", ", method.GetParameters().Select(parameter => parameter.ParameterType.Name));
            string given = string.Join(", ", values.Select(value => value.GetType().Name));
            throw new ArgumentException(method.IsStatic ? $"{method.Name} takes ({wanted}), but gets ({given})" : $"{method.Name} must be static");
        }
    }
}
