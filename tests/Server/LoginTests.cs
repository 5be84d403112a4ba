using Xunit;

public class LoginTests
{
    [Fact]
    public void AGuestGetsEverythingHeBeginsWith()
    {
        using var client = new Client();
        client.LoginAsGuest();
        Assert.Equal(0L, client.Header["errCode"]);
        var user = client.Get<ServerUserInfo>("userInfo");
        Assert.Equal((1, 3800001, 4, 3), (user.userLevel, user.avatar, user.droneList!.Count, user.propSidList!.Count));
        var weapons = client.Get<ServerWeaponListInfo>("weaponListInfo").weapons!;
        Assert.Equal(5, weapons.Count);
        Assert.True(weapons.ContainsKey(user.weaponId));
        Assert.Equal(4, client.Get<ServerEquipSlotListInfo>("equipSlotListInfo").slots!.Count);
        Assert.Equal([1100037, 1100038, 1100044, 1100041], client.Get<ServerPropListInfo>("propListInfo").props.Keys);
        Assert.Equal(5, client.Get<ServerEquipSetInfo>("equipSetInfo").droneSets!.Count);
        Assert.NotEmpty(client.Get<ServerTaskInfo>("taskInfo").dailyTasks!);
        Assert.All(user.clothpart!, part => Assert.True(client.Get<ServerClothListInfo>("clothListInfo").clothList!.ContainsKey(part)));
    }

    [Fact]
    public void PlayersSurviveTheServer()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        long uid;
        using (var client = new Client(folder))
        {
            client.LoginAsGuest("one");
            uid = client.Get<ServerUserInfo>("userInfo").uid;
            client.Duel(BattleResultType.Win);
            client.LoginAsGuest("two");
            Assert.NotEqual(uid, client.Get<ServerUserInfo>("userInfo").uid);
        }
        using (var client = new Client(folder))
        {
            client.LoginAsGuest("one");
            Assert.Equal(uid, client.Get<ServerUserInfo>("userInfo").uid);
            Assert.Equal(80, client.Get<ServerResourceInfo>("resourceInfo").resource![2001001]);
        }
        Directory.Delete(folder, true);
    }

    [Fact]
    public void AGuestMovesToHisAccount()
    {
        using var client = new Client();
        client.LoginAsGuest("phone");
        long uid = client.Get<ServerUserInfo>("userInfo").uid;
        client.Call("login_bind", ("guestUid", "phone"), ("targetPlatform", "googleplay"), ("channelName", "googleplay"),
            ("channelToken", "secret"), ("qamToken", ""));
        Assert.Equal(200, client.Code);
        client.Call("login_checkLocal", ("guestUid", "phone"), ("channelName", "googleplay"), ("channelToken", "secret"), ("qamToken", ""));
        var local = (JsonMap)client.Info["checkLocalInfo"]!;
        Assert.Equal((0L, uid), (local["localUid"], local["targetUid"]));
        client.Call("login_getUid", ("openId", local["openId"]), ("udid", "phone"));
        Assert.Equal(uid, ((JsonMap)client.Info["platUserInfo"]!)["uid"]);
    }

    [Fact]
    public void WhatIsNotAllowedHasNoEffect()
    {
        using var client = new Client();
        foreach (string garbage in new[] { "", "{}", "[{},[]]", "[{},[{\"method\":1}]]", "[1,2]" }) Assert.Equal("400", client.Post(garbage));
        Assert.Equal(102L, client.Call("store_list").Header["errCode"]);
        client.LoginAsGuest();
        Assert.Equal(201L, client.Call("drop_tables").Header["errCode"]);
        Assert.Equal(201L, client.Call("Result").Header["errCode"]);
        Assert.Equal(681099, client.Call("weapon_choose", ("weaponId", 5)).Code);
        Assert.Equal(681099, client.Call("weapon_choose", ("weaponId", "x")).Code);
        Assert.Equal(681099, client.Call("fight_afterFight").Code);
        Assert.Equal(681001, client.Call("weapon_levelup", ("weaponId", 1001001)).Code);
        client.Number--;
        Assert.Equal(200, client.Send("store_list").Code);
    }

    [Fact]
    public void ASecondLoginEndsTheFirst()
    {
        using var first = new Client();
        using var second = new Client(first);
        first.LoginAsGuest("phone");
        second.LoginAsGuest("phone");
        Assert.Equal(first.Uid, second.Uid);
        Assert.Equal(102L, first.Call("user_heart").Header["errCode"]); // this code sends a player back to login
        Assert.Equal(200, second.Call("user_heart").Code);
        first.LoginAsGuest("phone");
        Assert.Equal(102L, second.Call("user_heart").Header["errCode"]);
    }

    /// <summary>A login request was delayed, so the game sent another one. When the first one arrives, too, the player must stay logged in.</summary>
    [Fact]
    public void ALoginThatComesLateEndsNothing()
    {
        using var game = new Client();
        using var line = new Client(game);
        game.LoginAsGuest("phone", meanwhile: ComesLate);
        Assert.Equal(0L, game.Header["errCode"]);
        ComesLate();
        Assert.Equal(0L, game.Call("user_heart").Header["errCode"]);

        void ComesLate() => Assert.Equal(200, line.Call("login_getUid", ("openId", ""), ("udid", "phone")).Code);
    }

    [Fact]
    public void ALoginThatHasBegunSurvivesTheServer()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        using (var client = new Client(folder))
        {
            client.LoginAsGuest(meanwhile: client.RestartServers);
            Assert.Equal(0L, client.Header["errCode"]);
        }
        Directory.Delete(folder, true);
    }

    [Fact]
    public void AForeignSignatureIsRefused()
    {
        using var client = new Client();
        client.LoginAsGuest();
        client.SignWith("somebody else's");
        Assert.Equal(403L, client.Call("user_heart").Header["errCode"]);
    }
}
