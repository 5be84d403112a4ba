/*
 * Turns a drone that a player carries into an element of the fight. CreateDroneFromConfig gets a
 * bare element from NewFlyer, which barrages use too, then places it, sizes it, arms it if it can
 * attack, spawns it and adds its buff. PlaceDrone depends on the player's own element and, through
 * NextSlot, on the spawn counters in BattlePlayer, so the order in which drones are made decides
 * where they appear.
 */
using System.Numerics;

namespace Kx.Battle;

public partial class BattleSpawnerSystem
{
    /// <summary>The spawnPosType of a drone that appears beside its owner and then follows.</summary>
    const int FollowsHost = 2;

    /// <summary>
    /// The player's elem must be set already, because PlaceDrone reads its position. The model
    /// comes from the first entry of the prop's effectList, while health, defence and attack come
    /// from the drone's own record.
    /// </summary>
    public BattleElement CreateDroneFromConfig(BattleModel world, BattlePlayer player, BattleDrone drone)
    {
        TblDroneProp config = drone.droneConfig;
        TblPropertyData prop = drone.propConf;
        int modelId = (int)prop.effectList[0];
        var model = world.Config.Need<TblPlayerData>(modelId);

        // The subtype has to be set before PlaceDrone runs, since NextSlot chooses the list of
        // places by it.
        var elem = NewFlyer(world, player, BattleElemType.Drone, SubTypeOf(prop.subType));
        elem.name = elem.nickName = model.prefabId.ToString();
        elem.sumInsId = drone.insId;
        elem.prefabId = model.prefabId;
        elem.useSumKey = config.serverId;
        elem.defense = NewDefense(world, config.headDefense, config.bodyDefense);
        elem.health = new() { barType = BattleBarType.Configable, hpMaxBase = config.hp, cur = config.hp };
        PlaceDrone(world, player, elem, config);
        TakeModel(world, elem, model);
        // A drone with no damage or no attack interval gets neither gun nor AI here, as for one
        // that only carries a buff.
        if (config is { damage: >= 1, attackInterval: >= 1 })
        {
            elem.weapon = CreateSimpleWeapon(world, elem, new(config.damage, config.attackInterval, model.penetrateLevel, modelId, config.serverId));
            elem.ai = NewDroneAi(world, config, prop);
        }
        Spawn(world, elem);
        // An id of -1 means no buff, and an id for which CreateBuff returns null is passed over.
        if (config.buffId != -1 && BattleBuff.CreateBuff(world, config.buffId) is { } buff)
        {
            if (buff is BattleBuffDroneAvenge shield) shield.Damage = config.damage;
            elem.buffList.AddOne(world, elem, buff);
        }
        return elem;
    }

    /// <summary>Makes what drones and barrages have in common: they belong to a player, can't be pushed, and can't get negative buffs.</summary>
    static BattleElement NewFlyer(BattleModel world, BattlePlayer player, BattleElemType type, BattleElemSubType subType)
    {
        // With no stage id to pass on, the element takes a new one from AllocInsId for the
        // player's side.
        var elem = NewElement(world, player.userId, player.side);
        elem.lifeStep = ElemLifeStep.WaitSpawn;
        elem.elemType = type;
        elem.elemSubType = subType;
        elem.input = new();
        elem.moveAssist = NewMoveAssist(world, false);
        elem.transform3D = new();
        elem.ModifyStateTag(ElemStateTag.ImmuneDebuff, 1);
        return elem;
    }

    /// <summary>
    /// NextSlot gives places only to DroneAtk and DroneAssist, so a subtype added here starts
    /// without an offset until it is handled there.
    /// </summary>
    static BattleElemSubType SubTypeOf(BattlePropSubType prop) => prop switch
    {
        BattlePropSubType.AtkDrone => BattleElemSubType.DroneAtk,
        BattlePropSubType.DefDrone => BattleElemSubType.DroneDef,
        BattlePropSubType.AvengeDrone => BattleElemSubType.DroneAvenge,
        BattlePropSubType.SupportDrone => BattleElemSubType.DroneAssist,
        _ => BattleElemSubType.None,
    };

