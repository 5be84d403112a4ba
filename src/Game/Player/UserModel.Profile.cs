using System.Net;

/// <summary>This part changes the player's name and portrait.</summary>
public partial class UserModel
{
    /// <summary>Whether the player still has to wait before he can change his name again.</summary>
    public bool IsEditNameInCD() => App.TimeManager.HttpLocalMilliTimeStamp < m_UserInfo.ServerInfo.changeNameCd;

    public int GetEditNameCount() => m_UserInfo.ServerInfo.changeNameCnt;

    /// <summary>Null when the next change is free.</summary>
    public (int Item, int Amount)? GetEditNameCost() => ConfigConst.GetCommonConfig().GetNameEditCost(GetEditNameCount());

    /// <summary>The result comes as the event "User:NameEditSuccess", or "User:NameEditFailed" with the server's code.</summary>
    public void EditName(string name) => App.GameHttpManager.EditName(WebUtility.UrlEncode(name)).Then(
        answer =>
        {
            LogUtil.Instance?.Log("EditName success:", answer);
            App.EventManager.Fire("User:NameEditSuccess");
        },
        error =>
        {
            LogUtil.Instance?.Log("EditName Failed:", error.Message);
            App.EventManager.Fire("User:NameEditFailed", ServerError.Code(error));
        });

    public Promise<JsonMap> GetHeads() => App.GameHttpManager.GetHeads();

    /// <summary>The portrait changes only when the server has agreed.</summary>
    public void SelectHead(int headId) => App.GameHttpManager.SelectHead(headId).Then(
        answer =>
        {
            LogUtil.Instance?.Log("EditHead success:", answer);
            App.DCModel.CreateDcData<QoCore.Dc.UserInfosAvatarModifySaveDCData>().newAvatar = headId;
            App.DCModel.Send<QoCore.Dc.UserInfosAvatarModifySaveDCData>();
            App.GameUIManager.ShowToast(App.LocalizeManager.GetText("set_head_success"));
        },
        error =>
        {
            LogUtil.Instance?.Log("EditHead Failed:", error.Message);
            ServerError.Toast(error);
        });
}
