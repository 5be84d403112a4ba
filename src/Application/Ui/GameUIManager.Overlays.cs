/// <summary>The toast bar and the page that blocks touches while a request is under way.</summary>
public sealed partial class GameUIManager
{
    const string BusyPage = Assets.Root + "Prefabs/NetWork/NetWorkBusyUI.prefab";
    const string ToastPage = Assets.Root + "Prefabs/Main/UI/FloatBar.prefab";

    int m_NetWorkBusyCount, m_NetWorkMaskCount;

    /// <summary>Blocks touches invisibly during a request. The loading bar shows only if that takes long.</summary>
    public void ShowNetWorkMask()
    {
        LogUtil.Instance?.Log("ShowNetWorkMask...", m_NetWorkMaskCount);
        if (m_NetWorkMaskCount++ <= 0) ShowBusyPage(showLoading: false);
    }

    public void ShowNetWorkBusy()
    {
        if (m_NetWorkBusyCount++ <= 0) ShowBusyPage(showLoading: true);
    }

    /// <summary>
    /// Lowers the number of open calls of <see cref="ShowNetWorkMask"/> and also that of <see cref="ShowNetWorkBusy"/>. The page closes when both are
    /// 0.
    /// </summary>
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

    /// <summary>Does nothing before the first scene has a canvas, because there is nothing to block yet.</summary>
    void ShowBusyPage(bool showLoading)
    {
        if (NetWorkLayer == null) return;
        Get(BusyPage, page => Show(page, NetWorkLayer, [showLoading], "NetWorkBusy ").Then(_ =>
            {
                if (showLoading) ((NetWorkBusyUI)page).ShowLoading();   // the page may have been open already, without the loading bar
            }))
            .Catch(ex => LogUtil.Instance?.Warn(this, "show net work busy error:", ex.ToString()));
    }

    /// <summary>Whether a fight is being shown, because toasts have another place then. The code that shows fights sets this.</summary>
    public Func<bool> IsFighting { get; set; } = () => false;

    /// <param name="atTop">For pages that have something to look at in the toast's usual place.</param>
    /// <param name="atFootOf">The toast appears at the lower edge of this panel.</param>
    /// <param name="over">The toast covers this text.</param>
    public void ShowToast(string content, bool atTop = false, UiRect? atFootOf = null, UiRect? over = null)
    {
        if (GetCachedUI(ToastPage) is not FloatBar bar) return;
        bar.MoveTo(MessageLayer);
        bar.Show(content, atTop, atFootOf, over);
    }

    /// <summary>Copies a text to the clipboard and says so in a toast.</summary>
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
