/// <summary>Checks the configuration tables against their rules, then packs them scrambled.</summary>
static class TableFiles
{
    /// <summary>The game reads this list as plain text, so it isn't scrambled like the tables.</summary>
    public const string ObtainWays = "Config/item_obtain_way.json";

    public static TableSet Pack(ContentFolder content, Package package, Faults faults)
    {
        var set = new TableSet(content, faults);
        FieldRules.Check(set);
        IdRules.Check(set);
        if (faults.Count == 0)   // the other rules need correct ids and types
            foreach (var check in (Action<TableSet>[])[FightRules.Check, PlayerRules.Check, ClothRules.Check, SeasonRules.Check,
                ShopRules.Check, HintRules.Check, NameRules.Check])
                check(set);
        foreach (var (name, _) in ConfigTables.Types) package.Add($"Config/{name}.bytes", MyStream.Decryption(content.Read($"Config/{name}.json")));
        package.Add(ObtainWays, content.Read(ObtainWays));
        return set;
    }
}
