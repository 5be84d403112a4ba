/// <summary>Calls the server's methods for duels and brawls.</summary>
public sealed partial class GameHttpManager
{
    const int MostTries = 3;
    const float Pause = 1;

    /// <summary>
    /// Sends a request again if the server can't do it now, for example because its disk is full. Touches are locked meanwhile, because the player
    /// could begin another fight.
    /// </summary>
    public static Promise<JsonMap> Insist(Func<Promise<JsonMap>> request, int tries = MostTries)
    {
        var done = new Promise<JsonMap>();
        request().Then(done.Resolve, e =>
        {
            if (tries <= 1)
            {
                done.Reject(e);
                return;
            }
            var touch = new TouchLock().Take();
            App.TimeManager.OnceRealTimer(Pause, () =>
            {
                touch.Free();
                Insist(request, tries - 1).Then(done.Resolve, done.Reject);
            });
        });
        return done;
    }

    public Promise<JsonMap> CheckFight() => Post("fight_checkFightStatus");

    public Promise<JsonMap> GetBattleNetInfo() => Post("fight_preFight");

    public Promise<JsonMap> GetFightAiInfo() => Post("fight_getFightAIInfo");

    public Promise<JsonMap> StartFightWithAI() => PostRequestAsync("fight_startFightWithAI", null, HttpPriority.Unmasked);

    public Promise<JsonMap> EndFightWithAI(BattleResultType result, string fightSeq) =>
        Post("fight_endFightWithAI", ("result", (int)result), ("fightSeq", fightSeq));

    public Promise<JsonMap> AfterFight(JsonMap? map) => Post("fight_afterFight", map?.Select(entry => (entry.Key, entry.Value)).ToArray() ?? []);

    public Promise<JsonMap> FightDoMatch() => PostRequestAsync("fight_doMatch", null, HttpPriority.Unmasked);

    public Promise<JsonMap> FightDoMatchCancel() => Post("fight_doMatchCancel");

    public Promise<JsonMap> GetFightBroadcast() => PostQuietly("fight_broadcast");

    public Promise<JsonMap> GetBattleReward() => Post("fight_showReward");

    public Promise<JsonMap> BrawlGetInfo() => Post("brawl_getInfo");

    /// <summary>
    /// Does the same as <see cref="BrawlGetInfo()"/>, but the player notices nothing, because the game asks this every few seconds during a round.
    /// </summary>
    public Promise<JsonMap> BrawlPollInfo() => PostQuietly("brawl_getInfo");

    /// <summary>Called after a round against a person, and after any round that the server has ended while the player was away.</summary>
    /// <param name="hp">The health that the player has left.</param>
    /// <param name="deeds">What the player did in the round. Sent only once.</param>
    public Promise<JsonMap> BrawlGetInfo(int hp, JsonMap deeds) => Post("brawl_getInfo", [("hp", hp), .. Pairs(deeds)]);

    static IEnumerable<(string, object?)> Pairs(JsonMap deeds) => deeds.Select(deed => (deed.Key, deed.Value));

    public Promise<JsonMap> BrawlDoJoin() => PostRequestAsync("brawl_doJoin", null, HttpPriority.Unmasked);

    public Promise<JsonMap> BrawlDoJoinCancel() => Post("brawl_doJoinCancel");

    public Promise<JsonMap> BrawlDoMatch(HttpPriority priority) => PostRequestAsync("brawl_doMatch", null, priority);

    public Promise<JsonMap> BrawlStartFightWithAI(HttpPriority priority) => PostRequestAsync("brawl_startFightWithAI", null, priority);

    public Promise<JsonMap> BrawlEndFightWithAI(BattleResultType result, int hp, List<int> propList, JsonMap deeds) =>
        Post("brawl_endFightWithAI", [("result", (int)result), ("hp", hp), ("propList", propList), .. Pairs(deeds)]);

    public Promise<JsonMap> BrawlBroadcast() => PostQuietly("brawl_broadcast");

    public Promise<JsonMap> BrawlPvpRank() => PostRequestAsync("brawl_pvprank", null, HttpPriority.Unmasked);

    public Promise<JsonMap> BrawlAfterFight() => Post("brawl_afterFight");

    public Promise<JsonMap> BrawlSelectGunList() => Post("brawl_selectGunList");

    public Promise<JsonMap> BrawlSelectGun(int index) => Post("brawl_selectGun", ("index", index));

    public Promise<JsonMap> BrawlSelectPropList() => Post("brawl_selectPropList");

    public Promise<JsonMap> BrawlSelectProp(int index) => Post("brawl_selectProp", ("index", index));

    public Promise<JsonMap> BrawlSelectBuffList() => Post("brawl_selectBuffList");

    public Promise<JsonMap> BrawlSelectBuff(int index) => Post("brawl_selectBuff", ("index", index));

    public Promise<JsonMap> BrawlGetDcInfo() => Post("brawl_getDcInfo");
}
