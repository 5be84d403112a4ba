namespace Engine;

/// <summary>Writes a new file first and then renames it. If the process ends in between, the last whole version remains.</summary>
public static class AtomicFile
{
    public static void Write(string file, string text) => Write(file, System.Text.Encoding.UTF8.GetBytes(text));

    public static void Write(string file, byte[] bytes)
    {
        string beside = file + ".new";
        using (var stream = File.Create(beside))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        File.Move(beside, file, overwrite: true);
    }
}
