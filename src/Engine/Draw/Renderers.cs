namespace Engine;

/// <summary>What a camera draws in the world. Order: sorting layer, order, then farther ones first, then the hierarchy.</summary>
public abstract partial class Renderer : Component
{
    /// <summary>"Default" is behind "Element"; see <see cref="SortingLayers"/> for all.</summary>
    public string SortingLayer = "Default";

    public int SortingOrder;

    public Material? Material;

    /// <summary>Values over the material's, for this renderer alone.</summary>
    public PropertyBlock? Properties;

    public Color Color = Color.White;

    internal virtual void Draw(Painter painter) { }
}

/// <summary>All renderers below are sorted among themselves and drawn as one.</summary>
public sealed class SortingGroup : Component
{
    public string SortingLayer = "Default";
    public int SortingOrder;
}
