public delegate void QOToggleDelegate(QOToggle toggle, QOToggle.PointerState pointerState);

/// <summary>A toggle that reports what its pointer does, and shows one object for on and another for off.</summary>
public class QOToggle : Toggle
{
    public enum PointerState { None, PointerDown, PointerUp, PointerClick }

    readonly PointerReport<PointerState> m_Pointer = new();
    QOToggleAnimator? m_ToggleAnimator;

    public event QOToggleDelegate? StateCallback;

    protected override void Awake()
    {
        base.Awake();
        m_ToggleAnimator = GetComponentInChildren<QOToggleAnimator>(includeInactive: true);
        ValueChanged.Add(OnValueChanged);
        OnValueChanged(IsOn);
    }

    public void OnValueChanged(bool isOn) => m_ToggleAnimator?.OnToggleValueChanged(isOn);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        m_ToggleAnimator?.Animator?.SetTrigger("OnPointerDown");
        StateCallback?.Invoke(this, PointerState.PointerDown);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        m_ToggleAnimator?.Animator?.SetTrigger("OnPointerUp");
        DeliverLater(PointerState.PointerUp);
    }

    public override void OnPointerClick(PointerEvent e)
    {
        base.OnPointerClick(e);
        DeliverLater(PointerState.PointerClick);
    }

    void DeliverLater(PointerState state) => m_Pointer.TellLater(state, last => StateCallback?.Invoke(this, last));
}

public sealed class QOToggleAnimator : Component
{
    public SceneObject? m_OnObj, m_OffObj;

    /// <summary>Whether the "off" object is hidden while the toggle is on. Otherwise it stays visible below the "on" object.</summary>
    public bool m_DisableOffWhenOn = true;
    Animator? m_Animator;

    public Animator? Animator => m_Animator ??= GetComponent<Animator>();

    public void OnToggleValueChanged(bool isOn)
    {
        m_OnObj?.SetActive(isOn);
        if (m_DisableOffWhenOn) m_OffObj?.SetActive(!isOn);
    }
}
