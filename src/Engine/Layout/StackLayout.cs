using System.Numerics;

namespace Engine;

/// <summary>
/// Stacks its children so that neighbours overlap. If they don't fit, their height shrinks. If too little of each would be seen, they stand in two
/// overlapping columns.
/// </summary>
public sealed partial class StackLayout : LayoutGroup
{
    /// <summary>How far neighbours overlap, and the least visible height of a child. If there is less room, two columns are used.</summary>
    public float Overlap, Least;

    /// <summary>Each child's share of the whole width when there are two columns, which overlap.</summary>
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
