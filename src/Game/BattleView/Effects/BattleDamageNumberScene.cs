using System.Collections;

/// <summary>The number that flies off a hit. The pellets of one shot follow each other, with smaller ones.</summary>
public sealed class BattleDamageNumberScene : Component
{
    const float StepSeconds = 0.025f;

    /// <summary>Numbers go to either side in turn, so that those of quick shots can be told apart.</summary>
    static float s_side = 70;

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
        s_side = -s_side;
        m_Node.Rect.AnchoredPosition = new(s_side, 0);
        if (smaller) StartRoutine(FlyLater(waitFrame * StepSeconds));
        else PlayFly();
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
