using System.Collections;

/// <summary>Blocks touches while a request is under way. Busy mode shows the loading bar at once, mask mode only after a while.</summary>
public sealed class NetWorkBusyUI : BaseUI
{
    static readonly float m_LoadingBarWaitTime = 2;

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

    // Ends with the page's being parked, so that a quick request never shows the bar.
    IEnumerator DelayShowLoading()
    {
        m_ShowLoading = true;
        yield return new WaitSeconds(m_LoadingBarWaitTime);
        SetLoading(true);
    }

    public void ShowLoading() => SetLoading(true);

    void SetLoading(bool show)
    {
        m_LoadingBar.SetActive(show);
        GetComponent<Image>()!.Color = Color.Black with { A = show ? 0.2f : 0 };
    }
}
