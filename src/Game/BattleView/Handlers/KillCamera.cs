/// <summary>
/// Follows the last blow with the camera, in slow motion. Events of the camera's animation say when the fight's page disappears, when the bullet is
/// seen, and when the blow lands.
/// </summary>
/// <param name="held">What is shown when the blow lands.</param>
sealed class KillCamera(BattleWorldView worldView, QOAnimator animator, SlowMotionType type, BattleViewHandlerSlowMotion held)
{
    /// <summary>The stages of the slow motion. It never goes back to an earlier one.</summary>
    enum Stage { Begun, PageGone, BlowLanded, Over }

    const string Lines = Assets.Root + "Weapons/Base/SpeedLineParticle";

    /// <summary>
    /// The longest time that the slow motion may take, in real seconds. It is ended then, so that the player is never locked out. The server's clock
    /// can't measure this time, because it is set anew when the server answers to the end of the fight.
    /// </summary>
    const float Watchdog = 6;

    readonly FightWorld m_Fight = worldView.FightWorld;
    Stage m_Stage;
    Func<Vector3> m_From = null!;
    SceneObject? m_SpeedLines;
    Tween? m_Watchdog;
    bool m_Locked;

    /// <summary>The blow has landed.</summary>
    public bool IsThere => m_Stage >= Stage.BlowLanded;

    BattleViewAction? Blow => held.enemyBeHittedAction?.ViewAction;

    public void Begin()
    {
        worldView.DropSigns();
        var (state, lines) = Choose();
        if (worldView.MiddleOfTheBeaten is { } middle) CameraMove.AlignPlayerView(worldView, middle);
        m_From = Origin();   // asked now, because the drones' pictures disappear with the fight's page
        // The speed lines are on the screen, not in the street: they stay at its edges when the camera zooms.
        m_SpeedLines = BattleEffect.Show($"{Lines}{lines}.prefab", App.GameUIManager.BgFXLayer);
        // Hides the word of the player's last gunshot. The screen's edge would cut it off while the bullet flies.
        if (worldView.GunWord.Last.OrNull() is { } word) word.Transform.LocalScale = default;
        Lock();
        CameraFollowers.Start(worldView);
        animator.OnEvent += OnEvent;
        animator.PlayAndOnComplete(state, End);
        m_Watchdog = Tween.Call(Watchdog, End).SetRealTime();
    }

    void OnEvent(string name)
    {
        switch (name)
        {
            case "RemoveUI": RemovePage(); break;
            case "ShowBullet": ShowBullets(SlowMotionType.kSingleBullet); break;
            case "ShowBullets": ShowBullets(SlowMotionType.kMultiBullets); break;
            case "EnemyDie": Land(); break;
        }
    }

    void RemovePage()
    {
        if (m_Stage >= Stage.PageGone || m_Fight.IsLeft) return;
        m_Stage = Stage.PageGone;
        if (m_Fight.BattleType == BattleType.kBrawl)
        {
            worldView.DropCrosshair();
            App.TimeManager.OnceTimer(1, () =>
            {
                worldView.MainUi.OrNull()?.LeaveFight();
                Unlock();
            });
        }
        else
        {
            Unlock();
            App.GameUIManager.RemoveRoot(BattleWorldView.MainUiPath);
        }
        if (type != SlowMotionType.kWingman) return;
        LogUtil.Instance?.Log("隐藏 weapon view");   // "hides the weapon view"
        worldView.WeaponView.OrNull()?.Object.SetActive(false);
    }

    void Land()
    {
        // When the game closes, the animation's end is reported while the street is being destroyed.
        if (IsThere || m_Fight.IsLeft || !animator.Object.ActiveInHierarchy) return;
        RemovePage();
        m_Stage = Stage.BlowLanded;
        worldView.FirstPersonLayer.SetActive(false);
        worldView.WeaponView.OrNull()?.Object.SetActive(false);
        held.ShowHeld();
        // A bullet that the player's drone has sent back flies like a skill, but it's the drone's.
        bool isSentBack = Blow is BattleViewActionElemOnBombHit { srcType: BattleDamageSrcType.Avenge };
        BattleViewHandlerSlowMotion.PlayDeadShot(isSentBack ? SlowMotionType.kWingman : type);
        m_SpeedLines.Recycle();
    }

    /// <summary>Called by the end of the camera's animation or by the watchdog, whichever comes first.</summary>
    void End()
    {
        if (m_Stage == Stage.Over) return;
        m_Watchdog?.Kill();
        Land();
        m_Stage = Stage.Over;
        animator.OnEvent -= OnEvent;
        // Keeps the beaten opponent in sight, who waves a white flag until the result comes.
        CameraMove.CameraRecover(worldView, worldView.PlaceOfTheBeaten);
        worldView.FirstPersonCamera.GetComponent<BattleCamera>()?.RemoveBulletTrail();
        CameraFollowers.Stop(worldView);
        Unlock();
        held.Clear();
    }

