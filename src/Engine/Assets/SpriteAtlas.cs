namespace Engine;

/// <summary>Pictures that are needed together, by name.</summary>
public sealed class SpriteAtlas(IReadOnlyDictionary<string, Sprite> sprites) : EngineObject
{
    public IReadOnlyDictionary<string, Sprite> Sprites { get; } = sprites;

    public Sprite? Find(string name) => Sprites.GetValueOrDefault(name);
}
