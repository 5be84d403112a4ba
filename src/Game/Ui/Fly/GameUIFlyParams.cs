/// <summary>Timings of one flight. Seconds and world units of the canvas.</summary>
public sealed class GameUIFlyParams
{
    /// <summary>How high item icons rise and how big they get before they leave.</summary>
    public const float AppearScale = 1.5f, AppearOffestX = 0.3f;

    /// <summary>How far the ways bend: of items always, of resources at most.</summary>
    public const float Fly_OffestX = 0.8f, Fly_Offest = 0.35f;

    public float appearTime = 0.3f;

    /// <summary>Between the icons of an item flight, and between those of a resource flight.</summary>
    public float appearTimeGap = 0.1f, flyTimeGap = 0.05f;
    public float flyTime = 0.5f;

    /// <summary>How far resource icons burst apart.</summary>
    public float dropRange = 3;
    public Ease flyEase = Ease.InQuad;
    public Vector3 appearOffset;

    public static GameUIFlyParams Default(bool resource) => new() { appearTime = resource ? 0.7f : 0.3f, flyTimeGap = 0 };

    /// <summary>For gains that are harvested on the home page.</summary>
    public static GameUIFlyParams Harvest(bool slow) => new()
    {
        appearTime = slow ? 1.5f : 0.5f, flyTimeGap = 0.1f, dropRange = 1.5f, flyEase = Ease.OutSine, appearOffset = new(0, 1.5f, 0),
    };
}
