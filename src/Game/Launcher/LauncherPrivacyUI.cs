/// <summary>Shows the privacy statement, to which players must agree before they log in.</summary>
public sealed class LauncherPrivacyUI : Component
{
    public Label m_TitleFr = null!, m_BtnNoTxt = null!, m_BtnYesTxtr = null!, m_BtnOkTxt = null!, m_PrivacyContent = null!, m_AgreeTips = null!;
    public Label? m_TitleBk;
    public QOButton m_BtnAgree = null!, m_BtnRefuse = null!, m_BtnOk = null!;

    LauncherUI m_LauncherUI = null!;
    Action? m_AgreeCb;
    bool m_Agree;

    /// <summary>The callback runs when the player has agreed and the page has closed.</summary>
    public void Show(LauncherUI launcherUI, Action? callback)
    {
        var place = m_PrivacyContent.Transform.Parent!;   // the part that scrolls
        place.LocalPosition = place.LocalPosition with { Y = 0 };
        m_LauncherUI = launcherUI;
        Object.SetActive(true);
        m_AgreeCb = callback;
        m_Agree = false;
        foreach (var button in new[] { m_BtnAgree, m_BtnRefuse, m_BtnOk }) button.SetClick(() => OnClick(button));
        SetText();
        bool agreed = App.SettingManager.AgreePrivacy;
        m_BtnRefuse.Object.SetActive(!agreed);
        m_BtnAgree.Object.SetActive(!agreed);
        m_BtnOk.Object.SetActive(agreed);
        GetComponent<QOAnimator>()!.Play("Open");
    }

    void SetText()
    {
        var texts = App.LaunLocalizeManager;
        m_TitleFr.Text = texts.GetText("PrivacyUI_Title");
        if (m_TitleBk != null) m_TitleBk.Text = m_TitleFr.Text;
        m_BtnNoTxt.Text = texts.GetText("PrivacyUI_Refuse_Text");
        m_BtnYesTxtr.Text = texts.GetText("PrivacyUI_Agree_Text");
        m_PrivacyContent.Text = texts.GetText("PrivacyUI_Content");
        m_BtnOkTxt.Text = texts.GetText("PrivacyUI_Ok_Text");
        m_AgreeTips.Text = texts.GetText("PrivacyUI_Agree_Tips");
    }

    void OnClick(QOButton button)
    {
        var settings = App.SettingManager;
        if (button == m_BtnAgree)
        {
            settings.AgreePrivacy = m_Agree = true;
            m_LauncherUI.CheckPrivacy();
        }
        else if (button == m_BtnRefuse) m_LauncherUI.floatBar.Show(App.LaunLocalizeManager.GetText("PrivacyUI_Refuse_Hit"));
        m_LauncherUI.SendLaunDcData(settings.AgreePrivacy ? 65 : 66);
        Hide();
    }

    void Hide()
    {
        foreach (var button in new[] { m_BtnAgree, m_BtnRefuse, m_BtnOk }) button.SetClick(null);
        GetComponent<QOAnimator>()!.PlayAndHide("Close", () =>
        {
            var agreed = m_Agree ? m_AgreeCb : null;
            m_AgreeCb = null;
            agreed?.Invoke();
        });
    }
}
