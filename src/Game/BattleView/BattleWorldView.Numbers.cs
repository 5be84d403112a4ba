// What a hit tells: how much, and whether it was the head. It stands over the target's health bar, away from crosshair and face, and is as
// large on the screen however the gun zooms.
public sealed partial class BattleWorldView
{
    const float NumberUnit = 0.01f, HalfBar = 0.17f, StrongSight = 0.8f;

    /// <summary>Letters are lower than their line.</summary>
    const float WordAir = 0.2f;

    /// <summary>Of the plate under the word, in the street.</summary>
    static readonly Vector2 s_halfWord = new(1.75f, 0.46f);

    readonly NumberPlaces m_NumberPlaces = new();

    /// <summary>The newest is the last.</summary>
    readonly List<BattleDamageNumberScene> m_Numbers = [];

    /// <summary>Where the word goes with the opponent's bar: from that, without the view's zoom.</summary>
    Vector3? m_WordAtBar;

    /// <summary>What the word tells of.</summary>
    BattleDamageNumberScene? m_WordsNumber;

    /// <summary>On which side of that it stands: it doesn't change it.</summary>
    bool? m_WordIsLeft;

    /// <summary>
    /// A number that rises from a health bar, or beside one that has no room above it. The newest has the middle, unless it is a trifle; older ones
    /// make room. None lies on the opponent's face, and what isn't his own passes beside him.
    /// </summary>
    /// <param name="k">Which one of its shot's pellets, or 0.</param>
    /// <returns>Where it has found room: its x.</returns>
    public float ShowNumber(string key, Vector3 bar, int damage, bool headShot, int k = 0, bool smaller = false)
    {
        const float rise = BattleDamageNumberScene.Way * NumberUnit, secondRow = 0.5f;
        if (m_SlowMotionHandler.IsFlying) return bar.X;
        if (BattleEffect.Show(key, EffectLayer1)?.GetComponent<BattleDamageNumberScene>() is not { } number) return bar.X;
        number.setDamage(damage, headShot, k, smaller);
        float zoom = Zoom, left = SightEdge(-1), right = SightEdge(1);
        var size = number.Size * NumberUnit * zoom;
        var own = OpponentsBar;
        bool isHis = own != null && own.Transform.Position.Y == bar.Y;   // pellets gather about the number of their shot
        float foot = bar.Y + HalfBar * zoom + (smaller && k % 2 > 0 ? secondRow * zoom : 0), highest = ClockEdge - rise * zoom - size.Y;
        bool isSighted = zoom < StrongSight && MainUi.Alive();   // a kick makes room above, and takes it back
        bool isBeside = isHis && (isSighted || foot > highest) && own!.Box.Low.X - left > size.X;
        foot = MathF.Min(foot, highest);
        if (isBeside) right = own!.Box.Low.X;   // on the other side are his tips

        m_NumberPlaces.Obstacles.Clear();
        if (own != null) m_NumberPlaces.Obstacles.Add(own.Box);
        if (!isBeside && Opponent is { } opponent) m_NumberPlaces.Obstacles.Add(isHis ? opponent.Face : opponent.Figure);
        m_NumberPlaces.Obstacles.AddRange(m_Numbers.Where(other => other.Alive() && (smaller ? !other.IsSmall : other.Outweighs(damage))).Select(static other => other.Box));
        float x = m_NumberPlaces.Take(new(bar.X, foot), size, rise * zoom, smaller, left, right);
        number.Transform.Position = new(x, foot, bar.Z);
        number.Transform.LocalScale = new(NumberUnit * zoom);
        number.AtBar = isBeside ? (number.Transform.Position - own!.Transform.Position) / zoom : null;
        m_Numbers.Remove(number);   // it may have been shown before
        if (!smaller) MakeRoomFor(number, left, right);
        m_Numbers.Add(number);
        return x;
    }

