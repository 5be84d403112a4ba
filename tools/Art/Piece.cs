using System.Reflection;

/// <summary>One of the files that a method in content/ makes.</summary>
/// <param name="Path">The path below content/.</param>
sealed record Piece(string Path, MethodInfo Method, Func<byte[]> Make)
{
    /// <summary>The namespace is the folder, unless the name begins with "/". Then it's a whole path.</summary>
    public static string PathOf(MethodInfo method, string name) =>
        name.StartsWith('/') ? name[1..] : $"{method.DeclaringType!.Namespace?.Replace('.', '/')}/{name}";

    /// <summary>Calls a method of an author. His mistakes come as they are, not wrapped into another exception.</summary>
    public static object? Run(MethodInfo method, params object[] values) => method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, values, null);
}
