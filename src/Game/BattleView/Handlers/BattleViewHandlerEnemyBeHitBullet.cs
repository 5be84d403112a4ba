/// <summary>
/// Shows what bullets of the player's side do: trails and, a moment later, hits with blood, words and numbers. The trail of the player's own gun is
/// shown when it fires.
/// </summary>
public sealed class BattleViewHandlerEnemyBeHitBullet
{
    const string HitEffect = Assets.Root + "FX/Prefab/Scene_eff/Fx_Barrage_hit.prefab";

    const int ShotgunTrails = 6;

    /// <summary>The length of a trail's picture, in world units. It is stretched to reach from gun to target.</summary>
    const float TrailLength = 6;

    /// <summary>Seconds from the shot to the hit. A drone aims first.</summary>
    const float FlightTime = 0.05f, DroneAimTime = 0.3f;

    /// <summary>
    /// How large the star of a drone's weak hit is, compared with that of the player's gun. In full size it would cover the opponent's whole head.
    /// </summary>
    const float OthersStar = 0.5f;

    NPool? m_EnemyPlayerOnHitHeadBloodPool, m_EnemyPlayerOnHitBodyBloodPool;

    public void HandleSelfPlayerShoot(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit)
    {
        worldView.MainUi.OrNull()?.PhaseCharge.Refresh(worldView);
        worldView.AimCenterView.OrNull()?.PlayHit(worldView, actOnHit);
        LogUtil.Instance?.Log("actOnHit.lastShoot:", actOnHit.lastShoot);
        if (actOnHit.lastShoot) worldView.WeaponView.OrNull()?.StartRecoil(true);
        else worldView.Later(FlightTime, () => DoHitAction(worldView, actOnHit));
    }

    /// <summary>Called when the player's gun fires. Shows its recoil and the bullet's trail.</summary>
    public static void DoShootAction(BattleWorldView worldView, BattleWeaponView gun, Vector2 aimCenter)
    {
        gun.StartRecoil(false);
        PlayBulletTrail(worldView, gun, aimCenter);
    }

    static void PlayBulletTrail(BattleWorldView worldView, BattleWeaponView gun, Vector2 aimCenter)
    {
        var config = worldView.SelfWeaponData!.config;
        string key = Register(worldView, nameof(GunResReferenceSelf.BulletTrailPrefab), config.serverId, gun.GunResReference.BulletTrailPrefab);
        var muzzle = worldView.MuzzleOf(gun);
        int count = config.weaponType == WeaponType.shotgun ? ShotgunTrails : 1;
        for (int i = 0; i < count; i++)
        {
            var target = new Vector3(aimCenter, 0);
            if (i > 0)
            {
                var (sin, cos) = MathF.SinCos(i * (360 / (count - 1)) * MathF.PI / 180);
                target += new Vector3(cos, sin, 0) * 0.5f;
            }
            ShowTrail(worldView, key, target, muzzle, "BulletTrailAnim");
        }
    }

    /// <summary>Shows a trail that begins at the gun. Its object stands at the target.</summary>
    static void ShowTrail(BattleWorldView worldView, string key, Vector3 target, Vector3 from, string state)
    {
        if (BattleEffect.Show(key, worldView.EffectLayer0, target) is not { } trail) return;
        trail.Transform.LocalEuler = new(0, 0, MathF.Atan2(from.Y - target.Y, from.X - target.X) * 180 / MathF.PI + 90);
        trail.Transform.LocalScale = new(1, new Vector2(from.X - target.X, from.Y - target.Y).Length() / TrailLength, 1);
        trail.PlayOnce(state);
    }

    static string Register(BattleWorldView worldView, string field, string gun, Template template)
    {
        string key = $"{nameof(GunResReferenceSelf)}.{field}.{gun}";
        worldView.FightWorld.BattleResHelper.RegisterBattleRes(key, template, false);
        return key;
    }

    public void HandleSelfSideElemShoot(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit)
    {
        if (worldView.World.GetElement(actOnHit.srcElemInsId) is { elemType: BattleElemType.Drone } drone)
            HandleSelfDroneShoot(worldView, actOnHit, drone);
        else DoHitAction(worldView, actOnHit);
    }

