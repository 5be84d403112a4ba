/// <summary>The panel behind a list. It ends below the last row, or at the list's lower edge if the rows reach farther.</summary>
public sealed class BackOfRows : Component
{
    public ScrollView m_List = null!;

    /// <summary>The panel's smallest height, because a list without rows may show a text instead.</summary>
    public float m_Least;

    protected override void LateUpdate() =>
        Rect.OffsetMin = Rect.OffsetMin with { Y = MathF.Max(0, m_List.Rect.Height - MathF.Max(m_Least, m_List.Content.Height)) };
}
