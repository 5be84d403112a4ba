/// <summary>
/// Stores keyframe animations as plain data and plays them as tween sequences on the children of a
/// component. An animation is found by name, and each of its curves becomes a sequence of its own,
/// so the curves run side by side. The sequences read and write one number of a child through
/// GetPropertyValue and SetPropertyValue, which choose it by its property name. Movement starts
/// from the value that the child has, so ResetTween has to run before playing if the children must
/// start from set values.
/// </summary>
[Serializable]
public sealed class TweenFrame
{
    /// <summary>Seconds from the animation's beginning.</summary>
    public float Time;
    public float Value;
    public Ease EaseType = Ease.Linear;
}

/// <summary>
/// Keyframes for one number of a child: its "m_LocalScale.x", ".y" or ".z", its "m_Color.a", or its "m_AnchoredPosition.x" or ".y".
/// </summary>
[Serializable]
public sealed class TweenCurve
{
    public string Path = "", PropertyName = "";
    /// <summary>
    /// Must be sorted by time. The first frame gives the moment when movement begins, and the last
    /// one gives the curve's length.
    /// </summary>
    public List<TweenFrame> Frames = [];
}

[Serializable]
public sealed class TweenAnimation
{
    public string Name = "";
    public List<TweenCurve> Curves = [];
}

[Serializable]
public sealed class TweenResetFrame
{
    public string Path = "", PropertyName = "";
    public float Value;
}

/// <summary>Plays keyframes from a template as tweens.</summary>
public sealed class BattleAimCenterViewRifleTween : Component
{
    /// <summary>
    /// The order matters for the previews, which take the animation at index 1. PlayTween takes the
    /// first one with a matching name.
    /// </summary>
    public List<TweenAnimation> m_TweenAnimationList = [];

    /// <summary>Values that the next <see cref="ResetTween"/> sets. After that the list is empty.</summary>
    public List<TweenResetFrame> m_TweenResetList = [];

    /// <param name="progress">Where to begin, as a part of the animation's length. With a minus sign it plays backwards from there.</param>
    public List<Tween>? PlayTween(string name, float timeScale, float progress) =>
        m_TweenAnimationList.Find(a => a.Name == name) is { } animation ? Play(animation, timeScale, progress) : null;

    List<Tween> Play(TweenAnimation animation, float timeScale, float progress)
    {
        List<Tween> chains = [];
        foreach (var curve in animation.Curves)
        {
            // A curve without frames or without its child is skipped, so the result can have fewer
            // sequences than the animation has curves.
            if (curve.Frames.Count == 0 || Transform.Find(curve.Path) is not { } child) continue;
            var chain = new Sequence().AppendInterval(curve.Frames[0].Time).Append(TweenPropertyValue(child.Object, curve));
            float length = curve.Frames[^1].Time;
            // The progress counts along this curve's own length. For frames at 0.1, 0.3 and 0.6
            // seconds, the sequence waits 0.1 and then moves for 0.2 and 0.3. A progress of 0.5
            // starts it at 0.3, and -1 starts it at 0.6 and runs it backwards.
            chain.GoTo(length * MathF.Abs(progress));
            chain.Speed = progress < 0 ? -timeScale : timeScale;
            chains.Add(chain);
        }
        return chains;
    }

    /// <summary>Moves the property from keyframe to keyframe. Returns an empty sequence for an unknown property.</summary>
    public Sequence TweenPropertyValue(SceneObject obj, TweenCurve curve)
    {
        var chain = new Sequence();
        if (!IsKnown(curve.PropertyName)) return chain;
        // Pairs each frame with the next one, so a curve with a single frame adds no movement.
        foreach (var (before, frame) in curve.Frames.Zip(curve.Frames.Skip(1)))
            chain.Append(Tween.Value(() => GetPropertyValue(obj, curve.PropertyName), v => SetPropertyValue(obj, curve.PropertyName, v),
                frame.Value, frame.Time - before.Time).SetEase(Ease.Linear));
        return chain;
    }

    /// <summary>
    /// Must list the same names as the switches in SetPropertyValue and GetPropertyValue. A name
    /// missing there would read as 0 and write nothing.
    /// </summary>
    static bool IsKnown(string property) =>
        property is "m_LocalScale.x" or "m_LocalScale.y" or "m_LocalScale.z" or "m_Color.a" or "m_AnchoredPosition.x" or "m_AnchoredPosition.y";

    /// <summary>
    /// Changes one component and keeps the others as they are now, so curves for x and y can run on
    /// the same child. Without an Image, setting the alpha does nothing.
    /// </summary>
    public void SetPropertyValue(SceneObject obj, string propName, float value)
    {
        var transform = obj.Transform;
        switch (propName)
        {
            case "m_LocalScale.x": transform.LocalScale = transform.LocalScale with { X = value }; break;
            case "m_LocalScale.y": transform.LocalScale = transform.LocalScale with { Y = value }; break;
            case "m_LocalScale.z": transform.LocalScale = transform.LocalScale with { Z = value }; break;
            case "m_Color.a" when obj.GetComponent<Image>() is { } image: image.Color = image.Color with { A = value }; break;
            case "m_AnchoredPosition.x": obj.Rect.AnchoredPosition = obj.Rect.AnchoredPosition with { X = value }; break;
            case "m_AnchoredPosition.y": obj.Rect.AnchoredPosition = obj.Rect.AnchoredPosition with { Y = value }; break;
        }
    }

    public float GetPropertyValue(SceneObject obj, string propName) => propName switch
    {
        "m_LocalScale.x" => obj.Transform.LocalScale.X,
        "m_LocalScale.y" => obj.Transform.LocalScale.Y,
        "m_LocalScale.z" => obj.Transform.LocalScale.Z,
        "m_Color.a" => obj.GetComponent<Image>()?.Color.A ?? 0,
        "m_AnchoredPosition.x" => obj.Rect.AnchoredPosition.X,
        "m_AnchoredPosition.y" => obj.Rect.AnchoredPosition.Y,
        _ => 0,
    };

    public void ResetTween()
    {
        foreach (var frame in m_TweenResetList)
            if (Transform.Find(frame.Path) is { } child) SetPropertyValue(child.Object, frame.PropertyName, frame.Value);
        m_TweenResetList.Clear();
    }

    /// <summary>Previews the second animation of <see cref="m_TweenAnimationList"/>.</summary>
    public void PreviewTween()
    {
        ResetTween();
        Preview(1, 0);
    }

    /// <summary>
    /// A progress of -1 puts each curve at its last frame and plays it back to its beginning.
    /// </summary>
    public void PreviewTweenRewind() => Preview(1, -1);

    public void CollectAnimationClip() { }

    void Preview(float timeScale, float progress)
    {
        // Without a listener for the event, Play isn't called either, so no tweens are created.
        if (m_TweenAnimationList.Count > 1) BattleAimCenterView.PreviewTweenEvent?.Invoke(Play(m_TweenAnimationList[1], timeScale, progress));
    }
}
