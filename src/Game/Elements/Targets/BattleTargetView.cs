/// <summary>How far the animation of a death has come.</summary>
public enum PlayerDieState { kNone, kChangeParent, kNoise1, kNoise2, kComplete }

/// <summary>
/// The view of an element that is seen in the street: the opponent, a drone, a barrage, a figure of a stage. The fight's view moves it with every
/// logic frame and tells it what happens. Views are pooled: <see cref="Clear"/> gives back everything that a view took from other pools.
/// </summary>
public abstract partial class BattleTargetView : Component, IFader
{
    public SkeletonRenderer? m_Skeleton;

    /// <summary>Where muzzle flashes appear.</summary>
    public List<Transform> m_FirePoints = [];
    public Transform m_HpBarPoint = null!;
    public Transform? m_HeadPoint;

    /// <summary>Where the shadow lies. Null for a target without a shadow.</summary>
    public Transform? m_ShadowPoint;
    public float m_ShadowAlpha = 0.5f, m_Width = 100;

    /// <summary>The place on the target where bombs hit it, and to which the camera turns when the target has beaten the player.</summary>
    public Transform cameraTarget = null!;

    /// <summary>How far the target has moved aside so that it doesn't hide the opponent's face, his health bar or the clock.</summary>
    [NonSerialized] public Vector2 Aside;

    protected int m_MoveDir;
    protected PlayerShadowView? m_Shadow;
    protected SpineFade? m_SpineFade;
    protected BattleElement m_PlayerData = null!;
    SortingGroup? m_SortingGroup;

    /// <summary>The running timers. They are stopped in <see cref="Clear"/>, because they must not reach the next use of a pooled view.</summary>
    readonly List<int> m_Timers = [];

    public GunResReferenceEnemy? GunResReference { get; set; }
    public int elemInsId { get; private set; }
    public List<Transform> FirePoints => m_FirePoints;
    public Transform HpBarPoint => m_HpBarPoint;
    public Transform? ShadowPoint => m_ShadowPoint;
    public BattleElement PlayerData => m_PlayerData;

    /// <summary>The box in which the target can be hit, at the place where it is drawn.</summary>
    public StreetBox Figure
    {
        get
        {
            var (foot, place) = (new Vector2(Transform.Position.X, Transform.Position.Y), m_PlayerData.transform3D);
            return new(foot - new Vector2(place.width / 2, 0), foot + new Vector2(place.width / 2, place.height));
        }
    }

    protected SortingGroup SortingGroup => m_SortingGroup ??= Object.GetOrAddComponent<SortingGroup>();

    public virtual void SetPlayerData(BattleElement elem)
    {
        m_PlayerData = elem;
        elemInsId = elem.insId;
        Aside = default;
        if (!string.IsNullOrEmpty(elem.name)) Object.Name = elem.name;
    }

    public virtual void Spawn() => Idle(0);

    public abstract void Idle(float mix);

    /// <param name="dir">How far the element has moved sideways in this logic frame.</param>
    public abstract void Move(float dir, float moveSpeed);
    public abstract void StopMove();
    public abstract void Shoot();
    public abstract void UseProp(BattlePropId propId);
    public abstract void BeHitBoom(float xDir);
    public abstract void BeHit(BattlePlayerHitPart part, int xDir);
    public virtual void Win() { }
    public virtual void Cast(BattleWorldView worldView) { }
    public virtual void EndCast(BattleWorldView worldView) { }

    /// <summary>Shows the death and reports each stage of it to the action. After the last stage the caller removes the view.</summary>
    public abstract void PlayDead(Action<PlayerDieState>? action, BattleWorldView worldView, BattleViewActionElemDead? actDead);

    /// <summary>Draws targets that are farther away first.</summary>
    public void SetOrderLayer(float z)
    {
        SortingGroup.SortingLayer = "Element";
        SortingGroup.SortingOrder = -(int)(z * 100);
    }

    public void SetScale(float scale)
    {
        Transform.LocalScale = new(scale, scale, 1);
        m_Shadow?.SetScale(scale);
    }

    protected void After(float seconds, Action action) => m_Timers.Add(App.TimeManager.OnceTimer(seconds, action));

    protected void StopTimers()
    {
        foreach (int timer in m_Timers) App.TimeManager.Remove(timer);
        m_Timers.Clear();
    }

    public virtual void SetInvisible()
    {
        m_Shadow?.SetInvisible();
        if (m_Skeleton != null) m_Skeleton.Enabled = false;
    }

    public virtual void SetVisible()
    {
        m_Shadow?.SetVisible();
        if (m_Skeleton != null) m_Skeleton.Enabled = true;
    }

    public virtual void Translate(Vector3 delta) => Transform.Position += delta;

    /// <summary>Called before the view goes back to the pool.</summary>
    public virtual void Clear()
    {
        DropFade();
        SetAlpha(1);
        SetOverlay(0);
        ReturnEffects();
        StopTimers();
        m_Shadow = null;
        SetVisible();   // for the view's next use, because the fight may end while the element is hidden
    }

    protected override void Update()
    {
        if (m_Shadow.Alive() && m_ShadowPoint != null) UpdateShadowPosition();
        m_SpineFade?.Update(Time.Delta);
    }
}

/// <summary>The view of a building that works only while it is open.</summary>
public interface IBattleTower
{
    void Open();
    void Close();
}
