/// <summary>
/// A number or a word about a hit. It goes with its target. What is more important pushes it aside; it stays there until there is room again
/// where it belongs.
/// </summary>
/// <param name="size">How much room it takes in the unzoomed street: it is as large on the screen however the gun zooms.</param>
/// <param name="place">From the target to the middle of where it belongs, in the same units.</param>
public sealed class HitSign(SceneObject shown, Vector3 at, Vector2 size, Vector2 place)
{
    const float Quickness = 40, Smallest = 0.6f, Smaller = 0.2f;

    /// <summary>How much more room than it needs it wants before it goes back: it would go to and fro otherwise.</summary>
    const float Ample = 1.15f;

    readonly float m_Scale = shown.Transform.LocalScale.X;
    readonly Vector2 m_Home = place;
    Vector2? m_Seen;

    public HitSign(SceneObject shown, Transform target, Vector2 size, Vector2 place) : this(shown, target.Position, size, place) => Target = target;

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
    public float Top => place.Y + size.Y / 2;

    public bool IsShown => shown.Alive() && shown.ActiveInHierarchy && shown.Transform.LocalScale.X > 0;

    public void Drop()
    {
        if (shown.Alive()) shown.Transform.LocalScale = default;
    }

    /// <summary>It is there at once for whoever looks for room, and seen on its way.</summary>
    public void Place(FreePlaces places, float zoom)
    {
        if (Target is { Object.IsDestroyed: false }) at = Target.Position;
        var target = new Vector2(at.X, at.Y);
        float scale = zoom;
        var home = target + m_Home * zoom;
        var wish = places.Find(home, size * scale * Ample) == home ? home : target + place * zoom;
        var free = places.Find(wish, size * scale);
        while (free == null && !IsMinor && scale > Smallest * zoom) free = places.Find(wish, size * (scale -= Smaller * zoom));
        if (free == null && (IsMinor || Number == null))
        {
            Drop();
            return;
        }
        var room = size * scale;
        var middle = free ?? places.Within(wish, room);
        places.Take((middle - room / 2, middle + room / 2));
        place = (middle - target) / zoom;
        m_Seen = m_Seen is { } last ? Vector2.Lerp(last, place, 1 - MathF.Exp(-Time.Delta * Quickness)) : place;
        shown.Transform.Position = new(places.Within(target + m_Seen.Value * zoom, room) + Pivot * scale, at.Z);
        shown.Transform.LocalScale = new(m_Scale * scale);
    }
}
