using static Kx.Battle.BattleShot;

public sealed partial class FirstPersonInputSystem
{
    static float Raised(BattleShot shot) => shot.prepareProgress / BattleWorldConfig.ShootPrepareMax;

    static void OnStartAim(BattleWorldView worldView)
    {
        var weapon = worldView.SelfWeaponData!;
        bool hasSight = weapon.levelConfig.enableSight;
        worldView.WeaponView.OrNull()?.StartAim(hasSight ? weapon.levelConfig.sightOnDt : 0);
        var crosshair = worldView.AimCenterView!;
        if (crosshair.IsAboutToEnd) crosshair.IsAboutToEnd = false;
        else crosshair.StartAim(weapon.shot, Raised(weapon.shot));
        if (hasSight) OnScopeOn();
        OnFirePrepareEnter(worldView.World, weapon.shot);
        worldView.MainUi.OrNull()?.toast.Hide();
        if (weapon.aim != null) weapon.aim.isAiming = true;
    }

    static void AddStartAimInputAction(BattleWorldView worldView) =>
        worldView.FightWorld.HandlePlayerInput(new BattleInputActionStartAim { elemInsId = worldView.SelfElemData!.insId });

    static void OnEndAim(BattleWorldView worldView)
    {
        var weapon = worldView.SelfWeaponData!;
        bool hasSight = weapon.levelConfig.enableSight;
        worldView.WeaponView.OrNull()?.StopAim(hasSight ? weapon.levelConfig.sightOffDt : 0);
        if (worldView.AimCenterView.OrNull() is { } crosshair)
        {
            crosshair.IsAboutToEnd = true;
            App.TimeManager.OnceFrame(1, () =>
            {
                if (!crosshair.Alive() || !crosshair.IsAboutToEnd) return;
                crosshair.IsAboutToEnd = false;
                crosshair.EndAim(weapon.shot.shootPrepareEndDt / 1000f, Raised(weapon.shot));
            });
        }
        if (hasSight) OnScopeOff();
        OnFirePrepareExit(worldView.World, weapon);
        worldView.WeaponView.OrNull()?.EndNoBullet();
        if (weapon.aim != null) weapon.aim.isAiming = false;
    }

    static void AddEndAimInputAction(BattleWorldView worldView) =>
        worldView.FightWorld.HandlePlayerInput(new BattleInputActionStopAim
        {
            elemInsId = worldView.SelfElemData!.insId, frameId = worldView.World.FrameId + 1,
        });

    static void OnScopeOn() => App.AudioPlayer.PlaySound("duel_scope_on.ogg");

    static void OnScopeOff() => App.AudioPlayer.PlaySound("duel_scope_off.ogg");

    static void OnFirePrepareEnter(BattleModel world, BattleShot shot)
    {
        // A burst that was broken off goes on, unless the gun has rested. Otherwise clicking would fire twice as fast as holding.
        if (world.ElapsedMilli - shot.lastShotTime >= shot.PauseAfterBurst) shot.ResetComboShootCount();
        MarkStep(world, shot);
        if (shot.shootPrepareStartDt < 1) (shot.prepareStep, shot.prepareProgress) = (EPrepareStep.Prepared, BattleWorldConfig.ShootPrepareMax);
        else shot.prepareStep = EPrepareStep.Start;
    }

    static void OnFirePrepareExit(BattleModel world, BattleWeapon weapon)
    {
        var shot = weapon.shot;
        MarkStep(world, shot);
        if (shot.finalShootPrepareEndDt > 0)
        {
            shot.prepareStep = EPrepareStep.End;
            if (weapon.config.isForcePrepareEnd == 1) shot.prepareProgress = BattleWorldConfig.ShootPrepareMax;
        }
        else (shot.prepareStep, shot.prepareProgress) = (EPrepareStep.None, 0);
    }

