namespace Server;

/// <summary>A player's way through a brawl: he chooses a gun, then fights, heals and chooses a buff in each round.</summary>
sealed partial class GameApi
{
    // How long a status lasts, in milliseconds. The game loads in `LoadTime` and shows the last shot in `ResultTime`. `FightSlack` is added to a
    // fight's length for the search, loading and the versus page.
    const int LoadTime = 3_200, ChoiceTime = 13_000, ResultTime = 4_000, HealTime = 1_300, SkillTime = 2_000, FightSlack = 60_000, MatchTime = 600_000;

    /// <summary>
    /// Milliseconds after which a person who hasn't come to a fight has lost it. The requests before it take less, even if a slow line loses one.
    /// </summary>
    const int ForfeitTime = 15_000;

    /// <summary>Milliseconds before a brawl begins. People who join later get into the next one.</summary>
    const int LastCall = 1500;

    /// <summary>How many machine players of a brawl the player can also meet in duels.</summary>
    const int Acquaintances = 2;

    int LongestFight => Tables.Single<TblCommon>().pvpTime * 1000 + FightSlack;

    void JoinBrawl()
    {
        // Without a fight server people can't meet, so each has a brawl of his own.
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
    /// Gives the free places to machine players about as strong as the player. Some are opponents from duels. The others are guests, who fight like
    /// such opponents but have other names and portraits. No portrait appears twice, and those of the last brawl are avoided.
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

    /// <summary>The portraits of those whom the player can still meet.</summary>
    List<int> OthersIn(BrawlRoom room) => [.. room.Left.Where(m => m.uid != p.uid).Select(m => m.avatar)];

    /// <summary>
    /// Goes on to the next status when the time of the current one is over. The player then gets the default of what he hasn't chosen, and loses a
    /// fight against a machine player that he hasn't ended.
    /// </summary>
    void MoveOn(BrawlSeat seat, BrawlRoom room)
    {
        var info = seat.info;
        if (info.statusStart > Now) TurnBack(info, room);
        if (info.playerStatus == ServerBrawlPlayerStatus.Joining)
        {
            FillUp(room);   // somebody may have left
            info.memberCnt = Math.Clamp((int)(info.memberMax * (Now - info.createTime) / Math.Max(1, info.startTime - info.createTime)),
                Math.Max(info.memberCnt, room.People), info.memberMax);
            info.memberAvatars = OthersIn(room);
        }
        else if (info.playerStatus == ServerBrawlPlayerStatus.Fighting) SettleFight(seat, room);
        // The player stayed away too long, or nobody else is left.
        else if (info.playerStatus != ServerBrawlPlayerStatus.Ended && room.Member(p.uid).outAt != 0) EndBrawl(info);
        if (Now < info.statusEnd) return;
        switch (info.playerStatus)
        {
            case ServerBrawlPlayerStatus.Joining:
                info.memberMax = info.memberCnt = room.size;
                info.memberAvatars = OthersIn(room);
                info.roomStatus = ServerBrawlRoomStatus.Fighting;
                p.fights.brawlCnt++;
                Tell("fightOverInfo", p.fights);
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

    /// <summary>Called when the clock was set back while the game was closed. Otherwise the brawl would stand still until it has caught up.</summary>
    void TurnBack(ServerBrawlInfo info, BrawlRoom room)
    {
        long ahead = info.statusStart - Now;
        (info.statusStart, info.statusEnd) = (Now, info.statusEnd - ahead);
        if (room.startTime > Now) room.TurnBack(ahead);   // unless another player's request has done it
    }

    void Begin(ServerBrawlInfo info, ServerBrawlPlayerStatus status, int milliseconds)
    {
        info.playerStatus = status;
        (info.statusStart, info.statusEnd) = (Now, Now + milliseconds);
    }

    /// <summary>Begins the round when all people who are left have asked for it. People who don't ask in time are out.</summary>
    void FindOpponent(BrawlSeat seat, BrawlRoom room)
    {
        server.Brawls.Wait(BrawlFighter(seat.info));
        if (room.FightOf(p.uid) == null)
        {
            if (Now - seat.info.statusStart < Tables.Single<TblBrawl>().brawlAiMatchDelay) return;
            if (!DropLate(room)) return;
            if (room.Member(p.uid).outAt != 0)
            {
                EndBrawl(seat.info);   // nobody else is left, so the player is the champion
                return;
            }
            BeginRound(room);
        }
        if (room.FightOf(p.uid) is not { } fight) return;
        if (seat.info.round < room.rounds - 1)
        {
            seat.info.round = room.rounds - 1;   // there was no opponent in the last round. The game first shows the number of this one, then asks again
            return;
        }
        server.Brawls.Leave(p.uid);
        long rival = fight.OpponentOf(p.uid);
        seat.info.targetUid = room.Member(rival).IsMachine ? -1 : rival;
        Begin(seat.info, ServerBrawlPlayerStatus.Fighting, LongestFight);
    }

    /// <summary>
    /// Ends fights that nobody has ended, and takes out the people who haven't come to the next round in time. Otherwise others would wait for ever for
    /// that round, or for the ranking. Their games ask every second or two. If the first question comes much later, the computer has slept, and
    /// everybody gets new time to come. Returns whether the next round can begin.
    /// </summary>
    bool DropLate(BrawlRoom room)
    {
        const int muchLater = 5000;
        foreach (var fight in room.pairs.Where(pair => !pair.isOver).ToList()) Settle(room, fight, isLate: Now > room.roundStart + LongestFight);
        if (room.pairs.Exists(pair => !pair.isOver)) return false;
        foreach (var missing in room.Left.Where(m => !m.IsMachine && server.Brawls.Find(m.uid) == null).ToList())
        {
            if (Now - room.readyBy > muchLater) room.WaitFor(Now);
            if (Now < room.readyBy) return false;
            if (missing.outAt == 0) room.Leave(missing, Random, Now);
        }
        return true;
    }

    /// <summary>The uid of the machine player in a pair; 0 when both are people.</summary>
    static long MachineIn(BrawlRoom room, BrawlPair pair) =>
        room.Member(pair.first).IsMachine ? pair.first : room.Member(pair.second).IsMachine ? pair.second : 0;

    void BeginRound(BrawlRoom room)
    {
        room.BeginRound(Random, Now);
        foreach (var pair in room.pairs.Where(pair => MachineIn(room, pair) == 0))
            pair.playId = server.Matches.Open(server.Brawls.Find(pair.first)!, server.Brawls.Find(pair.second)!, ForfeitTime).PlayId;
    }

    /// <summary>The player with the gun, health and buffs that he has in the brawl.</summary>
    FightPlayer BrawlFighter(ServerBrawlInfo info)
    {
        var fighter = Fighter(info.gunId);
        fighter.Status.WeaponLevel = info.gunLevel;
        (fighter.Status.Hp, fighter.Status.HpMax, fighter.Status.UnlockPropCnt) = (info.hp, info.hpMax, info.unlockPropCnt);
        fighter.Status.Buffs.AddRange(info.buffList);
        return fighter;
    }

    /// <summary>Ends the player's round if his fight is over.</summary>
    void SettleFight(BrawlSeat seat, BrawlRoom room)
    {
        if (room.FightOf(p.uid) is { } fight) Settle(room, fight, isLate: Now >= seat.info.statusEnd);
        if (room.FightOf(p.uid) == null) EndRound(seat, room);
    }

    /// <summary>The fight server decides a fight between two people. Any fight ends when its time is over.</summary>
    void Settle(BrawlRoom room, BrawlPair fight, bool isLate)
    {
        var match = fight.playId == "" ? null : server.Matches.Running(fight.playId);
        if (isLate || fight.playId != "" && match is not { IsOver: false })
            room.Decide(fight, fight.playId == "" ? MachineIn(room, fight) : match?.Winner ?? 0, Random, Now);
    }

    /// <summary>One skill in the first round, and one more for each victory.</summary>
    int BrawlSkills(int wins) => Math.Min(OpenSkills, 1 + wins);

    /// <summary>Whether the last victory has opened a slot that has a skill.</summary>
    bool HasNewSkill(ServerBrawlInfo info, BrawlRoom room) =>
        info.unlockPropCnt > BrawlSkills(room.Member(p.uid).wins - 1) && Skills(p.user.equipSetId).ElementAtOrDefault(info.unlockPropCnt - 1) != null;

    /// <summary>The machine player has fought as many rounds as the player, so he has lost health and got buffs.</summary>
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
        // More health and another gun do nothing in a fight: the server gives them to a person when he chooses them.
        var useful = Buffs(rival.weaponId, []).Where(item => (BrawlBuffType)item.maintype is not (BrawlBuffType.kAddHp or BrawlBuffType.kChangeGun));
        rivalInfo.buffs = [.. useful.OrderBy(_ => Random.Next()).Take(seat.info.round).Select(item => Id(item.serverId))];
        return rivalInfo;
    }

    void EndRound(BrawlSeat seat, BrawlRoom room)
    {
        seat.info.unlockPropCnt = BrawlSkills(room.Member(p.uid).wins);
        if (room.Member(p.uid).outAt != 0)
        {
            EndBrawl(seat.info);
            return;
        }
        seat.info.round++;
        Begin(seat.info, ServerBrawlPlayerStatus.FightResult, ResultTime);
    }

    /// <summary>Counts the last round here, because a player who doesn't come to a round is out in it without a fight.</summary>
    void EndBrawl(ServerBrawlInfo info)
    {
        info.round++;
        Begin(info, ServerBrawlPlayerStatus.Ended, 0);
        info.roomStatus = ServerBrawlRoomStatus.Ended;
    }
}
