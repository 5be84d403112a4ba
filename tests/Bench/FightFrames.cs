using System.Diagnostics;
using Kx.Battle;

/// <summary>Compares how long a logic frame takes to compute with the 50 ms that it stands for.</summary>
static class FightFrames
{
    const double RealTime = 50;
    const int WarmUp = 100, Duels = 300;

    static readonly Loadout s_plain = new() { Gun = 1001001 };

    /// <summary>As many skills and drones as a player can carry.</summary>
    static readonly Loadout s_full = new()
    {
        Gun = 1003001, Level = 5, Props = [1100039, 1100040, 1100041], Drones = [1100045, 1100046, 1100048, 1100049],
    };

    public static Row MeasurePlain() => Measure("logic frame, plain duel", s_plain, s_plain with { Gun = 1002001 }, 1 / 1000.0);

    public static Row MeasureFull() => Measure("logic frame, drones and swarms", s_full, s_full, 1 / 250.0);

    static Row Measure(string name, Loadout self, Loadout other, double aim)
    {
        var services = GameContent.NewServices();
        long ticks = 0, frames = 0, late = 0;
        for (int seed = 0; seed < WarmUp + Duels; seed++)
        {
            using var duel = new Duel(services, Duel.Stage(services, seed, self, other));
            duel.Begin();
            while (!duel.IsOver)
            {
                long start = Stopwatch.GetTimestamp();
                duel.Step();
                long taken = Stopwatch.GetTimestamp() - start;
                if (seed < WarmUp) continue;
                ticks += taken;
                frames++;
                if (taken > Stopwatch.Frequency / 1000) late++;
            }
        }
        if (late * 1000 > frames) name += $" ({late} of {frames} over 1 ms)";
        return new(name, ticks * 1000.0 / Stopwatch.Frequency / frames, "real time", RealTime, aim);
    }
}
