using System.Collections;

/// <summary>The number that flies off a hit. The pellets of one shot follow each other, with smaller ones.</summary>
public sealed class BattleDamageNumberScene : Component
{
    const float StepSeconds = 0.025f;

    /// <summary>Seconds in which no other number may take the same place.</summary>
    const float PlaceTime = 0.6f;

    /// <summary>Beside the target's head first. Each with the time until which it's taken.</summary>
    static readonly (float X, float Until)[] s_places = [(130, 0), (-130, 0), (260, 0), (-260, 0), (0, 0)];

    public Label m_TextDamage = null!;
    public Color m_CriticalColor = Color.White, m_CommonColor = Color.White;
    public float m_CriticalSize = 60, m_CommonSize = 48, m_SmallCriticalSize = 44, m_SmallCommonSize = 36;

    /// <summary>What is hidden while a later number waits.</summary>
    public CanvasGroup m_Node = null!;

    QOAnimator m_QoAnimator = null!;

    protected override void Awake() => m_QoAnimator = GetComponent<QOAnimator>()!;

    public void setDamage(int damage, bool headShot, int waitFrame, bool smaller)
    {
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
        m_Node.Rect.AnchoredPosition = new(TakePlace(), 0);
        if (smaller) StartRoutine(FlyLater(waitFrame * StepSeconds));
        else PlayFly();
    }

    /// <summary>The first free one, or the one that was taken first.</summary>
    static float TakePlace()
    {
        int place = Array.FindIndex(s_places, static p => p.Until <= Time.Now);
        if (place < 0) place = Array.IndexOf(s_places, s_places.MinBy(static p => p.Until));
        s_places[place].Until = Time.Now + PlaceTime;
        return s_places[place].X;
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
