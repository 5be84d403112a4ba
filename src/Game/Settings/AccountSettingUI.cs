using QoCore.Dc;
using RoRid.Api;

/// <summary>The page on which a guest connects his player with a store account.</summary>
public sealed class AccountSettingUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Main/UI/Account_Setting.prefab";

    public Label m_TextFr = null!, m_TxtBtnNo = null!;
    public Label? m_TextBg;
    public AccountButton m_AccountBtn = null!;
    public AccountButton? m_Facebook;

    AccountEventArgs? m_Answer;

    /// <summary>
    /// Whether the server connects the account or has done so. A second request, as after a double click, would find the account in use and log it out.
    /// </summary>
    bool m_IsLinking;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive([]);
        m_IsLinking = false;
        m_TextFr.SetKey("SettingUI_AccountTitle");
        if (m_TextBg != null) m_TextBg.Text = m_TextFr.Text;
        m_TxtBtnNo.SetKey("ui_btn_cancel");
        AddAccountButton();
    }

    void AddAccountButton()
    {
        switch (App.Channel)
        {
            case EnumChannel.kNone: m_AccountBtn.Object.SetActive(false); break;
            case EnumChannel.kHuaWei: m_AccountBtn.SetAccount(LoginChannel.kHuaWei); break;
            case EnumChannel.kApple: m_AccountBtn.SetAccount(LoginChannel.kApple); break;
            case EnumChannel.kGooglePlay or EnumChannel.kZazivire: m_AccountBtn.SetAccount(LoginChannel.kGooglePlay); break;
        }
        m_Facebook?.SetAccount(LoginChannel.kFacebook);
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        var sdk = App.SdkClient;
        sdk.OnLogin += OnLoginCallback;
        WhenDisabled(() => sdk.OnLogin -= OnLoginCallback);
        this.Hear("GE:AccountBindFail", AccountBindFail);
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnNo") App.GameUIManager.PopPage(Path);
    }

    /// <summary>May be called on any thread, so the answer waits for the next frame.</summary>
    void OnLoginCallback(object? sender, AccountEventArgs args)
    {
        LogUtil.Instance?.Log("OnLogin States: ", args.States);
        m_Answer = args;
    }

    protected override void Update()
    {
        if (m_Answer is not { } answer) return;
        m_Answer = null;
        if (answer.UserInfo is { } user) LoginCallback(user);
        else App.ModelManager.GetModel<ClientModel>().ChannelName = App.LoginChannel = LoginChannel.kNone;   // the player has cancelled the login
    }

    void LoginCallback(QoUserInfo user)
    {
        if (m_IsLinking) return;
        m_IsLinking = true;
        var client = App.ModelManager.GetModel<ClientModel>();
        client.TakeAccount(user);
        App.GameHttpManager.LoginBind().Then(
            _ =>
            {
                App.SettingManager.LocalUid = "";
                App.GameUIManager.ShowToast(App.LocalizeManager.GetText("SettingUI_AccountBindSuccess"), atTop: true);
                App.GameUIManager.PopPage(Path);
                App.EventManager.Fire("GE:AccountBindSuccess");
                Tell(1);
                App.DCModel.CreateDcData<SettingChangeAccountDCData>().old_account_type = PropertyUtil.GetEnumStringValue(LoginChannel.kNone)!;
                App.DCModel.Send<SettingChangeAccountDCData>();
            },
            error =>
            {
                m_IsLinking = false;
                int code = ServerError.Code(error);
                bool isTold = code is Codes.AccountUsed or Codes.DiskFull;
                if (!isTold) App.GameUIManager.ShowToast(ServerError.Text(code), atTop: true);
                client.AccountLogout();
                Tell(0);
                App.DCModel.CreateAndSend<SettingAccountRelieveDCData>();
                if (App.ModelManager.GetModel<BrawlModel>().IsInBrawlOnServer) App.DCModel.CreateAndSend<BrawlAccountRelieveDCData>();
                App.LoginChannel = LoginChannel.kNone;   // only now, because the reports above name the channel
            });
    }

    static void Tell(int result)
    {
        App.DCModel.GetDcData<SettingAccountBindingDCData>(true)!.binding_results = result;
        App.DCModel.Send<SettingAccountBindingDCData>();
    }

    /// <summary>Called when the account belongs to another player already.</summary>
    static void AccountBindFail(object?[] param)
    {
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText("SettingUI_AccountBeUsed"), atTop: true);
        App.ModelManager.GetModel<ClientModel>().ChannelName = App.LoginChannel = LoginChannel.kNone;
    }
}

/// <summary>A button that logs in with one kind of account.</summary>
public sealed class AccountButton : Component
{
    public Image m_Icon = null!;
    public Label m_Text = null!;

    public void SetAccount(LoginChannel channel)
    {
        SetIcon(channel);
        SetOnclick(channel);
    }

    public void SetIcon(LoginChannel channel)
    {
        var (key, icon) = channel switch
        {
            LoginChannel.kGooglePlay => ("SettingUI_AccountGoogle", "icon_google"),
            LoginChannel.kHuaWei => ("SettingUI_AccountHuawei", "icon_huawei"),
            LoginChannel.kApple => ("SettingUI_AccountApple", "icon_apple"),
            LoginChannel.kFacebook => ("SettingUI_AccountFacebook", "icon_facebook"),
            _ => ("SettingUI_AccountGuest", "icon_guest"),
        };
        m_Icon.SetPicture($"{Assets.Root}Textures/SettingUI/Account/{icon}.png");
        m_Text.SetKey(key);
    }

    public void SetOnclick(LoginChannel channel) => this.Hear(GetComponent<Button>()!.Click, () =>
    {
        string name = PropertyUtil.GetEnumStringValue(channel)!;
        App.DCModel.CreateDcData<SettingAccountBindingDCData>().account_type = name;
        App.ModelManager.GetModel<ClientModel>().ChannelName = App.LoginChannel = channel;
        App.SdkClient.Login(name);
    });
}
