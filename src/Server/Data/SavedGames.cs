using System.Globalization;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>The file with all players, and a copy of it from the server's last start or end, at most a day old: a damaged file doesn't cost everything.</summary>
sealed class SavedGames(string folder, Action<string> log)
{
    readonly string m_File = Path.Combine(folder, "server.db"), m_Copy = Path.Combine(folder, "server.copy.db");

    /// <summary>What a player must know about his progress; empty when all is well.</summary>
    public string Notice { get; private set; } = "";

    /// <summary>The connection is whole, whatever the file was.</summary>
    public SqliteConnection Open()
    {
        if (File.Exists(m_File) && new FileInfo(m_File).IsReadOnly) throw new IOException($"{m_File} can only be read.");
        if (!File.Exists(m_File) || new FileInfo(m_File).Length <= 1) return TakeCopy("was gone") ?? Connect(m_File);   // SQLite takes one byte for an empty file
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

    /// <summary>Null when there is none, or none that can be read.</summary>
    SqliteConnection? TakeCopy(string what)
    {
        if (!File.Exists(m_Copy)) return null;
        DropJournal();
        File.Copy(m_Copy, m_File, overwrite: true);
        if (TryConnect() is not { } copy)
        {
            File.Delete(m_File);   // damaged as well: nobody shall begin with it
            return null;
        }
        Tell($"The saved progress {what}. The copy of {File.GetLastWriteTime(m_Copy).ToString("MMMM d, HH:mm", CultureInfo.InvariantCulture)} takes its place.");
        return copy;
    }

    void Tell(string notice) => log(Notice = notice);

    /// <summary>A journal of the lost file would be played into the new one.</summary>
    void DropJournal()
    {
        foreach (string end in new[] { "-wal", "-shm" }) File.Delete(m_File + end);
    }

    /// <summary>Null when the file is damaged.</summary>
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

    /// <summary>SQLite vouches for its pages, not for what stands in them.</summary>
    static bool ReadsPlayers(SqliteConnection connection)
    {
        if (Ask(connection, "SELECT count(*) FROM sqlite_master WHERE name='player'") is 0L) return true;
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT state FROM player";
        using var rows = command.ExecuteReader();
        try
        {
            while (rows.Read()) JsonMapper.ToObject<Player>(rows.GetString(0));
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

    // SQLite's own numbers. The first: a table has lost a column; the last: a page is too short.
    const int NotOurs = 1, Damaged = 11, CantOpen = 14, NoDatabase = 26, Cut = 522;

    static SqliteConnection Connect(string file)
    {
        var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        try { connection.Open(); }
        catch (SqliteException e) when (e.SqliteErrorCode == CantOpen) { throw new IOException($"{file} can't be opened.", e); }
        return connection;
    }

    /// <summary>For a server that runs for weeks.</summary>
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
