// What a hit tells: how much, and whether it was the head. It stands over the target's health bar, away from crosshair and face, and is as
// large on the screen however the gun zooms.
public sealed partial class BattleWorldView
{
    const float HalfBar = 0.17f, StrongSight = 0.8f;

    readonly NumberPlaces m_NumberPlaces = new();

    /// <summary>Of a number's own units, in the street.</summary>
    float NumberUnit => IsRange ? 0.0055f : 0.01f;

    /// <summary>The newest is the last.</summary>
    readonly List<BattleDamageNumberScene> m_Numbers = [];

    /// <summary>The last great one had no room above the bar. The others go with it: some would pass over each other otherwise.</summary>
    bool m_GoWithBar;

    /// <summary>How far the clock pushes those down that go with the bar, and the word with them.</summary>
    float m_Lowered;

    /// <summary>
    /// A number that rises from a health bar, or beside one that has no room above it. The newest has the middle, unless it is a trifle; older ones
    /// make room. None lies on the opponent's face, and what isn't his own passes beside him.
    /// </summary>
    /// <param name="k">Which one of its shot's pellets, or 0.</param>
    /// <returns>Where it has found room: its x.</returns>
    public float ShowNumber(string key, Vector3 bar, int damage, bool headShot, int k = 0, bool smaller = false)
    {
        const float secondRow = 0.5f;
        if (m_SlowMotionHandler.IsFlying || smaller && IsRange) return bar.X;
        float rise = BattleDamageNumberScene.Way * NumberUnit;
        if (BattleEffect.Show(key, EffectLayer1)?.GetComponent<BattleDamageNumberScene>() is not { } number) return bar.X;
        number.setDamage(damage, headShot, k, smaller);
        float zoom = Zoom, left = SightEdge(-1), right = SightEdge(1);
        var size = number.Size * NumberUnit * zoom;
        var own = OpponentsBar;
        bool isHis = own != null && own.Transform.Position.Y == bar.Y;   // pellets gather about the number of their shot
        float foot = bar.Y + HalfBar * zoom + (smaller && k % 2 > 0 ? secondRow * zoom : 0), highest = ClockEdge - rise * zoom - size.Y;
        bool isSighted = zoom < StrongSight && MainUi.Alive();   // a kick makes room above, and takes it back
        if (!smaller) m_GoWithBar = isHis && (isSighted || foot > highest);
        bool isBeside = isHis && m_GoWithBar && own!.Box.Low.X - left > size.X;
        foot = MathF.Min(foot, highest);
        if (isBeside) right = own!.Box.Low.X;   // on the other side are his tips

        m_NumberPlaces.Clear();
        if (own != null) m_NumberPlaces.Obstacles.Add(own.Box);
        if (!isBeside && Opponent is { } opponent) m_NumberPlaces.Obstacles.Add(isHis ? opponent.Face : opponent.Figure);
        if (IsRange) m_NumberPlaces.Obstacles.AddRange(AimedAtRange());
        m_Numbers.RemoveAll(other => other == number || !IsShown(other));   // it may have been shown before
        m_NumberPlaces.Obstacles.AddRange(m_Numbers.Where(other => smaller ? !other.IsSmall : other.Outweighs(damage)).Select(static other => other.Box));
        if (smaller) m_NumberPlaces.Others.AddRange(m_Numbers.Where(static other => other.IsSmall).Select(static other => other.Box));
        float? place = m_NumberPlaces.Find(new(bar.X, foot), size, rise * zoom, left, right);
        if (place == null && (smaller || m_Numbers.Exists(other => other.Outweighs(damage))))
        {
            number.Transform.LocalScale = default;   // the sum, or the great hit, says enough
            return bar.X;
        }
        float x = place ?? Math.Clamp(bar.X, left + size.X / 2, MathF.Max(left, right - size.X) + size.X / 2);
        number.Transform.Position = new(x, foot, bar.Z);
        number.Transform.LocalScale = new(NumberUnit * zoom);
        if (!smaller) MakeRoomFor(number, isBeside, left, right);
        m_Numbers.Add(number);
        HoldToBar(m_GoWithBar ? own : null);
        return x;
    }

    void HoldToBar(BattleTargetHpBar? bar)
    {
        var lowered = new Vector3(0, m_Lowered, 0);
        foreach (var number in m_Numbers) number.AtBar = bar == null ? null : (number.Transform.Position - lowered - bar.Transform.Position) / Zoom;
    }

