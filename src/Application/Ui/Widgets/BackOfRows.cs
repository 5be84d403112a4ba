/// <summary>The panel behind a list: it ends with the last row, or with the place that the list has.</summary>
public sealed class BackOfRows : Component
{
    public ScrollView m_List = null!;

    /// <summary>For a list without rows, which may say why.</summary>
    public float m_Least;

    protected override void LateUpdate() =>
        Rect.OffsetMin = Rect.OffsetMin with { Y = MathF.Max(0, m_List.Rect.Height - MathF.Max(m_Least, m_List.Content.Height)) };
}
