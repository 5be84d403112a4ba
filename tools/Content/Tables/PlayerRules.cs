/*
 * Compares the records of player levels, avatars, guns and equipment slots with each other and
 * reports each broken rule through set.Must, which adds a fault and lets the check go on. Check is
 * the only entry; it runs the parts one after the other, and none of them needs the result of
 * another. TableFiles.Pack calls it only if the field and id rules found no fault, so the code
 * here looks up ids without guarding. Positions in the lists matter, because levels are compared
 * with their neighbours.
 */
using System.Globalization;

/// <summary>Checks the levels of the player, the portraits and the equipment.</summary>
static class PlayerRules
{
    public static void Check(TableSet set)
    {
        CheckLevels(set);
        CheckHeads(set);
        // Guns and slots obey the same cost rules, so both are cut down to the same tuples, and
        // CheckEquipment needs to know neither record type.
        CheckEquipment(set, "weapon", "weaponlevel", set.Records.All<TblWeaponData>().Select(gun => (gun.serverId, gun.expType)),
            set.Records.All<TblWeaponLevel>().Select(row => (row.serverId, row.weaponId, row.level, row.levelupCost)));
        CheckEquipment(set, "equipslot", "equiplevel", set.Records.All<TblEquipSlot>().Select(slot => (slot.serverId, slot.expType)),
            set.Records.All<TblEquipLevel>().Select(row => (row.serverId, row.equipSlotId, row.level, row.levelupCost)));
        CheckSlots(set);
        foreach (var looks in set.Records.All<TblWeaponData>().GroupBy(gun => gun.clothSubType).Where(guns => guns.Count() > 1))
            set.Must(false, "weapon", $"{looks.Last().serverId}.clothSubType", "belongs to another gun");
    }

    static void CheckLevels(TableSet set)
    {
        var levels = set.Records.All<TblUserLevel>();
        for (int i = 0; i < levels.Count; i++)
        {
            var row = levels[i];
            set.Must(row.level == i + 1, "userlevel", $"{row.serverId}.level", $"must be {i + 1}: levels run from 1 without a gap");
            // The id follows from the level: level 12 must have the id 3700012.
            set.Must(row.serverId == (3700000 + row.level).ToString(CultureInfo.InvariantCulture), "userlevel", row.serverId,
                "must be 3700000 + level");
            set.Must(row.userExp.Keys.All(item => item == TableSet.Experience), "userlevel", $"{row.serverId}.userExp",
                $"takes experience ({TableSet.Experience}) and nothing else");
            // The rise is strict, so two levels with equal experience are a fault. Testing i == 0
            // first keeps levels[i - 1] from reading before the list.
            set.Must(i == 0 ? row.userExp.Count == 0 : row.UserExp > levels[i - 1].UserExp, "userlevel", $"{row.serverId}.userExp",
                i == 0 ? "must be {}: everyone begins there" : "must rise from level to level");
        }
    }

    static void CheckHeads(TableSet set)
    {
        var heads = set.Records.All<TblAvatar>();
        // Sorting makes gaps and duplicates show up alike: with the indexes 1, 2, 4 the third must
        // be 3, and with 1, 2, 2 as well. Heads with an index of 0 or less aren't offered and may
        // stand anywhere.
        var offered = heads.Where(head => head.index > 0).OrderBy(head => head.index).ToList();
        for (int i = 0; i < offered.Count; i++)
            set.Must(offered[i].index == i + 1, "avatar", $"{offered[i].serverId}.index",
                $"must be {i + 1}: they run from 1 without a gap");
        set.Must(offered[0].value <= 1, "avatar", $"{offered[0].serverId}.value", "must be 1: the first head is free");
        // At least two heads need a weight above 0. No single record is to blame if they don't, so
        // the fault goes to the first one.
        set.Must(heads.Count(head => head.brawlJoinWeight > 0) > 1, "avatar", heads[0].serverId, "needs a brawlJoinWeight, as does one other");
        // Both tables are joined into one list, and each entry carries its table's name so that
        // the fault is reported in the right file.
        foreach (var (table, id, avatar, clothes) in set.Records.All<TblAiPlayerData>().Select(o => ("aiplayermodel", o.serverId, o.avatar, o.clothSetId))
            .Concat(set.Records.All<TblBrawlGuest>().Select(guest => ("brawlguest", guest.serverId, guest.avatar, guest.clothSetId))))
            set.Must(heads.First(head => head.serverId == avatar.ToString(CultureInfo.InvariantCulture)).index < 0 && clothes > 0,
                table, $"{id}.avatar", "must be his own face, drawn from his clothSetId by Textures/Avatar/Opponents.cs: a player could have this one");
        foreach (var head in heads)
        {
            set.Must(head.type is "USER_LEVELUP" or "PVP_WIN", "avatar", $"{head.serverId}.type", "must be USER_LEVELUP or PVP_WIN");
            if (head.index > 0) set.NeedText("avatar", head.serverId, "name_" + head.serverId);
        }
    }

