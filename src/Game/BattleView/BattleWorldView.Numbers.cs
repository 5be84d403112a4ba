// What a hit tells: how much, and whether it was the head. It stands over the target's health bar, away from crosshair and face, and is as
// large on the screen however the gun zooms.
public sealed partial class BattleWorldView
{
    const float NumberUnit = 0.01f;

    /// <summary>Of the plate under the word, in the street.</summary>
    static readonly Vector2 s_halfWord = new(1.75f, 0.46f);

    readonly NumberPlaces m_NumberPlaces = new();

    /// <summary>The newest is the last.</summary>
    readonly List<BattleDamageNumberScene> m_Numbers = [];

    /// <summary>Where the word stays on the screen, from the middle of the view and without its zoom, and how large.</summary>
    (Vector3 Place, Vector3 Scale)? m_WordOnScreen;

    /// <summary>How far the opponent's bar has gone from his head to its place left of it, 0 to 1.</summary>
    float m_BarAside;

    /// <summary>
    /// A number that rises from a health bar, or stands below one that has left its target. The newest has the middle, unless it is a trifle; older
    /// ones make room.
    /// </summary>
    /// <param name="k">Which one of its shot's pellets, or 0.</param>
    /// <returns>Where it has found room: its x.</returns>
    public float ShowNumber(string key, Vector3 bar, int damage, bool headShot, int k = 0, bool smaller = false)
    {
        const float halfBar = 0.17f, rise = BattleDamageNumberScene.Way * NumberUnit, secondRow = 0.5f;
        if (BattleEffect.Show(key, EffectLayer1)?.GetComponent<BattleDamageNumberScene>() is not { } number) return bar.X;
        number.setDamage(damage, headShot, k, smaller);
        float zoom = Zoom;
        var size = number.Size * NumberUnit * zoom;
        var opponent = HudCanvas.FindTargetHpBar(World.EnemyPlayerElemInsId);
        bool stays = m_BarAside > 0.5f && opponent != null && Vector3.Distance(opponent.Transform.Position, bar) < halfBar;
        float top = stays ? bar.Y - halfBar * zoom : ClockEdge;
        float foot = MathF.Min(bar.Y + halfBar + (smaller && k % 2 > 0 ? secondRow * zoom : 0), top - rise * zoom - size.Y);

        m_NumberPlaces.Obstacles.Clear();
        if (opponent != null) m_NumberPlaces.Obstacles.Add(opponent.Box);
        if (!stays && Face is { } face) m_NumberPlaces.Obstacles.Add(face);
        m_NumberPlaces.Obstacles.AddRange(m_Numbers.Where(other => other.Alive() && (smaller ? !other.IsSmall : other.Outweighs(damage))).Select(static other => other.Box));
        float x = m_NumberPlaces.Take(new(stays ? SightEdge(-1) : bar.X, foot), size, rise * zoom, smaller, SightEdge(-1), SightEdge(1));
        number.Transform.Position = new(x, foot, bar.Z);
        number.Transform.LocalScale = new(NumberUnit * zoom);
        number.OnScreen = stays ? (number.Transform.Position - FirstPersonCamera.Transform.Position) / zoom : null;
        m_Numbers.Remove(number);   // it may have been shown before
        if (!smaller) MakeRoomFor(number);
        m_Numbers.Add(number);
        return x;
    }

