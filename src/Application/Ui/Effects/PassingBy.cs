/// <summary>
/// Moves its object past again and again, like houses behind a tram's window. The place depends on the time alone, so that two pages show the same.
/// </summary>
public sealed class PassingBy : Component
{
    /// <summary>Where the object begins and ends its way, in widths of its parent.</summary>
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