    /// <summary>Each level from 2 on must cost the gun's or slot's own experience and one other thing.</summary>
    static void CheckEquipment(TableSet set, string owners, string levels, IEnumerable<(string Id, string Exp)> all,
        IEnumerable<(string Id, string Owner, int Level, OrderedDictionary<int, int> Cost)> rows)
    {
        // Maps a gun's or slot's id to the id of its own experience item. ToDictionary throws on a
        // second equal key, so equipexp may name each owner only once.
        var own = set.Records.All<TblEquipExp>().ToDictionary(exp => exp.equipId, exp => exp.serverId);
        foreach (var (id, exp) in all)
            set.Must(own.GetValueOrDefault(id) == exp, owners, $"{id}.expType", $"must be {own.GetValueOrDefault(id)}, which equipexp gives to it");
        foreach (var (id, owner, level, cost) in rows)
        {
            // What remains after taking away the owner's experience. A missing cost counts as an
            // empty one.
            var others = (cost ?? []).Keys.Select(item => item.ToString(CultureInfo.InvariantCulture))
                .Where(item => item != own.GetValueOrDefault(owner)).ToList();
            // Compares two truths: a cost at level 1 is a fault, and so is level 2 without one.
            set.Must(cost is { Count: > 0 } == level > 1, levels, $"{id}.levelupCost", "is for level 2 and above");
            // Two items with one foreign among them means that the other is the owner's
            // experience. Two foreign items give others.Count 2 and fail. An empty cost passes,
            // because the rule above has judged it already.
            set.Must(cost is not { Count: > 0 } || cost.Count == 2 && others.Count == 1, levels, $"{id}.levelupCost",
                "must be its own experience and one other thing");
            foreach (string item in others) set.NeedText(levels, id, "need_res_" + item);
        }
    }

    static void CheckSlots(TableSet set)
    {
        foreach (var row in set.Records.All<TblEquipLevel>())
        {
            var slot = set.Records.Need<TblEquipSlot>(row.equipSlotId);
            bool fits = row.showAttrValues.Count == slot.showAttrValuesMin.Count && row.showAttrValues.Count == slot.showAttrValuesMax.Count;
            set.Must(fits, "equiplevel", $"{row.serverId}.showAttrValues", "must be as long as the slot's lists");
            // Zip stops at the shorter list, so the values are compared only if the lengths fit. A
            // value equal to the maximum is allowed.
            set.Must(!fits || row.showAttrValues.Zip(slot.showAttrValuesMax).All(pair => pair.First <= pair.Second), "equiplevel",
                $"{row.serverId}.showAttrValues", "is above the slot's showAttrValuesMax");
        }
        // A single slot may have 0 health at level 1 as long as the sum over all slots is above 0.
        var first = set.Records.All<TblEquipLevel>().Where(row => row.level == 1).ToList();
        set.Must(first.Sum(row => row.health) > 0, "equiplevel", $"{first[0].serverId}.health",
            "is 0 for all slots together at level 1: the page before a duel can't draw that");
    }
}
