using Engine;
using Server;
using Xunit;

namespace LauncherTests;

public sealed class LaunchTests : IDisposable
{
    readonly GameRun _game = new();
    readonly string _shipped, _served;
    LocalServers? _servers;

    public LaunchTests()
    {
        _shipped = Path.Combine(_game.Host.PackageFolder, "Android");
        _served = Path.Combine(_game.Folder, "served", "Android");
        var stored = Contents("first").Write(_shipped, "1.0.0");
        Put("Language/launcher_en_us.json", """{"loadingui_visitor":{"content":"Guest"}}""");
        Put("Global/GlobalConfig.json", """{"native_prod":{}}""");
        Put("Global/FightServer.json", """{"Key":"k","IV":"i","UniqueToken":"u"}""");
        Put("Global/AppBuild.xml",
            $"""<Files><File Platform="IOS" Version="9"/><File Platform="Android" Version="1.0.0" Code="7" Timestamp="1" ResVersion="1.0.0" ResMap="{stored["ResMap.xml"][..32]}"/></Files>""");
        Put("Global/HotfixKey.pem", "");
    }

    public void Dispose()
    {
        _servers?.Dispose();
        _game.Dispose();
    }

    void Put(string path, string text)
    {
        var file = Path.Combine(_game.Host.PackageFolder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    static SmallPackage Contents(string greeting)
    {
        var package = new SmallPackage();
        package.Add("config.u", "Config/item_obtain_way.json", "[]");
        package.Add("language.u", "Language/en_us.json", "{\"greeting\":{\"content\":\"" + greeting + "\"}}");
        foreach (var (name, _) in ConfigTables.Types)
            package.Add("config.u", $"Config/{name}.bytes",
                MyStream.Decryption(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "ServerTables", name + ".json"))));
        foreach (var path in new GameMainResHelper().GetMainScenePreloadRes())
            package.Add("common.u", path[SmallPackage.Root.Length..],
                Path.GetExtension(path) switch { ".prefab" => "<Object/>", ".controller" => "<Animator/>", _ => "" });
        return package;
    }

    void Serve(string version = "", string latest = "", string least = "0.0.0")
    {
        _servers = LocalServers.Start(new ServerOptions
        {
            Log = _game.Error, ContentFolder = Path.GetDirectoryName(_served)!, ResourceVersion = version,
            LatestApplication = latest, LeastApplication = least,
        });
        App.GlobalData.UseServers(_servers.GameUrl, _servers.ContentUrl);
    }

    static LauncherUI Ui => SceneObject.FindComponents<LauncherUI>().Single();

    void WaitForButtons() => _game.Wait(() =>
        SceneObject.FindComponents<LauncherUI>().FirstOrDefault()?.btnGuestTxt.Text.StartsWith("Guest") ?? false, 30);

    void LogInAsGuest()
    {
        WaitForButtons();
        Ui.BtnVisitor.Click.Raise();
        if (Ui.privacyStatementUI.Object.ActiveInHierarchy) Ui.privacyStatementUI.m_BtnAgree.Click.Raise();
        _game.Wait(() => Scenes.ActiveName == "Main", 30);
    }

    static string Greeting => App.LocalizeManager.GetText("greeting");

    [Fact]
    public void FromTheInstallationToTheLobby()
    {
        Serve();
        LauncherScene.Register();
        WaitForButtons();
        Assert.Equal("1.0.0", Ui.gameVersion.Text);
        Ui.BtnVisitor.Click.Raise(); // the player must agree to the privacy terms first
        Assert.True(Ui.privacyStatementUI.Object.ActiveInHierarchy);
        Ui.privacyStatementUI.m_BtnRefuse.Click.Raise();
        for (int i = 0; i < 30; i++) _game.Host.Step();
        Assert.False(Ui.loginSuccess);
        Ui.BtnVisitor.Click.Raise();
        Ui.privacyStatementUI.m_BtnAgree.Click.Raise();
        _game.Wait(() => Scenes.ActiveName == "Main", 30);

        Assert.Equal("first", Greeting);
        Assert.Equal("1.0.0_0", App.UpdateCheck.GetLocalVersion());
        Assert.True(App.ModelManager.GetModel<PlatUserModel>().HadLocalUser);
        Assert.NotNull(App.GameConfigManager.GetConfigValue<TblBasicData>("1302001"));
        Assert.DoesNotContain(App.ModelManager.GetModel<PlatUserModel>().SecretKey, _game.Log);
        // The test's package lacks these files and texts, and the launch goes on without them.
        Assert.All(_game.Errors, line => Assert.Matches("Runlet/KX_Hotfix|NetWorkBusyUI|can not find lang key|: no state ", line));
    }

