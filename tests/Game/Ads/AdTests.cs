using Engine;
using Xunit;

namespace AdTests;

public sealed class FilmTests : IDisposable
{
    readonly GameRun _game = new();
    readonly Network _network = new();

    public void Dispose() => _game.Dispose();

    /// <summary>An ad network that answers when the test says so.</summary>
    sealed class Network : IAdNetwork
    {
        public readonly List<string> Asked = [];
        public readonly Dictionary<AdType, IAdListener> Listeners = [];
        public bool Ready;
        public int StartsToFail, Starts;

        public AdConsent Consent => AdConsent.Unknown;
        public bool DebugLog { get; set; }
        public void SetChannel(string channel, string subChannel) { }
        public void SetCustomData(string? placement, Dictionary<string, string> data) { }
        public void AskLocation(Action<AdLocation> answer) => answer(AdLocation.InEurope);
        public void ShowConsentDialog() => Asked.Add("consent");
        public void SetListener(AdType type, IAdListener listener) => Listeners[type] = listener;
        public void Load(AdType type, string placement, Dictionary<string, string> extras) => Asked.Add("load");
        public bool IsReady(AdType type, string placement) => Ready;
        public void Show(AdType type, string placement, Dictionary<string, string>? extras) => Asked.Add("show " + extras?["Scenario"]);
        public void RemoveBanner(string placement) { }

        public void Init(string appId, string appKey, Action success, Action<string> fail)
        {
            if (Starts++ < StartsToFail) fail("no");
            else success();
        }
    }

    IAdListener Listener => _network.Listeners[AdType.kVideo];

    /// <summary>Makes a call as the ad network does, on another thread.</summary>
    void FromNetwork(Action call)
    {
        var thread = new Thread(() => call());
        thread.Start();
        thread.Join();
        _game.Host.Step();
        _game.Host.Step();
    }

    void Start()
    {
        App.AdManager.Init(_network);
        _game.Host.Step();
        _game.Host.Step();
    }

    string Show()
    {
        string outcome = "";
        App.AdManager.ShowVideoAd(AdRewardVideoEnum.ShopBuy)
            .Then(reward => outcome = $"{reward.RewardCount} {reward.RewardName}", e => outcome = e.Message);
        return outcome;
    }

    [Fact]
    public void ANetworkThatDoesntStartIsGivenUp()
    {
        _network.StartsToFail = 99;
        Start();
        for (int i = 0; i < 10; i++) _game.Host.Step();
        Assert.Equal(3, _network.Starts);
        Assert.False(App.AdManager.IsVideoReady());
        Assert.Equal("the ad network has not started yet", Show());
    }

    [Theory]
    [InlineData("watched", "1 box")]
    [InlineData("left", "video interrupt")]
    [InlineData("failed", "3001:broken")]
    public void AFilmEndsOnce(string how, string expected)
    {
        _network.StartsToFail = 1;
        Start();
        Assert.Equal(["consent", "consent", "load"], _network.Asked);
        _network.Ready = true;
        FromNetwork(() => Listener.Loaded("film"));
        Assert.True(App.AdManager.IsVideoReady());

        var outcomes = new List<string>();
        App.AdManager.ShowVideoAd(AdRewardVideoEnum.ShopBuy)
            .Then(reward => outcomes.Add($"{reward.RewardCount} {reward.RewardName}"), e => outcomes.Add(e.Message));
        Assert.Equal("show film-for-goods", _network.Asked[^1]);
        _network.Ready = false;
        var info = new AdInfo(new JsonMap { ["network"] = "x" }, "box", 1);
        FromNetwork(() =>
        {
            if (how == "failed") Listener.PlayFailed("film", "3001", "broken");
            else Listener.Closed("film", how == "watched", info);
            Listener.Closed("film", true, info);
        });
        Assert.Equal([expected], outcomes);
        _game.Wait(() => _network.Asked[^1] == "load"); // the game loads the next film
    }

    [Theory]
    [InlineData("2005", true)]
    [InlineData("2008", true)]
    [InlineData("2001", false)]
    public void SomeFailuresAreTriedAgain(string code, bool again)
    {
        Start();
        FromNetwork(() => Listener.LoadFailed("film", code, ""));
        string session = App.AdManager.ad_session_id_video;
        for (int i = 0; i < 700; i++) _game.Host.Step();
        Assert.Equal(again ? 2 : 1, _network.Asked.Count(what => what == "load"));
        Assert.Equal(session, App.AdManager.ad_session_id_video);
    }
}

public sealed class HouseFilmTests
{
    /// <summary>The cross closes the film without a reward, so it disappears when the film is over.</summary>
    [Fact]
    public void WhatAFilmEarnsIsTakenAtItsEnd()
    {
        using var game = new PlayedGame();
        bool? watched = null;
        App.GameUIManager.ShowWidget(FilmUI.Path, new FilmParam { Watched = () => { }, Closed = seen => watched = seen });
        game.WaitFor("BtnClose");
        game.Play(8);
        Assert.Null(FakePointer.Find("BtnClose"));
        game.Click("BtnTake");
        game.Run.Wait(() => watched == true);
    }
}
