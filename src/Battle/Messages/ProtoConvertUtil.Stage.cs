using Protobuf;

namespace Kx.Battle;

/// <summary>Converts stages and inputs between the fight's own classes and the messages of the fight server and of saved fights.</summary>
public static partial class ProtoConvertUtil
{
    /// <summary>Returns null if there is no message, or if a player or a player's status is missing in it.</summary>
    public static BattleStageConfig? StageFromMatchSuccessProto(BattleServices services, MatchSuccessPush? matchSuccess, long selfUid)
    {
        if (matchSuccess == null) return null;
        var stage = new BattleStageConfig
        {
            basicSetting = services.Config.Need<TblBasicData>(BattleWorldConfig.BasicSid),
            randomSeed = matchSuccess.RandomSeed,
        };
        BattleStageConfig_Player? self = null, opponent = null;
        foreach (var (uid, info) in matchSuccess.PlayerInfos)
        {
            info.PlayerUid = uid;
            if (!matchSuccess.PlayerStatusInfoList.TryGetValue(uid, out var status))
            {
                LogUtil.Error("match record without the status of player", uid);
                return null;
            }
            var player = StagePlayerFromProto(services, info, status);
            stage.players.Add(player);
            stage.roleList.Add(new Role { Side = player.side, Uid = uid });
            if (uid == selfUid) self = player;
            else opponent = player;
        }
        if (self == null || opponent == null)
        {
            LogUtil.Error("match record without one of its players, own uid:", selfUid);
            return null;
        }
        stage.selfUserId = self.userId;
        stage.selfSideType = self.side;
        stage.enemySideType = opponent.side;
        stage.SetRules(services.Trees);
        return stage;
    }

    public static BattleStageConfig_Player StagePlayerFromProto(BattleServices services, PlayerInfo info, PlayerStatusInfo status)
    {
        var tables = services.Config;
        var weapon = TblWeaponLevel.FromWeaponSid(tables, status.WeaponId, status.WeaponLevel);
        var character = tables.Get<TblAiPlayerData>(status.RoleId);
        var player = new BattleStageConfig_Player
        {
            userId = info.PlayerUid,
            side = (SideType)info.PlayerSide,
            weapon = weapon,
            player = PlayerModel(tables, status.RoleId, character, weapon),
            playerName = info.PlayerName,
            avatar = info.PlayerAvatar,
            lifeStep = ElemLifeStep.PreSpawn,
            prestigeStar = info.PlayerStars,
            curHealth = status.Hp,
            maxHealth = status.HpMax,
            playerClothParts = status.Clothparts.Count > 0 ? [.. status.Clothparts] : null,
            carryProps = [],
            carryDrones = [],
            unlockPropCnt = status.UnlockPropCnt,
            unlockPropSlotCnt = status.UnlockPropSlotCnt,
            shootAccuracyFactor = status.ShootAccuracyFactor,
        };
        if (status.EquipSlots.Count > 0)
            player.equips = [.. status.EquipSlots.Select(slot => TblEquipLevel.FromEquipSid(tables, slot.Key.ToString(), slot.Value))
                .OfType<TblEquipLevel>()];
        if (status.Buffs.Count > 0) player.brawlChooseItems = [.. status.Buffs.Select(tables.Need<TblBrawlChooseItem>)];
        for (int slot = 0; slot < BattleWorldConfig.CarryPropCntMax; slot++)
            player.carryProps.Add(Prop(tables, status.PropIds.GetValueOrDefault(slot)));
        for (int slot = 0; slot < BattleWorldConfig.CarryDroneCntMax; slot++)
            player.carryDrones.Add(status.Drones.TryGetValue(slot, out var drone)
                ? TblDroneProp.LevelConfFromPropSid(tables, drone.PropId, drone.Level) : null);
        if (player.userId == BattleStageConfig_Player.MachineUserId)
            player.logicBehaviorData = services.Trees.OpponentLogic(character, player.carryProps);
        return player;
    }

    /// <summary>The role is a player model, or a machine opponent whose record names one.</summary>
    static TblPlayerData PlayerModel(IConfigSource tables, int roleId, TblAiPlayerData? character, TblWeaponLevel? weapon)
    {
        int modelId = character?.modelId ?? roleId;
        var model = tables.GetClone<TblPlayerData>(modelId.ToString()) ?? throw new KeyNotFoundException($"no player model {modelId}");
        if (character != null) model.OverrideAiPlayerData(character);
        else if (weapon != null) model.OverrideAiAccuracy(weapon);
        return model;
    }

    static TblPropertyLevel? Prop(IConfigSource tables, PropInfo? prop)
    {
        if (prop == null || TblPropertyLevel.FromPropSid(tables, prop.PropId, prop.Level) is not { } level) return null;
        level.count = prop.Count;
        return level;
    }
}
