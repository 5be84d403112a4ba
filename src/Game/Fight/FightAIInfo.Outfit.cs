using System.Globalization;

// What a machine opponent carries and wears. Opponents without an outfit of their own get clothes at random, by the weights of the player's level, so
// that the player could have them, too.
public static class FightAIOutfit
{
    static GameConfigManager Tables => App.GameConfigManager;

    extension(FightAIInfo)
    {
        public static TblWeaponLevel? GetWeaponLevelFromAiInfo(ServerFightAiInfo info) =>
            Tables.GetConfigValueClone<TblWeaponData>(info.weaponId) is { } gun ? TblWeaponLevel.FromWeaponConf(Tables, gun, info.weaponLv) : null;

        /// <summary>Null when the opponent has no props.</summary>
        public static List<TblPropertyLevel?>? GetPropLevelFromAiInfo(ServerFightAiInfo info) =>
            info.propSidLists is not { Count: > 0 } ids ? null : [.. ids.Where(id => id != -1).Select(id => Tables.GetConfigValue<TblPropertyLevel>(id))];

        public static List<TblDroneProp?> GetDronesFromAiInfo(ServerFightAiInfo info) =>
            [.. (info.droneSidList ?? []).Where(id => id != -1).Select(id => Tables.GetConfigValue<TblDroneProp>(id))];

        /// <summary>The buffs that the opponent has chosen in the brawl.</summary>
        public static List<TblBrawlChooseItem> GetBrawlItemsFromAiInfo(ServerFightAiInfo info) =>
            [.. (info.buffs ?? []).Select(id => Tables.GetConfigValue<TblBrawlChooseItem>(id)).OfType<TblBrawlChooseItem>()];

        public static PlayerDressUpData GetClothPartsFromAiInfo(ServerFightAiInfo info, TblUserLevel level, TblAiPlayerData? character)
        {
            var dress = new PlayerDressUpData();
            if (PickSet(info, level, character) is { } set)
            {
                LogUtil.Instance?.Log("GetClothPartsFromAiInfo PutOnClothSet", set.serverId);
                foreach (string type in set.pvpAiRandomParts ?? [])
                    if (int.TryParse(type, CultureInfo.InvariantCulture, out int number)
                        && Pick(App.GameConfigExt.GetClothPartsList(number), p => p.isValid == 1 ? p.pvpAiWeight : 0) is { } part)
                        dress.PutOnClothPart(part);
                dress.PutOnClothSet(int.Parse(set.serverId, CultureInfo.InvariantCulture));
            }
            else DressByParts(dress, level);
            PutOnGunSkin(dress, info, level, character);
            dress.CheckPutOnInitParts();
            return dress;
        }
    }

    /// <summary>Chooses a whole outfit: the opponent's own one, or else one at random. Null if the clothes are to be chosen one by one.</summary>
    static TblClothSet? PickSet(ServerFightAiInfo info, TblUserLevel level, TblAiPlayerData? character)
    {
        var guest = Tables.GetConfigObjList<TblBrawlGuest>().FirstOrDefault(guest => guest.avatar == info.avatar);
        if ((guest?.clothSetId ?? character?.clothSetId) is { } id and not -1 && Tables.GetConfigValue<TblClothSet>(id) is { } own) return own;
        return PickRarity(level.pvpAiClothSetWeights) is >= 0 and var rarity
            ? Pick(Tables.GetConfigObjList<TblClothSet>(), s => s.rarity == rarity ? s.pvpAiWeight : 0) : null;
    }

    static void DressByParts(PlayerDressUpData dress, TblUserLevel level)
    {
        foreach (var basic in Tables.GetConfigObjList<TblClothBasic>().DistinctBy(b => b.partType))
        {
            int type = (int)basic.partType;
            // In ten-thousandths.
            int chance = level.pvpAiClothPartChance?.TryGetValue(type, out int ownChance) == true ? ownChance : basic.pvpAiChance;
            if (chance < Chance.Range(1, 10001) || PickRarity(level.pvpAiClothRareWeights) is not { } rarity) continue;
            var parts = App.GameConfigExt.GetClothPartsList(type);
            var part = Pick(parts, p => p.isValid == 1 && p.rarity == rarity ? p.pvpAiWeight : 0);
            if (part == null && rarity != 0) part = Pick(parts, p => p.isValid == 1 && p.rarity == 0 ? p.pvpAiWeight : 0);
            if (part != null) dress.PutOnClothPart(part);
        }
    }

    static void PutOnGunSkin(PlayerDressUpData dress, ServerFightAiInfo info, TblUserLevel level, TblAiPlayerData? character)
    {
        var gun = Tables.GetConfigValue<TblWeaponData>(info.weaponId);
        if (gun == null) return;
        var skin = character is { gunSkinId: not -1 } ? Tables.GetConfigValue<TblClothPart>(character.gunSkinId) : null;
        if (skin == null && PickRarity(level.pvpAiGunSkinWeights) is >= 0 and var rarity)
            skin = Pick(App.GameConfigExt.GetClothPartsListBySubType(gun.clothSubType), p =>
                p.isValid == 1 && p.rarity == rarity ? p.pvpAiWeight : 0);
        skin ??= Tables.GetConfigValue<TblClothPart>(TblWeaponLevel.FromWeaponConf(Tables, gun, info.weaponLv)?.clothPartId ?? "");
        if (skin != null) dress.PutOnClothPart(skin);
    }

    static int? PickRarity(IReadOnlyDictionary<int, int>? weights)
    {
        if (weights == null) return null;
        var picked = Pick(weights.Select(w => Tuple.Create(w.Key, w.Value)).ToList(), w => w.Item2);
        return picked?.Item1;
    }

    /// <summary>Chooses at random by weight. Null when no item has any.</summary>
    static T? Pick<T>(IReadOnlyList<T> from, Func<T, int> weight) where T : class
    {
        int left = from.Sum(weight);
        if (left < 1) return null;
        left = Chance.Range(0, left);
        foreach (var item in from)
            if ((left -= weight(item)) < 0) return item;
        return null;
    }
}
