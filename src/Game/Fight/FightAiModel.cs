/// <summary>
/// Turns the server's description of a machine opponent into a player of the fight. The description is stored on the device, so that the fight can go
/// on after a restart.
/// </summary>
public sealed class FightAiModel : BaseModel
{
    static FightAIInfo Holder => App.GameDataManager.GetInfo<FightAIInfo>();

    public override void InitData() { }

    public override void InfoChange(object?[] obj) { }

    public void SaveAiInfoData() => Holder.SaveData();

    public void LoadAiInfoData() => Holder.LoadLocalData();

    public void ClearData()
    {
        Holder.DeleteKeys();
        Holder.ServerInfo = null!;
    }

    public static BattleStageConfig_Player CreateBattlePlayerConfig(SideType side)
    {
        var tables = App.GameConfigManager;
        var info = Holder.ServerInfo;
        var character = info.aiPlayerModelId >= 1 ? tables.GetConfigValue<TblAiPlayerData>(info.aiPlayerModelId) : null;
        TvOptions.OverrideOpponentsGun(info);
        var weapon = FightAIInfo.GetWeaponLevelFromAiInfo(info);
        var body = tables.GetConfigValueClone<TblPlayerData>(character?.modelId ?? info.roleId)!;
        if (character != null) body.OverrideAiPlayerData(character);
        else if (weapon != null) body.OverrideAiAccuracy(weapon);
        var props = FightAIInfo.GetPropLevelFromAiInfo(info);
        var drones = FightAIInfo.GetDronesFromAiInfo(info);
        TvOptions.OverrideOpponent(ref props, ref drones);
        return new()
        {
            userId = BattleStageConfig_Player.MachineUserId,
            playerName = info.nickName ?? "",
            avatar = info.avatar,
            side = side,
            prestigeStar = info.prestigeStar,
            weapon = weapon,
            player = body,
            curHealth = info.curHealth,
            maxHealth = info.health,
            playerClothParts =
                FightAIInfo.GetClothPartsFromAiInfo(info,
                TblUserLevel.FromUserLevel(tables, App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel)!, character).PartSids,
            equips = [.. (info.equipSidList ?? []).Select(id => tables.GetConfigValue<TblEquipLevel>(id)).OfType<TblEquipLevel>()],
            logicBehaviorData = FightTrees.All.OpponentLogic(character, props),
            unlockPropCnt = info.unlockPropCnt,
            unlockPropSlotCnt = info.unlockPropCnt,
            carryProps = props,
            carryDrones = drones,
            brawlChooseItems = FightAIInfo.GetBrawlItemsFromAiInfo(info),
            shootAccuracyFactor = info.shootAccuracyFactor < 0 ? 100 : info.shootAccuracyFactor,
        };
    }
}
