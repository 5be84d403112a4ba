using System.Globalization;

using QoCore.Dc;

/// <summary>
/// Uses the account that is remembered, or shows the login buttons. The launch doesn't wait here, but in <see cref="BTActWaitLogin"/>.
/// </summary>
public sealed class BTActCheckLogin : BTActLaunNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        base.Execute(objects);
        return NodeResultType.kSuccess;
    }

    protected override void Begin()
    {
        var ui = m_LauncerUI;
        ui.SendLaunDcData(55);
        ui.SendLaunDcData(60);
        var client = App.ModelManager.GetModel<ClientModel>();
        bool isKnown = !string.IsNullOrEmpty(client.ChannelToken) && App.SettingManager.AgreePrivacy;   // without this consent the device has no id
        if (isKnown)
        {
            if (client.ChannelName != LoginChannel.kNone) ui.SetLoginType(PropertyUtil.GetEnumStringValue(client.ChannelName)!);
            ui.loginSuccess = true;
            App.LoginChannel = client.ChannelName;
        }
        ui.progressSlider.SetActive(false, isKnown ? null : () => ShowLoginButton(ui));   // the buttons appear in the place of the bar
        if (!m_Hearing.IsOn) m_Hearing.Hear("GE:SdkLogin", SdkLogin);
    }

    static void ShowLoginButton(LauncherUI ui)
    {
        var texts = App.LaunLocalizeManager;
        var guest = App.SettingManager.LocalUid;
        ui.BtnVisitor.Object.SetActive(true);
        ui.btnGuestTxt.Text = texts.GetText("loadingui_visitor") + (string.IsNullOrEmpty(guest) ? "" : ": " + guest);

        BTActLaunRegister.ChannelButton(ui).Button?.Object.SetActive(true);
        ui.btnHuaweiTxt.Text = texts.GetText("loadingui_huawei");
        ui.btnAppleTxt.Text = texts.GetText("loadingui_apple");
        ui.btnGoogleTxt.Text = texts.GetText("loadingui_google");

        ui.privacyNode.SetActive(true);
        ui.readText.Text = texts.GetText("loadingui_read_hit");
        ui.privacyText.Text = texts.GetText("loadingui_privacy_policy");
        ui.CheckPrivacy();
    }

    /// <summary>Called when the account's login has expired. The player has to log in again.</summary>
    void SdkLogin(object?[] objs)
    {
        App.ModelManager.GetModel<ClientModel>().ClearClientUserInfo();
        ShowLoginButton(m_LauncerUI);
        m_LauncerUI.loginSuccess = false;
        m_LauncerUI.SetLauncherStep(LauncherStep.kWaitLogin);
    }
}

public sealed class BTActWaitLogin : BTActLaunNode
{
    public override NodeResultType Execute(object?[] objects) => m_LauncerUI.loginSuccess ? NodeResultType.kSuccess : NodeResultType.kRunning;
}

/// <summary>Offers to move the progress of this device's guest to the player's account.</summary>
public sealed class BTActCheckLocal : BTActLaunNode
{
    protected override void Begin()
    {
        if (App.LoginChannel == LoginChannel.kNone) Succeed();
        else
            App.GameHttpManager.LoginCheckLocal().Then(_ =>
            {
                var local = App.ModelManager.GetModel<CheckLocalModel>();
                if (local.LocalUid != 0 && local.TargetUid == 0) ShowBind();
                else Succeed();
            }).Catch(e =>
            {
                LogUtil.Error("CheckLocal error:", e.Message);
                TryAgain();
            });
        if (!m_Hearing.IsOn) m_Hearing.Hear("GE:AccountBindFail", AccountBindFail);
    }

    static void AccountBindFail(object?[] param) => App.GameUIManager.ShowToast(App.LocalizeManager.GetText("SettingUI_AccountBeUsed"));

