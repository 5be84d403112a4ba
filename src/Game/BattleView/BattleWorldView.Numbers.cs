// This part shows the damage numbers. Each stands over its target's health bar, away from crosshair and face, and keeps its size on the screen when
// the gun's sight zooms.
public sealed partial class BattleWorldView
{
    /// <summary>The distance from the middle of a health bar to what stands over it, without the zoom. 0 if there is no bar.</summary>
    float TopOf(Transform bar) => bar is UiRect rect ? 0.05f + rect.Height * rect.WorldScale.Y / 2 / Zoom : 0;

    /// <summary>How large one of the number's own units is in the street.</summary>
    float NumberUnit => IsRange ? 0.0055f : 0.01f;

    /// <summary>Whether the target is a drone or the like beside the opponent. Its losses are shown smaller, because his own matter more.</summary>
    public bool IsBesideOpponent(BattleTargetView view) => view is not BattlePlayerView && Opponent != null;

    /// <summary>
    /// Shows a hit's damage over the target's health bar, in place of the number before. A much higher number stays until it has been read, though,
    /// and hits that the same shooter lands without a pause are added up.
    /// </summary>
    /// <param name="pellets">How many pellets have hit. The more, the longer the number counts up.</param>
    /// <param name="shooter">The element or skill that has hit, or 0 if the hit is never added to others.</param>
    public void ShowNumber(string key, Transform bar, int damage, bool headShot, int pellets = 1, int shooter = 0, bool smaller = false)
    {
        if (m_SlowMotionHandler.IsFlying || smaller && !HasRoomBesideOpponent(bar, shooter)) return;
        if (shooter != 0 && m_Signs.Find(sign => sign.Target == bar && sign.Shooter == shooter && sign is { IsShown: true, Number.IsOpen: true }) is { } open)
        {
            open.Number!.Add(damage, headShot);
            if (!open.Number.IsHeadShot) open.DropWord();
            open.Resize(SizeOf(open.Number));
            return;
        }
        if (BattleEffect.Show(key, EffectLayer1)?.GetComponent<BattleDamageNumberScene>() is not { } number) return;
        m_Signs.RemoveAll(other => other.Shown == number.Object);   // the pooled object may still belong to an old sign
        var others = m_Signs.FindAll(other => other.Target == bar && other.Number != null);
        var kept = others.FindAll(other => other.Number!.Outweighs(damage));
        foreach (var other in others.Except(kept)) other.Drop();
        // The player's own hits stay large, because a burst may begin with little damage.
        smaller |= shooter != World.SelfPlayerElemInsId && kept.Exists(other => other.Number!.Damage > damage);
        number.setDamage(damage, headShot, smaller ? 0 : pellets - 1, smaller);
        number.Transform.LocalScale = new(NumberUnit);
        var size = SizeOf(number);
        bool isMinor = smaller || OpponentsBar is { } own && own.Transform != bar;
        var sign = new HitSign(number.Object, bar, size, new(0, TopOf(bar) + size.Y / 2))
        {
            Number = number, Shooter = shooter, IsMinor = isMinor, Beside = shooter == World.SelfPlayerElemInsId && !headShot ? PlaceBesideFace(bar, size) : null,
        };
        ShowSign(sign, isMinor || kept.Count > 0 ? m_Signs.Count : 0);
    }

    /// <summary>
    /// Whether the loss of a target beside the opponent may be shown: only one at a time, because a shot through a swarm would surround him with
    /// numbers. With a telescopic sight the player sees only his own hits.
    /// </summary>
    bool HasRoomBesideOpponent(Transform bar, int shooter) =>
        !IsRange && (!HudCanvas.m_Sight.Object.ActiveSelf || shooter == World.SelfPlayerElemInsId)
        && !m_Signs.Exists(sign => sign.Target != bar && sign is { IsShown: true, Number.IsSmall: true });

    /// <summary>
    /// The place for a number beside the opponent's face while the player looks through a telescopic sight, because over the health bar the clock may
    /// be in the way. The number stays there when the player no longer looks through the sight. Null for other targets, without such a sight, and
    /// without room.
    /// </summary>
    Func<Vector2>? PlaceBesideFace(Transform bar, Vector2 size)
    {
        const float air = 0.1f;
        if (!HudCanvas.m_Sight.Object.ActiveSelf || OpponentsBar?.Transform != bar || Opponent is not { Face: var (chin, brow), HpBarPoint: var head }) return null;
        float first = SeenBesideOwnDrones.Low.X, last = Seen.High.X;
        float middle = (chin.Y + brow.Y) / 2;
        if (m_Tips is { } tips && tips.Low.Y < middle + size.Y / 2 * Zoom)
        {
            if (tips.Low.X > brow.X) last = MathF.Min(last, tips.Low.X);
            else first = MathF.Max(first, tips.High.X);
        }
        float side = chin.X - first > last - brow.X ? -1 : 1;
        if (MathF.Max(chin.X - first, last - brow.X) < (size.X + air) * Zoom) return null;
        var cheek = new Vector3(side < 0 ? chin.X : brow.X, middle, 0) - head.Position;
        return () =>
        {
            var way = head.Position + cheek - bar.Position;
            return new(way.X + side * (size.X / 2 + air) * Zoom, way.Y);
        };
    }

    /// <summary>The room that a number takes in the street, with the way that it flies up.</summary>
    Vector2 SizeOf(BattleDamageNumberScene number) => (number.Size + new Vector2(0, BattleDamageNumberScene.Way)) * NumberUnit;
}
