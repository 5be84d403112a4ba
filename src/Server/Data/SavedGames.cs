using System.Globalization;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The file with all players, and a copy in case it gets damaged. The copy is renewed when the server starts and ends, and once a day.
/// </summary>
sealed class SavedGames(string folder, Action<string> log)
{
    readonly string m_File = Path.Combine(folder, "server.db"), m_Copy = Path.Combine(folder, "server.copy.db");

    /// <summary>A message for the player about damaged progress; empty when all is well.</summary>
    public string Notice { get; private set; } = "";

    /// <summary>Opens the file. If it's damaged or gone, its copy or a new file takes its place.</summary>
    public SqliteConnection Open()
    {
        if (File.Exists(m_File) && new FileInfo(m_File).IsReadOnly) throw new IOException($"{m_File} can only be read.");
        // SQLite treats a file of one byte as an empty one.
        if (!File.Exists(m_File) || new FileInfo(m_File).Length <= 1) return TakeCopy("was gone") ?? Connect(m_File);
        if (TryConnect() is { } whole)
        {
            KeepCopy(whole);
            return whole;
        }
        string aside = Path.Combine(folder, $"server.damaged-{DateTime.Now:yyyyMMdd-HHmmss}.db");
        File.Move(m_File, aside, overwrite: true);
        DropJournal();
        if (TakeCopy("was damaged") is { } copy) return copy;
        Tell($"The saved progress is damaged, and there is no copy. It lies in {aside}; a new game begins.");
        return Connect(m_File);
    }

    /// <summary>Opens the copy in place of the lost file. Returns null when there is none, or when it can't be read either.</summary>
    /// <param name="what">What has happened to the lost file, for the message to the player.</param>
    SqliteConnection? TakeCopy(string what)
    {
        if (!File.Exists(m_Copy)) return null;
        DropJournal();
        File.Copy(m_Copy, m_File, overwrite: true);
        if (TryConnect() is not { } copy)
        {
            File.Delete(m_File);   // this file now holds the damaged copy, and a new game must not begin with it
            return null;
        }
        Tell($"The saved progress {what}. The copy of {File.GetLastWriteTime(m_Copy).ToString("MMMM d, HH:mm", CultureInfo.InvariantCulture)} takes its place.");
        return copy;
    }

    void Tell(string notice) => log(Notice = notice);

    /// <summary>SQLite would apply the journal of the lost file to the new one.</summary>
    void DropJournal()
    {
        foreach (string end in new[] { "-wal", "-shm" }) File.Delete(m_File + end);
    }

    /// <summary>Returns null when the file is damaged.</summary>
    SqliteConnection? TryConnect()
    {
        SqliteConnection? found = null;
        try
        {
            found = Connect(m_File);
            if (Ask(found, "PRAGMA quick_check(1)") is "ok" && ReadsPlayers(found)) return found;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Damaged or NoDatabase or NotOurs || e.SqliteExtendedErrorCode == Cut)
        {
            log($"{m_File}: {e.Message}");
        }
        found?.Dispose();
        return null;
    }

    /// <summary>Needed because SQLite's own check finds damaged pages, but not damaged texts in them.</summary>
    static bool ReadsPlayers(SqliteConnection connection)
    {
        if (Ask(connection, "SELECT count(*) FROM sqlite_master WHERE name='player'") is 0L) return true;
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT uid, state FROM player";
        using var rows = command.ExecuteReader();
        try
        {
            while (rows.Read())
                if (JsonMapper.ToObject<Player>(rows.GetString(1)).uid != rows.GetValue(0) as long?) return false;
            return true;
        }
        catch (JsonException) { return false; }
    }

    static object? Ask(SqliteConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }

    // Error codes of SQLite. `NotOurs` comes when a table has lost a column, `Cut` when a page is too short.
    const int NotOurs = 1, Damaged = 11, CantOpen = 14, NoDatabase = 26, Cut = 522;

    static SqliteConnection Connect(string file)
    {
        var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        try { connection.Open(); }
        catch (SqliteException e) when (e.SqliteErrorCode == CantOpen) { throw new IOException($"{file} can't be opened.", e); }
        return connection;
    }

    /// <summary>Called at each login, because a server may run for weeks.</summary>
    public void KeepDailyCopy(SqliteConnection connection)
    {
        if (!File.Exists(m_Copy) || DateTime.UtcNow - File.GetLastWriteTimeUtc(m_Copy) > TimeSpan.FromDays(1)) KeepCopy(connection);
    }

    public void KeepCopy(SqliteConnection connection)
    {
        string unfinished = m_Copy + ".new";
        try
        {
            File.Delete(unfinished);
            using (var copy = Connect(unfinished)) connection.BackupDatabase(copy);
            File.Move(unfinished, m_Copy, overwrite: true);
        }
        catch (Exception e) when (e is IOException or SqliteException or UnauthorizedAccessException) { log($"no copy of server.db: {e.Message}"); }
    }
}