    /// <summary>The others in its row go to both sides, the older the farther, but not onto his face: what finds no room there has been read.</summary>
    void MakeRoomFor(BattleDamageNumberScene newest)
    {
        var (low, high) = newest.Box;
        float left = low.X, right = high.X, middle = newest.Transform.Position.X, first = SightEdge(-1), last = SightEdge(1);
        if (newest.OnScreen == null && Face is var (chin, brow) && chin.Y < high.Y && brow.Y > low.Y)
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

    /// <summary>The opponent's, in the street.</summary>
    (Vector2 Low, Vector2 High)? Face => (TargetLayer.FindTargetView(World.EnemyPlayerElemInsId) as BattlePlayerView)?.Face;

    void KeepNumbersInSight()
    {
        m_Numbers.RemoveAll(static number => !number.Alive() || !number.Object.ActiveInHierarchy);
        if (m_Numbers.Count == 0) return;   // and there may be no camera yet
        float top = ClockEdge;
        var bar = HudCanvas.FindTargetHpBar(World.EnemyPlayerElemInsId)?.Box;
        foreach (var number in m_Numbers)
        {
            if (number.OnScreen is { } place)
            {
                number.Transform.Position = OnScreen(place) with { Z = number.Transform.Position.Z };
                number.Transform.LocalScale = new(NumberUnit * Zoom);
            }
            else number.KeepWithin(SightEdge(-1), SightEdge(1), top, bar);
        }
    }

    Vector3 OnScreen(Vector3 place) => FirstPersonCamera.Transform.Position + place * Zoom;

    /// <summary>Over the number that was just shown, or below it when that is near the clock.</summary>
    public void PlaceHeadshotWord(SceneObject shown, Vector3 bar)
    {
        const float rise = BattleDamageNumberScene.Way * NumberUnit, air = 0.2f, overlap = 0.4f;   // letters are lower than their line, and the number rises
        var word = shown.Transform;
        var scale = word.LocalScale;
        word.LocalScale *= Zoom;
        float half = s_halfWord.Y * word.LocalScale.Y;
        var number = m_Numbers.FindLast(static number => number.Alive() && !number.IsSmall);
        var (low, high) = number?.Box ?? (new(bar.X, bar.Y), new(bar.X, bar.Y));
        float over = high.Y + (rise - air) * Zoom + half, highest = ClockEdge - half;
        bool isBelow = number?.OnScreen != null || over - highest > overlap * Zoom;
        word.Position = new((low.X + high.X) / 2, isBelow ? low.Y - half + air * Zoom : MathF.Min(over, highest), bar.Z);
        m_WordOnScreen = number?.OnScreen == null ? null : ((word.Position - FirstPersonCamera.Transform.Position) / Zoom, scale);
        HeadshotWord.Last = shown;
        KeepHeadshotWordInSight();
    }

    void KeepHeadshotWordInSight()
    {
        if (HeadshotWord.Last.OrNull() is not { ActiveInHierarchy: true, Transform: var word }) return;
        if (m_WordOnScreen is var (place, scale)) (word.Position, word.LocalScale) = (OnScreen(place) with { Z = word.Position.Z }, scale * Zoom);
        float half = s_halfWord.X * word.LocalScale.X;
        word.Position = word.Position with { X = MathF.Max(SightEdge(-1) + half, MathF.Min(SightEdge(1) - half, word.Position.X)) };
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

    /// <summary>
    /// However near a target comes, its bar stays below what the page shows on top, and no other's hides the opponent's face. His own is always
    /// on the screen; while a sight shows him large, or he comes so near that it would lie on his forehead, it is left of him, below the clock.
    /// </summary>
    void UpdateHudCanvasFollow()
    {
        const float slim = 0.8f, brow = 0.5f, belowClock = 0.4f;   // a bomb's warning is a little higher than the clock
        const float raised = 0.88f, near = 0.65f;   // the zoom of any gun that is raised, and that of a sight
        if (MainUi.OrNull() is not { } page) return;
        float top = ClockEdge;
        var face = Face;
        HudCanvas.ForeachTargetHpBar((insId, bar) =>
        {
            if (TargetLayer.FindTargetView(insId) is not { } view) return;
            HudCanvas.HpBarFollowTarget(bar, view);
            float above = bar.Transform.Position.Y - top;
            bar.KeepBelow(top);
            if (insId != World.EnemyPlayerElemInsId)
            {
                if (face is { } box) bar.FadeOver(box);
                return;
            }
            m_BarAside = Math.Clamp(MathF.Max((raised - Zoom) / (raised - near), above / brow), 0, 1);
            bar.GlideTo(new(SightEdge(-1), top - belowClock * Zoom), slim * Zoom, m_BarAside);
            bar.KeepBetween(SightEdge(-1), SightEdge(1));
            var end = m_BarAside > 0.5f ? new(FromPage(page.Clock.High).X, bar.End.Y, 0) : bar.End;
            page.PlaceEnemyTips(UICamera.ScreenToWorld(FirstPersonCamera.WorldToScreen(end)));
        });
    }
}
