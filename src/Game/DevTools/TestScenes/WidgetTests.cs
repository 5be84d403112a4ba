using QoCore;
using Component = Engine.Component;

/// <summary>Opens the pages that no other page leads to.</summary>
public sealed class WidgetTest : Component
{
    const string PlainPage = Assets.Root + "Prefabs/Sample/PlainPage.prefab", ScriptPage = Assets.Root + "Prefabs/Sample/ScriptPage.prefab";

    public void OpenPlainPage() => App.GameUIManager.PushPage(PlainPage);

    public void ClosePlainPage() => App.GameUIManager.PopPage(PlainPage);

    public void OpenScriptPage()
    {
        var page = App.GameResManager.GetRes<Template>(ScriptPage)!.Instantiate(App.GameUIManager.InActiveLayer).GetComponent<ScriptPageTest>()!;
        page._SetParent(App.GameUIManager.FrontActiveLayer, []).Then(() => page._Open([]));
    }
}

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
