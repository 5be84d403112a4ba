using System.Globalization;

/// <summary>The arguments with which the game was started.</summary>
sealed class CommandLine
{
    const string Help = """
        Without arguments the game begins. These change what it does:
          --shot FILE [--at SECONDS]   saves a picture (after 1 second) and quits
          --script FILE                plays by itself; the project's README.md lists the commands
          --data DIR                   keeps player, settings and log there
          --server URL                 uses another game server
          --port N                     has its own servers there; games on one port can meet
          --veteran                    new players of these servers have everything, and a gun by chance
          --developer                  F10 opens the testers' options; the log tells more (not with --server)
          --preview ASSET [--state NAME]   shows one template, picture, effect, figure, sound or scene alone
          --size WIDTHxHEIGHT          opens the window in that size
          --step SECONDS               makes every frame that long, so that a run can be repeated
          --sample                     shows what the engine can do
          --check                      reads every template and tells what is wrong with it
        """;

    public string Shot = "", Script = "", Server = "", Preview = "", State = "";
    /// <summary>The folder for player, settings and log. The path isn't verified, because the folder above may not exist yet.</summary>
    public string DataFolder = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "duel");
    public float At = 1, Step;
    public int Width, Height, Port;
    public bool Sample, Check, Veteran, Developer, AsksHelp;

    /// <summary>Scenes for developers may need the servers, other previews don't.</summary>
    public bool NeedsServers => !Sample && (Preview.Length == 0 || Preview.StartsWith(global::Preview.Scene, StringComparison.Ordinal));

    /// <summary>Returns null if the game can begin. Otherwise returns the text to print: the help, or what is wrong with the arguments.</summary>
    public static string? Read(string[] args, out CommandLine wishes)
    {
        wishes = new();
        for (int i = 0; i < args.Length; i++)
        {
            if (args[i] is "--help" or "-h")
            {
                wishes.AsksHelp = true;
                return Help;
            }
            if (wishes.Switch(args[i])) continue;
            if (!Known(args[i])) return $"unknown argument {args[i]}\n{Help}";
            if (i + 1 == args.Length) return $"{args[i]} needs a value\n{Help}";
            if (!wishes.Take(args[i], args[++i])) return $"{args[i - 1]} can't be {args[i]}\n{Help}";
        }
        return null;
    }

    bool Switch(string name) => name switch
    {
        "--sample" => Sample = true,
        "--check" => Check = true,
        "--veteran" => Veteran = true,
        "--developer" => Developer = true,
        _ => false,
    };

    static bool Known(string name) =>
        name is "--shot" or "--at" or "--script" or "--data" or "--server" or "--port" or "--preview" or "--state" or "--size" or "--step";

    bool Take(string name, string value)
    {
        switch (name)
        {
            case "--shot": Shot = value; return true;
            case "--script": Script = value; return File.Exists(value);
            case "--data": DataFolder = Path.GetFullPath(value); return true;
            case "--server": Server = value; return Uri.IsWellFormedUriString(value, UriKind.Absolute);
            case "--port": return int.TryParse(value, out Port) && Port is > 1023 and < 65536;
            case "--preview": Preview = value; return true;
            case "--state": State = value; return true;
            case "--at": return float.TryParse(value, CultureInfo.InvariantCulture, out At) && At >= 0;
            case "--step": return float.TryParse(value, CultureInfo.InvariantCulture, out Step) && Step > 0;
            default:
                var sides = value.Split('x');
                return sides.Length == 2 && int.TryParse(sides[0], out Width) && int.TryParse(sides[1], out Height) && Width > 99 && Height > 99;
        }
    }
}
