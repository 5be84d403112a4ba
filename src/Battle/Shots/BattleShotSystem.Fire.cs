using System.Numerics;

namespace Kx.Battle;

public partial class BattleShotSystem
{
    const float DegToRad = 3.1415927f / 180;

    readonly List<int> m_Zones = [];

    /// <summary>Fires one bullet at the shooter's aim point, whatever state the gun is in.</summary>
    public void FireBullet(BattleModel world, BattleElement elem, BattleWeapon weapon)
    {
        var shot = weapon.shot;
        shot.fireStep = BattleShot.EFireStep.Backward;
        shot.EndPause();
        shot.lastShotFrame = world.FrameId;
        shot.shootCooldownDtProgress = 0;
        shot.bulletShooted++;
        shot.shotTimesTotal++;
        if (shot.comboShootCountLeft > 0) shot.comboShootCountLeft--;
        else if (shot.comboShootCount > 0) shot.comboShootCountLeft = shot.comboShootCount - 1;

        var bullet = new BattleBullet
        {
            insId = world.AllocInsId(elem.side, shot.shotTimesTotal),
            srcElemInsId = elem.insId,
            srcElemSide = elem.side,
            emitFrame = world.FrameId,
            endFrame = world.FrameId,
            emitAt = elem.input.shootCenter,
            state = BattleBullet.State.Emitted,
            bulletLeft = shot.bulletMax - shot.bulletShooted,
            bulletMax = shot.bulletMax,
            projectileCount = shot.shotgunProjectileCount,
            penetrateLevel = weapon.penetrateLevel,
        };
        if (weapon.weaponType == WeaponType.shotgun) Scatter(world, elem, shot, bullet);
        else Add(bullet, bullet.emitAt, shot.bulletAimRadius);
        world.AddBullet(bullet);
    }

    static void Add(BattleBullet bullet, Vector2 at, float aimRadius = 0) =>
        bullet.projectiles.Add(new BattleProjectile { emitAt = at, aimRadius = aimRadius, penetrateLevel = bullet.penetrateLevel });

    /// <summary>Puts one pellet in the middle, and the others in rings around it. They are spread evenly over sectors in random order.</summary>
    void Scatter(BattleModel world, BattleElement elem, BattleShot shot, BattleBullet bullet)
    {
        int pellets = shot.shotgunProjectileCount;
        if (pellets < 1) return;
        Add(bullet, bullet.emitAt);
        if (pellets < 2) return;

        var random = world.GetPlayer(elem.userId)?.LocalRandom ?? world.Random;
        m_Zones.Clear();
        for (int i = 0; i < Math.Max(1, shot.shotgunDistributionZoneCount); i++) m_Zones.Add(i);

        int rings = Math.Min(shot.shotgunDistributionCircleRadiusList.Length, shot.shotgunDistributionCircleCountList.Length);
        int rest = pellets % rings, extra = rest, placed = 1;
        float inner = 0;
        for (int ring = 0; ring < rings; ring++)
        {
            int count = Share(shot, ring, rings, pellets, rest, placed);
            if (ring == rings - 1) extra = 0;
            if (extra > 0) count++;
            float outer = inner + (float)((float)(shot.shotgunDistributionRadius * shot.shotgunDistributionCircleRadiusList[ring])
                / shot.shotgunDistributionCircleRadiusWeight);
            for (int i = 0; i < count; i++) Add(bullet, Place(random, bullet.emitAt, i, inner, outer));
            placed += count;
            if (extra > 0) extra--;
            inner = outer;
        }
    }

    /// <summary>
    /// Returns how many pellets a ring gets, but -1 instead of 0. The caller adds the -1 to the placed pellets, so the last ring gets one more.
    /// </summary>
    static int Share(BattleShot shot, int ring, int rings, int pellets, int rest, int placed)
    {
        int share = ring == rings - 1
            ? pellets - placed
            : (pellets - rest) * shot.shotgunDistributionCircleCountList[ring] / shot.shotgunDistributionCircleCountWeight;
        return share == 0 ? -1 : share;
    }

    Vector2 Place(QORandom random, Vector2 center, int index, float inner, float outer)
    {
        if (index % m_Zones.Count == 0) Shuffle(random);
        int zone = m_Zones[index % m_Zones.Count];
        float angle = random.NextFloat(zone * 360f / m_Zones.Count, (zone + 1) * 360f / m_Zones.Count), distance = random.NextFloat(inner, outer);
        float theta = (float)(angle * DegToRad);
        return new(center.X + (float)(distance * (float)Math.Cos(theta)), center.Y + (float)(distance * (float)Math.Sin(theta)));
    }

    /// <summary>
    /// Uses the shooter's own generator. The fight's generator must not be used here, because a person's shots are fired on one device only.
    /// </summary>
    void Shuffle(QORandom random)
    {
        for (int i = m_Zones.Count - 1; i > 0; i--)
        {
            int other = random.NextInt(0, i + 1);
            (m_Zones[i], m_Zones[other]) = (m_Zones[other], m_Zones[i]);
        }
    }
}
