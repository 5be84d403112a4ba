using System.Globalization;

/// <summary>Checks buffs, machine players and the common settings of a fight.</summary>
static class FightRules
{
    // How many numbers each kind of buff needs in effectList and in aiEffectList, and what they mean.
    static readonly Dictionary<int, (int Effects, int AiEffects)> s_buffs = new()
    {
        [5200001] = (0, 0),   // dodge
        [5200011] = (0, 0),   // manual reload; it needs only the buff's duration
        [5200021] = (3, 0),   // shield of the avenge drone: ms on, ms off, percent by which it draws more fire
        [5200031] = (0, 0),   // a barrage flies in and hits
        [5200101] = (1, 0),   // heals: share of the full health at each interval
        [5200201] = (1, 0),   // gun damage: share added
        [5200301] = (0, 1),   // dizzy: change of a machine player's accuracy in percent
        [5200401] = (0, 1),   // blind: change of a machine player's accuracy in percent
        [5200501] = (2, 0),   // hits can add a buff to the target: chance in percent, id of that buff
        [5200601] = (1, 0),   // a drone lets its owner aim, fire and reload faster: share added
        [5200701] = (0, 0),   // the holder is hidden
        [5200801] = (1, 0),   // the holder aims, fires and reloads faster: share added
        [5290001] = (2, 0),   // damage of one gun: id of the gun, share added
        [5290601] = (2, 0),   // gun damage done to one body part: part, share added
        [5290701] = (1, 0),   // gun damage done to body and limbs: share added
        [5290801] = (1, 0),   // less gun damage taken: share
        [5290901] = (2, 0),   // less gun damage taken at one body part: part, share
        [5291001] = (1, 0),   // less gun damage taken at body and limbs: share
        [5291101] = (1, 0),   // moves faster: cm a second
        [5291301] = (1, 0),   // reloads faster: share added
        [5291401] = (1, 0),   // more health in a brawl: share that the server adds
    };

    /// <summary>The levels of these props hold plain values, not the id of another record.</summary>
    static readonly string[] s_plainProps = ["1100001", "1100002", "1100005", "1100008"];

    public static void Check(TableSet set)
    {
        foreach (var buff in set.Records.All<TblFightBuff>()) CheckBuff(set, buff);
        foreach (var prop in set.Records.All<TblPropertyData>()) CheckProp(set, prop);
        CheckMachinePlayers(set);
        CheckCommon(set, set.Records.Single<TblCommon>());
    }

    static void CheckBuff(TableSet set, TblFightBuff buff)
    {
        void Must(bool holds, string field, string fault) => set.Must(holds, "fightbuff", $"{buff.serverId}.{field}", fault);
        Must(s_buffs.TryGetValue(buff.logicId, out var wanted), "logicId", $"names the kind {buff.logicId}, which isn't there: a new kind begins in tools/Content/Tables/FightRules.cs");
        Must((buff.effectList?.Count ?? 0) >= wanted.Effects, "effectList", $"needs {wanted.Effects} numbers");
        Must((buff.aiEffectList?.Count ?? 0) >= wanted.AiEffects, "aiEffectList", $"needs {wanted.AiEffects} numbers");
        Must(buff.logicId != 5200101 || buff.interval > 0, "interval", "is needed by a buff that heals");
        Must(buff.type == BattlePropType.BrawlBuff || set.Records.Get<TblFightBuff>(buff.logicId) != null, "logicId",
            "must be a record too: the fight shows a buff by its kind");
    }

    static void CheckProp(TableSet set, TblPropertyData prop)
    {
        int kind = (int)prop.subType;
        set.Must(!s_plainProps.Contains(prop.serverId) || kind is < 401 or > 404, "fightprop", $"{prop.serverId}.subType",
            "must be none of 401 to 404: its levels hold plain values");
        if (kind is 402 or > 500 and < 505)
            set.Must(set.Records.Get<TblPlayerData>((int)(prop.effectList?.FirstOrDefault() ?? 0)) != null, "fightprop",
                $"{prop.serverId}.effectList", "must begin with the fighter that flies, from playermodel");
    }

