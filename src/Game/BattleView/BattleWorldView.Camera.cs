public sealed partial class BattleWorldView
{
    const int BlurLayer = 1;

    public delegate void FirstPersonCameraMoveDelegate(Camera camera);

    /// <summary>After every move of the first-person camera.</summary>
    public event FirstPersonCameraMoveDelegate? FPCameraMoved;

    void AdjustCamera()
    {
        if (AimCenterView == null || SelfWeaponData == null) return;
        var aimMove = Vector3.Zero;
        if (CameraRecoilView is { IsRunning: true } recoil)
        {
            recoil.Update();
            FirstPersonCamera.Transform.LocalPosition += recoil.CameraDelta();
            aimMove = recoil.Delta();
        }
        if (aimMove is { X: 0, Y: 0 }) PullAimToCamera();
        else AimCenterView.AddWorldPosition(new(aimMove.X, aimMove.Y), UICamera, FirstPersonCamera);

        AimCenterView.SetAimCanHit(IsEnemyUnderAim(AimCenterView.WorldPos));
        var place = FirstPersonCamera.Transform.LocalPosition;
        FirstPersonCamera.Transform.LocalPosition = new(WithinAimRange(new(place.X, place.Y)), place.Z);
        AimCenterView.SetWorldPosition(WithinAimRange(AimCenterView.WorldPos), UICamera, FirstPersonCamera);

        float sight = SelfWeaponData.aim?.sightRatioCur ?? 100;
        FirstPersonCamera.OrthographicSize = WorldRoot.Instance.CameraViewSize / MathF.Sqrt(sight / 100);
        FPCameraMoved?.Invoke(FirstPersonCamera);
    }

    void PullAimToCamera()
    {
        var camera = FirstPersonCamera.Transform.Position;
        var aim = Vector2.Lerp(AimCenterView!.WorldPos, new(camera.X, camera.Y), SelfWeaponData!.levelConfig.recoilAimFollowRatio);
        AimCenterView.SetWorldPosition(aim, UICamera, FirstPersonCamera);
    }

    bool IsEnemyUnderAim(Vector2 aim)
    {
        bool found = false;
        World.ForeachEnemyElement(World.SelfSide, elem =>
            found = TargetLayer.FindTargetView(elem.insId) is { } view && view.CheckHitPart(new(aim, 0)) != BattlePlayerHitPart.Miss);
        return found;
    }

    /// <summary>Beyond it the street ends.</summary>
    public Vector2 WithinAimRange(Vector2 p) => new(
        Math.Clamp(p.X, BasicSetting.xAimRange[0] / 100f, BasicSetting.xAimRange[1] / 100f),
        Math.Clamp(p.Y, BasicSetting.yAimRange[0] / 100f, BasicSetting.yAimRange[1] / 100f));

    /// <summary>His x in the street, as far aside as one can look.</summary>
    public float PlaceOfTheBeaten => Opponent is { } opponent ? WithinAimRange(new(opponent.Transform.Position.X, 0)).X : 0;

    /// <summary>Where the last blow's camera looks, whatever that hit: from so near it has just room for all of him, hat and shoes, the number and "HEADSHOT!" above, and the words below.</summary>
    public Vector3? MiddleOfTheBeaten
    {
        get
        {
            const float belowBar = 2.65f;
            return Opponent is { } opponent ? new(opponent.Transform.Position.X, opponent.HpBarPoint.Position.Y - belowBar, 0) : null;
        }
    }

    /// <summary>The slow motion of the fight's end.</summary>
    public BattleViewHandlerSlowMotion LastBlow => m_SlowMotionHandler;

    /// <summary>In the street, where the own gun's barrel ends on the screen.</summary>
    public Vector3 MuzzleOf(BattleWeaponView gun) => FirstPersonCamera.ScreenToWorld(FixedCamera.WorldToScreen(gun.FirePoint.Position));

    /// <summary>The nearest place that is on the screen. Who looks through a telescope has his gun below its lower edge.</summary>
    public Vector3 WithinSight(Vector3 place) => new(Vector2.Clamp(new(place.X, place.Y), Seen.Low, Seen.High), place.Z);

    /// <summary>As much of the street as the player sees.</summary>
    StreetBox Seen
    {
        get
        {
            var (middle, high) = (FirstPersonCamera.Transform.Position, 2 * FirstPersonCamera.OrthographicSize);
            return StreetBox.Around(new(middle.X, middle.Y), new(high * FirstPersonCamera.Aspect, high));
        }
    }

    StreetBox SeenBesideOwnDrones =>
        MainUi.OrNull() is { } page && page.DroneBoxes.Any() ? Seen with { Low = new(FromPage(page.DroneStrip).High.X, Seen.Low.Y) } : Seen;

    /// <summary>What is to be as large on the screen however the gun zooms is scaled by it.</summary>
    public float Zoom => FirstPersonCamera.OrthographicSize / WorldRoot.Instance.CameraViewSize;

    /// <summary>A place on the page, in the street. The page is as large on the screen as ever, also while its camera follows a zoom.</summary>
    Vector2 FromPage(Vector3 place)
    {
        var page = App.GameobjectFind.Find("Canvas")!.Rect;
        var local = page.ToLocal(place);
        var share = new Vector2(local.X / page.Width, local.Y / page.Height) + new Vector2(0.5f);
        var at = FirstPersonCamera.ScreenToWorld(share * new Vector2(FirstPersonCamera.PixelWidth, FirstPersonCamera.PixelHeight));
        return new(at.X, at.Y);
    }

    StreetBox FromPage((Vector3 Low, Vector3 High) box) => new(FromPage(box.Low), FromPage(box.High));

    /// <summary>In the street, the lower edge of what always stands at the screen's top.</summary>
    float ClockEdge => MainUi.OrNull() is { } page ? MathF.Min(Seen.High.Y, FromPage(page.TopEdge).Y) : Seen.High.Y;

    public void EnableBlur(bool en)
    {
        if (FirstPersonCamera.GetComponent<Defocus>() is { } blur) blur.Enabled = en;
        if (Rig.GetComponent<QoCore.QOAnimator>() is not { } animator) return;
        animator.Animator.Rebind();
        animator.Play(en ? "CameraWrapBlurOn" : "CameraWrapBlurOff", BlurLayer);
    }

    /// <summary>What hits shake: the object that the first-person camera stands on.</summary>
    public SceneObject Rig => FirstPersonCamera.Transform.Parent!.Object;

    public void ShakeRig(string state)
    {
        if (Rig.GetComponent<Animator>() is not { } animator) return;
        animator.Enabled = true;
        animator.Play(state);
    }

    public void ShowPrepareFloatBox()
    {
        if (World.GetPlayer(World.EnemyUserId) is { } enemy && TargetLayer.FindTargetView(enemy.elemInsId) is { } view)
            HudCanvas.CreateTargetPrepareFloatBox(view);
    }

    public void HidePrepareFloatBox(float delay)
    {
        if (delay == 0) HudCanvas.HideAllPrepareFloatBox();
        else Later(delay, HudCanvas.HideAllPrepareFloatBox);
    }
}
