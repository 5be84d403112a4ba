namespace Engine;

/// <summary>What is known of a state; stays valid after the state was left.</summary>
public readonly record struct StateInfo(string Name, string Tag, float Length, bool Loop, float Speed, float NormalizedTime, int Layer)
{
    public bool IsName(string name) => Name == name;
}

/// <summary>
/// Plays a controller's states on the object's hierarchy. A state that doesn't loop and has no successor is left at its end and says so;
/// one marked hold keeps name and pose. Restarts when its object is enabled, unless the controller is marked keep.
/// </summary>
public sealed partial class Animator : Component
{
    public AnimatorController? Controller { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Any state was left: by its end, a transition or another play.</summary>
    public event Action<StateInfo>? StateExited;

    public event Action<StateInfo>? StateEntered;

    /// <summary>All states of a layer that belong together were left ("empty" reached).</summary>
    public event Action? MachineExited;

    /// <summary>An event of a clip that names no method: its text.</summary>
    public event Action<string>? EventRaised;

    /// <summary>Unknown states and inactive objects are logged and reported as left at once: nothing waits for ever. False then.</summary>
    public bool Play(string state, int layer = 0, float normalizedTime = 0) => throw new NotImplementedException();

    public void CrossFade(string state, float normalizedSeconds, int layer = 0, float normalizedTime = 0) => throw new NotImplementedException();

    public void SetTrigger(string name) => throw new NotImplementedException();
    public void ResetTrigger(string name) => throw new NotImplementedException();
    public void SetBool(string name, bool value) => throw new NotImplementedException();
    public bool GetBool(string name) => throw new NotImplementedException();
    public void SetFloat(string name, float value) => throw new NotImplementedException();
    public float GetFloat(string name) => throw new NotImplementedException();

    /// <summary>Takes due transitions and writes the pose now; 0 seconds only evaluates.</summary>
    public void Advance(float seconds) => throw new NotImplementedException();

    /// <summary>Back to the start states with all values as the template has them.</summary>
    public void Rebind() => throw new NotImplementedException();

    public StateInfo Current(int layer = 0) => throw new NotImplementedException();

    public bool HasState(string state, int layer = 0) => throw new NotImplementedException();

    public int LayerIndex(string name) => throw new NotImplementedException();

    public void SetLayerWeight(int layer, float weight) => throw new NotImplementedException();

    public float Speed = 1;

    public IReadOnlyList<AnimationClip> Clips => Controller?.Clips ?? [];
}
