namespace Engine;

/// <summary>All values that one animator moves. States that move the same value share its <see cref="AnimatedValue"/>.</summary>
sealed class AnimatedValues
{
    readonly Dictionary<(string Object, string Property), AnimatedValue?> _values = [];
    readonly List<AnimatedValue> _watched = [];

    public AnimatedTrack? Bind(Animator animator, AnimationTrack track)
    {
        var (property, part) = SplitPart(track.Property);
        if (!_values.TryGetValue((track.Object, property), out var value))
        {
            value = Resolve(animator, track.Object, property);
            if (value == null) Log.Error($"animator of {animator.Object.Path}: nothing to move at {track.Object}.{track.Property}");
            else if (value.Owner != null && Lifecycle.Has(value.Owner, Hooks.Animated)) _watched.Add(value);
            _values[(track.Object, property)] = value;
        }
        return value == null || track.Keys.Length == 0 ? null : new(track.Keys, part, value);
    }

    public void Restore(bool onlyUntouched)
    {
        foreach (var value in _values.Values) value?.Restore(onlyUntouched);
    }

    public void Clear()
    {
        _values.Clear();
        _watched.Clear();
    }

    /// <summary>Calls OnAnimated once for each component that was written, however many of its fields have changed.</summary>
    public void TellOwners()
    {
        for (int i = 0; i < _watched.Count; i++)
        {
            if (!_watched[i].Touched) continue;
            var owner = _watched[i].Owner!;
            for (int k = i; k < _watched.Count; k++)
                if (_watched[k].Owner == owner) _watched[k].Touched = false;
            if (!owner.Alive()) continue;
            try { owner.OnAnimated(); }
            catch (Exception e) { Lifecycle.Report(owner, nameof(Component.OnAnimated), e); }
        }
    }

    /// <summary>
    /// Splits off the letter of a single number: "Image.Color.a" is number 3 of "Image.Color". The number is -1 if the whole value is meant.
    /// </summary>
    static (string, int) SplitPart(string property)
    {
        if (property.Length < 3 || property[^2] != '.') return (property, -1);
        int at = "xyzwrgba".IndexOf(char.ToLowerInvariant(property[^1]));
        return at < 0 ? (property, -1) : (property[..^2], at % 4);
    }

    static AnimatedValue? Resolve(Animator animator, string name, string property)
    {
        var t = name.Length == 0 ? animator.Transform : animator.Transform.Find(name) ?? FindBelow(animator.Transform, name);
        if (t == null) return null;
        var obj = t.Object;
        int dot = property.LastIndexOf('.');
        if (dot > 0) return FindComponent(obj, property[..dot]) is { } component ? AnimatedValue.Of(component, property[(dot + 1)..]) : null;
        return property switch
        {
            "active" => new(() => new(obj.ActiveSelf ? 1 : 0, 0, 0, 0), v => obj.SetActive(v.X > 0.5f)) { StaysAsWritten = obj == animator.Object },
            "position" when t is UiRect r => new(() => new(r.AnchoredPosition, 0, 0), v => r.AnchoredPosition = new(v.X, v.Y)),
            "position" => new(() => new(t.LocalPosition.X, t.LocalPosition.Y, 0, 0), v => t.LocalPosition = new(v.X, v.Y, t.LocalPosition.Z)),
            "place" => new(() => new(t.LocalPosition, 0), v => t.LocalPosition = new(v.X, v.Y, v.Z)),
            "rotation" => new(() => new(t.LocalEuler.Z, 0, 0, 0), v => t.LocalEuler = t.LocalEuler with { Z = v.X }),
            "euler" => new(() => new(t.LocalEuler, 0), v => t.LocalEuler = new(v.X, v.Y, v.Z)),
            "scale" => new(() => new(t.LocalScale.X, t.LocalScale.Y, 0, 0), v => t.LocalScale = new(v.X, v.Y, t.LocalScale.Z)),
            "size" when t is UiRect r => new(() => new(r.SizeDelta, 0, 0), v => r.SizeDelta = new(v.X, v.Y)),
            "alpha" => Alpha(obj),
            _ => null,
        };
    }

    static AnimatedValue? Alpha(SceneObject obj)
    {
        if (obj.Transform is UiRect)
        {
            var group = obj.GetOrAddComponent<CanvasGroup>();
            return new(() => new(group.Alpha, 0, 0, 0), v => group.Alpha = v.X);
        }
        var renderers = obj.GetComponentsInChildren<Renderer>(includeInactive: true);
        if (renderers.Count == 0) return null;
        return new(() => new(renderers[0].Color.A, 0, 0, 0), v =>
        {
            foreach (var renderer in renderers) renderer.Color = renderer.Color with { A = v.X };
        });
    }

    static Component? FindComponent(SceneObject obj, string type)
    {
        foreach (var component in obj.OwnComponents)
            for (var t = component.GetType(); t != null && t != typeof(Component); t = t.BaseType)
                if (t.Name == type || t.FullName == type) return component;
        return null;
    }

    static Transform? FindBelow(Transform parent, string name)
    {
        foreach (var child in parent.ChildList)
            if ((child.Object.Name == name ? child : FindBelow(child, name)) is { } found) return found;
        return null;
    }
}
