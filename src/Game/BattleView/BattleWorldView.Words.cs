// Words about a hit: that it was the head, or nothing. They leave numbers, crosshair and face readable.
public sealed partial class BattleWorldView
{
    readonly OneAtATime m_MissWord = new(0.8f);

    /// <summary>Over the number that was just shown, if there is room.</summary>
    public void PlaceHeadshotWord(SceneObject word, Transform bar)
    {
        var size = new Vector2(3.6f, 1) * word.Transform.LocalScale.X;
        int number = m_Signs.FindIndex(sign => sign.Target == bar && sign.Number is { IsSmall: false });
        float foot = number < 0 ? TopOf(bar) : m_Signs[number].Top;
        ShowSign(new(word, bar, size, new(0, foot + size.Y / 2)), number + 1);
    }

    /// <summary>Where nothing was hurt: one at a time.</summary>
    public void ShowMiss(Vector3 at)
    {
        if (!m_MissWord.MayShow() || BattleEffect.Show(Assets.Root + "Weapons/Base/MissTxt.prefab", EffectLayer0).Scatter(at) is not { } word) return;
        var way = word.Transform.Position - at;
        ShowSign(new(word, at, new Vector2(3, 1.2f) * word.Transform.LocalScale.X, new(way.X, way.Y)) { IsMinor = true }, m_Signs.Count);
        word.PlayOnce("TxtAni");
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
