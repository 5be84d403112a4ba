// This part resumes or ends fights that were cut off.
public sealed partial class MainUIBackPopQueue
{
    /// <summary>The share of a duel's time after which the duel isn't resumed any more.</summary>
    const float StillWorthIt = 0.8f;

    /// <summary>Resumes a brawl that was cut off. If a duel was cut off, too, its result is computed without the player.</summary>
    static Promise GoOnWithBrawl() => Brawl.CheckInBrawl().Then(static () =>
        Brawl.IsInBrawlStatus() && !CheckHasNetBattle() && EndMissed() is { } told ? told : PromiseUtil.Resolved());

    static Promise? ResumeOrEndDuel()
    {
        if (CheckHasNetBattle()) return null;
        if (EndMissed() is { } told) return told;
        App.ModelManager.GetModel<FightAiModel>().ClearData();
        App.ModelManager.GetModel<FightModel>().ClearData();
        return null;
    }

    /// <summary>
    /// Tells the server how a duel ended that the player has missed, and then deletes its save. The saved opponent is deleted at once, so that no
    /// brawl uses him.
    /// </summary>
    static Promise? EndMissed()
    {
        var model = App.ModelManager.GetModel<FightModel>();
        if (model.MissedResult == BattleResultType.None) return null;
        App.ModelManager.GetModel<FightAiModel>().ClearData();
        return App.ModelManager.GetModel<BattleRewardModel>().EndUnseen(model.MissedResult, model.MissedDeeds).Then(model.ClearData);
    }

    /// <summary>Resumes a duel that was cut off. Returns false if there is none, or if it can't go on.</summary>
    public static bool CheckHasNetBattle()
    {
        LogUtil.Instance?.Log("CheckHasNetBattle");
        if (App.GameDataManager.GetInfo<FightOverInfo>().IsInGuide())
        {
            LogUtil.Instance?.Log("CheckHasNetBattle in guide");
            return false;
        }
        var model = App.ModelManager.GetModel<FightModel>();
        if (model.FightStatus == 0) return false;
        if (model.EnemyType == 0) return model.FightStatus is 1 or 2 && !Brawl.IsInBrawlStatus() && Recover(BattleType.kNet);
        if (model.EnemyType != 1) return false;
        long elapsed = App.TimeManager.HttpSerMilliTimeStamp / 1000 - model.FightStartTime;
        if (!model.LoadFromLocal(App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo?.playId)) return TooLate("CheckHasNetBattle can not load fight save");
        bool isLate = !model.FightSave!.IsHeld && elapsed > StillWorthIt * ConfigConst.GetCommonConfig().pvpTime || Brawl.IsInBrawlStatus();
        if (FightWorld.ResultNow(model.FightSave, toItsEnd: isLate) is not { } missed) return TooLate("CheckHasNetBattle can not go on with fight save");
        (model.MissedResult, model.MissedDeeds) = missed;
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
