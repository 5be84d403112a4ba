using System.Xml.Linq;

namespace Engine;

/// <summary>Makes animator controllers from XML. See content/TEMPLATES.md.</summary>
static class AnimatorReader
{
    static readonly HashSet<string> s_notMoved = ["object", "like", "delay", "name"];

    public static AnimatorController Read(string path, string xml)
    {
        var source = new Source(path);
        var root = Source.Parse(path, xml);
        var controller = new AnimatorController { Name = path, Keep = source.Text(root, "keep") == "true" };
        foreach (var e in root.Elements())
        {
            string name = source.Text(e, "name") ?? "";
            if (e.Name.LocalName == "Float") controller.Floats[name] = TextValues.Float(source.Text(e, "value") ?? "0");
            else if (e.Name.LocalName == "Bool") controller.Bools[name] = source.Text(e, "value") == "true";
            else if (e.Name.LocalName == "Trigger") controller.Triggers.Add(name);
        }
        controller.Layers.Add(ReadLayer(root, controller, source));
        foreach (var layer in root.Elements("Layer")) controller.Layers.Add(ReadLayer(layer, controller, source));
        return controller;
    }

    static AnimatorLayer ReadLayer(XElement e, AnimatorController controller, Source source)
    {
        var layer = new AnimatorLayer
        {
            Name = source.Text(e, "name") ?? "Base",
            Start = source.Text(e, "start") ?? AnimatorController.Empty,
            Weight = TextValues.Float(source.Text(e, "weight") ?? "1"),
        };
        foreach (var part in e.Elements())
        {
            try
            {
                switch (part.Name.LocalName)
                {
                    case "State": layer.States.Add(ReadState(part, source)); break;
                    case "Go": layer.Transitions.Add(ReadTransition(part, controller, source)); break;
                    case "Trigger" when part.Attribute("to") != null: layer.Transitions.Add(ReadTransition(part, controller, source)); break;
                    case "Float" or "Bool" or "Trigger" or "Layer": break;
                    default: source.Fault(part, $"animators have no {part.Name.LocalName}"); break;
                }
            }
            catch (FormatException fault)
            {
                source.Fault(part, fault.Message);
            }
        }
        Check(layer, e, source);
        return layer;
    }

    static void Check(AnimatorLayer layer, XElement e, Source source)
    {
        var known = layer.States.Select(s => s.Name).Append(AnimatorController.Empty).ToHashSet();
        foreach (string name in layer.States.Select(s => s.Next).Concat(layer.Transitions.Select(t => t.To))
            .Concat(layer.Transitions.SelectMany(t => t.From)).Append(layer.Start))
            if (name.Length > 0 && !known.Contains(name)) source.Fault(e, $"there is no state {name}{Source.Guess(name, known)}");
    }

    static AnimatorState ReadState(XElement e, Source source)
    {
        var tracks = new List<AnimationTrack>();
        foreach (var move in e.Elements("Move")) AddTracks(move, tracks, source);
        var events = e.Elements("Event").Select(v => new AnimationEvent(
            TextValues.Float(source.Text(v, "at") ?? "0"), source.Text(v, "call") ?? "",
                source.Text(v, "text") ?? source.Text(v, "name") ?? "")).OrderBy(v => v.At).ToList();
        float last = tracks.SelectMany(t => t.Keys).Select(k => k.Time).Concat(events.Select(v => v.At)).DefaultIfEmpty(0).Max();
        string speed = source.Text(e, "speed") ?? "1";
        bool isNumber = float.TryParse(speed, System.Globalization.CultureInfo.InvariantCulture, out float factor);
        return new AnimatorState
        {
            Name = source.Text(e, "name") ?? throw new FormatException("a state needs a name"),
            Tag = source.Text(e, "tag") ?? "",
            Length = source.Text(e, "length") is { } length ? TextValues.Float(length) : last,
            Loop = source.Text(e, "loop") == "true",
            Hold = source.Text(e, "hold") == "true",
            Next = source.Text(e, "next") ?? "",
            Speed = isNumber ? factor : 1,
            SpeedParameter = isNumber ? "" : speed,
            Tracks = tracks,
            Events = events,
        };
    }

    static AnimatorTransition ReadTransition(XElement e, AnimatorController controller, Source source)
    {
        var conditions = (source.Text(e, "when") ?? (e.Name.LocalName == "Trigger" ? source.Text(e, "name") : null) ?? "")
            .Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(c => ReadCondition(c, controller)).ToList();
        return new AnimatorTransition
        {
            From = [.. (source.Text(e, "from") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries)],
            To = source.Text(e, "to") ?? throw new FormatException("where does it go to?"),
            Conditions = conditions,
            AtEnd = source.Text(e, "at-end") == "true",
            Blend = TextValues.Float(source.Text(e, "blend") ?? "0"),
        };
    }

