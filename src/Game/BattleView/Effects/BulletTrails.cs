/// <summary>Fades out a bullet's trail, anew each time the pooled trail is shown.</summary>
public sealed class BattleBulletTrailFade : Component
{
    public float FadeTime = 5;
    public Renderer? TargetRenderer;

    PropertyBlock? m_MatProperty;
    float m_FadeTimeLeft;

    protected override void Awake()
    {
        if (TargetRenderer == null) return;
        m_MatProperty = TargetRenderer.Properties ??= new();
        m_MatProperty.Set("_FadeTime", FadeTime);
        if (TargetRenderer is SpriteRenderer { Sprite: { } sprite })
            m_MatProperty.Set("_TexUV", new Vector4(sprite.Uv.X, sprite.Uv.Z, sprite.Uv.W, sprite.Uv.Y));
    }

    protected override void OnEnable() => SetLeft(FadeTime);

    protected override void Update()
    {
        if (m_FadeTimeLeft > Time.Delta) SetLeft(m_FadeTimeLeft - Time.Delta);
    }

    void SetLeft(float left)
    {
        m_FadeTimeLeft = left;
        m_MatProperty?.Set("_FadeTimeLeft", left);
    }
}

/// <summary>Shows the trails of the bullets that strike the last blow, seen from close by.</summary>
public sealed class BulletTrailView : Component
{
    public List<BattleBulletLastShotTrail> m_BulletsTrails = [];

    public void PlayAnimation(int count)
    {
        foreach (var trail in m_BulletsTrails.Take(count))
        {
            trail.Object.SetActive(true);
            trail.PlayAnimation(() => trail.Object.SetActive(false));
        }
    }
}

/// <summary>
/// The bullet or thrown skill that strikes the last blow, on its way from the muzzle to the target. The muzzle may move meanwhile. The object's local
/// position says how far beside the target it lands.
/// </summary>
public sealed class BulletFlight : Component
{
    /// <summary>How much of the way the bullet has flown, 0 to 1. Animators set it.</summary>
    public float Way;

    /// <summary>The pictures of both point to the right. The trail reaches from the muzzle to the bullet.</summary>
    public SpriteRenderer Bullet = null!, Trail = null!;
    public Sprite? Pellet, Round;

    /// <summary>The size of a bullet when it arrives, and of something thrown when it starts.</summary>
    const float Far = 0.4f, ThrownSize = 0.7f;

    Func<Vector3>? m_Muzzle;
    Vector3 m_Target;
    bool m_IsThrown;

    /// <param name="thrown">The picture of what is thrown instead of a bullet. It stays upright.</param>
    public void Begin(Func<Vector3> muzzle, Vector3 target, bool pellet, Sprite? thrown = null)
    {
        (m_Muzzle, m_Target, m_IsThrown) = (muzzle, target + Transform.LocalPosition, thrown != null);
        Bullet.Sprite = thrown ?? (pellet ? Pellet : Round);
        Place();
    }

    protected override void LateUpdate() => Place();

    /// <summary>
    /// Forgets the muzzle's function, which would keep the whole street in memory, because the camera keeps this bullet for the next fight.
    /// </summary>
    protected override void OnDisable() => m_Muzzle = null;

    void Place()
    {
        if (m_Muzzle == null) return;
        var from = m_Muzzle();
        var way = m_Target - from;
        float size = (m_IsThrown ? ThrownSize : 1) * (1 + (Far - 1) * Way), length = new Vector2(way.X, way.Y).Length() * Way;
        Put(Bullet.Transform, from + way * Way, way, new(size));
        if (m_IsThrown) Bullet.Transform.LocalEuler = default;
        Put(Trail.Transform, from + way * (Way / 2), way, new(length * BattleWorldConfig.PixelsPerUnit / Trail.Sprite!.Size.X, size, 1));
    }

    void Put(Transform part, Vector3 at, Vector3 way, Vector3 scale)
    {
        part.Position = at with { Z = Transform.Position.Z };
        part.LocalEuler = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        part.LocalScale = scale;
    }
}

public sealed class BattleBulletLastShotTrail : Component
{
    public void PlayAnimation(Action callback)
    {
        LogUtil.Instance?.Log("BulletTrailAnim");
        GetComponent<QOAnimator>()!.PlayAndOnComplete("BulletTrailAnim", callback);
        foreach (var particles in GetComponentsInChildren<ParticleSystem>()) particles.Play();
    }
}
