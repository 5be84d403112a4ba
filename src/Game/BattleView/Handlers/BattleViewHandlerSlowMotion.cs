/// <summary>A record that the slow motion shows at its height.</summary>
public sealed class MotionViewAction(BattleViewAction m_ViewAction, Action m_Func)
{
    public BattleViewAction ViewAction => m_ViewAction;

    public void Execute() => m_Func();
}

/// <summary>
/// The last frame of a won fight, slowly: the camera follows whatever kills, and at the height the hit, the prop and the death that
/// were held back are shown together. The camera's state drives it by its events.
/// </summary>
public sealed class BattleViewHandlerSlowMotion
{
    const string Lines = Assets.Root + "Weapons/Base/SpeedLineParticle";

    /// <summary>
    /// The longest sequence in real seconds. One that hasn't ended by then is ended, so that the player is never locked out. Counted by
    /// pictures, not by the server's clock: that one is set anew by the answer to the end of this very fight.
    /// </summary>
    const float Watchdog = 6;

    public MotionViewAction? enemyBeHittedAction, selfUsePropAction, selfPropArriveAction;
    readonly List<MotionViewAction> m_EnemyDieActions = [];
    bool m_Locked;

    /// <summary>What was fired before the last blow and arrives now isn't shown any more: it would take its number's place.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>What kills is on its way: nothing older is told any more.</summary>
    public bool IsFlying { get; private set; }

    /// <summary>Of the bullet that decides the fight, in the street, as long as it is shown. Skills go for the whole opponent.</summary>
    public Vector3? Target => enemyBeHittedAction?.ViewAction is BattleViewActionElemOnHitBullet hit ? new(hit.aimCenter, 0) : null;

    public void AddDieAction(MotionViewAction action) => m_EnemyDieActions.Add(action);

    public void PlayShowMotion(BattleWorldView worldView, SlowMotionType type)
    {
        if (IsPlaying) return;
        IsPlaying = true;
        worldView.GameOverClear();
        worldView.MainUi?.HideEnemyTips();
        App.GameUIManager.HideToast();   // what a last press was answered would lie on the word for the last shot
        if (type == SlowMotionType.kNone || worldView.FirstPersonCamera.GetComponent<QOAnimator>() is not { } animator)
        {
            ShowHeld();
            Clear();
            return;
        }
        IsFlying = true;
        worldView.DropSigns();
        var (state, lines) = Choose(worldView, type);
        if (worldView.MiddleOfTheBeaten is { } middle) CameraMove.AlignPlayerView(worldView, middle);
        var from = Origin(worldView);   // a drone's place goes with the page
        // On the screen, not in the street: they stay at its edges however the camera zooms.
        var speedLines = BattleEffect.Show($"{Lines}{lines}.prefab", App.GameUIManager.BgFXLayer);
        // It would stand cut at the screen's edge as long as the bullet flies.
        if (worldView.GunWord.Last.OrNull() is { } word) word.Transform.LocalScale = default;
        Lock();
        CameraFollowers.Start(worldView);

        var fight = worldView.FightWorld;
        Tween? watchdog = null;
        bool ended = false, shown = false, removed = false;
        void OnEvent(string name)
        {
            if (name == "RemoveUI") RemovePage();
            else if (name == "ShowBullet") ShowBullets(worldView, SlowMotionType.kSingleBullet, from);
            else if (name == "ShowBullets") ShowBullets(worldView, SlowMotionType.kMultiBullets, from);
            else if (name == "EnemyDie") Climax();
        }

        void RemovePage()
        {
            if (removed || fight.IsLeft) return;
            removed = true;
            RemoveUi(worldView, type);
        }

        void Climax()
        {
            if (shown || fight.IsLeft || !animator.Object.ActiveInHierarchy) return;   // when the game closes, its end is told while the street goes
            shown = true;
            IsFlying = false;
            RemovePage();
            worldView.FirstPersonLayer.SetActive(false);
            worldView.WeaponView.OrNull()?.Object.SetActive(false);
            ShowHeld();
            PlayDeadShot(type);
            speedLines.Recycle();
        }

        void End()
        {
            if (ended) return;
            ended = true;
            watchdog?.Kill();
            Climax();
            animator.OnEvent -= OnEvent;
            CameraMove.CameraRecover(worldView, worldView.PlaceOfTheBeaten);   // his white flag waves until the result comes
            worldView.FirstPersonCamera.GetComponent<BattleCamera>()?.RemoveBulletTrail();
            CameraFollowers.Stop(worldView);
            Unlock();
            Clear();
        }

        animator.OnEvent += OnEvent;
        animator.PlayAndOnComplete(state, End);
        watchdog = Tween.Call(Watchdog, End).SetRealTime();
    }

