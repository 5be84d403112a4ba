namespace Server;

/// <summary>Duels against machine opponents, and the pay for duels.</summary>
sealed partial class GameApi
{
    /// <summary>A player's first duels are against machine opponents. Later the game looks for another player first.</summary>
    const int NoobDuels = 5;

    /// <summary>Milliseconds. A victory before that is refused.</summary>
    const long ShortestDuel = 1500;

    const int RememberedOpponents = 2;

    /// <summary>
    /// How a duel changes the score. A player who wins six of ten duels keeps it. After five victories in a row further ones count double.
    /// </summary>
    const int ScoreOfVictory = 30, ScoreOfDefeat = -45, WinsForTwice = 5;

    /// <summary>The step from one machine opponent's score to the next. A player's score can be at most 15 steps above the best opponent's.</summary>
    const int ScoreStep = 60, StepsBeyond = 15;

    const int WoodenCrate = 4300001, SteelCase = 4300002;

    /// <summary>The pay for a draw, a victory and a defeat, in the order of <see cref="BattleResultType"/>.</summary>
    static readonly (int Experience, int Coins, int Manuals, int Plans)[] s_pay = [(20, 50, 6, 8), (30, 80, 10, 12), (15, 40, 5, 6)];

    public void fight_startFightWithAI()
    {
        // A player who begins another duel has left the one before.
        if (p.duel is { isOver: false, opponent: Person } left) server.Matches.Running(left.playId)?.Room.Abandon(p.uid);
        PayForgottenDuel();
        var opponent = ChooseOpponent();
        p.duel = new() { playId = FormattableString.Invariant($"{Now}_{p.uid}"), opponent = Id(opponent.serverId), startedAt = Now };
        Tell("fightAIInfo", Describe(opponent, Luck(p.duel)));
        TellMachineMatch(opponent);
    }

    /// <summary>Describes the opponent of the running duel again, with the same skills and drones.</summary>
    public void fight_getFightAIInfo()
    {
        Check(p.duel is { isOver: false, opponent: not Person });
        Tell("fightAIInfo", Describe(Conf<TblAiPlayerData>(p.duel!.opponent), Luck(p.duel)));
    }

    /// <summary>Gives the same random numbers whenever it's called for the same duel.</summary>
    static Random Luck(Duel duel) => new(duel.startedAt.GetHashCode());

    void TellMachineMatch(TblAiPlayerData opponent)
    {
        Tell("fightMatchInfo", new ServerFightMatchInfo
        {
            matchStatus = ServerFightMatchInfo.Status.Success, playId = p.duel!.playId, matchId = p.fights.pvpCnt + 1, targetUid = "-1",
            enemyNickname = opponent.nickName, enemyAvatar = opponent.avatar, enemyStars = StarsOf(opponent, Now / SeasonPeriod),
            enemyStrengthScore = opponent.power, enemyScore = opponent.score,
        });
    }

    public void fight_endFightWithAI()
    {
        int result = Int("result");
        Check(p.duel is { isOver: false, opponent: not Person } && result is >= 0 and <= 2
            && (result != (int)BattleResultType.Win || Now - p.duel.startedAt is < 0 or >= ShortestDuel));   // the clock may have been set back
        p.duel!.isOver = true;
        p.duel.result = (BattleResultType)result;
    }

    /// <summary>Pays only once for each duel. If the game asks again, it gets the same answer.</summary>
    public void fight_afterFight()
    {
        var duel = p.duel ?? throw new Refusal(Codes.NotAllowed);
        if (!duel.isOver && duel.opponent == Person && !TakeResult(duel))
        {
            // The fight server hasn't heard from both games yet who has won, so the game asks again.
            p.fights.fightOverStatus = 0;
            Tell("fightOverInfo", p.fights);
            return;
        }
        Check(duel.isOver);
        if (!duel.isPaid) Pay(duel);
        else Tell("gainInfo", new ServerGainInfo { resourceList = duel.gains });
        if (!duel.isReported && request.Params.ContainsKey("damage"))   // not known if a duel against a person ended while the player was away
        {
            duel.isReported = true;
            CountDeeds(duel.result);
        }
        p.fights.fightOverStatus = 1;
        Tell("fightOverInfo", p.fights);
        Tell("prestigeInfo", p.prestige);
    }

    /// <summary>Sends the last duel's reward again.</summary>
    public void fight_showReward()
    {
        Check(p.duel is { isPaid: true });
        Tell("gainInfo", new ServerGainInfo { resourceList = p.duel!.gains });
    }

    /// <summary>Pays for a finished duel if the game hasn't asked for the pay, because it was closed or had no connection.</summary>
    void PayForgottenDuel()
    {
        if (p.duel is { isOver: false, opponent: Person } left) TakeResult(left);
        if (p.duel is not { isOver: true, isPaid: false } duel) return;
        Pay(duel);
        m_Info.Remove("gainInfo");   // the pay is in the resources, but no page shows it any more
        Tell("fightOverInfo", p.fights);
        Tell("prestigeInfo", p.prestige);
    }

    void Pay(Duel duel)
    {
        duel.isPaid = true;
        if (duel.result == BattleResultType.None) (p.fights.lastChangeStars, p.tasks.winsInRow) = (0, 0);
        else
        {
            Settle(duel);
            CountDuel(duel);
        }
        duel.gains = new(Gains);
    }

