/// <summary>
/// Scrambles data files, or reads scrambled ones: the same operation does both. The output must be another file, because a second run over the same
/// file would undo the first.
/// </summary>
static class ScrambledFiles
{
    /// <param name="source">A file, or a folder. Its subfolders are left out.</param>
    public static int Write(string source, string output)
    {
        if (Path.GetFullPath(source) == Path.GetFullPath(output)) return Refuse("the output must not be the source");
        if (File.Exists(source)) Copy(source, output);
        else if (Directory.Exists(source))
            foreach (string file in Directory.GetFiles(source)) Copy(file, Path.Combine(output, Path.GetFileName(file)));
        else return Refuse($"there is no {source}");
        return 0;
    }

    static void Copy(string source, string output)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(output))!);
        byte[] bytes = File.ReadAllBytes(source);
        using var stream = new MyStream(output, FileMode.Create);
        stream.Write(bytes, 0, bytes.Length);
    }

    static int Refuse(string why)
    {
        Console.Error.WriteLine(why);
        return 1;
    }
}
