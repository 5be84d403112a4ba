namespace Server;

/// <summary>How a brawl goes on for one player: join, choose a gun, then fight, heal and choose a buff, until one is left.</summary>
sealed partial class GameApi
{
    // Milliseconds that a status lasts. The game loads in the first one and shows the last shot in that of the result; a fight has its search, its
    // loading and its versus page.
    const int LoadTime = 3_200, ChoiceTime = 13_000, ResultTime = 4_000, HealTime = 1_300, SkillTime = 2_000, FightSlack = 60_000, MatchTime = 600_000;

    /// <summary>Who is found for a round has long been in its fight by then, even if he was shown the round's number first.</summary>
    const int ForfeitTime = 8_000;

    /// <summary>Who comes later than this before a brawl begins waits for the next one.</summary>
    const int LastCall = 1500;

    /// <summary>Machine players of a brawl whom one also meets in duels.</summary>
    const int Acquaintances = 2;

    int LongestFight => Tables.Single<TblCommon>().pvpTime * 1000 + FightSlack;

    void JoinBrawl()
    {
        // Without a fight server everybody has a brawl of his own.
        if (server.Matches.Port < 0 || server.Store.FindBrawl(server.Brawls.FillingRoom) is not { } room
            || room.startTime - Now < LastCall || room.People >= room.size)
            room = OpenBrawl();
        room.Join(new()
        {
            uid = p.uid, name = PlainName, avatar = p.user.avatar, weaponId = p.user.weaponId, skin = p.weapons[p.user.weaponId].skin,
        });
        FillUp(room);
        int health = Health;
        p.brawl = new()
        {
            info = new()
            {
                playerStatus = ServerBrawlPlayerStatus.Joining, roomStatus = ServerBrawlRoomStatus.Creating, brawlId = room.id, targetUid = -1,
                memberCnt = Random.Next(Tables.Single<TblBrawl>().brawlStartAiNum[0], Tables.Single<TblBrawl>().brawlStartAiNum[1]),
                memberMax = room.size, memberAvatars = OthersIn(room),
                createTime = Now, startTime = room.startTime, statusStart = Now, statusEnd = room.startTime,
                gunId = p.user.weaponId, gunLevel = p.weapons[p.user.weaponId].weaponLevel, buffList = [], propList = [], hp = health, hpMax = health,
                unlockPropCnt = BrawlSkills(0),
            },
        };
    }

    BrawlRoom OpenBrawl()
    {
        var conf = Tables.Single<TblBrawl>();
        float hurry = p.fights.brawlCnt < conf.brawlBabyNum ? conf.brawlStartBabyK : conf.brawlStartIdleK;
        var room = new BrawlRoom
        {
            id = FormattableString.Invariant($"{Now}_{p.uid}"), size = conf.brawlMatchNum,
            startTime = Now + (long)(Random.Next(conf.brawlStartBaseTime[0], conf.brawlStartBaseTime[1]) * hurry),
        };
        room.WaitFor(room.startTime + LoadTime);
        server.Store.AddBrawl(room);
        server.Brawls.FillingRoom = room.id;
        return room;
    }

    /// <summary>
    /// Machine players about as strong as the player take the free places: some whom he knows from duels, and guests, who fight like others of them.
    /// No face is there twice, and those of his last brawl stay away while there are others.
    /// </summary>
    void FillUp(BrawlRoom room)
    {
        if (room.members.Count >= room.size) return;
        int near = PlaceAmongOpponents - 1;
        var models = Tables.All<TblAiPlayerData>().Index().OrderBy(o => Math.Abs(o.Index - near)).Select(o => o.Item)
            .Where(model => !room.members.Exists(m => m.model == Id(model.serverId)))
            .Take(room.size - room.members.Count).OrderBy(_ => Random.Next()).ToList();
        var last = p.brawl?.info is { } info ? (info.memberAvatars ?? []).Concat(info.outAvatars ?? []).ToHashSet() : [];
        var guests = new Queue<TblBrawlGuest>(Tables.All<TblBrawlGuest>().Where(guest => !room.members.Exists(m => m.avatar == guest.avatar))
            .OrderBy(guest => last.Contains(guest.avatar)).ThenBy(_ => Random.Next()));
        long uid = room.members.Where(m => m.IsMachine).Select(m => m.uid).DefaultIfEmpty().Max();
        foreach (var model in models)
        {
            var guest = room.members.Count(m => m.IsMachine) < Acquaintances || !guests.TryDequeue(out var next) ? null : next;
            room.members.Add(new()
            {
                uid = ++uid, model = Id(model.serverId), name = guest?.nickName ?? model.nickName, avatar = guest?.avatar ?? model.avatar,
                weaponId = model.weaponId, skin = FirstLook(model.weaponId, model.weaponLv),
            });
        }
        room.size = room.members.Count;
    }

