using System.Globalization;
using System.Net;
using RoRid.Api;

/// <summary>The player's account: name, portrait, level, and the requests that change them.</summary>
public partial class UserModel : BaseModel
{
    ResourceInfo m_ResInfo = null!;
    UserInfo m_UserInfo = null!;
    string m_NickName = "";
    int m_CurrentLevel;
    List<string> m_CurrentLevelUnlocks = [];

    /// <summary>The name in plain text. The server sends it URL-encoded.</summary>
    public string NickName => m_NickName;

    /// <summary>The ids of the portraits that the current level has unlocked.</summary>
    public List<string> CurrentLevelUnlocks => m_CurrentLevelUnlocks;

    /// <summary>Whether the lobby leaves the experience out of the rewards of fights, because it shows the level-up itself.</summary>
    public bool ShowingLevelUp;

    public override void InitData()
    {
        m_UserInfo = App.GameDataManager.GetInfo<UserInfo>();
        m_ResInfo = App.GameDataManager.GetInfo<ResourceInfo>();
        if (m_UserInfo.ServerData != null) SetInfos([m_UserInfo.ServerData]);
        foreach (IInfo info in new IInfo[] { m_UserInfo, m_ResInfo })
        {
            App.EventManager.Add(info.ServerSettedKey, InfoChange);
            App.EventManager.Add(info.ServerChangedKey, InfoChange);
        }
    }

    public override void InfoChange(object?[] obj)
    {
        SetInfos(obj);
        App.EventManager.Fire("User:InfoChanged");
    }

    void SetInfos(object?[] args)
    {
        if (m_UserInfo.ServerInfo is not { } user) return;
        if (args[0] is JsonMap info && info.TryGetValue("nickname", out var name)) m_NickName = WebUtility.UrlDecode(name as string) ?? "";
        user.nickname = m_NickName;
        if (m_CurrentLevel != 0 && m_CurrentLevel < user.userLevel) m_CurrentLevelUnlocks = [];
        m_CurrentLevel = user.userLevel;
        var opened = App.GameConfigManager.GetConfigObjList<TblAvatar>()
            .Where(a => a.index >= 0 && a.type == EnumDefine.HeadCondition.USER_LEVELUP && a.value == m_CurrentLevel).Select(a => a.serverId);
        m_CurrentLevelUnlocks = [.. m_CurrentLevelUnlocks.Union(opened)];
    }

    /// <summary>Makes the models that need the login's data, in this order.</summary>
    public void AfterLogined()
    {
        App.ModelManager.GetModel<UserAssetModel>();
        App.ModelManager.GetModel<EquipModel>();
        App.ModelManager.GetModel<DressModel>();
        App.ModelManager.GetModel<ItemObtainWayModel>();
        App.ModelManager.GetModel<BrawlModel>();
        App.ModelManager.GetModel<ReputationModel>();
        App.ModelManager.GetModel<GearModel>();
        App.ModelManager.GetModel<TaskModel>().RequestInfo(quietly: true);   // the login has told the tasks already
        SendNewDayStatusDC();
    }

    void SendNewDayStatusDC()
    {
        if (!App.TimeManager.IsToday(m_UserInfo.ServerInfo.lastLoginTime)) App.DCModel.CreateAndSend<QoCore.Dc.UserNewDayStatusDCData>();
    }

    public void ChooseWeapon(int weaponSid)
    {
        m_UserInfo.ServerInfo.weaponId = weaponSid;
        m_UserInfo.WeaponPropChanged = true;
        App.EventManager.Fire("User:InfoChanged");
    }

    public void ChooseProps(List<int> props)
    {
        var owned = App.GameDataManager.GetInfo<PropListInfo>();
        m_UserInfo.ServerInfo.propSidList = props.ConvertAll(owned.GetOne);
        m_UserInfo.WeaponPropChanged = true;
    }

    public void ChooseDrones(List<int> drones)
    {
        var owned = App.GameDataManager.GetInfo<DroneListInfo>();
        m_UserInfo.ServerInfo.droneList = drones.ConvertAll(owned.GetOne);
        m_UserInfo.WeaponPropChanged = true;
    }

    /// <summary>
    /// Sends the chosen gun to the server if the choice may have changed since the last call, or if the server refused it then.
    /// </summary>
    public Promise SendWeaponChoose(HttpPriority priority = HttpPriority.Unmasked)
    {
        if (!m_UserInfo.WeaponPropChanged) return PromiseUtil.Resolved();
        m_UserInfo.WeaponPropChanged = false;
        return App.GameHttpManager.WeaponChoose(m_UserInfo.ServerInfo.weaponId, priority)
            .Failed(_ => m_UserInfo.WeaponPropChanged = true).Then(_ => { });
    }

    /// <summary>The experience that the next level takes. Null at the highest level.</summary>
    public int? RequiredExp => TblUserLevel.FromUserLevel(App.GameConfigManager, m_UserInfo.ServerInfo.userLevel + 1)?.UserExp;

    public bool IsExpEnough() => m_UserInfo.ServerInfo.userLevel >= 1 && App.ModelManager.GetModel<UserAssetModel>().OwnUserExp >= RequiredExp;

    public Promise LevelUp() => App.GameHttpManager.UserLevelUp()
        .Failed(error =>
        {
            LogUtil.Instance?.Log("UserLevelUp Failed:", error.Message);
            ServerError.Toast(error);
        })
        .Then(answer => LogUtil.Instance?.Log("UserLevelUp success:", answer));

    /// <param name="type">A <see cref="QoSubmitUserInfo.SubmitType"/>.</param>
    public static void SubmitRoleData(string userId, string? userName, string level, string type) => App.SdkClient.SubmitRoleData(new QoSubmitUserInfo
    {
        userID = userId, userName = string.IsNullOrEmpty(userName) ? PlatUserModel.NoAccount.ToString(CultureInfo.InvariantCulture) : userName,
        level = level, gameZoneId = "0", gameZoneName = "0", type = type, roleCTime = "0",
    });
}
