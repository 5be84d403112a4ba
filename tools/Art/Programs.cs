using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;

using Audio;
using Drawing;

/// <summary>Runs the programs in content/: methods whose attributes say which files they make. Those whose code hasn't changed aren't run again.</summary>
sealed class Programs(MadeFolder made)
{
    public const BindingFlags Own = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly (Type Mark, Func<MethodInfo, IEnumerable<Piece>> PiecesOf)[] s_kinds =
    [
        (typeof(PictureAttribute), PictureMethods.PiecesOf),
        (typeof(PicturesAttribute), PictureMethods.PiecesOfList),
        (typeof(JsonAttribute), DataMethods.PiecesOf),
        (typeof(AssetAttribute), SoundMethods.PiecesOf),
    ];

    readonly ConcurrentBag<string> m_Errors = [];

    /// <summary>The authors' mistakes, written like those that the compiler finds.</summary>
    public IEnumerable<string> Errors => m_Errors.Order(StringComparer.Ordinal);

    /// <summary>A file that a method makes, or has already made: then there is nothing to do.</summary>
    sealed record Job(string Path, MethodInfo Method, string Digest, Func<byte[]>? Make);

    public void Run(IEnumerable<Type> types)
    {
        var digests = new CodeDigests();
        var jobs = (from type in types from method in type.GetMethods(Own) from kind in s_kinds where method.IsDefined(kind.Mark)
            let digest = digests.Of([kind.PiecesOf.Method, method, .. MarkedMethods.UsedBy(method)], Tables.UsedBy(method))
            from job in JobsOf(method, kind.PiecesOf, digest) select job).ToLookup(job => job.Path);
        foreach (var (job, again) in jobs.SelectMany(same => same.Skip(1), (same, again) => (same.First(), again)))
            Complain(again.Method, job.Path, $"{job.Method.DeclaringType}.{job.Method.Name} makes this file, too");
        foreach (var job in jobs.Select(same => same.First()).Where(job => job.Make != null && job.Path.EndsWith(Recording.Ending, StringComparison.Ordinal)))
            if (!PicturePlan.Knows(job.Path[..^Recording.Ending.Length])) Complain(job.Method, job.Path, PicturePlan.Missing);
        // Music comes first in this order, because it takes longest.
        var inOrder = jobs.Select(same => same.First()).OrderBy(job => job.Path, StringComparer.Ordinal);
        Partitioner.Create(inOrder, EnumerablePartitionerOptions.NoBuffering).AsParallel().ForAll(job =>
        {
            if (job.Make == null) made.Keep(job.Path, job.Digest);
            else if (Try(job.Method, job.Path, job.Make) is { } bytes) made.Write(job.Path, job.Digest, bytes);
        });
    }

    IReadOnlyList<Job> JobsOf(MethodInfo method, Func<MethodInfo, IEnumerable<Piece>> piecesOf, string digest)
    {
        if (made.Find(digest) is { Count: > 0 } old) return [.. old.Select(path => new Job(path, method, digest, null))];
        return Try(method, $"{Piece.FolderOf(method)}", () => piecesOf(method).Select(piece => new Job(piece.PathFrom(method), method, digest, piece.Make)).ToList()) ?? [];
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

    static bool IsInContent(StackFrame frame) =>
        frame.GetMethod()?.DeclaringType is { Namespace: not (null or nameof(Drawing)) } && frame.GetFileName() != null;

    void Complain(MethodInfo method, string path, string what, StackFrame? where = null) =>
        m_Errors.Add($"{(where == null ? SourceLine.Of(method) : $"{where.GetFileName()}({where.GetFileLineNumber()})")}: error ART: {path}: {what}");
}
