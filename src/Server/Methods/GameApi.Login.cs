using System.Security.Cryptography;

namespace Server;

/// <summary>The requests of a starting game: versions, account, login, and all data of the player.</summary>
sealed partial class GameApi
{
    const string Device = "device", OpenId = "openId";

    public void client_checkEnv() => Tell("envInfo", new JsonMap { ["env"] = "native_prod", ["whiteUser"] = server.Options.Developers });

    /// <summary>The resource version in this answer must be the same as in the answer's header.</summary>
    public void client_getClientInfo() => TellVersions(Text("clientVersion"));

    /// <summary>Does the same as <see cref="client_getClientInfo"/> for a client that names its version only in the header.</summary>
    public void client_testGetVersion() => TellVersions(request.Version);

    void TellVersions(string version)
    {
        string latest = server.Options.LatestApplication;
        var info = new JsonMap
        {
            ["version"] = version, ["minVersion"] = server.Options.LeastApplication, ["latestVersion"] = latest.Length > 0 ? latest : version,
        };
        if (server.Options.ResourceVersion.Length > 0) info["configVersion"] = server.Options.ResourceVersion;
        Tell("clientInfo", info);
    }

    /// <summary>Tells which player this device has as a guest, and which one the channel account has. The account logs in with the open id.</summary>
    public void login_checkLocal()
    {
        string token = Text("channelToken");
        Check(token.Length > 0, Codes.LoginExpired);
        string openId = Convert.ToHexStringLower(HMACSHA256.HashData(server.Store.Key, System.Text.Encoding.UTF8.GetBytes(token)));
        Tell("checkLocalInfo", new JsonMap
        {
            ["openId"] = openId,
            ["platform"] = Text("channelName"),
            ["localUid"] = server.Store.FindAccount(Device, Text("guestUid")),
            ["targetUid"] = server.Store.FindAccount(OpenId, openId),
        });
    }

    public void login_getUid()
    {
        string device = Text("udid"), openId = Text("openId"), guest = Text("guestUid");
        bool isGuest = openId.Length == 0;
        Check(device.Length > 0);
        var store = server.Store;
        long uid = isGuest ? store.FindAccount(Device, device) : store.FindAccount(OpenId, openId);
        bool newDevice = isGuest && uid == 0;
        if (uid == 0 && guest.Length > 0)
        {
            uid = store.FindAccount(Device, guest);   // the guest becomes the account's player, and the device is free for another guest
            store.SetAccount(Device, guest, 0);
        }
        bool isNew = (store.FindPlayer(uid) is { } known ? p = known : null) == null;
        if (isNew) p = NewPlayer(store.NextUid());
        p.isGuest = isGuest;
        store.SetAccount(isGuest ? Device : OpenId, isGuest ? device : openId, p.uid);
        NewSession = store.OpenSession(p);
        Tell("platUserInfo", new JsonMap
        {
            ["uid"] = p.uid, ["platformUid"] = device, ["platform"] = isGuest ? "local" : "channel", ["unionId"] = "", ["newUser"] = isNew,
            ["secretKey"] = p.secret, ["newDevice"] = newDevice, ["isWhite"] = server.Options.Developers,
        });
    }

    /// <summary>Connects the current guest with a channel account.</summary>
    public void login_bind()
    {
        login_checkLocal();
        string openId = (string)((JsonMap)m_Info["checkLocalInfo"]!)["openId"]!;
        m_Info.Clear();
        Check(server.Store.FindAccount(OpenId, openId) == 0, Codes.AccountUsed);
        server.Store.SetAccount(OpenId, openId, p.uid);
        if (server.Store.FindAccount(Device, Text("guestUid")) == p.uid) server.Store.SetAccount(Device, Text("guestUid"), 0);
        p.isGuest = false;
    }

    public void login()
    {
        RollSeason();
        RollDay();
        PayForgottenDuel();
        PayForgottenBrawl();
        TakeEquipment();
        p.user.changeNameCd = Math.Min(p.user.changeNameCd, Now + NameCoolDown);   // the clock may have been ahead when the name was changed
        TellEverything();
        p.user.lastLoginTime = Now;
    }

    /// <summary>Sends all data that the lobby shows, for a client that has lost it.</summary>
    public void scene_init()
    {
        RollSeason();
        RollDay();
        TellEverything();
    }

    void TellEverything()
    {
        (p.user.droneList, p.user.propSidList) = (Drones(p.user.equipSetId), Skills(p.user.equipSetId));
        Tell("userInfo", JsonMapper.ToTree(p.user)!);   // lastLoginTime is still that of the previous login
        TellAssets();
        Tell("equipSetInfo", EquipSets());
        Tell("fightOverInfo", p.fights);
        TellRunningFight();
        Tell("prestigeInfo", p.prestige);
        TellTasks();
        Tell("guideInfo", new ServerGuideInfo { guides = p.guides });
        Tell("avatarInfo", new ServerAvatarInfo { avatarList = Avatars() });
        Tell("timeWithZone", Now / 1000);
    }

    void TellAssets()
    {
        Tell("resourceInfo", new JsonMap { ["resource"] = p.resources });
        Tell("clothListInfo", new ServerClothListInfo { clothList = p.clothes });
        CompleteOutfits();   // for players who had the pieces before this rule
        Tell("weaponListInfo", new ServerWeaponListInfo { weapons = p.weapons });
        Tell("propListInfo", new ServerPropListInfo { props = p.props });
        Tell("equipSlotListInfo", new ServerEquipSlotListInfo { slots = p.slots });
        TellBoxes();
        Tell("droneListInfo", DroneList());
    }
}
