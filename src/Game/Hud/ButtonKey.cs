/// <summary>Lets a key of the keyboard press the button, like a finger of its own. The button shows which key.</summary>
public sealed class ButtonKey : Component
{
    public string m_Key = "";
    public Label m_Text = null!;

    bool m_WaitsForRelease;

    protected override void OnEnable() => Bind();

    protected override void OnDisable() => Input.UnbindKey(m_Key);

    /// <summary>Gives a copied button its key. The copy must have its name before, because the key finds the button by that name.</summary>
    public void SetKey(string key)
    {
        if (key != m_Key) Input.UnbindKey(m_Key);
        m_Key = key;
        if (IsActiveAndEnabled) Bind();
    }

    /// <summary>Chooses whether the button is clicked when the key is released, as with a finger, or as soon as it goes down.</summary>
    public void WaitForRelease(bool waits)
    {
        m_WaitsForRelease = waits;
        if (IsActiveAndEnabled) Bind();
    }

    void Bind()
    {
        m_Text.Text = m_Key.ToUpperInvariant();
        if (m_Key.Length > 0) Input.BindKey(m_Key, Object.Name, atOnce: !m_WaitsForRelease);
    }
}
