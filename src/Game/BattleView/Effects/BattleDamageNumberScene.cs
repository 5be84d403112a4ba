using System.Collections;

/// <summary>The number that flies off a hit. The pellets of one shot follow each other, with smaller and quicker ones.</summary>
public sealed class BattleDamageNumberScene : Component
{
    const float StepSeconds = 0.025f;

    /// <summary>How far it flies up.</summary>
    public const float Way = 36;

    const float SparkPace = 2;

    /// <summary>How large and how strong a number is that has made room for a newer one, and how soon.</summary>
    const float OldSize = 0.6f, OldStrength = 0.6f, OldAfter = 0.08f;

    /// <summary>Seconds. A quick gun would have a long row of them otherwise.</summary>
    const float ReadAfter = 0.4f;

    public Label m_TextDamage = null!;
    public Color m_CriticalColor = Color.White, m_CommonColor = Color.White;
    public float m_CriticalSize = 60, m_CommonSize = 48, m_SmallCriticalSize = 44, m_SmallCommonSize = 36;

    /// <summary>What is hidden while a later number waits.</summary>
    public CanvasGroup m_Node = null!;

    /// <summary>When it goes with the opponent's health bar: from that, without the view's zoom.</summary>
    public Vector3? AtBar { get; set; }

    /// <summary>One of its shot's pellets.</summary>
    public bool IsSmall { get; private set; }

    public int Damage { get; private set; }

    /// <summary>A drone's scratch doesn't push a great hit aside.</summary>
    public bool Outweighs(int damage) => !IsSmall && Damage > 2 * damage;

    public bool HasBeenRead => Time.Now - m_ShownAt > ReadAfter;

    public bool HasVanished { get; private set; }

    QOAnimator m_QoAnimator = null!;
    bool m_IsOld;
    float m_ShownAt;

    protected override void Awake() => m_QoAnimator = GetComponent<QOAnimator>()!;

    public void setDamage(int damage, bool headShot, int waitFrame, bool smaller)
    {
        (Damage, IsSmall, m_IsOld, HasVanished, m_ShownAt) = (damage, smaller, false, false, Time.Now);
        Tween.KillAll(m_TextDamage);
        Tween.KillAll(m_TextDamage.Rect);
        (m_TextDamage.Rect.LocalScale, m_TextDamage.Rect.AnchoredPosition) = (Vector3.One, default);
        m_TextDamage.Text = "-" + damage;
        m_TextDamage.Color = headShot ? m_CriticalColor : m_CommonColor;
        m_TextDamage.Size = (headShot, smaller) switch
        {
            (true, true) => m_SmallCriticalSize,
            (true, false) => m_CriticalSize,
            (false, true) => m_SmallCommonSize,
            _ => m_CommonSize,
        };
        m_QoAnimator.Animator.SetFloat("OffsetX", Chance.Range(-1f, 1f));
        m_QoAnimator.Animator.SetFloat("Pace", smaller ? SparkPace : 1);
        if (smaller) StartRoutine(FlyLater(waitFrame * StepSeconds));
        else PlayFly();
    }

    /// <summary>In the number's own units, with some air.</summary>
    public Vector2 Size => new Vector2(m_TextDamage.PreferredWidth + 2 * m_TextDamage.OutlineWidth + 0.2f * m_TextDamage.Size, m_TextDamage.Size) * (m_IsOld ? OldSize : 1);

    /// <summary>In the world, from corner to corner, before it rises.</summary>
    public (Vector2 Low, Vector2 High) Box
    {
        get
        {
            var (foot, size) = (new Vector2(Transform.Position.X, Transform.Position.Y), Size * Transform.WorldScale.X);
            return (foot - new Vector2(size.X / 2, 0), foot + new Vector2(size.X / 2, size.Y));
        }
    }

    /// <summary>In the world, how high it rises.</summary>
    public float Reach => Transform.Position.Y + (Way + Size.Y) * Transform.WorldScale.Y;

    /// <summary>Its foot is below that, and its way leads through it.</summary>
    public bool LiesOn(Vector2 low, Vector2 high) => Box is var (from, to) && from.X < high.X && to.X > low.X && from.Y < low.Y && Reach > low.Y;

    public void BecomeOld()
    {
        if (m_IsOld) return;
        m_IsOld = true;
        m_TextDamage.Rect.ScaleTo(OldSize, OldAfter);
        m_TextDamage.FadeTo(OldStrength, OldAfter);
    }

    public void Vanish()
    {
        HasVanished = true;
        Tween.KillAll(m_TextDamage);
        m_TextDamage.FadeTo(0, OldAfter);
    }

    /// <summary>It is there at once for whoever looks for room, and seen on its way.</summary>
    public void StepAside(float x)
    {
        float way = x - Transform.Position.X;
        if (way == 0) return;
        Transform.Position += new Vector3(way, 0, 0);
        m_TextDamage.Rect.AnchoredPosition -= new Vector2(way / Transform.WorldScale.X, 0);
        m_TextDamage.Rect.AnchorTo(default, OldAfter);
    }

    IEnumerator FlyLater(float seconds)
    {
        m_Node.Object.SetActive(false);
        m_QoAnimator.Animator.Enabled = false;
        yield return new WaitSeconds(seconds);
        m_Node.Object.SetActive(true);
        PlayFly();
    }

    public void PlayFly() => m_QoAnimator.PlayAndRecycle("Fly");
}
