using System.ComponentModel;
using System.Globalization;

/// <summary>
/// Options and actions for testers. Their panel lists the public properties and methods of <see cref="Current"/> by category. Options that are kept
/// on the device are stored at each change.
/// </summary>
public sealed partial class TvOptions
{
    const string Top = "置顶", InFight = "战斗内工具", Tools = "工具", Gains = "资源获得", Show = "运营";

    /// <summary>The categories in the panel's order, each with a name in Latin letters for machines that can't show the Chinese one.</summary>
    public static readonly (string Category, string Latin)[] Categories =
        [(Top, "Game"), (InFight, "In a fight"), (Tools, "Tools"), (Gains, "Gifts"), (Show, "Shown")];

    public static TvOptions Current { get; } = new();

    public static TvOptionsLocalInfo LocalInfo { get; private set; } = new();

    public static void LoadFromLocal()
    {
        string text = UserStorage.GetString(TvOptionsLocalInfo.SaveKey, "", device: true) ?? "";
        LocalInfo = new();
        try
        {
            if (text.Length > 0) LocalInfo = JsonMapper.ToObject<TvOptionsLocalInfo>(text);
        }
        catch (System.Text.Json.JsonException) { LogUtil.Instance?.Warn("the stored options can't be read"); }
        LocalInfo.InitInfo();
    }

    public static void SaveToLocal()
    {
        UserStorage.SetString(TvOptionsLocalInfo.SaveKey, JsonMapper.ToText(LocalInfo), device: true);
        LocalInfo.SelfCarryDirty = true;
    }

    static void Keep(Action change)
    {
        change();
        SaveToLocal();
    }

    [Category(Top), DisplayName("服务器环境")] public ServerEnvironment ServerEnv { get => App.Environment; set => App.Environment = value; }
    [Category(Top), DisplayName("UID")] public string Uid => App.ModelManager.GetModel<PlatUserModel>().Uid.ToString(CultureInfo.InvariantCulture);
    [Category(Top), DisplayName("资源更新")] public void ResUpdate() => App.EventManager.Fire("GE:ResUpdate");
    [Category(Top), DisplayName("游戏更新")] public void GameUpdate() => App.EventManager.Fire("GE:GameUpdate");
    [Category(Top), DisplayName("切换服务器")] public void ChangeServer() => App.EventManager.Fire("GE:ChangeServer");
    [Category(Top), DisplayName("退出战斗"), First] public void QuitFight() => WorldRoot.Instance.OrNull()?.FightWorld?.QuitFight();

    [Category(Top), DisplayName("清理本地缓存"), First]
    public void ClearLocalStorage() => ServerEnv = App.Environment;

    [Category(Top), DisplayName("打开段位升级"), First] public void OpenReputationLvUpUI() =>
        App.GameUIManager.PushPage(Assets.Root + "Reputation/FinalRankingLvUpUI.prefab");

