using Google.Protobuf;
using Protobuf;

public class MessageTests
{
    static readonly Loadout s_full = new()
    {
        Gun = 1003001, Props = [1100041, 1100043, 1100039], Drones = [1100045, 1100049], Picks = [3400001],
    };

    [Fact]
    public void AStageSurvivesTheWayThroughItsRecord()
    {
        using var arena = new Arena(s_full, s_full with { Character = GameContent.Tables.Need<TblAiPlayerData>(1310015) }, alive: true,
            change: stage =>
        {
            stage.players[0].playerName = "50%25%2B1"; // "50%+1", encoded
            stage.players[0].carryProps![1] = null;
            stage.players[0].playerClothParts = [2801001];
            stage.matchSuccessTime = 5;
        });
        var record = MatchSuccessPush.Parser.ParseFrom(ProtoConvertUtil.StageToMatchSuccessProto(arena.World.StageConfig).ToByteArray());
        var stage = ProtoConvertUtil.StageFromMatchSuccessProto(arena.Services, record, Duel.SelfId)!;
        Assert.Equal((SideType.S1, SideType.S8, Duel.SelfId, 1), (stage.selfSideType, stage.enemySideType, stage.selfUserId, stage.randomSeed));
        Assert.NotNull(stage.settlement);

        var (self, other) = (stage.players[0], stage.players[1]);
        Assert.Equal("50%+1", self.playerName);
        Assert.Equal(["3141003", "", "3139003"], self.carryProps!.Select(prop => prop?.serverId ?? ""));
        Assert.Equal(["5000003", "5004003", "", ""], self.carryDrones!.Select(drone => drone?.serverId ?? ""));
        Assert.Equal(("3003003", 4, 2801001, 1),
            (self.weapon!.serverId, self.equips!.Count, self.playerClothParts!.Single(), self.brawlChooseItems!.Count));
        var character = GameContent.Tables.Need<TblAiPlayerData>(1310015);
        Assert.Equal(("1310015", character.accuracy, true), (other.player.serverId, other.player.aiShootAccuracy, other.player.enableAi));
        Assert.Equal(character.behaviourId.Count, other.logicBehaviorData!.ChildNodes.Count);
        Assert.Null(self.logicBehaviorData);
    }

    [Fact]
    public void AnIncompleteRecordIsRefused()
    {
        using var arena = new Arena();
        var record = ProtoConvertUtil.StageToMatchSuccessProto(arena.World.StageConfig);
        Assert.Null(ProtoConvertUtil.StageFromMatchSuccessProto(arena.Services, null, 1));
        Assert.Null(ProtoConvertUtil.StageFromMatchSuccessProto(arena.Services, record, 77));
        record.PlayerStatusInfoList.Remove(-1);
        Assert.Null(ProtoConvertUtil.StageFromMatchSuccessProto(arena.Services, record, 1));
        Assert.Equal(2, arena.Errors.Take().Split('\n').Length);
    }

    static FightMsg Shot(int bullet, BattleElement target, Action<BulletHitInfo>? spoil = null, long player = Duel.SelfId)
    {
        var info = new BulletHitInfo { BulletInsId = bullet, ShotPart = { 1200002 }, ShotPos = { 1, 2 }, ShotPlayerInsId = { target.insId } };
        spoil?.Invoke(info);
        return new() { Shoot = new() { PlayerId = player, BulletHitInfo = info } };
    }

    [Fact]
    public void MessagesThatMakeNoSenseAreDroppedAndTheFightGoesOn()
    {
        using var arena = new Arena();
        var other = arena.Other;
        FightMsg[] bad =
        [
            new(),
            new() { Shoot = new() { PlayerId = Duel.SelfId } },
            Shot(1, other, player: 99),
            new() { UseProp = new() { PlayerId = 99 } },
            Shot(2, other, info => info.ShotPos.RemoveAt(1)),
            Shot(3, other, info => info.ShotPlayerInsId.Clear()),
            Shot(4, other, info => info.ShotPart[0] = 12345),
            Shot(5, other, info => info.ShotPos[0] = float.NaN),
            Shot(6, other, info => info.EmitPosX = float.PositiveInfinity),
        ];
        arena.World.AddPlayerInputs([.. bad, Shot(7, other), Shot(7, other), Shot(8, other, info => info.ShotPlayerInsId[0] = 4711)],
            [.. bad.Select(_ => 3), 3, 3, 3]);
        arena.World.AddPlayerInputs([Shot(9, other), Shot(10, other)], [2, 5]);
        arena.World.AddPlayerInputs([Shot(11, other)], []);
        arena.Step(10);
        Assert.Equal("3:1 3:0 5:1", arena.Told<BattleViewActionElemOnHitBullet>(shot => shot.hitProjectileCount));
        string errors = arena.Errors.Take();
        Assert.All(["dropped a shot of player 99", "dropped a prop use of player 99", "dropped a shot of player 1", "too late",
            "without a frame"], line => Assert.Contains(line, errors));
    }

    [Fact]
    public void AimPointsTravelInThousandths()
    {
        using var arena = new Arena();
        var message = ProtoConvertUtil.InputActionToProto(new BattleInputActionUseProp
        {
            userId = 1, propIndex = 1001, aimCenter = new(-1.2345f, 2, 0),
        })!;
        Assert.Equal((-1234, 2000), (message.UseProp.PropHitPosX, message.UseProp.PropHitPosY));
        Assert.Null(ProtoConvertUtil.InputActionToProto(new BattleInputActionStartAim()));
        arena.World.AddPlayerInputs([message], [1]);
        arena.Step();
        Assert.Equal(new(-1.234f, 2), arena.Self.input.castCenter);
    }
}
