/*
 * Builds one flying barrage and gives it the buff that carries its damage. CreateBarrageFromConfig
 * starts from the shared NewFlyer, lets PlaceBarrage set the position and movement, spawns the
 * element, and adds the buff last. The flight time in frames sets both the speed of the movement
 * and the length of the buff, so the two stay in step.
 */
using System.Numerics;

namespace Kx.Battle;

public partial class BattleSpawnerSystem
{
    const int BarragePrefab = 1301115, SpecialBarragePrefab = 1301116;

    /// <summary>Milliseconds that a barrage stands still before it strikes.</summary>
    const int BarrageHitTime = 400;

    /// <summary>Just before the far end of the field.</summary>
    const float BarrageStartZ = BattleWorldConfig.BattleFieldZLength + BattleWorldConfig.BattleFieldSelfZ - 1;

    public BattleElement CreateBarrageFromConfig(
        BattleModel world, BattlePlayer player, TblPropertyData prop, TblBarrageProp config, BattleBarrage formation, Vector2 offset, bool isSpecial)
    {
        var elem = NewFlyer(world, player, BattleElemType.Barrage, isSpecial ? BattleElemSubType.BarrageS : BattleElemSubType.BarrageN);
        elem.name = elem.nickName = elem.useSumKey = config.serverId;
        elem.sumInsId = formation.sumInsId;
        elem.prefabId = isSpecial ? SpecialBarragePrefab : BarragePrefab;
        // The special kind takes its own health here and its own explosion range below; damage and
        // flight time are the same for both kinds.
        int hp = isSpecial ? config.hp2 : config.hp;
        elem.health = new() { barType = BattleBarType.Invisible, hpMaxBase = hp, cur = hp };
        elem.defense = new(world.Config);
        int flight = world.Ms2Frame(config.duration);
        PlaceBarrage(world, player, elem, formation, offset, flight);
        TakeModel(world, elem, world.Config.Need<TblPlayerData>((int)prop.effectList[0]));
        Spawn(world, elem);

        var buff = (BattleBuffBarrage)BattleBuff.CreateBuff(world, (int)BattleBuffId.Barrage)!;
        buff.HitDurationFrame = world.Ms2Frame(BarrageHitTime);
        // The buff covers the pause and the flight together: 12 frames of pause and 60 of flight
        // give 72.
        buff.SetDurationFrame(buff.HitDurationFrame + flight);
        buff.Damage = config.damage;
        buff.ExplosionRange = isSpecial ? config.affectRange2 : config.affectRange1;
        elem.buffList.AddOne(world, elem, buff);
        return elem;
    }

    /// <summary>
    /// A barrage crosses half the depth of the field in its time of flight. The local player's own ones are seen mirrored, so that they fly away from
    /// the player.
    /// </summary>
    static void PlaceBarrage(BattleModel world, BattlePlayer player, BattleElement elem, BattleBarrage formation, Vector2 offset, int flight)
    {
        // The two offsets are added in the formation's own coordinates, before the conversion.
        // With polar ones, a is a radius and b an angle.
        float a = formation.spawnOffset.X + offset.X, b = formation.spawnOffset.Y + offset.Y;
        Vector2 at = MoveSystemUtil.AnyPosToCartesianPos(a, b, formation.coord) + formation.original;
        elem.transform3D.viewInvert = player.side == world.SelfSide;
        elem.transform3D.pos3d = new(at, BarrageStartZ);
        elem.movement = new() { initPosition = elem.transform3D.pos3d };
        if (formation.motionCoord == MoveCoordinateType.Polar)
        {
            elem.transform3D.rhoPolar = a;
            elem.transform3D.thetaPolar = b;
            // Polar motion takes radius and angle from the transform, so its starting point is the
            // formation's centre and not the barrage's own place.
            elem.movement.initPosition = new(formation.original, BarrageStartZ);
        }
        // A flight of 60 frames gives a depth speed of 1/120 of the field per frame, which
        // direction turns towards lower z.
        elem.movement.ruleList.Add(new ElemMoveRuleAcc
        {
            coordinateType = formation.motionCoord,
            initSpeed = new(UnitSpeed(world, formation.speed.X), UnitSpeed(world, formation.speed.Y),
                BattleWorldConfig.BattleFieldZLength * 0.5f / flight),
            accSpeed = new(UnitSpeed(world, formation.accele.X), UnitSpeed(world, formation.accele.Y), 0),
            minFrame = flight,
            direction = new(1, 1, -1),
        });
    }

    static float UnitSpeed(BattleModel world, float speed) => world.Speed2UnitSpeed((int)speed) * 100;
}
