using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Makes templates from XML. An element is an object, the elements inside it are its children, and an attribute "Type.Member" is a value of a
/// component. See content/TEMPLATES.md.
/// </summary>
static class TemplateReader
{
    public static Template Read(string path, string xml)
    {
        var source = new Source(path);
        var links = new ObjectLinks();
        var element = Source.Parse(path, xml);
        var root = Build(element, null, source, links, null) ?? SceneObject.CreateTemplate(Path.GetFileNameWithoutExtension(path));
        links.Resolve();
        if (element.Attribute("name") == null) root.Name = Path.GetFileNameWithoutExtension(path);
        return new Template { Root = root, Name = path };
    }

    /// <summary>
    /// The elements that are written inside the use of a widget. They are built at the place where the widget's own file has &lt;Children/&gt;.
    /// </summary>
    sealed record Guest(XElement Element, Source Source, Guest? Outer)
    {
        public bool Placed { get; set; }
    }

    static SceneObject? Build(XElement e, SceneObject? parent, Source source, ObjectLinks links, Guest? guest)
    {
        string kind = e.Name.LocalName;
        if (kind is "Object" or "Node")
        {
            var made = Make(source.Text(e, "name") ?? kind, kind == "Object", parent);
            ObjectValues.Apply(e, made, source, links, none: null);
            BuildChildren(e, made, source, links, guest);
            return made;
        }
        return kind == "Use" ? Include(e, parent, source, links, guest) : BuildWidget(e, parent, source, links, guest);
    }

    static SceneObject Make(string name, bool ui, SceneObject? parent) =>
        parent == null ? SceneObject.CreateTemplate(name, ui) : new SceneObject(name, parent.Transform, ui);

    static void BuildChildren(XElement e, SceneObject made, Source source, ObjectLinks links, Guest? guest)
    {
        foreach (var child in e.Elements())
        {
            if (child.Name.LocalName.Contains('.')) ObjectValues.AddRecord(child, made, source, links);
            else if (child.Name.LocalName != "Children") Build(child, made, source, links, guest);
            else if (guest != null)
            {
                guest.Placed = true;
                BuildChildren(guest.Element, made, guest.Source, links, guest.Outer);
            }
        }
    }

    /// <summary>Puts a copy of another template in here. The attributes change this copy only.</summary>
    static SceneObject? Include(XElement e, SceneObject? parent, Source source, ObjectLinks links, Guest? guest)
    {
        string path = source.Text(e, "template") ?? "";
        if (!path.EndsWith(".prefab", StringComparison.Ordinal)) path += ".prefab";
        if (!Assets.Has(path) || Assets.Load<Template>(path) is not { } template)
        {
            source.Fault(e, $"there is no template {path}");
            return null;
        }
        var made = SceneObject.InstantiateInTemplate(template.Root, parent);
        if (source.Text(e, "name") is { } name) made.Name = name;
        ObjectValues.Apply(e, made, source, links, "template");
        BuildChildren(e, made, source, links, guest);
        return made;
    }

    static SceneObject? BuildWidget(XElement e, SceneObject? parent, Source outer, ObjectLinks links, Guest? guest)
    {
        string name = e.Name.LocalName, path = $"Widgets/{name}.xml";
        if (Widgets.Find(name) is not { } widget)
        {
            outer.Fault(e, $"there is no widget {name}{Source.Guess(name, Widgets.Names.Append("Object").Append("Node"))}");
            return null;
        }
        var parameters = widget.Parameters.ToDictionary(p => p.Key, p => outer.Text(e, p.Key) ?? p.Value);
        var inside = new Guest(e, outer, guest);
        var made = Build(widget.Root, parent, new Source(path, parameters, (e, outer)), links, inside);
        if (made == null) return null;
        if (outer.Text(e, "name") is { } own) made.Name = own;
        ObjectValues.Apply(e, made, outer, links, widget.Parameters.ContainsKey);
        if (!inside.Placed) BuildChildren(e, made, outer, links, guest);
        else
            foreach (var record in e.Elements().Where(c => c.Name.LocalName.Contains('.'))) ObjectValues.AddRecord(record, made, outer, links);
        return made;
    }
}

/// <summary>A widget, such as a button, a panel or a title. It is a file of content/Widgets, and templates use it by its name.</summary>
sealed record Widgets(XElement Root, Dictionary<string, string> Parameters)
{
    static readonly Dictionary<string, Widgets?> s_read = [];

    public static IEnumerable<string> Names => s_read.Where(w => w.Value != null).Select(w => w.Key);

    public static Widgets? Find(string name)
    {
        if (s_read.TryGetValue(name, out var known)) return known;
        string path = $"Widgets/{name}.xml";
        if (!Assets.Has(path) || Assets.Load<TextAsset>(path) is not { } file) return null;
        var widget = Source.Parse(path, file.Text);
        var parameters = widget.Attributes().ToDictionary(a => a.Name.LocalName, a => a.Value);
        return s_read[name] = new(widget.Elements().First(), parameters);
    }

    /// <summary>Called when the files of widgets may have changed.</summary>
    public static void Forget() => s_read.Clear();
}
