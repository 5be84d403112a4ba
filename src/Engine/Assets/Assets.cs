namespace Engine;

/// <summary>Bytes or text as they were packed. Each read gives a fresh copy.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    public byte[] Bytes => (byte[])bytes.Clone();
    public string Text => System.Text.Encoding.UTF8.GetString(bytes);
}

/// <summary>An object hierarchy read from an XML file of content/. Instantiate gives a living copy.</summary>
public sealed partial class Template : EngineObject
{
    /// <summary>Outside the scene (<see cref="SceneObject.CreateTemplate"/>): made to be copied.</summary>
    public SceneObject Root { get; internal set; } = null!;

    public SceneObject Instantiate(Transform? parent = null) => SceneObject.Instantiate(Root, parent);
}

/// <summary>
/// A packed file of assets. Assets are asked for by their full path ("Assets/Resources/SeparateAssetBundle/..."), ending included.
/// The asset's own kind decides what comes: .png a Texture (or a Sprite when one is asked for), .prefab a Template, .json and .bytes a
/// TextAsset, .ogg and .mp3 an AudioClip, .controller an AnimatorController, .shader a Shader. Another kind than asked for is null.
/// </summary>
public sealed partial class Bundle : EngineObject
{
    /// <summary>Null, and one line in the log, when the file is missing or damaged.</summary>
    public static Bundle? Open(string file) => throw new NotImplementedException();

    public static BundleOperation OpenInBackground(string file) => throw new NotImplementedException();

    public IReadOnlyList<string> AssetPaths => throw new NotImplementedException();

    public T? Load<T>(string path) where T : EngineObject => throw new NotImplementedException();

    public AssetOperation<T> LoadInBackground<T>(string path) where T : EngineObject => throw new NotImplementedException();

    public void Unload(bool withObjects) => throw new NotImplementedException();

    public static void UnloadAll(bool withObjects) => throw new NotImplementedException();
}

public sealed class BundleOperation : AsyncOperation
{
    public Bundle? Bundle { get; internal set; }
}

public sealed class AssetOperation<T> : AsyncOperation where T : EngineObject
{
    public T? Asset { get; internal set; }
}

/// <summary>Content of the bundle "Android": which bundles there are and what each needs.</summary>
public sealed partial class BundleManifest : EngineObject
{
    public IReadOnlyList<string> Bundles => throw new NotImplementedException();

    /// <summary>All of them, also those of others, in the order in which to open them.</summary>
    public IReadOnlyList<string> DependenciesOf(string bundle) => throw new NotImplementedException();
}

/// <summary>Every open bundle at once. For the engine, widgets and previews; the game asks through its resource manager.</summary>
public static partial class Assets
{
    /// <summary>With or without the part of the path that all assets share. A missing one is logged once; a visible placeholder stands in for pictures.</summary>
    public static T? Load<T>(string path) where T : EngineObject
    {
        if (s_missing.Add(path)) Log.Error($"there is no asset {path}");
        return null;
    }

    static readonly HashSet<string> s_missing = [];
}
