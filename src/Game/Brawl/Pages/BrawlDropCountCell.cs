using System.Globalization;

/// <summary>Counts down the seconds for a choice, by the server's clock. In the last seconds the number turns red and ticks.</summary>
public sealed class BrawlDropCountCell : Component
{
    enum DropTimeState { kNormal, kPressing, kTimeOut }

    public Label m_DropCountTxt = null!;
    public Image m_CountDownBg = null!;

    float m_BrawlChoosePressingTime, m_ChangeNumberTime = 1;
    long m_TotalTime, m_StatusEndTime;
    Action? m_PressingCb, m_TimeOutCb;
    DropTimeState m_DropTimeState;
    QOAnimator? m_QOAnimator;

    long Left => Math.Max(0, m_StatusEndTime - App.TimeManager.HttpSerMilliTimeStamp);

    /// <summary>Rounded up, so that 0 is reached only when the time is over.</summary>
    long SecondsLeft => (Left + 999) / 1000;

    QOAnimator Moves => m_QOAnimator ??= Object.GetOrAddComponent<QOAnimator>();

    protected override void OnEnable() => Moves.OnEvent += OnAnimationEvent;

    protected override void OnDisable() => Moves.OnEvent -= OnAnimationEvent;

    static void OnAnimationEvent(string name)
    {
        if (name == "Pressing") App.AudioPlayer.PlaySound("brawl_pick_tick.ogg", "");
    }

    public void SetData(long start, long end, Action pressing, Action timeOut)
    {
        (m_TotalTime, m_StatusEndTime, m_PressingCb, m_TimeOutCb) = (end - start, end, pressing, timeOut);
        Show((m_TotalTime + 999) / 1000);
        m_BrawlChoosePressingTime = ConfigConst.GetBrawlConfig().brawlPickAttentionTime;
        m_DropTimeState = DropTimeState.kNormal;
        Moves.Play("BrawlChooseCount");
    }

    void Show(long seconds) => m_DropCountTxt.Text = seconds.ToString(CultureInfo.InvariantCulture);

    /// <summary>Shows how many seconds are left. Called by the animation of the counter.</summary>
    public void ChangeNumber()
    {
        long seconds = SecondsLeft;
        Show(seconds);
        m_ChangeNumberTime = 1;
        if (seconds <= m_BrawlChoosePressingTime) PlayPressing();
    }

    void PlayPressing()
    {
        if (m_DropTimeState == DropTimeState.kPressing) return;
        Call(ref m_PressingCb);
        m_DropTimeState = DropTimeState.kPressing;
        Moves.Play("BrawlChooseCountLast3");
    }

    protected override void Update()
    {
        if (m_TotalTime > 0) m_CountDownBg.FillAmount = (float)Left / m_TotalTime;
        if (m_DropTimeState == DropTimeState.kTimeOut)
        {
            m_DropTimeState = DropTimeState.kNormal;
            Call(ref m_TimeOutCb);
        }
        else if (m_DropTimeState == DropTimeState.kPressing)
        {
            if (m_StatusEndTime < App.TimeManager.HttpSerMilliTimeStamp) m_DropTimeState = DropTimeState.kTimeOut;
            else if ((m_ChangeNumberTime -= Time.Delta) <= 0)
            {
                m_ChangeNumberTime++;
                Show(SecondsLeft);
            }
        }
    }

    static void Call(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }

    public void WillClose()
    {
        Moves.Play("Default");
        m_DropTimeState = DropTimeState.kNormal;
    }
}
