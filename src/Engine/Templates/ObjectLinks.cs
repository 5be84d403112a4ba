using System.Collections;
using System.Xml.Linq;

namespace Engine;

/// <summary>A field that refers to another object of its template ("#Name"). It is set when all objects have been made.</summary>
sealed record ObjectLink(XAttribute At, Source Source, SceneObject From, string Text, Type Type, Action<object?> Set);

sealed class ObjectLinks
{
    readonly List<ObjectLink> _links = [];

    public void Add(ObjectLink link) => _links.Add(link);

    public void Resolve()
    {
        foreach (var link in _links)
        {
            if (ItemType(link.Type) is { } item)
            {
                var found = link.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => Find(link, name, item)).ToList();
                var array = Array.CreateInstance(item, found.Count);
                for (int i = 0; i < found.Count; i++) array.SetValue(found[i], i);
                link.Set(link.Type.IsArray ? array : (IList)Activator.CreateInstance(link.Type, array)!);
            }
            else link.Set(Find(link, link.Text, link.Type));
        }
    }

    static Type? ItemType(Type type) => type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    static object? Find(ObjectLink link, string text, Type type)
    {
        var obj = Nearest(link.From, text.TrimStart('#'));
        if (obj == null)
        {
            link.Source.Fault(link.At, $"there is no object {text}");
            return null;
        }
        if (type == typeof(SceneObject)) return obj;
        if (typeof(Transform).IsAssignableFrom(type)) return type.IsInstanceOfType(obj.Transform) ? obj.Transform : null;
        var component = obj.GetComponent(type);
        if (component == null) link.Source.Fault(link.At, $"{text} has no {type.Name}");
        return component;
    }

    /// <summary>
    /// Searches the object with all its descendants, then its parent with all descendants, and so on. So a widget finds its own parts first. "A/B" is
    /// B below A.
    /// </summary>
    static SceneObject? Nearest(SceneObject from, string path)
    {
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        for (var t = from.Transform; t != null; t = t.Parent)
        {
            if (Within(t, name) is not { } found) continue;
            return slash < 0 ? found.Object : found.Find(path[(slash + 1)..])?.Object;
        }
        return null;
    }

    static Transform? Within(Transform t, string name)
    {
        if (t.Object.Name == name) return t;
        foreach (var child in t.ChildList)
            if (Within(child, name) is { } found) return found;
        return null;
    }
}
