namespace Server;

/// <summary>The player's name, portrait, level, guides, boxes and clothes.</summary>
sealed partial class GameApi
{
    /// <summary>A name can be changed once a day.</summary>
    const long NameCoolDown = Day;

    public void user_heart() => Tell("timeWithZone", Now / 1000);

    public void user_getAsset() => TellAssets();

    public void user_getGuide() => Tell("guideInfo", new ServerGuideInfo { guides = p.guides });

    public void user_saveGuide()
    {
        p.guides[Int("guideId")] = 1;
        Tell("guideInfo", new ServerGuideInfo { guides = p.guides });
    }

    public void user_levelup()
    {
        var next = TblUserLevel.FromUserLevel(Tables, p.user.userLevel + 1) ?? throw new Refusal(Codes.NotAllowed);
        Take(Experience, next.UserExp);
        m_Info.Remove("costInfo");   // otherwise analytics would count the experience as spent
        p.user.userLevel++;
        TellUser(("userLevel", p.user.userLevel));
        CountBest(TaskAction.PlayerLevel, p.user.userLevel);
        ReplaceUselessTasks();
    }

    public void user_changeName()
    {
        string name = CheckedName(Text("nickname"));
        Check(Now >= p.user.changeNameCd, Codes.NameTooSoon);
        if (Tables.Single<TblCommon>().GetNameEditCost(p.user.changeNameCnt) is { } cost) Take(cost.Item, cost.Amount);
        p.user.nickname = name;
        p.user.changeNameCnt++;
        p.user.changeNameCd = Now + NameCoolDown;
        TellUser(("nickname", p.user.nickname), ("changeNameCd", p.user.changeNameCd), ("changeNameCnt", p.user.changeNameCnt));
    }

    /// <summary>For lists that show the name as it is, without decoding it.</summary>
    string PlainName => PlainNameOf(p);

    static string PlainNameOf(Player one) => Uri.UnescapeDataString(one.user.nickname ?? "");

    /// <summary>Returns the name as it's stored and sent. Refuses a name that isn't allowed.</summary>
    string CheckedName(string sent)
    {
        string name = Uri.UnescapeDataString(sent.Replace('+', ' ')).Trim();
        var common = Tables.Single<TblCommon>();
        Check(name.Length >= common.minNameLength && name.Length <= common.maxNameLength, Codes.NameLength);
        Check(name.All(c => char.IsLetterOrDigit(c) || c is ' ' or '_' or '-' or '.'), Codes.NameContent);
        return Uri.EscapeDataString(name);
    }

    /// <summary>The player has the name of his channel account until he chooses one here.</summary>
    public void user_syncPlatUserInfo()
    {
        string name = CheckedName((request.Params.GetValueOrDefault("userPlatInfo") as JsonMap)?.GetValueOrDefault("nickname") as string ?? "");
        if (p.user.changeNameCnt == 0) p.user.nickname = name;
        TellUser(("nickname", p.user.nickname));
    }

    /// <summary>The client's own address. Nothing here needs it, so it isn't kept.</summary>
    public void user_syncIp() => Check(System.Net.IPAddress.TryParse(Text("ip"), out _));

    public void user_avatarList() => Tell("avatarInfo", new ServerAvatarInfo { avatarList = Avatars() });

    public void user_selectAvatar()
    {
        int avatar = Int("avatar");
        Check(Avatars().Contains(avatar));
        p.user.avatar = avatar;
        TellUser(("avatar", avatar));
    }

    public void cloth_choose()
    {
        List<int> parts = Ints("clothpart"), looks = Ints("weaponClothpart");
        int set = Int("clothset");
        Check(parts.Concat(looks).All(p.clothes.ContainsKey) && (set <= 0 || p.clothes.ContainsKey(set)));
        (p.user.clothset, p.user.clothpart) = (set, parts);
        foreach (int look in looks)
            if (Tables.All<TblWeaponData>().FirstOrDefault(gun => gun.clothSubType == Conf<TblClothPart>(look).subTypeId) is { } gun)
                p.weapons[Id(gun.serverId)].skin = look;
    }

    public void cloth_read()
    {
        foreach (int part in Ints("clothpart"))
            if (p.clothes.TryGetValue(part, out var cloth)) cloth.state = ServerClothInfo.State.Read;
    }

    /// <summary>
    /// Opens boxes. The coins for clothes that the player had already are one gain together, because the page shows them beside the clothes.
    /// </summary>
    public void item_use()
    {
        int id = Int("itemId"), count = Int("useCnt");
        Check(ItemClass.Of(id) == ItemClass.TREATURE && count is > 0 and <= 100);
        Take(id, count);
        Tell("gainInfo", new ServerGainInfo());   // empty, because the client adds what the boxes gave
        var gains = new List<ServerGainInfo>();
        int forClothes = 0;
        foreach (var (item, amount) in Enumerable.Range(0, count).SelectMany(_ => Open(Conf<TblRewardBox>(id))))
        {
            var gain = new ServerGainInfo();
            Give(item, amount, gain.resourceList);
            if (ItemClass.Of(item) != ItemClass.RES && gain.resourceList.Remove(Coins, out int coins)) forClothes += coins;
            gains.Add(gain);
        }
        if (forClothes > 0) gains.Add(new() { resourceList = { [Coins] = forClothes } });
        Tell("boxGainInfo", new ServerBoxGainInfo { boxGainList = gains });
        Count(TaskAction.Boxes, count);
    }

    IEnumerable<KeyValuePair<int, int>> Open(TblRewardBox box)
    {
        int coins = Random.Next(box.coinRange[0], box.coinRange[1] + 1);
        if (coins > 0) yield return KeyValuePair.Create(Coins, coins);
        foreach (var entry in box.content.Where(c => ItemClass.Of(c.Key) != ItemClass.DRONE || IsDroneUnlocked(c.Key))
            .OrderBy(_ => Random.Next()).Take(box.showType))
            yield return entry;
    }

    bool IsDroneUnlocked(int levelId) => p.prestige.levelSet!.Keys.SelectMany(step => Conf<TblPrestigeLevel>(step).unlocksDrones)
        .Contains(Conf<TblDroneProp>(levelId).propId);

    /// <summary>Gives developers any items that they ask for.</summary>
    public void gm_resource()
    {
        Check(server.Options.Developers && request.Params.GetValueOrDefault("resource") is JsonMap);
        foreach (var (item, count) in (JsonMap)request.Params["resource"]!)
            Give(Id(item), Convert.ToInt32(count, System.Globalization.CultureInfo.InvariantCulture), Gains);
    }
}
