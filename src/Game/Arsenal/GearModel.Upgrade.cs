using QoCore.Dc;

/// <summary>Upgrades and sales of drones and skills, and what the next level costs.</summary>
public partial class GearModel
{
    readonly Dictionary<int, GearLevelUpRequiresAttr> m_GearLevelUpRequires = [];

    static UserAssetModel Assets => App.ModelManager.GetModel<UserAssetModel>();

    /// <summary>What the player got with the server's last answer.</summary>
    IDictionary<int, int> Gains => m_GainInfo.ServerInfo?.resourceList ?? [];

    static int Key(IServerGearInfo gear) => gear is ServerDroneInfo drone ? drone.droneLevelId : ((ServerPropInfo)gear).propId;

    public GearLevelUpRequiresAttr? GetGearLevelUpRequiresAttr(GearInfo data) => m_GearLevelUpRequires.GetValueOrDefault(Key(data.data));

    GearLevelUpRequiresAttr Cached(int key)
    {
        if (!m_GearLevelUpRequires.TryGetValue(key, out var list)) m_GearLevelUpRequires.Add(key, list = new());
        return list;
    }

    /// <summary>Returns null at the highest level. Copies in a set and the copy that is upgraded don't count as spare.</summary>
    GearLevelUpRequiresAttr? DroneLevelUpRequiresAttr(ServerDroneInfo data, bool inUse)
    {
        var list = Cached(data.droneLevelId);
        if (App.GameConfigManager.GetConfigValue<TblDroneProp>(data.droneLevelId + 1) is not { } next) return null;
        int first = Id(App.GameConfigManager.GetConfigValue<TblPropertyData>(data.droneId)!.lvStartId);
        list.Clear();
        foreach (var (id, amount) in next.levelupCost ?? [])
            list.AddRequre(GameEnum.GetItemType(id) == ItemClass.RES ? new()
            {
                resId = id, resCount = amount, resRetainCount = Assets.GetOwnCount(id),
            } : new()
            {
                resId = data.droneId, resCount = amount, level = id - first + 1,
                resRetainCount = Math.Max(0, Math.Max(0, (m_DroneListInfo.GetOne(id)?.droneCount ?? 0) - 1) + (inUse ? 1 : 0) - GetInUseCount(id)),
            });
        return list;
    }

    GearLevelUpRequiresAttr? PropLevelUpRequiresAttr(ServerPropInfo data)
    {
        var list = Cached(data.propId);
        int first = Id(App.GameConfigManager.GetConfigValue<TblPropertyData>(data.propId)!.lvStartId);
        if (App.GameConfigManager.GetConfigValue<TblPropertyLevel>(first + data.propLevel) is not { } next) return null;
        list.Clear();
        foreach (var (id, amount) in next.levelupCost ?? [])
            list.AddRequre(GameEnum.GetItemType(id) == ItemClass.RES ? new()
            {
                resId = id, resCount = amount, resRetainCount = Assets.GetOwnCount(id),
            }
                : new() { resId = data.propId, resCount = amount, resRetainCount = m_PropListInfo.GetOne(id)?.propCount ?? 0,
                    level = id - first + 1 });
        return list;
    }

    /// <summary>Resolves with what the player got for the drones.</summary>
    public Promise<IDictionary<int, int>> SellDrone(int droneLevelId, int count) => App.GameHttpManager.DroneSell(droneLevelId, count).Then(
        _ =>
        {
            m_AllDronesInfoDirty = true;
            App.DCModel.CreateDcData<GearUIDroneSellDCData>().drone_id = droneLevelId;
            App.DCModel.Send<GearUIDroneSellDCData>();
            App.EventManager.Fire("Gear:SellSuccess");
            return PromiseUtil.Resolved(Gains);
        }).Failed(Failed);

    /// <summary>Resolves with what the player got besides the new level.</summary>
    public Promise<IDictionary<int, int>> Upgrade(GearInfo gearInfo)
    {
        var request = gearInfo.data switch
        {
            ServerDroneInfo drone => App.GameHttpManager.DroneLevelUp(drone.droneLevelId, gearInfo.inUse),
            ServerPropInfo skill => App.GameHttpManager.PropLevelUp(skill.propId),
            _ => PromiseUtil.Rejected<JsonMap>("neither a drone nor a skill"),
        };
        return request.Then(_ =>
        {
            MarkDirty(gearInfo.data);
            if (GearInSet(gearInfo.data, 0) != -1) TakePlace(gearInfo);
            DCUpgradeResult(gearInfo.data, null, true);
            App.EventManager.Fire("Gear:Upgrade");
            return PromiseUtil.Resolved(Gains);
        }).Failed(error =>
        {
            DCUpgradeResult(gearInfo.data, null, false);
            Failed(error);
        });
    }

    /// <summary>
    /// Reads the sets again: if upgrading a spare drone has used up the copy in a set, the server has put the upgraded one in its place.
    /// </summary>
    void TakePlace(GearInfo upgraded)
    {
        m_UserInfo.SetUpChanged = true;
        DealAllSetUpInfo();
        if (upgraded.data is not ServerDroneInfo { droneLevelId: var old }) return;
        upgraded.inUse |= GetInUseCount(old + 1) >= m_DroneListInfo.GetOne(old + 1)?.droneCount;
    }

    static void Failed(Exception error) => App.EventManager.Fire("Gear:SellFail");

    public static void DCUpgradeResult(IServerGearInfo data, IDictionary<int, int>? lacks, bool result)
    {
        if (data is ServerDroneInfo drone)
        {
            var dc = App.DCModel.CreateDcData<GearUIDroneUpgradeCData>();
            (dc.before_drone_id, dc.after_drone_id, dc.result, dc.lacks) = (drone.droneLevelId, drone.droneLevelId + 1, result, lacks);
            App.DCModel.Send<GearUIDroneUpgradeCData>();
        }
        else if (data is ServerPropInfo skill)
        {
            int id = GetPropLevelId(skill);
            var dc = App.DCModel.CreateDcData<GearUISkillUpgradeCData>();
            (dc.before_skill_id, dc.after_skill_id, dc.result, dc.lacks) = (id, id + 1, result, lacks);
            App.DCModel.Send<GearUISkillUpgradeCData>();
        }
    }
}
