using Kx.Battle;
using Protobuf;

/// <summary>A recorded duel of two machine players. The record has a behaviour only for the opponent, so the other one's is added here.</summary>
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
