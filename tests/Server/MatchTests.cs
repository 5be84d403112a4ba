using Xunit;

public class MatchTests
{
    [Fact]
    public void TwoWhoLookForAnOpponentMeet()
    {
        using var ann = new Client(contentFolder: Path.Combine(AppContext.BaseDirectory, "Package"));
        ann.LoginAsGuest("ann");
        Assert.Equal(ServerFightMatchInfo.Status.Timeout, Look(ann).matchStatus);   // no other player is there
        using var bob = new Client(ann);
        bob.LoginAsGuest("bob");
        bob.Call("user_heart");
        ann.Now += 120_000;   // Bob looks at his guns, and his game asks nothing
        Assert.Equal(ServerFightMatchInfo.Status.Matching, Look(ann).matchStatus);
        var (bobs, anns) = (Look(bob), Look(ann));
        Assert.Equal((ServerFightMatchInfo.Status.Success, bobs.playId, bobs.port), (anns.matchStatus, anns.playId, anns.port));

        using FightPeer first = new(anns.port, ann.Uid), second = new(anns.port, bob.Uid);
        Assert.Equal((200, 200), (first.Login(MD5.GetMD5(ann.Secret)), second.Login(MD5.GetMD5(bob.Secret))));
        var match = first.Next(push => push.MatchSuccessPush);
        Assert.Equal([1, 2], match.PlayerInfos.Values.Select(player => player.PlayerSide).Order());
        Assert.All(match.PlayerStatusInfoList.Values, status => Assert.True(status.Hp > 0 && status.EquipSlots.Count > 0));
        foreach (var peer in new[] { first, second }) peer.Ask(request => request.PlayerReadyParams = new() { RoomId = match.RoomId });

        Assert.Equal(0, Pay(ann).fightOverStatus);   // nobody has won yet
        foreach (var peer in new[] { first, second }) peer.Ask(request => request.FightResultParams = new() { WinPlayerId = bob.Uid });
        first.Next(push => push.FightEndPush);
        Assert.True(SpinWait.SpinUntil(() => Pay(bob).fightOverStatus == 1, 5000));
        Assert.Equal((BattleResultType.Win, BattleResultType.Lose), (Pay(bob).lastResult, Pay(ann).lastResult));
    }

    [Fact]
    public void BothHearTheSameWinnerEvenAfterARestart()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        string content = Path.Combine(AppContext.BaseDirectory, "Package");
        using (var ann = new Client(folder, content))
        using (var bob = new Client(ann))
        {
            ann.LoginAsGuest("ann");
            bob.LoginAsGuest("bob");
            Look(ann);
            Look(bob);
            int port = Look(ann).port;
            using FightPeer first = new(port, ann.Uid), second = new(port, bob.Uid);
            first.Login(MD5.GetMD5(ann.Secret));
            second.Login(MD5.GetMD5(bob.Secret));
            int room = first.Next(push => push.MatchSuccessPush).RoomId;
            foreach (var peer in new[] { first, second }) peer.Ask(request => request.PlayerReadyParams = new() { RoomId = room });
            foreach (var peer in new[] { first, second }) peer.Ask(request => request.FightResultParams = new() { WinPlayerId = bob.Uid });
            first.Next(push => push.FightEndPush);
            Assert.True(SpinWait.SpinUntil(() => Pay(bob).fightOverStatus == 1, 5000));
        }
        using (var ann = new Client(folder, content))
        {
            ann.LoginAsGuest("ann");
            Assert.Equal(BattleResultType.Lose, Pay(ann).lastResult);
        }
        Directory.Delete(folder, true);
    }

    [Fact]
    public void WhoLeavesASearchTooLateIsInTheDuelAndWhoLeftOneEarlierSearchesAnew()
    {
        using var ann = new Client(contentFolder: Path.Combine(AppContext.BaseDirectory, "Package"));
        using var bob = new Client(ann);
        ann.LoginAsGuest("ann");
        bob.LoginAsGuest("bob");
        Look(bob);
        var found = Look(ann);
        var late = ann.Call("fight_doMatchCancel").Get<ServerFightMatchInfo>("fightMatchInfo");   // Ann cancels when the opponent is already found
        Assert.Equal((ServerFightMatchInfo.Status.Success, found.playId, found.port, found.enemyAvatar), (late.matchStatus, late.playId, late.port, late.enemyAvatar));

        ann.Call("fight_startFightWithAI");   // Ann leaves the duel with Bob for another one
        Assert.Equal(ServerFightMatchInfo.Status.Matching, Look(bob).matchStatus);
        Assert.Equal(ServerFightMatchInfo.Status.Cancel, bob.Call("fight_doMatchCancel").Get<ServerFightMatchInfo>("fightMatchInfo").matchStatus);
    }

    /// <summary>
    /// If a player leaves before the duel begins, the other one is paid, and goes on with his row of victories: the next one counts double.
    /// </summary>
    [Fact]
    public void WhoWaitsForADuelInVainIsPaidAndWhoLeftIsNot()
    {
        using var ann = new Client(contentFolder: Path.Combine(AppContext.BaseDirectory, "Package"));
        using var bob = new Client(ann);
        ann.LoginAsGuest("ann");
        bob.LoginAsGuest("bob");
        for (int i = 0; i < 5; i++) ann.Duel(BattleResultType.Win);
        Look(bob);
        Look(ann);
        Look(bob);
        Assert.Equal(0, bob.Call("fight_startFightWithAI").Get<ServerFightOverInfo>("fightOverInfo").pvpCnt);
        var waited = Pay(ann);
        Assert.Equal((1, BattleResultType.Draw, 6), (waited.fightOverStatus, waited.lastResult, waited.pvpCnt));
        Assert.Equal(50, ann.Get<ServerGainInfo>("gainInfo").resourceList[ItemIds.COIN]);
        Assert.Equal(waited.score + 60, ann.Duel(BattleResultType.Win).Get<ServerFightOverInfo>("fightOverInfo").score);
    }

    static ServerFightMatchInfo Look(Client client) => client.Call("fight_doMatch").Get<ServerFightMatchInfo>("fightMatchInfo");

    static ServerFightOverInfo Pay(Client client) =>
        client.Call("fight_afterFight", ("headshot", 0), ("headshotKill", 0), ("useProp", 0), ("damage", 0))
            .Get<ServerFightOverInfo>("fightOverInfo");
}
