using System.Numerics;

namespace Engine;

/// <summary>
/// Children lie on each other, squeezed when there are many. Before they would become mere stripes, they stand in two columns that reach into each other.
/// </summary>
public sealed partial class StackLayout : LayoutGroup
{
    /// <summary>How far one covers the next, and the least that is to be seen of each.</summary>
    public float Overlap, Least;

    /// <summary>Of the whole width, for each where two stand side by side.</summary>
    public float Share = 0.6f;

    public override Vector2 PreferredSize => new(Rect.Width, Rect.Height);

    private protected override void AddInputs(ref HashCode hash) => hash.Add((Overlap, Least, Share));

    private protected override void Apply()
    {
        var children = Placed();
        if (children.Count == 0) return;
        var size = PreferredOf(children[0]);
        float step = MathF.Min(size.Y, (Rect.Height - Overlap) / children.Count + Overlap) - Overlap;
        bool isDouble = step < Least;
        if (isDouble)
        {
            step = (Rect.Height - Overlap) / (children.Count + 1);
            size = new(Rect.Width * Share, step * 2 + Overlap);
        }
        else size.Y = step + Overlap;
        for (int i = 0; i < children.Count; i++)
        {
            float left = !isDouble ? (Rect.Width - size.X) / 2 : i % 2 == 0 ? 0 : Rect.Width - size.X;
            Put(children[i], new(left, Rect.Height - size.Y - step * (children.Count - 1 - i)), size);
        }
    }
}
