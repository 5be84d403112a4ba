namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>The template's object that this one was copied from, if it was: changed files find their living copies by it.</summary>
    internal SceneObject? Origin { get; set; }

    /// <summary>
    /// A deep copy of a living object or of a template's root: component fields copied, references inside the copy pointed at the copy,
    /// run-time state (routines, listeners added by code) not copied. Without a parent it stands at the root of the scene.
    /// </summary>
    public static SceneObject Instantiate(SceneObject original, Transform? parent = null, bool keepWorld = false)
    {
        var copy = Copy(original);
        copy.Transform.Place(parent);
        if (keepWorld && parent != null) copy.Transform.StandLike(original.Transform);
        copy.RefreshActive();
        return copy;
    }

    public static T Instantiate<T>(T original, Transform? parent = null, bool keepWorld = false) where T : Component
    {
        int index = original.Object.OwnComponents.IndexOf(original);
        return (T)Instantiate(original.Object, parent, keepWorld).OwnComponents[index];
    }

    /// <summary>A template that stands in another one.</summary>
    internal static SceneObject InstantiateInTemplate(SceneObject original, SceneObject? parent)
    {
        var copy = Copy(original);
        if (parent != null) copy.Transform.Place(parent.Transform);
        return copy;
    }

    /// <summary>A scene begins: all its roots become active together.</summary>
    internal static void InstantiateChildren(SceneObject template)
    {
        var roots = Copy(template).Transform.ChildList.ToArray();
        foreach (var root in roots)
        {
            root.Leave();
            root.Place(null);
        }
        Lifecycle.Activate(Array.ConvertAll(roots, r => r.Object));
    }

    static SceneObject Copy(SceneObject original)
    {
        if (original.IsDestroyed) throw new InvalidOperationException($"{original.Name} is destroyed and can't be copied");
        var pairs = CopyMap.Begin();
        var copy = CopyTree(original, pairs, IsInTemplate(original.Transform));
        pairs.CopyFields();
        return copy;
    }

    static bool IsInTemplate(Transform at) => at.Parent == null ? !at.IsSceneRoot : IsInTemplate(at.Parent);

    static SceneObject CopyTree(SceneObject original, CopyMap pairs, bool fromTemplate)
    {
        var copy = new SceneObject(original.Name, original.Transform is UiRect, original.ActiveSelf)
        {
            Layer = original.Layer, Origin = fromTemplate ? original : original.Origin,
        };
        pairs.Add(original, copy);
        copy.Transform.CopyPlaceFrom(original.Transform);
        foreach (var component in original.OwnComponents)
        {
            if (component.IsDestroyed) continue;
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            twin.Name = component.Name;
            twin.Enabled = component.Enabled;
            copy.Attach(twin);
            pairs.Add(component, twin);
        }
        foreach (var child in original.Transform.ChildList) CopyTree(child.Object, pairs, fromTemplate).Transform.Place(copy.Transform);
        return copy;
    }
}
