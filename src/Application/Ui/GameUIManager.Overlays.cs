/// <summary>The toast bar and the page that blocks touches while a request is under way.</summary>
public sealed partial class GameUIManager
{
    const string BusyPage = Assets.Root + "Prefabs/NetWork/NetWorkBusyUI.prefab";
    const string ToastPage = Assets.Root + "Prefabs/Main/UI/FloatBar.prefab";

    int m_NetWorkBusyCount, m_NetWorkMaskCount;

    /// <summary>An invisible blocker; the loading bar shows only when it takes long.</summary>
    public void ShowNetWorkMask()
    {
        LogUtil.Instance?.Log("ShowNetWorkMask...", m_NetWorkMaskCount);
        if (m_NetWorkMaskCount++ <= 0) ShowBusyPage(showLoading: false);
    }

    public void ShowNetWorkBusy()
    {
        if (m_NetWorkBusyCount++ <= 0) ShowBusyPage(showLoading: true);
    }

    /// <summary>Counts both kinds down; the page closes when neither is left.</summary>
    public void HideNetWorkBusy()
    {
        LogUtil.Instance?.Log("HideNetWorkBusy...", m_NetWorkMaskCount);
        m_NetWorkBusyCount--;
        m_NetWorkMaskCount--;
        if (m_NetWorkBusyCount > 0 || m_NetWorkMaskCount > 0) return;
        m_NetWorkBusyCount = m_NetWorkMaskCount = 0;
        if (NetWorkLayer == null) return;
        Close(BusyPage, []).Catch(ex => LogUtil.Instance?.Warn(this, "hide net work busy error:", ex.ToString()));
    }

    public void ResetNetworkMask()
    {
        LogUtil.Instance?.Log("ResetNetworkMask...", m_NetWorkMaskCount);
        m_NetWorkBusyCount = m_NetWorkMaskCount = 0;
    }

    /// <summary>Before the first scene has a canvas there is nothing to block.</summary>
    void ShowBusyPage(bool showLoading)
    {
        if (NetWorkLayer == null) return;
        Get(BusyPage, page => Show(page, NetWorkLayer, [showLoading], "NetWorkBusy ").Then(_ =>
            {
                if (showLoading) ((NetWorkBusyUI)page).ShowLoading();   // it may have been open, still without
            }))
            .Catch(ex => LogUtil.Instance?.Warn(this, "show net work busy error:", ex.ToString()));
    }

    /// <summary>Toasts keep out of a fight's way. Who shows fights says whether there is one.</summary>
    public Func<bool> IsFighting { get; set; } = () => false;

    /// <param name="atTop">For pages with something to look at where toasts stand elsewhere.</param>
    /// <param name="atFootOf">The panel that it speaks of.</param>
    public void ShowToast(string content, bool atTop = false, UiRect? atFootOf = null, UiRect? over = null)
    {
        if (GetCachedUI(ToastPage) is not FloatBar bar) return;
        bar.MoveTo(MessageLayer);
        bar.Show(content, atTop, atFootOf, over);
    }

    /// <summary>For the player to paste elsewhere.</summary>
    public void Copy(string text, UiRect? atFootOf = null)
    {
        App.SdkClient.SetPasteboardText(text);
        ShowToast(App.LocalizeManager.GetText("id_copy_clipboard"), atFootOf: atFootOf);
    }

    public bool ShowsToast => Cached(ToastPage) is { Object.ActiveInHierarchy: true };

    public void HideToast()
    {
        if (GetCachedUI(ToastPage) is not FloatBar bar) return;
        bar.Hide();
        bar.MoveTo(InActiveLayer);
    }
}
