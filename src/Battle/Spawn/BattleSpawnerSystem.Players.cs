/*
 * Makes the record that keeps a player's progress through the fight, together with the drones
 * waiting to appear. The player's element is made separately, and AddPlayer links the two
 * afterwards.
 */
namespace Kx.Battle;

public partial class BattleSpawnerSystem
{
    /// <summary>
    /// Until the caller sets elem and elemInsId, the result can't be used to place drones. The
    /// common phaseChargeRate list needs at least one entry, as phase 0 takes its rate from there.
    /// </summary>
    public BattlePlayer CreatePlayerFromConfig(BattleModel world, BattleStageConfig_Player config)
    {
        var player = new BattlePlayer
        {
            stagePlayerConfig = config,
            nickName = config.playerName,
            userId = config.userId,
            side = (int)config.side,
            unlockPropCnt = config.unlockPropCnt,
            unlockPropSlotCnt = config.unlockPropSlotCnt,
            phaseChargeMax = world.CommonConfig.phaseChargeMax,
            phaseChargeRate = world.CommonConfig.phaseChargeRate,
            phaseChargeRateCur = world.CommonConfig.phaseChargeRate[0],
        };
        if (config.carryDrones is { Count: > 0 } carried) player.drones = NewDrones(world, player, carried);
        // The generator is only created here; no number is drawn from it.
        player.LocalRandom = world.Pool.Create<QORandom>(world.StageConfig.randomSeed / 2);
        return player;
    }

    /// <summary>
    /// A drone takes its id now, long before it may appear, and its element later uses that id as
    /// sumInsId.
    /// </summary>
    static List<BattleDrone> NewDrones(BattleModel world, BattlePlayer player, List<TblDroneProp?> carried)
    {
        List<BattleDrone> drones = [];
        for (int i = 0; i < carried.Count; i++)
        {
            // Empty slots take no id, but carryIndex still counts them: a drone, a gap and a drone
            // give indexes 0 and 2.
            if (carried[i] is not { } config) continue;
            var drone = new BattleDrone
            {
                insId = world.AllocInsId(player.side),
                propConf = world.Config.Need<TblPropertyData>(config.propId),
                droneConfig = config,
                carryIndex = i,
                LifeStepStartFrame = world.FrameId,
                LifeStepCostFrame = world.Ms2Frame(config.activeDelay),
            };
            // The end frame is worked out from the start and cost frames, so both must be set
            // first.
            drone.RefreshLifeStepEndFrame();
            drones.Add(drone);
        }
        return drones;
    }
}
