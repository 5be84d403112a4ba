/// <summary>One of the five loadout sets: four drones and three skills; an empty slot is null.</summary>
public class GearSetUp
{
    public int Index;
    public List<ServerDroneInfo?> Drones = [];
    public List<ServerPropInfo?> Props = [];

    /// <summary>Whether the set holds this drone at the same level, or this skill.</summary>
    public bool Holds(IServerGearInfo gear) => gear switch
    {
        ServerDroneInfo drone => Drones.Exists(d => d?.droneLevelId == drone.droneLevelId),
        ServerPropInfo skill => Props.Exists(p => p?.propId == skill.propId),
        _ => false,
    };

    public bool IsEmpty => Drones.TrueForAll(drone => drone == null) && Props.TrueForAll(skill => skill == null);
}
