/// <summary>
/// A load that waits in the queue of <see cref="GameResHelper"/>. It must come from the object pool, because the queue gives it back to the pool.
/// </summary>
public abstract class ResAsyncAction : HashObject
{
    public abstract void Run(GameResManager resources);
}

public sealed class GetResAsyncAction : ResAsyncAction
{
    public string resName = "";
    public Action<EngineObject?>? callback;

    public override void Run(GameResManager resources) => App.Instance.StartRoutine(resources.GetResAsync(resName, callback));

    public override void Recycle() => callback = null;
}

public sealed class GetTextureAsyncAction : ResAsyncAction
{
    public string resName = "";
    public Action<Texture?>? callback;

    public override void Run(GameResManager resources) => App.Instance.StartRoutine(resources.GetResAsync(resName, callback));

    public override void Recycle() => callback = null;
}

public sealed class LoadResAsyncAction : ResAsyncAction
{
    public string resName = "";
    public Action? callback;

    public override void Run(GameResManager resources) => App.Instance.StartRoutine(resources.LoadResAsync(resName, callback));

    public override void Recycle() => callback = null;
}

/// <summary>Opens a bundle and the bundles that it needs.</summary>
public sealed class LoadAssetbundleAction : ResAsyncAction
{
    public string resName = "";
    public Action? callback;

    public override void Run(GameResManager resources) => App.Instance.StartRoutine(resources.LoadAbAsync(resName, callback));

    public override void Recycle() => callback = null;
}

public sealed class InstantiateAsyncAction : ResAsyncAction
{
    public Template? prefab;
    public Action<SceneObject?>? callback;

    public override void Run(GameResManager resources) => callback?.Invoke(prefab.OrNull()?.Instantiate());

    public override void Recycle() => (prefab, callback) = (null, null);
}

public sealed class SpriteAsyncAction : ResAsyncAction
{
    public Texture? texture;
    public Vector2 pivot;
    public Action<Sprite?>? callback;

    public override void Run(GameResManager resources) => callback?.Invoke(texture.Alive() ? Sprite.Create(texture, pivot: pivot) : null);

    public override void Recycle() => (texture, pivot, callback) = (null, default, null);
}

/// <summary>A sprite that <see cref="BTActLoadSpriteAsyncFrame"/> shall load.</summary>
public sealed class SpriteAsyncRes : HashObject
{
    public string resName = "";
    public Vector2 pivot;
}
