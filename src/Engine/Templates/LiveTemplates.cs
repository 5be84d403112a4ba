namespace Engine;

/// <summary>
/// Used while developers edit content. When a template's file changes, its living copies take over only the differences, so that a page keeps what
/// code has set. Objects that are new in the file or gone from it are added or removed. An object that has other components than before is made anew;
/// if it is the template's root, living copies stay as they are.
/// </summary>
static class LiveTemplates
{
    /// <summary>An object of the old template and its counterpart in the new one.</summary>
    sealed record Pair(SceneObject Before, SceneObject Now);

    public static void Exchange(SceneObject before, SceneObject now)
    {
        var pairs = new List<Pair>();
        if (!Match(before, now, pairs)) return;
        var successors = new Dictionary<object, object>();
        foreach (var (old, fresh) in pairs)
        {
            successors[old] = fresh;
            for (int i = 0; i < old.OwnComponents.Count; i++) successors[old.OwnComponents[i]] = fresh.OwnComponents[i];
        }
        var copies = new List<SceneObject>();
        foreach (var root in Scenes.Roots) Collect(root.Object, before, copies);
        foreach (var copy in copies) Update(copy, pairs, successors);
    }

    static void Collect(SceneObject at, SceneObject origin, List<SceneObject> copies)
    {
        if (at.Origin == origin) copies.Add(at);
        foreach (var child in at.Transform.ChildList) Collect(child.Object, origin, copies);
    }

    /// <summary>Pairs the objects of two trees by name and order. Returns false if the two roots have different components.</summary>
    static bool Match(SceneObject before, SceneObject now, List<Pair> pairs)
    {
        if (before.Transform.GetType() != now.Transform.GetType()
            || !before.OwnComponents.Select(c => c.GetType()).SequenceEqual(now.OwnComponents.Select(c => c.GetType())))
            return false;
        pairs.Add(new(before, now));
        var left = before.Transform.ChildList.Select(c => c.Object).ToList();
        foreach (var child in now.Transform.ChildList)
            if (left.Find(c => c.Name == child.Object.Name) is { } twin && Match(twin, child.Object, pairs)) left.Remove(twin);
        return true;
    }

    static void Update(SceneObject copy, List<Pair> pairs, Dictionary<object, object> successors)
    {
        var living = new Dictionary<SceneObject, SceneObject>();
        Note(copy, living);
        var kept = pairs.Where(p => living.ContainsKey(p.Before)).ToList();
        foreach (var (before, now) in kept) ChangeChildren(living[before], before, now, successors);

        var map = CopyMap.Begin();
        foreach (var (before, now) in kept) map.AddAll(now, living[before]);
        foreach (var (before, now) in kept)
        {
            var target = living[before];
            target.Origin = now;
            ChangePlace(target.Transform, before.Transform, now.Transform);
            if (before.ActiveSelf != now.ActiveSelf) target.SetActive(now.ActiveSelf);
            for (int i = 0; i < now.OwnComponents.Count; i++)
                if (FieldCopier.Of(now.OwnComponents[i].GetType())
                    .CopyChanged(before.OwnComponents[i], now.OwnComponents[i], target.OwnComponents[i], successors))
                    target.OwnComponents[i].OnAnimated();
        }
        CopyMap.Begin();
    }

    /// <summary>Finds the copy of each of the template's objects. Code may have made more copies of one, so only the first counts.</summary>
    static void Note(SceneObject at, Dictionary<SceneObject, SceneObject> living)
    {
        if (at.Origin != null) living.TryAdd(at.Origin, at);
        foreach (var child in at.Transform.ChildList) Note(child.Object, living);
    }

    static void ChangeChildren(SceneObject target, SceneObject before, SceneObject now, Dictionary<object, object> successors)
    {
        foreach (var child in target.Transform.ChildList.ToArray())
            if (child.Object.Origin is { } origin && origin.Transform.Parent == before.Transform && !successors.ContainsKey(origin))
                SceneObject.DestroyNow(child.Object);
        var stayed = before.Transform.ChildList.Where(c => successors.ContainsKey(c.Object)).Select(c => successors[c.Object]).ToHashSet();
        for (int i = 0; i < now.Transform.ChildCount; i++)
            if (!stayed.Contains(now.Transform.GetChild(i).Object))
                SceneObject.Instantiate(now.Transform.GetChild(i).Object, target.Transform).Transform.SiblingIndex = i;
    }

    static void ChangePlace(Transform target, Transform before, Transform now)
    {
        if (target is UiRect t && before is UiRect b && now is UiRect n)
        {
            if (b.AnchorMin != n.AnchorMin) t.AnchorMin = n.AnchorMin;
            if (b.AnchorMax != n.AnchorMax) t.AnchorMax = n.AnchorMax;
            if (b.Pivot != n.Pivot) t.Pivot = n.Pivot;
            if (b.SizeDelta != n.SizeDelta) t.SizeDelta = n.SizeDelta;
            if (b.AnchoredPosition != n.AnchoredPosition) t.AnchoredPosition = n.AnchoredPosition;
        }
        else if (before.LocalPosition != now.LocalPosition) target.LocalPosition = now.LocalPosition;
        if (before.LocalScale != now.LocalScale) target.LocalScale = now.LocalScale;
        if (before.LocalRotation != now.LocalRotation) target.LocalRotation = now.LocalRotation;
    }
}
