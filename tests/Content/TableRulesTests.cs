using Xunit;

public sealed class TableRulesTests : IDisposable
{
    static readonly string s_content = Path.Combine(Repository, "content"), s_made = Path.Combine(Repository, "tools", "Art", "obj", "made");

    readonly string m_Folder = Directory.CreateTempSubdirectory("tables").FullName;

    static string Repository
    {
        get
        {
            string? folder = AppContext.BaseDirectory;
            while (folder != null && !File.Exists(Path.Combine(folder, "Game.slnx"))) folder = Path.GetDirectoryName(folder);
            return folder!;
        }
    }

    public TableRulesTests()
    {
        foreach (string part in (string[])["Config", "Language", "Prefabs/Battle/AiBehaviour"])
            foreach (string file in Directory.EnumerateFiles(Path.Combine(s_content, part))) Copy(Path.GetRelativePath(s_content, file));
        Copy("Character/avatar.json");
    }

    void Copy(string file)
    {
        string to = Path.Combine(m_Folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(to)!);
        File.Copy(new ContentFolder(s_content, s_made).FullPath(file), to);
    }

    public void Dispose() => Directory.Delete(m_Folder, recursive: true);

    List<string> Check()
    {
        var faults = new Faults();
        TableFiles.Pack(new ContentFolder(m_Folder), new Package(), faults);
        return [.. faults.Errors.Select(fault => $"{Path.GetFileNameWithoutExtension(fault.File)} {fault.What}")];
    }

    [Fact]
    public void TheTablesKeepTheirRules() => Assert.Empty(Check());

    [Fact]
    public void ATextThatStandsTwiceIsNamedWithItsFile()
    {
        string file = Path.Combine(m_Folder, "Language", "ads.en_us.json"), json = File.ReadAllText(file);
        File.WriteAllText(file, json.Insert(json.IndexOf('{') + 1, """ "film_pots": { "content": "again" },"""));
        string message = Assert.Throws<ContentException>(Check).Message;
        Assert.StartsWith("content/Language/ads.en_us.json(", message);
        Assert.Contains("film_pots", message);
    }

    [Fact]
    public void NotesBetweenTheRecordsAreFine()
    {
        string file = Path.Combine(m_Folder, "Config", "weapon.json"), json = File.ReadAllText(file);
        int open = json.IndexOf('{') + 1;
        File.WriteAllText(file, json[..open] + """ "bows": "come later", "plans": { "index": [1, 2] },""" + json[open..]);
        Assert.Empty(Check());
    }

    [Theory]
    [InlineData("weapon", "\"index\": 1,", "\"idnex\": 1,", "weapon 1001001.idnex is unknown to the game")]
    [InlineData("weapon", "\"phaseCharge\": 48", "\"phaseCharge\": 5.5", "weapon 1001001.phaseCharge 5.5 is not of the type i")]
    [InlineData("weapon", "\"phaseCharge\": 48,", "", "weapon 1001001.phaseCharge is missing")]
    [InlineData("weapon", "\"bulletType\": 1,", "\"bulletType\": 0,", "weapon 1003001.bulletType is 0 by itself: leave it out")]
    [InlineData("weapon", "\"lvStartId\": \"3001001\"", "\"lvStartId\": \"3001002\"", "weaponlevel 3001002 is level 1 of 1001001")]
    [InlineData("weapon", "\"name\": \"name_1001001\"", "\"name\": \"nothing\"", "weapon 1001001.name needs the text nothing, which isn't there")]
    [InlineData("fightprop", "\"3110001\", \"type\": 1", "\"3110001\", \"type\": 4", "fightprop 1100010 needs the text attri_benefit_1100010")]
    [InlineData("weapon", "\"clothSubType\": 1902", "\"clothSubType\": 1901", "weapon 1002001.clothSubType belongs to another gun")]
    [InlineData("clothpartauto", "\"emptySlots\": [\"hair\"], ", "", "clothpartauto 2809001.emptySlots must be [\"hair\"], as it's drawn")]
    [InlineData("item_obtain_way", "\"itemIdList\": [2809001]", "\"itemIdList\": []", "goods 4530901 sells 2809001, but the wardrobe doesn't know it")]
    [InlineData("aiplayermodel", "\"weaponLv\": 10,", "\"weaponLv\": 11,", "aiplayermodel 1310001 or another opponent needs a gun of level 10")]
    [InlineData("common", "\"fpsLevels\": [", "\"fpsLevels\": [0.01, ", "common fpsLevels must fall")]
    [InlineData("task", "\"gameActionId\": 3,", "\"gameActionId\": 33,", "task 5800003.gameActionId is 33, which nobody counts")]
    [InlineData("fightbuff", "\"interval\": 1000", "\"interval\": 1007", "is not of the type ms (steps of 50)")]
    public void ASlipIsNamedWhereItStands(string table, string text, string slip, string fault)
    {
        string file = Path.Combine(m_Folder, "Config", table + ".json"), json = File.ReadAllText(file);
        int at = json.IndexOf(text, StringComparison.Ordinal);
        Assert.True(at >= 0, $"{table} has no {text} any more");
        File.WriteAllText(file, json[..at] + slip + json[(at + text.Length)..]);
        Assert.Contains(Check(), found => found.Contains(fault, StringComparison.Ordinal));
    }

    [Fact]
    public void LinesAreThoseOfTheField()
    {
        var text = new TableText("{\n \"1\": { \"a\": [{\"x\": 1},\n {\"x\": 2}],\n \"b\": 2 }, \"1\": {} }"u8.ToArray(), twice =>
            Assert.Equal("1", twice));
        Assert.Equal([2, 4, 2], [text.LineOf("1.a"), text.LineOf("1.b"), text.LineOf("1.c")]);
    }
}
