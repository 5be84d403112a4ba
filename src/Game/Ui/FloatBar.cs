/// <summary>The toast bar: a short text that slides in and out by itself. Opened through ShowToast of the page manager.</summary>
public sealed class FloatBar : BaseUI
{
    public List<Label> m_TxtContent = null!;

    protected override void Start() => m_QoAnimator!.OnComplete += OnAnimatorComplete;

    /// <summary>Again while it shows: starts over with the new text.</summary>
    public void Show(string content)
    {
        Object.SetActive(true);
        foreach (var label in m_TxtContent) label.Text = content;
        m_QoAnimator!.Animator.SetTrigger("Close");
        m_QoAnimator.Play("Show", 0, 0);
    }

    public void Hide() => Object.SetActive(false);

    protected override Promise WillOpen(object?[] param) => TriggerAndAwaitAnimation("Open", "Show");

    protected override Promise WillClose(object?[] param) => TriggerAndAwaitAnimation("Close", "Hide");

    void OnAnimatorComplete(StateInfo state)
    {
        if (state.IsName("Exit")) App.GameUIManager.HideToast();
    }
}
