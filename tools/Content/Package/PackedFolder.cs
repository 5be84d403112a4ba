/// <summary>
/// The folder that is packed into, by one build at a time: each takes away what others have made. A list of its files lies there only while all
/// of them do, and without that a build packs again.
/// </summary>
sealed class PackedFolder : IDisposable
{
    public const string List = "stamp";

    readonly string m_Folder, m_List;
    readonly FileStream m_Turn;
    readonly DateTime m_Begun;

    /// <summary>Waits for whoever packs there.</summary>
    public PackedFolder(string folder)
    {
        m_Folder = Directory.CreateDirectory(folder).FullName;
        m_List = Path.Combine(m_Folder, List);
        m_Turn = AwaitTurn(m_Folder.TrimEnd(Path.DirectorySeparatorChar) + ".lock");
        m_Begun = DateTime.UtcNow;
        File.Delete(m_List);
    }

    static FileStream AwaitTurn(string file)
    {
        while (true)
        {
            try { return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1); }
            catch (IOException) when (File.Exists(file)) { Thread.Sleep(50); }
        }
    }

    /// <summary>The list is as old as the beginning: what was saved since then may be missing, and is packed next time.</summary>
    public void Complete()
    {
        File.WriteAllLines(m_List, Directory.GetFiles(m_Folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(m_Folder, file)));
        File.SetLastWriteTimeUtc(m_List, m_Begun);
    }

    public void Dispose() => m_Turn.Dispose();
}
