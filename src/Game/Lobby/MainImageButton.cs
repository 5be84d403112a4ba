/// <summary>Shows another picture while the button is held down.</summary>
public sealed class MainImageButton : Component, IPointerDown, IPointerUp
{
    public Image m_ImagePress = null!;

    public void OnPress() => m_ImagePress.Object.SetActive(true);

    public void OnRelase() => m_ImagePress.Object.SetActive(false);

    public void OnPointerDown(PointerEvent e) => OnPress();

    public void OnPointerUp(PointerEvent e) => OnRelase();

    protected override void OnDisable() => OnRelase();
}
