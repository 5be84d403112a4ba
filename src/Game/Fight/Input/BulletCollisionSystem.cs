/// <summary>Finds what the player's bullets hit. The player's own device decides it, so that what is seen there counts.</summary>
public sealed class BulletCollisionSystem
{
    /// <summary>The directions from a bullet's place in which a target is looked for, one aim radius away. This makes it easier to hit.</summary>
    static readonly Vector3[] s_around = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY];

    public void Update(BattleWorldView worldView)
    {
        var model = worldView.World;
        for (int i = 0; i < model.m_Bullets.Count; i++)
        {
            var bullet = model.m_Bullets[i];
            if (bullet.state != BattleBullet.State.Emitted || bullet.endFrame > model.FrameId
                || bullet.srcElemInsId != worldView.SelfElemData?.insId)
                continue;
            var action = new BattleInputActionBulletHit
            {
                elemInsId = bullet.srcElemInsId, bulletInsId = bullet.insId, center = bullet.emitAt, hitInfos = [],
            };
            for (int k = 0; k < bullet.projectiles.Count; k++) Test(worldView, bullet.projectiles[k], k, action.hitInfos);
            bullet.state = BattleBullet.State.Collisioned;
            worldView.FightWorld.HandlePlayerInput(action);
        }
    }

    /// <summary>Finds what one pellet hits. It passes through targets whose armour is weaker than the pellet.</summary>
    static void Test(BattleWorldView worldView, BattleProjectile pellet, int index, List<BattleBulletHitted> hits)
    {
        int before = hits.Count;
        worldView.World.ForeachEnemyElement(worldView.World.SelfSide, elem =>
        {
            if (worldView.TargetLayer.FindTargetView(elem.insId) is not { } view || PartAt(view, pellet) is not { } part) return false;
            hits.Add(new() { emitAt = pellet.emitAt, hitPart = part, hitElemInsId = elem.insId, projectileIndex = index });
            return elem.armorLevel >= pellet.penetrateLevel;
        });
        if (hits.Count == before) hits.Add(new()
        {
            emitAt = pellet.emitAt, hitPart = BattlePlayerHitPart.Miss, hitElemInsId = -1, projectileIndex = index,
        });
    }

    static BattlePlayerHitPart? PartAt(BattleTargetView view, BattleProjectile pellet)
    {
        var at = new Vector3(pellet.emitAt, 0);
        if (pellet.aimRadius <= 0) return Hit(at);
        foreach (var way in s_around)
            if (Hit(at + way * pellet.aimRadius) is { } part) return part;
        return null;

        BattlePlayerHitPart? Hit(Vector3 p) => view.CheckHitPart(p) is var part && part != BattlePlayerHitPart.Miss ? part : null;
    }
}
