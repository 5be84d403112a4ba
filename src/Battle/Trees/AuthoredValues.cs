using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Text.Json;

/// <summary>
/// Turns the JSON text of behaviours and stages into objects. Everything that the text names must exist. An unknown node, field, enumeration member
/// or element fails here, with its name, and not in the middle of a fight.
/// </summary>
sealed class AuthoredValues(string file)
{
    /// <summary>The stage's elements by name, for nodes that refer to them.</summary>
    public readonly Dictionary<string, BTElement> Elements = [];

    public static JsonElement Parse(string text, string file)
    {
        try { return JsonDocument.Parse(text, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip }).RootElement; }
        catch (JsonException e) { throw new InvalidDataException($"{file}: {e.Message}"); }
    }

    public InvalidDataException Wrong(string what) => new($"{file}: {what}");

    /// <summary>Sets the public fields that the text names.</summary>
    public void Fill(object target, JsonElement values, params ReadOnlySpan<string> except)
    {
        foreach (var value in values.EnumerateObject())
        {
            if (except.Contains(value.Name)) continue;
            var field = target.GetType().GetField(value.Name, BindingFlags.Public | BindingFlags.Instance)
                ?? throw Wrong($"{target.GetType().Name} has no \"{value.Name}\"");
            field.SetValue(target, Read(value.Value, field.FieldType, $"{target.GetType().Name}.{value.Name}"));
        }
    }

    public T Filled<T>(T target, JsonElement values) where T : notnull
    {
        Fill(target, values);
        return target;
    }

    object Read(JsonElement value, Type type, string where)
    {
        try
        {
            if (type == typeof(int)) return value.GetInt32();
            if (type == typeof(long)) return value.GetInt64();
            if (type == typeof(float)) return value.GetSingle();
            if (type == typeof(bool)) return value.GetBoolean();
            if (type == typeof(string)) return value.GetString()!;
            if (type.IsEnum) return Member(value, type, where);
            if (type == typeof(Vector3)) return new Vector3(value[0].GetSingle(), value[1].GetSingle(), value[2].GetSingle());
            if (type == typeof(AuthoredTree)) return new AuthoredTree(this, value);
            if (type == typeof(BTElement))
                return Elements.GetValueOrDefault(value.GetString()!) ?? throw Wrong($"{where}: there is no element \"{value}\"");
            if (typeof(IList).IsAssignableFrom(type)) return List(value, type, where);
        }
        catch (Exception e) when (e is InvalidOperationException or FormatException or IndexOutOfRangeException)
        {
            throw Wrong($"{where} can't be {value.GetRawText()}");
        }
        return Filled(Activator.CreateInstance(type)!, value);
    }

    IList List(JsonElement values, Type type, string where)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var value in values.EnumerateArray()) list.Add(Read(value, type.GetGenericArguments()[0], where));
        return list;
    }

    object Member(JsonElement value, Type type, string where)
    {
        string text = value.ValueKind == JsonValueKind.Number ? value.GetRawText() : value.GetString()!;
        return Enum.TryParse(type, text, out var member) && Enum.IsDefined(type, member) ? member
            : throw Wrong($"{where}: there is no {type.Name} \"{text}\"");
    }
}
