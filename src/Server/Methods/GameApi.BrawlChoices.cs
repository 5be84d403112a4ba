namespace Server;

/// <summary>What a player picks in a brawl, and what he gets in the end.</summary>
sealed partial class GameApi
{
    /// <summary>By place, the champion first. A share of the manuals goes to the gun he ended with.</summary>
    static readonly (int LastPlace, int Experience, int Coins, int Manuals, int Box)[] s_brawlPay =
        [(1, 120, 320, 30, SteelCase), (2, 80, 200, 20, WoodenCrate), (4, 50, 120, 12, 0), (int.MaxValue, 20, 50, 6, 0)];

    void OfferGuns(BrawlSeat brawl)
    {
        var guns = p.weapons.Keys.OrderBy(_ => Random.Next()).Take(Tables.Single<TblBrawl>().brawlGunShowNum).ToList();
        brawl.guns = new() { gunList = guns, defaultIndex = Math.Max(0, guns.IndexOf(p.user.weaponId)) };
        Begin(brawl.info, ServerBrawlPlayerStatus.SelectGun, ChoiceTime);
    }

    void TakeGun(BrawlSeat brawl, BrawlRoom room, int index)
    {
        var guns = brawl.guns!;
        room.Member(p.uid).weaponId = brawl.info.gunId = guns.gunList![index >= 0 && index < guns.gunList.Count ? index : guns.defaultIndex];
        Begin(brawl.info, ServerBrawlPlayerStatus.Matching, MatchTime);
    }

    /// <summary>Those that help with this gun, and other guns that the player has.</summary>
    IEnumerable<TblBrawlChooseItem> Buffs(int gun, List<int> taken) =>
        Tables.All<TblBrawlChooseItem>().Where(item => !taken.Contains(Id(item.serverId)) && (BrawlBuffType)item.maintype switch
    {
        BrawlBuffType.kSingGunAddDamage => item.subtype == gun,
        BrawlBuffType.kChangeGun => item.content != gun && p.weapons.ContainsKey(item.content),
        _ => true,
    });

    /// <summary>Each round without a rare one makes the next more likely.</summary>
    void OfferBuffs(BrawlSeat brawl)
    {
        var conf = Tables.Single<TblBrawl>();
        var all = Buffs(brawl.info.gunId, brawl.info.buffList!).OrderBy(_ => Random.Next()).ToList();
        bool isRare = Random.NextSingle() < conf.brawlBuffLuckA1 + conf.brawlBuffLuckD * brawl.commonOffers;
        brawl.commonOffers = isRare ? 0 : brawl.commonOffers + 1;
        var offer = all.Where(item => item.rarity == 0).Take(conf.brawlBuffShowNum).ToList();
        if (isRare && all.Find(item => item.rarity > 0) is { } rare) offer[Random.Next(offer.Count)] = rare;
        brawl.buffs = new() { buffList = offer.ConvertAll(item => Id(item.serverId)) };
        Begin(brawl.info, ServerBrawlPlayerStatus.SelectBuff, ChoiceTime);
    }

    void TakeBuff(BrawlSeat brawl, BrawlRoom room, int index)
    {
        var (info, offer) = (brawl.info, brawl.buffs!);
        int id = offer.buffList![index >= 0 && index < offer.buffList.Count ? index : offer.defaultIndex];
        info.buffList!.Add(id);
        var item = Conf<TblBrawlChooseItem>(id);
        if (item.maintype == (int)BrawlBuffType.kChangeGun) room.Member(p.uid).weaponId = info.gunId = item.content;
        if (item.maintype == (int)BrawlBuffType.kAddHp)
        {
            int more = (int)(Health * Conf<TblFightBuff>(item.content).effectList[^1]);
            (info.hp, info.hpMax) = (info.hp + more, info.hpMax + more);
        }
        Begin(info, ServerBrawlPlayerStatus.Matching, MatchTime);
    }

    void PayBrawl(BrawlSeat brawl, BrawlRoom room)
    {
        int place = 1 + room.members.Count(m => m.outAt == 0 || m.outAt > room.Member(p.uid).outAt);
        var pay = s_brawlPay.First(row => place <= row.LastPlace);
        Give(Experience, pay.Experience, Gains);
        Give(Coins, pay.Coins, Gains);
        Give(Id(Conf<TblWeaponData>(brawl.info.gunId).expType), pay.Manuals, Gains);
        if (pay.Box > 0) Give(pay.Box, 1, Gains);
        if (place == 1) Count(TaskAction.BrawlWins, 1);
    }
}
