public enum FadeStatus { kNone, kWhite, kFadeIn, kFadeOut, kContinue }

/// <summary>
/// Fades a figure in, out, to white, or as a death: first to white, then a pause, then out. Its owner must call <see cref="Update"/> in every frame.
/// Fading in or out ends when the figure is fully visible or invisible, the white flash when its time is over.
/// </summary>
public class SpineFade : HashObject
{
    static readonly Curve s_Rising = Curve.Lines((0, 0), (1, 1)), s_Falling = Curve.Lines((0, 1), (1, 0));

    float m_FadeInTime = 2, m_FadeOutTime = 1, m_WhiteTime = 1;
    float m_ContinueTimer, m_FadeTimer;
    Action? m_CompleteCb, m_FadeWhiteCb, m_StateContinueCb;
    Curve m_FadeInCurve = s_Rising, m_FadeOutCurve = s_Falling, m_WhiteCurve = s_Rising;
    IFader m_Fader = null!;
    FadeStatus m_FadeStatus;

    public IFader Fader { get => m_Fader; set => m_Fader = value; }

    public bool IsHidden { get; private set; }

    public void SetAlpha(float a)
    {
        IsHidden = a <= 0;
        m_Fader.SetAlpha(a);
    }

    public void Hide() => SetAlpha(0);

    public void SetOverlayColor(float overlay) => m_Fader.SetOverlay(overlay);

    public void White() => SetOverlayColor(1);

    public void FadeIn(Action? completeCb, float fadeTime, Curve? speedCurve)
    {
        (m_CompleteCb, m_FadeInTime, m_FadeInCurve) = (completeCb, fadeTime, speedCurve ?? s_Rising);
        Begin(FadeStatus.kFadeIn);
    }

    public void FadeOut(Action? completeCb, float fadeTime, Curve? speedCurve)
    {
        (m_CompleteCb, m_FadeOutTime, m_FadeOutCurve) = (completeCb, fadeTime, speedCurve ?? s_Falling);
        Begin(FadeStatus.kFadeOut);
    }

    public void FadeWhite(Action? completeCb, float fadeTime, Curve? speedCurve)
    {
        (m_FadeWhiteCb, m_WhiteTime, m_WhiteCurve) = (completeCb, fadeTime, speedCurve ?? s_Rising);
        Begin(FadeStatus.kWhite);
    }

    public void Dead(Action? completeCb, float whiteTime, float continueTime, float fadeOutTime, Curve? whiteCurve, Curve? fadeOutCurve)
    {
        (m_CompleteCb, m_FadeOutTime, m_FadeOutCurve) = (completeCb, fadeOutTime, fadeOutCurve ?? s_Falling);
        m_ContinueTimer = continueTime;
        m_StateContinueCb = () => m_FadeStatus = FadeStatus.kFadeOut;
        FadeWhite(() => m_FadeStatus = FadeStatus.kContinue, whiteTime, whiteCurve);
    }

    public void Update(float delta)
    {
        switch (m_FadeStatus)
        {
            case FadeStatus.kWhite:
                Advance(delta, m_WhiteTime);
                SetOverlayColor(m_WhiteCurve.Evaluate(m_FadeTimer));
                if (m_FadeTimer >= 1 && m_FadeStatus == FadeStatus.kWhite) End(ref m_FadeWhiteCb);
                break;
            case FadeStatus.kFadeIn:
                Advance(delta, m_FadeInTime);
                float shown = m_FadeInCurve.Evaluate(m_FadeTimer);
                SetAlpha(shown);
                if (shown >= 1 && m_FadeStatus == FadeStatus.kFadeIn) End(ref m_CompleteCb);
                break;
            case FadeStatus.kFadeOut:
                Advance(delta, m_FadeOutTime);
                float left = m_FadeOutCurve.Evaluate(m_FadeTimer);
                SetAlpha(left);
                if (left <= 0 && m_FadeStatus == FadeStatus.kFadeOut) End(ref m_CompleteCb);
                break;
            case FadeStatus.kContinue:
                m_ContinueTimer -= delta;
                if (m_ContinueTimer <= 0) m_StateContinueCb?.Invoke();
                break;
        }
    }

    public override void Recycle()
    {
        base.Recycle();
        m_FadeInTime = m_FadeOutTime = m_WhiteTime = m_FadeTimer = 0;
        m_CompleteCb = m_FadeWhiteCb = m_StateContinueCb = null;
        m_Fader = null!;
        m_FadeStatus = FadeStatus.kNone;
    }

    void Begin(FadeStatus status)
    {
        m_FadeTimer = 0;
        m_FadeStatus = status;
    }

    /// <summary>A fade of 0 seconds ends with its first step.</summary>
    void Advance(float delta, float time) => m_FadeTimer = time > 0 ? m_FadeTimer + delta / time : 1;

    /// <summary>Ends the old fade before it calls back, because the callback may start the next one.</summary>
    void End(ref Action? callback)
    {
        Begin(FadeStatus.kNone);
        var call = callback;
        callback = null;
        call?.Invoke();
    }
}
