/// <summary>Calls the server's methods for login, versions and the player's account.</summary>
public sealed partial class GameHttpManager
{
    static ClientModel Client => App.ModelManager.GetModel<ClientModel>();

    public Promise<JsonMap> LoginGetUid()
    {
        var data = new JsonMap { ["openId"] = App.ModelManager.GetModel<CheckLocalModel>().OpenId };
        if (App.ModelManager.GetModel<PlatUserModel>().BindGuest) data["guestUid"] = App.PlatformUid;
        data["udid"] = App.PlatformUid;
        return PostRequestAsync("login_getUid", data, HttpPriority.High);
    }

    public Promise<JsonMap> LoginBind()
    {
        var channel = PropertyUtil.GetEnumStringValue(Client.ChannelName);
        return Post("login_bind", ("guestUid", App.PlatformUid), ("targetPlatform", channel), ("channelName", channel),
            ("channelToken", Client.ChannelToken), ("qamToken", Client.QamToken));
    }

    public Promise<JsonMap> LoginCheckLocal() =>
        Post("login_checkLocal", ("guestUid", App.PlatformUid), ("channelName", PropertyUtil.GetEnumStringValue(Client.ChannelName)),
            ("channelToken", Client.ChannelToken), ("qamToken", Client.QamToken));

    public Promise<JsonMap> Login() => Post("login");

    public Promise<JsonMap> HttpTest() => Post("client_getClientInfo", ("clientVersion", "1.0"));

    public Promise<JsonMap> GetGameResVersion(string version) =>
        PostQuietly("client_getClientInfo", ("clientVersion", version), ("platform", App.PlatformStr));

    public Promise<JsonMap> GetGameEnvironment(string version) => PostQuietly("client_checkEnv", ("clientVersion", version));

    public Promise<JsonMap> DownloadEditorData() => Post("client_testGetVersion");

    public Promise<JsonMap> SceneInit() => Post("scene_init", ("userPlatInfo", new JsonMap()));

    public Promise<JsonMap> SyncUserInfo(string nickName) => Post("user_syncPlatUserInfo", ("userPlatInfo", new JsonMap { ["nickname"] = nickName }));

    public Promise<JsonMap> EditName(string name) => Post("user_changeName", ("nickname", name));

    public Promise<JsonMap> SelectHead(int headId) => Post("user_selectAvatar", ("avatar", headId));

    public Promise<JsonMap> GetHeads() => PostAndExplain("user_avatarList");

    public Promise<JsonMap> UpdateAssetInfo() => Post("user_getAsset");

    public Promise<JsonMap> UserHeart() => PostQuietly("user_heart");

    public Promise<JsonMap> UserLevelUp() => Post("user_levelup");

    public Promise<JsonMap> GetGuideInfo() => Post("user_getGuide");

    public Promise<JsonMap> SaveGuideState(int guideId) => PostQuietly("user_saveGuide", ("guideId", guideId));

    public Promise<JsonMap> SyncIp(string ip) => PostQuietly("user_syncIp", ("ip", ip));
}