    void HandleSelfDroneShoot(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit, BattleElement drone)
    {
        var slot = BattleViewHandlerDroneEvent.SlotOf(worldView, drone);
        slot?.DoAction(drone);
        int gun = drone.weapon!.referenceFileId;
        if (App.GameResManager.GetRes<GunResReferenceSelf>($"{Assets.Root}Weapons/{gun}/RefSelf.asset") is not { } references) return;
        string key = Register(worldView, nameof(GunResReferenceSelf.BulletTrailPrefab), $"{gun}{actOnHit.lastShoot}",
            actOnHit.lastShoot ? references.BulletTrailLastShotPrefab : references.BulletTrailPrefab);
        var target = worldView.TargetLayer.FindTargetView(actOnHit.elemOnHitInfos.Keys.FirstOrDefault());
        var aimedAt = target?.PlayerData.transform3D.posView ?? default;
        worldView.Later(DroneAimTime, () =>
        {
            // The target has moved on while the drone aimed. Another drone isn't seen where the rules have it, but beside the opponent.
            if (target != null && worldView.TargetLayer.FindTargetView(target.elemInsId) == target)
            {
                var way = new Vector2(target.Transform.Position.X, target.Transform.Position.Y) - aimedAt;
                (actOnHit.aimCenter, actOnHit.worldPos) = (actOnHit.aimCenter + way, actOnHit.worldPos + way);
            }
            if (slot.Alive() && (actOnHit.lastShoot || !worldView.LastBlow.IsPlaying))
            {
                var from = worldView.FirstPersonCamera.ScreenToWorld(worldView.UICamera.WorldToScreen(slot.Transform.Position));
                ShowTrail(worldView, key, new(actOnHit.aimCenter, 0), from, actOnHit.lastShoot ? "BulletLastTrailAnim" : "BulletTrailAnim");
            }
            DoHitAction(worldView, actOnHit);
        });
    }

    void DoHitAction(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit)
    {
        if (actOnHit.lastShoot || worldView.LastBlow.IsPlaying) return;
        PlayEleBeHitAnimation(worldView, actOnHit);
        EnemyBeHitted(worldView, actOnHit);
    }

    static void PlayEleBeHitAnimation(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit)
    {
        var shown = actOnHit.projectiles.FindLast(static p => p.hitPart != BattlePlayerHitPart.Miss)?.hitPart ?? BattlePlayerHitPart.Limbs;
        if (actOnHit.projectiles.Exists(static p => p.hitPart == BattlePlayerHitPart.Miss)
            && worldView.BackgroundView.CheckHitSmokeHoleBox(actOnHit.worldPos))
            ShowHoleSmoke(worldView, actOnHit.worldPos);
        if (actOnHit.damage < 1) return;
        foreach (var (insId, info) in actOnHit.elemOnHitInfos)
            if (info.damage >= 1 && (info.hpCur >= 1 || info.hpMax < 0)) worldView.TargetLayer.FindTargetView(insId)?.BeHit(shown, info.dodgeXDir);
    }

    static void ShowHoleSmoke(BattleWorldView worldView, Vector2 at)
    {
        if (worldView.WeaponView.OrNull() is not { } gun) return;
        App.AudioPlayer.PlaySound("duel_hit_wall.ogg");
        var template = gun.GunResReference.BulletHoleSmokePrefab;
        worldView.FightWorld.BattleResHelper.RegisterBattleRes(template.Root.Name, template, false);
        if (BattleEffect.Show(template.Root.Name, worldView.BackgroundLayer, new(at, 0)) is not { } smoke) return;
        smoke.Transform.LocalScale = new(worldView.BackgroundView.GetProjectPositionOnStreet(at).Length() / 5);
        smoke.PlayOnce("SmokeHoleAni");
    }

    /// <summary>
    /// Shows what a shot of the player's side has hit. Called when its bullets arrive or, for the killing shot, by the slow motion.
    /// </summary>
    public void EnemyBeHitted(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit)
    {
        var hits = actOnHit.projectiles.Where(static p => p.hitPart > BattlePlayerHitPart.Miss).ToLookup(static p => p.elemInsId);
        int half = actOnHit.projectiles.Count / 2;
        // Drones hit heads, too, but that isn't called a headshot: a player who aims at the belly would take it for his own shot.
        bool isOwnShot = actOnHit.srcElemInsId == worldView.World.SelfPlayerElemInsId;
        foreach (var (insId, info) in actOnHit.elemOnHitInfos)
        {
            if (info.hpMax == 0) continue;   // the fight was decided before this hit, which took nothing
            worldView.HudCanvas.FindTargetHpBar(insId)?.TakeHit(info.hpCur, info.hpMax);
            if (info.onHitReact.HasFlag(BattleOnHitReact.Avenge)) continue; // An avenging drone can't be hurt, but has an effect of its own for that.
            if (info.onHitReact == BattleOnHitReact.Immune)
            {
                if (worldView.TargetLayer.FindTargetView(insId) is { } missed) worldView.ShowMiss(missed, actOnHit.worldPos);
                continue;
            }
            if (worldView.TargetLayer.FindTargetView(insId) is not { } view) continue;
            var own = hits[insId].ToList();
            // A single pellet that strays to the head doesn't make a headshot when the others hit the belly.
            bool critical = own.Count >= half && 2 * own.Count(static p => p.hitPart == BattlePlayerHitPart.Head) > own.Count;
            ShowHit(worldView, view, critical ? OnHead(view, actOnHit.worldPos) : new(actOnHit.worldPos, 0), critical, isOwnShot ? 1 : OthersStar);
            view.CatchBullet();
            ShowNumbers(worldView, view, own, critical && isOwnShot, actOnHit.srcElemInsId, info.realDamage);
            if (critical && isOwnShot) worldView.ShowHeadshotWord(HealthBar(worldView, view));
        }
    }

