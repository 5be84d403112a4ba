/// <summary>Gives all login buttons the same height, whatever size their pictures have.</summary>
public sealed class LoginButtonSize : Component
{
    public int Height = 56;

    protected override void Awake()
    {
        var rect = (UiRect)Transform;
        rect.SizeDelta = rect.SizeDelta with { Y = Height };
    }
}
