/// <summary>Times and distances of one flight, in seconds and in world units of the canvas.</summary>
public sealed class GameUIFlyParams
{
    /// <summary>How long icons take to appear: resources that burst apart, and other items.</summary>
    public const float AppearTimeRes = 0.7f, AppearTimeItem = 0.3f;
    public const float AppearTimeGap = 0.1f, FlyTime = 0.5f, FlyTimeGap = 0, DropRange = 3;
    public const Ease EaseType = Ease.InQuad;

    /// <summary>How large the icons of items get before they leave, and how high they rise.</summary>
    public const float AppearScale = 1.5f, AppearOffestX = 0.3f;

    /// <summary>How far icons swerve to the side on their way: items always by the first value, resources by the second at most.</summary>
    public const float Fly_OffestX = 0.8f, Fly_Offest = 0.35f;

    // The values for gains that fly in on the home page.
    public const float AppearTimeDrop = 0.5f, AppearTimeGapDrop = 0.1f, FlyTimeDrop = 0.5f, FlyTimeGapDrop = 0.1f, DropRangeDrop = 1.5f;
    public const Ease EaseTypeDrop = Ease.OutSine;
    public static readonly Vector3 AppearOffsetDrop = new(0, 1.5f, 0);

    public float appearTime = 0.3f;

    /// <summary>Seconds between the starts of two icons: for items, and for resources.</summary>
    public float appearTimeGap = 0.1f, flyTimeGap = 0.05f;
    public float flyTime = 0.5f;

    /// <summary>How far resource icons burst apart.</summary>
    public float dropRange = 3;
    public Ease flyEase = Ease.InQuad;
    public Vector3 appearOffset;

    /// <summary>
    /// Whether a box moves to the middle of the screen. Otherwise it drops beside its start point, where a page may have other things.
    /// </summary>
    public bool boxComesForward;

    public static GameUIFlyParams Default(bool resource) => new()
    {
        appearTime = resource ? AppearTimeRes : AppearTimeItem, appearTimeGap = AppearTimeGap, flyTime = FlyTime, flyTimeGap = FlyTimeGap,
        dropRange = DropRange, flyEase = EaseType,
    };

    /// <summary>
    /// For a reward or for goods on a page. The icons stay close together, so that they don't cover the page, and leave soon, so that the player
    /// needn't wait.
    /// </summary>
    public static GameUIFlyParams Pay => new() { appearTime = 0.2f, appearTimeGap = AppearTimeGap, flyTimeGap = 0.02f, flyTime = FlyTime, dropRange = 0.9f, boxComesForward = true };

    public static GameUIFlyParams Harvest(int item) => new()
    {
        appearTime = item == ItemIds.STAR ? 3 * AppearTimeDrop : AppearTimeDrop, appearTimeGap = AppearTimeGapDrop, flyTime = FlyTimeDrop,
        flyTimeGap = FlyTimeGapDrop, dropRange = DropRangeDrop, flyEase = EaseTypeDrop, appearOffset = AppearOffsetDrop,
    };
}
