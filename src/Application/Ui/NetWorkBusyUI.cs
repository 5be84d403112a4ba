using System.Collections;

/// <summary>
/// The page that blocks touches while a request is under way. Its loading bar shows at once or after a while, as the caller asks. It also shows
/// if the player wonders why nothing happens: soon after a click that has led to the request, and at once if he presses something while it's blocked.
/// </summary>
public sealed class NetWorkBusyUI : BaseUI
{
    static readonly float m_LoadingBarWaitTime = 2;

    /// <summary>Seconds after which a player wonders.</summary>
    const float Patience = 0.3f;

    /// <summary>A click can lead to a request within so many seconds, because the button's animation may come first.</summary>
    const float LongestClick = 0.5f;

    public SceneObject m_LoadingBar = null!;
    bool m_ShowLoading, m_Showing;

    protected override Promise WillOpen(object?[] param)
    {
        if (!m_Showing) m_ShowLoading = (bool)param[0]!;
        return PromiseUtil.Resolved();
    }

    protected override void DidOpen(object?[] param)
    {
        m_Showing = true;
        SetLoading(m_ShowLoading);
        if (!m_ShowLoading) StartRoutine(DelayShowLoading());
    }

    protected override void DidClose(object?[] param) => m_Showing = false;

    // Parking the page ends this routine, so a quick request never shows the bar.
    IEnumerator DelayShowLoading()
    {
        m_ShowLoading = true;
        bool isClicked = Time.Now - Input.LastClick < LongestClick;
        yield return new WaitSeconds(Patience);
        if (isClicked) m_LoadingBar.SetActive(true);
        yield return new WaitSeconds(m_LoadingBarWaitTime - Patience);
        SetLoading(true);
    }

    protected override void Update()
    {
        if (Input.Touches.Any(touch => touch.Phase == TouchPhase.Began)) m_LoadingBar.SetActive(true);
    }

    public void ShowLoading() => SetLoading(true);

    void SetLoading(bool show)
    {
        m_LoadingBar.SetActive(show);
        GetComponent<Image>()!.Color = Color.Black with { A = show ? 0.2f : 0 };
    }
}