    void Settle(Duel duel)
    {
        Report(duel);
        var fights = p.fights;
        bool won = duel.result == BattleResultType.Win, lost = duel.result == BattleResultType.Lose;
        var pay = s_pay[(int)duel.result];
        Give(Experience, pay.Experience, Gains);
        Give(Coins, pay.Coins, Gains);
        Give(ManualsFor(p.user.weaponId), pay.Manuals, Gains);
        var slots = Tables.All<TblEquipSlot>();
        Give(Id(slots[fights.pvpCnt % slots.Count].expType), pay.Plans, Gains);

        fights.pvpCnt++;
        if (won)
        {
            fights.pvpWinCnt++;
            if (fights.pvpWinCnt % 20 == 0) Give(SteelCase, 1, Gains);
            else if (fights.pvpWinCnt % 4 == 0) Give(WoodenCrate, 1, Gains);
        }
        if (!duel.neverBegan) fights.mutiLostCnt = lost ? fights.mutiLostCnt + 1 : 0;
        int change = won ? ScoreOfVictory * (p.tasks.winsInRow < WinsForTwice ? 1 : 2) : lost ? ScoreOfDefeat : 0;
        fights.score = Math.Clamp(fights.score + change, 0,
            Tables.All<TblAiPlayerData>().Max(o => o.score) + ScoreStep * StepsBeyond);
        fights.lastResult = duel.result;
        fights.lastMatchTime = Now;
        fights.lastTarget = -1;
        fights.pvpIdentity = fights.pvpCnt < NoobDuels ? ServerFightOverInfo.Identity.Noob : ServerFightOverInfo.Identity.Junior;
        fights.lastChangeStars = ChangeStars(won, lost);
        RefreshPower();
    }

    /// <summary>The manuals for the gun in hand. If that gun has its highest level, the manuals for the gun with the lowest level.</summary>
    int ManualsFor(int gun)
    {
        bool isComplete = TblWeaponLevel.FromWeaponSid(Tables, gun, p.weapons[gun].weaponLevel + 1) == null;
        return Id(Conf<TblWeaponData>(isComplete ? p.weapons.Values.MinBy(other => other.weaponLevel)!.weaponId : gun).expType);
    }

    /// <summary>
    /// The player's strength on the scale of the machine opponents: the average of those whose gun has the level of his best one, and 2 more for each
    /// level of equipment above 1.
    /// </summary>
    void RefreshPower()
    {
        int gun = p.weapons.Values.Max(w => w.weaponLevel);
        int power = (int)Tables.All<TblAiPlayerData>().Where(o => o.weaponLv == gun).Average(o => o.power) + 2 * p.slots.Values.Sum(s => s.equipSlotLevel - 1);
        p.fights.lastChangePower = power - p.fights.power;
        p.fights.power = power;
    }

    /// <summary>
    /// Chooses an opponent about as strong as the player, or weaker after defeats in a row. The opponents of the last two duels are left out.
    /// </summary>
    TblAiPlayerData ChooseOpponent()
    {
        const int candidates = RememberedOpponents + 3;
        var all = Tables.All<TblAiPlayerData>();
        int from = Math.Clamp(PlaceAmongOpponents - p.fights.mutiLostCnt - 3, 0, all.Count - candidates);
        var choice = all.Skip(from).Take(candidates).Where(o => !p.lastOpponents.Contains(Id(o.serverId))).ToArray();
        var chosen = choice[Random.Next(choice.Length)];
        p.lastOpponents = [.. p.lastOpponents.TakeLast(RememberedOpponents - 1), Id(chosen.serverId)];
        return chosen;
    }

    /// <summary>The player's place among the machine opponents by score; 0 is the weakest one's.</summary>
    int PlaceAmongOpponents => Tables.All<TblAiPlayerData>().Count(o => o.score <= p.fights.score) - 1;

    /// <summary>By how many steps the player's score is above the best opponent's. With each step all opponents get better.</summary>
    int Training => Math.Max(0, p.fights.score - Tables.All<TblAiPlayerData>().Max(o => o.score)) / ScoreStep;

    /// <param name="luck">Chooses the opponent's skills and drones.</param>
    ServerFightAiInfo Describe(TblAiPlayerData opponent, Random luck)
    {
        // The opponent has what a player with as many stars as he has at a season's beginning has unlocked.
        var steps = Tables.All<TblPrestigeLevel>().Where(s => s.starsMin <= opponent.prestigeStar).ToArray();
        bool usesSkills = opponent.prestigeStar > 0; // a newcomer's first opponents have only their guns
        var skills = steps.SelectMany(s => s.unlocksSkills).Where(id => id > 0 && usesSkills).OrderBy(_ => luck.Next()).Take(SkillSlots);
        var drones = steps.SelectMany(s => s.unlocksDrones).Where(id => id > 0 && usesSkills).OrderBy(_ => luck.Next()).Take(DroneSlots);
        string LevelOf(int prop, int level) => LevelId.Of(Conf<TblPropertyData>(prop).lvStartId, level);
        int stars = StarsOf(opponent, Now / SeasonPeriod), gearLevel = Math.Max(1, opponent.weaponLv / 2), health = opponent.health * (100 + 4 * Training) / 100;
        return new()
        {
            roleId = opponent.modelId, nickName = Uri.EscapeDataString(opponent.nickName), avatar = opponent.avatar, power = opponent.power,
            score = opponent.score,
            weaponId = opponent.weaponId, weaponLv = opponent.weaponLv, health = health, curHealth = health,
            shootAccuracyFactor = 100 + 5 * Training,
            propSidLists = [.. skills.Select(id => Id(LevelOf(id, gearLevel)))],
            droneSidList = [.. drones.Select(id => Id(LevelOf(id, gearLevel)))], unlockPropCnt = SkillSlots,
            equipSidList = [], // the opponent's health and defence include all equipment
            buffs = [], clothPartSids = [],
            aiPlayerModelId = Id(opponent.serverId), prestigeStar = stars, prestigeLevelId = Id(Step(stars).serverId),
        };
    }
}
