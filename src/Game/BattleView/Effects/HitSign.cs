/// <summary>
/// A number or a word about a hit. It goes with its target. What is more important pushes it aside; it stays there until there is room again
/// where it belongs.
/// </summary>
/// <param name="size">How much room it takes in the unzoomed street: it is as large on the screen however the gun zooms.</param>
/// <param name="home">From the target to the middle of where it belongs, in the same units.</param>
public sealed class HitSign(SceneObject shown, Vector3 at, Vector2 size, Vector2 home)
{
    const float Smallest = 0.6f, Smaller = 0.2f;

    /// <summary>How much more room than it needs it wants before it goes back, and with how much less it stays: it would leap about otherwise.</summary>
    const float Ample = 1.15f, Enough = 0.8f;

    readonly float m_Scale = shown.Transform.LocalScale.X;

    /// <summary>Where it has found room.</summary>
    Vector2? m_Place;

    public HitSign(SceneObject shown, Transform target, Vector2 size, Vector2 home) : this(shown, target.Position, size, home) => Target = target;

    public SceneObject Shown => shown;

    /// <summary>A health bar, as a rule; when it goes, or without one, the sign stays where it was.</summary>
    public Transform? Target { get; }

    /// <summary>If it is one.</summary>
    public BattleDamageNumberScene? Number { get; init; }

    /// <summary>From its middle to the object's own zero.</summary>
    public Vector2 Pivot { get; init; }

    /// <summary>Left out when there is no room. Others are then smaller, and a great number is shown in any case.</summary>
    public bool IsMinor { get; init; }

    /// <summary>How far it reaches above the target.</summary>
    public float Top => (m_Place ?? home).Y + size.Y / 2;

    public bool IsShown => shown.Alive() && shown.ActiveInHierarchy && shown.Transform.LocalScale.X > 0;

    public void Drop()
    {
        if (shown.Alive()) shown.Transform.LocalScale = default;
    }

    public void Place(FreePlaces places, float zoom)
    {
        if (Target is { Object.IsDestroyed: false }) at = Target.Position;
        var target = new Vector2(at.X, at.Y);
        Vector2 belongs = target + home * zoom, last = target + (m_Place ?? home) * zoom;
        float scale = zoom;
        Vector2? free = places.IsFree(belongs, size * zoom * Ample) ? belongs
            : m_Place != null && places.IsFree(last, size * zoom * Enough) ? last : places.Find(last, size * zoom);
        while (free == null && !IsMinor && scale > Smallest * zoom) free = places.Find(last, size * (scale -= Smaller * zoom));
        if (free == null && (IsMinor || Number == null))
        {
            Drop();
            return;
        }
        var room = size * scale;
        var middle = places.Within(free ?? belongs, room);
        places.Take((middle - room / 2, middle + room / 2));
        m_Place = (middle - target) / zoom;
        shown.Transform.Position = new(middle + Pivot * scale, at.Z);
        shown.Transform.LocalScale = new(m_Scale * scale);
    }
}
