using System.Collections;
using System.ComponentModel;
using System.Globalization;

/// <summary>This part has the actions that testers can start.</summary>
public sealed partial class TvOptions
{
    [Category(InFight), DisplayName("敌方使用道具")] public void EnemyUseProp() => UseProp(enemy: true);
    [Category(InFight), DisplayName("我方使用道具")] public void SelfUseProp() => UseProp(enemy: false);

    /// <summary>
    /// Shows a clock above each skill's button, which counts down until the skill is ready. It follows the server's time, so that testers can compare
    /// it with the button.
    /// </summary>
    [Category(InFight), DisplayName("道具冷却时钟")] public void PropClocks()
    {
        if (WorldRoot.Instance.OrNull()?.FightWorld?.BattleView.MainUi.OrNull() is not { } page) return;
        for (int slot = 0; slot < page.PropBtns.Count; slot++)
        {
            var button = page.PropBtns[slot].Transform;
            if (button.Find("Clock") != null || button.Object is not { ActiveSelf: true }) continue;
            if (App.GameResManager.GetInstGameObject(Assets.Root + "Prefabs/Battle/UI/PropBtnStatus.prefab") is not { } clock) continue;
            clock.Name = "Clock";
            clock.Transform.SetParent(button, keepWorld: false);
            clock.Rect.AnchoredPosition = new(0, button.Object.Rect.Height);
            var status = clock.GetComponent<BattlePropBtnStatus>()!;
            status.slotId = slot;
            status.m_Icon.Sprite = status.m_IconGray.Sprite = page.PropBtns[slot].m_Icons[0].Sprite;
        }
    }

    /// <summary>Gives one player a new prop and lets him use it at once, aimed at the other one.</summary>
    static void UseProp(bool enemy)
    {
        if (WorldRoot.Instance.OrNull()?.FightWorld is not { FightStatus: FightStatus.kFighting } fight) return;
        var world = fight.BattleModel;
        var (actor, target) = (world.GetElement(world.SelfPlayerElemInsId), world.GetElement(world.EnemyPlayerElemInsId));
        if (enemy) (actor, target) = (target, actor);
        int id = (int)LocalInfo.InBattlePropId;
        if (actor == null || target == null || TblPropertyLevel.FromPropSid(world.Config, id, 1) is not { } level) return;
        actor.carryProps ??= [];
        var prop = BattleSpawnerSystem.CreatePropFromConfig(world, actor, actor.carryProps.Count, level)!;
        prop.status = BattlePropStatus.Idle;
        actor.carryProps.Add(prop);
        actor.nextUsePropFrame = world.FrameId + 1;
        fight.HandlePlayerInput(new BattleInputActionUseProp
        {
            elemInsId = actor.insId, frameId = world.FrameId, propId = id, propIndex = actor.carryProps.Count - 1, targetInsId = -1,
            aimCenter = new Vector3(target.transform3D.pos, 0),
        });
    }

    /// <summary>
    /// Replaces the gun of a machine opponent if testers have chosen one. Call this first, because the opponent's aim and the gun in its hand depend
    /// on the choice.
    /// </summary>
    public static void OverrideOpponentsGun(ServerFightAiInfo opponent)
    {
        if (App.WhiteList && LocalInfo is { OverrideAiEnemyGun: true, EnemyCarryGunId: not GunId.None }) opponent.weaponId = (int)LocalInfo.EnemyCarryGunId;
    }

    /// <summary>Replaces the props and drones of a machine opponent by the testers' choice, if they have switched this on.</summary>
    public static void OverrideOpponent(ref List<TblPropertyLevel?>? props, ref List<TblDroneProp?> drones)
    {
        if (!App.WhiteList) return;
        var (tables, options) = (App.GameConfigManager, LocalInfo);
        if (options.OverrideAiEnemyProp)
            props =
                [.. options.EnemyCarryPropIds!.Where(id => id != ActivePropId.None)
                .Select(id => TblPropertyLevel.FromPropSid(tables, (int)id, 1))];
        if (options.OverrideAiEnemyDrone)
            drones =
                [.. options.EnemyCarryDrones!.Where(id => id != DronePropId.None).Select(id => tables.GetConfigValue<TblDroneProp>((int)id))];
    }

    [Category(Tools), DisplayName("依次穿戴所有部件")] public void DressUpAllClothParts() => App.Instance.StartRoutine(WearAll());

    static IEnumerator WearAll()
    {
        var outfit = App.ModelManager.GetModel<DressModel>().OriginDressData;
        foreach (var part in App.GameConfigManager.GetConfigObjList<TblClothPart>())
        {
            int id = int.Parse(part.serverId, CultureInfo.InvariantCulture);
            outfit.PutOnClothPart(id);
            App.EventManager.Fire("MainUI:BtnAlterCloth", new DressAction(DressAction.ActionType.PutOn, part.type, id));
            yield return new WaitSeconds(0.1f);
        }
    }

    /// <summary>
    /// Writes a file about all that happened in the running fight, or in the last one that was cut off. Only works while `EnableQaLog` is on.
    /// </summary>
    [Category(Tools), DisplayName("导出本地战斗日志")]
    public void LoadLocalFightSave()
    {
        WorldRoot.Instance.OrNull()?.FightWorld?.BuildFightSave();
        var model = App.ModelManager.GetModel<FightModel>();
        if (model.LoadFromLocal()) FightWorld.FlashBackFightSave(model.FightSave!);
    }

    [Category(Gains), DisplayName("获得")]
    public void GmResource()
    {
        if (int.TryParse(GmResSid, CultureInfo.InvariantCulture, out int id)) Ask(new() { [id] = GmResCount });
    }

    [Category(Gains), DisplayName("解锁所有服装")]
    public void GmResourceAllCloth()
    {
        var tables = App.GameConfigManager;
        Ask(tables.GetConfigSidList<TblClothPart>().Concat(tables.GetConfigSidList<TblClothSet>())
            .ToDictionary(id => int.Parse(id, CultureInfo.InvariantCulture), _ => 1));
    }

    static void Ask(Dictionary<int, int> items) => App.GameHttpManager.GmResource(items);
}
