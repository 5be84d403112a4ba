namespace Engine;

/// <summary>Writes a new file first and then renames it. If the process ends in between, the last whole version remains.</summary>
public static class AtomicFile
{
    const int Tries = 10, Wait = 10;

    public static void Write(string file, string text) => Write(file, System.Text.Encoding.UTF8.GetBytes(text));

    public static void Write(string file, byte[] bytes)
    {
        string beside = file + ".new";
        using (var stream = File.Create(beside))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        Replace(file, beside);
    }

    /// <summary>
    /// Gives a file the name of another one, which it replaces. On Windows virus scanners and backup programs hold new files for some milliseconds,
    /// and nobody can rename or replace them meanwhile. So it tries again for a tenth of a second.
    /// </summary>
    public static void Replace(string file, string newFile)
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                File.Move(newFile, file, overwrite: true);
                return;
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && tries < Tries && e is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(Wait);
            }
        }
    }
}
