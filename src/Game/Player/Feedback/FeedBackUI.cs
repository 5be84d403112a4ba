/// <summary>The page that says where players can send their opinion, and where the game's logs are: of this run and of the one before.</summary>
public sealed class FeedBackUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Main/UI/FeedBackUI.prefab";

    public InputField m_InputField = null!;
    public Label m_Title = null!, m_TitleTitle = null!, m_ScrollViewContent = null!, m_BtnAniWrap1 = null!;

    protected override void OnEnable()
    {
        var texts = App.LocalizeManager;
        m_InputField.Text = texts.GetText("feedback_email", System.IO.Path.GetDirectoryName(Log.Place) ?? "");
        m_Title.Text = m_TitleTitle.Text = texts.GetText("feedback_title");
        m_ScrollViewContent.Text = texts.GetText("feedback_descript");
        m_BtnAniWrap1.Text = texts.GetText("feedback_btn_ok");
    }

    protected override Promise WillOpen(object?[] param)
    {
        if (Transform.Find("Pannel/Scroll View/Viewport/Content") is UiRect content) content.AnchoredPosition = Vector2.Zero;
        return AwaitPlayAnimation("Open");
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void OnClick(Button button)
    {
        Log.Info("Button name:" + button.Object.Name);
        if (button.Object.Name == "BtnConfirm") App.GameUIManager.PopPage(Path);
        else if (button.Object.Name == "BtnCopy") App.GameUIManager.Copy(m_InputField.Text, atFootOf: (UiRect)button.Transform.Parent!.Parent!);
    }
}
