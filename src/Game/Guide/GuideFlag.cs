/// <summary>Lets guides find its object by a key, and tells them when the player has pressed it.</summary>
public sealed class GuideFlag : Component
{
    public string m_GuideKey = "";

    /// <summary>The image that the highlight copies, and the button to press. By default those of the object itself.</summary>
    public Image? m_Image;
    public Button? m_Button;

    /// <summary>The part of the object at which the hand points. Null for the whole object.</summary>
    public UiRect? m_HandAt;

    /// <summary>Added to the highlight's size, in canvas units.</summary>
    public Vector2 m_MaskOffset;

    /// <summary>Which events of a <see cref="QOButton"/> count as a press. Other buttons always count clicks.</summary>
    public bool m_PointerClick = true, m_PointerUp, m_PointerDown;

    Transform? m_OriginParent;
    int m_SiblingIndex;

    /// <summary>
    /// Layout components of the original parent. They are off while the object is on the guide's page, so that its place in the parent stays free.
    /// </summary>
    List<Component> m_Layout = [];

    /// <summary>Position and scale within the original parent. World values would be wrong, because the parent's page may still be opening.</summary>
    Vector3 m_OriginPlace, m_OriginScale;

    /// <summary>Called when the object is pressed during the current step. Once it has returned true, it isn't called again.</summary>
    public Func<bool>? OnClickAction { get; set; }

    public Vector2 MaskOffset => m_MaskOffset;

    protected override void Awake() => RegisterFlag();

    public void RegisterFlag()
    {
        if (m_GuideKey.Length > 0) App.GuideManager.RegisterFlag(m_GuideKey, Object);
    }

    public void UnRegisterFlag()
    {
        if (m_GuideKey.Length > 0) App.GuideManager.UnRegisterFlag(m_GuideKey, Object);
    }

    public void SetKey(string key)
    {
        UnRegisterFlag();
        m_GuideKey = key;
        RegisterFlag();
    }

    protected override void OnEnable()
    {
        m_Image ??= GetComponent<Image>();
        m_Button ??= GetComponent<Button>();
        if (m_Button is QOButton button) this.Hear(button, OnButtonStateCallback);
        else if (m_Button != null) this.Hear(m_Button.Click, OnClickButtonAction);
    }

    public void OnClickButtonAction()
    {
        if (OnClickAction is not { } action) return;
        OnClickAction = null;
        // The press came too early: the action stays for the next press.
        if (!action()) OnClickAction ??= action;
    }

    public void OnButtonStateCallback(QOButton button, QOButton.PointerState state)
    {
        if (m_PointerClick && state == QOButton.PointerState.PointerClick || m_PointerUp && state == QOButton.PointerState.PointerUp
            || m_PointerDown && state == QOButton.PointerState.PointerDown) OnClickButtonAction();
    }

    public Image? GetGuideImage() => m_Image;

    public void ChangeParent(Transform parent)
    {
        if (m_OriginParent != null) return;
        (m_OriginParent, m_SiblingIndex) = (Transform.Parent, Transform.SiblingIndex);
        (m_OriginPlace, m_OriginScale) = (Rect.PlaceInParent, Transform.LocalScale);
        var row = m_OriginParent?.Object;
        m_Layout = [.. new Component?[] { row?.GetComponent<LayoutGroup>(), row?.GetComponent<SizeFitter>() }.OfType<Component>().Where(part => part.Enabled)];
        foreach (var part in m_Layout) part.Enabled = false;
        Transform.SetParent(parent, keepWorld: true);
    }

    /// <summary>Whether the object is on the guide's page but its own page has closed.</summary>
    public bool IsHomeless => m_OriginParent != null && !(m_OriginParent.Object.Alive() && m_OriginParent.Object.ActiveInHierarchy);

    public void ResetParent()
    {
        OnClickAction = null;
        if (m_OriginParent == null) return;
        if (m_OriginParent.Object.Alive())
        {
            Transform.SetParent(m_OriginParent, keepWorld: true);
            (Rect.PlaceInParent, Transform.LocalScale) = (m_OriginPlace, m_OriginScale);
            Transform.SiblingIndex = m_SiblingIndex;
            foreach (var part in m_Layout) part.Enabled = true;
        }
        else SceneObject.Destroy(Object);
        m_OriginParent = null;
    }
}
