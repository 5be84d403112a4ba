public sealed partial class BattleWorldView
{
    const int BlurLayer = 1;
    const float NumberUnit = 0.01f;

    readonly NumberPlaces m_NumberPlaces = new();
    readonly List<BattleDamageNumberScene> m_Numbers = [];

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

    /// <summary>In the street, where the own gun's barrel ends on the screen.</summary>
    public Vector3 MuzzleOf(BattleWeaponView gun) => FirstPersonCamera.ScreenToWorld(FixedCamera.WorldToScreen(gun.FirePoint.Position));

    /// <summary>What is to be as large on the screen however the gun zooms is scaled by it.</summary>
    public float Zoom => FirstPersonCamera.OrthographicSize / WorldRoot.Instance.CameraViewSize;

    /// <summary>
    /// A number that rises from a health bar, or up to one that is too near to the clock: as large on the screen however the gun zooms, and
    /// beside those that are still read.
    /// </summary>
    /// <param name="k">Which one of its shot's pellets, or 0.</param>
    /// <returns>Where it has found room: its x.</returns>
    public float ShowNumber(string key, Vector3 bar, int damage, bool headShot, int k = 0, bool smaller = false)
    {
        const float halfBar = 0.17f, way = BattleDamageNumberScene.Way * NumberUnit, letters = 1, least = 0.95f, secondRow = 0.5f;
        if (BattleEffect.Show(key, EffectLayer1)?.GetComponent<BattleDamageNumberScene>() is not { } number) return bar.X;
        number.setDamage(damage, headShot, k, smaller);
        float zoom = Zoom, foot = bar.Y + halfBar;
        var opponent = HudCanvas.FindTargetHpBar(World.EnemyPlayerElemInsId)?.Box;
        bool stays = false;
        number.OnScreen = null;   // it may have been shown before
        if (foot + least * zoom > ClockEdge)
        {
            foot = bar.Y - halfBar - (way + letters) * zoom;
            // Below the bar a sight shows his face, and right of it are his tips.
            if (zoom < 1 && opponent is var (left, _)) (stays, bar.X, foot) = (true, left.X, ClockEdge - way * zoom - number.Size.Y * NumberUnit * zoom);
        }
        if (smaller && k % 2 > 0) foot += secondRow * zoom;
        m_NumberPlaces.Obstacles.Clear();
        if (opponent is { } box) m_NumberPlaces.Obstacles.Add(box);
        m_NumberPlaces.Obstacles.AddRange(m_Numbers.Where(static other => other.Alive() && other.OnScreen != null).Select(static other => other.Box));
        if (HeadshotWord.Last.OrNull() is { ActiveInHierarchy: true, Transform: var word }) m_NumberPlaces.Obstacles.Add(BoxOfWord(word));
        float x = m_NumberPlaces.Take(new(bar.X, foot), number.Size * NumberUnit * zoom, way * zoom, smaller, SightEdge(-1), SightEdge(1));
        number.Transform.Position = new(x, foot, bar.Z);
        if (stays) number.OnScreen = (number.Transform.Position - FirstPersonCamera.Transform.Position) / zoom;
        number.Transform.LocalScale = new(NumberUnit * zoom);
        if (!m_Numbers.Contains(number)) m_Numbers.Add(number);
        return x;
    }

    /// <summary>
    /// For a word about a target that was just hit: clear of the crosshair and the number, over them or, too near to the clock, beside them.
    /// </summary>
    public Vector3 PlaceOfWord(Vector3 bar)
    {
        const float over = 1.9f, beside = 2.1f, down = 0.7f, halfWidth = 1.1f, room = 0.9f;
        bool isHigh = bar.Y + over + room > ClockEdge;
        float x = isHigh ? bar.X + (bar.X > FirstPersonCamera.Transform.Position.X ? -beside : beside) : bar.X;
        return new(MathF.Max(SightEdge(-1) + halfWidth, MathF.Min(SightEdge(1) - halfWidth, x)), isHigh ? bar.Y - down : bar.Y + over, bar.Z);
    }

    void KeepNumbersInSight()
    {
        m_Numbers.RemoveAll(static number => !number.Alive() || !number.Object.ActiveInHierarchy);
        if (m_Numbers.Count == 0) return;   // and there may be no camera yet
        float top = ClockEdge;
        var bar = HudCanvas.FindTargetHpBar(World.EnemyPlayerElemInsId)?.Box;
        foreach (var number in m_Numbers)
        {
            if (number.OnScreen is { } place)
            {
                var at = FirstPersonCamera.Transform.Position + place * Zoom;
                number.Transform.Position = at with { Z = number.Transform.Position.Z };
                number.Transform.LocalScale = new(NumberUnit * Zoom);
            }
            else number.KeepWithin(SightEdge(-1), SightEdge(1), top, bar);
        }
    }

    /// <summary>In the street, the lower edge of what always stands at the screen's top.</summary>
    float ClockEdge => MainUi.OrNull() is { } page
        ? FirstPersonCamera.ScreenToWorld(UICamera.WorldToScreen(page.TopEdge)).Y
        : FirstPersonCamera.Transform.Position.Y + FirstPersonCamera.OrthographicSize;

    /// <summary>In the street, the screen's left (-1) or right (1) edge.</summary>
    float SightEdge(float side) => FirstPersonCamera.Transform.Position.X + side * FirstPersonCamera.OrthographicSize * FirstPersonCamera.Aspect;

    const float HalfHeadshotWord = 1.88f;

    static (Vector2 Low, Vector2 High) BoxOfWord(Transform word)
    {
        var (middle, half) = (new Vector2(word.Position.X, word.Position.Y), new Vector2(HalfHeadshotWord, 0.8f) * word.WorldScale.X);
        return (middle - half, middle + half);
    }

    /// <summary>However the camera turns, it stays clear of the icons at the left edge.</summary>
    public void KeepHeadshotWordInSight()
    {
        const float icons = 96 / 750f;
        if (HeadshotWord.Last.OrNull() is not { ActiveInHierarchy: true, Transform: var word }) return;
        float left = SightEdge(2 * icons - 1);
        word.Position = word.Position with { X = MathF.Max(word.Position.X, left + HalfHeadshotWord * word.WorldScale.X) };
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
