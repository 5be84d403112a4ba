namespace Server;

/// <summary>A duel that somebody has won, as news for other players.</summary>
sealed record FightReport(long At, string Winner, string Loser, params long[] Uids);

sealed partial class GameApi
{
    /// <summary>How many texts say who has beaten whom: fight_report_1 and so on.</summary>
    const int ReportTexts = 6;

    /// <summary>
    /// Milliseconds for which a duel is news. The lobby asks every 40 seconds (AskSteps in ChatScreen), but not while the player looks at a page.
    /// </summary>
    const long NewsAge = 120_000;

    const int FewReports = 2;

    /// <summary>
    /// Sends news of the latest duels. If there were few, adds invented ones between machine players. Also begins a new day or season, because this is
    /// the only request of a player who stays in the lobby.
    /// </summary>
    public void fight_broadcast()
    {
        RollDay();
        long until = p.prestige.dailyTaskUpdateTime;
        RollSeason();
        if (p.prestige.dailyTaskUpdateTime != until) Tell("prestigeInfo", p.prestige);
        var news = server.ReportsFor(p.uid, Now - NewsAge);
        while (news.Count < FewReports) news.Add(MeetingOfMachines());
        Tell("fightBroadcastInfo", new JsonMap { ["fightReportList"] = news.ConvertAll(object? (report) => new JsonMap
        {
            ["contentName"] = $"fight_report_{Random.Next(ReportTexts) + 1}",
            ["paramList"] = new List<object?> { report.Winner, report.Loser },
            ["uids"] = report.Uids.Select(object? (uid) => uid).ToList(),
        }) });
    }

    FightReport MeetingOfMachines()
    {
        var all = Tables.All<TblAiPlayerData>();
        int one = Random.Next(all.Count), other = (one + Random.Next(1, 6)) % all.Count;
        if (Random.Next(2) == 0) (one, other) = (other, one);   // because the first is nearly always the weaker one
        return new(Now, Uri.EscapeDataString(all[one].nickName), Uri.EscapeDataString(all[other].nickName));
    }

    /// <summary>
    /// Reports a duel to other players, unless it ended long ago and is paid only now. After a duel between two people only the winner does it.
    /// </summary>
    void Report(Duel duel)
    {
        bool isOld = Now - duel.startedAt > Tables.Single<TblCommon>().pvpTime * 1000L + NewsAge;
        if (isOld || duel.result is not (BattleResultType.Win or BattleResultType.Lose)) return;
        bool won = duel.result == BattleResultType.Win;
        string own = p.user.nickname ?? "";
        if (duel.opponent != Person)
        {
            string machine = Uri.EscapeDataString(Conf<TblAiPlayerData>(duel.opponent).nickName);
            server.Report(won ? new(Now, own, machine, p.uid) : new(Now, machine, own, p.uid));
        }
        else if (won && server.Matches.Running(duel.playId)?.OpponentOf(p.uid) is { } loser)
            server.Report(new(Now, own, loser.Info.PlayerName, p.uid, loser.Uid));
    }
}
