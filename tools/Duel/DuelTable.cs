/*
 * Lets machine players fight many duels without a window and prints the share of victories as
 * tables on the console. Print runs the parts in a fixed order, because Guns collects the lengths
 * of its duels in m_Lengths and Lengths evaluates them. Every part gets its numbers from
 * Victories, apart from Lengths; they pass it functions that build both players' loadouts from the
 * seed. All duels of a table share the same battle services.
 */
using System.Globalization;
using Kx.Battle;

/// <summary>Prints how strong guns, skills, drones and opponents are: the percentage of victories in duels between machine players.</summary>
sealed class DuelTable(int seeds)
{
    /// <summary>
    /// Both sides have this level in the comparisons of guns, skills and drones, so it doesn't
    /// favour one of them.
    /// </summary>
    const int Level = 3;
    static readonly int[] s_usualProps = [1100041, 1100043, 1100044];

    readonly BattleServices m_Services = GameContent.NewServices();
    readonly List<int> m_Lengths = [];

    public static void Print(int seeds)
    {
        var table = new DuelTable(seeds);
        table.Guns();
        table.Lengths();
        table.OneAgainstNone("Skill, one against none", BattlePropType.ActiveProp, id => new Loadout { Props = [id] });
        table.OneAgainstNone("Drone, one against none", BattlePropType.Drone, id => new Loadout { Drones = [id] });
        table.Opponents();
    }

    /// <summary>Returns the victories of the first player in percent. A draw is half a victory.</summary>
    double Victories(Func<int, Loadout> first, Func<int, Loadout> second, List<int>? lengths = null)
    {
        double victories = 0;
        for (int seed = 0; seed < seeds; seed++)
        {
            // The two players change sides after each duel, because the first player in the list acts first.
            bool swapped = seed % 2 == 1;
            // The seed depends only on the loop's counter, so each pairing is fought with the same
            // series of seeds.
            var stage = Duel.Stage(m_Services, FightSeed.Of(seed * 1000L), swapped ? second(seed) : first(seed),
                swapped ? first(seed) : second(seed));
            // Disposing of the duel at the end of each round gives its world back to the pool
            // before the next one is created.
            using var duel = new Duel(m_Services, stage);
            duel.Begin();
            duel.Run();
            var result = duel.World.Result.resultType;
            // The result is seen from the player listed first. In a swapped duel that is the
            // second one, so a win there counts 0 and a defeat counts 1 for the first.
            victories += result == BattleResultType.Draw ? 0.5 : result == BattleResultType.Win != swapped ? 1 : 0;
            // The logic runs 20 frames a second; 650 frames count as 32 whole seconds.
            lengths?.Add(duel.World.FrameId / 20);
        }
        // With 20 seeds, 9 victories and 2 draws make 10 points, which is 50 percent.
        return victories * 100 / seeds;
    }

    void Guns()
    {
        var guns = m_Services.Config.All<TblWeaponData>();
        Line("Gun, row against column", guns.Select(gun => GameContent.NameOf(gun.serverId)));
        // Each pair of guns is fought twice, once from either row, and all these duels add their
        // lengths to m_Lengths.
        foreach (var row in guns)
            Line(GameContent.NameOf(row.serverId),
                guns.Select(column => row == column ? "-" : Number(Victories(_ => With(row), _ => With(column), m_Lengths))));

        static Loadout With(TblWeaponData gun) => new()
        {
            Gun = int.Parse(gun.serverId, CultureInfo.InvariantCulture), Level = Level, Props = s_usualProps,
        };
    }

    void Lengths()
    {
        // The quarters below are read by position, so the list must be sorted. Of 40 lengths,
        // those at 10 and 30 bound the middle half. At least one duel must have been recorded.
        m_Lengths.Sort();
        int usual = m_Lengths.Count(seconds => seconds is >= 20 and <= 50);
        Console.WriteLine($"Seconds: half of them last {m_Lengths[m_Lengths.Count / 4]} to {m_Lengths[m_Lengths.Count * 3 / 4]}, {usual * 100 / m_Lengths.Count} of 100 last 20 to 50\n");
    }

    /// <summary>Compares players with and without each skill or drone, with all guns in turn.</summary>
    void OneAgainstNone(string title, BattlePropType type, Func<int, Loadout> with)
    {
        var guns = m_Services.Config.All<TblWeaponData>();
        Console.WriteLine(title);
        foreach (var prop in m_Services.Config.All<TblPropertyData>())
        {
            if (prop.type != type || prop.subType == BattlePropSubType.NativeProp) continue;
            int id = int.Parse(prop.serverId, CultureInfo.InvariantCulture);
            // Both players get the same gun and level for a seed, so the one skill or drone is
            // their only difference in equipment.
            Line(GameContent.NameOf(prop.serverId),
                [Number(Victories(seed => with(id) with { Gun = Gun(seed), Level = Level },
                seed => new() { Gun = Gun(seed), Level = Level }))]);
        }
        Console.WriteLine();

        // Halving the seed gives two successive duels the same gun, so each gun is used from both
        // sides: seeds 0 and 1 take the first, 2 and 3 the second. After the last gun it starts
        // again, so it takes twice as many seeds as guns to use them all.
        int Gun(int seed) => int.Parse(guns[seed / 2 % guns.Count].serverId, CultureInfo.InvariantCulture);
    }

    void Opponents()
    {
        Console.WriteLine("Opponent, against a player who has come as far");
        // Both loadouts come from the same character and seed, which is what makes the player as
        // advanced as the opponent.
        foreach (var character in m_Services.Config.All<TblAiPlayerData>())
            Line(character.nickName, [Number(Victories(seed => Season.Opponent(character, seed), seed => Season.Player(character, seed)))]);
    }

    static string Number(double victories) => victories.ToString("0", CultureInfo.InvariantCulture);

    /// <summary>
    /// Names fill 26 columns from the left and values 15 from the right. Longer ones aren't cut but
    /// push the rest of the line along.
    /// </summary>
    static void Line(string name, IEnumerable<string> values) =>
        Console.WriteLine($"{name,-26}{string.Concat(values.Select(value => $"{value,15}"))}");
}
