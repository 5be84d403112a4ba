/*
 * Builds the medicine stand as a puppet with two doors, a heart and a roof, and turns it into
 * JSON. At rest the doors are closed at full width. Movements that play while they are open
 * therefore begin with IsOpen, and then share Shakes or Breaks with the closed versions. The
 * damaged looks swap just the stand's picture, so they go with the same movements.
 */
namespace PvE.Figures;

static partial class Tower
{
    /// How wide the doors seem to be while they are open.
    const double Ajar = .14;

    [Json("tower")]
    static object Figure() =>
        new Puppet(
            "tower",
            new("stand", 0, 0),
            new("heart", 0, 84),
            new("door_l", -34, 85),
            new("door_r", 34, 85),
            new("roof", 0, 147),
            new("pulse", 0, 84, Puppet.Nothing),
            Puffs.At(78)
        )
            .Looks("damaged_1", ("stand", "stand_1"))
            .Looks("damaged_2", ("stand", "stand_2"))
            .Moves("idle_open", 1.2, Waits, loops: true)
            .Moves("idle_close", 1, _ => { }, loops: true)
            .Moves("open", .4, Opens)
            .Moves("close", .3, Closes)
            .Moves("hit_body", .35, ShakesOpen)
            .Moves("close_hit", .35, Shakes)
            .Moves("attack", .6, Heals, isAdded: true)
            .Moves("destroy", 1, BreaksOpen)
            .Moves("close_destroy", 1, Breaks)
            .ToJson();

    /// The heart beats behind the open doors.
    static void Waits(PuppetMovement tower)
    {
        IsOpen(tower);
        tower.Part("heart").Grows("0.12: 1.1; 0.3: 1; 0.42: 1.08; 1.2: 1");
    }

    static void IsOpen(PuppetMovement tower) => tower.Pair("door_l").Stretches($"{Ajar},1");

    static void Opens(PuppetMovement tower)
    {
        // Closes past the final width to .08, then settles at Ajar, where Waits takes over without
        // a jump.
        tower.Pair("door_l").Stretches($"0.3: 0.08,1 over; 0.4: {Ajar},1");
        tower.Part("roof").Rises("0.15: 12 out; 0.35: 0 in");
    }

    static void Closes(PuppetMovement tower)
    {
        tower.Pair("door_l").Stretches($"0: {Ajar},1; 0.2: 1,1 in");
        // The roof stays still until .18 and dips by 4 around .2, when the doors meet.
        tower.Part("roof").Rises("0.18: 0; 0.22: -4 out; 0.3: 0");
    }

    static void ShakesOpen(PuppetMovement tower)
    {
        IsOpen(tower);
        Shakes(tower);
    }

    static void Shakes(PuppetMovement tower)
    {
        tower.Whole.Turns("0.05: -2.5 out; 0.13: 2; 0.22: -1; 0.35: 0");
        tower.Part("roof").Rises("0.07: 9 out; 0.2: 0 in");
    }

    static void Heals(PuppetMovement tower)
    {
        tower.Part("heart").Grows("0.1: 1.45 out; 0.28: 1; 0.38: 1.25 out; 0.6: 1");
        // The wave is removed at .58, after it has faded out at .55. Its circle of 110 grows from
        // 33 to 165 meanwhile.
        tower.Shows("pulse", "0: wave; 0.58: none");
        tower.Part("pulse").Grows("0: 0.3; 0.55: 1.5 out");
        tower.Fades("pulse", "0.2: 1; 0.55: 0");
    }

    static void BreaksOpen(PuppetMovement tower)
    {
        IsOpen(tower);
        Breaks(tower);
    }

    /// Sways and vanishes, while its roof flies off.
    static void Breaks(PuppetMovement tower)
    {
        tower.Whole.Turns("0.1: 3; 0.2: -4; 0.42: 14 in");
        tower.Vanishes(.42);
        // The roof gets its own path and fade after Vanishes, so it is still seen when the rest
        // goes at .42, and is gone by .75.
        tower.Part("roof").Moves("0.42: -16,90 out; 0.75: -40,30 in");
        tower.Part("roof").Turns("0.75: 130 line");
        tower.Fades("roof", "0.6: 1; 0.75: 0");
        tower.LeavesACloud(.42);
    }
}
