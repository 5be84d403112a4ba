using QoCore.Dc;

using RoRid.Api;

/// <summary>This part handles the answers of the platform's login.</summary>
public partial class LauncherUI
{
    void OnLoginCallback(object? sender, AccountEventArgs args)
    {
        LogUtil.Instance?.Log("OnLogin States: ", args.States);
        if (args.UserInfo != null)
        {
            LogUtil.Instance?.Log("OnLogin UserInfo: ", args.UserInfo.channelUserName); // not the whole record, because its tokens are secret
            m_QoUserInfo = args.UserInfo;
        }
        if (args.States is 0 or 2) SetLauncherStep(LauncherStep.kCheckLogin);
    }

    void LoginCallback(QoUserInfo userInfo)
    {
        m_QoUserInfo = null;
        App.DebugTestTime("LoginCallback");
        App.ModelManager.GetModel<ClientModel>().TakeAccount(userInfo);
        App.DCModel.CreateDcData<LoginDCData>();
        App.DCModel.Send<LoginDCData>();
        loginSuccess = true;
    }
}
