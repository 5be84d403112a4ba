using QoCore.Dc;
using static Kx.Battle.BattleShot;

/// <summary>
/// Turns the player's finger into actions of the fight: aiming, firing and using props. Gun, crosshair and camera react in the same frame; the
/// simulation is told by input actions.
/// </summary>
public sealed partial class FirstPersonInputSystem
{
    /// <summary>Key of the reload among the built-in props.</summary>
    const int ManualReload = 1000;

    /// <summary>The newest number of loaded rounds that isn't shown yet.</summary>
    BattleViewActionElemReload? m_Counted;

    /// <summary>
    /// If the pause after a shot ended in this frame: how many milliseconds earlier. The next pause is shorter by them, or guns would fire more slowly
    /// the fewer pictures are drawn.
    /// </summary>
    float m_PauseOverFor;

    public void Update(BattleWorldView worldView)
    {
        if (worldView.SelfWeaponData is not { } weapon || worldView.SelfElemData is not { } elem
            || worldView.AimCenterView.OrNull() is not { } crosshair)
            return;
        var world = worldView.World;
        UpdateFire(world, weapon);
        UpdateSight(world, weapon);
        crosshair.DataUpdate();
        crosshair.ShowWait(weapon);
        MoveAim(worldView, weapon);
        if (weapon.IsReloading) InterruptAim(worldView, weapon);
        else
        {
            // The simulation doesn't report the end of a reload by hand.
            if (worldView.MainUi.OrNull() is { ShowsReload: true }) EndReload(worldView);
            worldView.WeaponView.OrNull()?.UpdateAnimSpeed(weapon.shot.AttackSpeed);
            crosshair.UpdateAnimSpeed(weapon.shot.AttackSpeed);
            // A player who comes back to a fight can fire only when the street is visible. Until then the gun doesn't know which shots it has fired
            // before.
            if (!elem.HasStateTag(ElemStateTag.DisableAttack) && worldView is { IsDark: false, HasYetToHear: false }) FollowPad(worldView, weapon);
        }
        worldView.AimInput.Reset();
    }

    static void MoveAim(BattleWorldView worldView, BattleWeapon weapon)
    {
        var delta = worldView.AimInput.AimDelta() * (weapon.aim?.directFactor ?? 1);
        if (delta == Vector2.Zero) return;
        int sensitivity = weapon.aim is { isSightOn: true } aim ? aim.sightOnSensitivity : weapon.levelConfig.sightOffSensitivity;
        delta *= sensitivity / 100f * (App.SettingManager.SensitivityValue + 100) / 100;
        worldView.FirstPersonCamera.Transform.LocalPosition += new Vector3(delta, 0);
        worldView.AimCenterView!.AddWorldPosition(delta, worldView.UICamera, worldView.FirstPersonCamera);
    }

    static void InterruptAim(BattleWorldView worldView, BattleWeapon weapon)
    {
        if (weapon.aim is not { isAiming: true }) return;
        OnEndAim(worldView);
        AddEndAimInputAction(worldView);
        Tip(worldView, "battlemain_tip_refilling");
    }

    static void Tip(BattleWorldView worldView, string key) => worldView.MainUi.OrNull()?.toast.ShowAndIdle(App.LocalizeManager.GetText(key));

    void FollowPad(BattleWorldView worldView, BattleWeapon weapon)
    {
        var pad = worldView.AimInput;
        bool isAiming = weapon.aim is { isAiming: true }, startsNow = false;
        if (pad.isStartAim() && weapon.CanStartAim && !isAiming)
        {
            OnStartAim(worldView);
            AddStartAimInputAction(worldView);
            startsNow = isAiming = true;
        }
        else if (pad.isStopAim() && isAiming)
        {
            OnEndAim(worldView);
            AddEndAimInputAction(worldView);
            Tip(worldView, "battlemain_tip_hold_to_fire");
            isAiming = false;
        }
        if (!pad.toShoot() || !weapon.CanFire) return;
        if (weapon.shot.bulletShooted >= weapon.shot.bulletMax)
        {
            worldView.WeaponView.OrNull()?.StartNoBullet();
            App.TimeManager.OnceTimer(0.1f, () => worldView.WeaponView.OrNull()?.EndNoBullet());
        }
        else if (isAiming || startsNow)
        {
            OnShoot(worldView);
            weapon.shot.shootCooldownDtProgress = m_PauseOverFor * weapon.shot.shootCooldownDtStep;
        }
        else
        {
            // If the player fires without aiming, the gun is raised first.
            OnStartAim(worldView);
            AddStartAimInputAction(worldView);
        }
    }

