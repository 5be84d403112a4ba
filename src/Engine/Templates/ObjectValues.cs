using System.Collections;
using System.Reflection;
using System.Xml.Linq;

namespace Engine;

/// <summary>Sets values of an object and its components from the attributes of an XML element.</summary>
static class ObjectValues
{
    const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void Apply(XElement e, SceneObject obj, Source source, ObjectLinks links, string? none) =>
        Apply(e, obj, source, links, name => name == none);

    /// <param name="isTaken">Whether an attribute has another meaning here, so that it is skipped.</param>
    public static void Apply(XElement e, SceneObject obj, Source source, ObjectLinks links, Func<string, bool> isTaken)
    {
        foreach (var a in e.Attributes())
        {
            string name = a.Name.LocalName;
            if (isTaken(name) || name == "name") continue;
            try
            {
                if (name.Contains('.')) SetComponent(a, name, obj, source, links);
                else SetOwn(a, name, source.Text(a), obj, source);
            }
            catch (FormatException fault)
            {
                source.Fault(a, $"{name}: {fault.Message}");
            }
        }
    }

    static void SetOwn(XAttribute a, string name, string text, SceneObject obj, Source source)
    {
        switch (name)
        {
            case "rect" when obj.Transform is UiRect rect: RectWords.Place(rect, text); break;
            case "pivot" when obj.Transform is UiRect rect: RectWords.SetPivot(rect, TextValues.Vector2(text)); break;
            case "at" when obj.Transform is UiRect rect: rect.AnchoredPosition = TextValues.Vector2(text); break;
            case "at": obj.Transform.LocalPosition = TextValues.Vector3(text); break;
            case "turn": obj.Transform.LocalEuler = new(0, 0, TextValues.Float(text)); break;
            case "scale": obj.Transform.LocalScale = TextValues.Scale(text); break;
            case "active": obj.SetActive(TextValues.Bool(text)); break;
            case "layer": obj.Layer = Layers.Named(text); break;
            case "with":
                foreach (string type in text.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Component(type, a, obj, source);
                break;
            case "animator": SetAnimator(a, text, obj, source); break;
            default: source.Fault(a,
                $"objects have no {name}{Source.Guess(name, ["rect", "pivot", "at", "turn", "scale", "active", "layer", "with", "animator"])}"); break;
        }
    }

    /// <summary>Takes the path of a controller. Without a folder the controller lies beside the template.</summary>
    static void SetAnimator(XAttribute a, string text, SceneObject obj, Source source)
    {
        string path = (text.Contains('/') ? text : source.Path[..(source.Path.LastIndexOf('/') + 1)] + text) + ".controller";
        if (!Assets.Has(path)) source.Fault(a, $"there is no animator {path}");
        else obj.GetOrAddComponent<Animator>().Controller = Assets.Load<AnimatorController>(path);
        foreach (var type in ComponentTypes.WithAnimator)
            if (obj.GetComponent(type) == null) obj.AddComponent(type);
    }

    static Component? Component(string type, XAttribute a, SceneObject obj, Source source)
    {
        if (ComponentTypes.Find(type) is { } found) return obj.GetComponent(found) ?? obj.AddComponent(found);
        source.Fault(a, $"there is no component {type}{Source.Guess(type, ComponentTypes.Names)}");
        return null;
    }

    static void SetComponent(XAttribute a, string name, SceneObject obj, Source source, ObjectLinks links)
    {
        int dot = name.IndexOf('.');
        if (Component(name[..dot], a, obj, source) is { } component) SetMember(a, name[(dot + 1)..], component, obj, source, links);
    }

    static void SetMember(XAttribute a, string member, object owner, SceneObject obj, Source source, ObjectLinks links)
    {
        if (Find(owner.GetType(), member) is not { } found)
        {
            source.Fault(a, $"{owner.GetType().Name} has no {member}{Source.Guess(member, NamesOf(owner.GetType()))}");
            return;
        }
        string text = source.Text(a);
        if (text.Length > 0 && text[0] == '#' && !IsColor(found.Type))
            links.Add(new(a, source, obj, text, found.Type, value => found.Set(owner, value)));
        else found.Set(owner, TextValues.Read(found.Type, text, message => source.Fault(a, message)));
    }

    static bool IsColor(Type type) =>
        type == typeof(Color) || type == typeof(Color?) || type == typeof(string) || type == typeof(Color[]) || type == typeof(List<Color>);

    /// <summary>
    /// Reads an element "Type.Member" inside an object. It becomes a record, or one more record in a list. Its attributes are the record's fields.
    /// </summary>
    public static void AddRecord(XElement e, SceneObject obj, Source source, ObjectLinks links)
    {
        string name = e.Name.LocalName;
        int dot = name.IndexOf('.');
        if (ComponentTypes.Find(name[..dot]) is not { } type || Find(type, name[(dot + 1)..]) is not { } member)
        {
            source.Fault(e, $"there is no {name}");
            return;
        }
        var component = obj.GetComponent(type) ?? obj.AddComponent(type);
        bool isList = member.Type.IsGenericType && member.Type.GetGenericTypeDefinition() == typeof(List<>);
        object record = Activator.CreateInstance(isList ? member.Type.GetGenericArguments()[0] : member.Type)!;
        Fill(e, record, obj, source, links);
        if (!isList) member.Set(component, record);
        else
        {
            if (member.Get(component) is not IList list) member.Set(component, list = (IList)Activator.CreateInstance(member.Type)!);
            list.Add(record);
        }
    }

    /// <summary>Sets a field of the record for each attribute.</summary>
    public static void Fill(XElement e, object record, SceneObject obj, Source source, ObjectLinks links)
    {
        foreach (var a in e.Attributes())
        {
            try { SetMember(a, a.Name.LocalName, record, obj, source, links); }
            catch (FormatException fault) { source.Fault(a, $"{a.Name.LocalName}: {fault.Message}"); }
        }
    }

    public sealed record Member(Type Type, Func<object, object?> Get, Action<object, object?> Set);

    static readonly Dictionary<(Type, string), Member?> s_members = [];

    static Member? Find(Type type, string name)
    {
        if (s_members.TryGetValue((type, name), out var known)) return known;
        Member? member = null;
        for (var t = type; t != null && member == null; t = t.BaseType)
        {
            if (t.GetField(name, Members) is { } field && FieldCopier.Takes(field)) member = new(field.FieldType, field.GetValue, field.SetValue);
            else if (t.GetProperty(name, Members) is { SetMethod.IsPublic: true } property)
                member = new(property.PropertyType, property.GetValue, property.SetValue);
        }
        return s_members[(type, name)] = member;
    }

    static IEnumerable<string> NamesOf(Type type)
    {
        for (var t = type; t != null && t != typeof(object); t = t.BaseType)
            foreach (var member in t.GetMembers(Members))
                if (member is FieldInfo field && FieldCopier.Takes(field) || member is PropertyInfo { SetMethod.IsPublic: true })
                    yield return member.Name;
    }
}

/// <summary>Finds the classes of components and data assets by name.</summary>
static class ComponentTypes
{
    static readonly Lock s_lock = new();
    static Dictionary<string, Type>? s_types;
    static volatile bool s_hasNews;

