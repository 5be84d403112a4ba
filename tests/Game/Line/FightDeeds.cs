using Engine;
using Kx.Battle;
using Server;

/// <summary>What the player can do to get into fights, in them and after them. He loses a fight in which he does nothing.</summary>
static class FightDeeds
{
    /// <summary>The player beats weak opponents for sure. Three victories in a row show whether a streak is broken.</summary>
    const string Strong = """{ "fights": { "score": 0 }, "tasks": { "winsInRow": 3 } }""";

    public static readonly Deed[] All =
    [
        new("search", "fight_doMatch", _ => { }, game => game.Click("FightBtn")),
        new("search called off", "fight_doMatchCancel", SearchInCompany, Leave, Or: "search"),
        new("search soon left", "fight_doMatch", MeetSomebody, game => PressThenLeave(game, "FightBtn", "fight_doMatch"), Or: "search"),
        new("opponent", "fight_startFightWithAI", _ => { }, game => game.Click("FightBtn")),
        new("change of mind", "fight_startFightWithAI", _ => { }, ChangeMind),
        new("victory", "fight_endFightWithAI", game => game.StartDuel(), Win, Strong, Once: true),
        new("pay", "fight_afterFight", game => game.StartDuel(), Win, Strong, Once: true),
        new("missed end", "fight_endFightWithAI", game => game.StartDuel(), game => game.Reopen(600), Once: true),
        new("missed pay", "fight_afterFight", game => game.StartDuel(), game => game.Reopen(600), Once: true),
        new("town's news", "fight_broadcast", _ => { }, _ => { }, "{}", ComesByItself: true),

        new("brawl", "brawl_doJoin", _ => { }, game => game.Click("BrawlBtn")),
        new("brawl called off", "brawl_doJoinCancel", Join, Leave, Or: "brawl"),
        new("brawl soon left", "brawl_doJoin", _ => { }, game => PressThenLeave(game, "BrawlBtn", "brawl_doJoin"), Or: "brawl"),
        new("offer", "brawl_getInfo", _ => { }, game => game.Click("BrawlBtn"), Once: true),
        new("room", "brawl_getDcInfo", _ => { }, game => game.Click("BrawlBtn"), Once: true),
        new("brawl's gun", "brawl_selectGun", ComeToOffer, TakeOwnGun, Once: true),
        new("round", "brawl_doMatch", ComeToOffer, game => game.Click("Offer1"), Once: true),
        new("round's opponent", "brawl_startFightWithAI", ComeToOffer, game => game.Click("Offer1"), Once: true),
        new("round won", "brawl_endFightWithAI", BeginRound, Win, Strong, Once: true),
        new("after the round", "brawl_getInfo", BeginRound, Win, Strong, Once: true),
        new("healing", "brawl_getInfo", Heal, _ => { }, Strong, Once: true),
        new("boost", "brawl_selectBuff", WinRound, game => game.Click("Offer1"), Strong, Once: true),
        new("next round", "brawl_doMatch", WinRound, game => game.Click("Offer1"), Strong, Once: true),
        new("who is out", "brawl_broadcast", WinRound, game => game.Click("Offer1"), Strong, Once: true),
        new("brawl's pay", "brawl_afterFight", BeginRound, Lose, Once: true),
        new("ranking", "brawl_pvprank", BeginRound, Lose, Once: true),
        new("round resumed", "brawl_getInfo", BeginRound, game => game.Reopen(1), Once: true),
        new("missed brawl", "brawl_getInfo", BeginRound, game => game.Reopen(3600), Once: true),
        new("missed brawl's pay", "brawl_afterFight", BeginRound, game => game.Reopen(3600), Once: true),
    ];

    public static FightWorld? Running => PlayedGame.Fight is { FightStatus: FightStatus.kFighting } fight ? fight : null;

    /// <summary>
    /// Leaves the player of a running fight so little health that the next hit ends it. Waits until the game has computed what he missed, or he would
    /// lose a fight that he had won.
    /// </summary>
    public static void GiveUp()
    {
        if (Running is { FrameId: > 0, BattleView.IsDark: false, BattleModel: var model }
            && model.GetPlayer(model.SelfUserId)?.elem.health is { cur: > 1 } health) health.cur = 1;
    }

    /// <summary>Another player is on the server, so that the search for an opponent takes some seconds.</summary>
    static void MeetSomebody(PlayedGame game)
    {
        using var other = new Client(game.Servers);
        other.LoginAsGuest("other");
    }

    static void SearchInCompany(PlayedGame game)
    {
        MeetSomebody(game);
        Ask(game, "FightBtn", "fight_doMatch");
    }

    static void Ask(PlayedGame game, string button, string method)
    {
        int before = game.Line!.Count(method);
        game.Click(button);
        game.Run.Wait(() => game.Line.Count(method) > before);
    }

    static void PressThenLeave(PlayedGame game, string button, string method)
    {
        Ask(game, button, method);
        Leave(game);
    }

    /// <summary>Presses "Back", unless there is nothing to leave any more.</summary>
    static void Leave(PlayedGame game)
    {
        if (FakePointer.Find("BtnBack") != null) game.Click("BtnBack");
    }

    /// <summary>The player calls the search off while the server names his opponent, and then searches again. If it's too late, the duel begins.</summary>
    static void ChangeMind(PlayedGame game)
    {
        Ask(game, "FightBtn", "fight_startFightWithAI");
        if (FakePointer.Find("BtnBack") == null) return;
        game.Click("BtnBack");
        do
        {
            game.Run.Wait(() => FakePointer.Find("FightBtn") != null || FakePointer.Find("BtnYes2") != null
                || PlayedGame.Fight is { FightStatus: > FightStatus.kMatching });
        }
        while (FakePointer.Find("FightBtn") != null && !game.Press("FightBtn"));   // the question whether to try again may cover the button meanwhile
    }

    static void Win(PlayedGame game) => game.Shoot(() => Running == null);

    static void Lose(PlayedGame game) => game.Run.Wait(() =>
    {
        GiveUp();
        return Running == null;
    }, 60);

    static void Join(PlayedGame game)
    {
        game.Click("BrawlBtn");
        game.Run.Wait(() => App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo is { playerStatus: not ServerBrawlPlayerStatus.None, brawlId: not "" });
    }

    static void ComeToOffer(PlayedGame game)
    {
        game.Click("BrawlBtn");
        game.WaitFor("Offer1", 40);
    }

    /// <summary>If the game is closed meanwhile, the time to choose may be over afterwards, and the server takes the same gun.</summary>
    static void TakeOwnGun(PlayedGame game) =>
        game.Click($"Offer{App.GameDataManager.GetInfo<SelectGunInfo>().ServerInfo.defaultIndex + 1}");

    static void BeginRound(PlayedGame game)
    {
        ComeToOffer(game);
        game.Click("Offer1");
        game.Run.Wait(() => Running != null, 40);
    }

    /// <summary>After a victory some health comes back, or the player gets a new skill.</summary>
    static void Heal(PlayedGame game)
    {
        BeginRound(game);
        Win(game);
        game.Run.Wait(() => App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo.playerStatus == ServerBrawlPlayerStatus.AddWinHp, 40);
    }

    static void WinRound(PlayedGame game)
    {
        BeginRound(game);
        Win(game);
        game.WaitFor("Offer1", 40);
    }
}
