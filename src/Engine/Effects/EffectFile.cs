using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>One effect from a file effect.json. content/FX/README.md explains the format.</summary>
sealed class EffectData
{
    public required string Name { get; init; }
    public required EffectPart[] Parts { get; init; }
    public required Dictionary<string, EffectState> States { get; init; }

    /// <summary>Whether the effect is made for the whole screen. Then it is adapted to the screen's shape.</summary>
    public required bool Covers { get; init; }
    readonly Dictionary<string, Sprite?> _sprites = [];
    Texture[]? _pages;
    readonly string _folder;
    readonly Dictionary<string, Vector2> _pivots = [];

    EffectData(string folder) => _folder = folder;

    /// <summary>Reads all effects of a file, in their order. Returns none if there is a mistake, and reports it.</summary>
    public static List<EffectData> Read(string folder, string text)
    {
        using var json = JsonDocument.Parse(text);
        var words = new EffectWords(json.RootElement);
        try { return [.. words.Of(json.RootElement).Select(effect => Read(folder, effect.Name, effect.Value, words))]; }
        catch (Exception e)
        {
            Source.Report($"content/{folder}/effect.json{words.Describe(e)}");
            return [];
        }
    }

    /// <summary>Reports the mistakes of a file.</summary>
    public static void Check(string folder, string text)
    {
        foreach (var effect in Read(folder, text))
            foreach (string name in effect.Names.Distinct())
            {
                string picture = effect.PathOf(name);
                if (Assets.Has(picture)) continue;
                int line = text[..text.IndexOf($"\"{name}\"", StringComparison.Ordinal)].Count(letter => letter == '\n') + 1;
                Source.Report($"content/{folder}/effect.json({line}): there is no picture {picture}{Assets.Guess(picture)}");
            }
    }

    static EffectData Read(string folder, string name, JsonElement json, EffectWords words)
    {
        foreach (var word in words.Of(json))
            if (word.Name is not ("about" or "zero" or "room" or "pivots" or "parts" or "states")) throw EffectWords.Unknown;
        var parts = json.GetProperty("parts").EnumerateArray().Select(p => new EffectPart(p, words)).ToArray();
        foreach (var part in parts)
            part.On = part.OnName.Length == 0 ? -1 : Array.FindIndex(parts, p => p.Name == part.OnName);
        var effect = new EffectData(folder)
        {
            Name = name,
            Parts = parts,
            Covers = json.TryGetProperty("zero", out var zero) && zero.GetString() == "screen" && !json.TryGetProperty("room", out _),
            States = words.Of(json.GetProperty("states")).ToDictionary(s => s.Name, s => new EffectState(s.Name, s.Value, parts, words)),
        };
        if (json.TryGetProperty("pivots", out var pivots))
            foreach (var p in pivots.EnumerateObject()) effect._pivots[p.Name] = new(p.Value[0].GetSingle(), p.Value[1].GetSingle());
        return effect;
    }

    /// <summary>
    /// Finds a picture of the effect's own folder, of another effect's folder ("Folder/name") or of the game's textures ("Textures/...").
    /// </summary>
    public Sprite? PictureOf(string name)
    {
        if (_sprites.TryGetValue(name, out var known)) return known;
        return _sprites[name] = Assets.Load<Sprite>(PathOf(name));
    }

    string PathOf(string name) =>
        (name.StartsWith("Textures/", StringComparison.Ordinal) ? name : name.Contains('/') ? $"FX/{name}" : $"{_folder}/{name}") + ".png";

    /// <summary>Loads the pictures in advance, because the effect will be seen soon.</summary>
    public void Want()
    {
        foreach (var page in _pages ??= [.. Names.Distinct().Select(PictureOf).OfType<Sprite>().Select(picture => picture.Texture).Distinct()])
            page.Want();
    }

    IEnumerable<string> Names =>
        Parts.SelectMany(part => part.Picture?.Names ?? part.Spray?.Pictures ?? [])
            .Concat(States.Values.SelectMany(state => state.Moves).SelectMany(move => move?.Picture?.Names ?? []))
            .Where(name => name != EffectPictures.None);

    /// <summary>
    /// Returns the point of the picture that lies on the part's position, in canvas units from the upper left corner. Without an entry in the file it
    /// is the middle.
    /// </summary>
    public Vector2 PivotOf(string name, Sprite sprite) => _pivots.TryGetValue(name, out var p) ? p : sprite.Size / 2;
}

