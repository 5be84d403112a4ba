using Xunit;

public class ConfigTablesTests
{
    static readonly ConfigTables s_tables = ConfigTables.FromFolder(Path.Combine(Repository, "content", "Config"));

    static string Repository
    {
        get
        {
            string? folder = AppContext.BaseDirectory;
            while (folder != null && !File.Exists(Path.Combine(folder, "Game.slnx"))) folder = Path.GetDirectoryName(folder);
            return folder!;
        }
    }

    [Fact]
    public void EveryTableHasRecords()
    {
        foreach (var (name, _) in ConfigTables.Types) Assert.True(File.Exists(Path.Combine(Repository, "content", "Config", name + ".json")), name);
        Assert.NotEmpty(s_tables.All<TblWeaponLevel>());
        Assert.Equal(120, s_tables.Single<TblCommon>().pvpTime);
    }

    [Fact]
    public void OnlyNumberedEntriesAreRecords()
    {
        var tables = new ConfigTables();
        tables.Add(typeof(TblColor), "color",
            """{ "note": "warm ones first", "7": { "color": "#ff0000" }, "old": { "color": [1] }, "3": {} }"""u8.ToArray());
        Assert.Equal(["7", "3"], tables.Ids<TblColor>());
        Assert.Equal("#ff0000", tables.All<TblColor>()[0].color);
    }

    [Fact]
    public void LevelsAreCopiesOfOnesOwn()
    {
        var level = TblWeaponLevel.FromWeaponSid(s_tables, 1001001, 2)!;
        Assert.Equal("3001002", level.serverId);
        level.aiBodyPartAccuracy[0] = -1;
        Assert.NotEqual(-1, s_tables.Need<TblWeaponLevel>("3001002").aiBodyPartAccuracy[0]);
        Assert.Null(TblWeaponLevel.FromWeaponSid(s_tables, 1001001, 9999));
    }

    [Theory]
    [InlineData("1:2001002:0,2:2001002:100", 0, 0)]
    [InlineData("1:2001002:0,2:2001002:100", 7, 100)]
    [InlineData("1:-1:0", 0, null)]
    public void ChangesOfNameHaveTheirPrice(string costs, int earlier, int? amount) =>
        Assert.Equal(amount, new TblCommon { changeNameCost = costs }.GetNameEditCost(earlier)?.Amount);

    [Fact]
    public void ABrokenTableFailsWithItsName() =>
        Assert.Contains("weapon",
            Assert.Throws<InvalidDataException>(() =>
            ConfigTables.Load(name => name == "weapon" ? "{ \"1\": "u8.ToArray() : null)).Message);
}
