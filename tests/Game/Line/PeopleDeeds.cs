using Xunit;

/// <summary>What the player can do in duels and brawls against people.</summary>
static class PeopleDeeds
{
    public static readonly Deed[] All =
    [
        new("person", "fight_doMatch", game => Rival.Come(game, Rival.Habit.LosesDuels), game => game.Click("FightBtn")),
        new("person beaten", "fight_afterFight", Meet, game => game.Run.Wait(() => PlayedGame.Fight!.FightStatus == FightStatus.kFightResult, 30), Once: true),
        new("person gone", "fight_afterFight", game => Rival.Come(game, Rival.Habit.LeavesDuels), game => game.Click("FightBtn"), Once: true),
        new("duel resumed", "login", Meet, game => game.Reopen(1), Once: true),
        new("final", "brawl_doMatch", ComeToFinal, game => game.Click("Offer1"), Once: true),
        new("final won", "brawl_getInfo", BeginFinal, Win, Once: true),
        new("champion's pay", "brawl_afterFight", BeginFinal, Win, Once: true),
    ];

    static void Meet(PlayedGame game)
    {
        Rival.Come(game, Rival.Habit.LosesDuels);
        game.Click("FightBtn");
        game.Run.Wait(() => PlayedGame.Fight?.FightStatus >= FightStatus.kEntering, 30);
    }

    static void ComeToFinal(PlayedGame game)
    {
        Rival.Come(game, Rival.Habit.LosesBrawls);
        game.Click("BrawlBtn");
        for (int round = 0; round < 2; round++)
        {
            BeginRound(game);
            Win(game);
        }
        game.WaitFor("Offer1", 40);
    }

    static void BeginRound(PlayedGame game)
    {
        game.WaitFor("Offer1", 40);
        game.Click("Offer1");
        game.Run.Wait(() => FightDeeds.Running != null, 40);
    }

    static void BeginFinal(PlayedGame game)
    {
        ComeToFinal(game);
        BeginRound(game);
        Assert.NotNull(FightDeeds.Running?.NetSystem);
    }

    /// <summary>The next hit beats the opponent, and no hit beats the player.</summary>
    static void Win(PlayedGame game) => game.Shoot(() =>
    {
        if (FightDeeds.Running is not { BattleModel: var model }) return true;
        if (model.GetPlayer(model.EnemyUserId)?.elem.health is { } rival) rival.cur = Math.Min(rival.cur, 1);
        if (model.GetPlayer(model.SelfUserId)?.elem.health is { } own) own.cur = Math.Max(own.cur, 300);
        return false;
    });
}
