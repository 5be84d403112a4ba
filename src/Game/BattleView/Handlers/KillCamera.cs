/// <summary>
/// Follows, slowly, what kills the opponent. The camera's state drives it by its events: the page goes, the bullet is seen, and at the height
/// the blow lands.
/// </summary>
/// <param name="held">What is shown at the height.</param>
sealed class KillCamera(BattleWorldView worldView, QOAnimator animator, SlowMotionType type, BattleViewHandlerSlowMotion held)
{
    /// <summary>It only goes on.</summary>
    enum Stage { Begun, PageGone, BlowLanded, Over }

    const string Lines = Assets.Root + "Weapons/Base/SpeedLineParticle";

    /// <summary>
    /// The longest sequence in real seconds. One that hasn't ended by then is ended, so that the player is never locked out. Counted by
    /// pictures, not by the server's clock: that one is set anew by the answer to the end of this very fight.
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
        m_From = Origin();   // a drone's place goes with the page
        // On the screen, not in the street: they stay at its edges however the camera zooms.
        m_SpeedLines = BattleEffect.Show($"{Lines}{lines}.prefab", App.GameUIManager.BgFXLayer);
        // It would stand cut at the screen's edge as long as the bullet flies.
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
        if (IsThere || m_Fight.IsLeft || !animator.Object.ActiveInHierarchy) return;   // when the game closes, its end is told while the street goes
        RemovePage();
        m_Stage = Stage.BlowLanded;
        worldView.FirstPersonLayer.SetActive(false);
        worldView.WeaponView.OrNull()?.Object.SetActive(false);
        held.ShowHeld();
        BattleViewHandlerSlowMotion.PlayDeadShot(type);
        m_SpeedLines.Recycle();
    }

    /// <summary>Whichever comes first: the end of the camera's state, or the watchdog.</summary>
    void End()
    {
        if (m_Stage == Stage.Over) return;
        m_Watchdog?.Kill();
        Land();
        m_Stage = Stage.Over;
        animator.OnEvent -= OnEvent;
        CameraMove.CameraRecover(worldView, worldView.PlaceOfTheBeaten);   // his white flag waves until the result comes
        worldView.FirstPersonCamera.GetComponent<BattleCamera>()?.RemoveBulletTrail();
        CameraFollowers.Stop(worldView);
        Unlock();
        held.Clear();
    }

    /// <summary>The camera's state, and which speed lines.</summary>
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

    /// <summary>Where it sets out, however the camera moves: a drone's place, the player's hand, or his gun.</summary>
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

    /// <summary>The skill's picture. A drone pays back with a bullet.</summary>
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

/// <summary>While the first-person camera zooms, page and gun zoom with it.</summary>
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
