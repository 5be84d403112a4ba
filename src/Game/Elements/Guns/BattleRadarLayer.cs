/// <summary>Shows arrows along the border of an area of the screen. They point at enemies that aren't on the screen.</summary>
public sealed class BattleRadarLayer : Component
{
    /// <summary>Hidden marks of which copies are shown: one for the opponent, one for all other elements.</summary>
    public BattleRadarPot m_Enemy = null!, m_Bullet = null!;

    /// <summary>
    /// The height of the place in the radar's lower right corner where the gun's rounds are shown. Arrows stay above it, because they would be hard
    /// to see there.
    /// </summary>
    public float m_BulletsHeight;

    readonly List<BattleRadarPot> m_Enemys = [], m_Bullets = [];
    readonly HashSet<int> m_EleIdMap = [];

    protected override void OnEnable()
    {
        m_Enemy.Object.SetActive(false);
        m_Bullet.Object.SetActive(false);
    }

    protected override void OnDisable()
    {
        foreach (var mark in m_Enemys.Concat(m_Bullets)) mark.Free();
        m_EleIdMap.Clear();
    }

    public BattleRadarPot ChooseAEnemyPot(int insId) => Choose(m_Enemys, m_Enemy, insId);

    public BattleRadarPot ChooseABulletPot(int insId) => Choose(m_Bullets, m_Bullet, insId);

    public void UpdatePos() { }

    BattleRadarPot Choose(List<BattleRadarPot> marks, BattleRadarPot model, int insId)
    {
        if (marks.Find(mark => mark.InsId == -1) is not { } free)
        {
            free = SceneObject.Instantiate(model.Object, Transform).GetComponent<BattleRadarPot>()!;
            free.Kind = marks;
            marks.Add(free);
        }
        free.InsId = insId;
        return free;
    }

    protected override void LateUpdate()
    {
        if (WorldRoot.Instance?.FightWorld is not { BattleModel: { } world, BattleView: { } view }) return;
        foreach (var elem in world.m_Elements)
        {
            // Drones get no mark. Neither do elements without a view: those that haven't arrived yet, and makers, which are invisible and put others
            // into the stage.
            if (elem.side == world.SelfSide || elem.elemType == BattleElemType.Drone || view.TargetLayer.FindTargetView(elem.insId) == null
                || !m_EleIdMap.Add(elem.insId))
                continue;
            var mark = elem.insId == world.EnemyPlayerElemInsId ? ChooseAEnemyPot(elem.insId) : ChooseABulletPot(elem.insId);
            mark.Object.SetActive(true);
        }
    }
}

/// <summary>One mark of the <see cref="BattleRadarLayer"/>. It is turned so that its left side points at the element.</summary>
public sealed class BattleRadarPot : Component
{
    /// <summary>
    /// The smallest distance between two shown marks of one kind, in canvas units. Of marks that are nearer to each other only one is shown.
    /// </summary>
    const float Apart = 300;

    public int InsId = -1;

    /// <summary>All marks that look like this one, itself included.</summary>
    [NonSerialized] public List<BattleRadarPot> Kind = [];

    Image Picture => GetComponent<Image>()!;

    /// <summary>Hides the mark until <see cref="LateUpdate"/> has found that the element isn't on the screen.</summary>
    protected override void OnEnable() => Picture.Enabled = false;

    public void Free()
    {
        InsId = -1;
        Object.SetActive(false);
    }

    protected override void LateUpdate()
    {
        if (InsId == -1 || WorldRoot.Instance?.FightWorld is not { } fight) return;
        if (fight.BattleModel.m_Elements.Find(elem => elem.insId == InsId) is not { } element)
        {
            Free();
            return;
        }
        if (fight.BattleView.AimCenterView.OrNull() == null) return;
        var place = element.transform3D;
        var (low, size) = (place.posView, new Vector2(place.width, place.height));
        var radar = (UiRect)Transform.Parent!;
        var area = radar.Area;
        Vector2 from = OnArea(fight.BattleView, low - new Vector2(size.X / 2, 0)), to = OnArea(fight.BattleView, low + size with { X = size.X / 2 });
        var target = (from + to) / 2;
        var half = new Vector2(Rect.Width, Rect.Height) / 2;
        float bottom = area.Y + (target.X > area.Right - half.X ? radar.Object.GetComponent<BattleRadarLayer>()!.m_BulletsHeight : 0);
        var at = new Vector2(Math.Clamp(target.X, area.X + half.X, area.Right - half.X), Math.Clamp(target.Y, bottom + half.Y, area.Top - half.Y));
        Transform.LocalPosition = new(at, 0);
        // The area leaves out the clock and the buttons, so an element outside the area may still be on the screen.
        Picture.Enabled = !fight.BattleView.Shows(element) && !Kind.Exists(IsNear);
        var way = target - at;
        Transform.LocalEuler = new(0, 0, MathF.Atan2(-way.Y, -way.X) * 180 / MathF.PI);
    }

    bool IsNear(BattleRadarPot other) =>
        other != this && other.InsId != -1 && other.Picture.Enabled && Vector3.Distance(other.Transform.LocalPosition, Transform.LocalPosition) < Apart;

    /// <summary>Converts a place in the street to where the player sees it, in units of the radar's area.</summary>
    Vector2 OnArea(BattleWorldView view, Vector2 place)
    {
        var seen = view.UICamera.ScreenToWorld(view.FirstPersonCamera.WorldToScreen(new(place, 0)));
        var local = (seen - Transform.Parent!.Position) * BattleWorldConfig.PixelsPerUnit;
        return new(local.X, local.Y);
    }
}