    /// <summary>Whom he can still meet.</summary>
    List<int> OthersIn(BrawlRoom room) => [.. room.Left.Where(m => m.uid != p.uid).Select(m => m.avatar)];

    /// <summary>A status that has run out ends as if nothing had been chosen; a fight that nobody ended is lost.</summary>
    void MoveOn(BrawlSeat seat, BrawlRoom room)
    {
        var info = seat.info;
        if (info.playerStatus == ServerBrawlPlayerStatus.Joining)
        {
            info.memberCnt = Math.Clamp((int)(info.memberMax * (Now - info.createTime) / Math.Max(1, info.startTime - info.createTime)),
                Math.Max(info.memberCnt, room.People), info.memberMax);
            info.memberAvatars = OthersIn(room);
        }
        else if (info.playerStatus == ServerBrawlPlayerStatus.Fighting) SettleFight(seat, room);
        else if (info.playerStatus != ServerBrawlPlayerStatus.Ended && room.Member(p.uid).outAt != 0) EndBrawl(info);   // he stayed away too long
        if (Now < info.statusEnd) return;
        switch (info.playerStatus)
        {
            case ServerBrawlPlayerStatus.Joining:
                FillUp(room);
                info.memberMax = info.memberCnt = room.size;
                info.memberAvatars = OthersIn(room);
                info.roomStatus = ServerBrawlRoomStatus.Fighting;
                p.fights.brawlCnt++;
                Count(TaskAction.Brawls, 1);
                Begin(info, ServerBrawlPlayerStatus.JoinSuccess, LoadTime);
                break;
            case ServerBrawlPlayerStatus.JoinSuccess: OfferGuns(seat); break;
            case ServerBrawlPlayerStatus.SelectGun: TakeGun(seat, room, seat.guns!.defaultIndex); break;
            case ServerBrawlPlayerStatus.FightResult:
                int rest = (info.hp < info.hpMax ? HealTime : 0) + (HasNewSkill(info, room) ? SkillTime : 0);
                info.hp = Math.Min(info.hpMax,
                    info.hp + (int)MathF.Round(Tables.Single<TblBrawl>().brawlHPRecoverPCT * info.hpMax, MidpointRounding.AwayFromZero));
                if (rest > 0) Begin(info, ServerBrawlPlayerStatus.AddWinHp, rest);
                else OfferBuffs(seat, room);
                break;
            case ServerBrawlPlayerStatus.AddWinHp: OfferBuffs(seat, room); break;
            case ServerBrawlPlayerStatus.SelectBuff: TakeBuff(seat, room, seat.buffs!.defaultIndex); break;
        }
    }

    void Begin(ServerBrawlInfo info, ServerBrawlPlayerStatus status, int milliseconds)
    {
        info.playerStatus = status;
        (info.statusStart, info.statusEnd) = (Now, Now + milliseconds);
    }

    /// <summary>The round begins when the last one who is left has asked for it.</summary>
    void FindOpponent(BrawlSeat seat, BrawlRoom room)
    {
        server.Brawls.Wait(BrawlFighter(seat.info));
        if (room.FightOf(p.uid) == null)
        {
            if (Now - seat.info.statusStart < Tables.Single<TblBrawl>().brawlAiMatchDelay) return;
            foreach (var late in room.pairs.Where(pair => !pair.isOver && Now > room.roundStart + LongestFight).ToList())
                room.Decide(late, MachineIn(room, late), Random, Now);
            if (room.pairs.Exists(pair => !pair.isOver)) return;
            foreach (var missing in room.Left.Where(m => !m.IsMachine && server.Brawls.Find(m.uid) == null).ToList())
            {
                if (Now < room.readyBy) return;
                room.Leave(missing, Now);
            }
            if (room.Member(p.uid).outAt != 0)
            {
                EndBrawl(seat.info);   // the last one
                return;
            }
            BeginRound(room);
        }
        if (room.FightOf(p.uid) is not { } fight) return;
        server.Brawls.Leave(p.uid);
        long rival = fight.OpponentOf(p.uid);
        seat.info.targetUid = room.Member(rival).IsMachine ? -1 : rival;
        Begin(seat.info, ServerBrawlPlayerStatus.Fighting, LongestFight);
    }

