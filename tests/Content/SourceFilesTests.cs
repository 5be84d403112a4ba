using Xunit;

public sealed class SourceFilesTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory("sources").FullName;

    public void Dispose() => Directory.Delete(m_Folder, recursive: true);

    void Save(string file)
    {
        file = Path.Combine(m_Folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, "");
    }

    [Fact]
    public void FilesThatAreSavedInVainAreNamed()
    {
        foreach (string file in (string[])["made/Character/moves.json", "own/Character/moves.json", "own/Character/more.json", "own/Textures/hat.svg"])
            Save(file);
        var faults = new Faults();
        SourceFiles.Check(new(Path.Combine(m_Folder, "own"), Path.Combine(m_Folder, "made")), faults);
        Assert.Equal(["content/Character/moves.json", "content/Textures/hat.svg"], faults.Errors.Select(fault => fault.File));
    }
}
