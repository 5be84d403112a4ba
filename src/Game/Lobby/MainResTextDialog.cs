public enum MainResType { kRes1 = 0, kRes2 = 1, kRes3 = 2, kRes4 = 3 }

/// <summary>Explains a counter of the home page in a bubble. A tap anywhere else closes it.</summary>
public sealed class MainResTextDialog : Component
{
    public enum DialogState { kShowing, kShow, kHiding, kHide }

    const string Bubble = Assets.Root + "UserGuide/TextDialog2.prefab";

    public MainResType m_ResType;

    /// <summary>The direction in which the bubble opens.</summary>
    public PivotPointToType m_BubbleDir = PivotPointToType.kLeft;

    /// <summary>The parent of the bubble. If the template sets none, it is this object.</summary>
    public Transform? m_Parent;

    DialogState m_DialogState = DialogState.kHide;
    TextDialog? m_GuideGameobject;

    protected override void OnEnable()
    {
        if (GetComponent<Button>() is { } button) this.Hear(button.Click, OnClick);
        this.Hear("Bt:PointerState", OnOtherButton);
        this.Hear("MainUI:BtnClickPlayer", OnBackground);
    }

    protected override void OnDisable() => Gone();

    void OnClick() => Show(m_ResType, m_BubbleDir);

    void OnOtherButton(object?[] args)
    {
        if (args.ElementAtOrDefault(1) as string != Object.Name) Hide();
    }

    void OnBackground(object?[] args) => Hide();

    public void Show(MainResType type, PivotPointToType direction)
    {
        if (m_DialogState != DialogState.kHide) return;
        App.GameUIManager.HideToast();   // the toast of a locked button would cover the bubble's last line
        string? key = type switch
        {
            MainResType.kRes3 => "mainui_gem_tips",
            MainResType.kRes2 => "mainui_coin_tips",
            MainResType.kRes1 => "mainui_exp_tips",
            _ => null,
        };
        var size = ConfigConst.GetCommonConfig().mainuiTipSize;
        var bubble = m_GuideGameobject = App.GameResManager.GetInstGameObject(Bubble)!.GetComponent<TextDialog>()!;
        bubble.Transform.SetParent(m_Parent ?? Transform, keepWorld: false);
        GuidePlaces.PutBubble(bubble, Rect.Position, Rect.Pivot.Y, Rect.Height, null,
            (side, _) => bubble.SetMessage(side, direction, key == null ? "" : App.LocalizeManager.GetText(key), size[0], size[1]));
        m_DialogState = DialogState.kShow;
        App.EventManager.Fire(ChatScreen.PlaceTaken, 1);
    }

    public void Hide()
    {
        if (m_GuideGameobject == null || m_DialogState is not (DialogState.kShowing or DialogState.kShow)) return;
        m_DialogState = DialogState.kHiding;
        m_GuideGameobject.Hide(Gone);
    }

    void Gone()
    {
        if (m_GuideGameobject == null) return;
        if (m_GuideGameobject.Alive()) SceneObject.Destroy(m_GuideGameobject.Object);
        m_GuideGameobject = null;
        m_DialogState = DialogState.kHide;
        App.EventManager.Fire(ChatScreen.PlaceTaken, -1);
    }
}
