/// <summary>Fades a trail's material out, anew each time the trail serves.</summary>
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

/// <summary>The last bullets, seen from close by.</summary>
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

public sealed class BattleBulletLastShotTrail : Component
{
    public void PlayAnimation(Action callback)
    {
        GetComponent<QOAnimator>()!.PlayAndOnComplete("BulletTrailAnim", callback);
        foreach (var particles in GetComponentsInChildren<ParticleSystem>()) particles.Play();
    }
}
