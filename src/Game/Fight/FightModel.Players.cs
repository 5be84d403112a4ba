public sealed partial class FightModel
{
    /// <summary>The number of duels before the one that teaches props. In that duel the player carries only the prop that is explained.</summary>
    const int PropLesson = 2;

    static T Info<T>() where T : IInfo => App.GameDataManager.GetInfo<T>();

    public static BattleStageConfig_Player CreateBattlePlayerConfig(SideType side)
    {
        var user = Info<UserInfo>().ServerInfo;
        var player = Create(side, user.weaponId);
        player.maxHealth = player.curHealth = player.player.health + player.equips!.Sum(e => e.health);
        if (Info<FightOverInfo>().ServerInfo?.pvpCnt != PropLesson) return player;
        player.carryProps = [App.GameConfigManager.GetConfigValueClone<TblPropertyLevel>(ConfigConst.GetCommonConfig().guidePVP3skill)];
        player.unlockPropCnt = player.unlockPropSlotCnt = 1;
        return player;
    }

    /// <summary>Describes the player with the gun, the health and the buffs of the running brawl.</summary>
    public static BattleStageConfig_Player CreateBrawlPlayerConfig(SideType side)
    {
        var brawl = Info<BrawlInfo>().ServerInfo;
        var player = Create(side, brawl.gunId);
        player.weapon = TblWeaponLevel.FromWeaponSid(App.GameConfigManager, player.weapon!.weaponId, brawl.gunLevel);
        (player.curHealth, player.maxHealth) = (brawl.hp, brawl.hpMax);
        player.unlockPropCnt = brawl.unlockPropCnt;
        player.brawlChooseItems =
            [.. (brawl.buffList ?? []).Select(id => App.GameConfigManager.GetConfigValue<TblBrawlChooseItem>(id))
            .OfType<TblBrawlChooseItem>()];
        return player;
    }

    static BattleStageConfig_Player Create(SideType side, int weaponId)
    {
        var (tables, user) = (App.GameConfigManager, Info<UserInfo>().ServerInfo);
        var gun = Info<WeaponListInfo>().GetOne(weaponId);
        var props = (user.propSidList ?? []).Select(p => p == null ? null : TblPropertyLevel.FromPropSid(tables, p.propId, p.propLevel)).ToList();
        int slots = App.ModelManager.GetModel<GearModel>().UnlockSkillSlotNum();
        return new()
        {
            userId = App.ModelManager.GetModel<PlatUserModel>().Uid,
            side = side,
            lifeStep = ElemLifeStep.PreSpawn,
            player = tables.GetConfigValue<TblPlayerData>(user.playerSid)!,
            playerClothParts = [.. user.clothpart ?? [], .. gun == null ? (int[])[] : [gun.skin]],
            equips = [.. (Info<EquipSlotListInfo>().ServerInfo?.slots ?? []).Values.Select(e =>
                TblEquipLevel.FromEquipSid(tables, $"{e.equipSlotId}", e.equipSlotLevel)).OfType<TblEquipLevel>()],
            playerName = user.nickname ?? "",
            avatar = user.avatar,
            prestigeStar = PrestigeInfo.OpenStars,
            weapon = TblWeaponLevel.FromWeaponSid(tables, weaponId.ToString(System.Globalization.CultureInfo.InvariantCulture),
                gun?.weaponLevel ?? 1),
            carryProps = props,
            unlockPropSlotCnt = slots,
            unlockPropCnt = Math.Min(props.Count, slots),
            carryDrones = [.. (user.droneList ?? []).OfType<ServerDroneInfo>().Select(d => tables.GetConfigValue<TblDroneProp>(d.droneLevelId))],
        };
    }
}
