using System.Net;
using Protobuf;

namespace Kx.Battle;

public static partial class ProtoConvertUtil
{
    const int NoRoom = -1;

    /// <summary>Returns all that is needed to play the fight again from its start up to now.</summary>
    public static FightSave SaveFight(BattleModel world)
    {
        var save = new FightSave
        {
            MatchSuccess = StageToMatchSuccessProto(world.StageConfig),
            StartFight = StartFightProtoFromStage(world.StageConfig),
            EndFrame = world.FrameId,
            PlayerUid = world.SelfUserId,
            IsFirstFight = !world.HasStageRuleTag(BattleRuleTag.PhaseCharge),
        };
        // Inputs that no frame has applied yet haven't happened. The others are sorted, because a replay reads them in order.
        foreach (var input in world.m_PlayerInputActions.Where(input => input.isTaken).OrderBy(input => input.frameId))
        {
            if (InputActionToProto(input) is not { } message) continue;
            save.FightMsg.Add(message);
            save.FightMsgFrame.Add(input.frameId);
        }
        return save;
    }

    /// <summary>Returns null if the save is incomplete.</summary>
    public static BattleStageConfig? StageFromSave(BattleServices services, FightSave save)
    {
        var stage = StageFromMatchSuccessProto(services, save.MatchSuccess, save.PlayerUid);
        if (save.IsFirstFight) stage?.SetRules(services.Trees, isFirstFight: true);
        return stage;
    }

    public static MatchSuccessPush StageToMatchSuccessProto(BattleStageConfig stageConfig)
    {
        var record = new MatchSuccessPush { RoomId = NoRoom, MatchTimeStamp = stageConfig.matchSuccessTime, RandomSeed = stageConfig.randomSeed };
        foreach (var player in stageConfig.players)
        {
            record.PlayerInfos[player.userId] = new PlayerInfo
            {
                PlayerUid = player.userId,
                PlayerSide = (int)player.side,
                PlayerName = WebUtility.UrlEncode(player.playerName), // decoded when the save is read
                PlayerAvatar = player.avatar,
                PlayerStars = player.prestigeStar,
            };
            record.PlayerStatusInfoList[player.userId] = StatusOf(player);
        }
        return record;
    }

    static PlayerStatusInfo StatusOf(BattleStageConfig_Player player)
    {
        var status = new PlayerStatusInfo
        {
            WeaponId = player.weapon == null ? 0 : int.Parse(player.weapon.weaponId),
            WeaponLevel = player.weapon?.level ?? 0,
            RoleId = int.Parse(player.player.serverId),
            Hp = player.curHealth,
            HpMax = player.maxHealth,
            UnlockPropCnt = player.unlockPropCnt,
            UnlockPropSlotCnt = player.unlockPropSlotCnt,
            ShootAccuracyFactor = player.shootAccuracyFactor,
        };
        status.Clothparts.AddRange(player.playerClothParts ?? []);
        foreach (var equip in player.equips ?? []) status.EquipSlots[int.Parse(equip.equipSlotId)] = equip.level;
        foreach (var item in player.brawlChooseItems ?? []) status.Buffs.Add(int.Parse(item.serverId));
        for (int slot = 0; slot < player.carryProps?.Count; slot++)
            if (player.carryProps[slot] is { } prop) status.PropIds[slot] = new PropInfo
            {
                Count = 1, Level = prop.level, PropId = int.Parse(prop.propId),
            };
        for (int slot = 0; slot < player.carryDrones?.Count; slot++)
            if (player.carryDrones[slot] is { } drone) status.Drones[slot] = new PropInfo { Count = 1, Level = drone.level, PropId = drone.propId };
        return status;
    }

    public static StartFightPush StartFightProtoFromStage(BattleStageConfig stageConfig) => new()
    {
        RoomId = NoRoom,
        InitFrameTime = stageConfig.fightStartTime,
        RandomSeed = stageConfig.randomSeed,
        EndTime = stageConfig.fightEndTime,
    };
}
