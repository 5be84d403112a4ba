using System.Globalization;

/// <summary>The arguments of the command: --seed N, --record FILE, --replay FILE, --table N</summary>
sealed class Options
{
    public static readonly Loadout Left = new() { Gun = 1001001, Props = [1100041, 1100043, 1100044], Drones = [1100045] };
    public static readonly Loadout Right = new() { Gun = 1002001, Props = [1100042, 1100039, 1100007], Drones = [1100048] };

    public int Seed { get; } = 1;
    public string? Record { get; }
    public string? Replay { get; }
    public int? Table { get; }

    public Options(string[] args)
    {
        if (args.Length % 2 != 0) throw new ArgumentException("each option has a value: --seed N, --record FILE, --replay FILE, --table N");
        for (int i = 0; i < args.Length; i += 2)
        {
            string value = args[i + 1];
            switch (args[i])
            {
                case "--seed": Seed = int.Parse(value, CultureInfo.InvariantCulture); break;
                case "--record": Record = value; break;
                case "--replay": Replay = value; break;
                case "--table": Table = int.Parse(value, CultureInfo.InvariantCulture); break;
                default: throw new ArgumentException($"there is no option {args[i]}");
            }
        }
    }
}
