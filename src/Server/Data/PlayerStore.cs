using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Stores players, accounts, sessions and brawls in SQLite. Players who play are kept in memory too.</summary>
sealed class PlayerStore : IDisposable
{
    /// <summary>Uids must fit into 32 bits and stay below the game's number for "no account".</summary>
    const long FirstUid = 10001;

    /// <summary>
    /// Milliseconds for which fights and brawls are kept. A player who hasn't fetched his pay by then loses it.
    /// </summary>
    const long Kept = 90L * 24 * 3_600_000;

    // Error codes of SQLite.
    const int DiskError = 10, DiskFull = 13;

    /// <summary>What the leaderboard reads of a player. It finds the best with an index on these, so that it needn't read all players.</summary>
    const string Season = "state->>'$.prestige.seasonId'", Stars = "state->>'$.prestige.stars'";

    readonly SqliteConnection m_Db;
    readonly SavedGames? m_Saved;
    readonly IDisposable? m_Folder;
    readonly Dictionary<string, Session> m_Sessions = [];
    readonly Dictionary<long, (Player Player, string Stored)> m_Players = [];
    readonly List<(string Kind, string Id, long Uid)> m_Accounts = [];
    readonly List<(long Season, long Uid, int Stars)> m_Seasons = [];

    /// <summary>The brawl that the present request works on.</summary>
    (BrawlRoom Room, string Stored)? m_Room;

    /// <summary>Without a folder everything is kept in memory.</summary>
    public PlayerStore(string folder, Action<string> log)
    {
        if (folder.Length == 0)
        {
            m_Db = new SqliteConnection("Data Source=:memory:;Pooling=False");
            m_Db.Open();
            Key = Prepare(log);
            return;
        }
        m_Folder = DataFolderLock.Take(folder);
        try
        {
            m_Saved = new(folder, log);
            m_Db = m_Saved.Open();
            Key = Prepare(log);
        }
        catch (Exception e)
        {
            m_Db?.Dispose();
            m_Folder.Dispose();   // otherwise the next try to start the servers would find the folder in use
            if (e is SqliteException { SqliteErrorCode: DiskError or DiskFull }) throw new IOException($"{folder} can't be written to. Is the disk full?", e);
            throw;
        }
    }

    /// <summary>Creates missing tables and a missing <see cref="Key"/>, and returns the key.</summary>
    byte[] Prepare(Action<string> log)
    {
        Run("""
            PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL;
            CREATE TABLE IF NOT EXISTS player(uid INTEGER PRIMARY KEY, state TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS account(kind TEXT, id TEXT, uid INTEGER NOT NULL, PRIMARY KEY(kind, id)) WITHOUT ROWID;
            CREATE TABLE IF NOT EXISTS setting(name TEXT PRIMARY KEY, value BLOB NOT NULL) WITHOUT ROWID;
            CREATE TABLE IF NOT EXISTS session(token TEXT PRIMARY KEY, uid INTEGER NOT NULL UNIQUE, number INTEGER, method TEXT, answer TEXT) WITHOUT ROWID;
            CREATE TABLE IF NOT EXISTS opened(token TEXT PRIMARY KEY, uid INTEGER NOT NULL, number INTEGER, method TEXT, answer TEXT) WITHOUT ROWID;
            CREATE TABLE IF NOT EXISTS brawl(id TEXT PRIMARY KEY, startTime INTEGER, state TEXT NOT NULL) WITHOUT ROWID;
            CREATE TABLE IF NOT EXISTS fight(id TEXT PRIMARY KEY, winner INTEGER, time INTEGER) WITHOUT ROWID;
            """);
        if (Ask("SELECT 1 FROM sqlite_master WHERE name='season'") == null) BeginSeasons();
        AddIndexes(log);
        Run("INSERT OR IGNORE INTO setting VALUES('key',$a)", RandomNumberGenerator.GetBytes(32));
        return (byte[])Ask("SELECT value FROM setting WHERE name='key'")!;
    }

    /// <summary>Makes the table of finished seasons. In older files, only the players' states tell of them, and only of the last one of each.</summary>
    void BeginSeasons() => Run($"""
        BEGIN;
        CREATE TABLE season(season INTEGER, uid INTEGER, stars INTEGER NOT NULL, PRIMARY KEY(season, uid)) WITHOUT ROWID;
        INSERT INTO season SELECT IFNULL(state->>'$.lastSeason', {Season}-1), uid, state->>'$.prestige.lastStars' FROM player
            WHERE state->>'$.prestige.lastStars'>0;
        DROP INDEX IF EXISTS playerLastSeason;
        COMMIT;
        """);

