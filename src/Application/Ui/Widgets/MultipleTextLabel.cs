/// <summary>Several labels that always say the same, for example a text and its shades.</summary>
public sealed class MultipleTextLabel : Component
{
    public List<Label> m_Labels = [];

    public void SetText(string text)
    {
        foreach (var label in m_Labels) label.Text = text;
    }
}
