using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;

using Audio;

/// <summary>
/// Runs the programs in content/: methods whose attributes say which files they make. Those whose code hasn't changed aren't run again.
/// </summary>
sealed class Programs(MadeFolder made)
{
    public const BindingFlags Own =
        BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly (Type Mark, Func<MethodInfo, IEnumerable<Piece>> PiecesOf)[] s_kinds =
    [
        (typeof(PictureAttribute), PictureMethods.PiecesOf),
        (typeof(PicturesAttribute), PictureMethods.PiecesOfList),
        (typeof(JsonAttribute), DataMethods.PiecesOf),
        (typeof(AssetAttribute), SoundMethods.PiecesOf),
    ];

    readonly CodeDigests m_Digests = new();
    readonly ConcurrentBag<Mistake> m_Mistakes = [], m_Consequences = [];

    /// <summary>The authors' mistakes, written like those that the compiler finds. What only follows from another mistake is left out.</summary>
    public IEnumerable<string> Errors => (m_Mistakes.IsEmpty ? m_Consequences : m_Mistakes)
        .GroupBy(mistake => (mistake.Line, mistake.What), mistake => mistake.Path)   // one wrong colour can spoil many pictures
        .Select(same => $"{same.Key.Line}: error ART: {same.Min(StringComparer.Ordinal)}{(same.Count() > 1 ? $" and {same.Count() - 1} more" : "")}: {same.Key.What}")
        .Order(StringComparer.Ordinal);

    /// <param name="Line">The source file, with the line in brackets.</param>
    /// <param name="Path">The file that couldn't be made.</param>
    sealed record Mistake(string Line, string Path, string What);

    /// <summary>A file that a method makes, or has already made: then there is nothing to do.</summary>
    sealed record Job(string Path, MethodInfo Method, string Digest, Func<byte[]>? Make);

    public void Run(IEnumerable<Type> types)
    {
        var jobs = types.SelectMany(type => type.GetMethods(Own)).SelectMany(JobsOf).ToLookup(job => job.Path);
        foreach (var same in jobs) Check([.. same]);
        // Music comes first in this order, because it takes longest.
        var inOrder = jobs.Select(same => same.First()).OrderBy(job => job.Path, StringComparer.Ordinal).ToList();
        made.Begin(inOrder.Where(job => job.Make != null).Select(job => job.Path).ToHashSet());
        Partitioner.Create(inOrder, EnumerablePartitionerOptions.NoBuffering).AsParallel().ForAll(job =>
        {
            if (job.Make == null) made.Keep(job.Path, job.Digest);
            else if (Try(job.Method, job.Path, job.Make) is { } bytes) made.Write(job.Path, job.Digest, bytes);
            else made.Reject(job.Digest);
        });
    }

    List<Job> JobsOf(MethodInfo method)
    {
        var (mark, piecesOf) = Array.Find(s_kinds, kind => method.IsDefined(kind.Mark));
        if (mark == null) return [];
        string digest = m_Digests.Of([piecesOf.Method, method, .. MarkedMethods.UsedBy(method)], Tables.UsedBy(method));
        if (made.Find(digest) is { Count: > 0 } old) return [.. old.Select(path => new Job(path, method, digest, null))];
        var pieces = Try(method, $"{Piece.FolderOf(method)}", () => piecesOf(method).ToList()) ?? [];
        return [.. pieces.Select(piece => new Job(piece.PathFrom(method), method, digest, piece.Make))];
    }

    /// <param name="jobs">All that make the same file. There should be only one.</param>
    void Check(Job[] jobs)
    {
        var (path, method, digest, make) = jobs[0];
        foreach (var again in jobs.Skip(1)) Complain(again.Method, path, $"{method.DeclaringType}.{method.Name} makes this file, too");
        bool isNewPicture = make != null && path.EndsWith(Recording.Ending, StringComparison.Ordinal);
        if (!isNewPicture || PicturePlan.Knows(path[..^Recording.Ending.Length])) return;
        Complain(method, path, PicturePlan.Missing);
        made.Reject(digest);
    }

    T? Try<T>(MethodInfo method, string path, Func<T> run) where T : class
    {
        try { return run(); }
        catch (Exception e)
        {
            var cause = e.GetBaseException();
            Complain(method, path, cause.Message, new StackTrace(cause, true).GetFrames().FirstOrDefault(IsInContent));
            return null;
        }
    }

    /// <summary>
    /// Mistakes that an attribute finds are those of the marked method. A type with [StackTraceHidden] finds those of its callers.
    /// </summary>
    static bool IsInContent(StackFrame frame) =>
        frame.GetMethod()?.DeclaringType is { Namespace: not (null or nameof(Drawing)) } type && frame.GetFileName() != null
            && (type.DeclaringType ?? type) is var written && !written.IsAssignableTo(typeof(Attribute)) && !written.IsDefined(typeof(StackTraceHiddenAttribute));

    void Complain(MethodInfo method, string path, string what, StackFrame? where = null)
    {
        string line = where == null ? SourceLine.Of(method) : $"{where.GetFileName()}({where.GetFileLineNumber()})";
        // A method that needs others fails because of their mistakes, too.
        (MarkedMethods.UsedBy(method).Any() ? m_Consequences : m_Mistakes).Add(new(line, path, what));
    }
}
