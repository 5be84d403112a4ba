/// <summary>Gives the login buttons one height, whatever their pictures are like.</summary>
public sealed class LoginButtonSize : Component
{
    public int Height = 56;

    protected override void Awake()
    {
        var rect = (UiRect)Transform;
        rect.SizeDelta = rect.SizeDelta with { Y = Height };
    }
}
