namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// The template's object from which this one was copied, directly or through other copies. A changed template finds its living copies by it.
    /// </summary>
    internal SceneObject? Origin { get; set; }

    /// <summary>
    /// Makes a deep copy of a living object or of a template's root. References to objects inside the tree lead to their copies. Run-time state isn't
    /// copied: routines, and listeners that were added by code. Without a parent the copy stands at the root of the scene.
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

    /// <summary>Copies a template into another template. No hooks run.</summary>
    internal static SceneObject InstantiateInTemplate(SceneObject original, SceneObject? parent)
    {
        var copy = Copy(original);
        if (parent != null) copy.Transform.Place(parent.Transform);
        return copy;
    }

    /// <summary>Starts a scene: copies of the template's children become its roots and are activated together.</summary>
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
