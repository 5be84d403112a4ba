using System.Globalization;

/// <summary>The player's guns by id.</summary>
public class WeaponListInfo : IInfo<ServerWeaponListInfo>
{
    public override void ChangeData(object? serverData) =>
        DictUtil.AddAndOverride(ServerInfo.weapons ??= [], DeserializeData<ServerWeaponListInfo>(serverData).weapons ?? []);

    public ServerWeaponInfo? GetOne(int sid) => ServerInfo?.weapons?.GetValueOrDefault(sid);

    public ServerWeaponInfo? GetOne(string sid) => GetOne(int.Parse(sid, CultureInfo.InvariantCulture));
}

/// <summary>The levels of the equipment slots.</summary>
public class EquipSlotListInfo : IInfo<ServerEquipSlotListInfo>
{
    public override void ChangeData(object? serverData) =>
        DictUtil.AddAndOverride(ServerInfo.slots ??= [], DeserializeData<ServerEquipSlotListInfo>(serverData).slots ?? []);

    public ServerEquipSlotInfo? GetOne(string sid) => ServerInfo?.slots?.GetValueOrDefault(int.Parse(sid, CultureInfo.InvariantCulture));
}

/// <summary>The player's battle props by id.</summary>
public class PropListInfo : IInfo<ServerPropListInfo>
{
    public override void ChangeData(object? serverData) =>
        DictUtil.AddAndOverride(ServerInfo.props, DeserializeData<ServerPropListInfo>(serverData).props);

    public bool HasAny() => ServerInfo?.props is { Count: > 0 };

    public ServerPropInfo? GetOne(int sid) => ServerInfo?.props.GetValueOrDefault(sid);

    public ServerPropInfo? GetOne(string sid) => GetOne(int.Parse(sid, CultureInfo.InvariantCulture));

    public void SetOwnCount(int sid, int count)
    {
        if (GetOne(sid) is { } prop) prop.propCount = count;
        else ServerInfo.props[sid] = new() { propId = sid, propCount = count, propLevel = 1 };
    }

    public void SetOwnCount(string sid, int count) => SetOwnCount(int.Parse(sid, CultureInfo.InvariantCulture), count);
}

/// <summary>The player's drones. The keys are the ids of drone levels, not of drones.</summary>
public class DroneListInfo : IInfo<ServerDroneListInfo>
{
    public override void ChangeData(object? serverData) =>
        DictUtil.AddAndOverride(ServerInfo.drones ??= [], DeserializeData<ServerDroneListInfo>(serverData).drones ?? []);

    public ServerDroneInfo? GetOne(int sid) => ServerInfo?.drones?.GetValueOrDefault(sid);

    public ServerDroneInfo? GetOne(string sid) => GetOne(int.Parse(sid, CultureInfo.InvariantCulture));

    public void SetOwnCount(int sid, int count)
    {
        if (GetOne(sid) is { } drone) drone.droneCount = count;
        else if (App.GameConfigManager.GetConfigValue<TblDroneProp>(sid) is { } conf)
            (ServerInfo.drones ??= [])[sid] = new() { droneLevelId = sid, droneCount = count, droneId = conf.propId, droneLevel = conf.level };
    }

    public void SetOwnCount(string sid, int count) => SetOwnCount(int.Parse(sid, CultureInfo.InvariantCulture), count);
}

/// <summary>The player's five sets of drones and skills for fights.</summary>
public class EquipSetInfo : IInfo<ServerEquipSetInfo>
{
    public override void ChangeData(object? serverData)
    {
        var change = DeserializeData<ServerEquipSetInfo>(serverData);
        DictUtil.AddAndOverride(ServerInfo.droneSets ??= [], change.droneSets ?? []);
        DictUtil.AddAndOverride(ServerInfo.propSets ??= [], change.propSets ?? []);
    }
}
