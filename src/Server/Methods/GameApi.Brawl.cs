namespace Server;

/// <summary>The client's requests in a brawl. Each answer has the whole record of the player's brawl, as it is now.</summary>
sealed partial class GameApi
{
    /// <summary>
    /// Also receives the player's health and deeds. The game sends them after a round against a person, because the fight server knows only who has
    /// won, and after any round that has ended here while the player was away.
    /// </summary>
    public void brawl_getInfo()
    {
        if (request.Params.ContainsKey("hp") && p.brawl is { info: { targetUid: not -1,
            playerStatus: ServerBrawlPlayerStatus.Fighting or ServerBrawlPlayerStatus.FightResult } info }) KeepHealth(info);
        CountRound();
        TellBrawl();
    }

    /// <summary>A round isn't a duel, so for tasks only the player's headshots, damage and skills count.</summary>
    void CountRound()
    {
        if (request.Params.ContainsKey("damage")) CountDeeds(BattleResultType.None);
    }

    void KeepHealth(ServerBrawlInfo info) => info.hp = Math.Clamp(Int("hp"), 1, info.hpMax);

    public void brawl_doJoin()
    {
        Check(p.user.userLevel >= Tables.Single<TblBrawl>().brawlOpenLevel, Codes.LevelTooLow);
        PayForgottenBrawl();
        // If the clock was set back, this brawl would never begin.
        if (p.brawl?.info.createTime > Now) (p.brawl, server.Brawls.FillingRoom) = (null, "");
        if (p.brawl is null or { info.playerStatus: ServerBrawlPlayerStatus.None or ServerBrawlPlayerStatus.Ended }) JoinBrawl();
        TellBrawl();
    }

    /// <summary>Leaves the room. The client expects a refusal if this has worked, and a normal answer if it's too late.</summary>
    public void brawl_doJoinCancel()
    {
        TellBrawl();
        if (p.brawl is { info.playerStatus: not ServerBrawlPlayerStatus.Joining }) return;
        if (p.brawl is { } seat && RoomOf(seat) is { } room) room.members.RemoveAll(m => m.uid == p.uid);
        p.brawl = null;
        m_Code = Codes.NotInRoom;
    }

    public void brawl_doMatch()
    {
        var (seat, room) = In(ServerBrawlPlayerStatus.Matching, ServerBrawlPlayerStatus.Fighting);
        if (seat.info.playerStatus == ServerBrawlPlayerStatus.Matching) FindOpponent(seat, room);
        var fight = room.FightOf(p.uid);
        if (fight != null && seat.info.playerStatus == ServerBrawlPlayerStatus.Fighting) TellOpponent(seat, room.Member(fight.OpponentOf(p.uid)), fight);
        else
        {
            bool waits = fight == null && seat.info.playerStatus == ServerBrawlPlayerStatus.Matching;
            Tell("fightMatchInfo", new ServerFightMatchInfo
            {
                matchStatus = waits ? ServerFightMatchInfo.Status.Matching : ServerFightMatchInfo.Status.None,
            });
        }
        TellBrawl();
    }

    void TellOpponent(BrawlSeat seat, BrawlMember rival, BrawlPair fight)
    {
        if (!rival.IsMachine)
        {
            TellMatch(ServerFightMatchInfo.Status.Success, server.Matches.Running(fight.playId));
            return;
        }
        var model = Conf<TblAiPlayerData>(rival.model);
        Tell("fightMatchInfo", new ServerFightMatchInfo
        {
            matchStatus = ServerFightMatchInfo.Status.Success, playId = $"{seat.info.brawlId}_{Text(seat.info.round)}",
            matchId = seat.info.round + 1, targetUid = rival.uid.ToString(System.Globalization.CultureInfo.InvariantCulture),
            enemyNickname = rival.name, enemyAvatar = rival.avatar, enemyStars = StarsOf(model, Now / SeasonPeriod), enemyStrengthScore = model.power,
            enemyScore = model.score,
            targetBrawlRound = rival.wins,
        });
    }

    public void brawl_startFightWithAI()
    {
        var (seat, room) = In(ServerBrawlPlayerStatus.Fighting);
        Tell("fightAIInfo", DescribeRival(seat, MachineRival(room).Rival));
        TellBrawl();
    }

    public void brawl_endFightWithAI()
    {
        var (seat, room) = In(ServerBrawlPlayerStatus.Fighting);
        var (fight, rival) = MachineRival(room);
        int result = Int("result");
        Check(result is >= 0 and <= 2 && (result != (int)BattleResultType.Win || Now - seat.info.statusStart is < 0 or >= ShortestDuel));
        KeepHealth(seat.info);
        room.Decide(fight, (BattleResultType)result switch { BattleResultType.Win => p.uid, BattleResultType.Lose => rival.uid, _ => 0 },
            Random, Now);
        EndRound(seat, room);
        CountRound();
        TellBrawl();
    }

    (BrawlPair Fight, BrawlMember Rival) MachineRival(BrawlRoom room)
    {
        var fight = room.FightOf(p.uid)!;
        var rival = room.Member(fight.OpponentOf(p.uid));
        Check(rival.IsMachine, Codes.TargetNotMachine);
        return (fight, rival);
    }

    // These methods tell what the player can choose from. While he can choose, all other answers about the brawl tell it too.
    public void brawl_selectGunList() => TellOffer(ServerBrawlPlayerStatus.SelectGun);
    public void brawl_selectBuffList() => TellOffer(ServerBrawlPlayerStatus.SelectBuff);
    public void brawl_selectPropList() => TellOffer(ServerBrawlPlayerStatus.SelectProp);

    void TellOffer(ServerBrawlPlayerStatus choice)
    {
        In(choice);
        TellBrawl();
    }

