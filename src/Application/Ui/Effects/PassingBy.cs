/// <summary>Goes by behind a window, again and again. It keeps to the clock, so that two pages show it at the same place.</summary>
public sealed class PassingBy : Component
{
    /// <summary>Where it begins and ends, in widths of its parent.</summary>
    public float From, To;

    public float Seconds = 1;

    protected override void OnEnable() => Update();

    protected override void Update()
    {
        float x = From + (To - From) * (Time.Now / Seconds % 1);
        var rect = (UiRect)Transform;
        (rect.AnchorMin, rect.AnchorMax) = (new(x, 0), new(x + 1, 1));
    }
}
