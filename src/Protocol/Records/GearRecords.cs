/// <summary>A drone or a battle prop.</summary>
public interface IServerGearInfo;

public class ServerWeaponInfo
{
    public int weaponId, weaponCount, weaponLevel;

    /// <summary>The id of the gun's skin, which is a cloth part.</summary>
    public int skin;
}

public class ServerWeaponListInfo
{
    public OrderedDictionary<int, ServerWeaponInfo>? weapons;
}

public class ServerClothInfo
{
    public enum State { New = 0, Read = 1 }

    /// <summary>The number of a ClothPartType. 22 is a set.</summary>
    public int clothType;
    public int clothpartId, clothCount;
    public State state;
}

public class ServerClothListInfo
{
    public OrderedDictionary<int, ServerClothInfo>? clothList;
}

public class ServerPropInfo : IServerGearInfo
{
    public int propId, propCount, propLevel;
}

public class ServerPropListInfo
{
    public OrderedDictionary<int, ServerPropInfo> props = [];
}

public class ServerDroneInfo : IServerGearInfo
{
    /// <summary>The id of the drone's level record, by which owned drones are listed.</summary>
    public int droneLevelId;

    /// <summary>The id of the drone's prop record.</summary>
    public int droneId;
    public int droneCount, droneLevel;
}

public class ServerDroneListInfo
{
    public OrderedDictionary<int, ServerDroneInfo>? drones;
}

public class ServerEquipSlotInfo
{
    public int equipSlotId, equipSlotLevel;
}

public class ServerEquipSlotListInfo
{
    public OrderedDictionary<int, ServerEquipSlotInfo>? slots;
}

public class ServerEquipSetInfo
{
    /// <summary>The drones of each set, by the set's index. Null is an empty slot.</summary>
    public OrderedDictionary<int, List<ServerDroneInfo?>>? droneSets;
    public OrderedDictionary<int, List<ServerPropInfo?>>? propSets;
}
