/// <summary>
/// The folder with what the programs have made. Its files have the same paths as if an author had saved them in content/. The list beside it says
/// from which code each file was made. It's only written if something in the folder changes, so its date is that of the last change.
/// </summary>
sealed class MadeFolder : IDisposable
{
    readonly string m_Folder, m_List;
    readonly IDisposable m_Turn;
    readonly ILookup<string, string> m_Old;
    readonly SortedDictionary<string, string> m_DigestOf = new(StringComparer.Ordinal);
    readonly HashSet<string> m_Wrong = [];

    public MadeFolder(string folder)
    {
        m_Folder = Directory.CreateDirectory(folder).FullName.TrimEnd(Path.DirectorySeparatorChar);
        m_List = m_Folder + ".list";
        m_Turn = Turn.Await(m_Folder + ".lock");
        string[] list = File.Exists(m_List) ? File.ReadAllLines(m_List) : [];
        m_Old = list.Select(line => line.Split(' ', 2)).ToLookup(line => line[0], line => line[1]);
    }

    /// <summary>Returns the paths of the files that were already made from this code. There are none if one of them is missing.</summary>
    public IReadOnlyList<string> Find(string digest) =>
        m_Old[digest].All(path => File.Exists(Path.Combine(m_Folder, path))) ? [.. m_Old[digest]] : [];

    /// <summary>
    /// Must be called before these files are written. Takes them from the list, so that the next run makes them again if this one is killed.
    /// </summary>
    public void Begin(IReadOnlyCollection<string> paths)
    {
        if (paths.Count > 0) File.WriteAllLines(m_List, from files in m_Old where !files.Any(paths.Contains) from path in files select $"{files.Key} {path}");
    }

    public void Keep(string path, string digest)
    {
        lock (m_DigestOf) m_DigestOf.Add(path, digest);
    }

    public void Write(string path, string digest, byte[] bytes)
    {
        string file = Path.Combine(m_Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
        Keep(path, digest);
    }

    /// <summary>Says that this code has a mistake. The next run then makes all of its files again, and so finds the mistake again.</summary>
    public void Reject(string digest)
    {
        lock (m_Wrong) m_Wrong.Add(digest);
    }

    /// <summary>Deletes what no program makes any longer. After a mistake everything stays, because the file of that program may be missing.</summary>
    public void Complete(bool afterMistake)
    {
        if (!afterMistake)
            foreach (string file in Directory.EnumerateFiles(m_Folder, "*", SearchOption.AllDirectories))
                if (!m_DigestOf.ContainsKey(Path.GetRelativePath(m_Folder, file).Replace('\\', '/'))) File.Delete(file);
        string[] list = [.. from made in m_DigestOf where !m_Wrong.Contains(made.Value) select $"{made.Value} {made.Key}"];
        if (!File.Exists(m_List) || !File.ReadAllLines(m_List).SequenceEqual(list)) File.WriteAllLines(m_List, list);
    }

    public void Dispose() => m_Turn.Dispose();
}
