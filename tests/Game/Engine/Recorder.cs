/*
 * Notes each hook of a component as "name.hook" in a static list shared by all instances, which
 * shows the order across objects.
 */
using Engine;

namespace EngineTests;

/// <summary>Writes down which of its hooks ran.</summary>
public class Recorder : Component
{
    public static readonly List<string> Lines = [];

    public static string Take()
    {
        string text = string.Join(" ", Lines);
        Lines.Clear();
        return text;
    }

    /// <summary>
    /// Subclasses that override a hook without calling the base must call this themselves, or the
    /// hook is missing from the list.
    /// </summary>
    protected void Write(string hook) => Lines.Add($"{Object.Name}.{hook}");
    protected override void Awake() => Write("awake");
    protected override void OnEnable() => Write("enable");
    protected override void Start() => Write("start");
    protected override void FixedUpdate() => Write("fixed");
    protected override void Update() => Write("update");
    protected override void LateUpdate() => Write("late");
    protected override void OnDisable() => Write("disable");
    protected override void OnDestroy() => Write("destroy");
}
