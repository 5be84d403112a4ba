namespace Server;

/// <summary>A player's choice of guns and buffs in a brawl, and the rewards at its end.</summary>
sealed partial class GameApi
{
    /// <summary>The pay by place, the champion's first. The manuals are those of a duel with the gun that the player had at the end.</summary>
    static readonly (int LastPlace, int Experience, int Coins, int Manuals, int Box)[] s_brawlPay =
        [(1, 120, 320, 30, SteelCase), (2, 80, 200, 20, WoodenCrate), (4, 50, 120, 12, 0), (int.MaxValue, 20, 50, 6, 0)];

    /// <summary>The gun in hand is always among the offered ones.</summary>
    void OfferGuns(BrawlSeat brawl)
    {
        var others = p.weapons.Keys.Where(gun => gun != p.user.weaponId).OrderBy(_ => Random.Next());
        var guns = others.Take(Tables.Single<TblBrawl>().brawlGunShowNum - 1).Append(p.user.weaponId).OrderBy(_ => Random.Next()).ToList();
        brawl.guns = new() { gunList = guns, defaultIndex = guns.IndexOf(p.user.weaponId) };
        Begin(brawl.info, ServerBrawlPlayerStatus.SelectGun, ChoiceTime);
    }

    void TakeGun(BrawlSeat brawl, BrawlRoom room, int index)
    {
        var guns = brawl.guns!;
        brawl.info.gunLevel = 1;
        TakeInHand(brawl.info, room, guns.gunList![index >= 0 && index < guns.gunList.Count ? index : guns.defaultIndex]);
        Begin(brawl.info, ServerBrawlPlayerStatus.Matching, MatchTime);
    }

    void TakeInHand(ServerBrawlInfo info, BrawlRoom room, int gun)
    {
        var (owned, member) = (p.weapons[gun], room.Member(p.uid));
        (member.weaponId, member.skin, info.gunId) = (gun, owned.skin, gun);
        info.gunLevel = Math.Max(info.gunLevel, owned.weaponLevel);
    }

    /// <summary>Buffs that help with this gun, and those that change it for another one of the player's guns.</summary>
    IEnumerable<TblBrawlChooseItem> Buffs(int gun, List<int> taken) =>
        Tables.All<TblBrawlChooseItem>().Where(item => !taken.Contains(Id(item.serverId)) && (BrawlBuffType)item.maintype switch
    {
        BrawlBuffType.kSingGunAddDamage => item.subtype == gun,
        BrawlBuffType.kChangeGun => item.content != gun && p.weapons.ContainsKey(item.content),
        _ => true,
    });

    /// <summary>
    /// Buffs of one kind differ only in strength, so an offer has one of them. Damage for all guns and for the gun in hand are one kind.
    /// </summary>
    static (int, int) KindOf(TblBrawlChooseItem item) =>
        item.maintype == (int)BrawlBuffType.kSingGunAddDamage ? ((int)BrawlBuffType.kAllGunAddDamage, 0) : (item.maintype, item.subtype);

    /// <summary>
    /// Each offer without a rare buff makes a rare one more likely next time. Faster movement is only offered while the player can meet people,
    /// because it doesn't help against machines.
    /// </summary>
    void OfferBuffs(BrawlSeat brawl, BrawlRoom room)
    {
        var conf = Tables.Single<TblBrawl>();
        bool meetsPeople = room.Left.Count(m => !m.IsMachine) > 1;
        var all = Buffs(brawl.info.gunId, brawl.info.buffList!).Where(item => meetsPeople || item.maintype != (int)BrawlBuffType.kMoveSpeed)
            .OrderBy(_ => Random.Next()).ToList();
        bool isRare = Random.NextSingle() < conf.brawlBuffLuckA1 + conf.brawlBuffLuckD * brawl.commonOffers;
        brawl.commonOffers = isRare ? 0 : brawl.commonOffers + 1;
        var offer = all.Where(item => item.rarity == BrawlBufferRarityType.kNormal).DistinctBy(KindOf).Take(conf.brawlBuffShowNum).ToList();
        if (isRare && all.Find(item => item.rarity != BrawlBufferRarityType.kNormal) is { } rare)
        {
            int like = offer.FindIndex(item => KindOf(item) == KindOf(rare));
            offer[like >= 0 ? like : Random.Next(offer.Count)] = rare;
        }
        brawl.buffs = new() { buffList = offer.ConvertAll(item => Id(item.serverId)) };
        brawl.info.buffList!.Add(brawl.buffs.buffList[brawl.buffs.defaultIndex]);
        Begin(brawl.info, ServerBrawlPlayerStatus.SelectBuff, ChoiceTime);
    }

    void TakeBuff(BrawlSeat brawl, BrawlRoom room, int index)
    {
        var (info, offer) = (brawl.info, brawl.buffs!);
        int id = offer.buffList![index >= 0 && index < offer.buffList.Count ? index : offer.defaultIndex];
        info.buffList![^1] = id;
        var item = Conf<TblBrawlChooseItem>(id);
        if (item.maintype == (int)BrawlBuffType.kChangeGun) TakeInHand(info, room, item.content);
        if (item.maintype == (int)BrawlBuffType.kAddHp)
        {
            int more = (int)(Health * Conf<TblFightBuff>(item.content).effectList[^1]);
            (info.hp, info.hpMax) = (info.hp + more, info.hpMax + more);
        }
        Begin(info, ServerBrawlPlayerStatus.Matching, MatchTime);
    }

    void PayBrawl(BrawlSeat brawl, BrawlRoom room)
    {
        brawl.isPaid = true;
        // Two players who are out at the same moment share the worse place.
        int place = room.members.Count(m => m.outAt == 0 || m.outAt >= room.Member(p.uid).outAt);
        var pay = s_brawlPay.First(row => place <= row.LastPlace);
        Give(Experience, pay.Experience, Gains);
        Give(Coins, pay.Coins, Gains);
        Give(ManualsFor(brawl.info.gunId), pay.Manuals, Gains);
        if (pay.Box > 0) Give(pay.Box, 1, Gains);
        brawl.gains = new(Gains);
        if (place == 1) Count(TaskAction.BrawlWins, 1);
    }
}
