using System.Collections;
using System.Globalization;

/// <summary>The number that flies up from a hit and tells the damage. Pellets and bursts are one number, which counts up.</summary>
public sealed class BattleDamageNumberScene : Component
{
    const float StepSeconds = 0.025f;

    /// <summary>How far the number flies up, in its own units.</summary>
    public const float Way = 20;

    const float SparkPace = 2;

    /// <summary>
    /// Seconds: how long a much higher number stays when a weaker hit follows; the longest pause between hits of a burst; for counting up; for flying
    /// up; for the bump at each hit.
    /// </summary>
    const float ReadAfter = 0.5f, BurstPause = 0.45f, CountSeconds = 0.15f, Landed = 0.17f, BumpSeconds = 0.12f;

    /// <summary>
    /// The share of the pellets' damage with which the number begins. If it began lower, a player who looks at once would take that for the whole
    /// damage.
    /// </summary>
    const float CountedAtOnce = 0.6f;

    const float Bump = 0.12f, BurstGrowth = 0.35f, GreatBurst = 50;

    public Label m_TextDamage = null!;
    public Color m_CriticalColor = Color.White, m_CommonColor = Color.White;
    public float m_CriticalSize = 60, m_CommonSize = 48, m_SmallCriticalSize = 44, m_SmallCommonSize = 36;

    /// <summary>The number itself, which is hidden while it waits to fly.</summary>
    public CanvasGroup m_Node = null!;

    /// <summary>Whether the number is shown small because others matter more.</summary>
    public bool IsSmall { get; private set; }

    /// <summary>
    /// Whether at least half of the damage was done to the head. A player who aims at the belly wouldn't call a single stray bullet a headshot.
    /// </summary>
    public bool IsHeadShot => 2 * m_OnHead >= Damage;

    /// <summary>Whether the word "HEADSHOT!" was shown for this number.</summary>
    public bool IsNamed { get; set; }

    /// <summary>The whole damage, up to which the number counts.</summary>
    public int Damage { get; private set; }

    /// <summary>Whether the next hit of the same shooter is added to this number.</summary>
    public bool IsOpen => Time.Now - m_HitAt < BurstPause;

    /// <summary>
    /// Whether the number stays when a weaker hit follows. A much higher number stays until it has been read, that of a burst until the burst is
    /// over.
    /// </summary>
    public bool Outweighs(int damage) => !IsSmall && (m_IsBurst ? IsOpen && Damage > damage : Damage > 2 * damage && Time.Now - m_ShownAt < ReadAfter);

    QOAnimator m_QoAnimator = null!;
    float m_ShownAt, m_HitAt, m_Shown, m_Quickness, m_Width;
    int m_OnHead;
    bool m_IsBurst;

    protected override void Awake() => m_QoAnimator = GetComponent<QOAnimator>()!;

    /// <param name="waitFrame">
    /// A time in units of StepSeconds: a small number waits so long before it flies, a large one takes so long to count up.
    /// </param>
    public void setDamage(int damage, bool headShot, int waitFrame, bool smaller)
    {
        float wait = waitFrame * StepSeconds;
        (Damage, m_Shown, m_OnHead, IsSmall, IsNamed, m_IsBurst) = (damage, damage, headShot ? damage : 0, smaller, false, false);
        m_ShownAt = m_HitAt = Time.Now;
        if (!smaller && waitFrame > 0) CountFrom(MathF.Max(1, damage * CountedAtOnce), wait);
        m_TextDamage.Transform.LocalScale = Vector3.One;
        Write();
        m_QoAnimator.Animator.SetFloat("OffsetX", Chance.Range(-1f, 1f));
        m_QoAnimator.Animator.SetFloat("Pace", Pace);
        if (smaller && wait > 0) StartRoutine(FlyLater(wait));
        else PlayFly();
    }

    public void Add(int damage, bool headShot)
    {
        Damage += damage;
        if (headShot) m_OnHead += damage;
        m_IsBurst = true;
        m_HitAt = Time.Now;
        CountFrom(m_Shown, CountSeconds);
        Write();
    }

    void CountFrom(float number, float seconds) => (m_Shown, m_Quickness) = (number, (Damage - number) / seconds);

    float Pace => IsSmall ? SparkPace : 1;

    void Write()
    {
        m_TextDamage.Color = IsHeadShot ? m_CriticalColor : m_CommonColor;
        m_TextDamage.Size = (IsHeadShot, IsSmall) switch
        {
            (true, true) => m_SmallCriticalSize,
            (true, false) => m_CriticalSize,
            (false, true) => m_SmallCommonSize,
            _ => m_CommonSize,
        };
        if (m_IsBurst) m_TextDamage.Size *= 1 + BurstGrowth * MathF.Min(1, Damage / GreatBurst);
        WriteNumber(Damage);
        m_Width = m_TextDamage.PreferredWidth;
        WriteNumber((int)m_Shown);
    }

    void WriteNumber(int number) => m_TextDamage.Text = "-" + number.ToString(CultureInfo.InvariantCulture);

    protected override void Update()
    {
        if (m_Shown < Damage)
        {
            m_Shown = MathF.Min(Damage, m_Shown + m_Quickness * Time.RealDelta);   // slow motion doesn't slow the counting
            WriteNumber((int)m_Shown);
        }
        if (!m_IsBurst) return;
        // A burst's number stays at its place until the burst pauses, with a bump for each hit.
        m_TextDamage.Transform.LocalScale = new(1 + Bump * MathF.Max(0, 1 - (Time.Now - m_HitAt) / BumpSeconds));
        m_QoAnimator.Animator.SetFloat("Pace", IsOpen && Time.Now - m_ShownAt > Landed ? 0 : Pace);
    }

    /// <summary>The number's size in its own units, with some air. It's lower than the line of text, because digits don't fill the line.</summary>
    public Vector2 Size => new(m_Width + 2 * m_TextDamage.OutlineWidth + 0.3f * m_CommonSize, 0.9f * m_TextDamage.Size);

    /// <summary>The number's room in the street before it rises.</summary>
    public StreetBox Box
    {
        get
        {
            var (foot, size) = (new Vector2(Transform.Position.X, Transform.Position.Y), Size * Transform.WorldScale.X);
            return new(foot - new Vector2(size.X / 2, 0), foot + new Vector2(size.X / 2, size.Y));
        }
    }

    IEnumerator FlyLater(float seconds)
    {
        m_Node.Object.SetActive(false);
        m_QoAnimator.Animator.Enabled = false;
        yield return new WaitSeconds(seconds);
        PlayFly();
    }

    public void PlayFly()
    {
        m_Node.Object.SetActive(true);   // still hidden if the number went back to its pool while it waited
        m_QoAnimator.PlayAndRecycle("Fly");
    }
}
