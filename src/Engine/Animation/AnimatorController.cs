using System.Numerics;

namespace Engine;

/// <summary>The states, transitions and keys of an XML file in content/. All animators that play this file share them.</summary>
public sealed partial class AnimatorController : EngineObject
{
    /// <summary>
    /// The state in which a layer rests when nothing plays. Every layer has it, even if the file doesn't name it. Leaving it isn't reported.
    /// </summary>
    public const string Empty = "empty";

    public List<AnimatorLayer> Layers { get; init; } = [];

    /// <summary>A float, a bool and a trigger may have the same name.</summary>
    public Dictionary<string, float> Floats { get; init; } = [];
    public Dictionary<string, bool> Bools { get; init; } = [];
    public HashSet<string> Triggers { get; init; } = [];

    /// <summary>Whether an animator continues where it was when its object is shown again, instead of starting anew.</summary>
    public bool Keep { get; init; }

    /// <summary>One clip for each state except "empty", with the state's name.</summary>
    public IReadOnlyList<AnimationClip> Clips =>
        field ??= [.. Layers.SelectMany(l => l.States).Where(s => s.Name != Empty).Select(s => new AnimationClip(s.Name, s.Length))];
}

public sealed class AnimatorLayer
{
    public string Name { get; init; } = "";

    /// <summary>The name of the first state.</summary>
    public string Start { get; init; } = AnimatorController.Empty;
    public float Weight { get; init; } = 1;
    public List<AnimatorState> States { get; init; } = [];

    /// <summary>Returns null if there is no such state. "empty" is always found.</summary>
    internal AnimatorState? Find(string name)
    {
        foreach (var state in States)
            if (state.Name == name) return state;
        return name == AnimatorController.Empty ? AnimatorState.Rest : null;
    }

    /// <summary>In the order in which their conditions are checked.</summary>
    public List<AnimatorTransition> Transitions { get; init; } = [];
}

public sealed class AnimatorState
{
    /// <summary>The state "empty" of all layers whose file doesn't define one.</summary>
    internal static readonly AnimatorState Rest = new() { Name = AnimatorController.Empty };

    public required string Name { get; init; }
    public string Tag { get; init; } = "";

    /// <summary>Seconds at speed 1.</summary>
    public float Length { get; init; }
    public bool Loop { get; init; }

    /// <summary>Whether the layer stays in this state after its end, with the last pose.</summary>
    public bool Hold { get; init; }

    /// <summary>
    /// The state that follows at the end. If there is none and <see cref="Hold"/> isn't set, the state is left and the layer rests.
    /// </summary>
    public string Next { get; init; } = "";
    public float Speed { get; init; } = 1;

    /// <summary>The name of a float parameter by which the speed is multiplied.</summary>
    public string SpeedParameter { get; init; } = "";
    public List<AnimationTrack> Tracks { get; init; } = [];

    /// <summary>Sorted by time.</summary>
    public List<AnimationEvent> Events { get; init; } = [];
}

public sealed class AnimatorTransition
{
    /// <summary>The names of the states that this transition can leave. An empty list means every state.</summary>
    public List<string> From { get; init; } = [];
    public required string To { get; init; }

    /// <summary>All conditions must be true. The transition resets the triggers among them.</summary>
    public List<AnimatorCondition> Conditions { get; init; } = [];

    /// <summary>Whether the transition waits until the state, or one of its loops, has come to its end.</summary>
    public bool AtEnd { get; init; }

    /// <summary>How many seconds the old pose takes to blend into the new one.</summary>
    public float Blend { get; init; }
}

public enum ConditionKind { Trigger, True, False, Greater, Less }

public readonly record struct AnimatorCondition(ConditionKind Kind, string Parameter, float Value = 0);

/// <summary>
/// The keys of one value. <see cref="Object"/> is the name or path of a descendant; if it is empty, the animator's own object is moved.
/// <see cref="Property"/> is "active", "position" (x and y; anchored on a canvas), "place" (local, with z), "rotation" (degrees about z), "euler",
/// "scale" (x and y), "size", "alpha" (of the object and all below it) or a component's field or property ("SlowMontion.timeScale", "Image.Color",
/// "CanvasGroup.Enabled"). With ".x", ".y", ".z", ".r", ".g", ".b" or ".a" at its end, only that number is moved.
/// </summary>
public sealed class AnimationTrack
{
    public string Object { get; init; } = "";
    public required string Property { get; init; }
    public required AnimationKey[] Keys { get; init; }
}

/// <summary>
/// The ease belongs to the way from the key before to this one. Numbers, vectors and colours are in Value (true is 1). Anything else, such
/// as a sprite, is in Item and changes without a blend.
/// </summary>
public readonly record struct AnimationKey(float Time, Vector4 Value, Ease Ease = Ease.Linear, bool Jump = false, object? Item = null);

/// <summary>
/// Calls a method by name on the components of the animator's object, with the text if there is one. If no method is named,
/// <see cref="Animator.EventRaised"/> gets the text.
/// </summary>
public readonly record struct AnimationEvent(float At, string Call, string Text = "");

public sealed record AnimationClip(string Name, float Length);
