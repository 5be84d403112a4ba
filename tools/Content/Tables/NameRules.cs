using System.Globalization;

/// <summary>Checks that things that a player can own have a name and a description.</summary>
static class NameRules
{
    public static void Check(TableSet set)
    {
        foreach (var (table, describes) in (ReadOnlySpan<(string, string)>)[("clothpartauto", "dscpt_"), ("clothset", "dscpt_"),
            ("rewardbox", "dscpt_"), ("fightprop", "instru_")])
            foreach (var record in set.RecordsOf(table))
            {
                if (record.Value.TryGetProperty("isValid", out var valid) && valid.GetInt32() == 0) continue;   // only machine players wear these
                set.NeedText(table, record.Name, "name_" + record.Name);
                set.NeedText(table, record.Name, describes + record.Name);
            }
        foreach (var gun in set.Records.All<TblWeaponData>()) set.NeedText("weapon", gun.serverId, "temper_" + gun.serverId);
        foreach (int item in TableSet.Resources)
            foreach (string prefix in (string[])["name_", "dscpt_"]) set.NeedText("goods", "", prefix + Text(item));
        foreach (var prop in set.Records.All<TblPropertyData>()
            .Where(prop => prop.type == BattlePropType.Drone || (int)prop.subType is 402 or 403 or 404))
        {
            set.NeedText("fightprop", $"{prop.serverId}.subType", "fight_prop_sub_type_" + Text((int)prop.subType));
            set.NeedText("fightprop", prop.serverId, "does_" + prop.serverId);
            if (prop is { type: BattlePropType.ActiveProp, subType: BattlePropSubType.PotionProp })
                set.NeedText("fightprop", prop.serverId, "attri_benefit_" + prop.serverId);
        }

        var special = set.Records.All<TblDroneProp>().Where(drone => drone.specialLvlUp != 0).Select(drone => ("droneprop", drone.serverId))
            .Concat(set.Records.All<TblPropertyLevel>().Where(level => EffectOf(set, level) is { specialLvlUp: not 0 })
                .Select(level => ("fightpropLevel", level.serverId)));
        foreach (var (table, id) in special)
            foreach (string prefix in (string[])["special_unlock_", "special_attri_"]) set.NeedText(table, id, prefix + id);
    }

    static PropEffect? EffectOf(TableSet set, TblPropertyLevel level)
    {
        int id = (int)(level.effectList?.FirstOrDefault() ?? 0);
        return set.Records.Get<TblPotionProp>(id) ?? set.Records.Get<TblBombProp>(id) ?? (PropEffect?)set.Records.Get<TblBarrageProp>(id);
    }

    static string Text(int id) => id.ToString(CultureInfo.InvariantCulture);
}
