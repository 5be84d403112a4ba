using System.Collections;

/// <summary>
/// The page that blocks touches while a request is under way. Its loading bar shows at once or after a while, as the caller asks.
/// </summary>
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

    // Shows the loading bar after a while. Parking the page ends this routine, so a quick request never shows the bar.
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
