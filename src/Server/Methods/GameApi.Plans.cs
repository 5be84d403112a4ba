namespace Server;

/// <summary>
/// A set of skills and drones is stored without slots until the player uses or changes it. Until then its slots are filled with what he owns, in the
/// order of a plan.
/// </summary>
sealed partial class GameApi
{
    const int HeavyGlove = 1100006, BulletUmbrella = 1100007, HurriedBullet = 1100009, PaperPlanes = 1100039, Firecrackers = 1100040,
        Heartbreaker = 1100041, SpinningTop = 1100042, StrongJuice = 1100043, HeartSyrup = 1100044,
        Snout = 1100045, Peephole = 1100046, Doorman = 1100047, LiveWire = 1100048, MirrorBall = 1100049, LastBee = 1100050;

    /// <summary>The skills and drones that each set prefers, the best first. If the player owns too few of them, others fill the slots.</summary>
    static readonly int[][] s_plans =
    [
        [HeartSyrup, Heartbreaker, StrongJuice, Snout, Doorman, LiveWire, Peephole],        // something of everything
        [PaperPlanes, Firecrackers, Heartbreaker, Snout, Peephole, LastBee, LiveWire],      // let skills and drones attack
        [HeartSyrup, BulletUmbrella, SpinningTop, Doorman, MirrorBall, LiveWire, Snout],    // survive longer than the opponent
        [HeavyGlove, HurriedBullet, HeartSyrup, LiveWire, Peephole, Doorman, LastBee],      // strengthen the gun
        [SpinningTop, PaperPlanes, BulletUmbrella, MirrorBall, LastBee, Snout, Peephole],   // confuse the opponent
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

    /// <summary>Stores what the plan has chosen for the set. From then on the plan doesn't change it any more.</summary>
    void Pack(int set) => (p.droneSets[set], p.skillSets[set]) = (DroneIds(set), SkillIds(set));
}