sealed class EffectPart
{
    public readonly string Name, OnName = "";
    public readonly bool Light, Behind;
    public readonly Vector2 At, Word;
    public readonly float Turn;
    public readonly EffectKeys? Size, Alpha;
    public readonly EffectPictures? Picture;
    public readonly float[]? Orbit;
    public readonly EffectSpray? Spray;

    /// <summary>The index of the part that this one is attached to, or -1.</summary>
    public int On { get; set; } = -1;

    public EffectPart(JsonElement json, EffectWords words)
    {
        Name = json.GetProperty("name").GetString()!;
        foreach (var p in words.Of(json))
            switch (p.Name)
            {
                case "name" or "pictures": break;
                case "on": OnName = p.Value.GetString()!; break;
                case "light": Light = p.Value.GetBoolean(); break;
                case "behind": Behind = p.Value.GetBoolean(); break;
                case "at": At = new(p.Value[0].GetSingle(), p.Value[1].GetSingle()); break;
                case "word": Word = new(p.Value[0].GetSingle(), p.Value[1].GetSingle()); break;
                case "turn": Turn = p.Value.GetSingle(); break;
                case "size": Size = new(p.Value); break;
                case "alpha": Alpha = new(p.Value); break;
                case "picture": Picture = new(p.Value); break;
                case "orbit": Orbit = [.. p.Value.EnumerateArray().Select(n => n.GetSingle())]; break;
                case "spray": Spray = new(p.Value, [.. json.GetProperty("pictures").EnumerateArray().Select(n => n.GetString()!)], words); break;
                default: throw EffectWords.Unknown;
            }
    }
}

sealed class EffectState
{
    public readonly string Name, Next = "";
    public readonly float Length, LoopFrom = -1;
    public readonly bool Hold;

    /// <summary>What the effect's parts do in this state, in the order of the parts; null for parts that don't change.</summary>
    public readonly EffectMove?[] Moves;

    public EffectState(string name, JsonElement json, EffectPart[] parts, EffectWords words)
    {
        Name = name;
        var moves = new Dictionary<string, EffectMove>();
        foreach (var p in words.Of(json))
            switch (p.Name)
            {
                case "length": Length = p.Value.GetSingle(); break;
                case "loop": LoopFrom = p.Value.ValueKind == JsonValueKind.Number ? p.Value.GetSingle() : p.Value.GetBoolean() ? 0 : -1; break;
                case "next": Next = p.Value.GetString()!; break;
                case "hold": Hold = p.Value.GetBoolean(); break;
                case "moves":
                    foreach (var move in words.Of(p.Value))
                        if (Array.Exists(parts, part => part.Name == move.Name)) moves[move.Name] = new(move.Value, words);
                        else throw new InvalidDataException("no part has this name");
                    break;
                default: throw EffectWords.Unknown;
            }
        Moves = [.. parts.Select(part => moves.GetValueOrDefault(part.Name))];
    }

    public bool Loops => LoopFrom >= 0;

    /// <summary>
    /// Returns the time for reading <see cref="EffectKeys"/>. It jumps back to LoopFrom when the state loops, unlike the time for sprays and orbits.
    /// </summary>
    public float Folded(float time) => !Loops || time < Length ? time : LoopFrom + (time - LoopFrom) % (Length - LoopFrom);
}

sealed class EffectMove
{
    public readonly EffectKeys? At, Turn, Size, Alpha;
    public readonly EffectPictures? Picture;

    /// <summary>From when to when a spray throws pictures, in seconds since the state began. Null if it doesn't throw any.</summary>
    public readonly (float From, float To)? Go;

    public EffectMove(JsonElement json, EffectWords words)
    {
        foreach (var p in words.Of(json))
            switch (p.Name)
            {
                case "at": At = new(p.Value); break;
                case "turn": Turn = new(p.Value); break;
                case "size": Size = new(p.Value); break;
                case "alpha": Alpha = new(p.Value); break;
                case "picture": Picture = new(p.Value); break;
                case "go":
                    Go = p.Value.ValueKind switch
                    {
                        JsonValueKind.True => (0, float.PositiveInfinity),
                        JsonValueKind.Array => (p.Value[0].GetSingle(), p.Value[1].GetSingle()),
                        _ => (p.Value.GetSingle(), p.Value.GetSingle()),
                    };
                    break;
                default: throw EffectWords.Unknown;
            }
    }
}
