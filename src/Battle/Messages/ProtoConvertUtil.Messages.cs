using System.Numerics;
using Protobuf;

namespace Kx.Battle;

public static partial class ProtoConvertUtil
{
    /// <summary>
    /// Turns a message into inputs for this frame. Messages come from outside, so one that makes no sense is dropped and logged. All devices get the
    /// same messages, so their fights stay equal.
    /// </summary>
    public static void AddInputActionFromProto(BattleModel world, FightMsg msg, int frameId)
    {
        if (msg.Shoot is { } shoot && !AddHits(world, shoot, frameId)) Drop("shot", shoot.PlayerId, frameId);
        if (msg.UseProp is { } use && !AddPropUse(world, use, frameId)) Drop("prop use", use.PlayerId, frameId);
    }

    static void Drop(string what, long playerId, int frameId) => LogUtil.Error("dropped a " + what + " of player", playerId, "frame:", frameId);

    static bool AddPropUse(BattleModel world, UseProp use, int frameId)
    {
        if (world.GetPlayer(use.PlayerId) is not { } player) return false;
        world.AddPlayerInputAction(new BattleInputActionUseProp
        {
            userId = player.userId,
            frameId = frameId,
            propId = use.PropId,
            propIndex = use.Index,
            elemInsId = player.elemInsId,
            aimCenter = new(use.PropHitPosX / Thousand, use.PropHitPosY / Thousand, 0),
        });
        return true;
    }

    static bool AddHits(BattleModel world, Shoot shoot, int frameId)
    {
        if (world.GetPlayer(shoot.PlayerId) is not { } player || world.GetElement(player.elemInsId) is not { weapon: { } weapon } elem) return false;
        if (shoot.BulletHitInfo is not { } info || !MakesSense(info) || !world.FirstHitsOf(elem.insId, info.BulletInsId)) return false;
        if (world.GetBullet(elem.insId, info.BulletInsId) == null) world.AddBullet(NewBullet(elem, weapon.shot, info, frameId));
        var hits = new BattleInputActionBulletHit
        {
            userId = player.userId,
            frameId = frameId,
            elemInsId = elem.insId,
            bulletInsId = info.BulletInsId,
            center = new(info.EmitPosX, info.EmitPosY),
        };
        for (int i = 0; i < info.ShotPart.Count; i++)
            hits.hitInfos.Add(new()
            {
                emitAt = At(info, i), hitPart = (BattlePlayerHitPart)info.ShotPart[i], hitElemInsId = info.ShotPlayerInsId[i],
                projectileIndex = i,
            });
        world.AddPlayerInputAction(hits);
        return true;
    }

    static bool MakesSense(BulletHitInfo info) =>
        info.ShotPos.Count == info.ShotPart.Count * 2 && info.ShotPlayerInsId.Count == info.ShotPart.Count &&
        float.IsFinite(info.EmitPosX) && float.IsFinite(info.EmitPosY) && info.ShotPos.All(float.IsFinite) &&
        info.ShotPart.All(part => Enum.IsDefined((BattlePlayerHitPart)part));

    /// <summary>Makes the bullet of a shot that was fired on another device, or before the fight was resumed.</summary>
    static BattleBullet NewBullet(BattleElement elem, BattleShot shot, BulletHitInfo info, int frameId)
    {
        shot.fireStep = BattleShot.EFireStep.Backward;
        shot.bulletShooted++;
        // The messages of earlier shots may have been lost. The next shot must get an unused id all the same.
        shot.shotTimesTotal = Math.Max(shot.shotTimesTotal + 1, BattleModel.CountOf(info.BulletInsId));
        var bullet = new BattleBullet
        {
            insId = info.BulletInsId,
            srcElemInsId = elem.insId,
            srcElemSide = elem.side,
            emitFrame = frameId,
            endFrame = frameId,
            emitAt = new(info.EmitPosX, info.EmitPosY),
            state = BattleBullet.State.Collisioned,
            bulletLeft = shot.bulletMax - shot.bulletShooted,
            bulletMax = shot.bulletMax,
            projectileCount = shot.shotgunProjectileCount,
        };
        for (int i = 0; i < info.ShotPart.Count; i++)
            bullet.projectiles.Add(new()
            {
                emitAt = At(info, i), hitPart = (BattlePlayerHitPart)info.ShotPart[i], hitElemInsId = info.ShotPlayerInsId[i],
            });
        return bullet;
    }

    static Vector2 At(BulletHitInfo info, int index) => new(info.ShotPos[2 * index], info.ShotPos[2 * index + 1]);
}