    [Category(InFight), DisplayName("战斗内道具ID")] public BattlePropId InBattlePropId
    {
        get => LocalInfo.InBattlePropId;
        set => Keep(() => LocalInfo.InBattlePropId = value);
    }
    [Category(InFight), DisplayName("敌方携带枪支")] public GunId EnemyCarryGunId
    {
        get => LocalInfo.EnemyCarryGunId;
        set => Keep(() => LocalInfo.EnemyCarryGunId = value);
    }
    [Category(InFight), DisplayName("敌方携带僚机1")] public DronePropId EnemyCarryDrone1 { get => Drone(0); set => SetDrone(0, value); }
    [Category(InFight), DisplayName("敌方携带僚机2")] public DronePropId EnemyCarryDrone2 { get => Drone(1); set => SetDrone(1, value); }
    [Category(InFight), DisplayName("敌方携带僚机3")] public DronePropId EnemyCarryDrone3 { get => Drone(2); set => SetDrone(2, value); }
    [Category(InFight), DisplayName("敌方携带僚机4")] public DronePropId EnemyCarryDrone4 { get => Drone(3); set => SetDrone(3, value); }
    [Category(InFight), DisplayName("敌方携带主动技1")] public ActivePropId EnemyCarryProp1 { get => Skill(0); set => SetSkill(0, value); }
    [Category(InFight), DisplayName("敌方携带主动技2")] public ActivePropId EnemyCarryProp2 { get => Skill(1); set => SetSkill(1, value); }
    [Category(InFight), DisplayName("敌方携带主动技3")] public ActivePropId EnemyCarryProp3 { get => Skill(2); set => SetSkill(2, value); }
    [Category(InFight), DisplayName("是否覆盖Ai枪支")] public bool OverrideAiEnemyGun
    {
        get => LocalInfo.OverrideAiEnemyGun;
        set => Keep(() => LocalInfo.OverrideAiEnemyGun = value);
    }
    [Category(InFight), DisplayName("是否覆盖Ai僚机")] public bool OverrideAiEnemyDrone
    {
        get => LocalInfo.OverrideAiEnemyDrone;
        set => Keep(() => LocalInfo.OverrideAiEnemyDrone = value);
    }
    [Category(InFight), DisplayName("是否覆盖Ai主动技")] public bool OverrideAiEnemyProp
    {
        get => LocalInfo.OverrideAiEnemyProp;
        set => Keep(() => LocalInfo.OverrideAiEnemyProp = value);
    }
    [Category(InFight), DisplayName("AI是否攻击")] public bool EnableAiEnemyAttack
    {
        get => LocalInfo.EnableAiEnemyAttack;
        set => Keep(() => LocalInfo.EnableAiEnemyAttack = value);
    }
    [Category(InFight), DisplayName("开启后视镜")] public bool EnableReverseWorld
    {
        get => LocalInfo.EnableReverseWorld;
        set => Keep(() => LocalInfo.EnableReverseWorld = value);
    }
    [Category(InFight), DisplayName("开启QA日志")] public bool EnableQaLog
    {
        get => LocalInfo.EnableQaLog;
        set => Keep(() => App.OpenQALog = LocalInfo.EnableQaLog = value);
    }

    [Category(Tools), DisplayName("是否开启新手引导")] public bool EnableGuide
    {
        get => LocalInfo.EnableGuide;
        set => Keep(() => LocalInfo.EnableGuide = value);
    }
    [Category(Tools), DisplayName("开启NIREL")] public bool EnableNirel
    {
        get => LocalInfo.EnableNirel;
        set => Keep(() => LocalInfo.EnableNirel = value);
    }

    [Category(Gains), DisplayName("资源ID")] public string GmResSid { get; set; } = ItemIds.COIN.ToString(CultureInfo.InvariantCulture);
    [Category(Gains), DisplayName("资源数量")] public int GmResCount { get; set; } = 10000;

    [Category(Show), DisplayName("不显示准星")] public void DisPlayAim() => App.ShowAim = false;
    [Category(Show), DisplayName("显示准星")] public void PlayAim() => App.ShowAim = true;
    [Category(Show), DisplayName("不播飙血")] public void DisPlayBlood() => App.ShowBlood = false;
    [Category(Show), DisplayName("播飙血")] public void PlayBlood() => App.ShowBlood = true;

    static DronePropId Drone(int i) => LocalInfo.EnemyCarryDrones?[i] ?? DronePropId.None;
    static ActivePropId Skill(int i) => LocalInfo.EnemyCarryPropIds?[i] ?? ActivePropId.None;
    static void SetDrone(int i, DronePropId drone) => Keep(() => LocalInfo.EnemyCarryDrones![i] = drone);
    static void SetSkill(int i, ActivePropId skill) => Keep(() => LocalInfo.EnemyCarryPropIds![i] = skill);
}

/// <summary>Places an option or action before the others of its category.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
sealed class FirstAttribute : Attribute;
