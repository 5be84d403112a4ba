/*
 * Builds the launcher's scene in code, so that a test can load it by name. Register names the
 * builders before it loads "Launcher", and Build makes a canvas with its layers and a LauncherUI.
 * Wire then fills that component's public fields by reflection and calls itself for parts it has
 * added, so the tree of objects follows the declared fields.
 */
using System.Reflection;
using Engine;

/// <summary>A launcher that has only the objects which its components need, without pictures.</summary>
static class LauncherScene
{
    static readonly string[] s_layers =
        ["BackActiveLayer", "BgFXLayer", "FrontActiveLayer", "FrontFxLayer", "InActiveLayer", "NetWorkLayer", "MessageLayer",
        "TouchDisableLayer", "GuideLayer", "SceneLayer"];

    public static void Register()
    {
        Scenes.Register("Launcher", Build);
        Scenes.Register("Main", () => SceneObject.CreateTemplate("Main"));
        Scenes.Load("Launcher");
    }

    static SceneObject Build()
    {
        var scene = SceneObject.CreateTemplate("Launcher");
        var canvas = Child("Canvas", scene.Transform);
        canvas.AddComponent<Canvas>();
        foreach (var layer in s_layers) Child(layer, canvas.Transform);
        Wire(canvas.AddComponent<LauncherUI>());
        return scene;
    }

    static SceneObject Child(string name, Transform parent)
    {
        var child = SceneObject.CreateTemplate(name, ui: true);
        child.Transform.SetParent(parent, keepWorld: false);
        return child;
    }

    static void Wire(Component component)
    {
        // These sit on the component's own object and not in one of its fields, so the loop below
        // wouldn't create them.
        if (component is LauncherProgressSlider) component.Object.GetOrAddComponent<Slider>();
        if (component is BaseUI or LauncherPrivacyUI or UpdateGameUI) component.Object.GetOrAddComponent<QOAnimator>();
        foreach (var field in component.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
        {
            // What already has a value is kept, so only gaps are filled.
            if (field.GetValue(component) != null) continue;
            if (field.FieldType == typeof(SceneObject)) field.SetValue(component, Child(field.Name, component.Transform));
            else if (field.FieldType == typeof(List<Label>)) field.SetValue(component, new List<Label>());
            else if (field.FieldType.IsSubclassOf(typeof(Component)))
            {
                var part = Child(field.Name, component.Transform).AddComponent(field.FieldType);
                field.SetValue(component, part);
                // Goes deeper only into types from outside the engine's assembly. Such types must
                // not hold each other in a circle, as each new part would be wired in turn without
                // end.
                if (part.GetType().Assembly != typeof(Component).Assembly && part is not QOButton) Wire(part);
            }
        }
    }
}
