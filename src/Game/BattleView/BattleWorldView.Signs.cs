// Who makes room for whom at the opponent: his drones fly beside him, and in each picture his health bar, what he is up to, numbers and words take,
// in this order, the free places that are nearest to where they belong. To add a sign, write its template beside MissTxt.xml, name it in
// BattleWorldResHelper.Preload.cs, show it with BattleEffect.Show, and give ShowSign a HitSign, which says what it goes with, how much room it
// needs and where it belongs from there; ShowMiss is the shortest example. One that IsMinor keeps clear of drones, too, and goes when there is no
// room; others get smaller first. Whatever is pushed further than HitSign.Leap at once goes for good, so what is to last belongs where neither
// numbers (over the bar) nor tips (beside it) come.
public sealed partial class BattleWorldView
{
    /// <summary>The first chooses first.</summary>
    readonly List<HitSign> m_Signs = [];

    /// <summary>Where the opponent's tips are, as long as there are any.</summary>
    StreetBox? m_Tips;

    public BattlePlayerView? Opponent => TargetLayer.FindTargetView(World.EnemyPlayerElemInsId) as BattlePlayerView;

    BattleTargetHpBar? OpponentsBar => HudCanvas.FindTargetHpBar(World.EnemyPlayerElemInsId);

    /// <param name="rank">How many choose their places before it.</param>
    void ShowSign(HitSign sign, int rank)
    {
        m_Signs.Insert(Math.Min(rank, m_Signs.Count), sign);
        PlaceSigns();   // a timer's would be drawn before the next picture places it
    }

    void PlaceSigns()
    {
        m_Signs.RemoveAll(static sign => !sign.IsShown);
        if (m_Signs.Count == 0) return;   // and there may be no camera yet
        var places = new FreePlaces(Seen with { High = new(Seen.High.X, ClockEdge) });
        if (MainUi.OrNull() is { } page)
            foreach (var drone in page.DroneBoxes) places.Take(FromPage(drone));
        if (OpponentsBar is { } bar) places.Take(bar.Box);
        if (m_Tips is { } tips) places.Take(tips);
        if (Opponent?.Face is var (chin, brow)) places.Take(new(chin with { Y = Seen.Low.Y }, brow));   // nor on his body, where one aims
        foreach (var sign in m_Signs.Where(static sign => !sign.IsMinor)) sign.Place(places, Zoom);
        foreach (var drone in TargetLayer.Drones) places.Take(Around(drone));
        if (IsRange)
            foreach (var aimed in AimedAtRange()) places.Take(aimed);
        foreach (var sign in m_Signs.Where(static sign => sign.IsMinor)) sign.Place(places, Zoom);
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

    /// <summary>Where the screen's edge holds his bar back they hang below it, close to him: beside it they would be at the player's crosshair.</summary>
    void PlaceTips()
    {
        const float air = 0.1f, held = 0.4f;
        if (MainUi.OrNull() is not { } page || OpponentsBar is not { } bar || Opponent is not { } opponent) return;
        var (beside, face, tip, count) = (bar.Box, opponent.Face, FromPage(page.EnemyTips).Size, page.EnemyTipCount);
        var size = new Vector2(tip.X + 2 * air * Zoom, tip.Y * Math.Max(1, count));
        if (MathF.Abs(beside.Middle.X - opponent.HpBarPoint.Position.X) > held * Zoom)   // whatever his head does
            beside = new(face.Middle, new(face.Middle.X, beside.Low.Y - air * Zoom));
        var tips = new AtOpponent(beside, face, Zoom).PlaceTips(SeenBesideOwnDrones, TargetLayer.Drones.Select(Around), size, m_Tips);
        m_Tips = count > 0 ? tips : null;
        float seen = (MathF.Min(Seen.High.X, face.High.X) - MathF.Max(Seen.Low.X, face.Low.X)) / face.Size.X;   // they leave the picture with his face
        var first = FirstPersonCamera.WorldToScreen(new(tips.Middle.X, tips.High.Y - tip.Y / 2, 0));
        page.PlaceEnemyTips(UICamera.ScreenToWorld(first), Time.Now < m_CoveredUntil ? 0 : bar.Strength * Math.Clamp(2 * seen, 0, 1));
    }

    /// <summary>How far a drone makes way for the clock, for the opponent's health bar and for the player's own drones. It goes there a little at a time.</summary>
    Vector2 WayAside(BattleTargetView view)
    {
        const float quickness = 0.4f, far = 100;
        if (view is BattleBarrageView plane) return plane.WayPast(Opponent);
        if (view.PlayerData is not { elemType: BattleElemType.Drone } drone || OpponentsBar is not { } bar || Opponent is not { } opponent) return default;
        float side = SideOf(view);
        if (side == 0) return default;   // its place is before his body
        var box = Around(view, drone.transform3D.posView);
        float first = SeenBesideOwnDrones.Low.X;
        if (!Shows(opponent.PlayerData))
        {
            // Once it stands beside them it stays there until it is far out of the picture, or it would pass behind them with each sway of the camera.
            bool isInSight = box.High.X > Seen.Low.X - (view.Aside.X > 0 ? box.Size.X : 0);
            return Glide(isInSight ? new(MathF.Max(0, first - box.Low.X), 0) : default);
        }

        float top = drone.transform3D.posView.Y + drone.transform3D.height;   // who looks down doesn't draw it along
        var places = new FreePlaces(new(new(first, -far), new(Seen.High.X, MathF.Max(Seen.High.Y, top))));
        if (MainUi.OrNull() is { } page)
            foreach (var (low, high) in (ReadOnlySpan<StreetBox>)[FromPage(page.Top), FromPage(page.Corner)]) places.Take(new(low, high + new Vector2(0, 1)));
        float others = 0;
        foreach (var other in TargetLayer.Drones.Where(other => other.elemInsId < view.elemInsId))   // who came first stays
        {
            var taken = Around(other);
            places.Take(taken);
            if (SideOf(other) == side) others = MathF.Max(others, taken.High.Y);
        }
        return Glide(new AtOpponent(bar.Box, opponent.Face, Zoom).PlaceDrone(places, box, box.Middle + view.Aside, side, others) - box.Middle);

        Vector2 Glide(Vector2 way)
        {
            way = view.Aside + (way - view.Aside) * quickness;
            return view.Aside = way.Length() < 1e-3f ? default : way;
        }
    }

    /// <summary>Left (-1) or right (1) of its owner, or before him. Who doesn't follow him has a side of the street.</summary>
    static float SideOf(BattleTargetView drone) =>
        drone.PlayerData.movement is { } movement ? MathF.Sign(movement.ruleFollow?.Beside ?? movement.initPosition.X) : 0;

    StreetBox Around(BattleTargetView drone) => Around(drone, new(drone.Transform.Position.X, drone.Transform.Position.Y));

    /// <summary>All that is seen of a drone which stands there: its wings reach out of the box that can be hit, and its health is above it.</summary>
    StreetBox Around(BattleTargetView drone, Vector2 foot)
    {
        const float wings = 1.4f;
        var place = drone.PlayerData.transform3D;
        var half = new Vector2(place.width * wings / 2, 0);
        float height = place.height;
        if (HudCanvas.FindTargetHpBar(drone.elemInsId) is { Box: var (low, high) })
            height = MathF.Max(height, drone.HpBarPoint.LocalPosition.Y * drone.Transform.LocalScale.Y + high.Y - low.Y);
        return new(foot - half, foot + half + new Vector2(0, height));
    }
}
