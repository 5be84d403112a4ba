/*
 * Holds the current floats, bools and triggers of one animator and tests transition conditions
 * against them. Begin fills in the controller's start values, the layers read them while they
 * advance, and Stop clears everything. All layers share one set, so a trigger that one layer's
 * transition uses up is gone for the layers after it.
 */
namespace Engine;

sealed class AnimatorParameters
{
    readonly Dictionary<string, float> _floats = [];
    readonly Dictionary<string, bool> _bools = [];
    readonly HashSet<string> _triggers = [];

    /// <summary>Sets the start values of the controller, but keeps values that were set while the object was hidden.</summary>
    public void FillIn(AnimatorController controller)
    {
        foreach (var (name, value) in controller.Floats) _floats.TryAdd(name, value);
        foreach (var (name, value) in controller.Bools) _bools.TryAdd(name, value);
    }

    public void Clear()
    {
        _triggers.Clear();
        _floats.Clear();
        _bools.Clear();
    }

    /// <summary>
    /// A name without a value counts as 0, so a state whose speed parameter is missing stands
    /// still.
    /// </summary>
    public float GetFloat(string name) => _floats.GetValueOrDefault(name);
    public void SetFloat(string name, float value) => _floats[name] = value;
    public bool GetBool(string name) => _bools.GetValueOrDefault(name);
    public void SetBool(string name, bool value) => _bools[name] = value;
    public void SetTrigger(string name) => _triggers.Add(name);
    public void ResetTrigger(string name) => _triggers.Remove(name);

    /// <summary>
    /// An empty list holds. Greater and Less are strict: with a limit of 0.5, a value of 0.5 meets
    /// neither.
    /// </summary>
    public bool Hold(List<AnimatorCondition> conditions)
    {
        foreach (var c in conditions)
        {
            bool holds = c.Kind switch
            {
                ConditionKind.Trigger => _triggers.Contains(c.Parameter),
                ConditionKind.True => GetBool(c.Parameter),
                ConditionKind.False => !GetBool(c.Parameter),
                ConditionKind.Greater => GetFloat(c.Parameter) > c.Value,
                _ => GetFloat(c.Parameter) < c.Value,
            };
            if (!holds) return false;
        }
        return true;
    }

    /// <summary>
    /// Kept apart from Hold, so that a trigger survives when a later condition of the same
    /// transition fails.
    /// </summary>
    public void UseUp(List<AnimatorCondition> conditions)
    {
        foreach (var c in conditions)
            if (c.Kind == ConditionKind.Trigger) _triggers.Remove(c.Parameter);
    }
}

public sealed partial class Animator
{
    /// <summary>The trigger stays set until a transition uses it or the animator stops. While the animator can't run, triggers are ignored.</summary>
    public void SetTrigger(string name)
    {
        if (!Begin()) return;
        Expect(Controller!.Triggers.Contains(name), "trigger", name);
        _parameters.SetTrigger(name);
    }

    public void ResetTrigger(string name) => _parameters.ResetTrigger(name);

    public void SetBool(string name, bool value)
    {
        // Without a controller the comparison is null != false, so nothing is reported and Expect
        // can rely on Controller. An unknown name is only logged; its value is stored all the
        // same.
        Expect(Controller?.Bools.ContainsKey(name) != false, "bool", name);
        _parameters.SetBool(name, value);
    }

    /// <summary>
    /// Begin comes first so that start values are filled in. While the animator can't run this
    /// gives false, even if true was set.
    /// </summary>
    public bool GetBool(string name) => Begin() && _parameters.GetBool(name);

    public void SetFloat(string name, float value)
    {
        Expect(Controller?.Floats.ContainsKey(name) != false, "float", name);
        _parameters.SetFloat(name, value);
    }

    public float GetFloat(string name) => Begin() ? _parameters.GetFloat(name) : 0;

    void Expect(bool known, string kind, string name)
    {
        if (!known) Log.Warning($"animator of {Object.Path}: {Controller!.Name} has no {kind} {name}");
    }
}