    static bool IsShown(BattleDamageNumberScene number) => number.Alive() && number is { Object.ActiveInHierarchy: true, HasVanished: false };

    /// <summary>The others in its row go aside, the older the farther, but not onto his face: what finds no room there has been read.</summary>
    void MakeRoomFor(BattleDamageNumberScene newest, bool isBeside, float left, float right)
    {
        var (low, high) = newest.Box;
        if (!isBeside && Opponent?.Face is var (chin, brow) && chin.Y < high.Y && brow.Y > low.Y)
            (left, right) = newest.Transform.Position.X < (chin.X + brow.X) / 2 ? (left, chin.X) : (brow.X, right);
        var row = m_Numbers.FindAll(other => other.Box.Low.Y < newest.Reach && other.Reach > low.Y);
        m_NumberPlaces.Clear();
        m_NumberPlaces.Obstacles.Add(newest.Box);
        m_NumberPlaces.Obstacles.AddRange(row.Where(other => other.Outweighs(newest.Damage)).Select(InRow));
        foreach (var other in row.Where(other => !other.IsSmall && !other.Outweighs(newest.Damage)).Reverse())
        {
            if (!other.HasBeenRead)
            {
                other.BecomeOld();
                var (from, to) = other.Box;
                if (m_NumberPlaces.Find(new(other.Transform.Position.X, low.Y), to - from, 0, left, right) is { } x)
                {
                    other.StepAside(x);
                    m_NumberPlaces.Obstacles.Add(InRow(other));
                    continue;
                }
            }
            other.Vanish();
        }
        foreach (var pellet in row.Where(static other => other.IsSmall))
            if (m_NumberPlaces.Obstacles.Exists(other => pellet.Box.Low.X < other.High.X && pellet.Box.High.X > other.Low.X)) pellet.Vanish();

        // However high it has risen by now.
        (Vector2 Low, Vector2 High) InRow(BattleDamageNumberScene other) => (other.Box.Low with { Y = low.Y }, other.Box.High with { Y = high.Y });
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

    /// <summary>They move as one: where each is kept in sight by itself, they end on each other at the screen's edge.</summary>
    void KeepNumbersInSight()
    {
        m_Lowered = 0;
        m_Numbers.RemoveAll(static number => !IsShown(number));
        if (m_Numbers.Count == 0) return;   // and there may be no camera yet
        var bar = OpponentsBar;
        if (m_GoWithBar && bar != null)
        {
            foreach (var number in m_Numbers)
                if (number.AtBar is { } place) (number.Transform.Position, number.Transform.LocalScale) = (bar.Transform.Position + place * Zoom, new(NumberUnit * Zoom));
            m_Lowered = WayBelowClock;
            foreach (var number in m_Numbers) number.Transform.Position += new Vector3(0, m_Lowered, 0);
            return;
        }
        float x = WayIntoSight(), y = WayBelowClock;
        bool isBeside = false;
        if (bar?.Box is var (low, high) && m_Numbers.Exists(number => !number.IsSmall && number.LiesOn(low - new Vector2(x, y), high - new Vector2(x, y))))
        {
            // There is no room above it any more.
            float aside = low.X - m_Numbers.Max(static number => number.Box.High.X);
            isBeside = m_Numbers.Min(static number => number.Box.Low.X) + aside >= SightEdge(-1);
            if (isBeside) x = aside;
            else y = low.Y - m_Numbers.Max(static number => number.Reach);
        }
        foreach (var number in m_Numbers) number.Transform.Position += new Vector3(x, y, 0);
        if (!isBeside) return;
        m_GoWithBar = true;
        HoldToBar(bar);
        PutWordUnderNumber(bar!.Transform.Position);
    }

    /// <summary>Down, until all of their way up is seen.</summary>
    float WayBelowClock => MathF.Min(0, ClockEdge - m_Numbers.Max(static number => number.Reach));

    /// <summary>To the side, for all of them, or for the newest great one when the screen is too narrow.</summary>
    float WayIntoSight()
    {
        float left = SightEdge(-1), right = SightEdge(1), first = m_Numbers.Min(static number => number.Box.Low.X), last = m_Numbers.Max(static number => number.Box.High.X);
        if (last - first > right - left) (first, last) = (m_Numbers.FindLast(static number => !number.IsSmall) ?? m_Numbers[^1]).Box is var (low, high) ? (low.X, high.X) : default;
        return MathF.Max(0, left - first) + MathF.Min(0, right - last);
    }
}
