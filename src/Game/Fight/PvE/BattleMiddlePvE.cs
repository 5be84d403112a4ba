/// <summary>What one kind of fight does besides the simulation. Only the shooting range is made this way.</summary>
public interface IBattleMiddle
{
    void Awake();
    void Start();
    void Update(float deltaTime);
    void HandleInput(BattleInputAction input);
    void OnGameOver(BattleResult result);
    void OnApplicationPause(object?[] objs);
    void OnApplicationResume(object?[] objs);
    void Quit();
}

/// <summary>Loads the stage of the shooting range and makes its fight, which needs no server.</summary>
public sealed class BattleMiddlePvE : HashObject, IBattleMiddle
{
    const string StageFile = Assets.Root + "PvE/Stages/{0}/{0}.json", StageId = "1600101";

    /// <summary>The player level by whose weights the figures of the shooting range get their clothes. Lower levels have less choice.</summary>
    const int OutfitLevel = 20;

    FightWorld m_FightWorld = null!;

    public bool IsLoaded { get; private set; }

    public void Init(FightWorld fightWorld)
    {
        m_FightWorld = fightWorld;
        IsLoaded = false;
        var steps = new FightSteps("BattleMiddlePvE", fightWorld).DisableTouch()
            .Open(FightPages.Loading, static () => App.GameUIManager.MessageLayer)
            .CloseEntry()
            .Do(() => fightWorld.StageConfig = MakeStageConfig())
            .Do(fightWorld.RemoveLobby);
        FightIntro.AddLoading(steps, fightWorld, 60, 80);
        steps.Close(FightPages.Loading).Do(fightWorld.BattleView.InitSpawn).EnableTouch().Do(() => IsLoaded = true).Run();
    }

    public static AuthoredStage LoadStage()
    {
        string file = string.Format(System.Globalization.CultureInfo.InvariantCulture, StageFile, StageId);
        return AuthoredStage.Load(App.GameResManager.GetRes<TextAsset>(file)!.Text, StageId);
    }

    public BattleStageConfig MakeStageConfig()
    {
        var model = m_FightWorld.BattleModel;
        var stage = LoadStage();
        long uid = App.ModelManager.GetModel<PlatUserModel>().Uid, now = App.TimeManager.HttpLocalMilliTimeStamp;
        model.BgIndex = stage.Root.SceneBg;
        var own = stage.Root.Roles.Find(role => role.RoleT == RoleType.Player)!;
        var config = new BattleStageConfig
        {
            basicSetting = App.GameConfigManager.GetConfigValue<TblBasicData>(BattleWorldConfig.BasicSid)!,
            randomSeed = FightSeed.Of(now), matchSuccessTime = now, fightStartTime = now, selfUserId = uid, selfSideType = own.Side,
            enemySideType = stage.Root.Roles.Find(role => role.RoleT == RoleType.AI)!.Side,
            roleList = [.. stage.Root.Roles.Select(role => new Role { Side = role.Side, RoleT = role.RoleT, Uid = role == own ? uid : role.Uid })],
            players = [App.ModelManager.GetModel<PvEModel>().Equipped(FightModel.CreateBattlePlayerConfig(own.Side))],
        };
        config.settlement = AnalysisSettlemnt(stage);
        config.makers = stage.GetMakers(model);
        config.elements = AnalysisTree(stage);
        model.InitWithStageConfig(config);
        return config;
    }

    static BattleStageConfig_Settlement? AnalysisSettlemnt(AuthoredStage stage)
    {
        var settlement = stage.GetSettlement();
        if (settlement == null) LogUtil.Error("关卡结算标准错误，请配合结算标准");   // "the stage doesn't say how it ends"
        return settlement;
    }

    List<BattleStageConfig_Player> AnalysisTree(AuthoredStage stage)
    {
        var elements = stage.GetElements(m_FightWorld.BattleModel);
        foreach (var element in elements) element.playerClothParts ??= Outfit(element.weapon);
        return elements;
    }

    /// <summary>
    /// Chooses clothes at random for a figure of the shooting range that holds a gun. Figures without one wear none.
    /// </summary>
    static List<int> Outfit(TblWeaponLevel? gun)
    {
        if (gun == null) return [];
        var known = new ServerFightAiInfo { weaponId = int.Parse(gun.weaponId, System.Globalization.CultureInfo.InvariantCulture), weaponLv = 1 };
        var level = TblUserLevel.FromUserLevel(App.GameConfigManager.Tables, OutfitLevel)!;
        return [.. FightAIInfo.GetClothPartsFromAiInfo(known, level, null).PartSids];
    }

    public void HandleInput(BattleInputAction input) => m_FightWorld.BattleModel.AddInputAction(input);

    public void OnGameOver(BattleResult result) =>
        m_FightWorld.BattleView.HandleViewAction(new BattleViewActionResult { winnerSide = result.winnerSide, resultType = result.resultType });

    public void Awake() { }
    public void Start() { }
    public void Update(float deltaTime) { }
    public void OnApplicationPause(object?[] objs) { }
    public void OnApplicationResume(object?[] objs) { }
    public void Quit() { }
    public void CheckStartBattle() { }
}