    /// <summary>The others in its row go to both sides, the older the farther, but not onto his face: what finds no room there has been read.</summary>
    void MakeRoomFor(BattleDamageNumberScene newest, float first, float last)
    {
        var (low, high) = newest.Box;
        float left = low.X, right = high.X, middle = newest.Transform.Position.X;
        if (newest.AtBar == null && Opponent?.Face is var (chin, brow) && chin.Y < high.Y && brow.Y > low.Y)
            (first, last) = middle < (chin.X + brow.X) / 2 ? (first, chin.X) : (brow.X, last);
        for (int i = m_Numbers.Count - 1; i >= 0; i--)
        {
            var other = m_Numbers[i];
            if (!other.Alive() || other.IsSmall || other.Outweighs(newest.Damage) || other.Box.Low.Y >= high.Y || other.Box.High.Y <= low.Y) continue;
            other.BecomeOld();
            float width = other.Box.High.X - other.Box.Low.X, x = other.Transform.Position.X;
            bool isLeft = x == middle ? i % 2 == 0 : x < middle;
            if (isLeft ? left - width < first : right + width > last) isLeft = !isLeft;
            if (isLeft ? left - width < first : right + width > last)
            {
                other.Vanish();
                continue;
            }
            x = isLeft ? MathF.Min(x, left - width / 2) : MathF.Max(x, right + width / 2);
            other.StepAside(x, Zoom);
            if (isLeft) left = x - width / 2;
            else right = x + width / 2;
        }
    }

    /// <summary>In slow motion they would stand before his face.</summary>
    public void DropNumbers()
    {
        foreach (var number in m_Numbers)
            if (number.Alive()) number.Transform.LocalScale = default;
        m_Numbers.Clear();
    }

    BattlePlayerView? Opponent => TargetLayer.FindTargetView(World.EnemyPlayerElemInsId) as BattlePlayerView;

    BattleTargetHpBar? OpponentsBar => HudCanvas.FindTargetHpBar(World.EnemyPlayerElemInsId);

    void KeepNumbersInSight()
    {
        m_Numbers.RemoveAll(static number => !number.Alive() || !number.Object.ActiveInHierarchy);
        if (m_Numbers.Count == 0) return;   // and there may be no camera yet
        float top = ClockEdge;
        var bar = OpponentsBar;
        foreach (var number in m_Numbers)
        {
            if (number.AtBar is not { } place) number.KeepWithin(SightEdge(-1), SightEdge(1), top, bar?.Box);
            else if (bar != null) (number.Transform.Position, number.Transform.LocalScale) = (bar.Transform.Position + place * Zoom, new(NumberUnit * Zoom));
        }
    }

    /// <summary>Over the number that was just shown; where the clock leaves no room for both, beside the health bar, and below a number that is there.</summary>
    public void PlaceHeadshotWord(SceneObject shown, Vector3 bar)
    {
        const float kick = 0.3f;   // makes room above, and takes it back
        var word = shown.Transform;
        word.LocalScale *= Zoom;
        float half = s_halfWord.Y * word.LocalScale.Y;
        m_WordIsLeft = null;
        m_WordsNumber = m_Numbers.FindLast(static number => number.Alive() && !number.IsSmall);
        var (low, high) = m_WordsNumber?.Box ?? (new(bar.X, bar.Y), new(bar.X, bar.Y));
        bool isBelow = m_WordsNumber?.AtBar != null;
        word.Position = new((low.X + high.X) / 2, isBelow ? low.Y - half + WordAir * Zoom : OverNumber(high.Y, half), bar.Z);
        m_WordAtBar = isBelow ? (word.Position - bar) / Zoom : null;
        if (!isBelow && word.Position.Y + half + kick * Zoom > ClockEdge) PutWordBesideBar(word);
        HeadshotWord.Last = shown;
        KeepHeadshotWordInSight();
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
        if (m_WordAtBar is { } place && OpponentsBar is { } bar) word.Position = bar.Transform.Position + place * Zoom;
        word.Position = word.Position with
        {
            X = MathF.Max(SightEdge(-1) + half.X, MathF.Min(SightEdge(1) - half.X, word.Position.X)),
            Y = MathF.Min(word.Position.Y, ClockEdge - half.Y),
        };
    }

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
