using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;

/// <summary>Runs the programs in content/, and collects their authors' mistakes.</summary>
sealed class Programs
{
    const BindingFlags Own = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly ConcurrentBag<string> m_Errors = [];

    /// <summary>The mistakes, written like those that the compiler finds.</summary>
    public IEnumerable<string> Errors => m_Errors.Order(StringComparer.Ordinal);

    /// <summary>Returns the files that the programs of these types make.</summary>
    public IReadOnlyCollection<(string Path, byte[] Bytes)> Run(IEnumerable<Type> types)
    {
        var pieces = types.SelectMany(type => type.GetMethods(Own)).SelectMany(method => Try(method, method.Name, () => PiecesOf(method)) ?? [])
            .ToLookup(piece => piece.Path);
        foreach (var piece in pieces)
            foreach (var again in piece.Skip(1)) Complain(again.Method, piece.Key, $"{NameOf(piece.First().Method)} makes it, too");
        return [.. pieces.Select(piece => piece.First()).AsParallel()
            .Select(piece => (piece.Path, Bytes: Try(piece.Method, piece.Path, piece.Make)!)).Where(made => made.Bytes != null)];
    }

    static List<Piece> PiecesOf(MethodInfo method) => [.. PictureMethods.PiecesOf(method), .. DataMethods.PiecesOf(method)];

    T? Try<T>(MethodInfo method, string piece, Func<T> run) where T : class
    {
        try { return run(); }
        catch (Exception e)
        {
            var cause = e.GetBaseException();
            Complain(method, piece, cause.Message, new StackTrace(cause, true).GetFrames().FirstOrDefault(IsInContent));
            return null;
        }
    }

    static bool IsInContent(StackFrame frame) =>
        frame.GetMethod()?.DeclaringType is { Namespace: not (null or nameof(Drawing)) } && frame.GetFileName() != null;

    void Complain(MethodInfo method, string piece, string what, StackFrame? where = null) =>
        m_Errors.Add($"{(where == null ? NameOf(method) : $"{where.GetFileName()}({where.GetFileLineNumber()})")}: error ART: {piece}: {what}");

    static string NameOf(MethodInfo method) => $"{method.DeclaringType}.{method.Name}";
}