    void ShowBind()
    {
        var (user, texts) = (App.ModelManager.GetModel<PlatUserModel>(), App.LaunLocalizeManager);
        user.BindGuest = false;
        MessageBoxUI.Show(new MessageBoxParam
        {
            Title = App.LocalizeManager.GetText("SettingUI_AttentionTitle"),
            Message = texts.GetText("loadingui_haduser"),
            BtnYesText = texts.GetText("loadingui_btnBind"),
            BtnNoText = texts.GetText("loadingui_loginin"),
            Callback = yes =>
            {
                user.BindGuest = yes;
                Succeed();
            },
        });
    }
}

/// <summary>Asks the server for the player's uid, opens the player's storage on this device, and logs in.</summary>
public sealed class BTActLoginIn : BTActLaunNode
{
    bool m_ReResign; // whether the server demands that the player restarts the game

    protected override void Begin()
    {
        if (m_ReResign) return;
        m_Hearing.End();
        m_Hearing.Hear("GE:Relogin", Relogin);
        m_Hearing.Hear("GE:ReSign", ReSign);
        var client = App.ModelManager.GetModel<ClientModel>();
        m_LauncerUI.SendLaunDcData(80);
        m_LauncerUI.SendLaunDcData(80 + (int)client.ChannelName);
        if (App.LoginChannel == LoginChannel.kNone || App.ModelManager.GetModel<CheckLocalModel>().OpenId.Length > 0) AskUid();
        // The launch after an update of the resources leaves out the step that asks for the open id.
        else App.GameHttpManager.LoginCheckLocal().Then(_ => AskUid()).Catch(e => Fail("CheckLocal error:", e));

        void AskUid() => App.GameHttpManager.LoginGetUid().Then(_ => LoginAndSceneInit(client)).Catch(e => Fail("LoginGetUid error:", e));
    }

    void LoginAndSceneInit(ClientModel client)
    {
        var user = App.ModelManager.GetModel<PlatUserModel>();
        var uid = user.Uid.ToString(CultureInfo.InvariantCulture);
        UserStorage.CreateLocalUser(uid);
        UserModel.SubmitRoleData(uid, client.ChannelUserName, "0", "createRole");
        if (user.NewDevice)
        {
            App.DCModel.CreateDcData<DeviceAuthDCData>();
            App.DCModel.Send<DeviceAuthDCData>();
            m_LauncerUI.SendLaunDcData(100);
        }
        if (user.BindGuest) App.SettingManager.LocalUid = "";
        m_LauncerUI.SendLaunDcData(110);
        App.GameHttpManager.Login().Then(_ =>
        {
            var info = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
            UserModel.SubmitRoleData(uid, client.ChannelUserName, info.userLevel.ToString(CultureInfo.InvariantCulture), "enterServer");
            m_LauncerUI.SendLaunDcData(120);
            m_Hearing.End();
            m_LauncerUI.progressSlider.SetActive(false);
            App.ModelManager.GetModel<UserModel>().AfterLogined();
            Succeed();
        }).Catch(e => Fail("Login error:", e));
    }

    void Fail(string what, Exception e)
    {
        m_Hearing.End();
        LogUtil.Error(what, e.Message);
        if (m_ResultType == NodeResultType.kRunning && !m_ReResign) TryAgain();
    }

    /// <summary>Called when the server wants a new login. A guest has to press a login button again.</summary>
    void Relogin(object?[] obj)
    {
        m_LauncerUI.loginSuccess = false;
        m_LauncerUI.SetLauncherStep(LauncherStep.kCheckLogin);
    }

    void ReSign(object?[] obj)
    {
        m_ReResign = true;
        MessageBoxUI.Show(new MessageBoxParam
        {
            Message = App.LocalizeManager.GetText("login_resign"),
            BtnYesText = App.LocalizeManager.GetText("multi_login_ok"),
            Callback = _ => Host.Current.Quit(),
        });
    }

    public override void Recycle()
    {
        base.Recycle();
        m_ReResign = false;
    }
}
