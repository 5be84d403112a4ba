using Protobuf;

public class LockstepTests
{
    const long First = 1, Second = 2;

    static Duel Peer(long self)
    {
        var services = GameContent.NewServices();
        Loadout one = new() { Gun = 1003001, Props = [1100041, 1100042, 1100040], Drones = [1100045, 1100049] };
        Loadout two = new() { Gun = 1002001, Props = [1100044, 1100039, 1100007], Drones = [1100046, 1100048] };
        var stage = Duel.Stage(services, 31, one, two);
        stage.players[1].userId = Second;
        stage.players.ForEach(player => (player.player.enableAi, player.logicBehaviorData) = (false, null));
        stage.selfUserId = self;
        (stage.selfSideType, stage.enemySideType) = self == First ? (SideType.S1, SideType.S8) : (SideType.S8, SideType.S1);
        var duel = new Duel(services, stage);
        duel.Begin();
        return duel;
    }

    /// <summary>
    /// Two people fight on two machines. Shots are fired at once, but hits and prop uses come back from the server some frames later.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(10)]
    public void BothMachinesSeeOneFight(int delay)
    {
        using var errors = new Errors();
        Duel[] peers = [Peer(First), Peer(Second)];
        Person[] people = [new(peers[0].World, First), new(peers[1].World, Second)];
        using var _ = peers[0];
        using var __ = peers[1];
        while (!peers[0].IsOver && peers[0].World.FrameId < 1200)
        {
            List<FightMsg> messages = [];
            foreach (var person in people) person.Play(input => messages.Add(ProtoConvertUtil.InputActionToProto(input)!));
            int frame = peers[0].World.FrameId + delay;
            foreach (var peer in peers)
            {
                peer.World.AddPlayerInputs([.. messages.Select(message => message.Clone())], [.. messages.Select(_ => frame)]);
                peer.Step();
            }
            Assert.Equal((frame, peers[0].World.StateHash(shared: true)), (frame, peers[1].World.StateHash(shared: true)));
        }
        Assert.All(people, person => Assert.True(person.Hits > 10));
        Assert.Equal(peers[0].World.Result.winnerSide, peers[1].World.Result.winnerSide);
        if (peers[0].IsOver) Assert.NotEqual(peers[0].World.Result.resultType, peers[1].World.Result.resultType);
    }

    /// <summary>When the time is up between two people, both games must name the same winner to the fight server. It can't compare their health.</summary>
    [Theory]
    [InlineData(First)]
    [InlineData(Second)]
    public void BothMachinesNameTheBetterOneWhenTheTimeIsUp(long self)
    {
        using var errors = new Errors();
        var services = GameContent.NewServices();
        var stage = Duel.Stage(services, 31, new(), new());
        (stage.players[0].userId, stage.players[1].userId) = (First, Second);
        stage = ProtoConvertUtil.StageFromMatchSuccessProto(services, ProtoConvertUtil.StageToMatchSuccessProto(stage), self)!;
        stage.players.ForEach(player => player.player.enableAi = false);
        using var duel = new Duel(services, stage);
        duel.Begin();
        duel.World.GetPlayer(First)!.elem.health.cur -= 5;
        while (!duel.IsOver && duel.World.FrameId < 2400) duel.Step();
        Assert.Equal((true, Second), (duel.World.Result.isOverTime, duel.World.Result.winnerUserId));
    }

    /// <summary>
    /// The restarted game doesn't know a shot that was lost with the connection. Its next shot must still have a new number, or it doesn't count.
    /// </summary>
    [Fact]
    public void WhoComesBackFiresShotsThatCount()
    {
        using var errors = new Errors();
        using Duel before = Peer(First), after = Peer(First);
        List<FightMsg> told = [];
        var person = new Person(before.World, First);
        for (int frame = 1; told.Count < 5; frame++)
        {
            before.Step();
            person.Play(Tell);
        }
        told.RemoveAt(2);
        after.World.AddPlayerInputs(told, [.. told.Select((_, index) => index + 1)]);
        for (int frame = 0; frame < 5; frame++) after.Step();
        person = new(after.World, First);
        for (int count = told.Count; told.Count == count; after.Step()) person.Play(Tell);
        Assert.Distinct(told.Select(message => message.Shoot.BulletHitInfo.BulletInsId));

        void Tell(BattleInputAction input)
        {
            if (ProtoConvertUtil.InputActionToProto(input) is { Shoot: not null } message) told.Add(message);
        }
    }
}
