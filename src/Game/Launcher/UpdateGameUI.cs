/// <summary>
/// The launcher's own question to the player, usable before any bundle is open: a newer application, or a server that doesn't answer.
/// </summary>
public sealed class UpdateGameUI : Component
{
    public QOButton m_BtnConfirm = null!, m_BtnCancel = null!;
    public Label m_UpdateHit = null!, m_ConfirmBtnText = null!, m_CancelBtnText = null!;

    /// <summary>A newer application is needed: to the store, or out.</summary>
    public void Show() => Ask("updateui_updateHit", "updateui_updateHit_Confirm", "updateui_updateHit_Cancel", yes =>
    {
        if (yes && !GameUpdate.HasStorePage)
        {
            Ask("updateui_noStore", "updateui_updateHit_Cancel", null, _ => Host.Current.Quit());
            return;
        }
        if (yes) GameUpdate.SkipToStore();
        Host.Current.Quit();
    });

    /// <summary>Keys of the launcher's language table. Without a no there is one button.</summary>
    public void Ask(string messageKey, string yesKey, string? noKey, Action<bool> answer) =>
        AskPlainly(App.LaunLocalizeManager.GetText(messageKey), yesKey, noKey, answer);

    /// <summary>The message is a sentence, not a key.</summary>
    public void AskPlainly(string message, string yesKey, string? noKey, Action<bool> answer)
    {
        var texts = App.LaunLocalizeManager;
        m_UpdateHit.Text = message;
        m_ConfirmBtnText.Text = texts.GetText(yesKey);
        m_CancelBtnText.Text = texts.GetText(noKey ?? "");
        m_BtnCancel.Object.SetActive(noKey != null);
        Object.SetActive(true);
        GetComponent<QOAnimator>()!.Play("Open");
        m_BtnConfirm.SetClick(() => OnClick(m_BtnConfirm, answer));
        m_BtnCancel.SetClick(() => OnClick(m_BtnCancel, answer));
    }

    void OnClick(QOButton button, Action<bool> answer)
    {
        LogUtil.Instance?.Log("button.name:", button.Object.Name);
        answer(button == m_BtnConfirm);
    }

    public void Hide()
    {
        m_BtnConfirm.SetClick(null);
        m_BtnCancel.SetClick(null);
        GetComponent<QOAnimator>()!.PlayAndHide("Close");
    }
}
