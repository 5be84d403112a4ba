/// <summary>One of the five loadout sets: four drones and three skills; an empty slot is null.</summary>
public class GearSetUp
{
    public int Index;
    public List<ServerDroneInfo?> Drones = [];
    public List<ServerPropInfo?> Props = [];

    public bool IsEmpty => Drones.TrueForAll(drone => drone == null) && Props.TrueForAll(skill => skill == null);
}