    /// <summary>
    /// The place is the sum of a base point, the slot from NextSlot and the drone's own offset. A
    /// follower starts from its host's position; other drones start from x = 0 and y = 0 at the
    /// host's depth.
    /// </summary>
    static void PlaceDrone(BattleModel world, BattlePlayer player, BattleElement elem, TblDroneProp config)
    {
        var host = player.elem;
        var slot = NextSlot(world, player, elem.elemSubType);
        bool follows = config.spawnPosType == FollowsHost;
        Vector3 from = follows ? host.transform3D.pos3d : new(0, 0, host.transform3D.pos3d.Z);
        Vector3 place = from + slot + new Vector3(config.spawnOffset[0], config.spawnOffset[1], config.spawnOffset[2]);
        elem.movement = new()
        {
            initPosition = place,
            ruleList =
            [
                new ElemMoveRuleSine
                {
                    coordinateType = config.coordType,
                    argX = new(config.ax, config.bx, config.cx),
                    argY = new(config.ay, config.by, config.cy),
                    timeFactor = config.timeFactor,
                },
            ],
        };
        if (follows)
        {
            // The rule needs its target and delay before OnEnter is called, and it must already be
            // part of the element's movement.
            elem.movement.ruleFollow = new() { targetElemInsId = host.insId, followDelayFrame = world.Ms2Frame(config.followDelay) };
            elem.movement.ruleFollow.OnEnter(world, elem);
        }
        if (config.coordType == MoveCoordinateType.Polar)
        {
            elem.transform3D.rhoPolar = config.spawnOffset[3];
            // Only the visible position moves out by the radius, at angle 0. The movement's
            // initPosition was copied earlier and stays at the centre, around which the radius is
            // measured.
            place += new Vector3(MoveSystemUtil.PolarPosToCartesianPos(config.spawnOffset[3], 0), 0);
        }
        elem.transform3D.pos3d = place;
    }

    /// <summary>Attack and assist drones take their places around the player in turn.</summary>
    static Vector3 NextSlot(BattleModel world, BattlePlayer player, BattleElemSubType subType)
    {
        if (subType is not (BattleElemSubType.DroneAtk or BattleElemSubType.DroneAssist)) return Vector3.Zero;
        bool attack = subType == BattleElemSubType.DroneAtk;
        var offsets = attack ? world.CommonConfig.AtkDroneSpawnOffsets : world.CommonConfig.AssistDroneSpawnOffsets;
        // The list holds x, y, z triples, so it needs at least three numbers. With six there are
        // two places: counts 0, 1 and 2 give indexes 0, 3 and 0, so the third drone shares the
        // first one's place. The counter goes up with each call.
        int count = attack ? player.atkDroneSpawnCount++ : player.assistDroneSpawnCount++, at = count % (offsets.Count / 3) * 3;
        return new(offsets[at], offsets[at + 1], offsets[at + 2]);
    }

    /// <summary>
    /// Head and body share 100 percent: a head chance of 30 leaves 70 for the body, and one above
    /// 100 leaves 0. Limbs are not aimed at.
    /// </summary>
    static BattleAi NewDroneAi(BattleModel world, TblDroneProp config, TblPropertyData prop) => new()
    {
        attack = true,
        shootAccuracy = 100,
        shootAccuracyRandom = new(100),
        shootPartAccuracyDict = new()
        {
            [BattlePlayerHitPart.Head] = config.headHitChance,
            [BattlePlayerHitPart.Body] = Math.Max(0, 100 - config.headHitChance),
            [BattlePlayerHitPart.Limbs] = 0,
        },
        targetPriorityList = prop.targetList,
        alterTargetCdFrame = world.Ms2Frame(BattleWorldConfig.AiAlterTargetCd),
    };
}
