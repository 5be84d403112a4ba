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

    Vector2 WithinAimRange(Vector2 p) => new(
        Math.Clamp(p.X, BasicSetting.xAimRange[0] / 100f, BasicSetting.xAimRange[1] / 100f),
        Math.Clamp(p.Y, BasicSetting.yAimRange[0] / 100f, BasicSetting.yAimRange[1] / 100f));

    /// <summary>What is to be as large on the screen however the gun zooms is scaled by it.</summary>
    public float Zoom => FirstPersonCamera.OrthographicSize / WorldRoot.Instance.CameraViewSize;

    /// <summary>A number over a health bar: as large on the screen however the gun zooms, and its way up ends below the clock.</summary>
    public BattleDamageNumberScene? ShowNumber(string key, Vector3 bar)
    {
        const float clockAndWay = 2.5f, aboveBar = 0.5f, unit = 0.01f;
        float zoom = Zoom, top = FirstPersonCamera.Transform.Position.Y + FirstPersonCamera.OrthographicSize - clockAndWay * zoom;
        var number = BattleEffect.Show(key, EffectLayer1, bar with { Y = MathF.Min(bar.Y + aboveBar * zoom, top) });
        if (number != null) number.Transform.LocalScale = new(unit * zoom);
        return number?.GetComponent<BattleDamageNumberScene>();
    }

    /// <summary>However the camera turns, it stays clear of the icons at the left edge.</summary>
    public void KeepHeadshotWordInSight()
    {
        const float halfPlate = 1.88f, icons = 96 / 750f;
        if (HeadshotWord.Last.OrNull() is not { ActiveInHierarchy: true, Transform: var word }) return;
        float left = FirstPersonCamera.Transform.Position.X - FirstPersonCamera.OrthographicSize * FirstPersonCamera.Aspect * (1 - 2 * icons);
        word.Position = word.Position with { X = MathF.Max(word.Position.X, left + halfPlate * word.WorldScale.X) };
    }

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
