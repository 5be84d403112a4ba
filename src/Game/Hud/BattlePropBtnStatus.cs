using System.Globalization;

/// <summary>
/// A clock over a prop's slot that counts down until the prop is ready. It counts milliseconds of game time, not the fight's logic frames.
/// </summary>
public sealed class BattlePropBtnStatus : Component
{
    /// <summary>While the clock counts down, m_Image and m_Icon fill up, and m_Clock and m_IconGray become empty.</summary>
    public Image m_Image = null!, m_Clock = null!, m_Icon = null!, m_IconGray = null!;
    public Label m_CDLabel = null!, m_CDLabelFade = null!;

    /// <summary>The slot whose prop the clock follows.</summary>
    public int slotId;

    int m_CDdt;
    long m_CdEndTime, m_RestSec;
    Tween? m_Sweep;

    public BattlePropStatus Status { get; private set; }

    static long Now => App.TimeManager.HttpLocalMilliTimeStamp;

    protected override void OnEnable()
    {
        Status = BattlePropStatus.Entering;
        m_Clock.Object.SetActive(true);
        this.Hear("Battle:PropEnterCountDown", OnCountDown);
        this.Hear("Battle:PropEnterCasting", OnCasting);
    }

    protected override void OnDisable() => m_Sweep?.Kill();

    bool IsMine(int useIndex, int elemInsId, object? view) =>
        useIndex == slotId && view is BattleWorldView { FightWorld.BattleModel: { } model } && elemInsId == model.SelfPlayerElemInsId;

    void OnCountDown(object?[] args)
    {
        if (args is not [BattleViewActionPropCDStart action, var view] || !IsMine(action.useIndex, action.elemInsId, view)) return;
        m_CDdt = action.CountDownDt;
        m_Clock.Object.SetActive(true);
        m_CdEndTime = Now + m_CDdt;
        m_Clock.FillAmount = 1;
        m_Image.FillAmount = 0;
        Status = BattlePropStatus.CountDown;
        m_RestSec = m_CDdt / 1000 + 1;
        m_CDLabel.Text = m_RestSec.ToString(CultureInfo.InvariantCulture);
        m_Sweep?.Kill();
        m_Sweep = Tween.Value(() => m_Clock.FillAmount, part =>
        {
            m_Clock.FillAmount = m_IconGray.FillAmount = part;
            m_Image.FillAmount = m_Icon.FillAmount = 1 - part;
        }, 0, m_CDdt / 1000f);
    }

    void OnCasting(object?[] args)
    {
        if (args is [BattleViewActionElemUseProp action, var view] && IsMine(action.useIndex, action.elemInsId, view)) ForceCasting();
    }

    public void ForceCasting() => Force(BattlePropStatus.Casting, "Cast");

    public void ForceIdle() => Force(BattlePropStatus.Idle, "Idle");

    void Force(BattlePropStatus status, string state)
    {
        if (Status != status) this.PlayState(state);
        Status = status;
    }

    protected override void LateUpdate()
    {
        if (Status != BattlePropStatus.CountDown)
        {
            m_Clock.Object.SetActive(false);
            return;
        }
        long left = m_CdEndTime - Now;
        if (left <= 0)
        {
            ForceIdle();
            return;
        }
        m_CDLabel.Object.SetActive(true);
        long rest = left / 1000 + 1;
        if (rest >= m_RestSec) return;
        PlayChange((int)rest, (int)m_RestSec);
        m_RestSec = rest;
    }

    /// <summary>Replaces the old number of seconds by the new one.</summary>
    public void PlayChange(int rest, int m_RestSec)
    {
        m_CDLabel.Text = m_RestSec.ToString(CultureInfo.InvariantCulture);
        m_CDLabelFade.Text = rest.ToString(CultureInfo.InvariantCulture);
        this.PlayState("Countdown");
    }

    public void PlayEmpty() { }
    public void PlayIdle() { }
    public void PlayCountdown() { }
    public void PlayClick() { }
    public void PlayCasting() { }
}
