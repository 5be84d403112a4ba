namespace Server;

/// <summary>
/// Sets that nobody has packed yet are stored without places. Each holds the best that the player owns, for a plan of its own, until he uses
/// or changes it.
/// </summary>
sealed partial class GameApi
{
    const int HeavyGlove = 1100006, BulletUmbrella = 1100007, HurriedBullet = 1100009, PaperPlanes = 1100039, Firecrackers = 1100040,
        Heartbreaker = 1100041, SpinningTop = 1100042, StrongJuice = 1100043, HeartSyrup = 1100044,
        Snout = 1100045, Peephole = 1100046, Doorman = 1100047, LiveWire = 1100048, MirrorBall = 1100049, LastBee = 1100050;

    /// <summary>What each set would rather hold, the dearest first; what is missing is made up from the rest.</summary>
    static readonly int[][] s_plans =
    [
        [HeartSyrup, Heartbreaker, StrongJuice, Snout, Doorman, LiveWire, Peephole],        // something of everything
        [PaperPlanes, Firecrackers, Heartbreaker, Snout, Peephole, LastBee, LiveWire],      // let others do the shooting
        [HeartSyrup, BulletUmbrella, SpinningTop, Doorman, MirrorBall, LiveWire, Snout],    // outlast them
        [HeavyGlove, HurriedBullet, HeartSyrup, LiveWire, Peephole, Doorman, LastBee],      // all for the gun
        [SpinningTop, PaperPlanes, BulletUmbrella, MirrorBall, LastBee, Snout, Peephole],   // make a muddle
    ];

    List<int> DroneIds(int set) => p.droneSets[set] is { Count: > 0 } packed ? packed
        : Pick(set, DroneSlots, Tables.Single<TblCommon>().droneUnlockOrder, p.drones.Values.Where(drone => drone.droneCount > 0)
            .OrderByDescending(drone => drone.droneLevel).DistinctBy(drone => drone.droneId).Select(drone => (drone.droneLevelId, drone.droneId)));

    List<int> SkillIds(int set) => p.skillSets[set] is { Count: > 0 } packed ? packed
        : Pick(set, SkillSlots, Tables.Single<TblCommon>().skillUnlockOrder, p.props.Values.Where(skill => skill.propId is not (Reload or Dodge))
            .OrderByDescending(skill => skill.propLevel).Select(skill => (skill.propId, skill.propId)));

    List<int> Pick(int set, int slots, OrderedDictionary<int, int> levelOfSlot, IEnumerable<(int Id, int Kind)> owned)
    {
        bool isOpen = set == 0 || p.user.userLevel >= Tables.Single<TblCommon>().setUnlockLevel;
        var picked = owned.OrderBy(one => Array.IndexOf(s_plans[set], one.Kind) is >= 0 and var at ? at : int.MaxValue)
            .Take(isOpen ? OpenSlots(levelOfSlot) : 0).Select(one => one.Id).ToList();
        return [.. picked, .. new int[slots - picked.Count]];
    }

    /// <summary>From now on it changes only by the player's own hand.</summary>
    void Pack(int set) => (p.droneSets[set], p.skillSets[set]) = (DroneIds(set), SkillIds(set));
}
