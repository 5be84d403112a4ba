using Kx.Battle;
using Protobuf;

/// <summary>
/// Makes the stage of a recorded duel between two machine players. The record gives a behaviour only to the opponent, so the first player gets his
/// own here.
/// </summary>
public static class Recording
{
    public static BattleStageConfig Stage(BattleServices services, FightSave save)
    {
        var stage = ProtoConvertUtil.StageFromSave(services, save)
            ?? throw new InvalidDataException("the record has no stage");
        foreach (var player in stage.players)
            if (player.player.enableAi)
                player.logicBehaviorData ??=
                    services.Trees.OpponentLogic(services.Config.Get<TblAiPlayerData>(player.player.serverId), player.carryProps);
        return stage;
    }
}
