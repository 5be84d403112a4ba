using System.Collections;
using System.Globalization;
using System.Reflection;
using Component = Engine.Component;

/// <summary>
/// Gives a developers' scene a button for each public method of an object's components. A method that takes several frames runs as a routine.
/// </summary>
public sealed class SceneButtons : Component
{
    /// <summary>The button that is copied for each method.</summary>
    public Button m_Button = null!;

    /// <summary>The objects whose methods get buttons. If there are none, the component's own object is used.</summary>
    public List<SceneObject> m_Tested = [];

    /// <summary>
    /// The field for the values of methods that need some, separated by blanks. Scenes without it have no buttons for such methods.
    /// </summary>
    public InputField? m_Values;

    /// <summary>The parent of the layers in which pages open. Null in scenes without pages.</summary>
    public Transform? m_Layers;

    protected override void Awake()
    {
        LogUtil.Instance ??= new LogUtil(); // turns on the detailed log, because only developers open these scenes
        if (m_Layers != null) App.GameUIManager.SetRootLayers(m_Layers);
    }

    protected override void Start()
    {
        foreach (var component in (m_Tested.Count > 0 ? m_Tested : [Object]).SelectMany(tested => tested.Components).ToArray())
            foreach (var method in component.GetType().GetMethods(BindingFlags.Public | BindingFlags.Instance))
                if (component != this && IsOurs(method.DeclaringType!) && !method.IsSpecialName
                    && (m_Values != null || method.GetParameters().Length == 0))
                    Add(component, method);
    }

    static bool IsOurs(Type type) => type.Assembly == typeof(SceneButtons).Assembly || type.Assembly == typeof(App).Assembly;

    void Add(Component component, MethodInfo method)
    {
        string name = $"{component.GetType().Name}.{method.Name}", wants = string.Join(", ", method.GetParameters().Select(value => value.Name));
        var list = m_Button.Transform.Parent!;
        var button = SceneObject.Instantiate(m_Button, list);
        button.Object.Name = list.Find(method.Name) == null ? method.Name : name;
        button.Object.SetActive(true);
        button.GetComponentInChildren<Label>()!.Text = wants.Length == 0 ? name : $"{name} ({wants})";
        button.Click.Add(() =>
        {
            try
            {
                if (method.Invoke(component, Values(method)) is IEnumerator steps) StartRoutine(steps);
            }
            catch (FormatException) { Log.Error($"{name} wants {wants}"); }
        });
    }

    object?[] Values(MethodInfo method)
    {
        var words = new Queue<string>((m_Values?.Text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries));
        return [.. method.GetParameters().Select(value => Value(value.ParameterType, words))];
    }

    /// <summary>Turns the next word into a value. A method that wants a callback gets one that writes to the log.</summary>
    static object Value(Type type, Queue<string> words)
    {
        if (type == typeof(Action)) return () => Log.Info("called back");
        if (type == typeof(Action<bool, string>)) return (bool good, string text) => Log.Info($"called back: {good} {text}");
        return Convert.ChangeType(words.TryDequeue(out string? word) ? word : "", type, CultureInfo.InvariantCulture);
    }
}

static class TestWords
{
    /// <summary>Returns the words, or those in Latin letters if this machine can't show the others.</summary>
    public static string Legible(string words, string latin) => FontAsset.Default.CanWrite(words) ? words : latin;

    public static void Say(this Label? label, string words, string latin)
    {
        if (label != null) label.Text = Legible(words, latin);
    }
}
