// This part makes the fight's stage: its players, its street and how it ends. It also saves the fight.
public sealed partial class FightWorld
{
    public BattleStageConfig? MakeStageConfig()
    {
        StageConfig = BattleType switch
        {
            BattleType.kNet => MakeStageConfig_Net(),
            BattleType.kFake => MakeStageConfig_Fake(FightModel.CreateBattlePlayerConfig(SideType.S1), IsFirstFights),
            _ => null,
        };
        TakePlace();
        return Init();
    }

    BattleStageConfig? Init()
    {
        if (StageConfig != null) BattleModel.InitWithStageConfig(StageConfig);
        return StageConfig;
    }

    static bool IsFirstFights =>
        (App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo?.pvpCnt ?? 0) < ConfigConst.GetCommonConfig().guideSettlementPVPCount;

    BattleStageConfig? MakeStageConfig_Net() =>
        ProtoConvertUtil.StageFromMatchSuccessProto(BattleModel.Services, NetSystem?.CurMatchSuccessPush,
            App.ModelManager.GetModel<PlatUserModel>().Uid);

    BattleStageConfig MakeStageConfig_Fake(BattleStageConfig_Player self, bool guide)
    {
        var enemy = FightAiModel.CreateBattlePlayerConfig(SideType.S8);
        var stage = new BattleStageConfig
        {
            matchSuccessTime = MatchSuccessTime,
            fightStartTime = MatchSuccessTime,
            randomSeed = FightSeed.Of(MatchSuccessTime),
            basicSetting = App.GameConfigManager.GetConfigValue<TblBasicData>(BattleWorldConfig.BasicSid)!,
            players = [self, enemy],
            roleList = [new() { Side = self.side, Uid = self.userId }, new() { Side = enemy.side, Uid = enemy.userId }],
            selfUserId = self.userId,
            selfSideType = self.side,
            enemySideType = enemy.side,
        };
        stage.SetRules(FightTrees.All, guide);
        return stage;
    }

    public BattleStageConfig? MakeStageConfig_BrawlFake()
    {
        StageConfig = MakeStageConfig_Fake(FightModel.CreateBrawlPlayerConfig(SideType.S1), guide: false);
        return Init();
    }

    public BattleStageConfig? MakeStageConfig_BrawlNet()
    {
        StageConfig = MakeStageConfig_Net();
        return Init();
    }

    public BattleStageConfig? MakeStageConfig_BrawlFakeRecover()
    {
        StageConfig = MakeStageConfig_Fake_FromRecover();
        return Init();
    }

    void TakePlace() => BattleModel.BgIndex = App.ModelManager.GetModel<FightMatchModel>().BgIndex;

    /// <summary>Makes the stage of a fight that goes on after a restart, from what the fight server tells or from the save.</summary>
    public BattleStageConfig? MakeStageConfigFromRecover()
    {
        StageConfig = BattleType == BattleType.kNet ? MakeStageConfig_Net() : MakeStageConfig_Fake_FromRecover();
        TakePlace();
        return Init();
    }

    BattleStageConfig? MakeStageConfig_Fake_FromRecover()
    {
        if (App.ModelManager.GetModel<FightModel>().FightSave is not { } save) return null;
        FightSave = save;
        var stage = ProtoConvertUtil.StageFromSave(BattleModel.Services, save);
        if (stage == null) return null;
        m_ReturnFrame = FrameNow(save);
        MatchSuccessTime = stage.matchSuccessTime;
        return stage;
    }

    /// <summary>The fight's id on the game server, or "range" for the shooting range, which that server doesn't know.</summary>
    string Id => BattleType == BattleType.kPvE ? "range" : App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo?.playId ?? "";

    public void BuildFightSave()
    {
        if (StageConfig == null || FightStatus == FightStatus.kNone) return;
        bool isLoading = FightStatus < FightStatus.kFighting;
        if (isLoading && FightSave.StartFight != null) return;   // a fight that was cut off before and is still loading keeps its old save
        FightSave = ProtoConvertUtil.SaveFight(BattleModel);
        FightSave.StartFight.InitFrameTime += FightPauseTime;
        FightSave.IsHeld = isLoading || m_FightPause;
        FightSave.FightId = Id;
        App.ModelManager.GetModel<FightModel>().WriteFightSave(FightSave);
    }
}

/// <summary>The behaviour trees of machine players, and those that decide how a fight ends. They come from the game's resources.</summary>
static class FightTrees
{
    public static BehaviourTrees All { get; } = new(static name =>
    {
        string path = $"{Assets.Root}Prefabs/Battle/AiBehaviour/{name}.json";
        return Assets.Has(path) ? App.GameResManager.GetRes<TextAsset>(path)?.Text : null;
    });
}
