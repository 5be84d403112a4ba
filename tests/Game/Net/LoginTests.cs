using Server;
using Xunit;

namespace NetTests;

public sealed class LoginTests : IDisposable
{
    readonly GameRun _game = new();
    readonly LocalServers _servers;
    static readonly ConfigTables s_tables = ConfigTables.FromFolder(Path.Combine(AppContext.BaseDirectory, "ServerTables"));

    public LoginTests()
    {
        _servers = LocalServers.Start(new ServerOptions { Log = line => _game.Info("SERVER " + line) });
        App.GlobalData.Init("test", new JsonMap { ["test"] = new JsonMap { ["HttpUrl"] = _servers.GameUrl } });
        App.SettingManager.AgreePrivacy = true;
    }

    public void Dispose()
    {
        _servers.Dispose();
        _game.Dispose();
    }

    void Do(Promise<JsonMap> request)
    {
        string? outcome = null;
        request.Then(_ => outcome = "", e => outcome = e.Message);
        _game.Wait(() => outcome != null);
        Assert.Equal("", outcome);
    }

    void LogIn()
    {
        App.GameConfigManager.Tables = s_tables;
        _ = App.GameDataManager;
        Do(App.GameHttpManager.LoginGetUid());
        Do(App.GameHttpManager.Login());
    }

    [Fact]
    public void AGuestLogsInAndEverythingIsAtHand()
    {
        var heard = new List<string>();
        foreach (var name in new[] { "PlatUserInfoSetted", "UserInfoSetted", "ResourceInfoSetted", "TaskInfoSetted", "GE:AllDataHandler" })
            App.EventManager.Add(name, _ => heard.Add(name));
        LogIn();
        Assert.Equal(["PlatUserInfoSetted", "GE:AllDataHandler", "UserInfoSetted", "ResourceInfoSetted", "TaskInfoSetted",
            "GE:AllDataHandler"], heard);

        var data = App.GameDataManager;
        var user = App.ModelManager.GetModel<PlatUserModel>();
        Assert.Equal(user.Uid, data.GetInfo<UserInfo>().ServerInfo.uid);
        Assert.Contains(data.GetInfo<UserInfo>().ServerInfo.weaponId, data.GetInfo<WeaponListInfo>().ServerInfo.weapons!.Keys);
        Assert.All(new object?[]
        {
            data.GetInfo<ResourceInfo>().ServerInfo.resource, data.GetInfo<ClothListInfo>().ServerInfo.clothList,
            data.GetInfo<PropListInfo>().ServerInfo.props,
            data.GetInfo<EquipSlotListInfo>().ServerInfo.slots, data.GetInfo<DroneListInfo>().ServerInfo.drones,
            data.GetInfo<BoxListInfo>().ServerInfo.boxList,
            data.GetInfo<GuideInfo>().ServerInfo.guides, data.GetInfo<TaskInfo>().ServerInfo.dailyTasks,
            data.GetInfo<PrestigeInfo>().ServerInfo.levelSet,
        }, Assert.NotNull);

        Do(App.GameHttpManager.GetShopInfo());
        Do(App.GameHttpManager.StartFightWithAI());
        Assert.True(_game.Errors.Count == 0, string.Join("\n", _game.Errors));
        Assert.DoesNotContain(user.SecretKey, _game.Log);
        Assert.DoesNotContain(App.GameHttpManager.Uk, _game.Log);
    }

    [Fact]
    public void AHundredRelaunchesLeaveNothingBehind()
    {
        LogIn();
        long uid = App.ModelManager.GetModel<PlatUserModel>().Uid;
        int objects = Engine.SceneObject.FindComponents<Engine.Component>().Count;
        for (int i = 0; i < 100; i++)
        {
            App.ReleaseAllManager();
            App.NecessaryManagerInit();
            Assert.NotEqual(uid, App.ModelManager.GetModel<PlatUserModel>().Uid);
            LogIn();
            Assert.Equal(uid, App.ModelManager.GetModel<PlatUserModel>().Uid);
        }
        Assert.Equal(objects, Engine.SceneObject.FindComponents<Engine.Component>().Count);
        Assert.True(_game.Errors.Count == 0, string.Join("\n", _game.Errors));
    }

    [Fact]
    public void AnOldTokenIsRefused()
    {
        LogIn();
        var heard = new List<string>();
        foreach (var name in new[] { "GE:RepeatLogin", "GE:AllDataHandler" }) App.EventManager.Add(name, _ => heard.Add(name));
        App.GameHttpManager.Uk = "an old token";
        string? outcome = null;
        App.GameHttpManager.GetShopInfo().Then(_ => outcome = "yes", e => outcome = e.Message);
        _game.Wait(() => outcome != null);
        Assert.StartsWith("{\"CostMs\":", outcome);
        Assert.Equal(["GE:RepeatLogin"], heard);
    }
}
