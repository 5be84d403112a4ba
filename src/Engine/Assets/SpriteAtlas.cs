namespace Engine;

/// <summary>Sprites that are needed together, by name.</summary>
public sealed class SpriteAtlas(IReadOnlyDictionary<string, Sprite> sprites) : EngineObject
{
    public IReadOnlyDictionary<string, Sprite> Sprites { get; } = sprites;

    public Sprite? Find(string name)
    {
        if (Sprites.TryGetValue(name, out var sprite)) return sprite;
        Log.Warning($"{Name} has no picture {name}");
        return null;
    }
}
