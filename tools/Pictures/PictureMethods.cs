using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;

using Drawing;

/// <summary>Finds the methods that draw pictures, and runs them.</summary>
sealed class PictureMethods
{
    const BindingFlags Own = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly ConcurrentBag<string> m_Errors = [];

    /// <summary>The authors' mistakes, written like those that the compiler finds.</summary>
    public IEnumerable<string> Errors => m_Errors.Order(StringComparer.Ordinal);

    public Recording[] Record(IEnumerable<Type> types)
    {
        var found = types.SelectMany(type => type.GetMethods(Own))
            .SelectMany(method => Try(method, method.Name, () => RecipesOf(method).ToList()) ?? [], (method, recipe) => (method, recipe))
            .ToLookup(picture => $"{picture.method.DeclaringType!.Namespace?.Replace('.', '/')}/{picture.recipe.Name}");
        foreach (var picture in found)
            foreach (var (method, _) in picture.Skip(1)) Complain(method, picture.Key, $"{NameOf(picture.First().method)} draws it, too");
        return [.. found.AsParallel().Select(picture => Try(picture.First().method, picture.Key, () => Recording.Of(picture.Key, picture.First().recipe)))
            .OfType<Recording>().OrderBy(recording => recording.Path, StringComparer.Ordinal)];
    }

    static IEnumerable<Recipe> RecipesOf(MethodInfo method)
    {
        if (method.IsDefined(typeof(PicturesAttribute))) return (IEnumerable<Recipe>)Run(method)!;
        var borders = method.GetCustomAttribute<StretchAttribute>()?.Borders ?? default;
        return from mark in method.GetCustomAttributes<PictureAttribute>()
            from recipe in mark.Recipes((canvas, values) => Run(method, [canvas, .. values]))
            select recipe with { Borders = borders };
    }

    static object? Run(MethodInfo method, params object[] values) => method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, values, null);

    T? Try<T>(MethodInfo method, string picture, Func<T> run) where T : class
    {
        try { return run(); }
        catch (Exception e)
        {
            var cause = e.GetBaseException();
            Complain(method, picture, cause.Message, new StackTrace(cause, true).GetFrames().FirstOrDefault(IsInPicture));
            return null;
        }
    }

    static bool IsInPicture(StackFrame frame) => frame.GetMethod()?.DeclaringType is { Namespace: not (null or nameof(Drawing)) } && frame.GetFileName() != null;

    void Complain(MethodInfo method, string picture, string what, StackFrame? where = null) =>
        m_Errors.Add($"{(where == null ? NameOf(method) : $"{where.GetFileName()}({where.GetFileLineNumber()})")}: error PICTURE: {picture}: {what}");

    static string NameOf(MethodInfo method) => $"{method.DeclaringType}.{method.Name}";
}
