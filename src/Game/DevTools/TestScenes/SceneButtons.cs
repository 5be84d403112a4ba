using System.Collections;
using System.Reflection;
using Component = Engine.Component;

/// <summary>
/// For developers' scenes: a button for each public method of an object's components. One that takes several frames runs as a routine.
/// </summary>
public sealed class SceneButtons : Component
{
    /// <summary>The first; the others are copies.</summary>
    public Button m_Button = null!;

    /// <summary>Its own one if there is none.</summary>
    public SceneObject? m_Tested;

    protected override void Awake() => LogUtil.Instance ??= new LogUtil(); // whoever is here is a developer

    protected override void Start()
    {
        foreach (var component in (m_Tested ?? Object).Components.ToArray())
            foreach (var method in component.GetType().GetMethods(BindingFlags.Public | BindingFlags.Instance))
                if (component != this && method.DeclaringType!.Assembly == GetType().Assembly && !method.IsSpecialName
                    && method.GetParameters().Length == 0)
                    Add(component, method);
    }

    void Add(Component component, MethodInfo method)
    {
        var button = SceneObject.Instantiate(m_Button, m_Button.Transform.Parent);
        // Scripts press it by its name; where several components have such a method, by the text.
        string text = $"{component.GetType().Name}.{method.Name}";
        button.Object.Name = m_Button.Transform.Parent!.Find(method.Name) == null ? method.Name : text;
        button.Object.SetActive(true);
        button.GetComponentInChildren<Label>()!.Text = text;
        button.Click.Add(() =>
        {
            if (method.Invoke(component, null) is IEnumerator steps) StartRoutine(steps);
        });
    }
}