    /// <summary>Chooses nothing, because brawls have no choice of skills. Only tells the state of the brawl.</summary>
    public void brawl_selectProp() => TellBrawl();

    public void brawl_selectGun()
    {
        var (seat, room) = Choosing(ServerBrawlPlayerStatus.SelectGun);
        TakeGun(seat, room, Int("index"));
        TellBrawl();
    }

    public void brawl_selectBuff()
    {
        var (seat, room) = Choosing(ServerBrawlPlayerStatus.SelectBuff);
        TakeBuff(seat, room, Int("index"));
        TellBrawl();
    }

    public void brawl_broadcast()
    {
        var reports = p.brawl is { } seat && RoomOf(seat) is { } room ? room.reports : [];
        Tell("brawlBroadcastInfo", new ServerBrawlBroadcastInfo { fightReportList = [.. reports.Where(report => report.time <= Now / 1000)] });
        TellBrawl();
    }

    /// <summary>
    /// Lists the players who are out, the last one first, and separately those who still fight. When all are out, the first one is the champion.
    /// </summary>
    public void brawl_pvprank()
    {
        var (_, room) = In(ServerBrawlPlayerStatus.Ended);
        DropLate(room);
        // The player who asks is out in any case, even a champion, whose `outAt` is a moment after the last fight.
        var members = room.members.ToLookup(m => m.uid == p.uid || m.outAt != 0 && m.outAt <= Now);
        Tell("brawlRankInfo", new ServerFightRankInfo
        {
            brawlRankList = [.. members[true].OrderByDescending(m => m.outAt).Select(m => new ServerBrawlRank
            {
                uid = m.uid, name = m.name, avatar = m.avatar, weaponId = m.weaponId, skin = m.skin, winCnt = m.wins, gameOverTime = m.outAt,
            })],
            fightingList = [.. members[false].Select(m => new ServerBrawlRank { uid = m.uid, name = m.name, avatar = m.avatar })],
        });
        TellBrawl();
    }

    /// <summary>Pays only once. If the game asks again, it gets the same answer.</summary>
    public void brawl_afterFight()
    {
        var (seat, room) = In(ServerBrawlPlayerStatus.Ended);
        if (seat.isPaid) Tell("gainInfo", new ServerGainInfo { resourceList = seat.gains });
        else PayBrawl(seat, room);
        TellBrawl();
    }

    /// <summary>Pays for a brawl that ended while the game was closed.</summary>
    void PayForgottenBrawl()
    {
        if (p.brawl is not { isPaid: false } seat || RoomOf(seat) is not { } room) return;
        MoveOn(seat, room);
        if (seat.info.playerStatus != ServerBrawlPlayerStatus.Ended) return;
        PayBrawl(seat, room);
        m_Info.Remove("gainInfo");   // the game asks for the gains when it can show them
    }

    /// <summary>Sends how many people and machine players are in the room, for analytics.</summary>
    public void brawl_getDcInfo()
    {
        var members = p.brawl is { } seat && RoomOf(seat) is { } room ? room.members : [];
        var models = members.Where(m => m.IsMachine).Select(m => Conf<TblAiPlayerData>(m.model)).ToList();
        if (models.Count > 0)
            Tell("brawlDcInfo", new BrawlDCInfo
            {
                brawlId = p.brawl!.info.brawlId, aiCnt = models.Count, playerCnt = members.Count - models.Count,
                roomPower = [models.Min(m => m.power), models.Max(m => m.power)], roomScore = [models.Min(m => m.score), models.Max(m => m.score)],
            });
        TellBrawl();
    }

    BrawlRoom? RoomOf(BrawlSeat seat) => server.Store.FindBrawl(seat.info.brawlId);

    /// <summary>Returns the player's brawl, or refuses a request that doesn't fit his status.</summary>
    (BrawlSeat, BrawlRoom) In(params ReadOnlySpan<ServerBrawlPlayerStatus> statuses)
    {
        if (p.brawl is not { } seat || RoomOf(seat) is not { } room) throw new Refusal(Codes.NotInRoom);
        MoveOn(seat, room);
        Check(statuses.Contains(seat.info.playerStatus), Codes.WrongStatus);
        return (seat, room);
    }

    /// <summary>
    /// Also takes a choice that comes a moment late. On a slow line the player still sees a second on his clock when the time is over here.
    /// </summary>
    (BrawlSeat, BrawlRoom) Choosing(ServerBrawlPlayerStatus choice)
    {
        const int onItsWay = 1500;
        bool isLate = p.brawl is { } late && late.info.playerStatus == choice && Now - late.info.statusEnd is >= 0 and < onItsWay;
        return isLate && RoomOf(p.brawl!) is { } room ? (p.brawl!, room) : In(choice);
    }

    void TellBrawl()
    {
        if (p.brawl is not { } seat || RoomOf(seat) is not { } room)
        {
            p.brawl = null;
            Tell("brawlInfo", new ServerBrawlInfo { memberMax = Tables.Single<TblBrawl>().brawlMatchNum });
            return;
        }
        MoveOn(seat, room);
        if (seat.info.playerStatus == ServerBrawlPlayerStatus.Matching)
            (seat.info.memberAvatars, seat.info.outAvatars) = (OthersIn(room), [.. room.members.Except(room.Left).Select(m => m.avatar)]);
        Tell("brawlInfo", seat.info);
        if (seat is { info.playerStatus: ServerBrawlPlayerStatus.SelectGun, guns: { } guns }) Tell("selectGunInfo", guns);
        if (seat is { info.playerStatus: ServerBrawlPlayerStatus.SelectBuff, buffs: { } buffs }) Tell("selectBuffInfo", buffs);
    }
}