    [Fact]
    public void NewerResourcesAreFetchedAndAnotherLoginStartsOver()
    {
        Contents("second").Write(_served, "1.0.1");
        Serve("1.0.1_99");
        LauncherScene.Register();
        WaitForButtons();
        Assert.True(Ui.progressSlider.ShowPercent);   // the progress of the download was shown in percent
        LogInAsGuest();
        Assert.Equal(("second", "1.0.1_99"), (Greeting, App.UpdateCheck.GetLocalVersion()));
        Assert.Equal(["1.0.0.VersionMD5.xml", "1.0.1.VersionMD5.xml"],
            Directory.GetFiles(_game.Host.WritableFolder, "*.VersionMD5.xml").Select(Path.GetFileName).Order());
        Assert.DoesNotContain(Directory.GetFiles(_game.Host.WritableFolder), file => file.EndsWith("config.u")); // unchanged, so not fetched

        var old = App.GameHttpManager;
        App.EventManager.Fire("GE:RepeatLogin");
        _game.Wait(() => Scenes.ActiveName == "launcher");
        LogInAsGuest();
        Assert.NotSame(old, App.GameHttpManager);
        Assert.Equal("second", Greeting);
    }

    /// <summary>If the content server's list has sizes that no file can have, the launcher must ask the player whether to try again.</summary>
    [Fact]
    public void ResourcesThatCantBeSoAreAskedAboutNotWaitedForInSilence()
    {
        Contents("second").Write(_served, "1.0.1");
        string list = Path.Combine(_served, "1.0.1.VersionMD5.xml"), sound = File.ReadAllText(list);
        File.WriteAllText(list, sound.Replace("FileSize=\"", "FileSize=\"99999999999999999999"));
        Serve("1.0.1_99");
        LauncherScene.Register();
        _game.Wait(() => Scenes.ActiveName == "Launcher" && Ui.updateGameUI.Object.ActiveInHierarchy, 30);
        File.WriteAllText(list, sound);
        Ui.updateGameUI.m_BtnConfirm.Click.Raise();
        LogInAsGuest();
        Assert.Equal("second", Greeting);
        _game.Errors.Clear();
    }

    [Fact]
    public void ANewerApplicationIsAnnouncedAndAnOldOneRefused()
    {
        Serve(latest: "1.1.0");
        LauncherScene.Register();
        LogInAsGuest();
        Assert.True(App.ModelManager.GetModel<ClientModel>().HadNewGameVersion);
        _servers!.Dispose();

        Serve(latest: "1.1.0", least: "1.0.1");
        App.GameHttpManager.UserHeart();
        _game.Wait(() => Scenes.ActiveName == "launcher" && Ui.updateGameUI.Object.ActiveInHierarchy);
        Ui.updateGameUI.m_BtnConfirm.Click.Raise();   // there is no store page to open, so the launcher only says so
        Assert.Null(_game.Host.ExitCode);
        Ui.updateGameUI.m_BtnConfirm.Click.Raise();
        Assert.Equal(0, _game.Host.ExitCode);
    }

    [Theory]
    [InlineData("")]
    [InlineData("1.0.1_99")]
    public void LostResourcesAreReplaced(string version)
    {
        Contents("second").Write(_served, "1.0.1");
        Serve(version);
        LauncherScene.Register();
        LogInAsGuest();
        foreach (string file in Directory.GetFiles(_game.Host.WritableFolder)) File.Delete(file);
        App.EventManager.Fire("GE:RepeatLogin");
        _game.Wait(() => Scenes.ActiveName == "launcher");
        LogInAsGuest();
        Assert.Equal(version.Length > 0 ? "second" : "first", Greeting);
    }