    /// <summary>The camera's state, and which speed lines.</summary>
    (string State, string Lines) Choose(BattleWorldView worldView, SlowMotionType type)
    {
        switch (type)
        {
            case SlowMotionType.kMultiBullets: return ("CameraSlowMotionBullets", "Circle");
            case SlowMotionType.kRifle: return ("CameraSlowMotionRifle", "Circle");
            case SlowMotionType.kProp: return ("CameraSlowMotionProp", "Circle");
            case SlowMotionType.kWingman:
                var hit = (BattleViewActionElemOnHitBullet)enemyBeHittedAction!.ViewAction;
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
    Func<Vector3> Origin(BattleWorldView worldView)
    {
        const float aside = 0.7f;
        var camera = worldView.FirstPersonCamera;
        int? source = (enemyBeHittedAction?.ViewAction as BattleViewActionElemOnBombHit)?.srcElemInsId
            ?? (enemyBeHittedAction?.ViewAction as BattleViewActionElemOnHitBullet)?.srcElemInsId;
        if (source is { } id && BattleViewHandlerDroneEvent.SlotOf(worldView, worldView.World.GetElement(id)) is { Transform.Position: var slot })
            return () => camera.ScreenToWorld(worldView.UICamera.WorldToScreen(slot));
        if (enemyBeHittedAction?.ViewAction is BattleViewActionElemOnHitBullet && worldView.WeaponView.OrNull() is { } gun) return () => worldView.WithinSight(worldView.MuzzleOf(gun));
        return () => camera.Transform.Position + new Vector3(-aside * camera.Aspect, -1, 0) * camera.OrthographicSize;
    }

    void ShowBullets(BattleWorldView worldView, SlowMotionType type, Func<Vector3> from)
    {
        var camera = worldView.FirstPersonCamera;
        camera.GetComponent<BattleCamera>()?.AddBulletTrail(type);
        var (target, thrown) = enemyBeHittedAction?.ViewAction switch
        {
            BattleViewActionElemOnHitBullet hit => (new Vector3(hit.aimCenter, 0), null),
            BattleViewActionElemOnBombHit hit when worldView.TargetLayer.FindTargetView(hit.elemInsId) is { } view => (view.cameraTarget.Position, Thrown(worldView, hit)),
            _ => (camera.Transform.Position, null),
        };
        foreach (var flight in camera.GetComponentsInChildren<BulletFlight>()) flight.Begin(from, target, type == SlowMotionType.kMultiBullets, thrown);
    }

    /// <summary>The skill's picture. A drone pays back with a bullet.</summary>
    static Sprite? Thrown(BattleWorldView worldView, BattleViewActionElemOnBombHit hit) =>
        worldView.SelfElemData?.carryProps?.FirstOrDefault(prop => prop?.insId == hit.srcSumInsId) is { levelConf.resId: var picture }
            ? App.GameResManager.GetRes<Sprite>($"{Assets.Root}Textures/PropIcon/icon_{picture}.png") : null;

    void RemoveUi(BattleWorldView worldView, SlowMotionType type)
    {
        if (worldView.FightWorld.BattleType == BattleType.kBrawl)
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
        if (type == SlowMotionType.kWingman) worldView.WeaponView.OrNull()?.Object.SetActive(false);
    }

    void ShowHeld()
    {
        // One that fails must neither hide the others nor keep the player locked out.
        foreach (var held in (MotionViewAction?[])[enemyBeHittedAction, selfUsePropAction, selfPropArriveAction, .. m_EnemyDieActions])
            if (held != null) Host.Guard(held.Execute);
    }

    static void PlayDeadShot(SlowMotionType type)
    {
        App.AudioPlayer.PlaySound("duel_hit_last.ogg");
        var words = BattleEffect.Show(Assets.Root + "Weapons/Base/DeadShot.prefab", App.GameUIManager.FrontFxLayer);
        if (words == null) return;
        words.Transform.LocalPosition = Vector3.Zero;
        words.Transform.LocalScale = Vector3.One;
        if (words.GetComponent<FrameEffect>() is { } effect) effect.Word = App.LocalizeManager.GetText(Praise(type));
        words.GetComponent<BattleDeadShotView>()?.SetTextureType(type == SlowMotionType.kWingman ? DeadTextureType.kExecuted
            : DeadTextureType.kDeadShot);
    }

    /// <summary>To whom the honour is due.</summary>
    static string Praise(SlowMotionType type) => type switch
    {
        SlowMotionType.kWingman => "ui_last_blow_drone",
        SlowMotionType.kProp or SlowMotionType.kNone => "ui_last_blow_skill",
        _ => "ui_last_blow_gun",
    };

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

    void Clear()
    {
        enemyBeHittedAction = selfUsePropAction = selfPropArriveAction = null;
        m_EnemyDieActions.Clear();
        IsPlaying = IsFlying = false;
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
