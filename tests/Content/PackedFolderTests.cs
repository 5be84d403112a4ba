using Xunit;

public sealed class PackedFolderTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory("packed").FullName;

    public void Dispose() => Directory.Delete(m_Folder, recursive: true);

    /// <summary>
    /// Builds don't pack the content again while the list of packed files exists. If it existed too early, the game would lack files.
    /// </summary>
    [Fact]
    public async Task TheListIsThereOnlyWhileNobodyPacksAndNothingWasCutOff()
    {
        string folder = Path.Combine(m_Folder, "content"), list = Path.Combine(folder, PackedFolder.List);
        Task<PackedFolder> second;
        using (var first = new PackedFolder(folder))
        {
            File.WriteAllText(Path.Combine(folder, "version"), "1");
            second = Task.Run(() => new PackedFolder(folder), TestContext.Current.CancellationToken);
            first.Complete();
            Assert.Equal(["version"], File.ReadAllLines(list));
            await Task.Delay(200, TestContext.Current.CancellationToken);
            Assert.False(second.IsCompleted);
        }
        (await second).Dispose();   // ended without Complete, like a build that was cut off
        Assert.False(File.Exists(list));
    }
}
