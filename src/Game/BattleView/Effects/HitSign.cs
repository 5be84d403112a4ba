/// <summary>
/// A number or a word about a hit. It moves with its target. More important signs push it aside until there is room again where it belongs.
/// </summary>
/// <param name="size">The room that the sign takes in the street without a zoom. It keeps its size on the screen when a sight zooms.</param>
/// <param name="home">The way from the target to the middle of where the sign belongs, in the same units.</param>
public sealed class HitSign(SceneObject shown, Transform target, Vector2 size, Vector2 home)
{
    const float Smallest = 0.6f, Small = 0.85f, Smaller = 0.2f;

    /// <summary>
    /// How much room the sign needs to return to where it belongs, and how much to stay where it is, as shares of its size. If they were equal, it
    /// would jump to and fro.
    /// </summary>
    const float Ample = 1.15f, Enough = 0.8f;

    /// <summary>
    /// How far the sign can be pushed at once, the share of the way to its new place that it moves in a sixtieth of a second, and how far from its
    /// home a sign with a word may begin.
    /// </summary>
    const float Leap = 1.5f, Quickness = 0.4f, Reach = 3;

    readonly float m_Scale = shown.Transform.LocalScale.X;
    readonly Vector2 m_Home = home - new Vector2(0, size.Y / 2);
    Vector3 m_At = target.Position;

    /// <summary>The way from the place where the sign belongs to the one where it found room. Null until it has a place.</summary>
    Vector2? m_Aside;

    /// <summary>The share of its size in which the sign is shown. It grows again only when there is enough room where the sign belongs.</summary>
    float m_Share = 1;

    /// <summary>A word that stands over the sign and moves with it.</summary>
    (SceneObject Shown, float Scale, Vector2 Size)? m_Word;

    public SceneObject Shown => shown;

    /// <summary>Usually a health bar. When it is destroyed, the sign stays where it was.</summary>
    public Transform Target => target;

    /// <summary>The way from the target to the point that was aimed at, in the street.</summary>
    public Vector3 Aim { get; init; }

    /// <summary>
    /// Used instead of the home if the sign's place doesn't keep the same distance from the target. Returns the way from the target to that place, in
    /// the street.
    /// </summary>
    public Func<Vector2>? Beside { get; set; }

    /// <summary>Null if the sign is a word.</summary>
    public BattleDamageNumberScene? Number { get; init; }

    /// <summary>The element or skill whose hits the number adds up, or 0.</summary>
    public int Shooter { get; init; }

    /// <summary>
    /// Whether the sign disappears when there is no room or its target is off the screen. Other signs get smaller instead, and the numbers among them
    /// are shown in any case.
    /// </summary>
    public bool IsMinor { get; init; }

    public bool IsShown => IsSeen(shown);

    public bool HasWord => m_Word is { Shown: var word } && IsSeen(word);

    static bool IsSeen(SceneObject sign) => sign.Alive() && sign.ActiveInHierarchy && sign.Transform.LocalScale.X > 0;

    /// <summary>The sign's lower edge stays where it is.</summary>
    public void Resize(Vector2 newSize) => size = newSize;

    /// <summary>Sign and word look for a new place together.</summary>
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

    /// <summary>The size of the sign with its word.</summary>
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
            DropWord();   // without the word there may be room
            Place(places, zoom);
            return;
        }
        if (free == null && (IsMinor || Number == null))
        {
            Drop();
            return;
        }
        var next = free ?? last;   // a number rather covers something for a moment than jumps to the opponent's other side
        if (m_Aside != null) next = Vector2.Lerp(last, next, Easing.Approach(Quickness, Time.RealDelta));
        var room = Whole * scale;
        var middle = places.Within(next, room);
        places.Take(StreetBox.Around(middle, room));
        var foot = middle - new Vector2(0, room.Y / 2);
        (m_Share, m_Aside) = (scale / zoom, (foot - home) / zoom);
        Show(foot, scale);
    }

    /// <summary>
    /// Looks for room where the sign belongs, then where it was, then as near to that as possible. If nothing is near enough, a sign that isn't minor
    /// gets smaller.
    /// </summary>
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
        // Numbers are placed by their lower edge, words by their middle.
        shown.Transform.Position = new(Number == null ? MiddleOver(foot, scale) : foot, m_At.Z);
        shown.Transform.LocalScale = new(m_Scale * scale);
        if (m_Word is not var (word, wordScale, wordSize)) return;
        word.Transform.Position = new(foot + new Vector2(0, (size.Y + wordSize.Y / 2) * scale), m_At.Z);
        word.Transform.LocalScale = new(wordScale * scale);
    }
}