    /// <summary>The machine player of a fight that nobody has ended; 0 when both are people.</summary>
    static long MachineIn(BrawlRoom room, BrawlPair pair) =>
        room.Member(pair.first).IsMachine ? pair.first : room.Member(pair.second).IsMachine ? pair.second : 0;

    void BeginRound(BrawlRoom room)
    {
        room.BeginRound(Random, Now);
        foreach (var pair in room.pairs.Where(pair => MachineIn(room, pair) == 0))
            pair.playId = server.Matches.Open(server.Brawls.Find(pair.first)!, server.Brawls.Find(pair.second)!, ForfeitTime).PlayId;
    }

    /// <summary>With the gun, the health and the buffs that he has gathered.</summary>
    FightPlayer BrawlFighter(ServerBrawlInfo info)
    {
        var fighter = Fighter(info.gunId);
        fighter.Status.WeaponLevel = info.gunLevel;
        (fighter.Status.Hp, fighter.Status.HpMax, fighter.Status.UnlockPropCnt) = (info.hp, info.hpMax, info.unlockPropCnt);
        fighter.Status.Buffs.AddRange(info.buffList);
        return fighter;
    }

    /// <summary>A fight between two people is decided by the fight server; any fight by its time.</summary>
    void SettleFight(BrawlSeat seat, BrawlRoom room)
    {
        if (room.FightOf(p.uid) is { } fight)
        {
            bool isLate = Now >= seat.info.statusEnd;
            if (fight.playId == "" && isLate) room.Decide(fight, fight.OpponentOf(p.uid), Random, Now);
            else if (fight.playId != "" && (isLate || server.Matches.Running(fight.playId) is not { IsOver: false }))
                room.Decide(fight, server.Matches.Running(fight.playId)?.Winner ?? 0, Random, Now);
            else return;
        }
        EndRound(seat, room);
    }

    /// <summary>One skill in the first round, and one more for each that was won.</summary>
    int BrawlSkills(int wins) => Math.Min(OpenSkills, 1 + wins);

    /// <summary>The round that he has won last has opened a slot, and there is something in it.</summary>
    bool HasNewSkill(ServerBrawlInfo info, BrawlRoom room) =>
        info.unlockPropCnt > BrawlSkills(room.Member(p.uid).wins - 1) && Skills(p.user.equipSetId).ElementAtOrDefault(info.unlockPropCnt - 1) != null;

    /// <summary>He has fought as many rounds as the player, with what that has cost and given him.</summary>
    ServerFightAiInfo DescribeRival(BrawlSeat seat, BrawlMember rival)
    {
        var conf = Tables.Single<TblBrawl>();
        var rivalInfo = Describe(Conf<TblAiPlayerData>(rival.model), Random);
        (rivalInfo.nickName, rivalInfo.avatar) = (Uri.EscapeDataString(rival.name), rival.avatar);
        rivalInfo.unlockPropCnt = seat.info.unlockPropCnt;
        rivalInfo.propSidLists = [.. (rivalInfo.propSidLists ?? []).Take(rivalInfo.unlockPropCnt)];
        if (seat.info.round == 0) return rivalInfo;
        float share = conf.brawlAiDuelHP[0] + Random.NextSingle() * (conf.brawlAiDuelHP[1] - conf.brawlAiDuelHP[0]) + conf.brawlHPRecoverPCT;
        rivalInfo.curHealth = (int)(rivalInfo.health * Math.Min(1, share));
        rivalInfo.buffs = [.. Buffs(rival.weaponId, []).Where(item => item.maintype != (int)BrawlBuffType.kAddHp)
            .OrderBy(_ => Random.Next()).Take(seat.info.round).Select(item => Id(item.serverId))];
        return rivalInfo;
    }

    void EndRound(BrawlSeat seat, BrawlRoom room)
    {
        seat.info.round++;
        seat.info.unlockPropCnt = BrawlSkills(room.Member(p.uid).wins);
        if (room.Member(p.uid).outAt == 0) Begin(seat.info, ServerBrawlPlayerStatus.FightResult, ResultTime);
        else EndBrawl(seat.info);
    }

    void EndBrawl(ServerBrawlInfo info)
    {
        Begin(info, ServerBrawlPlayerStatus.Ended, 0);
        info.roomStatus = ServerBrawlRoomStatus.Ended;
    }
}