    /// <summary>
    /// Reads the name of a trigger, the name of a bool (with ! before it, the bool must be false), or a comparison such as "Speed > 1".
    /// </summary>
    static AnimatorCondition ReadCondition(string text, AnimatorController controller)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is [var number, ">" or "<", var limit])
            return new(words[1] == ">" ? ConditionKind.Greater : ConditionKind.Less, number, TextValues.Float(limit));
        string name = text.TrimStart('!');
        if (controller.Bools.ContainsKey(name)) return new(text[0] == '!' ? ConditionKind.False : ConditionKind.True, name);
        return controller.Triggers.Contains(name) ? new(ConditionKind.Trigger, name)
            : throw new FormatException($"there is no trigger or bool {name}{Source.Guess(name, controller.Triggers.Concat(controller.Bools.Keys))}");
    }

    /// <summary>
    /// Adds a track for each property that the element moves. "like" also adds the tracks of a shared move in content/Widgets/Moves.xml.
    /// </summary>
    static void AddTracks(XElement move, List<AnimationTrack> tracks, Source source)
    {
        string target = source.Text(move, "object") ?? "";
        float delay = TextValues.Float(source.Text(move, "delay") ?? "0");
        if (source.Text(move, "like") is { } like)
        {
            if (Moves.Find(like) is { } known) AddTracks(known, target, delay, tracks, new Source("Widgets/Moves.xml"));
            else source.Fault(move, $"there is no move {like}{Source.Guess(like, Moves.Names)}");
        }
        AddTracks(move, target, delay, tracks, source);
    }

    static void AddTracks(XElement move, string target, float delay, List<AnimationTrack> tracks, Source source)
    {
        foreach (var a in move.Attributes())
        {
            if (s_notMoved.Contains(a.Name.LocalName)) continue;
            tracks.Add(new AnimationTrack
            {
                Object = target, Property = a.Name.LocalName, Keys = ReadKeys(source.Text(a), delay, message => source.Fault(a, message)),
            });
        }
    }

    /// <summary>
    /// Reads keys such as "0:0.8 0.2:1.05 out-back 0.3:1": the time, the value, and the ease with which this value is reached. With "jump" the
    /// previous value stays until the key's time.
    /// </summary>
    static AnimationKey[] ReadKeys(string text, float delay, Action<string> fault)
    {
        var keys = new List<AnimationKey>();
        foreach (string word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            int colon = word.IndexOf(':');
            if (colon > 0) keys.Add(ReadKey(TextValues.Float(word[..colon]) + delay, word[(colon + 1)..], fault));
            else if (keys.Count == 0) throw new FormatException($"{word} should be time:value");
            else if (word == "jump") keys[^1] = keys[^1] with { Jump = true };
            else if (Enum.TryParse<Ease>(word.Replace("-", ""), ignoreCase: true, out var ease)) keys[^1] = keys[^1] with { Ease = ease };
            else throw new FormatException($"there is no ease {word}");
        }
        return [.. keys];
    }

    static AnimationKey ReadKey(float time, string value, Action<string> fault)
    {
        if (value is "true" or "false") return new(time, new(value == "true" ? 1 : 0, 0, 0, 0), Jump: true);
        if (value.StartsWith('#') || Palette.Find(value.Split('/')[0]) != null && !value.Contains('.'))
        {
            var c = TextValues.Color(value);
            return new(time, new(c.R, c.G, c.B, c.A));
        }
        if (value.EndsWith(".png", StringComparison.Ordinal))
            return new(time, default, Jump: true, Item: TextValues.ReadAsset(typeof(Sprite), value, fault));
        var n = Array.ConvertAll(value.Split(','), TextValues.Float);
        return new(time, new(n[0], n.ElementAtOrDefault(1), n.ElementAtOrDefault(2), n.ElementAtOrDefault(3)));
    }
}

/// <summary>The moves in content/Widgets/Moves.xml, which many animators share.</summary>
static class Moves
{
    static Dictionary<string, XElement>? s_moves;

    static Dictionary<string, XElement> All => s_moves ??= Assets.Has("Widgets/Moves.xml") && Assets.Load<TextAsset>("Widgets/Moves.xml") is { } file
        ? Source.Parse("Widgets/Moves.xml", file.Text).Elements().ToDictionary(e => e.Attribute("name")!.Value)
        : [];

    public static IEnumerable<string> Names => All.Keys;

    public static XElement? Find(string name) => All.GetValueOrDefault(name);

    public static void Forget() => s_moves = null;
}
