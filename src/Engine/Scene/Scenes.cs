namespace Engine;

/// <summary>Which scene is loaded. A scene is a template of that name; names compare without case.</summary>
public static partial class Scenes
{
    public static string ActiveName => throw new NotImplementedException();

    /// <summary>Once, after the first scene has loaded.</summary>
    public static event Action? FirstSceneLoaded;

    /// <summary>Replaces the scene between two frames: the caller's objects live on until the call stack has ended.</summary>
    public static void Load(string name) => throw new NotImplementedException();

    /// <summary>Progress climbs to 0.9 and stays until <see cref="SceneOperation.AllowActivation"/> is set; the scene starts in a later frame.</summary>
    public static SceneOperation LoadInBackground(string name) => throw new NotImplementedException();

    internal static void Add(SceneObject obj) => throw new NotImplementedException();

    internal static void RaiseFirstSceneLoaded() => FirstSceneLoaded?.Invoke();
}

public sealed class SceneOperation : AsyncOperation
{
    public string SceneName { get; init; } = "";
    public bool AllowActivation { get; set; }
}
