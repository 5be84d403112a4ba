// A duel that was cut off goes on, or is ended.
public sealed partial class MainUIBackPopQueue
{
    /// <summary>Share of a duel's time after which it isn't taken up again.</summary>
    const float StillWorthIt = 0.8f;

    /// <summary>Goes on with a brawl that was cut off. A duel that he has begun since then ends without him.</summary>
    static Promise GoOnWithBrawl() => Brawl.CheckInBrawl().Then(static () =>
        Brawl.IsInBrawlStatus() && !CheckHasNetBattle() && EndMissed() is { } told ? told : PromiseUtil.Resolved());

    /// <summary>Goes on with a duel that was cut off, or ends it.</summary>
    static Promise? Forget()
    {
        if (CheckHasNetBattle()) return null;
        if (EndMissed() is { } told) return told;
        App.ModelManager.GetModel<FightAiModel>().ClearData();
        App.ModelManager.GetModel<FightModel>().ClearData();
        return null;
    }

    /// <summary>What is saved of the duel stays until the server knows how it ended; its opponent goes at once, since a brawl would take him for its own.</summary>
    static Promise? EndMissed()
    {
        var model = App.ModelManager.GetModel<FightModel>();
        if (model.MissedResult == BattleResultType.None) return null;
        App.ModelManager.GetModel<FightAiModel>().ClearData();
        return App.ModelManager.GetModel<BattleRewardModel>().EndUnseen(model.MissedResult).Then(model.ClearData);
    }

    /// <summary>Goes on with a fight that was cut off.</summary>
    public static bool CheckHasNetBattle()
    {
        var model = App.ModelManager.GetModel<FightModel>();
        if (App.GameDataManager.GetInfo<FightOverInfo>().IsInGuide() || model.FightStatus == 0) return false;
        if (model.EnemyType == 0) return model.FightStatus is 1 or 2 && !Brawl.IsInBrawlStatus() && Recover(BattleType.kNet);
        if (model.EnemyType != 1) return false;
        long elapsed = App.TimeManager.HttpSerMilliTimeStamp / 1000 - model.FightStartTime;
        if (!model.LoadFromLocal(App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo?.playId)) return TooLate("CheckHasNetBattle can not load fight save");
        bool isLate = !model.FightSave!.IsHeld && elapsed > StillWorthIt * ConfigConst.GetCommonConfig().pvpTime || Brawl.IsInBrawlStatus();
        if (FightWorld.ResultNow(model.FightSave, toItsEnd: isLate) is not { } result) return TooLate("CheckHasNetBattle can not go on with fight save");
        model.MissedResult = result;
        if (isLate || model.MissedResult != BattleResultType.None) return TooLate("CheckHasNetBattle Ai fight already over");
        App.ModelManager.GetModel<FightAiModel>().LoadAiInfoData();
        return Recover(BattleType.kFake);

        static bool TooLate(string why)
        {
            LogUtil.Instance?.Warn(why);
            return false;
        }

        bool Recover(BattleType type)
        {
            model.FightStatus = 0;
            WorldRoot.Instance.FightWorld = new FightWorld(type, BattleEnteranceType.Recover);
            WorldRoot.Instance.FightWorld.Begin();
            return true;
        }
    }
}
