using System.Numerics;

namespace Engine;

/// <summary>States, transitions and keys of one animator, read from an XML file of content/. Shared by all animators that play it.</summary>
public sealed partial class AnimatorController : EngineObject
{
    /// <summary>
    /// The state in which a layer rests when nothing plays. Every layer has it, named in the file or not; leaving it is not reported.
    /// </summary>
    public const string Empty = "empty";

    public List<AnimatorLayer> Layers { get; init; } = [];

    /// <summary>Parameters of the same name but different kind live side by side.</summary>
    public Dictionary<string, float> Floats { get; init; } = [];
    public Dictionary<string, bool> Bools { get; init; } = [];
    public HashSet<string> Triggers { get; init; } = [];

    /// <summary>Goes on where it was when its object is shown again, instead of starting anew.</summary>
    public bool Keep { get; init; }

    /// <summary>One for each state, of the same name.</summary>
    public IReadOnlyList<AnimationClip> Clips =>
        field ??= [.. Layers.SelectMany(l => l.States).Where(s => s.Name != Empty).Select(s => new AnimationClip(s.Name, s.Length))];
}

public sealed class AnimatorLayer
{
    public string Name { get; init; } = "";

    /// <summary>The state in which it begins; empty when none is named.</summary>
    public string Start { get; init; } = AnimatorController.Empty;
    public float Weight { get; init; } = 1;
    public List<AnimatorState> States { get; init; } = [];

    /// <summary>Null when there is none; every layer has "empty".</summary>
    internal AnimatorState? Find(string name)
    {
        foreach (var state in States)
            if (state.Name == name) return state;
        return name == AnimatorController.Empty ? AnimatorState.Rest : null;
    }

    /// <summary>In the order in which they are tried.</summary>
    public List<AnimatorTransition> Transitions { get; init; } = [];
}

public sealed class AnimatorState
{
    /// <summary>Of every layer that names no "empty" of its own.</summary>
    internal static readonly AnimatorState Rest = new() { Name = AnimatorController.Empty };

    public required string Name { get; init; }
    public string Tag { get; init; } = "";

    /// <summary>Seconds at speed 1.</summary>
    public float Length { get; init; }
    public bool Loop { get; init; }

    /// <summary>Keeps its name and last pose after its end.</summary>
    public bool Hold { get; init; }

    /// <summary>What follows at the end; without it, and without hold, the layer rests and the state is reported as left.</summary>
    public string Next { get; init; } = "";
    public float Speed { get; init; } = 1;

    /// <summary>Name of a float parameter that the speed is multiplied by.</summary>
    public string SpeedParameter { get; init; } = "";
    public List<AnimationTrack> Tracks { get; init; } = [];

    /// <summary>In the order of their times.</summary>
    public List<AnimationEvent> Events { get; init; } = [];
}

public sealed class AnimatorTransition
{
    /// <summary>Names of states; none means from any state.</summary>
    public List<string> From { get; init; } = [];
    public required string To { get; init; }

    /// <summary>All must hold. A trigger is used up.</summary>
    public List<AnimatorCondition> Conditions { get; init; } = [];

    /// <summary>Only once the state has played to its end (of any loop).</summary>
    public bool AtEnd { get; init; }

    /// <summary>Seconds over which the old pose goes over into the new one.</summary>
    public float Blend { get; init; }
}

public enum ConditionKind { Trigger, True, False, Greater, Less }

public readonly record struct AnimatorCondition(ConditionKind Kind, string Parameter, float Value = 0);

/// <summary>
/// One moved value. <see cref="Object"/> is a descendant's name or path, empty the animator's own object. <see cref="Property"/> is
/// "active", "position" (x and y; anchored on a canvas), "place" (local, with z), "rotation" (degrees about z), "euler", "scale" (x and y),
/// "size", "alpha" (the object with all below) or a component's field or property ("SlowMontion.timeScale", "Image.Color",
/// "CanvasGroup.Enabled"). An ending ".x", ".y", ".z", ".r", ".g", ".b" or ".a" moves one number alone.
/// </summary>
public sealed class AnimationTrack
{
    public string Object { get; init; } = "";
    public required string Property { get; init; }
    public required AnimationKey[] Keys { get; init; }
}

/// <summary>
/// The ease says how the key is arrived at. Numbers, vectors and colours lie in Value, true is 1; anything else (a Sprite, a text) is an
/// Item and jumps.
/// </summary>
public readonly record struct AnimationKey(float Time, Vector4 Value, Ease Ease = Ease.Linear, bool Jump = false, object? Item = null);

/// <summary>
/// Calls a method by name on the components of the animator's object, with the text if it takes one; or, without a method, raises the text
/// as the animator's event.
/// </summary>
public readonly record struct AnimationEvent(float At, string Call, string Text = "");

public sealed record AnimationClip(string Name, float Length);
