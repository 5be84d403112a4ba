namespace Server;

/// <summary>Only one game or server can use a data folder, because two would overwrite each other's progress.</summary>
public static class DataFolderLock
{
    /// <summary>Locks the folder until the result is disposed of. Throws a <see cref="FolderInUseException"/> if it can't be locked.</summary>
    public static IDisposable Take(string folder)
    {
        string file = Path.Combine(folder, "lock");
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new FolderInUseException(File.Exists(file) && e is IOException
                ? $"Another game is using {folder}. Give this one a folder of its own: --data FOLDER"
                : $"The game can't write to {folder}. Give it another folder: --data FOLDER");
        }
    }
}

/// <summary>Its message is written for the player.</summary>
public sealed class FolderInUseException(string message) : IOException(message);
