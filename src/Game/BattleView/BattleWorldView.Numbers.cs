// What a hit tells: how much, and whether it was the head. It stands over the target's health bar, away from crosshair and face, and is as
// large on the screen however the gun zooms.
public sealed partial class BattleWorldView
{
    /// <summary>From a bar's middle to what stands over it, without the view's zoom.</summary>
    float TopOf(Transform bar) => bar is UiRect rect ? 0.05f + rect.Height * rect.WorldScale.Y / 2 / Zoom : 0;

    /// <summary>Of a number's own units, in the street.</summary>
    float NumberUnit => IsRange ? 0.0055f : 0.01f;

    /// <summary>What he lost himself counts more.</summary>
    public bool IsBesideOpponent(BattleTargetView view) => view is not BattlePlayerView && Opponent != null;

    /// <summary>
    /// Over the target's health bar, in place of the number before; but a trifle stands beside a great one, and what the same shooter hits without a
    /// pause is one number.
    /// </summary>
    /// <param name="pellets">That have done it, one after the other.</param>
    /// <param name="shooter">The element that has hit, or 0 for a hit that stands alone.</param>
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
        m_Signs.RemoveAll(other => other.Shown == number.Object);   // it may have been shown before
        var others = m_Signs.FindAll(other => other.Target == bar && other.Number != null);
        var kept = others.FindAll(other => other.Number!.Outweighs(damage));
        foreach (var other in others.Except(kept)) other.Drop();
        // A player's own burst may begin with little.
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
    /// Of what flies about beside the opponent one tells its loss at a time: a shot through a swarm would surround him with them. Who looks through a
    /// telescope learns only what he has done to it himself.
    /// </summary>
    bool HasRoomBesideOpponent(Transform bar, int shooter) =>
        !IsRange && (!HudCanvas.m_Sight.Object.ActiveSelf || shooter == World.SelfPlayerElemInsId)
        && !m_Signs.Exists(sign => sign.Target != bar && sign is { IsShown: true, Number.IsSmall: true });

    /// <summary>
    /// Who looks through a telescope has his eyes on the opponent, whose bar may be held back by the clock: a hit is told beside his face, and
    /// stays there when the glass goes with the last bullet. One on the head stands over it, and any where his tips leave no room.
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

    /// <summary>In the street, with the way that it flies.</summary>
    Vector2 SizeOf(BattleDamageNumberScene number) => (number.Size + new Vector2(0, BattleDamageNumberScene.Way)) * NumberUnit;
}
