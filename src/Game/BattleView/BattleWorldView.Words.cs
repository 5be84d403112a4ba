// Words about a hit: that it was the head, or nothing. They leave numbers, crosshair and face readable.
public sealed partial class BattleWorldView
{
    /// <summary>Letters are lower than their line.</summary>
    const float WordAir = 0.2f;

    /// <summary>Of the plate under the word, in the street.</summary>
    static readonly Vector2 s_halfWord = new(1.75f, 0.46f);

    /// <summary>Where the word goes with the opponent's bar: from that, without the view's zoom.</summary>
    Vector3? m_WordAtBar;

    /// <summary>What the word tells of.</summary>
    BattleDamageNumberScene? m_WordsNumber;

    /// <summary>On which side of that it stands: it doesn't change it.</summary>
    bool? m_WordIsLeft;

    /// <summary>Over the number that was just shown; where the clock leaves no room for both, beside the health bar, and below a number that is there.</summary>
    public void PlaceHeadshotWord(SceneObject shown, Vector3 bar)
    {
        const float kick = 0.3f;   // makes room above, and takes it back
        var word = shown.Transform;
        word.LocalScale *= Zoom;
        float half = s_halfWord.Y * word.LocalScale.Y;
        m_WordIsLeft = null;
        m_WordsNumber = m_Numbers.FindLast(static number => number.Alive() && !number.IsSmall);
        HeadshotWord.Last = shown;
        if (m_WordsNumber?.AtBar != null) PutWordUnderNumber(bar);
        else
        {
            var (low, high) = m_WordsNumber?.Box ?? (new(bar.X, bar.Y), new(bar.X, bar.Y));
            word.Position = new((low.X + high.X) / 2, OverNumber(high.Y, half), bar.Z);
            m_WordAtBar = null;
            if (word.Position.Y + half + kick * Zoom > ClockEdge) PutWordBesideBar(word);
        }
        KeepHeadshotWordInSight();
    }

    /// <summary>Where both go with the bar.</summary>
    void PutWordUnderNumber(Vector3 bar)
    {
        if (HeadshotWord.Last.OrNull() is not { ActiveInHierarchy: true, Transform: var word } || m_WordsNumber.OrNull()?.Box is not var (low, high)) return;
        var place = new Vector3((low.X + high.X) / 2, low.Y - s_halfWord.Y * word.LocalScale.Y + WordAir * Zoom - m_Lowered, bar.Z);
        m_WordAtBar = (place - bar) / Zoom;
    }

    /// <summary>Clear of all of the number's way up.</summary>
    float OverNumber(float top, float half) => top + (BattleDamageNumberScene.Way * NumberUnit - WordAir) * Zoom + half;

    /// <summary>Under the row of the numbers, and not on his face.</summary>
    void PutWordBesideBar(Transform word)
    {
        var half = s_halfWord * word.LocalScale.X;
        if (OpponentsBar is not { } bar)
        {
            if (m_WordsNumber.OrNull()?.Box is not var (from, to)) return;   // at the range: beside the number itself
            m_WordIsLeft ??= from.X - half.X > SightEdge(-1) + half.X;
            word.Position = word.Position with { X = m_WordIsLeft.Value ? from.X - half.X : to.X + half.X, Y = (from.Y + to.Y) / 2 };
            return;
        }
        var (low, high) = bar.Box;
        float left = low.X - SightEdge(-1), right = SightEdge(1) - high.X;
        bool isLeft = left >= 2 * half.X || left > right;   // on the right are his tips
        var middle = bar.Transform.Position;
        float top = MathF.Min(middle.Y + HalfBar * Zoom, m_WordsNumber.OrNull()?.Box.Low.Y ?? middle.Y);
        m_WordAtBar = new Vector3((isLeft ? low.X - half.X : high.X + half.X) - middle.X, top - half.Y - middle.Y, 0) / Zoom;
    }

    void KeepHeadshotWordInSight()
    {
        if (HeadshotWord.Last.OrNull() is not { ActiveInHierarchy: true, Transform: var word }) return;
        var half = s_halfWord * word.LocalScale.X;
        if (m_WordAtBar == null && m_WordsNumber.OrNull() is { Object.ActiveInHierarchy: true } number && OverNumber(number.Box.High.Y, half.Y) + half.Y > ClockEdge + WordAir * Zoom)
            PutWordBesideBar(word);
        if (m_WordAtBar is { } place && OpponentsBar is { } bar) word.Position = bar.Transform.Position + place * Zoom + new Vector3(0, m_Lowered, 0);
        word.Position = word.Position with
        {
            X = MathF.Max(SightEdge(-1) + half.X, MathF.Min(SightEdge(1) - half.X, word.Position.X)),
            Y = MathF.Min(word.Position.Y, ClockEdge - half.Y),
        };
    }

    /// <summary>On the right of the bar, where his tips are.</summary>
    bool IsWordAtTips => m_WordAtBar is { X: > 0 } && HeadshotWord.Last.OrNull() is { ActiveInHierarchy: true };

    /// <summary>Over what wasn't hurt, but beside the opponent's face.</summary>
    public void ShowMiss(Vector3 at)
    {
        const float half = 1.1f;
        if (BattleEffect.Show(Assets.Root + "Weapons/Base/MissTxt.prefab", EffectLayer0).Scatter(at) is not { } shown) return;
        var word = shown.Transform;
        var place = at + (word.Position - at) * Zoom;
        if (Opponent?.Face is var (chin, brow) && place.Y > chin.Y - half * Zoom / 2)
        {
            float left = chin.X - half * Zoom, right = brow.X + half * Zoom;
            bool isLeft = place.X < (chin.X + brow.X) / 2;
            if (isLeft ? left - half * Zoom < SightEdge(-1) : right + half * Zoom > SightEdge(1)) isLeft = chin.X - SightEdge(-1) > SightEdge(1) - brow.X;
            place.X = isLeft ? MathF.Min(place.X, left) : MathF.Max(place.X, right);
        }
        (word.Position, word.LocalScale) = (place, word.LocalScale * Zoom);
        shown.PlayOnce("TxtAni");
    }

    /// <summary>
    /// For a word about a target that was just hit: clear of the crosshair and the number, over them or, too near to the clock, beside them.
    /// </summary>
    public Vector3 PlaceOfWord(Vector3 bar)
    {
        const float over = 1.9f, beside = 2.1f, down = 0.7f, halfWidth = 1.1f, room = 0.9f;
        bool isHigh = bar.Y + over + room > ClockEdge;
        float x = isHigh ? bar.X + (bar.X > FirstPersonCamera.Transform.Position.X ? -beside : beside) : bar.X;
        return new(MathF.Max(SightEdge(-1) + halfWidth, MathF.Min(SightEdge(1) - halfWidth, x)), isHigh ? bar.Y - down : bar.Y + over, bar.Z);
    }
}
