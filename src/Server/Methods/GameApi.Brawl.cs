namespace Server;

/// <summary>The brawl as the client asks for it. Every answer has the whole record of the player's brawl; time moves it on.</summary>
sealed partial class GameApi
{
    public void brawl_getInfo() => TellBrawl();

    public void brawl_doJoin()
    {
        Check(p.user.userLevel >= Tables.Single<TblBrawl>().brawlOpenLevel, Codes.LevelTooLow);
        if (p.brawl is null or { info.playerStatus: ServerBrawlPlayerStatus.None or ServerBrawlPlayerStatus.Ended }) OpenBrawl();
        TellBrawl();
    }

    /// <summary>The client takes a refusal as "you are out", and a normal answer as "too late, you are in".</summary>
    public void brawl_doJoinCancel()
    {
        TellBrawl();
        if (p.brawl is { info.playerStatus: not ServerBrawlPlayerStatus.Joining }) return;
        p.brawl = null;
        m_Code = Codes.NotInRoom;
    }

    public void brawl_doMatch()
    {
        var brawl = In(ServerBrawlPlayerStatus.Matching, ServerBrawlPlayerStatus.Fighting);
        if (brawl.opponent == 0 && Now - brawl.info.statusStart < Tables.Single<TblBrawl>().brawlAiMatchDelay)
        {
            Tell("fightMatchInfo", new ServerFightMatchInfo { matchStatus = ServerFightMatchInfo.Status.Matching });
            TellBrawl();
            return;
        }
        if (brawl.opponent == 0) FindOpponent(brawl);
        var rival = brawl.rivals.Find(r => r.uid == brawl.opponent)!;
        var model = Conf<TblAiPlayerData>(rival.model);
        Tell("fightMatchInfo", new ServerFightMatchInfo
        {
            matchStatus = ServerFightMatchInfo.Status.Success, playId = $"{brawl.info.brawlId}_{Text(brawl.info.round)}", matchId = brawl.info.round + 1, targetUid = Text(rival.uid),
            enemyNickname = model.nickName, enemyAvatar = model.avatar, enemyStars = model.prestigeStar, enemyStrengthScore = model.power, enemyScore = model.score,
            targetBrawlRound = brawl.info.round,
        });
        TellBrawl();
    }

    public void brawl_startFightWithAI()
    {
        var brawl = In(ServerBrawlPlayerStatus.Fighting);
        Tell("fightAIInfo", DescribeRival(brawl, brawl.rivals.Find(r => r.uid == brawl.opponent)!));
        TellBrawl();
    }

    public void brawl_endFightWithAI()
    {
        var brawl = In(ServerBrawlPlayerStatus.Fighting);
        int result = Int("result"), hp = Int("hp");
        Check(result is >= 0 and <= 2 && (result != (int)BattleResultType.Win || Now - brawl.info.statusStart >= ShortestDuel));
        brawl.info.hp = Math.Clamp(hp, 1, brawl.info.hp);
        EndRound(brawl, result == (int)BattleResultType.Win);
        TellBrawl();
    }

    // What the player may choose from; the record of the brawl has it too while he may.
    public void brawl_selectGunList() => TellOffer(ServerBrawlPlayerStatus.SelectGun);
    public void brawl_selectBuffList() => TellOffer(ServerBrawlPlayerStatus.SelectBuff);
    public void brawl_selectPropList() => TellOffer(ServerBrawlPlayerStatus.SelectProp);

    void TellOffer(ServerBrawlPlayerStatus choice)
    {
        In(choice);
        TellBrawl();
    }

    /// <summary>Brawls here have no choice of props, so this is never its time.</summary>
    public void brawl_selectProp() => TellOffer(ServerBrawlPlayerStatus.SelectProp);

    public void brawl_selectGun()
    {
        TakeGun(In(ServerBrawlPlayerStatus.SelectGun), Int("index"));
        TellBrawl();
    }

    public void brawl_selectBuff()
    {
        TakeBuff(In(ServerBrawlPlayerStatus.SelectBuff), Int("index"));
        TellBrawl();
    }

    public void brawl_broadcast()
    {
        Tell("brawlBroadcastInfo", new ServerBrawlBroadcastInfo { fightReportList = [.. (p.brawl?.reports ?? []).Where(report => report.time <= Now / 1000)] });
        TellBrawl();
    }

    /// <summary>Those who are out, the last one first: once all are there, that is the champion.</summary>
    public void brawl_pvprank()
    {
        var brawl = In(ServerBrawlPlayerStatus.Ended);
        var all = brawl.rivals.ConvertAll(r => new ServerBrawlRank { uid = r.uid, name = Conf<TblAiPlayerData>(r.model).nickName, weaponId = r.weaponId, winCnt = r.wins, gameOverTime = r.outAt });
        all.Add(new() { uid = p.uid, name = p.user.nickname ?? "", weaponId = brawl.info.gunId, winCnt = brawl.wins, gameOverTime = brawl.outAt });
        Tell("brawlRankInfo", new ServerFightRankInfo { brawlRankList = [.. all.Where(entry => entry.gameOverTime <= Now).OrderByDescending(entry => entry.gameOverTime)] });
        TellBrawl();
    }

    /// <summary>Pays once; asked again it tells the same again.</summary>
    public void brawl_afterFight()
    {
        var brawl = In(ServerBrawlPlayerStatus.Ended);
        if (brawl.isPaid) Tell("gainInfo", new ServerGainInfo { resourceList = brawl.gains });
        else
        {
            brawl.isPaid = true;
            PayBrawl(brawl);
            brawl.gains = new(Gains);
        }
        TellBrawl();
    }

    /// <summary>For analytics.</summary>
    public void brawl_getDcInfo()
    {
        var models = (p.brawl?.rivals ?? []).ConvertAll(r => Conf<TblAiPlayerData>(r.model));
        if (models.Count > 0)
            Tell("brawlDcInfo", new BrawlDCInfo
            {
                brawlId = p.brawl!.info.brawlId, aiCnt = models.Count, playerCnt = 1,
                roomPower = [models.Min(m => m.power), models.Max(m => m.power)], roomScore = [models.Min(m => m.score), models.Max(m => m.score)],
            });
        TellBrawl();
    }

    /// <summary>The player's brawl, if it is where the request belongs. The client follows the status that it is told, so each has its own requests.</summary>
    BrawlRoom In(params ReadOnlySpan<ServerBrawlPlayerStatus> statuses)
    {
        if (p.brawl is not { } brawl) throw new Refusal(Codes.NotInRoom);
        MoveOn(brawl);
        Check(statuses.Contains(brawl.info.playerStatus), Codes.WrongStatus);
        return brawl;
    }

    void TellBrawl()
    {
        if (p.brawl is not { } brawl)
        {
            Tell("brawlInfo", new ServerBrawlInfo { memberMax = Tables.Single<TblBrawl>().brawlMatchNum });
            return;
        }
        MoveOn(brawl);
        Tell("brawlInfo", brawl.info);
        if (brawl is { info.playerStatus: ServerBrawlPlayerStatus.SelectGun, guns: { } guns }) Tell("selectGunInfo", guns);
        if (brawl is { info.playerStatus: ServerBrawlPlayerStatus.SelectBuff, buffs: { } buffs }) Tell("selectBuffInfo", buffs);
    }
}
