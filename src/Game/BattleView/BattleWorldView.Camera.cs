public sealed partial class BattleWorldView
{
    const int BlurLayer = 1;

    public delegate void FirstPersonCameraMoveDelegate(Camera camera);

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

    /// <summary>The nearest point at which the player can aim. The street ends beyond that range.</summary>
    public Vector2 WithinAimRange(Vector2 p) => new(
        Math.Clamp(p.X, BasicSetting.xAimRange[0] / 100f, BasicSetting.xAimRange[1] / 100f),
        Math.Clamp(p.Y, BasicSetting.yAimRange[0] / 100f, BasicSetting.yAimRange[1] / 100f));

    /// <summary>The opponent's x in the street, but only as far aside as the player can look.</summary>
    public float PlaceOfTheBeaten => Opponent is { } opponent ? WithinAimRange(new(opponent.Transform.Position.X, 0)).X : 0;

    /// <summary>
    /// Where the camera looks during the last blow, wherever that lands. The camera is then so close that it just shows the whole opponent, the
    /// number and "HEADSHOT!" above him, and the words below. Null without an opponent.
    /// </summary>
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

    /// <summary>The place in the street that is seen at the muzzle of the player's gun.</summary>
    public Vector3 MuzzleOf(BattleWeaponView gun) => FirstPersonCamera.ScreenToWorld(FixedCamera.WorldToScreen(gun.FirePoint.Position));

    /// <summary>The nearest place that is on the screen. With a telescopic sight, for example, the player's gun is below the screen.</summary>
    public Vector3 WithinSight(Vector3 place) => new(Vector2.Clamp(new(place.X, place.Y), Seen.Low, Seen.High), place.Z);

    /// <summary>The part of the street that is on the screen.</summary>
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

    /// <summary>
    /// The height that the first-person camera shows, as a share of the height without a zoom. What has to keep its size on the screen is scaled by
    /// it.
    /// </summary>
    public float Zoom => FirstPersonCamera.OrthographicSize / WorldRoot.Instance.CameraViewSize;

    /// <summary>
    /// Converts a place on the fight's page into the place in the street that is seen there. The page keeps its size on the screen even when its
    /// camera zooms.
    /// </summary>
    Vector2 FromPage(Vector3 place)
    {
        var page = App.GameobjectFind.Find("Canvas")!.Rect;
        var local = page.ToLocal(place);
        var share = new Vector2(local.X / page.Width, local.Y / page.Height) + new Vector2(0.5f);
        var at = FirstPersonCamera.ScreenToWorld(share * new Vector2(FirstPersonCamera.PixelWidth, FirstPersonCamera.PixelHeight));
        return new(at.X, at.Y);
    }

    StreetBox FromPage((Vector3 Low, Vector3 High) box) => new(FromPage(box.Low), FromPage(box.High));

    /// <summary>The lower edge, in the street, of the clock or whatever else stands at the top of the screen.</summary>
    float ClockEdge => MainUi.OrNull() is { } page ? MathF.Min(Seen.High.Y, FromPage(page.TopEdge).Y) : Seen.High.Y;

    public void EnableBlur(bool en)
    {
        if (FirstPersonCamera.GetComponent<Defocus>() is { } blur) blur.Enabled = en;
        if (Rig.GetComponent<QoCore.QOAnimator>() is not { } animator) return;
        animator.Animator.Rebind();
        animator.Play(en ? "CameraWrapBlurOn" : "CameraWrapBlurOff", BlurLayer);
    }

    /// <summary>The object that carries the first-person camera. Hits shake it.</summary>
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
