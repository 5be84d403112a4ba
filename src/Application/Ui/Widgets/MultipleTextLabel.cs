/// <summary>Several labels that always show the same text, for example a heading and its shadow.</summary>
public sealed class MultipleTextLabel : Component
{
    public List<Label> m_Labels = [];

    public void SetText(string text)
    {
        foreach (var label in m_Labels) label.Text = text;
    }
}
