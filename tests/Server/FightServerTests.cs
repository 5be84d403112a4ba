using System.Net;
using System.Net.Sockets;
using Protobuf;
using Server;
using Xunit;

public sealed class FightServerTests : IDisposable
{
    const long Ann = 10001, Bob = 10002;

    /// <summary>
    /// Milliseconds that a player has to enter the fight, and after which a silent player counts as gone. Even on a busy machine no request takes so
    /// long. Tests set the clock forward instead of waiting.
    /// </summary>
    const int EntryTime = 20_000, Patience = 1000;

    const string AnnsSecret = "aa00aa00aa00aa00aa00aa00aa00aa00", BobsSecret = "bb11bb11bb11bb11bb11bb11bb11bb11";

    readonly FightServer _server = new(IPAddress.Loopback);
    readonly FightRoom _room;
    long _slept;

    public FightServerTests()
    {
        _room = new(Player(Ann, AnnsSecret, 1), Player(Bob, BobsSecret, 2), seed: 123456, entryTime: EntryTime, patience: Patience,
            clock: new(() => SteadyClock.Milliseconds + _slept, () => 0));
        var settings = Path.GetTempFileName();
        File.WriteAllText(settings, """{"Key":"Wq7;Rt2+Kd5=Hn8?","IV":"Zb4%Xo9!Gv3^Jp6~","UniqueToken":"907531"}""");
        FightFrame.Load(settings);
        File.Delete(settings);
        _server.Open(_room);
    }

    public void Dispose() => _server.Dispose();

    static FightPlayer Player(long uid, string secret, int side) =>
        new(uid, secret, new PlayerInfo { PlayerUid = uid, PlayerSide = side }, new PlayerStatusInfo { Hp = 100 });

    static FightMsg Shot(long player, int hits = 1) => new()
    {
        Shoot = new()
        {
            PlayerId = player,
            BulletHitInfo = new() { BulletInsId = 7, ShotPart = { 1 }, ShotPos = { 0.5f, 1.5f }, ShotPlayerInsId = { Enumerable.Repeat(2, hits) } },
        },
    };

    static FightMsgSyncPush? WithShots(ServerPushMessage push) => push.FightMsgSyncPush is { FightMsg.Count: > 0 } sync ? sync : null;

    [Fact]
    public void OnlyItsOwnPlayersComeIn()
    {
        using var stranger = new FightPeer(_server.Port, 99);
        Assert.Equal((205, 1100), (stranger.Sync(_room.Id, 0), stranger.Login(AnnsSecret)));
        using var thief = new FightPeer(_server.Port, Ann);
        Assert.Equal((300, 300, 205), (thief.Login(BobsSecret), thief.Login("?"), thief.Sync(_room.Id, 0)));
        Assert.Equal(200, thief.Login(AnnsSecret));
    }

    [Fact]
    public void BothGetEachInputOnTheSameFrameAndTheEnd()
    {
        long? winner = null;
        var decided = new ManualResetEventSlim();
        _room.Decided += uid =>
        {
            winner = uid;
            decided.Set();
        };
        using var ann = new FightPeer(_server.Port, Ann);
        var bob = new FightPeer(_server.Port, Bob);
        Assert.Equal((200, 200), (ann.Login(AnnsSecret), bob.Login(BobsSecret)));
        Assert.Equal([Ann, Bob], ann.Next(push => push.MatchSuccessPush).PlayerInfos.Keys);
        Assert.Equal(123456, bob.Next(push => push.MatchSuccessPush).RandomSeed);
        Assert.Equal(1111, ann.Sync(_room.Id, -1, Shot(Ann)));

        Assert.Equal(200, ann.Ask(request => request.PlayerReadyParams = new() { RoomId = _room.Id }));
        Assert.Equal(1118, ann.Ask(request => request.PlayerReadyParams = new() { RoomId = _room.Id }));
        Assert.Equal(200, bob.Ask(request => request.PlayerReadyParams = new() { RoomId = _room.Id }));
        Assert.Equal(ann.Next(push => push.StartFightPush).InitFrameTime, bob.Next(push => push.StartFightPush).InitFrameTime);
        Assert.Equal((200, 200), (ann.Sync(_room.Id, 0), bob.Sync(_room.Id, 0)));

        Assert.Equal((1106, 1106, 1101),
            (ann.Sync(_room.Id, -1, Shot(Bob)), ann.Sync(_room.Id, -1, Shot(Ann, hits: 2)), ann.Sync(_room.Id + 1, -1, Shot(Ann))));
        Assert.Equal(200, ann.Sync(_room.Id, -1, Shot(Ann)));
        var (seen, same) = (ann.Next(WithShots), bob.Next(WithShots));
        Assert.Equal(seen, same);
        Assert.Equal(seen.CurFrame, Assert.Single(seen.FightMsgFrame));

        bob.Dispose(); // Bob's connection is cut; he comes back and asks for the inputs that he has missed
        Assert.Equal(200, ann.Sync(_room.Id, -1, Shot(Ann)));
        int missed = ann.Next(WithShots).FightMsgFrame[0];
        using var again = new FightPeer(_server.Port, Bob);
        Assert.Equal(200, again.Login(BobsSecret));
        Assert.NotNull(again.Next(push => push.StartFightPush));
        Assert.Equal(200, again.Sync(_room.Id, same.CurFrame));
        Assert.Equal([missed], again.Next(WithShots).FightMsgFrame);

        foreach (var client in new[] { ann, again })
            Assert.Equal(200, client.Ask(request => request.FightResultParams = new() { WinPlayerId = Bob }));
        var end = ann.Next(push => push.FightEndPush);
        Assert.Equal((0, 2, (int)Bob), (end.FightEndType, end.WinnerSide, end.WinnerUid));
        Assert.Equal(1112, ann.Sync(_room.Id, -1, Shot(Ann)));
        Assert.True(decided.Wait(5000, TestContext.Current.CancellationToken) && winner == Bob);
    }

