using QoCore.Dc;

using RoRid.Api;

/// <summary>What the platform's login answers.</summary>
public partial class LauncherUI
{
    void OnLoginCallback(object? sender, AccountEventArgs args)
    {
        LogUtil.Instance?.Log("OnLogin States: ", args.States);
        if (args.UserInfo != null)
        {
            LogUtil.Instance?.Log("OnLogin UserInfo: ", args.UserInfo.channelUserName); // its tokens are secrets
            m_QoUserInfo = args.UserInfo;
        }
        if (args.States is 0 or 2) SetLauncherStep(LauncherStep.kCheckLogin);
    }

    void LoginCallback(QoUserInfo userInfo)
    {
        var client = App.ModelManager.GetModel<ClientModel>();
        client.ChannelUserName = userInfo.channelUserName ?? "";
        client.ChannelToken = userInfo.channelToken ?? "";
        client.Headimgurl = userInfo.headimgurl ?? "";
        client.QamToken = userInfo.qamToken ?? "";
        userInfo.channelName = (int)client.ChannelName;
        m_QoUserInfo = null;
        client.SaveClientUserInfo(userInfo);
        App.DCModel.CreateDcData<LoginDCData>();
        App.DCModel.Send<LoginDCData>();
        loginSuccess = true;
    }
}
