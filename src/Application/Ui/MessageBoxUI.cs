public sealed class MessageBoxParam
{
    /// <summary>Null or empty shows no heading.</summary>
    public string? Title;
    public string Message = "";
    public string BtnYesText = "OK";

    /// <summary>Null shows a box with the yes button alone.</summary>
    public string? BtnNoText;

    /// <summary>Called with true for yes and with false for no.</summary>
    public Action<bool>? Callback;

    /// <summary>Called when something other than the player closes the box. If this is null, <see cref="Callback"/> gets false then.</summary>
    public Action? Unanswered;
}

/// <summary>The message box: a question that must be answered before anything else can be pressed. Opened by <see cref="Show"/>.</summary>
public sealed class MessageBoxUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Main/UI/MessageBoxUI.prefab";

    /// <summary>
    /// The height of <c>m_Window</c>, and the distance from its upper edge to the message. Both are smaller by <c>HeadingPart</c> when the box has no
    /// heading.
    /// </summary>
    const float Height = 460, AboveMessage = 120, HeadingPart = 60;

    public Label m_TextFr = null!, m_TextBg = null!;
    public Label m_TxtTitle = null!; // the message, not the title: templates know the label by this name
    public Image m_Window = null!;
    public Sprite m_WithHeading = null!, m_Plain = null!;
    public SceneObject m_BtnYes = null!, m_BtnYes2 = null!, m_BtnNo = null!;
    public Label m_TxtBtnYes = null!, m_TxtBtnYes2 = null!, m_TxtBtnNo = null!;
    MessageBoxParam? m_ShowParam;
    MessageBoxes m_Boxes = null!;

    /// <summary>Shows a question as soon as those that were asked before it are closed.</summary>
    public static Promise Show(MessageBoxParam param) => App.GetManager<MessageBoxes>().Show(param);

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_ShowParam = (MessageBoxParam)param[0]!;
        m_Boxes = App.GetManager<MessageBoxes>();

        m_TxtTitle.Text = m_ShowParam.Message;
        bool headed = !string.IsNullOrEmpty(m_ShowParam.Title);
        m_Window.Sprite = headed ? m_WithHeading : m_Plain;
        float less = headed ? 0 : HeadingPart;
        m_Window.Rect.SizeDelta = m_Window.Rect.SizeDelta with { Y = Height - less };
        m_TxtTitle.Rect.OffsetMax = m_TxtTitle.Rect.OffsetMax with { Y = less - AboveMessage };
        foreach (var heading in (Label[])[m_TextFr, m_TextBg])
        {
            heading.Object.SetActive(headed);
            heading.Text = m_ShowParam.Title ?? "";
        }

        bool question = m_ShowParam.BtnNoText != null;
        m_BtnYes.SetActive(!question);
        m_BtnYes2.SetActive(question);
        m_BtnNo.SetActive(question);
        m_TxtBtnYes.Text = m_TxtBtnYes2.Text = m_ShowParam.BtnYesText;
        m_TxtBtnNo.Text = m_ShowParam.BtnNoText ?? "";
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void DidClose(object?[] param)
    {
        base.DidClose(param);
        Done();
    }

    /// <summary>
    /// When all pages are cleared, an open question counts as unanswered, but not after a relaunch: nobody waits for the answer then.
    /// </summary>
    public override void Dispose()
    {
        if (m_IsShow) App.TimeManager.OnceFrame(1, Done);
    }

    void Done()
    {
        if (m_Boxes != App.GetManager<MessageBoxes>()) return;
        if (m_ShowParam is { } asked)
        {
            m_ShowParam = null;
            if (asked.Unanswered is { } unanswered) unanswered();
            else asked.Callback?.Invoke(false);
        }
        m_Boxes.Closed();
    }

    protected override void OnClick(Button button)
    {
        // The question is taken out first, so that a second click while the box closes doesn't answer it again.
        if (m_ShowParam is not { } asked) return;
        m_ShowParam = null;
        // Closed by its name, because a box that is still opening isn't in the widget slot yet.
        App.GameUIManager.HideWidget(Path);
        asked.Callback?.Invoke(button.Object.Name is "BtnYes" or "BtnYes2");
    }
}
