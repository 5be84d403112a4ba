/// <summary>Makes its object findable for the guides, and tells them when it was used.</summary>
public sealed class GuideFlag : Component
{
    public string m_GuideKey = "";

    /// <summary>What the highlight copies, and what is pressed; the object's own unless the template says otherwise.</summary>
    public Image? m_Image;
    public Button? m_Button;

    /// <summary>The hand points at this part of it, if it isn't the whole that one should press.</summary>
    public UiRect? m_HandAt;

    /// <summary>Added to the highlight's size.</summary>
    public Vector2 m_MaskOffset;

    /// <summary>What counts as use.</summary>
    public bool m_PointerClick = true, m_PointerUp, m_PointerDown;

    Transform? m_OriginParent;
    int m_SiblingIndex;

    /// <summary>What would close the gap that it leaves.</summary>
    List<Component> m_Layout = [];

    /// <summary>Its page may still be opening when it is lifted out.</summary>
    Vector3 m_OriginPlace, m_OriginScale;

    /// <summary>For the current step. Answers whether the use was accepted; then it's done with.</summary>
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
        // A click that came too early doesn't use it up.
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

    /// <summary>While it's lifted out: its page has closed.</summary>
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
