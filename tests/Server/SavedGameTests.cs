using System.Text;
using Microsoft.Data.Sqlite;
using Xunit;

public sealed class SavedGameTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(m_Folder, true);

    string Db => Path.Combine(m_Folder, "server.db");

    static int Coins(Client client) => client.Get<ServerResourceInfo>("resourceInfo").resource!.GetValueOrDefault(2001001);

    [Theory]
    [InlineData("deleted"), InlineData("emptied"), InlineData("a byte"), InlineData("overwritten"), InlineData("cut"), InlineData("clipped")]
    [InlineData("misspelt"), InlineData("renamed"), InlineData("without key")]
    public void ADamagedFileIsReplacedByItsCopy(string how)
    {
        using (var client = new Client(m_Folder))
        {
            client.LoginAsGuest();
            client.Duel(BattleResultType.Win);
        }
        Disk("UPDATE player SET state = state || printf('%9000s', '')");   // fills the file's last page, so that case "clipped" damages the player
        var bytes = File.ReadAllBytes(Db);
        if (how == "deleted") File.Delete(Db);
        else File.WriteAllBytes(Db, how switch
        {
            "emptied" => [],
            "a byte" => [0],
            "cut" => bytes[..(bytes.Length / 2)],
            "clipped" => bytes[..^100],
            "misspelt" => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(bytes).Replace("\"2001001\":", "\"2oo1001\":")),
            "renamed" => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(bytes).Replace("state TEXT", "stale TEXT")),
            "without key" => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(bytes).Replace("PRIMARY KEY, state", "PRIMARX KEY, state")),
            _ => [.. bytes.Select(b => (byte)~b)],
        });
        using (var client = new Client(m_Folder))
        {
            Assert.Contains("copy", client.Notice);
            client.LoginAsGuest();
            Assert.Equal(80, Coins(client));
        }
        using (var again = new Client(m_Folder)) Assert.Equal("", again.Notice);
    }

    [Theory]
    [InlineData("server.db"), InlineData("server.copy.db")]
    public void WithoutAWholeCopyTheDamagedFileIsKeptAndNamed(string last)
    {
        foreach (string file in new[] { "server.db", last })
            File.WriteAllText(Path.Combine(m_Folder, file), "this is no database, and hasn't been one for a while");
        using var client = new Client(m_Folder);
        Assert.Contains(Directory.GetFiles(m_Folder, "server.damaged-*").Single(), client.Notice);
        client.LoginAsGuest();
        Assert.Equal(0L, client.Header["errCode"]);
    }

    [Fact]
    public void WhatCouldNotBeWrittenHasNotHappened()
    {
        using var client = new Client(m_Folder);
        client.LoginAsGuest();
        Disk("CREATE TRIGGER full BEFORE INSERT ON player BEGIN SELECT RAISE(FAIL, 'the disk is full'); END");
        client.Call("user_changeName", ("nickname", "Full"));
        Assert.NotEqual(0L, client.Header["errCode"]);
        Disk("DROP TRIGGER full");
        client.Send("user_changeName", ("nickname", "Full"));   // the same request again: now it must be carried out
        Assert.Equal(0L, client.Header["errCode"]);
        client.Call("login");
        Assert.Equal("Full", client.Get<ServerUserInfo>("userInfo").nickname);
    }

    /// <summary>Servers add the leaderboard's indexes to older files. That fails on a full disk, and here because their name is taken.</summary>
    [Fact]
    public void TheServerStartsWithoutIndexes()
    {
        using (var before = new Client(m_Folder)) before.LoginAsGuest();
        Disk("DROP INDEX playerSeason; CREATE TABLE playerSeason(taken)");
        using var client = new Client(m_Folder);
        client.LoginAsGuest();
        client.Call("prestige_getInfo", ("ranks", 1));
        Assert.Equal(0L, client.Header["errCode"]);
    }

    /// <summary>
    /// Ann has more stars than Bob and plays each season. When he comes back two seasons later, he must still be behind her, because he is paid for his
    /// place. In an old file, only her own state tells of that season.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoMissesASeasonFindsTheOthersWhereTheyWere(bool isOldFile)
    {
        const long season = 29 * 86_400_000L;
        long begun;
        using (var client = new Client(m_Folder))
        {
            begun = client.Now;
            client.LoginAsGuest("bob");
            client.Duel(BattleResultType.Win);
            client.LoginAsGuest("ann");
            for (int i = 0; i < 2; i++) client.Duel(BattleResultType.Win);
            client.Now += season;
            client.Duel(BattleResultType.Win);
        }
        if (isOldFile) Disk("DROP TABLE season");
        using var later = new Client(m_Folder) { Now = begun + 2 * season };
        later.LoginAsGuest("ann");
        long ann = later.Uid;
        later.LoginAsGuest("bob");
        var rows = later.Call("prestige_rankList").Get<ServerPrestigeRankInfo>("prestigeRankInfo").lastRankList!;
        int hers = rows.FindIndex(row => row.uid == ann), his = rows.FindIndex(row => row.uid == later.Uid);
        Assert.Equal((2, 1, true), (rows[hers].power, rows[his].power, hers < his));
    }

    /// <summary>A second server in the same folder must not start, because it would overwrite what players have earned on the first one.</summary>
    [Fact]
    public void ASecondServerInTheSameFolderSaysSo()
    {
        using (new Client(m_Folder)) Assert.Contains(m_Folder, Assert.ThrowsAny<IOException>(() => new Client(m_Folder)).Message);
        using (new Client(m_Folder)) { }
    }

    [Fact]
    public void WhoHasPlayedBeforeGetsNewGunsToo()
    {
        using (var client = new Client(m_Folder)) client.LoginAsGuest();
        Disk("UPDATE player SET state = json_remove(state, '$.weapons.1002001', '$.clothes.2819021')");   // as if the Cricket were new
        using var later = new Client(m_Folder);
        later.LoginAsGuest();
        Assert.Equal(2819021, later.Get<ServerWeaponListInfo>("weaponListInfo").weapons![1002001].skin);
        Assert.Contains(2819021, later.Get<ServerClothListInfo>("clothListInfo").clothList!.Keys);
    }

    void Disk(string sql)
    {
        using var other = new SqliteConnection($"Data Source={Db};Pooling=False");
        other.Open();
        using var command = other.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