    /// <summary>
    /// Notes when the gun begins to be raised or lowered. The pause after a shot isn't restarted, so a player who lets go and aims again doesn't wait
    /// twice.
    /// </summary>
    static void MarkStep(BattleModel world, BattleShot shot)
    {
        shot.prepareStepStartFrame = world.FrameId;
        shot.prepareStepStartTime = world.ElapsedMilli;
    }

    static void OnShoot(BattleWorldView worldView)
    {
        var weapon = worldView.SelfWeaponData!;
        weapon.shot.lastShotTime = worldView.World.ElapsedMilli;
        worldView.FightWorld.HandlePlayerInput(new BattleInputActionShoot
        {
            elemInsId = worldView.SelfElemData!.insId, center = worldView.AimCenterView!.WorldPos,
        });
        if (App.SettingManager.ShakeEnable) Host.Current.Vibrate(weapon.config.shootHapticType);
        worldView.CameraRecoilView?.Start();
        worldView.MainUi.OrNull()?.RefreshBullets(weapon.Rounds, weapon.shot.bulletMax, false, false);
        if (worldView.WeaponView.OrNull() is not { } gun) return;
        gun.PlayFireAudio();
        BattleViewHandlerEnemyBeHitBullet.DoShootAction(worldView, gun, worldView.AimCenterView!.WorldPos);
        ShowFlame(worldView, gun);
        gun.ThrowOut(() => ShowShell(worldView, gun));
        ShowWord(worldView, gun);
    }

    static string Register(BattleWorldView worldView, string field, Template template, bool destroy)
    {
        string key = $"{nameof(GunResReferenceSelf)}.{field}.{worldView.SelfWeaponData!.config.serverId}";
        worldView.FightWorld.BattleResHelper.RegisterBattleRes(key, template, destroy);
        return key;
    }

    static void ShowFlame(BattleWorldView worldView, BattleWeaponView gun)
    {
        string key = Register(worldView, nameof(gun.GunResReference.FireFlamePrefab), gun.GunResReference.FireFlamePrefab, true);
        var muzzle = worldView.GunFirePointFollwer.Transform;
        var glass = worldView.FlashAtGlass(gun);
        BattleEffect.Show(key, glass == null ? muzzle : worldView.FirstPersonLayer.Transform, glass ?? muzzle.Position).PlayOnce("Show" + Chance.Range(1, 4));
    }

    static void ShowShell(BattleWorldView worldView, BattleWeaponView gun)
    {
        string key = Register(worldView, nameof(gun.GunResReference.BulletShellPrefab), gun.GunResReference.BulletShellPrefab, false);
        // The shell must not move with the gun, so it isn't on the gun's layer.
        BattleEffect.Show(key, worldView.EffectLayer1, worldView.GunShellPointFollwer.Transform.Position).RecycleAfter(2);
    }

    static void ShowWord(BattleWorldView worldView, BattleWeaponView gun)
    {
        Vector3 besideFlash = new(-2.1f, 0.1f, 0);   // the shot's word, such as "BANG!", stands below the opponent's face and the words about a hit
        const float louder = 1.4f;
        if (worldView.HasNews || !worldView.GunWord.MayShow()) return;
        string key = Register(worldView, nameof(gun.GunResReference.TxtPrefab), gun.GunResReference.TxtPrefab, false);
        if (BattleEffect.Show(key, worldView.EffectLayer1) is not { } word) return;
        var place = QORandomTransform.RandomFromChild(gun.TxtPoint.Object);
        var glass = worldView.FlashAtGlass(gun);
        word.Transform.Position = place.Position + (glass + besideFlash ?? place.Center);
        word.Transform.LocalEuler = place.Rotation;
        word.Transform.LocalScale = (place.Scale != Vector3.Zero ? place.Scale : Vector3.One) * (glass == null ? 1 : louder);
        word.PlayOnce("GunShootTxtAni");
        worldView.GunWord.Last = word;
    }
}
