/// <summary>
/// A number or a word about a hit. It goes with its target. What is more important pushes it aside; it stays there until there is room again
/// where it belongs.
/// </summary>
/// <param name="size">How much room it takes in the unzoomed street: it is as large on the screen however the gun zooms.</param>
/// <param name="home">From the target to the middle of where it belongs, in the same units.</param>
public sealed class HitSign(SceneObject shown, Transform target, Vector2 size, Vector2 home)
{
    const float Smallest = 0.6f, Small = 0.85f, Smaller = 0.2f;

    /// <summary>How much more room than it needs it wants before it goes back, and with how much less it stays: it would leap about otherwise.</summary>
    const float Ample = 1.15f, Enough = 0.8f;

    /// <summary>Between a word and its number; and how far a sign may go at once.</summary>
    const float Gap = 0.3f, Leap = 1.5f;

    readonly float m_Scale = shown.Transform.LocalScale.X;
    Vector3 m_At = target.Position;

    /// <summary>Where it has found room.</summary>
    Vector2? m_Place;
    (Vector2 Middle, Vector2 Size) m_Room;

    /// <summary>Of its size: it doesn't grow again before it is back where it belongs.</summary>
    float m_Share = 1;

    public SceneObject Shown => shown;

    /// <summary>A health bar, as a rule; when it goes, the sign stays where it was.</summary>
    public Transform Target => target;

    /// <summary>From the target to what was aimed at, in the street.</summary>
    public Vector3 Aim { get; init; }

    /// <summary>From the target, in the street: where it belongs instead of its home, if that moves by itself.</summary>
    public Func<Vector2>? Beside { get; set; }

    /// <summary>If it is one.</summary>
    public BattleDamageNumberScene? Number { get; init; }

    /// <summary>The element whose hits it counts, or 0.</summary>
    public int Shooter { get; init; }

    /// <summary>From its middle to the object's own zero: numbers stand on theirs.</summary>
    Vector2 Pivot => Number == null ? default : new(0, -size.Y / 2);

    /// <summary>A word belongs over its number or close beside it, and nowhere else.</summary>
    public HitSign? Of { get; init; }

    /// <summary>Left out when there is no room, or the target out of the picture. Others are then smaller, and a great number is shown in any case.</summary>
    public bool IsMinor { get; init; }

    public bool IsShown => shown.Alive() && shown.ActiveInHierarchy && shown.Transform.LocalScale.X > 0;

    /// <summary>Its foot stays.</summary>
    public void Resize(Vector2 newSize)
    {
        home.Y += (newSize.Y - size.Y) / 2;
        size = newSize;
    }

    public void Drop()
    {
        if (shown.Alive()) shown.Transform.LocalScale = default;
    }

    public void Place(FreePlaces places, float zoom)
    {
        if (target.Object.IsDestroyed) Beside = null;
        else m_At = target.Position + Aim;
        var way = Beside?.Invoke() ?? home * zoom;
        var at = new Vector2(m_At.X, m_At.Y);
        if (Of == null && places.IsFree(at + way, size * zoom * Ample)) m_Share = 1;
        float scale = m_Share * zoom;
        var belongs = Of is { m_Room: var (middle, number) } ? middle + new Vector2(0, (number.Y + size.Y * scale) / 2) : at + way;
        var last = m_Place is { } place ? at + place * zoom : belongs;
        Vector2? free = places.IsFree(belongs, size * scale * Ample) ? belongs
            : m_Place != null && places.IsFree(last, size * scale * Enough) && IsAtNumber(last) ? last : Find();
        var whole = (free, scale);
        while (!IsNear(free) && !IsMinor && scale > (free == null ? Smallest : Small) * zoom)
        {
            scale -= Smaller * zoom;
            free = Find();
        }
        if (!IsNear(free) && whole.free != null) (free, scale) = whole;
        if (free == null && (IsMinor || Number == null) || IsMinor && !places.Sees(at.X))
        {
            Drop();
            return;
        }
        m_Share = scale / zoom;
        var room = size * scale;
        m_Room = (places.Within(free ?? belongs, room), room);
        places.Take((m_Room.Middle - room / 2, m_Room.Middle + room / 2));
        m_Place = (m_Room.Middle - at) / zoom;
        shown.Transform.Position = new(m_Room.Middle + Pivot * scale, m_At.Z);
        shown.Transform.LocalScale = new(m_Scale * scale);

        // It is rather a little smaller than that it leaps to the other side of him.
        bool IsNear(Vector2? found) => found is { } there && (m_Place == null || Of != null || Vector2.Distance(there, last) < Leap * zoom);
        Vector2? Find() => places.Find(Of == null ? last : belongs, size * scale) is { } found && IsAtNumber(found) ? found : null;
        bool IsAtNumber(Vector2 place)
        {
            if (Of is not { m_Room: var (middle, number) }) return true;
            var gap = Vector2.Abs(place - middle) - (number + size * scale) / 2;
            return MathF.Max(gap.X, gap.Y) < Gap * zoom;
        }
    }
}