    /// <summary>
    /// Raises and lowers the gun and counts the pause after a shot, in every drawn frame, because that is smoother than the simulation's frames.
    /// </summary>
    void UpdateFire(BattleModel world, BattleWeapon weapon)
    {
        var shot = weapon.shot;
        m_PauseOverFor = 0;
        if (shot.prepareStep == EPrepareStep.End)
        {
            shot.prepareProgress -= shot.prepareEndProgressStep * world.DeltaTime;
            if (shot.prepareProgress <= 0) shot.prepareStep = EPrepareStep.None;
        }
        else if (shot.prepareStep == EPrepareStep.Start)
        {
            shot.prepareProgress += shot.prepareStartProgressStep * world.DeltaTime;
            if (shot.prepareProgress >= BattleWorldConfig.ShootPrepareMax) shot.prepareStep = EPrepareStep.Prepared;
        }
        if (shot.fireStep != EFireStep.Backward) return;
        shot.shootCooldownDtProgress += shot.shootCooldownDtStep * world.DeltaTime;
        if (shot.shootCooldownDtProgress < BattleWorldConfig.ShootPrepareMax) return;
        float over = (shot.shootCooldownDtProgress - BattleWorldConfig.ShootPrepareMax) / shot.shootCooldownDtStep;
        m_PauseOverFor = MathF.Min(over, BattleModel.m_LogicFrameTime);   // after a long hitch, shots aren't made up for
        shot.fireStep = EFireStep.None;
        shot.shootCooldownDtProgress = 0;
    }

    /// <summary>
    /// The longest time, in milliseconds, that a telescopic sight takes to zoom out for a reload, because the player wants to see the hands that
    /// load.
    /// </summary>
    const int Lowered = 250;

    /// <summary>
    /// Zooms the sight in or out, always from the present zoom, so that a player who lifts the finger only for a moment keeps looking through it.
    /// </summary>
    static void UpdateSight(BattleModel world, BattleWeapon weapon)
    {
        if (weapon.aim is not { enableSight: true } aim) return;
        if (aim is { isAiming: true, sightSwitchStatus: SightSwitchStatus.Off or SightSwitchStatus.Offing } && weapon.shot.bulletShooted < weapon.shot.bulletMax)
            Switch(SightSwitchStatus.Oning);
        if (aim.sightSwitchStatus == SightSwitchStatus.Offing)
        {
            int time = weapon.IsReloading ? Math.Min(Lowered, aim.finalSightOffDt) : aim.finalSightOffDt;
            aim.sightRatioCur -= (aim.sightRatioSaved - 100) / Math.Max(1, time) * world.DeltaTime;
            if (aim.sightRatioCur <= 100) (aim.sightRatioCur, aim.sightSwitchStatus) = (100, SightSwitchStatus.Off);
        }
        else if (aim.sightSwitchStatus == SightSwitchStatus.Oning)
        {
            aim.sightRatioCur += (aim.sightRatio - aim.sightRatioSaved) / Math.Max(1, aim.finalSightOnDt) * world.DeltaTime;
            if (aim.sightRatioCur >= aim.sightRatio) (aim.sightRatioCur, aim.sightSwitchStatus) = (aim.sightRatio, SightSwitchStatus.On);
        }
        if (!aim.isAiming && aim.sightSwitchStatus is SightSwitchStatus.On or SightSwitchStatus.Oning) Switch(SightSwitchStatus.Offing);

        void Switch(SightSwitchStatus to)
        {
            aim.sightSwitchStatus = to;
            aim.sightSwitchStartFrame = world.FrameId;
            aim.sightSwitchStartTime = world.ElapsedMilli;
            aim.sightRatioSaved = aim.sightRatioCur;
        }
    }

