// This part keeps the signs around the opponent from covering each other. His drones fly beside him. In each frame his health bar, the tips about
// what he does, numbers and words take the free places nearest to where they belong, in this order. To add a sign, write its template beside
// MissTxt.xml, name it in BattleWorldResHelper.Preload.cs, show it with BattleEffect.Show, and give ShowSign a HitSign, which says to which target it
// belongs, how much room it needs, and where it should stand. ShowMiss is the shortest example. A sign that IsMinor also keeps clear of drones, and
// disappears when there is no room; others get smaller first. A word disappears for good when it would have to jump further than HitSign.Leap. So a
// word that has to last should stand neither over the health bar, where numbers come, nor beside it, where tips come.
public sealed partial class BattleWorldView
{
    /// <summary>The signs, in the order in which they choose their places.</summary>
    readonly List<HitSign> m_Signs = [];

    /// <summary>The room in the street that the tips about the opponent take, or null if there are none.</summary>
    StreetBox? m_Tips;

    public BattlePlayerView? Opponent => TargetLayer.FindTargetView(World.EnemyPlayerElemInsId) as BattlePlayerView;

    BattleTargetHpBar? OpponentsBar => HudCanvas.FindTargetHpBar(World.EnemyPlayerElemInsId);

    /// <param name="rank">How many signs choose their places before this one.</param>
    void ShowSign(HitSign sign, int rank)
    {
        m_Signs.Insert(Math.Min(rank, m_Signs.Count), sign);
        PlaceSigns();   // at once, because a sign that a timer shows would be drawn before it has its place
    }

    void PlaceSigns()
    {
        m_Signs.RemoveAll(static sign => !sign.IsShown);
        if (m_Signs.Count == 0) return;   // without signs there may be no camera yet, either
        var places = new FreePlaces(Seen with { High = new(Seen.High.X, ClockEdge) });
        if (MainUi.OrNull() is { } page)
            foreach (var drone in page.DroneBoxes) places.Take(FromPage(drone));
        if (OpponentsBar is { } bar) places.Take(bar.Box);
        if (m_Tips is { } tips) places.Take(tips);
        // The player aims at the opponent's body, so signs avoid it, too.
        if (Opponent?.Face is var (chin, brow)) places.Take(new(chin with { Y = Seen.Low.Y }, brow));
        foreach (var sign in m_Signs.Where(static sign => !sign.IsMinor)) sign.Place(places, Zoom);
        foreach (var drone in TargetLayer.Drones) places.Take(Around(drone));
        if (IsRange)
            foreach (var aimed in AimedAtRange()) places.Take(aimed);
        foreach (var sign in m_Signs.Where(static sign => sign.IsMinor)) sign.Place(places, Zoom);
    }

    /// <summary>
    /// Removes all signs, and all health bars but the opponent's. In slow motion they would cover his face, and his drones' bars would lie at the
    /// screen's edge.
    /// </summary>
    public void DropSigns()
    {
        TargetLayer.ForeachTargetView(view =>
        {
            if (view != Opponent) HudCanvas.RemoveTargetHpBar(view.elemInsId);
        });
        foreach (var sign in m_Signs) sign.Drop();
        m_Signs.Clear();
        m_Tips = null;   // the tips about the opponent are hidden, too
    }

    /// <summary>
    /// Places the tips about the opponent beside his health bar. Where the screen's edge holds the bar back, they hang below it, because beside it
    /// they would cover the player's crosshair.
    /// </summary>
    void PlaceTips()
    {
        const float air = 0.1f, held = 0.4f;
        if (MainUi.OrNull() is not { } page || OpponentsBar is not { } bar || Opponent is not { } opponent) return;
        var (beside, face, tip, count) = (bar.Box, opponent.Face, FromPage(page.EnemyTips).Size, page.EnemyTipCount);
        var size = new Vector2(tip.X + 2 * air * Zoom, tip.Y * Math.Max(1, count));
        // Whether the screen's edge holds the bar back. The limit isn't 0, because HpBarPoint sways with the opponent's head.
        if (MathF.Abs(beside.Middle.X - opponent.HpBarPoint.Position.X) > held * Zoom)
            beside = new(face.Middle, new(face.Middle.X, beside.Low.Y - air * Zoom));
        var tips = new AtOpponent(beside, face, Zoom).PlaceTips(SeenBesideOwnDrones, TargetLayer.Drones.Select(Around), size, m_Tips);
        m_Tips = count > 0 ? tips : null;
        // The tips fade as the opponent's face leaves the screen.
        float seen = (MathF.Min(Seen.High.X, face.High.X) - MathF.Max(Seen.Low.X, face.Low.X)) / face.Size.X;
        var first = FirstPersonCamera.WorldToScreen(new(tips.Middle.X, tips.High.Y - tip.Y / 2, 0));
        page.PlaceEnemyTips(UICamera.ScreenToWorld(first), Time.Now < m_CoveredUntil ? 0 : bar.Strength * Math.Clamp(2 * seen, 0, 1));
    }

    /// <summary>
    /// How far a target makes way: a drone of the opponent for the clock, his health bar and the icons of the player's own drones, a barrage of the
    /// player for the opponent's face. It goes there a little at a time.
    /// </summary>
    Vector2 WayAside(BattleTargetView view)
    {
        const float quickness = 0.4f, far = 100;
        if (view is BattleBarrageView plane) return plane.WayPast(Opponent);
        if (view.PlayerData is not { elemType: BattleElemType.Drone } drone || OpponentsBar is not { } bar || Opponent is not { } opponent) return default;
        float side = SideOf(view);
        if (side == 0) return default;   // this drone flies in front of the opponent
        var box = Around(view, drone.transform3D.posView);
        float first = SeenBesideOwnDrones.Low.X;
        if (!Shows(opponent.PlayerData))
        {
            // A drone of the opponent that has moved clear of the icons of the player's own drones stays there until it is far off the screen.
            // Otherwise it would pass behind the icons each time the camera sways.
            bool isInSight = box.High.X > Seen.Low.X - (view.Aside.X > 0 ? box.Size.X : 0);
            return Glide(isInSight ? new(MathF.Max(0, first - box.Low.X), 0) : default);
        }

        float top = drone.transform3D.posView.Y + drone.transform3D.height;   // the drone keeps its height when the player looks down
        var places = new FreePlaces(new(new(first, -far), new(Seen.High.X, MathF.Max(Seen.High.Y, top))));
        if (MainUi.OrNull() is { } page)
            foreach (var (low, high) in (ReadOnlySpan<StreetBox>)[FromPage(page.Top), FromPage(page.Corner)]) places.Take(new(low, high + new Vector2(0, 1)));
        float others = 0;
        foreach (var other in TargetLayer.Drones.Where(other => other.elemInsId < view.elemInsId))   // the drones that came earlier keep their places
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

    /// <summary>
    /// The side on which a drone flies: left (-1) or right (1) of its owner, or in front of him (0). A drone that doesn't follow its owner keeps to a
    /// side of the street.
    /// </summary>
    static float SideOf(BattleTargetView drone) =>
        drone.PlayerData.movement is { } movement ? MathF.Sign(movement.ruleFollow?.Beside ?? movement.initPosition.X) : 0;

    StreetBox Around(BattleTargetView drone) => Around(drone, new(drone.Transform.Position.X, drone.Transform.Position.Y));

    /// <summary>
    /// The room that a drone takes when its lower edge is at this place. Its wings reach beyond the box that can be hit, and its health bar is above
    /// it.
    /// </summary>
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