    /// <summary>
    /// Where a headshot is shown: at the opponent's head, even if the aim was elsewhere. Drones and scattered pellets aim at his belly and hit his
    /// head all the same.
    /// </summary>
    static Vector3 OnHead(BattleTargetView view, Vector2 aim) =>
        view is BattlePlayerView { Face: var (low, high), m_HeadPoint.Position: var head } && Vector2.Clamp(aim, low, high) != aim ? head with { Z = 0 } : new(aim, 0);

    void ShowHit(BattleWorldView worldView, BattleTargetView view, Vector3 at, bool critical, float size)
    {
        if (worldView.WeaponView is not { } gun) return;
        string key = view.PlayerData.elemType == BattleElemType.Barrage
            ? HitEffect
            : Register(worldView, nameof(GunResReferenceSelf.EnemyOnHitPrefab), worldView.SelfWeaponData!.config.serverId,
                gun.GunResReference.EnemyOnHitPrefab);
        var effect = BattleEffect.Show(key, worldView.EffectLayer0, at);
        // The effect keeps its size on the screen. Otherwise it would cover the opponent's whole face when a sight zooms.
        if (effect != null && key != HitEffect) effect.Transform.LocalScale = new(worldView.Zoom * size);
        if (effect?.GetComponent<QOAnimator>() != null) effect.PlayOnce(critical && key != HitEffect ? "OnHitHead" : "OnHit");
        else effect.RecycleAfter(3);
        App.AudioPlayer.PlaySound(view is not BattlePlayerView ? "duel_hit_metal.ogg" : critical ? "duel_hit_head.ogg" : "duel_hit_body.ogg");
        if (App.ShowBlood && view is BattlePlayerView) ShowBlood(worldView, gun.GunResReference, at, critical);
    }

    static Transform HealthBar(BattleWorldView worldView, BattleTargetView view) =>
        worldView.HudCanvas.FindTargetHpBar(view.elemInsId)?.Transform ?? view.HpBarPoint;

    void ShowBlood(BattleWorldView worldView, GunResReferenceSelf references, Vector3 at, bool critical)
    {
        var pool = critical
            ? m_EnemyPlayerOnHitHeadBloodPool ??= new(references.EnemyPlayerOnHitHeadPrefab.Root)
            : m_EnemyPlayerOnHitBodyBloodPool ??= new(references.EnemyPlayerOnHitBodyPrefab.Root);
        var blood = pool.UseTransform();
        blood.Transform.SetParent(worldView.EffectLayer0, false);
        (blood.Transform.Position, blood.Transform.LocalScale) = (at, new(worldView.Zoom));
        blood.SetActive(true);
        foreach (var particles in blood.GetComponentsInChildren<ParticleSystem>()) particles.Play();
        blood.GetOrAddComponent<QOAnimator>().PlayAndOnComplete("FX_Bloodall_Show", () => pool.UnuseTransform(blood));
    }

    static void ShowNumbers(BattleWorldView worldView, BattleTargetView view, List<BattleProjectileHitInfo> hits, bool critical, int shooter, int taken)
    {
        // A target that can't be destroyed has negative health. It loses nothing, so no number is shown.
        if (worldView.WeaponView is not { } gun || hits.Count == 0 || view.PlayerData.health.max < 0) return;
        string key = shooter != worldView.World.SelfPlayerElemInsId
            ? Assets.Root + "Prefabs/Battle/Effect/DamageNumberScene.prefab"   // a drone's weak hit gets a plainer number than the player's gun
            : Register(worldView, nameof(GunResReferenceSelf.EnemyOnHitNumberPrefab), worldView.SelfWeaponData!.config.serverId,
                gun.GunResReference.EnemyOnHitNumberPrefab);
        var anchor = HealthBar(worldView, view);
        // All pellets of a shot are one number. What a shield or a mirror has blocked isn't in it, because they show that themselves.
        int sum = hits.Sum(static hit => Math.Max(0, hit.damage));
        bool smaller = worldView.IsBesideOpponent(view);
        if (smaller) sum = Math.Min(sum, taken);
        if (sum > 0) worldView.ShowNumber(key, anchor, sum, critical, hits.Count, shooter, smaller);
    }

    public void Clear()
    {
        m_EnemyPlayerOnHitHeadBloodPool?.Release();
        m_EnemyPlayerOnHitBodyBloodPool?.Release();
        m_EnemyPlayerOnHitHeadBloodPool = m_EnemyPlayerOnHitBodyBloodPool = null;
    }
}
