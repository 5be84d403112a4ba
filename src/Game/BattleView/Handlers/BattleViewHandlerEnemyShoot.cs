/// <summary>
/// Shows the shots of the opponent's side. The player sees them from the front, so a trail doesn't fly to a point in the street: it leaves the muzzle
/// at an angle at which it crosses the screen.
/// </summary>
public sealed class BattleViewHandlerEnemyShoot
{
    const float m_ScreenWidth = 750, m_Offset = 50;
    const int ShotgunTrails = 8;

    /// <summary>Computed each time, because the window may get another shape in the middle of the fight.</summary>
    static float m_ScreenHeight => m_ScreenWidth * Host.Current.ScreenHeight / Host.Current.ScreenWidth;

    static BattleRect m_ScreenRect => new(-m_ScreenWidth / 2, -m_ScreenHeight / 2, m_ScreenWidth, m_ScreenHeight);

    /// <summary>Where on the screen the muzzle is, and between which angles trails leave it.</summary>
    readonly record struct Muzzle(Vector2 Screen, float From, float To, bool OnScreen)
    {
        public float GetRotateAngle()
        {
            float angle = Chance.Range(From, To);
            return angle > 360 ? angle - 360 : angle;
        }
    }

    sealed record Shot(BattleWorldView View, BattleViewActionElemOnHitBullet Hit, GunResReferenceEnemy Gun, BattleElement Shooter)
    {
        public bool Killed => View.SelfElemData is { health.cur: < 1 };
    }

    /// <returns>
    /// For a shot that kills the player: where its trails leave the screen, because the glass breaks there. Unused for other shots.
    /// </returns>
    public List<Vector3>? HandleViewActionHit(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit)
    {
        if (worldView.World.GetElement(actOnHit.srcElemInsId) is not { } shooter
            || worldView.TargetLayer.FindTargetView(shooter.insId) is not { } view)
            return null;
        view.Shoot();
        if (shooter.elemType == BattleElemType.Player) App.AudioPlayer.PlaySound($"duel_fire_enemy_{shooter.weapon?.config.serverId}.ogg");
        var cracks = new List<Vector3>();
        if (view.FirePoints.Count == 0 || view.GunResReference is not { } references || shooter.weapon == null) return cracks;
        var shot = new Shot(worldView, actOnHit, references, shooter);
        string flame = Register(shot, nameof(references.FireFlamePrefab), references.FireFlamePrefab);
        var first = GetRotateAngles(worldView, view.FirePoints[0].Position);
        float angle = first.GetRotateAngle();
        foreach (var point in view.FirePoints)
        {
            BattleEffect.Show(flame, worldView.EffectLayer0, point.Position).PlayOnce("Show");
            if (shooter.weapon.weaponType == WeaponType.shotgun) PlayShotgunBulletTrail(shot, point.Position, cracks);
            else cracks.Add(PlayBulletTrail(shot, point.Position, first, angle));
        }
        return cracks;
    }

    static string Register(Shot shot, string field, Template template)
    {
        string key = $"{nameof(GunResReferenceEnemy)}.{field}.{shot.Shooter.weapon!.referenceFileId}";
        shot.View.FightWorld.BattleResHelper.RegisterBattleRes(key, template, false);
        return key;
    }

    static Vector2 WorldToScreenPoint(BattleWorldView worldView, Vector3 point)
    {
        var view = worldView.FirstPersonCamera.WorldToViewport(point);
        return new((view.X - 0.5f) * m_ScreenWidth, (view.Y - 0.5f) * m_ScreenHeight);
    }

    static Muzzle GetRotateAngles(BattleWorldView worldView, Vector3 point)
    {
        var screen = WorldToScreenPoint(worldView, point);
        if (DotUtil.IsDotInRectangle(m_ScreenRect, screen)) return new(screen, 0, 360, true);
        var range = DotUtil.GetOutlookAngles(m_ScreenRect, screen);
        return new(screen, range.X, range.Y, false);
    }

    static Vector3 CrackAt(Muzzle muzzle, float angle) => new(DotUtil.GetCrossPoint(m_ScreenRect, muzzle.Screen, angle, m_Offset, muzzle.OnScreen), 0);

    Vector3 PlayBulletTrail(Shot shot, Vector3 from, Muzzle muzzle, float angle)
    {
        bool missed = shot.Hit.projectiles is [] or [{ hitPart: BattlePlayerHitPart.Miss }, ..];
        if (missed) shot.View.MainUi.OrNull()?.enemyMissAudio?.SetPlay();
        ShowTrail(shot, from, angle, !missed);
        return shot.Killed ? CrackAt(muzzle, angle) : Vector3.Zero;
    }

    static void ShowTrail(Shot shot, Vector3 from, float angle, bool hit)
    {
        string key = hit ? Register(shot, nameof(shot.Gun.BulletTrailPrefabHit), shot.Gun.BulletTrailPrefabHit)
            : Register(shot, nameof(shot.Gun.BulletTrailPrefabMiss), shot.Gun.BulletTrailPrefabMiss);
        if (BattleEffect.Show(key, shot.View.EffectLayer0, from) is not { } trail) return;
        trail.Transform.LocalEuler = new(0, 0, angle);
        trail.PlayOnce("BulletTrailEnemy");
    }

    /// <summary>Shows eight trails for any number of pellets. If half of the pellets hit, half of the trails hit, too.</summary>
    void PlayShotgunBulletTrail(Shot shot, Vector3 from, List<Vector3> cracks)
    {
        int pellets = shot.Hit.projectiles.Count, hits = shot.Hit.projectiles.Count(static p => p.hitPart != BattlePlayerHitPart.Miss);
        var muzzle = GetRotateAngles(shot.View, from);
        var chosen = new List<float>();
        int hitTrails = ShotgunTrails;
        if (hits < pellets)
        {
            hitTrails = hits == 0 ? 0 : Math.Clamp(hits * ShotgunTrails / pellets, 1, ShotgunTrails - 1);
            if (muzzle.OnScreen)
            {
                float start = Chance.Range(0, hits == 0 ? 180 : 360);
                muzzle = hits == 0 ? muzzle with { From = start + 90, To = start + 126 } : muzzle with { From = start, To = start + 90 };
            }
        }
        for (int i = 0; i < hitTrails; i++) ShowTrail(shot, from, PickAngle(muzzle, i, chosen), true);
        for (int i = hitTrails; i < ShotgunTrails; i++) ShowTrail(shot, from, hits == 0 ? muzzle.GetRotateAngle() : 0, false);
        if (shot.Killed) cracks.AddRange(GetBrokenPosList(muzzle, chosen));
    }

    static IEnumerable<Vector3> GetBrokenPosList(Muzzle muzzle, List<float> angles) => angles.Select(angle => CrackAt(muzzle, angle));

    /// <summary>The second trail is far from the first, so that two cracks in the screen's glass never lie on each other.</summary>
    static float PickAngle(Muzzle muzzle, int index, List<float> chosen)
    {
        if (index > 1) return muzzle.GetRotateAngle();
        float angle = muzzle.GetRotateAngle();
        if (index == 1)
        {
            float span = MathF.Min(muzzle.To - muzzle.From, 190);
            angle = (chosen[0] + Chance.Range(MathF.Max(span - 20, 0), span)) % 360;
        }
        chosen.Add(angle);
        return angle;
    }
}
