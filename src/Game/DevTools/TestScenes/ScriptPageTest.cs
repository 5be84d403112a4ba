using QoCore;
using Component = Engine.Component;

/// <summary>Says what its buttons tell it. One of them rests after each click.</summary>
public sealed class ScriptPageTest : NewBaseUI
{
    public Label m_Says = null!;
    int m_Clicks;

    protected override void DidOpen(object?[] param) => m_Says.Text = "NewBaseUI is open. UIButton takes one click in 100 frames.";

    protected override void OnClick(Button button)
    {
        if (button is UIButton) m_Says.Text = FormattableString.Invariant($"UIButton: {++m_Clicks}");
        else SceneObject.Destroy(Object);
    }
}

/// <summary>Writes on its object how often that was clicked.</summary>
public sealed class ClickCounter : Component
{
    int m_Clicks;

    protected override void Start()
    {
        var clicks = GetComponent<ButtonInScrollRect>()?.onClick ?? GetComponent<Button>()!.Click;
        clicks.Add(() => GetComponentInChildren<Label>()!.Text = FormattableString.Invariant($"{++m_Clicks}"));
    }
}
