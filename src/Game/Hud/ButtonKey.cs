/// <summary>On a desktop a key presses the button too, as a finger of its own; the button shows which.</summary>
public sealed class ButtonKey : Component
{
    public string m_Key = "";
    public Label m_Text = null!;

    protected override void OnEnable() => Bind();

    protected override void OnDisable() => Input.UnbindKey(m_Key);

    /// <summary>For a copy of a button, once it has its name.</summary>
    public void SetKey(string key)
    {
        if (key != m_Key) Input.UnbindKey(m_Key);
        m_Key = key;
        if (IsActiveAndEnabled) Bind();
    }

    void Bind()
    {
        m_Text.Text = m_Key.ToUpperInvariant();
        if (m_Key.Length > 0) Input.BindKey(m_Key, Object.Name);
    }
}