    (FightPeer Ann, FightPeer Bob) Begin()
    {
        FightPeer ann = new(_server.Port, Ann), bob = new(_server.Port, Bob);
        Assert.Equal((200, 200), (ann.Login(AnnsSecret), bob.Login(BobsSecret)));
        foreach (var peer in new[] { ann, bob })
        {
            Assert.Equal(200, peer.Ask(request => request.PlayerReadyParams = new() { RoomId = _room.Id }));
            if (peer == bob) Assert.Equal((200, 200), (ann.Sync(_room.Id, 0), bob.Sync(_room.Id, 0)));
        }
        return (ann, bob);
    }

    static void Claim(FightPeer peer, long winner) =>
        Assert.Equal(200, peer.Ask(request => request.FightResultParams = new() { WinPlayerId = winner }));

    [Fact]
    public void AWordAloneCountsOnlyWhenTheOtherIsGone()
    {
        var (ann, bob) = Begin();
        Claim(ann, Ann);
        // Bob plays on, so nobody has won yet.
        for (int i = 0; i < 20; i++, _slept += 400, Thread.Sleep(50)) Assert.Equal(200, bob.Sync(_room.Id, -1, Shot(Bob)));
        bob.Dispose();
        Assert.Equal((int)Ann, ann.Next(push => push.FightEndPush).WinnerUid);
        ann.Dispose();
    }

    /// <summary>A player who leaves has as long to come back as to enter the fight.</summary>
    [Fact]
    public void WhoStaysAwayInTheMiddleHasLost()
    {
        var (ann, bob) = Begin();
        bob.Dispose();
        for (long left = SteadyClock.Milliseconds; SteadyClock.Milliseconds - left < 1000; Thread.Sleep(50))
            Assert.Equal(200, ann.Sync(_room.Id, -1, Shot(Ann)));
        int answer;
        do
        {
            _slept += 400;
            Thread.Sleep(50);
        }
        while ((answer = ann.Sync(_room.Id, -1, Shot(Ann))) == 200);
        Assert.Equal((1112, (int)Ann), (answer, ann.Next(push => push.FightEndPush).WinnerUid));
        ann.Dispose();
    }

    /// <summary>
    /// If the server's machine sleeps or its clock is set ahead, neither player counts as away, whoever is heard first. A fight for which both still
    /// load the street begins afterwards.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFightOutlivesItsMachinesSleep(bool beforeItBegins)
    {
        if (beforeItBegins) Sleep();
        var (ann, bob) = Begin();
        if (!beforeItBegins) Sleep();
        for (int i = 0; i < 10; i++, Thread.Sleep(50)) Assert.Equal(200, ann.Sync(_room.Id, -1, Shot(Ann)));
        Assert.Equal(200, bob.Sync(_room.Id, -1, Shot(Bob)));
        ann.Dispose();
        bob.Dispose();

        void Sleep()
        {
            _slept = 30_000;
            Thread.Sleep(200);   // the room notices it
        }
    }

    /// <summary>Both games then compute the rest of the fight, and know who was better.</summary>
    [Fact]
    public void AFightWhoseEndWasSleptThroughHasAWinner()
    {
        var (ann, bob) = Begin();
        _slept = (_room.Seconds + 10) * 1000;
        Thread.Sleep(200);   // the room notices it
        Claim(ann, Ann);
        Claim(bob, Ann);
        Assert.Equal((int)Ann, bob.Next(push => push.FightEndPush).WinnerUid);
        ann.Dispose();
        bob.Dispose();
    }

    /// <summary>If a second game signs in with the same account, both would fight for the player. The first one must hear that its place is taken.</summary>
    [Fact]
    public void ASecondGameOfThePlayerEndsTheFirst()
    {
        var (ann, bob) = Begin();
        using var second = new FightPeer(_server.Port, Ann);
        Assert.Equal(200, second.Login(AnnsSecret));
        int code;
        do code = ann.Read().Response?.RetCode ?? 0;
        while (code == 0);
        Assert.Equal(205, code);
        Assert.Equal(200, second.Sync(_room.Id, 0));
        ann.Dispose();
        bob.Dispose();
    }

