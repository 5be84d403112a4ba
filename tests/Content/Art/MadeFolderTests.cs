using Xunit;

public sealed class MadeFolderTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory("made").FullName;

    public void Dispose() => Directory.Delete(m_Folder, recursive: true);

    /// <summary>Runs programs that make these files, each from the code with this digest. Those with "!" have a mistake.</summary>
    void Run(params (string File, string Digest)[] programs)
    {
        using var made = new MadeFolder(Path.Combine(m_Folder, "made"));
        foreach (var (file, digest) in programs.Where(program => program.Digest != "!"))
            if (made.Find(digest).Count > 0) made.Keep(file, digest);
            else made.Write(file, digest, [(byte)digest[0]]);
        made.Complete(afterMistake: programs.Any(program => program.Digest == "!"));
    }

    string[] Made => [.. Directory.GetFiles(Path.Combine(m_Folder, "made")).Order().Select(file => Path.GetFileName(file) + File.ReadAllText(file))];

    [Fact]
    public void AfterAMistakeTheOldFilesStayUntilItIsMended()
    {
        Run(("bell", "a"), ("book", "e"), ("door", "c"));
        Run(("bell", "!"), ("book", "b"));
        Assert.Equal(["bella", "bookb", "doorc"], Made);
        Run(("bell", "d"), ("book", "b"));
        Assert.Equal(["belld", "bookb"], Made);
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