    public void OnInputUseProp(BattleWorldView worldView, int propIndex)
    {
        if (worldView.FightWorld.FightStatus != FightStatus.kFighting || worldView.SelfElemData is not { } elem
            || elem.HasStateTag(ElemStateTag.DisableUseProp))
            return;
        var gun = worldView.SelfWeaponData!;
        if (propIndex == ManualReload && gun.Rounds >= gun.shot.bulletMax)
        {
            // At the end of a reload all rounds are in, but the gun still has to be closed. Then the player isn't told that it's full.
            if (!gun.IsReloading) App.GameUIManager.ShowToast(App.LocalizeManager.GetText("toast_ammo_full"));
            return;
        }
        var prop = propIndex >= ManualReload ? elem.nativeProps?.GetValueOrDefault(propIndex) : elem.carryProps?.ElementAtOrDefault(propIndex);
        if (prop == null) return;
        worldView.FightWorld.HandlePlayerInput(new BattleInputActionUseProp
        {
            elemInsId = elem.insId,
            propIndex = propIndex,
            propId = (int)prop.propId,
            aimCenter = new(worldView.AimCenterView.OrNull()?.WorldPos ?? default, 0),
            frameId = worldView.World.FrameId + 1,
        });
        ReportUse(worldView.FightWorld, (int)prop.propId);
    }

    static void ReportUse(FightWorld fight, int propId)
    {
        if (fight.IsDuel) FightDCUtil.Report<UsePropDCData>(fight, use => use.prop_id = propId);
        else if (fight.BattleType == BattleType.kBrawl) FightDCUtil.Report<BrawlUsePropDCData>(fight, use => use.prop_id = propId);
    }

    void EndReload(BattleWorldView worldView)
    {
        ShowCounted(worldView);
        worldView.MainUi.OrNull()?.QuitReload();
        if (worldView.AimInput.isPressed) worldView.MainUi.OrNull()?.toast.Hide();
        else Tip(worldView, "battlemain_tip_hold_to_fire");
    }

    void ShowCounted(BattleWorldView worldView)
    {
        if (m_Counted != null) ShowRounds(worldView, m_Counted);
        m_Counted = null;
    }

    static void ShowRounds(BattleWorldView worldView, BattleViewActionElemReload told) =>
        worldView.MainUi.OrNull()?.RefreshBullets(told.bulletLeft, told.bulletMax, told.bulletLeft == 1, false);

    /// <summary>
    /// Shows a loaded round later than it was counted, so that the numbers are spread over the whole reload. It's shown at once if the reload ends
    /// earlier, or if the player begins to reload by hand.
    /// </summary>
    void ShowLater(BattleWorldView worldView, BattleViewActionElemReload told)
    {
        m_Counted = told;
        worldView.Later(worldView.SelfWeaponData?.reload?.ShownAfter(told.bulletLeft, told.bulletMax) ?? 0, () =>
        {
            if (m_Counted == null) return;
            ShowRounds(worldView, told);
            if (m_Counted == told) m_Counted = null;
        });
    }

    public void HandleReloadAction(BattleWorldView worldView, BattleViewActionElemReload actReload)
    {
        worldView.WeaponView.OrNull()?.ShowLoading(actReload);
        switch (actReload.step)
        {
            case BattleShotReload.EStep.Forward or BattleShotReload.EStep.ManualReloadStart:
                ShowCounted(worldView);
                var reload = worldView.SelfWeaponData!.reload!;
                int missing = actReload.bulletMax - actReload.bulletLeft;
                // Replaces the hint that says how to fire, which is still shown if the gun was lowered before the reload.
                if (worldView.MainUi.OrNull() is { ShowsReload: false }) Tip(worldView, "battlemain_tip_refilling");
                worldView.MainUi.OrNull()?.TurnReloadIcon();
                worldView.MainUi.OrNull()?.EnterReload(actReload.isAutoReload ? reload.TimeFor(missing) : reload.TimeByHand(missing));
                break;
            case BattleShotReload.EStep.None: EndReload(worldView); break;
            case BattleShotReload.EStep.Reloading or BattleShotReload.EStep.ManualReloading:
                if (actReload.isAutoReload) ShowLater(worldView, actReload);
                else ShowRounds(worldView, actReload);
                worldView.WeaponView.OrNull()?.PlayReloadAudio(actReload.bulletLeft == actReload.bulletMax);
                break;
        }
    }
}
