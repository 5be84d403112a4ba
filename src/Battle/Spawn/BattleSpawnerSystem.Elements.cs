/*
 * Builds an element from a stage entry, for players and for the stage's other elements alike, and
 * holds the helpers that drones, barrages and makers share. CreateElemFromPlayerConfig fills the
 * element step by step, and later steps read what earlier ones wrote: size and movement need the
 * transform, and the AI changes the weapon. Nothing is added to the world or spawned here; the
 * caller does that.
 */
using System.Numerics;

namespace Kx.Battle;

public partial class BattleSpawnerSystem
{
    /// <summary>
    /// Ids are taken in a fixed order: the element's own unless the stage gave one, then the
    /// weapon's, then one for each carried prop that exists. Moving these steps changes the ids,
    /// which must agree between devices.
    /// </summary>
    public BattleElement CreateElemFromPlayerConfig(BattleModel world, BattleStageConfig_Player config)
    {
        // Refresh comes before the first read of the config, so that the values used below are the
        // refreshed ones.
        config.Refresh();
        var data = config.player;
        var elem = NewElement(world, config.userId, (int)config.side, config.elemInsId);
        elem.name = elem.nickName = config.playerName;
        elem.lifeStep = config.lifeStep;
        // The element counts under its own id, whereas a drone uses the id of its carried entry
        // and a barrage that of its formation.
        elem.sumInsId = elem.insId;
        elem.prefabId = data.prefabId;
        elem.clothParts = config.playerClothParts;
        elem.elemType = BattleElemType.Player;
        elem.elemSubType = BattleElemSubType.Player;
        elem.useSumKey = data.serverId;
        elem.health = new() { barType = data.barType, hpMaxBase = config.maxHealth, cur = config.curHealth };
        elem.defense = NewDefense(world, config.headDefense, config.bodyDefense);
        // The transform must exist before TakeModel writes the size into it and before
        // NewWandering reads the starting position from it.
        elem.transform3D = new() { pos3d = new(data.posX, data.posY, data.posZ), oScale = data.scale };
        TakeModel(world, elem, data);
        // With a speed of 0 or less the element gets no movement at all, rather than one that
        // stands still.
        if (config.moveSpeed > 0) elem.movement = NewWandering(world, elem, config.moveSpeed, data.moveDtRange, data.stayDtRange, data.moveRange);
        elem.moveAssist = NewMoveAssist(world, config.IsHitback);
        elem.input = new();
        elem.weapon = CreateWeaponFromConfig(world, config);
        // NewAi delays the weapon's first shot, so the weapon has to be in place by now.
        if (data.enableAi) elem.ai = NewAi(world, elem, config);
        if (config.carryProps != null) elem.carryProps = NewCarryProps(world, elem, config);
        elem.initBuffs = InitBuffs(world, config);
        if (config.logicBehaviorData != null || config.dieBehaviorData != null)
            elem.behaviorTree = new() { logicNode = config.logicBehaviorData, dieNode = config.dieBehaviorData };
        if (config.collection != null)
        {
            elem.collect = world.Pool.Create<BattleCollect>();
            elem.collect.collection = config.collection;
        }
        elem.hitbackDistance = config.dodgeDistance;
        return elem;
    }

    /// <summary>Makes what every kind of element has.</summary>
    /// <param name="insId">The id that the stage has given to the element, or else -1.</param>
    static BattleElement NewElement(BattleModel world, long userId, int side, int insId = -1) => new()
    {
        userId = userId,
        side = side,
        insId = insId >= 0 ? insId : world.AllocInsId(side),
        gameObject = new(),
        buffList = new(),
        actionNotice = new(),
    };

    /// <summary>Takes values from the model's record: size, armour, and how machine players aim at the element.</summary>
    static void TakeModel(BattleModel world, BattleElement elem, TblPlayerData data)
    {
        // The element's transform3D must be set before this is called. Size is converted from
        // centimetres by Cm2UnitL.
        elem.armorLevel = data.armorLevel;
        elem.tauntValue = data.tauntValue;
        elem.bodyPartBeHitFactor = data.bodyPartBeHitFactor;
        elem.transform3D.oHeight = world.Cm2UnitL(data.playerHeight);
        elem.transform3D.oWidth = world.Cm2UnitL(data.playerWidth);
        // The collider lists radius, x and y. If it is null, has fewer than three numbers or has a
        // diameter below 1, the head's size and offset are left as they were. A radius of 12 gives
        // a head 24 centimetres wide and high.
        if (data.headCollider is not [var radius, var x, var y, ..] || radius * 2 < 1) return;
        float size = world.Cm2UnitL(2 * radius);
        elem.transform3D.oHeadSize = new(size, size);
        elem.transform3D.oHeadDelta = new(world.Cm2UnitL(x), world.Cm2UnitL(y));
    }

