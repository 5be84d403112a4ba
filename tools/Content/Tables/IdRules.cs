using System.Globalization;

/// <summary>Checks that no two tables share an id, and that the levels of a thing have consecutive ids.</summary>
sealed class IdRules(TableSet set)
{
    // Records that the game asks for by their id.
    static readonly (string Table, string[] Ids)[] s_asked =
    [
        ("basic", ["1302001"]), ("bodypart", ["1200001", "1200002", "1200003"]), ("playermodel", ["1301001", "1301002"]), ("weapon", ["1001001"]),
        ("fightprop", ["1100037", "1100038"]), ("fightbuff", ["5200001", "5200011", "5200031", "5200401", "5200701", "5200801"]),
        ("weakguidestep", ["5403003", "5403009", "5403011"]),
    ];

    readonly Dictionary<string, string> m_TableOf = [];

    public static void Check(TableSet set)
    {
        var rules = new IdRules(set);
        rules.CheckIds();
        var drones = set.Records.All<TblPropertyData>().ToLookup(prop => prop.type == BattlePropType.Drone);
        rules.CheckLevels("weapon", "weaponlevel", set.Records.All<TblWeaponData>().Select(gun => (gun.serverId, gun.lvStartId)),
            id => set.Records.Get<TblWeaponLevel>(id) is { } row ? (row.weaponId, row.level) : null);
        rules.CheckLevels("fightprop", "fightpropLevel", drones[false].Select(prop => (prop.serverId, prop.lvStartId)),
            id => set.Records.Get<TblPropertyLevel>(id) is { } row ? (row.propId, row.level) : null);
        rules.CheckLevels("fightprop", "droneprop", drones[true].Select(prop => (prop.serverId, prop.lvStartId)),
            id => set.Records.Get<TblDroneProp>(id) is { } row ? (row.propId.ToString(CultureInfo.InvariantCulture), row.level) : null);
        rules.CheckLevels("equipslot", "equiplevel", set.Records.All<TblEquipSlot>().Select(slot => (slot.serverId, slot.lvStartId)),
            id => set.Records.Get<TblEquipLevel>(id) is { } row ? (row.equipSlotId, row.level) : null);
        rules.CheckEffects();
    }

    void CheckIds()
    {
        foreach (var (name, table) in set.Layout.Tables.Where(table => !table.Value.IsSingle))
            foreach (string id in set.RecordsOf(name).Select(record => record.Name))
            {
                set.Must(m_TableOf.TryAdd(id, name) || m_TableOf[id] == name, name, id, $"is also in {m_TableOf[id]}; no two tables may share an id");
                set.Must(int.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out int number), name, id, "must be a number");
                if (table.Ids is [var from, var to]) set.Must(number >= from && number <= to, name, id, $"is not within {from}..{to}");
            }
        foreach (var (name, ids) in s_asked)
            foreach (string id in ids) set.Must(set.HasId(name, id), name, id, "is missing; the game asks for it by this id");
    }

    /// <summary>Level n must have the id of level 1 plus n - 1. The ids before the first level and after the last one must be free.</summary>
    void CheckLevels(string owners, string levels, IEnumerable<(string Id, string First)> all, Func<string, (string Owner, int Level)?> read)
    {
        var seen = new HashSet<string>();
        foreach (var (owner, firstId) in all)
        {
            int first = int.Parse(firstId, CultureInfo.InvariantCulture), row = first;
            for (; read(Text(row)) is var (of, level) && of == owner; row++)
            {
                set.Must(level == row - first + 1, levels, Text(row), $"is level {row - first + 1} of {owner}");
                seen.Add(Text(row));
            }
            set.Must(row > first, owners, $"{owner}.lvStartId", $"names {first}, where {levels} has no level 1 for it");
            foreach (string beside in (string[])[Text(first - 1), Text(row)])
                if (m_TableOf.TryGetValue(beside, out var table))
                    set.Must(false, table, beside, $"stands beside the levels of {owner} in {levels}: leave that id free");
        }
        foreach (string id in set.RecordsOf(levels).Select(record => record.Name).Where(id => !seen.Contains(id)))
            set.Must(false, levels, id, $"is no level of any record in {owners}, or leaves a gap");
    }

    /// <summary>
    /// In skills whose kind has its own table (such as bombprop), the effectList of each level must begin with an id of that table. These ids must be
    /// consecutive.
    /// </summary>
    void CheckEffects()
    {
        foreach (var prop in set.Records.All<TblPropertyData>())
        {
            string? effects = prop.subType switch
            {
                BattlePropSubType.NativeProp or BattlePropSubType.PotionProp => "potionprop",
                BattlePropSubType.BarrageProp => "barrageprop",
                BattlePropSubType.BombProp => "bombprop",
                _ => null,
            };
            var levels = set.Records.All<TblPropertyLevel>()
                .Where(level => level.propId == prop.serverId && level.effectList is { Count: > 0 }).ToList();
            if (effects == null || levels.Count == 0) continue;
            int effect = (int)levels[0].effectList[0];
            foreach (var level in levels)
            {
                set.Must(level.effectList[0] == effect && set.HasId(effects, Text(effect)), "fightpropLevel",
                    $"{level.serverId}.effectList", $"must begin with {effect}, its row in {effects}");
                effect++;
            }
            if (m_TableOf.TryGetValue(Text(effect), out var table))
                set.Must(false, table, Text(effect), $"follows the last level of prop {prop.serverId}: leave that id free");
        }
    }

    static string Text(int id) => id.ToString(CultureInfo.InvariantCulture);
}
