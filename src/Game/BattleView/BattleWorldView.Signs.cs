// Who makes room for whom above the opponent. His health bar has its place over his head and what he is up to stands beside it; numbers and words
// take, in their order, the free places that are nearest to where they belong. Nothing lies on another or on him, and none is cut off.
public sealed partial class BattleWorldView
{
    readonly FreePlaces m_Places = new();

    /// <summary>The first chooses first.</summary>
    readonly List<HitSign> m_Signs = [];

    /// <summary>On which side of his bar the opponent's tips are: they don't change it without need.</summary>
    bool m_TipsAreLeft;

    /// <summary>As long as there are any.</summary>
    StreetBox? m_Tips;

    BattlePlayerView? Opponent => TargetLayer.FindTargetView(World.EnemyPlayerElemInsId) as BattlePlayerView;

    BattleTargetHpBar? OpponentsBar => HudCanvas.FindTargetHpBar(World.EnemyPlayerElemInsId);

    void ShowSign(HitSign sign, int rank)
    {
        m_Signs.Insert(Math.Min(rank, m_Signs.Count), sign);
        PlaceSigns();
    }

    void PlaceSigns()
    {
        m_Signs.RemoveAll(static sign => !sign.IsShown);
        if (m_Signs.Count == 0) return;   // and there may be no camera yet
        float foot = FirstPersonCamera.Transform.Position.Y - FirstPersonCamera.OrthographicSize;
        m_Places.Clear(new(SightEdge(-1), foot), new(SightEdge(1), ClockEdge));
        if (MainUi.OrNull() is { } page)
            foreach (var (low, high) in page.DroneBoxes) m_Places.Take(new(FromPage(low), FromPage(high)));
        if (OpponentsBar is { } bar) m_Places.Take(bar.Box);
        if (m_Tips is { } tips) m_Places.Take(tips);
        if (Opponent?.Face is var (chin, brow)) m_Places.Take(new(chin with { Y = foot }, brow));   // nor on his body, where one aims
        foreach (var sign in m_Signs.Where(static sign => !sign.IsMinor)) sign.Place(m_Places, Zoom);
        TargetLayer.ForeachTargetView(view =>
        {
            if (view.PlayerData.elemType == BattleElemType.Drone) m_Places.Take(Around(view));
        });
        if (IsRange)
            foreach (var aimed in AimedAtRange()) m_Places.Take(aimed);
        foreach (var sign in m_Signs.Where(static sign => sign.IsMinor)) sign.Place(m_Places, Zoom);
    }

    /// <summary>In slow motion they would stand before his face, and his drones' health at the screen's edge.</summary>
    public void DropSigns()
    {
        TargetLayer.ForeachTargetView(view =>
        {
            if (view != Opponent) HudCanvas.RemoveTargetHpBar(view.elemInsId);
        });
        foreach (var sign in m_Signs) sign.Drop();
        m_Signs.Clear();
        m_Tips = null;   // they go, too
    }

    /// <summary>
    /// Beside his health bar and his head, and below a drone that flies there; on the right, unless the screen ends or a drone guards him on that side.
    /// Where that holds his bar back they hang below it, close to him: beside it they would be at the player's crosshair.
    /// </summary>
    void PlaceTips(BattleMainUI page, BattleTargetHpBar bar, BattlePlayerView opponent, float strength)
    {
        const float air = 0.1f, held = 0.4f, overHair = 0.3f, lowest = 0.8f;
        var (corner, end) = page.EnemyTips;
        var size = FromPage(end) - FromPage(corner);
        var ((barLow, barHigh), (chin, brow)) = (bar.Box, opponent.Face);
        float face = (chin.X + brow.X) / 2;
        bool isHeld = MathF.Abs((barLow.X + barHigh.X) / 2 - opponent.HpBarPoint.Position.X) > held * Zoom;   // whatever his head does
        if (isHeld) (barLow, barHigh) = (new(face), new(face, barLow.Y - air * Zoom));
        float left = MathF.Min(barLow.X, chin.X + overHair * Zoom) - air * Zoom - size.X;
        float right = MathF.Max(barHigh.X, brow.X - overHair * Zoom) + air * Zoom;
        float first = FromPage(page.DroneStrip.High).X + air * Zoom, last = SightEdge(1) - air * Zoom - size.X;
        float seen = (MathF.Min(SightEdge(1), brow.X) - MathF.Max(SightEdge(-1), chin.X)) / (brow.X - chin.X);   // they leave the picture with his face
        int count = page.EnemyTipCount;
        StreetBox Column(bool atLeft)
        {
            float x = Math.Clamp(atLeft ? left : right, first, last), top = barHigh.Y;
            TargetLayer.ForeachTargetView(view =>
            {
                if (view.PlayerData.elemType != BattleElemType.Drone) return;
                var (foot, head) = Around(view);
                if (foot.X < x + size.X && head.X > x && head.Y > barHigh.Y && foot.Y > barHigh.Y - lowest * Zoom) top = MathF.Min(top, foot.Y);
            });
            return new(new(x, top - Math.Max(1, count) * size.Y), new(x + size.X, top));
        }

        bool Fits(bool atLeft, Func<BattleTargetView, StreetBox> extent) =>
            (atLeft ? left >= first : right <= last) && !MeetsDrone(Column(atLeft), extent);

        // A drone's wings may touch them on its way past, or they would change sides with it.
        if (count == 0 || !Fits(m_TipsAreLeft, static drone => drone.Figure))
            m_TipsAreLeft = !Fits(false, Around) && (Fits(true, Around) || right > last && left >= first);
        var (low, high) = Column(m_TipsAreLeft);
        m_Tips = count > 0 ? new(low, high) : null;
        low.Y = high.Y - size.Y;
        var place = UICamera.ScreenToWorld(FirstPersonCamera.WorldToScreen(new((low + high) / 2, 0)));
        page.PlaceEnemyTips(place, strength * Math.Clamp(2 * seen, 0, 1));
    }