    /// <summary>A game gives up a connection that stands still, and makes a new one. What it sent before can still arrive then.</summary>
    [Fact]
    public void ALateLoginDoesntPutThePlayerOut()
    {
        using var late = new FightPeer(_server.Port, Ann);
        Assert.Equal(205, late.Sync(_room.Id, 0));   // now the server has the connection
        var (ann, bob) = Begin();
        late.Login(AnnsSecret);
        Assert.Throws<EndOfStreamException>(() => late.Next(push => push.FightEndPush));
        Assert.Equal(200, ann.Sync(_room.Id, -1, Shot(Ann)));
        Assert.NotNull(ann.Next(WithShots));
        ann.Dispose();
        bob.Dispose();
    }

    [Fact]
    public void WhoFloodsTheFightIsCutOff()
    {
        var (ann, bob) = Begin();
        var flood = Enumerable.Repeat(Shot(Ann), 100).ToArray();
        int sent = 0;
        Assert.ThrowsAny<IOException>(() =>
        {
            for (; sent < 1000; sent++) ann.Sync(_room.Id, -1, flood);
        });
        Assert.InRange(sent, 5, 50);
        Assert.Equal(200, bob.Sync(_room.Id, -1, Shot(Bob)));   // Ann's flood doesn't disturb Bob
        Assert.Equal(Bob, bob.Next(push => push.FightMsgSyncPush?.FightMsg.LastOrDefault(message => message.Shoot.PlayerId == Bob)).Shoot.PlayerId);
        ann.Dispose();
        bob.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoIsLeftAloneIsToldSo(bool inTheFight)
    {
        var ann = inTheFight ? Begin().Ann : new FightPeer(_server.Port, Ann);
        if (!inTheFight)
        {
            Assert.Equal(200, ann.Login(AnnsSecret));
            LetTimePass(ann);
        }
        else _server.Open(new FightRoom(Player(Bob, BobsSecret, 1), Player(99, AnnsSecret, 2), seed: 1));   // Bob has joined another fight
        var end = ann.Next(push => push.FightEndPush);
        Assert.Equal(inTheFight ? (0, (int)Ann) : (2, -1), (end.FightEndType, end.WinnerUid));
        ann.Dispose();
    }

    /// <summary>If a player's game is closed before the fight begins, only the other one counts as there at its end.</summary>
    [Fact]
    public void ItIsKnownWhoWaitedForAFightThatNeverBegan()
    {
        using FightPeer ann = new(_server.Port, Ann), bob = new(_server.Port, Bob);
        Assert.Equal((200, 200), (ann.Login(AnnsSecret), bob.Login(BobsSecret)));
        bob.Dispose();
        LetTimePass(ann);
        Assert.Equal([Ann], _room.StoodUp);
    }

    /// <summary>Waits until the room gives up the fight, because a player isn't ready. The clock goes fast, but doesn't jump as after a sleep.</summary>
    /// <param name="present">A player who is heard meanwhile.</param>
    void LetTimePass(FightPeer present)
    {
        while (_room.StoodUp == null)
        {
            _slept += 700;
            Thread.Sleep(50);
            present.Ask(request => request.ClientHeartbeatParams = new());
        }
    }

    /// <summary>A player whose game stood still while the street loaded must not hear that the other one has left.</summary>
    [Fact]
    public void WhoComesTooLateIsToldWhoHasWaited()
    {
        using FightPeer ann = new(_server.Port, Ann), bob = new(_server.Port, Bob);
        Assert.Equal((200, 200), (ann.Login(AnnsSecret), bob.Login(BobsSecret)));
        Assert.Equal(200, bob.Ask(request => request.PlayerReadyParams = new() { RoomId = _room.Id }));
        LetTimePass(bob);
        var end = ann.Next(push => push.FightEndPush);
        Assert.Equal((2, (int)Bob), (end.FightEndType, end.WinnerUid));
    }

    /// <summary>A player who stays away loses the round of a brawl, because the next round needs a winner.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoStaysAwayLosesWhereThereMustBeAWinner(bool wasThere)
    {
        var room = new FightRoom(Player(Ann, AnnsSecret, 1), Player(Bob, BobsSecret, 2), seed: 1, patience: 500, forfeitAfter: 300);
        _server.Open(room);
        using FightPeer ann = new(_server.Port, Ann), bob = new(_server.Port, Bob);
        Assert.Equal(200, ann.Login(AnnsSecret));
        if (wasThere) Assert.Equal(200, bob.Login(BobsSecret));
        bob.Dispose();
        var end = ann.Next(push => push.FightEndPush);
        Assert.Equal((0, (int)Ann), (end.FightEndType, end.WinnerUid));
    }

    [Fact]
    public void WhatCantBeReadIsSaidSo()
    {
        using var tcp = new TcpClient("127.0.0.1", _server.Port);
        tcp.GetStream().Write([4, .. "????"u8]);
        Assert.True(tcp.GetStream().ReadByte() > 0);
        tcp.GetStream().Write([0xff, 0xff, 0xff, 0xff, 0xff]);
        tcp.ReceiveTimeout = 5000;
        Assert.Equal(0, Drain(tcp.GetStream()));
    }

    static int Drain(NetworkStream stream)
    {
        var buffer = new byte[256];
        while (stream.Read(buffer) > 0) { }
        return 0;
    }
}
