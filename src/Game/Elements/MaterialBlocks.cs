/// <summary>
/// Holds values that one figure uses instead of those of its materials. The materials stay unchanged, because other figures share them.
/// </summary>
public sealed class MaterialBlocks
{
    readonly Dictionary<(string Material, int Slot), PropertyBlock> m_Blocks = [];

    public PropertyBlock Of(string material, int slot)
    {
        if (!m_Blocks.TryGetValue((material, slot), out var block)) m_Blocks[(material, slot)] = block = new();
        return block;
    }

    public void SetOnAll(SkeletonRenderer figure, string name, float value)
    {
        for (int i = 0; i < figure.Materials.Count; i++)
        {
            var block = Of(figure.Materials[i].Name, i);
            block.Set(name, value);
            figure.SetProperties(block, i);
        }
    }

    public void Clear() => m_Blocks.Clear();
}
