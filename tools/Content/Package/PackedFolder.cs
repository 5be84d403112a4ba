/// <summary>
/// The folder with the packed files. Only one build packs at a time, because each deletes the files of the others. The list of the files is there
/// only while the folder is complete. Without it, a build packs again.
/// </summary>
sealed class PackedFolder : IDisposable
{
    public const string List = "stamp";

    readonly string m_Folder, m_List;
    readonly IDisposable m_Turn;
    readonly DateTime m_Begun;

    /// <summary>Waits until no other build packs into this folder.</summary>
    public PackedFolder(string folder)
    {
        m_Folder = Directory.CreateDirectory(folder).FullName;
        m_List = Path.Combine(m_Folder, List);
        m_Turn = Turn.Await(m_Folder.TrimEnd(Path.DirectorySeparatorChar) + ".lock");
        m_Begun = DateTime.UtcNow;
        File.Delete(m_List);
    }

    /// <summary>
    /// Writes the list of the packed files. Its date is the time when packing began, so that files that were saved later are packed next time.
    /// </summary>
    public void Complete()
    {
        File.WriteAllLines(m_List, Directory.GetFiles(m_Folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(m_Folder, file)));
        File.SetLastWriteTimeUtc(m_List, m_Begun);
    }

    public void Dispose() => m_Turn.Dispose();
}
