using Engine;
using Kx.Battle;
using Xunit;

public sealed class MatchingTests
{
    /// <summary>
    /// A beginner can call off the search for an opponent, although it only looks like one: after some seconds he meets a machine player.
    /// </summary>
    [Fact]
    public void ABeginnerCanCallOffTheSearch()
    {
        using var game = new PlayedGame(veteran: false);
        game.Click("FightBtn");
        game.Click("BtnBack");
        game.WaitFor("FightBtn");
        Assert.Null(PlayedGame.Fight);
        game.Play(6);
        Assert.NotNull(FakePointer.Find("FightBtn"));
    }

    /// <summary>
    /// A player who is alone on the server gets a machine opponent. But if he has pressed "Back" before the server says that he is alone, he must stay
    /// at home.
    /// </summary>
    [Fact]
    public void WhoCallsOffTheSearchMeetsNoMachineEither()
    {
        using var player = new SignedIn(veteran: true);
        var search = App.ObjectPool.Create<BTActNetMatch>(BattleEnteranceType.MainUI);
        var state = BTActNetMatch.State.None;
        search.OnStateUpdate += now =>
        {
            state = now;
            if (now == BTActNetMatch.State.StartMatch) App.EventManager.Fire("Battle:CancelMatch");
        };
        player.Game.Wait(() => state is BTActNetMatch.State.Canceled or BTActNetMatch.State.Timeout);
        Assert.Equal(BTActNetMatch.State.Canceled, state);
    }

    /// <summary>On a slow line it can take a second until the server has named the machine opponent. "Back" must work until then.</summary>
    [Fact]
    public void TheSearchCanBeCalledOffUntilTheOpponentIsThere()
    {
        using var game = new PlayedGame(veteran: false);
        game.Click("FightBtn");
        game.Run.Wait(() => game.Run.Log.Contains("fight_startFightWithAI"), 20);
        Assert.NotNull(FakePointer.Find("BtnBack"));
        App.EventManager.Fire("Battle:CancelMatch");
        game.WaitFor("FightBtn");
        game.Play(3);
        Assert.Null(PlayedGame.Fight);
        Assert.Null(App.GameDataManager.GetInfo<FightAIInfo>().ServerInfo);
    }

    /// <summary>
    /// Before a duel the player sits in a tram while a bar fills. When the bar is full, the page that shows both opponents must appear at once.
    /// </summary>
    [Fact]
    public void TheBarIsFullWhenTheOpponentsMeet()
    {
        using var game = new PlayedGame();
        game.Click("FightBtn");
        float seconds = 0;
        bool isFull = false;
        game.Run.Wait(() =>
        {
            if (SceneObject.FindComponents<BattleEnteringUI>().SingleOrDefault() is { Object.ActiveInHierarchy: true } ride)
                (isFull, seconds) = (ride.m_BarPgrs.FullValue(), ride.m_BarPgrs.FullValue() ? seconds + Time.Delta : 0);
            return SceneObject.FindComponents<BattleVsUI>().Any(page => page.IsShow);
        }, 30);
        Assert.True(isFull);
        Assert.InRange(seconds, 0, 0.3f);
    }

    /// <summary>Two passengers sit in the tram, each on a seat of his own, and never the same two as in the last ride.</summary>
    [Fact]
    public void NoTwoRidesAreAlike()
    {
        using var game = new PlayedGame();
        var fights = App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo;
        string last = "";
        for (int duels = fights.pvpCnt, next = duels; next < duels + 12; next++)
        {
            fights.pvpCnt = next;
            var page = App.GameResManager.GetInstGameObject(Assets.Root + "Battle/EnteringUI_V2/EnteringUI.prefab")!;
            var ride = page.GetComponentInChildren<TramRide>()!;
            var seated = new[] { ride.m_Lady, ride.m_Reader, ride.m_Listener, ride.m_Angler }.Where(who => who.Object.ActiveSelf).OrderBy(who => who.AnchorMin.X).ToArray();
            Assert.Equal(2, seated.Length);
            Assert.True(seated[0].AnchorMin.X < seated[1].AnchorMin.X);
            string who = string.Join(" and ", seated.Select(passenger => passenger.Object.Name));
            Assert.NotEqual(last, who);
            last = who;
            SceneObject.Destroy(page);
        }
    }

    /// <summary>No machine player stands before a background in his own colours, because he could hardly be seen.</summary>
    [Fact]
    public void NobodyStandsInAPlaceOfHisOwnColours()
    {
        using var player = new SignedIn(veteran: false);
        var opponent = App.GameConfigManager.GetConfigObjList<TblAiPlayerData>().First(o => o.blendsIn?.Count > 1);
        App.GameDataManager.GetInfo<FightAIInfo>().ServerInfo = new() { aiPlayerModelId = int.Parse(opponent.serverId) };
        var places = Enumerable.Range(0, BattleWorldConfig.BgCount).Select(match =>
        {
            App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo = new() { playId = $"{match}_1", targetUid = "-1" };
            return new FightMatchModel().BgIndex;
        }).ToArray();
        Assert.Equal(Enumerable.Range(1, BattleWorldConfig.BgCount).Except(opponent.blendsIn!), places.Distinct().Order());
    }

    [Fact]
    public void AGuestOfABrawlWearsWhatHisPortraitShows()
    {
        using var player = new SignedIn(veteran: false);
        var tables = App.GameConfigManager;
        var guest = tables.GetConfigObjList<TblBrawlGuest>()[0];
        var fightsLike = tables.GetConfigObjList<TblAiPlayerData>()[0];
        var worn = FightAIInfo.GetClothPartsFromAiInfo(new() { avatar = guest.avatar, weaponId = fightsLike.weaponId, weaponLv = 1 },
            TblUserLevel.FromUserLevel(tables, 1)!, fightsLike).PartSids;
        Assert.Empty(tables.GetConfigValue<TblClothSet>(guest.clothSetId)!.partList.Select(int.Parse).Except(worn));
    }
}