    static void CheckMachinePlayers(TableSet set)
    {
        void Steps(int percent, string table, string where) => set.Must(percent % 5 == 0, table, where, "must be a multiple of 5");
        void Behaviour(int id, string table, string where) =>
            set.Must(id == -1 || File.Exists(set.Content.FullPath($"Prefabs/Battle/AiBehaviour/B{id.ToString(CultureInfo.InvariantCulture)}.json")), table, where, $"names AiBehaviour/B{id}, which isn't there");

        foreach (var model in set.Records.All<TblPlayerData>()) Steps(model.aiShootAccuracy, "playermodel", $"{model.serverId}.aiShootAccuracy");
        foreach (var level in set.Records.All<TblWeaponLevel>()) Steps(level.aiAccuracy, "weaponlevel", $"{level.serverId}.aiAccuracy");
        var opponents = set.Records.All<TblAiPlayerData>();
        foreach (var player in opponents)
        {
            Steps(player.accuracy, "aiplayermodel", $"{player.serverId}.accuracy");
            foreach (int id in player.behaviourId) Behaviour(id, "aiplayermodel", $"{player.serverId}.behaviourId");
            set.Must(TblWeaponLevel.FromWeaponSid(set.Records, player.weaponId, player.weaponLv) != null, "aiplayermodel",
                $"{player.serverId}.weaponLv", "is a level that the gun doesn't have");
        }
        foreach (int level in set.Records.All<TblWeaponLevel>().Select(gun => gun.level).Distinct())
            set.Must(opponents.Any(player => player.weaponLv == level), "aiplayermodel", opponents[0].serverId,
                $"or another opponent needs a gun of level {level}: the server computes the power of players with such guns from it");
        foreach (var level in set.Records.All<TblPropertyLevel>())
            Behaviour(level.aiBehaviourId, "fightpropLevel", $"{level.serverId}.aiBehaviourId");
    }

    static void CheckCommon(TableSet set, TblCommon common)
    {
        void Must(bool holds, string field, string fault) => set.Must(holds, "common", field, fault);
        var (body, clothes) = (common.dressBodyTypes, common.dressClothTypes);
        Must(!body.Intersect(clothes).Any(), "dressBodyTypes", "shares a type with dressClothTypes");
        Must(!body.Concat(clothes).Contains((int)ClothPartType.Weapon), "dressClothTypes", "must not hold guns, which have a group of their own");
        Must(common.phaseChargeMax.Count == common.phaseChargeRate.Count, "phaseChargeRate", "must be as long as phaseChargeMax");
        Must(common.AtkDroneSpawnOffsets.Count % 3 == 0, "AtkDroneSpawnOffsets", "must be triples");
        Must(common.AssistDroneSpawnOffsets.Count % 3 == 0, "AssistDroneSpawnOffsets", "must be triples");
        Must(common.dodgeT1 <= common.dodgeT2, "dodgeT2", "is shorter than dodgeT1");
        Must(common.fpsLevels.SequenceEqual(common.fpsLevels.OrderDescending()), "fpsLevels", "must fall");
        Must(System.Text.RegularExpressions.Regex.IsMatch(common.changeNameCost, @"^(\d+:(-1|\d+):\d+(,|$))+$"), "changeNameCost",
            "must be n:item:amount,…");
        var parts = set.Records.All<TblClothPart>();
        foreach (int type in body.Concat(clothes))
            Must(parts.Any(part => (int)part.type == type),
                body.Contains(type) ? "dressBodyTypes" : "dressClothTypes", $"names type {type}, of which there are no clothes");
        foreach (int type in common.dressGunTypes)
            Must(parts.Any(part => part.subTypeId == type), "dressGunTypes", $"names {type}, of which there are no looks");
        foreach (var gun in set.Records.All<TblWeaponData>())
            Must(common.dressGunTypes.Contains(gun.clothSubType), "dressGunTypes", $"lacks {gun.clothSubType}, the looks of the gun {gun.serverId}");
        for (int i = 1; i <= common.loadingTipsAmount; i++) set.NeedText("common", "loadingTipsAmount", $"loadingTips_text{i}");
        for (int i = 1; i <= common.brawlJoinTipsAmount; i++) set.NeedText("common", "brawlJoinTipsAmount", $"brawl_loadingTips_text{i}");
        string settlement = set.Content.ReadText("Prefabs/Battle/AiBehaviour/FakeBattleSettle.json");
        Must(settlement.Contains($"\"seconds\": {common.pvpTime}", StringComparison.Ordinal), "pvpTime",
            "must be the seconds in AiBehaviour/FakeBattleSettle.json, which end the duel");
    }
}
