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

    /// <summary>How far it lets itself be pushed at once, and the part of that way that it goes in a sixtieth of a second; and how far from home it may begin with a word.</summary>
    const float Leap = 1.5f, Quickness = 0.4f, Reach = 3;

    readonly float m_Scale = shown.Transform.LocalScale.X;
    readonly Vector2 m_Home = home - new Vector2(0, size.Y / 2);
    Vector3 m_At = target.Position;

    /// <summary>How far from where it belongs it has found room.</summary>
    Vector2? m_Aside;

    /// <summary>Of its size: it doesn't grow again before it is back where it belongs.</summary>
    float m_Share = 1;

    /// <summary>Stands over it and goes with it.</summary>
    (SceneObject Shown, float Scale, Vector2 Size)? m_Word;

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

    /// <summary>Left out when there is no room, or the target out of the picture. Others are then smaller, and a great number is shown in any case.</summary>
    public bool IsMinor { get; init; }

    public bool IsShown => IsSeen(shown);

    public bool HasWord => m_Word is { Shown: var word } && IsSeen(word);

    static bool IsSeen(SceneObject sign) => sign.Alive() && sign.ActiveInHierarchy && sign.Transform.LocalScale.X > 0;

    /// <summary>Its foot stays.</summary>
    public void Resize(Vector2 newSize) => size = newSize;

    /// <summary>Together they may need another place.</summary>
    public void SetWord(SceneObject word, Vector2 wordSize) => (m_Word, m_Aside) = ((word, word.Transform.LocalScale.X, wordSize), null);

    public void DropWord()
    {
        if (HasWord) m_Word!.Value.Shown.Transform.LocalScale = default;
        m_Word = null;
    }

    public void Drop()
    {
        DropWord();
        if (shown.Alive()) shown.Transform.LocalScale = default;
    }

    /// <summary>With its word over it.</summary>
    Vector2 Whole => m_Word is var (_, _, word) ? new(MathF.Max(size.X, word.X), size.Y + word.Y) : size;

    Vector2 MiddleOver(Vector2 foot, float scale) => foot + new Vector2(0, Whole.Y / 2 * scale);

    public void Place(FreePlaces places, float zoom)
    {
        if (target.Object.IsDestroyed) Beside = null;
        else m_At = target.Position + Aim;
        if (!HasWord) m_Word = null;
        if (IsMinor && !places.Sees(m_At.X))
        {
            Drop();
            return;
        }
        var home = new Vector2(m_At.X, m_At.Y) + (Beside?.Invoke() - new Vector2(0, size.Y / 2 * zoom) ?? m_Home * zoom);
        if (places.IsFree(MiddleOver(home, zoom), Whole * zoom * Ample)) m_Share = 1;
        Vector2 belongs = MiddleOver(home, m_Share * zoom), last = belongs + (m_Aside ?? default) * zoom;
        var (free, scale) = FindRoom(places, belongs, last, zoom);
        if (free == null && m_Aside == null && m_Word != null)
        {
            DropWord();   // alone it may find some
            Place(places, zoom);
            return;
        }
        if (free == null && (IsMinor || Number == null))
        {
            Drop();
            return;
        }
        var next = free ?? last;   // it rather covers something for a moment than that it leaps to the other side of him
        if (m_Aside != null) next = Vector2.Lerp(last, next, 1 - MathF.Pow(1 - Quickness, 60 * Time.RealDelta));
        var room = Whole * scale;
        var middle = places.Within(next, room);
        places.Take(StreetBox.Around(middle, room));
        var foot = middle - new Vector2(0, room.Y / 2);
        (m_Share, m_Aside) = (scale / zoom, (foot - home) / zoom);
        Show(foot, scale);
    }

    /// <summary>Where it belongs, else where it was, else the nearest place to that. If there is none near enough, a great one gets smaller.</summary>
    (Vector2? Place, float Scale) FindRoom(FreePlaces places, Vector2 belongs, Vector2 last, float zoom)
    {
        float scale = m_Share * zoom, reach = zoom * (m_Aside != null ? Leap : m_Word != null ? Reach : float.MaxValue);
        bool IsNear(Vector2? place) => place is { } there && Vector2.Distance(there, last) < reach;
        if (IsNear(belongs) && places.IsFree(belongs, Whole * scale * Ample)) return (belongs, scale);
        if (m_Aside != null && places.IsFree(last, Whole * scale * Enough)) return (last, scale);
        var free = places.Find(last, Whole * scale);
        while (!IsNear(free) && !IsMinor && scale > (free == null ? Smallest : Small) * zoom)
        {
            scale -= Smaller * zoom;
            free = places.Find(last, Whole * scale);
        }
        return (IsNear(free) ? free : null, scale);
    }

    void Show(Vector2 foot, float scale)
    {
        shown.Transform.Position = new(Number == null ? MiddleOver(foot, scale) : foot, m_At.Z);   // numbers stand on their zero
        shown.Transform.LocalScale = new(m_Scale * scale);
        if (m_Word is not var (word, wordScale, wordSize)) return;
        word.Transform.Position = new(foot + new Vector2(0, (size.Y + wordSize.Y / 2) * scale), m_At.Z);
        word.Transform.LocalScale = new(wordScale * scale);
    }
}
