namespace Prefabs.Battle.Bg;

/// Marks a method that draws a layer of a place. README.md explains the layers.
sealed class LayerAttribute(string name) : SceneAttribute(name, 1200, 1920);
