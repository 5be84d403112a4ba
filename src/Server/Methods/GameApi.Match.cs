using Protobuf;

namespace Server;

/// <summary>Duels between people. They run on the fight server. Here opponents are found and results are taken.</summary>
sealed partial class GameApi
{
    /// <summary>The `opponent` of a duel against a person. Other duels have a machine opponent's id there.</summary>
    const int Person = -1;

    const string FightHost = "127.0.0.1";

    public void fight_doMatch() => TellMatch(server.Matches.Find(p.uid, Fighter));

    /// <summary>If an opponent has been found meanwhile, it's too late, and the duel begins.</summary>
    public void fight_doMatchCancel()
    {
        if (server.Matches.Cancel(p.uid) is { } outcome) TellMatch(outcome);
        else if (p.duel is { isOver: false, opponent: Person } duel && server.Matches.Running(duel.playId) is { IsOver: false } match)
            TellMatch(ServerFightMatchInfo.Status.Success, match);
        else TellMatch(ServerFightMatchInfo.Status.Cancel, null);
    }

    void TellMatch((ServerFightMatchInfo.Status Status, Match? Match) outcome)
    {
        if (outcome.Match != null) PayForgottenDuel();
        if (outcome.Match is { } match) p.duel = new() { playId = match.PlayId, opponent = Person, startedAt = Now };
        TellMatch(outcome.Status, outcome.Match);
    }

    public void fight_checkFightStatus() => TellRunningFight();

    /// <summary>Tells the fight server's address.</summary>
    public void fight_preFight()
    {
        Check(server.Matches.Port > 0);
        Tell("fightServerInfo", new JsonMap { ["serverHost"] = FightHost, ["serverPort"] = server.Matches.Port });
    }

    /// <summary>Tells whether a duel of the player still runs, so that a restarted game can go on with it.</summary>
    void TellRunningFight()
    {
        bool runs = p.duel is { isOver: false };
        Match? match = null;
        if (runs && p.duel!.opponent == Person)
        {
            match = server.Matches.Running(p.duel.playId);
            runs = match is { IsOver: false } && Now - p.duel.startedAt < Tables.Single<TblCommon>().pvpTime * 1000L;
        }
        else if (runs) runs = Tables.Get<TblAiPlayerData>(p.duel!.opponent) != null;   // an update may have removed the opponent
        Tell("fightInfo", new JsonMap
        {
            ["fightStatus"] = runs ? 1 : 0, ["enemyType"] = runs && match == null ? 1 : 0,
            ["fightStartTime"] = runs ? p.duel!.startedAt / 1000 : 0,
        });
        if (!runs) return;
        if (match != null) TellMatch(ServerFightMatchInfo.Status.Success, match);
        else TellMachineMatch(Conf<TblAiPlayerData>(p.duel!.opponent));
    }

    void TellMatch(ServerFightMatchInfo.Status status, Match? found)
    {
        var info = new ServerFightMatchInfo { matchStatus = status };
        if (found is { } match)
        {
            var enemy = match.OpponentOf(p.uid);
            (info.host, info.port) = (FightHost, server.Matches.Port);
            (info.playId, info.matchId) = (match.PlayId, match.Room.Id);
            info.targetUid = enemy.Uid.ToString(System.Globalization.CultureInfo.InvariantCulture);
            (info.enemyNickname, info.enemyAvatar, info.enemyStars, info.enemyStrengthScore) =
                (enemy.Info.PlayerName, enemy.Info.PlayerAvatar, enemy.Info.PlayerStars, enemy.Power);
        }
        Tell("fightMatchInfo", info);
    }

    /// <summary>How many skill slots the player's level has opened.</summary>
    int OpenSkills => Math.Min(SkillSlots, OpenSlots(Tables.Single<TblCommon>().skillUnlockOrder));

    /// <summary>Others see no stars until the player's level has opened the season.</summary>
    int OpenStars => p.user.userLevel >= Tables.Single<TblCommon>().prestigeUnlockLevel ? p.prestige.stars : 0;

    /// <summary>The player with all that he brings into a fight. Both players' games get this same description.</summary>
    FightPlayer Fighter() => Fighter(p.user.weaponId);

    FightPlayer Fighter(int weaponId)
    {
        var gun = p.weapons[weaponId];
        int set = p.user.equipSetId;
        int health = Health;
        var status = new PlayerStatusInfo
        {
            WeaponId = gun.weaponId, WeaponLevel = gun.weaponLevel, RoleId = p.user.playerSid, Hp = health, HpMax = health,
            ShootAccuracyFactor = 100, UnlockPropSlotCnt = OpenSkills, UnlockPropCnt = OpenSkills,
        };
        status.Clothparts.AddRange((p.user.clothpart ?? []).Append(gun.skin));
        foreach (var slot in p.slots.Values) status.EquipSlots.Add(slot.equipSlotId, slot.equipSlotLevel);
        foreach (var (at, skill) in Skills(set).Index())
            if (skill != null) status.PropIds.Add(at, new PropInfo { PropId = skill.propId, Level = skill.propLevel, Count = 1 });
        foreach (var (at, drone) in Drones(set).Index())
            if (drone != null && Tables.Get<TblDroneProp>(drone.droneLevelId) is { } conf) status.Drones.Add(at, new PropInfo
            {
                PropId = conf.propId, Level = conf.level, Count = 1,
            });
        return new FightPlayer(p.uid, MD5.GetMD5(p.secret),
            new PlayerInfo { PlayerUid = p.uid, PlayerName = p.user.nickname, PlayerAvatar = p.user.avatar,
            PlayerStars = OpenStars }, status, p.fights.power);
    }

    int Health => Conf<TblPlayerData>(p.user.playerSid).health
        + p.slots.Values.Sum(s => TblEquipLevel.FromEquipSid(Tables, Text(s.equipSlotId), s.equipSlotLevel)?.health ?? 0);

    static string Text(int id) => id.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// Returns false while the fight server hasn't decided. A duel is a draw if the server was restarted before anybody asked for the result.
    /// </summary>
    bool TakeResult(Duel duel)
    {
        var match = server.Matches.Running(duel.playId);
        if (match is { IsOver: false }) return false;
        bool isStoodUp = match?.Room.StoodUp?.Contains(p.uid) == true;
        // A duel that never began is kept only if a player who has waited for it asks. After a restart, the one who asks later gets nothing.
        if (match?.Winner is { } decided && (isStoodUp || decided != Match.NeverBegan)) server.Store.KeepWinner(match.PlayId, decided, Now);
        long? winner = match?.Winner ?? server.Store.FindWinner(duel.playId);
        duel.isOver = true;
        duel.neverBegan = winner == Match.NeverBegan;
        duel.result = winner == null || isStoodUp ? BattleResultType.Draw : duel.neverBegan ? BattleResultType.None
            : winner == p.uid ? BattleResultType.Win : BattleResultType.Lose;
        return true;
    }
}