    /// <summary>Chooses the camera's animation and the kind of speed lines.</summary>
    (string State, string Lines) Choose()
    {
        switch (type)
        {
            case SlowMotionType.kMultiBullets: return ("CameraSlowMotionBullets", "Circle");
            case SlowMotionType.kRifle: return ("CameraSlowMotionRifle", "Circle");
            case SlowMotionType.kProp: return ("CameraSlowMotionProp", "Circle");
            case SlowMotionType.kWingman:
                var hit = (BattleViewActionElemOnHitBullet)Blow!;
                var shooter = worldView.World.GetElement(hit.srcElemInsId);
                if (shooter is not { elemType: BattleElemType.Drone })
                {
                    LogUtil.Instance?.Warn("slow motion type error!");
                    return ("CameraSlowMotionProp", "Circle");
                }
                return BattleViewHandlerDroneEvent.SlotOf(worldView, shooter) is { Transform.Position.X: < 0 }
                    ? ("CameraSlowMotionProtoLeft", "Left") : ("CameraSlowMotionProtoRight", "Right");
            default: return ("CameraSlowMotionBullet", "Circle");
        }
    }

    /// <summary>Where the blow comes from: a drone's place, the player's gun, or his hand. It is a function, because the camera moves.</summary>
    Func<Vector3> Origin()
    {
        const float aside = 0.7f;
        var camera = worldView.FirstPersonCamera;
        int? source = (Blow as BattleViewActionElemOnBombHit)?.srcElemInsId ?? (Blow as BattleViewActionElemOnHitBullet)?.srcElemInsId;
        if (source is { } id && BattleViewHandlerDroneEvent.SlotOf(worldView, worldView.World.GetElement(id)) is { Transform.Position: var slot })
            return () => camera.ScreenToWorld(worldView.UICamera.WorldToScreen(slot));
        if (Blow is BattleViewActionElemOnHitBullet && worldView.WeaponView.OrNull() is { } gun) return () => worldView.WithinSight(worldView.MuzzleOf(gun));
        return () => camera.Transform.Position + new Vector3(-aside * camera.Aspect, -1, 0) * camera.OrthographicSize;
    }

    void ShowBullets(SlowMotionType bullets)
    {
        var camera = worldView.FirstPersonCamera;
        camera.GetComponent<BattleCamera>()?.AddBulletTrail(bullets);
        var (target, thrown) = Blow switch
        {
            BattleViewActionElemOnHitBullet hit => (new Vector3(hit.aimCenter, 0), null),
            BattleViewActionElemOnBombHit hit when worldView.TargetLayer.FindTargetView(hit.elemInsId) is { } view => (view.cameraTarget.Position, Thrown(hit)),
            _ => (camera.Transform.Position, null),
        };
        foreach (var flight in camera.GetComponentsInChildren<BulletFlight>()) flight.Begin(m_From, target, bullets == SlowMotionType.kMultiBullets, thrown);
    }

    /// <summary>The picture of a thrown skill. Null for an avenging drone, which strikes back with a bullet.</summary>
    Sprite? Thrown(BattleViewActionElemOnBombHit hit) =>
        worldView.SelfElemData?.carryProps?.FirstOrDefault(prop => prop?.insId == hit.srcSumInsId) is { levelConf.resId: var picture }
            ? App.GameResManager.GetRes<Sprite>($"{Assets.Root}Textures/PropIcon/icon_{picture}.png") : null;

    void Lock()
    {
        m_Locked = true;
        App.GameUIManager.OpenUILock();
    }

    void Unlock()
    {
        if (m_Locked) App.GameUIManager.CloseUILock();
        m_Locked = false;
    }
}

/// <summary>Lets the gun zoom together with the first-person camera. The fight's page keeps its size, although its camera follows, too.</summary>
static class CameraFollowers
{
    public static void Start(BattleWorldView worldView)
    {
        var camera = worldView.FirstPersonCamera;
        worldView.UICamera.Object.GetOrAddComponent<QOTargetPosition>().SetTarget(camera.Transform);
        worldView.UICamera.Object.GetOrAddComponent<QOCopyCamera>().SetTarget(camera);
        worldView.FixedCamera.Object.GetOrAddComponent<QOCopyCamera>().SetTarget(camera);
    }

    public static void Stop(BattleWorldView worldView)
    {
        worldView.UICamera.GetComponent<QOTargetPosition>()?.RemoveTarget(true);
        worldView.UICamera.GetComponent<QOCopyCamera>()?.RemoveTarget();
        worldView.FixedCamera.GetComponent<QOCopyCamera>()?.RemoveTarget();
    }
}