    /// <summary>If another thread is just collecting the classes (see <see cref="HeadStart"/>), this waits for it.</summary>
    static Dictionary<string, Type> All
    {
        get
        {
            lock (s_lock) return Gather();
        }
    }

    static Dictionary<string, Type> Gather()
    {
        if (s_types == null) LoadProgram();
        else if (!s_hasNews) return s_types;
        s_hasNews = false;   // reset before the search, because another assembly may be loaded meanwhile
        string engine = typeof(Component).Assembly.GetName().Name!;
        var types = new Dictionary<string, Type>();
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (assembly.IsDynamic || assembly != typeof(Component).Assembly && !assembly.GetReferencedAssemblies()
                .Any(r => r.Name == engine))
                continue;
            foreach (var type in assembly.GetTypes())
                if (!type.IsAbstract && typeof(EngineObject).IsAssignableFrom(type)) types.TryAdd(type.Name, type);
        }
        return s_types = types;
    }

    /// <summary>Loads all assemblies of the program, because a template may need their classes before any code has used them.</summary>
    static void LoadProgram()
    {
        AppDomain.CurrentDomain.AssemblyLoad += static (_, _) => s_hasNews = true;
        foreach (var name in Assembly.GetEntryAssembly()?.GetReferencedAssemblies() ?? []) Assembly.Load(name);
    }

    public static IEnumerable<string> Names => All.Where(t => typeof(Component).IsAssignableFrom(t.Value)).Select(t => t.Key);

    public static IEnumerable<Type> WithAnimator => All.Values.Where(typeof(IWithAnimator).IsAssignableFrom);

    public static Type? Find(string name) => All.TryGetValue(name, out var type) && typeof(Component).IsAssignableFrom(type) ? type : null;

    /// <summary>Finds the class of a data asset.</summary>
    public static Type? FindAsset(string name) => All.GetValueOrDefault(name);
}
