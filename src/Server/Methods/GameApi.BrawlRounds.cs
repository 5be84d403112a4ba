namespace Server;

/// <summary>How a brawl goes on: join, choose a gun, then fight, heal and choose a buff, until one is left.</summary>
sealed partial class GameApi
{
    // Milliseconds that a status lasts; the game loads in the first one, and a fight has its search, its loading and its versus page.
    const int LoadTime = 10_000, ChoiceTime = 12_000, ResultTime = 5_000, HealTime = 4_000, FightSlack = 60_000, MatchTime = 600_000;

    const string KnockOut = "fight_Broadcast1";

    void OpenBrawl()
    {
        var conf = Tables.Single<TblBrawl>();
        float hurry = p.fights.brawlCnt < conf.brawlBabyNum ? conf.brawlStartBabyK : conf.brawlStartIdleK;
        long start = Now + (long)(Random.Next(conf.brawlStartBaseTime[0], conf.brawlStartBaseTime[1]) * hurry);
        int health = Health, near = Tables.All<TblAiPlayerData>().Count(o => o.prestigeStar <= p.prestige.stars);
        var models = Tables.All<TblAiPlayerData>().OrderBy(o => Math.Abs(Tables.All<TblAiPlayerData>().ToList().IndexOf(o) - near)).Take(conf.brawlMatchNum - 1).OrderBy(_ => Random.Next()).ToList();
        p.brawl = new()
        {
            rivals = [.. models.Select((model, i) => new BrawlRival { uid = i + 1, model = Id(model.serverId), weaponId = model.weaponId })],
            info = new()
            {
                playerStatus = ServerBrawlPlayerStatus.Joining, roomStatus = ServerBrawlRoomStatus.Creating, brawlId = FormattableString.Invariant($"{Now}_{p.uid}"),
                memberCnt = Random.Next(conf.brawlStartAiNum[0], conf.brawlStartAiNum[1]), memberMax = models.Count + 1, createTime = Now, startTime = start, statusStart = Now, statusEnd = start,
                gunId = p.user.weaponId, buffList = [], propList = [], hp = health, hpMax = health,
                unlockPropCnt = Math.Min(SkillSlots, Tables.Single<TblCommon>().skillUnlockOrder.Count(slot => slot.Value <= p.user.userLevel)),
            },
        };
    }

    /// <summary>A status that has run out ends as if nothing had been chosen; a fight that nobody ended is lost.</summary>
    void MoveOn(BrawlRoom brawl)
    {
        var info = brawl.info;
        if (info.playerStatus == ServerBrawlPlayerStatus.Joining)
            info.memberCnt = Math.Clamp((int)(info.memberMax * (Now - info.createTime) / (info.startTime - info.createTime)), info.memberCnt, info.memberMax);
        if (Now < info.statusEnd) return;
        switch (info.playerStatus)
        {
            case ServerBrawlPlayerStatus.Joining:
                info.roomStatus = ServerBrawlRoomStatus.Fighting;
                p.fights.brawlCnt++;
                Count(TaskAction.Brawls, 1);
                Begin(info, ServerBrawlPlayerStatus.JoinSuccess, LoadTime);
                break;
            case ServerBrawlPlayerStatus.JoinSuccess: OfferGuns(brawl); break;
            case ServerBrawlPlayerStatus.SelectGun: TakeGun(brawl, brawl.guns!.defaultIndex); break;
            case ServerBrawlPlayerStatus.Fighting: EndRound(brawl, won: false); break;
            case ServerBrawlPlayerStatus.FightResult:
                info.hp = Math.Min(info.hpMax, info.hp + (int)MathF.Round(Tables.Single<TblBrawl>().brawlHPRecoverPCT * info.hpMax, MidpointRounding.AwayFromZero));
                Begin(info, ServerBrawlPlayerStatus.AddWinHp, HealTime);
                break;
            case ServerBrawlPlayerStatus.AddWinHp: OfferBuffs(brawl); break;
            case ServerBrawlPlayerStatus.SelectBuff: TakeBuff(brawl, brawl.buffs!.defaultIndex); break;
        }
    }

    void Begin(ServerBrawlInfo info, ServerBrawlPlayerStatus status, int milliseconds)
    {
        info.playerStatus = status;
        (info.statusStart, info.statusEnd) = (Now, Now + milliseconds);
    }