    /// <summary>
    /// Limbs have no value of their own and take the body's.
    /// </summary>
    static BattleElemDefense NewDefense(BattleModel world, int head, int body)
    {
        var defense = new BattleElemDefense(world.Config);
        defense.SetDef(BattlePlayerHitPart.Head, head);
        defense.SetDef(BattlePlayerHitPart.Body, body);
        defense.SetDef(BattlePlayerHitPart.Limbs, body);
        return defense;
    }

    /// <summary>
    /// Players pass their own setting for canBeHitback; drones, barrages and makers pass false. The
    /// frame limits are common to them.
    /// </summary>
    static BattleMoveAssist NewMoveAssist(BattleModel world, bool canBeHitback) => new()
    {
        CanBeHitback = canBeHitback,
        hitbackFrameMin = world.Ms2Frame(world.CommonConfig.dodgeT1),
        hitbackFrameMax = world.Ms2Frame(world.CommonConfig.dodgeT2),
    };

    /// <summary>Runs of random length and direction, with rests between them.</summary>
    internal static BattleMovement NewWandering(
        BattleModel world, BattleElement elem, int moveSpeed, List<int> moveDtRange, List<int> stayDtRange, List<int> moveRange) => new()
    {
        initPosition = elem.transform3D.pos3d,
        ruleList =
        [
            new ElemMoveRuleAcc
            {
                // Speed is along x only, so the element wanders sideways. Each of the three range
                // lists needs a minimum at index 0 and a maximum at index 1.
                initSpeed = new Vector3(world.Speed2UnitSpeed(moveSpeed) * 100, 0, 0),
                minFrame = world.Ms2Frame(moveDtRange[0]),
                maxFrame = world.Ms2Frame(moveDtRange[1]),
                limitMoveRange = true,
                minMoveRange = moveRange[0],
                maxMoveRange = moveRange[1],
                isRandomDir = true,
            },
            new ElemMoveRuleStay { minFrame = world.Ms2Frame(stayDtRange[0]), maxFrame = world.Ms2Frame(stayDtRange[1]) },
        ],
    };

    /// <summary>
    /// Besides returning the AI, this changes the element's weapon, if it has one.
    /// </summary>
    static BattleAi NewAi(BattleModel world, BattleElement elem, BattleStageConfig_Player config)
    {
        var data = config.player;
        // The factor is a percentage and the result is rounded down: an accuracy of 75 with a
        // factor of 50 gives 37.5, so 37.
        int accuracy = (int)MathF.Floor((float)(data.aiShootAccuracy * config.shootAccuracyFactor) / 100f);
        // The last shot is dated in the future to hold back the first real one. At frame 100, with
        // 5 frames of preparation and a delay of 30, it becomes frame 135.
        if (elem.weapon is { } weapon)
            weapon.shot.lastShotFrame = world.FrameId + weapon.shot.prepareStartCostFrame + world.Ms2Frame(data.aiShootDelay);
        return new()
        {
            attack = data.attack,
            shootPartAccuracyDict = new()
            {
                [BattlePlayerHitPart.Head] = data.aiShootHeadAccuracy,
                [BattlePlayerHitPart.Body] = data.aiShootBodyAccuracy,
                [BattlePlayerHitPart.Limbs] = data.aiShootLimbsAccuracy,
            },
            shootAccuracy = accuracy,
            shootAccuracyRandom = new(accuracy),
            targetPriorityList = [BattleTargetType.EnemyAll],
            alterTargetCdFrame = world.Ms2Frame(BattleWorldConfig.AiAlterTargetCd),
            alterTauntFactorHpPcnt = world.CommonConfig.aiTauntHpPcnt,
            alterTauntDeltaFactor = world.CommonConfig.aiTauntDeltaFactor,
        };
    }

    /// <summary>Returns the buffs that the player has chosen in a brawl. A chosen gun isn't a buff.</summary>
    static List<TblFightBuff>? InitBuffs(BattleModel world, BattleStageConfig_Player config)
    {
        // No choices give null, but a list with nothing except guns gives an empty list, so
        // callers must handle both.
        if (config.brawlChooseItems is not { Count: > 0 } items) return null;
        List<TblFightBuff> buffs = [];
        foreach (var item in items)
            if (item.maintype != (int)BrawlBuffType.kChangeGun) buffs.Add(world.Config.Need<TblFightBuff>(item.content));
        return buffs;
    }
}
