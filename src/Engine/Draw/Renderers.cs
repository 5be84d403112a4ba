namespace Engine;

/// <summary>
/// Anything that a camera draws in the world. Sorted by sorting layer, then by sorting order, then by distance (the farthest first), then by the
/// hierarchy.
/// </summary>
public abstract partial class Renderer : Component
{
    /// <summary>The name of a layer, such as "Default". <see cref="SortingLayers"/> lists them from back to front.</summary>
    public string SortingLayer = "Default";

    public int SortingOrder;

    public Material? Material;

    /// <summary>Shader values that this renderer uses instead of its material's.</summary>
    public PropertyBlock? Properties;

    public Color Color = Color.White;

    internal virtual void Draw(Painter painter) { }
}

/// <summary>Sorts all renderers on and below its object among themselves. They are drawn together, as if they were one renderer.</summary>
public sealed class SortingGroup : Component
{
    public string SortingLayer = "Default";
    public int SortingOrder;
}
