using System.Collections;

/// <summary>The number that flies off a hit. The pellets of one shot follow each other, with smaller and quicker ones.</summary>
public sealed class BattleDamageNumberScene : Component
{
    const float StepSeconds = 0.025f;

    /// <summary>How far it flies up.</summary>
    public const float Way = 20;

    const float SparkPace = 2;

    /// <summary>Seconds.</summary>
    const float ReadAfter = 0.5f;

    public Label m_TextDamage = null!;
    public Color m_CriticalColor = Color.White, m_CommonColor = Color.White;
    public float m_CriticalSize = 60, m_CommonSize = 48, m_SmallCriticalSize = 44, m_SmallCommonSize = 36;

    /// <summary>What is hidden while a later number waits.</summary>
    public CanvasGroup m_Node = null!;

    /// <summary>One of its shot's pellets.</summary>
    public bool IsSmall { get; private set; }

    public int Damage { get; private set; }

    /// <summary>A drone's scratch doesn't take the place of a great hit, until that has been read.</summary>
    public bool Outweighs(int damage) => !IsSmall && Damage > 4 * damage && Time.Now - m_ShownAt < ReadAfter;

    QOAnimator m_QoAnimator = null!;
    float m_ShownAt;

    protected override void Awake() => m_QoAnimator = GetComponent<QOAnimator>()!;

    public void setDamage(int damage, bool headShot, int waitFrame, bool smaller)
    {
        (Damage, IsSmall, m_ShownAt) = (damage, smaller, Time.Now);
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
    public Vector2 Size => new Vector2(m_TextDamage.PreferredWidth + 2 * m_TextDamage.OutlineWidth + 0.2f * m_TextDamage.Size, m_TextDamage.Size);

    /// <summary>In the world, from corner to corner, before it rises.</summary>
    public (Vector2 Low, Vector2 High) Box
    {
        get
        {
            var (foot, size) = (new Vector2(Transform.Position.X, Transform.Position.Y), Size * Transform.WorldScale.X);
            return (foot - new Vector2(size.X / 2, 0), foot + new Vector2(size.X / 2, size.Y));
        }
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
