/// <summary>Sets what the login buttons and the privacy row do. They are shown later, if the player has to log in.</summary>
public sealed class BTActLaunRegister : BTActLaunNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var ui = m_LauncerUI;
        ui.updateGameUI.Object.SetActive(false);
        ui.infoNode.SetActive(true);
        ui.privacyNode.SetActive(false);
        foreach (var button in new[] { ui.BtnVisitor, ui.btnApple, ui.btnGooglePlay, ui.btnHuawei }) button.Object.SetActive(false);
        foreach (var text in new[] { ui.downloadSpeedHitBk, ui.loadingProgressHitBk, ui.loadingHitBk }) text.Object.SetActive(false);
        ui.progressSlider.SetActive(true);
        InitEventRegister(ui);
        return NodeResultType.kSuccess;
    }

    void InitEventRegister(LauncherUI ui)
    {
        ui.BtnVisitor.SetClick(() => OnClickButton(LoginChannel.kNone));
        var (channelButton, channel) = ChannelButton(ui);
        channelButton?.SetClick(() => OnClickButton(channel));
        ui.btnPrivacy.SetClick(() => ui.privacyStatementUI.Show(ui, null));
        ui.btnCheck.SetClick(() =>
        {
            var settings = App.SettingManager;
            settings.AgreePrivacy = !settings.AgreePrivacy;
            ui.SendLaunDcData(settings.AgreePrivacy ? 65 : 66);
            ui.CheckPrivacy();
        });
    }

    /// <summary>The login button of the store from which this build came. Null if it came from none.</summary>
    public static (QOButton? Button, LoginChannel Channel) ChannelButton(LauncherUI ui) => App.Channel switch
    {
        EnumChannel.kGooglePlay or EnumChannel.kZazivire => (ui.btnGooglePlay, LoginChannel.kGooglePlay),
        EnumChannel.kHuaWei => (ui.btnHuawei, LoginChannel.kHuaWei),
        EnumChannel.kApple => (ui.btnApple, LoginChannel.kApple),
        _ => (null, LoginChannel.kNone),
    };

    /// <summary>Shows the privacy statement first if the player hasn't agreed to it yet.</summary>
    void OnClickButton(LoginChannel channel)
    {
        if (App.SettingManager.AgreePrivacy) Login(channel);
        else m_LauncerUI.privacyStatementUI.Show(m_LauncerUI, () => Login(channel));
    }

    void Login(LoginChannel channel)
    {
        var ui = m_LauncerUI;
        App.SdkClient.SetConsent(true);
        App.TestTime();
        ui.privacyNode.SetActive(false);
        ui.SendLaunDcData(70);
        HideButton(ui);

        App.ModelManager.GetModel<ClientModel>().ChannelName = channel;
        App.LoginChannel = channel;
        var name = PropertyUtil.GetEnumStringValue(channel)!;
        ui.SetLoginType(name);
        ui.SendLaunDcData(70 + (int)channel);
        if (channel == LoginChannel.kNone) ui.loginSuccess = true;
        else App.SdkClient.Login(name);
    }

    static void HideButton(LauncherUI ui)
    {
        ui.BtnVisitor.Object.SetActive(false);
        ChannelButton(ui).Button?.Object.SetActive(false);
    }
}
