using System.Text.Json;

namespace Engine;

/// <summary>Numbers that change over time. In the file each key is [time, number..., ease]. A plain number or list never changes.</summary>
sealed class EffectKeys
{
    readonly float[] _times;
    readonly float[][] _values;
    readonly string[] _ways;

    public EffectKeys(JsonElement json)
    {
        bool moves = json.ValueKind == JsonValueKind.Array && json[0].ValueKind == JsonValueKind.Array;
        var keys = moves ? json.EnumerateArray().ToArray() : [json];
        _times = [.. keys.Select(k => moves ? k[0].GetSingle() : 0)];
        _values = [.. keys.Select(k => Numbers(k, moves ? 1 : 0))];
        _ways = [.. keys.Select(k => moves && k[k.GetArrayLength() - 1] is { ValueKind: JsonValueKind.String } way ? way.GetString()! : "soft")];
    }

    static float[] Numbers(JsonElement key, int from) => key.ValueKind == JsonValueKind.Number
        ? [key.GetSingle()]
        : [.. key.EnumerateArray().Skip(from).Where(n => n.ValueKind == JsonValueKind.Number).Select(n => n.GetSingle())];

    /// <summary>
    /// Returns one of the numbers as it is at this time. Place is its index, such as 0 for x and 1 for y. If a key has fewer numbers, its last one
    /// counts.
    /// </summary>
    public float At(float time, int place = 0)
    {
        int next = 0;
        while (next < _times.Length && _times[next] <= time) next++;
        if (next == 0) return Of(0, place);
        if (next == _times.Length) return Of(next - 1, place);
        float way = Ease(_ways[next], (time - _times[next - 1]) / (_times[next] - _times[next - 1]));
        return Of(next - 1, place) + (Of(next, place) - Of(next - 1, place)) * way;
    }

    float Of(int key, int place) => _values[key][Math.Min(place, _values[key].Length - 1)];

    public static float Ease(string way, float t) => way switch
    {
        "line" => t,
        "in" => t * t,
        "out" => t * (2 - t),
        "over" => 1 + 2.7f * (t - 1) * (t - 1) * (t - 1) + 1.7f * (t - 1) * (t - 1),
        "jump" => t < 1 ? 0 : 1,
        _ => t * t * (3 - 2 * t),
    };
}

/// <summary>Says which picture a part shows: always the same, a new one at each given time, or a series that repeats.</summary>
sealed class EffectPictures
{
    public const string None = "none";

    readonly float[] _times = [0];
    readonly string[] _names;
    readonly float _every;

    public EffectPictures(JsonElement json)
    {
        if (json.ValueKind == JsonValueKind.Object)
        {
            _names = [.. json.GetProperty("run").EnumerateArray().Select(n => n.GetString()!)];
            _every = json.GetProperty("every").GetSingle();
        }
        else if (json.ValueKind == JsonValueKind.String) _names = [json.GetString()!];
        else
        {
            _times = [.. json.EnumerateArray().Select(k => k[0].GetSingle())];
            _names = [.. json.EnumerateArray().Select(k => k[1].GetString()!)];
        }
    }

    public IEnumerable<string> Names => _names;

    /// <summary>
    /// Returns the picture's name, or null for none. <paramref name="time"/> jumps back when the state loops. A series of pictures uses <paramref
    /// name="running"/>, which goes on.
    /// </summary>
    public string? At(float time, float running)
    {
        if (_every > 0) return Shown(_names[(int)(running / _every + 1e-6f) % _names.Length]);
        int i = _times.Length - 1;
        while (i >= 0 && _times[i] > time + 1e-6f) i--;
        return i < 0 ? null : Shown(_names[i]);
    }

    static string? Shown(string name) => name == None ? null : name;
}
