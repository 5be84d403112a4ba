using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Reads the values in templates. The type of the field decides how they are written.</summary>
static class TextValues
{
    static readonly CultureInfo s_plain = CultureInfo.InvariantCulture;
    static readonly MethodInfo s_load = typeof(Assets).GetMethod(nameof(Assets.Load))!;

    public static float Float(string text) =>
        float.TryParse(text, NumberStyles.Float, s_plain, out float v) ? v : throw new FormatException($"{text} is no number");

    public static bool Bool(string text) => bool.TryParse(text, out bool v) ? v : throw new FormatException($"{text} is neither true nor false");

    static float[] Floats(string text, int least, int most)
    {
        var numbers = Array.ConvertAll(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), Float);
        return numbers.Length >= least && numbers.Length <= most ? numbers : throw new FormatException($"{text} should be {most} numbers");
    }

    public static Vector2 Vector2(string text) => Floats(text, 2, 2) is var n ? new(n[0], n[1]) : default;

    public static Vector3 Vector3(string text) => Floats(text, 2, 3) is var n ? new(n[0], n[1], n.ElementAtOrDefault(2)) : default;

    public static Vector4 Vector4(string text) =>
        Floats(text, 1, 4) is { Length: 1 } one ? new(one[0]) : Floats(text, 4, 4) is var n ? new(n[0], n[1], n[2], n[3]) : default;

    /// <summary>Takes one number for all directions, or x, y and optionally z.</summary>
    public static Vector3 Scale(string text) => Floats(text, 1, 3) switch
    {
        [var all] => new(all),
        [var x, var y] => new(x, y, 1),
        var n => new(n[0], n[1], n[2]),
    };

    /// <summary>Takes "#RRGGBB", "#RRGGBBAA" or a name from the palette. With "/60%" behind it, the colour has 60% of its opacity.</summary>
    public static Color Color(string text)
    {
        int slash = text.IndexOf('/');
        string name = slash < 0 ? text : text[..slash];
        var color = name.StartsWith('#') ? Engine.Color.Parse(name)
            : Palette.Find(name) ?? throw new FormatException($"there is no colour {name}{Source.Guess(name, Palette.Names)}");
        return slash < 0 ? color : color with { A = color.A * Float(text[(slash + 1)..].TrimEnd('%')) / 100 };
    }

    public static object? Read(Type type, string text, Action<string> fault)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return Bool(text);
        if (type == typeof(float)) return Float(text);
        if (type == typeof(int)) return int.TryParse(text, s_plain, out int i) ? i : throw new FormatException($"{text} is no whole number");
        if (type == typeof(long)) return long.TryParse(text, s_plain, out long l) ? l : throw new FormatException($"{text} is no whole number");
        if (type.IsEnum) return ReadEnum(type, text);
        if (type == typeof(Vector2)) return Vector2(text);
        if (type == typeof(Vector3)) return Vector3(text);
        if (type == typeof(Vector4)) return Vector4(text);
        if (type == typeof(Color)) return Color(text);
        if (type == typeof(Curve)) return ReadCurve(text);
        if (typeof(IList).IsAssignableFrom(type)) return ReadList(type, text, fault);
        if (type == typeof(Material)) return ReadAsset(typeof(Shader), text, fault) is Shader shader ? new Material(shader) : null;
        if (type == typeof(SceneObject)) return (ReadAsset(typeof(Template), text, fault) as Template)?.Root;
        if (typeof(Component).IsAssignableFrom(type)) return (ReadAsset(typeof(Template), text, fault) as Template)?.Root.GetComponent(type);
        if (typeof(EngineObject).IsAssignableFrom(type)) return ReadAsset(type, text, fault);
        throw new FormatException($"a {type.Name} can't be written here");
    }

    static object ReadEnum(Type type, string text) =>
        Enum.TryParse(type, text.Replace('|', ','), ignoreCase: true, out var value) ? value!
            : throw new FormatException($"{text} is no {type.Name}{Source.Guess(text, Enum.GetNames(type))}");

    /// <summary>Items are separated by spaces, or by | if they contain spaces themselves.</summary>
    static IList ReadList(Type type, string text, Action<string> fault)
    {
        var item = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        var words = text.Split(text.Contains('|') ? '|' : ' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var array = Array.CreateInstance(item, words.Length);
        for (int i = 0; i < words.Length; i++) array.SetValue(Read(item, words[i], fault), i);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
    }

    /// <summary>Takes times and values: "0:0 0.5:1 1:0".</summary>
    static Curve ReadCurve(string text) => Curve.Lines([.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(key =>
    {
        int colon = key.IndexOf(':');
        return colon < 0 ? throw new FormatException($"{key} should be time:value") : (Float(key[..colon]), Float(key[(colon + 1)..]));
    })]);

    public static EngineObject? ReadAsset(Type type, string path, Action<string> fault)
    {
        if (path.Length == 0) return null;
        if (Assets.Has(path)) return (EngineObject?)s_load.MakeGenericMethod(type).Invoke(null, [path]);
        fault($"there is no asset {path}{Assets.Guess(path)}");
        return null;
    }
}

/// <summary>The game's colours by name: content/Widgets/Palette.xml.</summary>
static class Palette
{
    static Dictionary<string, Color>? s_colors;

    static Dictionary<string, Color> Colors => s_colors ??= Read();

    public static IEnumerable<string> Names => Colors.Keys;

    public static Color? Find(string name) => Colors.TryGetValue(name, out var color) ? color : null;

    public static void Forget() => s_colors = null;

    static Dictionary<string, Color> Read()
    {
        var colors = new Dictionary<string, Color> { ["white"] = Color.White, ["black"] = Color.Black, ["clear"] = Color.Clear, ["ink"] = Color.Ink };
        if (!Assets.Has("Widgets/Palette.xml") || Assets.Load<TextAsset>("Widgets/Palette.xml") is not { } file) return colors;
        foreach (var a in Source.Parse("Widgets/Palette.xml", file.Text).Attributes()) colors[a.Name.LocalName] = Color.Parse(a.Value);
        return colors;
    }
}
