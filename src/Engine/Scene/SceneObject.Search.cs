namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>The first component that is a T: class, base class or interface.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var c in OwnComponents)
            if (c is T found) return found;
        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var c in OwnComponents)
            if (type.IsInstanceOfType(c)) return c;
        return null;
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>Searches depth first: the object itself, then its children in their order.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return null;
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in Transform.ChildList)
            if (child.Object.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Adds the components to the caller's list, so that nothing is allocated.</summary>
    public void GetComponentsInChildren<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return;
        foreach (var c in OwnComponents)
            if (c is T t) found.Add(t);
        foreach (var child in Transform.ChildList) child.Object.GetComponentsInChildren(found, includeInactive);
    }

    /// <summary>The nearest component of type T, on the object itself or on an ancestor.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var t = Transform; t != null; t = t.Parent)
            if (t.Object.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>Finds an active object anywhere in the scene by name ("Canvas") or path ("Canvas/TopLayer/Box"). Null when there is none.</summary>
    /// <param name="onCanvases">Whether objects on pages and other canvases are found too.</param>
    public static SceneObject? Find(string path, bool onCanvases = true)
    {
        int slash = path.IndexOf('/');
        string first = slash < 0 ? path : path[..slash], rest = slash < 0 ? "" : path[(slash + 1)..];
        foreach (var root in Scenes.Roots)
            if (Find(root, first, rest, onCanvases) is { } found) return found;
        return null;
    }

    static SceneObject? Find(Transform at, string first, string rest, bool onCanvases)
    {
        if (!at.Object.ActiveInHierarchy || !onCanvases && at is UiRect) return null;
        if (at.Object.Name == first)
        {
            var end = rest.Length == 0 ? at : at.Find(rest);
            if (end is { Object.ActiveInHierarchy: true }) return end.Object;
        }
        foreach (var child in at.ChildList)
            if (Find(child, first, rest, onCanvases) is { } found) return found;
        return null;
    }

    public static T? FindComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in Scenes.Roots)
            if (root.Object.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public static List<T> FindComponents<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in Scenes.Roots) root.Object.GetComponentsInChildren(found, includeInactive);
        return found;
    }
}
