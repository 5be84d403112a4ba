namespace Server;

/// <summary>Only one game or server can use a data folder, because two would overwrite each other's progress.</summary>
public static class DataFolderLock
{
    /// <summary>What a lock of somebody else is called by Linux, macOS and Windows.</summary>
    const int LinuxWouldBlock = 11, MacWouldBlock = 35, WindowsSharingViolation = unchecked((int)0x80070020);

    /// <summary>Locks the folder until the result is disposed of. Throws a <see cref="FolderInUseException"/> if it can't be locked.</summary>
    /// <param name="patience">How many milliseconds another game may take to free the folder, because it may just be closing.</param>
    public static IDisposable Take(string folder, int patience = 0)
    {
        for (long end = Environment.TickCount64 + patience; ; Thread.Sleep(50))
        {
            try
            {
                Directory.CreateDirectory(folder);
                return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1);
            }
            catch (IOException e) when (e.HResult is LinuxWouldBlock or MacWouldBlock or WindowsSharingViolation)
            {
                if (Environment.TickCount64 >= end) throw new FolderInUseException(
                    $"The game is already running. Look for its window.\n(It uses {folder}. A second game needs another folder: --data FOLDER)");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                throw new FolderInUseException(
                    $"The game can't write to {folder}. The disk is full, or you may not write there.\n(The game can also use another folder: --data FOLDER)");
            }
        }
    }
}

/// <summary>Its message is written for the player.</summary>
public sealed class FolderInUseException(string message) : IOException(message);
