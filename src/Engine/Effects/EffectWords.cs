using System.Runtime.InteropServices;
using System.Text.Json;

namespace Engine;

/// <summary>Goes through the words of an effect.json. It remembers the last one, so that a mistake is told with its line.</summary>
sealed class EffectWords(JsonElement file)
{
    JsonProperty _last;

    public IEnumerable<JsonProperty> Of(JsonElement json)
    {
        foreach (var word in json.EnumerateObject())
        {
            _last = word;
            yield return word;
        }
    }

    public static InvalidDataException Unknown => new("has no meaning here");

    /// <summary>Returns "(LINE): what is wrong" for a mistake that was found while the last word was read.</summary>
    public string Describe(Exception mistake)
    {
        var text = JsonMarshal.GetRawUtf8Value(file);
        text.Overlaps(JsonMarshal.GetRawUtf8PropertyName(_last), out int at);
        return $"({text[..at].Count((byte)'\n') + 1}): {_last.Name}: {mistake.Message}";
    }
}
