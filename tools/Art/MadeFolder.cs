/// <summary>The folder with what the programs have made. Its files have the same paths as if an author had saved them in content/.</summary>
static class MadeFolder
{
    /// <summary>Leaves alone what is the same as before, and deletes what no program makes any longer.</summary>
    public static void Write(string folder, IReadOnlyCollection<(string Path, byte[] Bytes)> files)
    {
        folder = Directory.CreateDirectory(folder).FullName;
        var old = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).ToHashSet();
        foreach (var (path, bytes) in files)
        {
            string file = Path.GetFullPath(Path.Combine(folder, path));
            if (old.Remove(file) && File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes)) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
        }
        foreach (string file in old) File.Delete(file);
    }
}
