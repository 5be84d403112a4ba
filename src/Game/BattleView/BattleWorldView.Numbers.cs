// What a hit tells: how much, and whether it was the head. It stands over the target's health bar, away from crosshair and face, and is as
// large on the screen however the gun zooms.
public sealed partial class BattleWorldView
{
    /// <summary>From a bar's middle to what stands over it, without the view's zoom.</summary>
    float TopOf(Transform bar) => bar is UiRect rect ? 0.05f + rect.Height * rect.WorldScale.Y / 2 / Zoom : 0;

    /// <summary>Of a number's own units, in the street.</summary>
    float NumberUnit => IsRange ? 0.0055f : 0.01f;

    /// <summary>Over the target's health bar, in place of the number before; but a trifle stands beside a great one.</summary>
    /// <param name="k">Which one of its shot's pellets, or 0.</param>
    public void ShowNumber(string key, Transform bar, int damage, bool headShot, int k = 0, bool smaller = false)
    {
        const float secondRow = 0.5f;
        if (m_SlowMotionHandler.IsFlying || smaller && IsRange) return;
        if (BattleEffect.Show(key, EffectLayer1)?.GetComponent<BattleDamageNumberScene>() is not { } number) return;
        number.setDamage(damage, headShot, k, smaller);
        number.Transform.LocalScale = new(NumberUnit);
        bool isHis = OpponentsBar is not { } own || own.Transform == bar, isTrifle = false;
        m_Signs.RemoveAll(other => other.Shown == number.Object);   // it may have been shown before
        if (!smaller || !isHis)
            foreach (var other in m_Signs.Where(other => other.Target == bar && other.Number != null))
                if (other.Number!.Outweighs(damage)) isTrifle = true;
                else other.Drop();
        var size = (number.Size + new Vector2(0, BattleDamageNumberScene.Way)) * NumberUnit;
        var place = new Vector2(0, TopOf(bar) + size.Y / 2 + (smaller && k % 2 > 0 ? secondRow : 0));
        bool isMinor = smaller || isTrifle || !isHis;
        ShowSign(new(number.Object, bar, size, place) { Number = number, Pivot = new(0, -size.Y / 2), IsMinor = isMinor }, isMinor ? m_Signs.Count : 0);
    }
}
