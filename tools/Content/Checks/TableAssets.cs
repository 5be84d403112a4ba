using System.Globalization;

/// <summary>
/// Checks that the pictures and templates for the tables' records exist. Their paths are made from the records here, as in the game.
/// </summary>
static class TableAssets
{
    /// <summary>The prefabId of players. They are shown as avatars and have no template in Prefabs/Stage.</summary>
    const int Duelist = 1301001;

    public static void Check(TableSet set, Package package, Faults faults)
    {
        foreach (var (table, where, path) in Named(set))
            if (!package.Has(path))
                faults.Warn($"content/Config/{table}.json", set.Texts[table].LineOf(where), $"{where} leads to {path}, which isn't there");
        foreach (var gun in set.Records.All<TblWeaponData>())
            foreach (var (file, entry) in EntriesOf(gun.serverId))
                if (!set.Content.ReadText(file).Contains(entry, StringComparison.Ordinal))
                    faults.Warn($"content/{file}", 1, $"the gun {gun.serverId} needs an element with {entry}");
    }

    /// <summary>The templates that have elements for each gun: its own movements, and its picture on the result pages.</summary>
    static IEnumerable<(string File, string Entry)> EntriesOf(string gun)
    {
        foreach (string movement in (string[])["Open", "Close"]) yield return ("Weapons/Base/FirstPersonGun.xml", $"name=\"{movement}{gun}\"");
        foreach (string page in (string[])["Win", "Lose"]) yield return ($"Prefabs/Battle/UI/{page}UI.xml", $"gun=\"{gun}\"");
    }

    static IEnumerable<(string Table, string Where, string Path)> Named(TableSet set)
    {
        var records = set.Records;
        // Outfits that only opponents wear have no item pictures.
        var worn = records.All<TblClothSet>().Where(clothes => clothes.isValid == 0).Select(clothes => clothes.serverId).ToHashSet();
        foreach (string table in (string[])["fightprop", "clothpartauto", "clothset", "rewardbox", "equipexp"])
            foreach (var record in set.Table(table).EnumerateObject().Where(record => !worn.Contains(record.Name)))
                foreach (string size in (string[])["S", "L", "XL"]) yield return (table, record.Name, $"Textures/ItemIcon/{size}/icon_{record.Name}.png");
        foreach (var face in records.All<TblClothPart>().Where(part => part.type == ClothPartType.Face))
            foreach (var skin in records.All<TblClothPart>().Where(part => part.type == ClothPartType.Skin).Skip(1))
                yield return ("clothpartauto", face.serverId, $"Textures/ItemIcon/S/icon_{face.serverId}_{skin.serverId}.png");
        foreach (var goods in records.All<ShopGoodsConfig>())
            yield return ("goods", $"{goods.serverId}.icon",
                goods.goodsType == 2 ? $"Textures/ItemIcon/S/icon_{goods.icon}.png" : $"Textures/Shop/icon_{goods.icon}.png");
        foreach (var head in records.All<TblAvatar>())
            foreach (string size in (string[])["Avatar", "AvatarXL"]) yield return ("avatar", head.serverId, $"Textures/{size}/{head.serverId}.png");
        foreach (var tip in records.All<TblEnterTips>()) yield return ("tips", $"{tip.serverId}.picId", PictureOf(tip));

        foreach (var gun in records.All<TblWeaponData>())
        {
            foreach (string side in (string[])["Self", "Enemy"]) yield return ("weapon", gun.serverId, $"Weapons/{gun.serverId}/Ref{side}.asset");
            foreach (string sound in (string[])["fire", "fire_enemy", "dry", "reload_start", "reload_round", "reload_last", "reload_end"])
                yield return ("weapon", gun.serverId, $"Audio/Sound/duel_{sound}_{gun.serverId}.ogg");
            yield return ("weapon", gun.serverId, $"Textures/PropIcon/reload_{gun.serverId}.png");
            yield return ("weapon", $"{gun.serverId}.changeSound", $"Audio/Sound/{gun.changeSound}");
            yield return ("weapon", $"{gun.serverId}.bulletType", $"Textures/Weapon/BulletIcon/zidan{Text(gun.bulletType)}.png");
        }
        foreach (var level in records.All<TblWeaponLevel>())
            yield return ("weaponlevel", $"{level.serverId}.clothPartId", $"Textures/Equip/icon_{level.clothPartId}.png");
        foreach (var level in records.All<TblEquipLevel>())
            yield return ("equiplevel", $"{level.serverId}.resId", $"Textures/Equip/icon_{level.resId}.png");
        foreach (var part in records.All<TblClothPart>().Where(part => part.type is not (ClothPartType.Skin or ClothPartType.Face)))
            // Skins and faces are left out, because their pictures belong to the figure.
            yield return ("clothpartauto", part.serverId,
                part.type == ClothPartType.Weapon ? $"Textures/Weapon/Side/icon_{part.serverId}.png"
                : $"SpriteAtlas/Cloth/{part.serverId}_Atlas.asset");

        foreach (var level in records.All<TblPropertyLevel>())
            yield return ("fightpropLevel", $"{level.serverId}.resId", $"Textures/PropIcon/icon_{level.resId}.png");
        foreach (var drone in records.All<TblPropertyData>().Where(prop => prop.type == BattlePropType.Drone))
            yield return ("fightprop", drone.serverId, $"Textures/DroneIcon/icon_{drone.serverId}.png");
        foreach (var buff in records.All<TblFightBuff>().Where(buff => buff.type != BattlePropType.BrawlBuff))
            yield return ("fightbuff", $"{buff.serverId}.logicId", $"Textures/Buffer/icon_{Text(buff.logicId)}.png");
        foreach (var choice in records.All<TblBrawlChooseItem>())
            yield return ("brawlchooseitem", $"{choice.serverId}.icon", $"Textures/Buffer/icon_{choice.icon}.png");
        foreach (var fighter in records.All<TblPlayerData>().Where(fighter => fighter.prefabId is > 0 and not Duelist))
            yield return ("playermodel", $"{fighter.serverId}.prefabId", $"Prefabs/Stage/enemy_{Text(fighter.prefabId)}.prefab");
        foreach (var level in records.All<TblPrestigeLevel>())
        {
            yield return ("prestigelevel", $"{level.serverId}.level", $"Textures/ReputationUIIcon/HZ_icon_big_{Text(level.level)}.png");
            yield return ("prestigelevel", $"{level.serverId}.medal", $"Textures/ReputationUIIcon/HZ_icon_big_medal_{Text(level.medal)}.png");
        }
    }

    static string PictureOf(TblEnterTips tip) => tip.tipsType switch
    {
        TipsType.kType1 => $"Textures/Buffer/icon_{tip.picId}.png",
        TipsType.kType2 => $"Textures/PropIcon/icon_{tip.picId}.png",
        TipsType.kType3 => $"Textures/DroneIcon/icon_{tip.picId}.png",
        TipsType.kType4 => $"Textures/Shop/{tip.picId}.png",
        TipsType.kType5 => $"Textures/MainUI/{tip.picId}.png",
        TipsType.kType6 => $"Textures/MainPrepareUI/{tip.picId}.png",
        TipsType.kType7 => $"Textures/ItemIcon/S/icon_{tip.picId}.png",
        _ => $"Textures/ReputationUIIcon/{tip.picId}.png",
    };

    static string Text(int id) => id.ToString(CultureInfo.InvariantCulture);
}
