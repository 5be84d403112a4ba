/// <summary>How icons move: resources burst apart and then leave together, other items rise and leave one by one.</summary>
public sealed partial class GameUIFly
{
    const float HalfIcon = 46, Breath = 1.08f, BreathTime = 0.1f;

    void AppearTween(int i, Transform icon)
    {
        // Each icon gets its own part of the circle, so that a few icons don't lie in a heap.
        float angle = 2 * MathF.PI * (i + Chance.Range(0f, 1)) / m_Total, distance = Chance.Range(m_FlyParams.dropRange / 3, m_FlyParams.dropRange);
        var (sin, cos) = MathF.SinCos(angle);
        icon.MoveTo(OnScreen(icon.Position + new Vector3(cos, sin, 0) * distance), m_FlyParams.appearTime).SetEase(Ease.OutExpo).OnComplete(AppearEnd);
        Announce("Mainui:IconAppearStart");
    }

    /// <summary>Moves a place inwards if an icon there would reach over the left or right edge of the screen.</summary>
    Vector3 OnScreen(Vector3 place)
    {
        if (m_Layer is not UiRect layer) return place;
        var at = layer.ToLocal(place);
        float room = Math.Max(0, layer.Width / 2 - HalfIcon), middle = layer.Area.X + layer.Width / 2;
        return layer.ToWorld(at with { X = Math.Clamp(at.X, middle - room, middle + room) });
    }

    void AppearEnd()
    {
        if (++m_AppearCount != m_Total) return;
        for (int i = 0; i < m_Total; i++) MoveTween(i, m_FlyIcons[i].Transform);
        Announce("Mainui:IconStartFly");
    }

    void MoveTween(int i, Transform icon)
    {
        Vector3 from = icon.Position, to = m_FlyTarget.Position, way = to - from;
        var side = way == default ? default : Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ));
        var bend = (from + to) / 2 + side * Chance.Range(-GameUIFlyParams.Fly_Offest, GameUIFlyParams.Fly_Offest);
        new Sequence()
            .AppendInterval(m_FlyParams.flyTimeGap * i)
            .Append(Tween.Path(icon, [from, bend, to], m_FlyParams.flyTime).SetEase(m_FlyParams.flyEase))
            .Append(FadeOut(icon, 0.15f))
            .Join(icon.ScaleTo(new Vector3(1.1f, 1.1f, 1), 0.15f))
            .AppendCallback(MoveEnd);
    }

    void AppearTweenProp(int i, Transform icon) => new Sequence()
        .AppendInterval(m_FlyParams.appearTimeGap * i)
        .Append(icon.MoveTo(icon.Position + new Vector3(0, GameUIFlyParams.AppearOffestX, 0), m_FlyParams.appearTime))
        .Join(icon.ScaleTo(GameUIFlyParams.AppearScale, m_FlyParams.appearTime))
        .AppendCallback(AppearEndProp)
        .SetEase(Ease.InOutSine);

    /// <summary>Each icon leaves as soon as it has appeared.</summary>
    void AppearEndProp() => MoveTweenProp(m_FlyIcons[m_AppearCount++].Rect, Ease.InQuart);

    /// <summary>
    /// Moves an icon that the player has already seen on the page. It doesn't have to appear, but swells for a moment before it leaves.
    /// </summary>
    void LeaveTween(int i, UiRect icon) => new Sequence()
        .AppendInterval(m_FlyParams.appearTimeGap * i)
        .Append(icon.ScaleTo(icon.LocalScale * Breath, BreathTime))
        .AppendCallback(() => MoveTweenProp(icon, m_FlyParams.flyEase));

    void MoveTweenProp(UiRect icon, Ease ease)
    {
        Vector3 from = icon.Position, to = m_FlyTarget.Position, middle = (from + to) / 2;
        middle.X += middle.X > from.X ? GameUIFlyParams.Fly_OffestX : -GameUIFlyParams.Fly_OffestX;
        new Sequence()
            .Append(Tween.Path(icon, [from, middle, to], m_FlyParams.flyTime).SetEase(ease))
            .Join(icon.ScaleTo(Math.Min(1, 2 * HalfIcon / icon.Width), m_FlyParams.flyTime))
            .Append(FadeOut(icon, 0.03f))
            .AppendCallback(() =>
            {
                if (!FlyTargets.IsResource(ItemId)) PlaySound("game_item_drop.ogg");
                MoveEnd();
            });
    }

    static Tween FadeOut(Transform icon, float seconds) => icon.Object.GetComponent<Image>()!.FadeTo(0, seconds);

    /// <param name="start">Seconds until the first icon leaves.</param>
    void PlaySounds(float start)
    {
        if (ItemId == ItemIds.COIN) PlaySound("game_coin_showup.ogg");
        string? arrival = ItemId switch
        {
            // The names aren't mixed up: the file for coins has "gem" in its name, and the one for diamonds has "coin".
            ItemIds.COIN => "game_gem_get_multiple.ogg",
            ItemIds.DIAMOND => "game_coin_get_multiple.ogg",
            ItemIds.USEREXP => m_Total == 1 ? "game_exp_get_single.ogg" : "game_exp_get_multiple.ogg",
            >= ItemIds.GEARPART1 and <= ItemIds.GEARPART3 => "game_click.ogg",
            _ when GameEnum.IsEquipExpItem(ItemId) => "game_click.ogg",
            _ => null,
        };
        if (arrival != null) App.TimeManager.OnceTimer(start + m_FlyParams.flyTime, () => PlaySound(arrival));
    }

    void PlaySound(string sound)
    {
        if (!m_IsUnseen) App.AudioPlayer.PlaySound(sound);
    }
}
