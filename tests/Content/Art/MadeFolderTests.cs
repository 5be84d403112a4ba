using Xunit;

public sealed class MadeFolderTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory("made").FullName;

    public void Dispose() => Directory.Delete(m_Folder, recursive: true);

    /// <summary>Runs programs that make these files, each from the code with this digest. "!" behind it means that this file has a mistake.</summary>
    void Run(params (string File, string Digest)[] programs)
    {
        using var made = new MadeFolder(Path.Combine(m_Folder, "made"));
        foreach (var (file, digest) in programs)
            if (digest.EndsWith('!')) made.Reject(digest[..^1]);
            else if (made.Find(digest).Count > 0) made.Keep(file, digest);
            else made.Write(file, digest, [(byte)digest[0]]);
        made.Complete(afterMistake: programs.Any(program => program.Digest.EndsWith('!')));
    }

    string[] Made => [.. Directory.GetFiles(Path.Combine(m_Folder, "made")).Order().Select(file => Path.GetFileName(file) + File.ReadAllText(file))];

    [Fact]
    public void AfterAMistakeTheOldFilesStayUntilItIsMended()
    {
        Run(("bell", "a"), ("book", "e"), ("door", "c"));
        Run(("bell", "d!"), ("book", "b"));
        Assert.Equal(["bella", "bookb", "doorc"], Made);
        Run(("bell", "d"), ("book", "b"));
        Assert.Equal(["belld", "bookb"], Made);
    }

    /// <summary>One method can make several files, and perhaps only some of them have the mistake.</summary>
    [Fact]
    public void AllFilesOfAMethodAreMadeAgainAfterAMistakeInOneOfThem()
    {
        Run(("bell", "a"), ("horn", "a"));
        Run(("bell", "b"), ("horn", "b!"));
        Run(("bell", "a"), ("horn", "a"));
        Assert.Equal(["bella", "horna"], Made);
    }

    /// <summary>When the game closes, it kills a run that it has started for a change.</summary>
    [Fact]
    public void AFileOfAKilledRunIsMadeAgainAlthoughTheChangeWasTakenBack()
    {
        Run(("bell", "a"), ("book", "b"));
        using (var made = new MadeFolder(Path.Combine(m_Folder, "made")))
        {
            made.Begin(["bell"]);
            made.Write("bell", "c", []);
        }
        Run(("bell", "a"), ("book", "b"));
        Assert.Equal(["bella", "bookb"], Made);
    }
}
