/// <summary>
/// A file that only one process has at a time. It keeps two builds from writing into the same folder, also if one of them belongs to a running game.
/// </summary>
static class Turn
{
    /// <summary>Waits until no other process has its turn. The turn ends when the result is disposed.</summary>
    public static IDisposable Await(string file)
    {
        while (true)
        {
            try { return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1); }
            catch (IOException) when (File.Exists(file)) { Thread.Sleep(50); }
        }
    }
}
