using Engine;

namespace Sample;

/// <summary>What the engine can do, in one scene: shown until there is a game to play, and with --sample.</summary>
static class Street
{
    public static SceneObject? Build()
    {
        var root = SceneObject.CreateTemplate("Sample", ui: false);
        new SceneObject("Camera", root.Transform).AddComponent<Camera>().ClearColor = Color.Parse("#2B3A80");
        var canvas = new SceneObject("Canvas", root.Transform, ui: true).AddComponent<Canvas>();
        Texts.Build(canvas.Transform);
        return root;
    }
}