    void FindOpponent(BrawlRoom brawl)
    {
        var left = brawl.rivals.Where(r => r.outAt == 0).ToList();
        brawl.opponent = left[Random.Next(left.Count)].uid;
        Begin(brawl.info, ServerBrawlPlayerStatus.Fighting, Tables.Single<TblCommon>().pvpTime * 1000 + FightSlack);
    }

    /// <summary>He has fought as many rounds as the player, with what that has cost and given him.</summary>
    ServerFightAiInfo DescribeRival(BrawlRoom brawl, BrawlRival rival)
    {
        var conf = Tables.Single<TblBrawl>();
        var rivalInfo = Describe(Conf<TblAiPlayerData>(rival.model), Random);
        if (brawl.info.round == 0) return rivalInfo;
        float share = conf.brawlAiDuelHP[0] + Random.NextSingle() * (conf.brawlAiDuelHP[1] - conf.brawlAiDuelHP[0]) + conf.brawlHPRecoverPCT;
        rivalInfo.curHealth = (int)(rivalInfo.health * Math.Min(1, share));
        rivalInfo.buffs = [.. Buffs(rival.weaponId, []).Where(item => item.maintype != (int)BrawlBuffType.kAddHp).OrderBy(_ => Random.Next()).Take(brawl.info.round).Select(item => Id(item.serverId))];
        return rivalInfo;
    }

    void EndRound(BrawlRoom brawl, bool won)
    {
        var opponent = brawl.rivals.Find(r => r.uid == brawl.opponent)!;
        EndOtherFights(brawl, opponent, brawl.info.statusStart, Now);
        brawl.opponent = 0;
        brawl.info.round++;
        if (!won)
        {
            opponent.wins++;
            brawl.outAt = Now;
            Report(brawl, opponent.uid, p.uid, opponent.weaponId, Now);
            PlayToTheEnd(brawl);
            EndBrawl(brawl);
            return;
        }
        brawl.wins++;
        opponent.outAt = Now;
        Report(brawl, p.uid, opponent.uid, brawl.info.gunId, Now);
        if (brawl.rivals.Exists(r => r.outAt == 0)) Begin(brawl.info, ServerBrawlPlayerStatus.FightResult, ResultTime);
        else
        {
            brawl.outAt = Now + 1;   // the champion is the last one
            EndBrawl(brawl);
        }
    }

    void EndBrawl(BrawlRoom brawl)
    {
        Begin(brawl.info, ServerBrawlPlayerStatus.Ended, 0);
        brawl.info.roomStatus = ServerBrawlRoomStatus.Ended;
    }

    /// <summary>The others pair up; each pair has a loser some time within the round.</summary>
    void EndOtherFights(BrawlRoom brawl, BrawlRival? without, long from, long to)
    {
        var left = brawl.rivals.Where(r => r.outAt == 0 && r != without).OrderBy(_ => Random.Next()).ToList();
        var ends = Enumerable.Range(0, left.Count / 2).Select(_ => Random.NextInt64(from, Math.Max(from + 1, to))).Order().ToList();
        for (int i = 0; i < ends.Count; i++)
        {
            var (winner, loser) = (left[2 * i], left[2 * i + 1]);
            winner.wins++;
            loser.outAt = ends[i];
            Report(brawl, winner.uid, loser.uid, winner.weaponId, ends[i]);
        }
    }

    /// <summary>Without the player, quickly: he waits for the ranking.</summary>
    void PlayToTheEnd(BrawlRoom brawl)
    {
        int round = Tables.Single<TblBrawl>().brawlAiDuelTime[0] / 4;
        long time = Now;
        while (brawl.rivals.Count(r => r.outAt == 0) > 1)
        {
            EndOtherFights(brawl, null, time + round / 2, time + round);
            time += round;
        }
        brawl.rivals.Find(r => r.outAt == 0)!.outAt = time + 1;
    }

    void Report(BrawlRoom brawl, long winner, long loser, int gun, long time)
    {
        string Name(long uid) => uid == p.uid ? p.user.nickname ?? "" : Conf<TblAiPlayerData>(brawl.rivals.Find(r => r.uid == uid)!.model).nickName;
        brawl.reports.Add(new()
        {
            fightReportId = brawl.reports.Count + 1, contentName = KnockOut, paramList = [Name(winner), Name(loser), Text(gun)], uids = [winner, loser], time = (int)(time / 1000),
        });
    }
}
