using System.Collections;

/// <summary>The number that flies off a hit. The pellets of one shot follow each other, with smaller and quicker ones.</summary>
public sealed class BattleDamageNumberScene : Component
{
    const float StepSeconds = 0.025f;

    /// <summary>Seconds in which no other number may take the same place.</summary>
    const float PlaceTime = 0.6f;

    /// <summary>Beside the target's head first. Each with the time until which it's taken.</summary>
    static readonly (Vector2 At, float Until)[] s_beside = [(new(130, 0), 0), (new(-130, 0), 0), (new(260, 0), 0), (new(-260, 0), 0), (default, 0)];

    /// <summary>Pellets surround the number of their whole shot, like sparks.</summary>
    static readonly (Vector2 At, float Until)[] s_around =
        [(new(-170, -10), 0), (new(170, -10), 0), (new(-150, 52), 0), (new(150, 52), 0), (new(-225, 32), 0), (new(225, 32), 0), (new(-262, -14), 0), (new(262, -14), 0)];

    const float SparkPace = 2;

    public Label m_TextDamage = null!;
    public Color m_CriticalColor = Color.White, m_CommonColor = Color.White;
    public float m_CriticalSize = 60, m_CommonSize = 48, m_SmallCriticalSize = 44, m_SmallCommonSize = 36;

    /// <summary>What is hidden while a later number waits.</summary>
    public CanvasGroup m_Node = null!;

    QOAnimator m_QoAnimator = null!;

    protected override void Awake() => m_QoAnimator = GetComponent<QOAnimator>()!;

    public void setDamage(int damage, bool headShot, int waitFrame, bool smaller)
    {
        Write(damage, headShot, smaller, TakePlace(smaller ? s_around : s_beside));
        if (smaller) StartRoutine(FlyLater(waitFrame * StepSeconds));
        else PlayFly();
    }

    /// <summary>All that the pellets of a shot did: one number in their middle.</summary>
    public void SetSum(int damage, bool headShot)
    {
        Write(damage, headShot, smaller: false, default);
        PlayFly();
    }

    void Write(int damage, bool headShot, bool smaller, Vector2 place)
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
        m_QoAnimator.Animator.SetFloat("Pace", smaller ? SparkPace : 1);
        m_Node.Rect.AnchoredPosition = new(place.X, 0);   // its height is the flight's
        m_TextDamage.Rect.AnchoredPosition = new(0, place.Y);
    }

    /// <summary>The first free one, or the one that was taken first.</summary>
    static Vector2 TakePlace((Vector2 At, float Until)[] places)
    {
        int place = Array.FindIndex(places, static p => p.Until <= Time.Now);
        if (place < 0) place = Array.IndexOf(places, places.MinBy(static p => p.Until));
        places[place].Until = Time.Now + PlaceTime;
        return places[place].At;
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