    /// <summary>
    /// How far a drone makes way for the clock, for the opponent's health bar and for the player's own drones, which would lie on it. Each has
    /// its side of him, whichever way he runs: outside of the bar, or above it where the screen ends. It goes there a little at a time.
    /// </summary>
    Vector2 WayAside(BattleTargetView view)
    {
        const float quickness = 0.4f, far = 100;
        if (view is BattleBarrageView plane) return plane.WayPast(Opponent);
        if (view.PlayerData is not { elemType: BattleElemType.Drone } drone || OpponentsBar is not { } bar || Opponent is not { } opponent) return default;
        var (low, high) = Around(view, new(drone.transform3D.posView, 0));
        var (middle, size) = ((low + high) / 2, high - low);
        float side = SideOf(view);
        if (side == 0) return default;   // its place is before his body
        var page = MainUi.OrNull();
        float first = page != null && page.DroneBoxes.Any() ? FromPage(page.DroneStrip.High).X : SightEdge(-1);
        if (!Shows(opponent.PlayerData))
        {
            // Once it stands beside them it stays there until it is far out of the picture, or it would pass behind them with each sway of the camera.
            bool isInSight = high.X > SightEdge(-1) - (view.Aside.X > 0 ? size.X : 0);
            return Glide(isInSight ? new(MathF.Max(0, first - low.X), 0) : default);
        }

        var ((barLow, barHigh), (chin, brow)) = (bar.Box, opponent.Face);
        float end = side < 0 ? MathF.Min(barLow.X, chin.X) : MathF.Max(barHigh.X, brow.X);
        var home = new Vector2(side * MathF.Max(side * middle.X, side * end + size.X / 2), MathF.Max(middle.Y, barHigh.Y + size.Y / 2));
        float above = high.Y - (drone.transform3D.posView.Y + drone.transform3D.height);   // what is over it isn't cut off, but who looks down doesn't draw it along
        m_Places.Clear(new(first, -far), new(SightEdge(1), MathF.Max(SkyEdge, high.Y - above)));
        if (page != null)
            foreach (var (corner, top) in (ReadOnlySpan<(Vector3, Vector3)>)[page.Top, page.Corner])
                m_Places.Take(new(FromPage(corner), FromPage(top) + new Vector2(0, 1)));
        m_Places.Take(new(new(side < 0 ? end : -far, -far), new(side < 0 ? far : end, barHigh.Y)));   // neither before him nor on his other side
        TargetLayer.ForeachTargetView(other =>
        {
            if (other.PlayerData.elemType != BattleElemType.Drone || other.elemInsId >= view.elemInsId) return;   // who came first stays
            var taken = Around(other);
            m_Places.Take(taken);
            if (SideOf(other) == side) home.Y = MathF.Max(home.Y, taken.High.Y + size.Y / 2);   // the middle is for numbers
        });
        // Where two places are as near it stays at its own.
        var wish = m_Places.IsFree(home, size) ? home : Vector2.Lerp(home, middle + view.Aside, 0.5f);
        return Glide((m_Places.Find(wish, size) ?? home with { X = m_Places.Within(home, size).X }) - middle);   // the screen's edge rather cuts it off

        Vector2 Glide(Vector2 way)
        {
            way = view.Aside + (way - view.Aside) * quickness;
            return view.Aside = way.Length() < 1e-3f ? default : way;
        }
    }

    /// <summary>Left (-1) or right (1) of its owner, or before him. Who doesn't follow him has a side of the street.</summary>
    static float SideOf(BattleTargetView drone) =>
        drone.PlayerData.movement is { } movement ? MathF.Sign(movement.ruleFollow?.Beside ?? movement.initPosition.X) : 0;

    bool MeetsDrone(StreetBox box, Func<BattleTargetView, StreetBox> extent)
    {
        bool meets = false;
        TargetLayer.ForeachTargetView(view =>
        {
            meets |= view.PlayerData.elemType == BattleElemType.Drone && extent(view).Meets(box);
        });
        return meets;
    }

    StreetBox Around(BattleTargetView drone) => Around(drone, drone.Transform.Position);

    /// <summary>All that is seen of a drone which stands there: its wings reach out of the box that can be hit, and its health is above it.</summary>
    StreetBox Around(BattleTargetView drone, Vector3 foot)
    {
        const float wings = 1.4f;
        var place = drone.PlayerData.transform3D;
        var half = new Vector2(place.width * wings / 2, 0);
        var at = new Vector2(foot.X, foot.Y);
        float height = place.height;
        if (HudCanvas.FindTargetHpBar(drone.elemInsId) is { Box: var (low, high) })
            height = MathF.Max(height, drone.HpBarPoint.LocalPosition.Y * drone.Transform.LocalScale.Y + high.Y - low.Y);
        return new(at - half, at + half + new Vector2(0, height));
    }
}
