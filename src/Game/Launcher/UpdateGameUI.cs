/// <summary>Asks the player something during the launch, for example when a newer application is needed. Works before any bundle is loaded.</summary>
public sealed class UpdateGameUI : Component
{
    public QOButton m_BtnConfirm = null!, m_BtnCancel = null!;
    public Label m_UpdateHit = null!, m_ConfirmBtnText = null!, m_CancelBtnText = null!;

    /// <summary>Tells the player that a newer application is needed. One button opens its page in the store. Both buttons end the game.</summary>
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

    /// <summary>Asks with texts of the launcher's language table. If `noKey` is null, there is only one button.</summary>
    public void Ask(string messageKey, string yesKey, string? noKey, Action<bool> answer) =>
        AskPlainly(App.LaunLocalizeManager.GetText(messageKey), yesKey, noKey, answer);

    /// <summary>Like <see cref="Ask"/>, but the message is a finished text instead of a key.</summary>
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
