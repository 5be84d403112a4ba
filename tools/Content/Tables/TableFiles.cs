/// <summary>The configuration tables: held to their rules, then scrambled.</summary>
static class TableFiles
{
    /// <summary>A list, not a table: the game reads it as it stands.</summary>
    public const string ObtainWays = "Config/item_obtain_way.json";

    public static TableSet Pack(ContentFolder content, Package package, Faults faults)
    {
        var set = new TableSet(content, faults);
        FieldRules.Check(set);
        IdRules.Check(set);
        if (faults.Count == 0)   // the other rules trust ids and types
            foreach (var check in (Action<TableSet>[])[FightRules.Check, PlayerRules.Check, ClothRules.Check, SeasonRules.Check,
                ShopRules.Check, HintRules.Check, NameRules.Check])
                check(set);
        foreach (var (name, _) in ConfigTables.Types) package.Add($"Config/{name}.bytes", MyStream.Decryption(content.Read($"Config/{name}.json")));
        package.Add(ObtainWays, content.Read(ObtainWays));
        return set;
    }
}
