/// <summary>Shows the fight's effects: takes them from the node pool, puts them on a layer, and gives them back when they have ended.</summary>
static class BattleEffect
{
    /// <param name="at">World position. Without one the effect keeps its template's place on the layer.</param>
    public static SceneObject? Show(string key, Transform layer, Vector3? at = null)
    {
        if (App.NodePool.Create(key) is not { } effect) return null;
        effect.Transform.SetParent(layer, false);
        if (at is { } position) effect.Transform.Position = position;
        effect.SetActive(true);
        return effect;
    }

    /// <summary>Plays one state, then returns the effect to its pool.</summary>
    public static void PlayOnce(this SceneObject? effect, string state, Action? done = null)
    {
        if (effect == null) done?.Invoke();
        else if (effect.GetComponent<QOAnimator>() is { } animator) animator.PlayAndRecycle(state, done);
        else
        {
            LogUtil.Error("effect without an animator:", effect.Name);
            App.NodePool.Destroy(effect);
            done?.Invoke();
        }
    }

    public static void RecycleAfter(this SceneObject? effect, float seconds)
    {
        if (effect != null) App.TimeManager.OnceTimer(seconds, () => Recycle(effect));
    }

    public static void Recycle(this SceneObject? effect)
    {
        if (effect.Alive()) App.NodePool.Destroy(effect);
    }

    public static void PlaySound(this SceneObject? effect) => effect?.GetComponent<AudioComponent>()?.SetPlay();

    /// <summary>Moves a word to a random place around the position. Its child "TxtPoint", or that of another object, sets the limits.</summary>
    public static SceneObject? Scatter(this SceneObject? text, Vector3 at, SceneObject? from = null)
    {
        if (text == null || (from ?? text).Transform.Find("TxtPoint") is not { } points) return text;
        var place = QORandomTransform.RandomFromChild(points.Object);
        text.Transform.Position = at + place.Position;
        text.Transform.LocalEuler = place.Rotation;
        if (place.Scale != Vector3.Zero) text.Transform.LocalScale = place.Scale;
        return text;
    }
}
