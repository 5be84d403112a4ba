namespace Engine;

/// <summary>A state as it was at one moment. The values stay the same after the state was left.</summary>
public readonly record struct StateInfo(string Name, string Tag, float Length, bool Loop, float Speed, float NormalizedTime, int Layer)
{
    public bool IsName(string name) => Name == name;
}

/// <summary>
/// Plays a controller's states on the object and all objects below it. At its end a state goes to its successor, loops or holds its last pose;
/// otherwise it is left, and <see cref="StateExited"/> fires. When the object is hidden, the animator leaves the running states and restores the
/// values that it has changed, unless other code has set them since. It starts anew when the object is shown. If the controller has
/// <see cref="AnimatorController.Keep"/>, it pauses instead.
/// </summary>
public sealed partial class Animator : Component, IAnimated
{
    [Saved] AnimatorController? _controller;
    AnimatorLayerPlayer[] _layers = [];
    readonly AnimatorParameters _parameters = new();
    readonly AnimatedValues _values = new();
    bool _running;

    public float Speed = 1;

    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            if (_controller == value) return;
            if (_running) Stop(onlyUntouched: true);
            _controller = value;
        }
    }

    public IReadOnlyList<AnimationClip> Clips => Controller?.Clips ?? [];

    /// <summary>
    /// Plays a state from the next evaluation on, which is the next call of <see cref="Advance"/> or the next frame. Only then is the old state
    /// reported as left. If the state is unknown or the object is hidden, this returns false and reports the wanted state as left at once, so that
    /// nobody waits for its end for ever.
    /// </summary>
    public bool Play(string state, int layer = 0, float normalizedTime = 0) => Enter(state, layer, normalizedTime, 0);

    /// <summary>
    /// Like <see cref="Play"/>, but blends from the old pose into the new one. The blend lasts <paramref name="normalizedSeconds"/> times the length
    /// of the old state.
    /// </summary>
    public void CrossFade(string state, float normalizedSeconds, int layer = 0, float normalizedTime = 0) =>
        Enter(state, layer, normalizedTime, normalizedSeconds * MathF.Max(Current(layer).Length, 0));

    /// <summary>Takes due transitions and writes the pose at once. With 0 seconds the time of the states stands still.</summary>
    public void Advance(float seconds)
    {
        if (!Begin()) return;
        var happened = Happenings.Rent();
        foreach (var layer in _layers) layer.Advance(seconds * Speed, happened);
        _values.TellOwners();
        Report(happened);
        Happenings.Return(happened);
    }

    void IAnimated.Animate(float seconds) => Advance(seconds);

    /// <summary>Goes back to the start states. All animated values are restored, even those that other code has set since.</summary>
    public void Rebind()
    {
        Stop(onlyUntouched: false);
        Begin();
    }

    public StateInfo Current(int layer = 0) =>
        Begin() && layer < _layers.Length ? _layers[layer].Info : default(StateInfo) with { Name = "", Tag = "" };

    public bool HasState(string state, int layer = 0) =>
        Controller != null && layer >= 0 && layer < Controller.Layers.Count && Controller.Layers[layer].Find(state) != null;

    protected internal override void OnDisable()
    {
        if (!Object.ActiveInHierarchy && _running && Controller is { Keep: false }) Stop(onlyUntouched: true);
    }

    bool Enter(string state, int layer, float normalizedTime, float blend)
    {
        if (!HasState(state, layer)) Log.Warning($"animator of {Object.Path}: no state {state} on layer {layer}");
        else if (!Object.ActiveInHierarchy) Log.Info($"animator of {Object.Path}: {state} is not played, the object is hidden");
        else if (Begin())
        {
            _layers[layer].Enter(state, normalizedTime, blend);
            return true;
        }
        StateExited?.Invoke(new(state, "", 0, false, 1, 1, layer));
        return false;
    }

    /// <summary>
    /// Starts the animator when it is first used, because other components may play a state before this component's own hooks have run. Returns false
    /// while there is no controller or the object is hidden.
    /// </summary>
    bool Begin()
    {
        if (_running) return true;
        if (Controller == null || Object.IsDestroyed || !Object.ActiveInHierarchy) return false;
        _running = true;
        _parameters.FillIn(Controller);
        if (_layers.Length != Controller.Layers.Count || !ReferenceEquals(_layers.FirstOrDefault()?.Data, Controller.Layers.FirstOrDefault()))
        {
            _values.Clear();
            _layers = [.. Controller.Layers.Select((l, i) => new AnimatorLayerPlayer(l, i, this, _parameters, _values))];
        }
        foreach (var layer in _layers) layer.Start();
        return true;
    }

    void Stop(bool onlyUntouched)
    {
        _running = false;
        _parameters.Clear();
        var happened = Happenings.Rent();
        foreach (var layer in _layers) layer.Abandon(happened);
        _values.Restore(onlyUntouched);
        Report(happened);
        Happenings.Return(happened);
    }
}