    /// <summary>
    /// If the tables are damaged, the message must not blame the server, which is there. Damaged downloads are fetched anew at the next start.
    /// </summary>
    [Fact]
    public void DamagedTablesAreNotTheServersFault()
    {
        string tables = Directory.GetFiles(_shipped, "*.config.u").Single();
        File.WriteAllBytes(tables, new byte[new FileInfo(tables).Length]);
        Serve();
        LauncherScene.Register();
        _game.Wait(() => Scenes.ActiveName == "Launcher" && Ui.updateGameUI.Object.ActiveInHierarchy, 30);
        Assert.Equal(App.LaunLocalizeManager.GetText("loadingui_broken"), Ui.updateGameUI.m_UpdateHit.Text);
        Assert.True(new PersistentDeCheck().IsNewUpdate());
        _game.Errors.Clear();
    }

    [Fact]
    public void AnAccountStaysThePlayerAfterAnUpdateAndAsksAgainWithoutConsent()
    {
        Contents("first").Write(_served, "1.0.0");
        Serve();
        LauncherScene.Register();
        WaitForButtons();
        App.SettingManager.AgreePrivacy = true;
        BTActLaunRegister.ChannelButton(Ui).Button!.Click.Raise();
        _game.Wait(() => Scenes.ActiveName == "Main", 30);
        long uid = App.ModelManager.GetModel<PlatUserModel>().Uid;
        App.EventManager.Fire("GE:ResUpdate");
        _game.Wait(() => Scenes.ActiveName == "launcher");
        _game.Wait(() => Scenes.ActiveName == "Main", 30);
        Assert.Equal(uid, App.ModelManager.GetModel<PlatUserModel>().Uid);
        Assert.Equal("1.0.0_0", App.UpdateCheck.GetLocalVersion());

        App.SettingManager.AgreePrivacy = false;   // as after the loss of preferences.json
        App.EventManager.Fire("GE:ChangeServer");
        _game.Wait(() => Scenes.ActiveName == "launcher");
        WaitForButtons();
        Assert.True(Ui.BtnVisitor.Object.ActiveInHierarchy);
    }

    /// <summary>The launcher must not wait in silence for the server, even if another program listens on its port and never answers.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void AServerThatIsDownIsAskedAboutNotWaitedForInSilence(bool listens)
    {
        using var mute = new FakePeer(_ => Thread.Sleep(Timeout.Infinite));
        string address = $"http://127.0.0.1:{(listens ? mute.Port : 1)}/";
        App.GlobalData.UseServers(address, address);
        App.HttpRequest.Timeout = 1;
        LauncherScene.Register();
        int Tries() => _game.Log.Split("Before Send  client_checkEnv").Length - 1;
        _game.Wait(() => Tries() > 0, 30);
        if (listens) _game.Host.Step(3);   // three tries take as long, but a busy machine may run only a few short frames meanwhile
        _game.Wait(() => Scenes.ActiveName == "Launcher" && Ui.updateGameUI.Object.ActiveInHierarchy, 30);
        if (listens) Assert.Equal(3, Tries());
        Serve();
        Ui.updateGameUI.m_BtnConfirm.Click.Raise();
        WaitForButtons();
    }

    /// <summary>
    /// Requests that are still under way fail after the launcher has asked for a newer application. If their message replaced that question, the
    /// player's answer would lead nowhere.
    /// </summary>
    [Fact]
    public void ACallForANewerApplicationStaysWhateverFailsMeanwhile()
    {
        using var mute = new FakePeer(_ => Thread.Sleep(Timeout.Infinite));
        string address = $"http://127.0.0.1:{mute.Port}/";
        App.GlobalData.UseServers(address, address);
        App.HttpRequest.Timeout = 1;
        LauncherScene.Register();
        _game.Wait(() => _game.Log.Contains("Before Send  client_checkEnv"), 30);
        App.EventManager.Fire("GE:GameUpdate");
        _game.Wait(() => _game.Log.Contains("GameGetEnvironment:"), 30);
        Assert.Equal(App.LaunLocalizeManager.GetText("updateui_updateHit"), Ui.updateGameUI.m_UpdateHit.Text);
        _game.Errors.Clear();
    }
}
