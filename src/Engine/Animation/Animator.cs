namespace Engine;

/// <summary>What is known of a state; stays valid after the state was left.</summary>
public readonly record struct StateInfo(string Name, string Tag, float Length, bool Loop, float Speed, float NormalizedTime, int Layer)
{
    public bool IsName(string name) => Name == name;
}

/// <summary>
/// Plays a controller's states on the object's hierarchy. A state that doesn't loop and has no successor is left at its end and says so;
/// one marked hold keeps name and pose. When its object is hidden, the animator puts back what it had moved (and nobody else since), reports
/// what was still running as left, and starts anew when the object is shown; a controller marked keep goes on instead.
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
    /// From the next evaluation on (<see cref="Advance"/>, else this frame's); the state that is replaced is reported as left then.
    /// Unknown states and hidden objects are logged and reported as left at once: nothing waits for ever. False then.
    /// </summary>
    public bool Play(string state, int layer = 0, float normalizedTime = 0) => Enter(state, layer, normalizedTime, 0);

    /// <summary>The same, but the old pose goes over into the new one during this part of the old state's length.</summary>
    public void CrossFade(string state, float normalizedSeconds, int layer = 0, float normalizedTime = 0) =>
        Enter(state, layer, normalizedTime, normalizedSeconds * MathF.Max(Current(layer).Length, 0));

    /// <summary>Takes due transitions and writes the pose now; 0 seconds only evaluates.</summary>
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

    /// <summary>Back to the start states with all values as the template has them.</summary>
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

    /// <summary>Starts when first asked for anything: others may play a state before this component's own hooks have run.</summary>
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