    /// <summary>The leaderboard also works without its indexes, only slower. So a full disk must not keep the server from starting.</summary>
    void AddIndexes(Action<string> log)
    {
        try
        {
            Run($"""
                CREATE INDEX IF NOT EXISTS playerSeason ON player({Season}, {Stars} DESC);
                CREATE INDEX IF NOT EXISTS seasonStars ON season(season, stars DESC);
                """);
        }
        catch (SqliteException e) { log($"the leaderboard has no indexes: {e.Message}"); }
    }

    /// <summary>A random key of this database. Open ids are derived with it.</summary>
    public byte[] Key { get; }

    /// <summary>A message for the player about damaged progress; empty when all is well.</summary>
    public string Notice => m_Saved?.Notice ?? "";

    /// <summary>Texts that prove an account are only stored as digests.</summary>
    static string Digest(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    public long FindAccount(string kind, string proof) => Ask("SELECT uid FROM account WHERE kind=$a AND id=$b", kind, Digest(proof)) as long? ?? 0;

    /// <summary>The account is stored with the player at the end of the request.</summary>
    public void SetAccount(string kind, string proof, long uid) => m_Accounts.Add((kind, Digest(proof), uid));

    /// <summary>Keeps the stars that a player has at the end of a season. They are stored with the player at the end of the request.</summary>
    public void KeepStars(long season, Player player) => m_Seasons.Add((season, player.uid, player.prestige.stars));

    public long NextUid() => Math.Max(FirstUid, (Ask("SELECT MAX(uid) FROM player") as long? ?? 0) + 1);

    public Player? FindPlayer(long uid)
    {
        if (m_Players.TryGetValue(uid, out var known)) return known.Player;
        if (Ask("SELECT state FROM player WHERE uid=$a", uid) is not string text) return null;
        var player = JsonMapper.ToObject<Player>(text);
        m_Players[uid] = (player, text);
        return player;
    }

    public Session? FindSession(string token)
    {
        if (!m_Sessions.TryGetValue(token, out var session)) m_Sessions[token] = session = ReadSession(token)!;
        if (session == null) m_Sessions.Remove(token);
        else if (FindPlayer(session.Player.uid) is { } player) session.Player = player;
        return session;
    }

    Session? ReadSession(string token)
    {
        using var command = Command("""
            SELECT uid, number, method, answer, 1 FROM session WHERE token=$a UNION ALL SELECT uid, number, method, answer, 0 FROM opened WHERE token=$a
            """, token);
        using var row = command.ExecuteReader();
        return row.Read() && FindPlayer(row.GetInt64(0)) is { } player
            ? new(token, player) { Number = row.GetInt64(1), Method = row.GetString(2), Answer = row.GetString(3), IsInUse = row.GetBoolean(4) } : null;
    }

    /// <summary>
    /// The player's earlier session ends with the first request of the new one. So a login that is delivered late can't end a session that is in use.
    /// </summary>
    public Session OpenSession(Player player)
    {
        m_Saved?.KeepDailyCopy(m_Db);
        var session = new Session(Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16)), player);
        return m_Sessions[session.Token] = session;
    }

    public BrawlRoom? FindBrawl(string id)
    {
        if (m_Room?.Room.id == id) return m_Room?.Room;
        if (Ask("SELECT state FROM brawl WHERE id=$a", id) is not string text) return null;
        m_Room = (JsonMapper.ToObject<BrawlRoom>(text), text);
        return m_Room?.Room;
    }

    public void AddBrawl(BrawlRoom room)
    {
        Run("DELETE FROM brawl WHERE startTime<$a", room.startTime - Kept);
        m_Room = (room, "");
    }

    /// <summary>Returns null for a draw or an unknown fight.</summary>
    public long? FindWinner(string fight) => Ask("SELECT winner FROM fight WHERE id=$a", fight) as long?;

    /// <summary>Stored because both players must get the same result, even if one asks for it after a restart.</summary>
    public void KeepWinner(string fight, long winner, long now)
    {
        Run("DELETE FROM fight WHERE time<$a", now - Kept);
        Run("INSERT OR IGNORE INTO fight VALUES($a,$b,$c)", fight, winner, now);
    }

    /// <summary>
    /// Stores player and answer in one transaction. A request that has changed nothing isn't stored, because after a restart it can run again. The
    /// session is changed last, so that an answer that couldn't be stored isn't given again.
    /// </summary>
    public void Save(Session session, long number, string method, string answer)
    {
        Store(session, number, method, answer);
        (session.Number, session.Method, session.Answer) = (number, method, answer);
    }

    void Store(Session session, long number, string method, string answer)
    {
        var player = session.Player;
        string state = JsonMapper.ToText(player);
        var brawl = m_Room;
        m_Room = null;
        string room = brawl == null ? "" : JsonMapper.ToText(brawl.Value.Room);
        if (room == (brawl?.Stored ?? "") && session.IsInUse && m_Accounts.Count == 0 && m_Players.TryGetValue(player.uid, out var known)
            && known.Stored == state)
            return;
        using var transaction = m_Db.BeginTransaction();
        Run("INSERT OR REPLACE INTO player VALUES($a,$b)", player.uid, state);
        bool isOpened = session.Method.Length == 0;
        Run($"INSERT OR REPLACE INTO {(isOpened ? "opened" : "session")} VALUES($a,$b,$c,$d,$e)", session.Token, player.uid, number, method, answer);
        if (!isOpened && !session.IsInUse) EndOthers(session);
        foreach (var (kind, id, uid) in m_Accounts) Run("INSERT OR REPLACE INTO account VALUES($a,$b,$c)", kind, id, uid);
        foreach (var (season, uid, stars) in m_Seasons) Run("INSERT OR REPLACE INTO season VALUES($a,$b,$c)", season, uid, stars);
        if (brawl != null) Run("INSERT OR REPLACE INTO brawl VALUES($a,$b,$c)", brawl.Value.Room.id, brawl.Value.Room.startTime, room);
        transaction.Commit();
        m_Accounts.Clear();
        m_Seasons.Clear();
        session.IsInUse = !isOpened;
        m_Players[player.uid] = (player, state);
    }

    void EndOthers(Session session)
    {
        Run("DELETE FROM opened WHERE uid=$a", session.Player.uid);
        foreach (var other in m_Sessions.Values.Where(s => s != session && s.Player.uid == session.Player.uid).ToArray()) m_Sessions.Remove(other.Token);
    }

    /// <summary>Returns the players with the most stars in a season, each with these stars.</summary>
    public List<(Player Player, int Stars)> BestOf(long season, int count = 100)
    {
        using var command = Command($"""
            SELECT uid, won FROM (
                SELECT * FROM (SELECT uid, {Stars} AS won FROM player WHERE {Season}=$a ORDER BY won DESC, uid LIMIT $b)
                UNION ALL
                SELECT * FROM (SELECT uid, stars AS won FROM season JOIN player USING(uid) WHERE season=$a AND {Season}<>$a AND stars>0
                    ORDER BY won DESC, uid LIMIT $b)
            ) ORDER BY won DESC, uid LIMIT $b
            """, season, count);
        using var row = command.ExecuteReader();
        var best = new List<(long Uid, int Stars)>();
        while (row.Read()) best.Add((row.GetInt64(0), row.GetInt32(1)));
        return best.ConvertAll(one => (FindPlayer(one.Uid)!, one.Stars));
    }

    /// <summary>Drops what a failed request has changed. The player is read from the database again next time.</summary>
    public void Forget(Player? player, Session? begun = null)
    {
        if (begun != null) m_Sessions.Remove(begun.Token);
        m_Accounts.Clear();
        m_Seasons.Clear();
        m_Room = null;
        if (player != null) m_Players.Remove(player.uid);
    }

    SqliteCommand Command(string sql, params object[] values)
    {
        var command = m_Db.CreateCommand();
        command.CommandText = sql;
        for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + (char)('a' + i), values[i]);
        return command;
    }

    void Run(string sql, params object[] values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    object? Ask(string sql, params object[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar();
    }

    public void Dispose()
    {
        m_Saved?.KeepCopy(m_Db);
        m_Db.Dispose();
        m_Folder?.Dispose();
    }
}
