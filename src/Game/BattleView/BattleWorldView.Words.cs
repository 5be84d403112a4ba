// This part shows the words "HEADSHOT!" and "MISS". They leave numbers, crosshair and face readable.
public sealed partial class BattleWorldView
{
    readonly OneAtATime m_MissWord = new(0.8f);

    public bool ShowsHeadshot => m_Signs.Exists(static sign => sign.HasWord);

    /// <summary>Whether there is something to read at the opponent. The player's shots then show no words of their own.</summary>
    public bool HasNews => ShowsHeadshot || m_Tips != null;

    /// <summary>Shows "HEADSHOT!" over the number at that health bar if it tells of a headshot, but only once for each number.</summary>
    public void ShowHeadshotWord(Transform bar)
    {
        if (m_SlowMotionHandler.IsFlying || ShowsHeadshot || NumberAt(bar)?.Number is not { IsHeadShot: true, IsNamed: false } number) return;
        if (BattleEffect.Show(Assets.Root + "Weapons/Base/CritTxt.prefab", EffectLayer1).Scatter(bar.Position) is not { } word) return;
        number.IsNamed = true;
        PlaceHeadshotWord(word, bar);
        word.PlayOnce("CritTxtAni");
    }

    /// <summary>Puts the word over the number at that health bar, if there is room.</summary>
    public void PlaceHeadshotWord(SceneObject word, Transform bar)
    {
        NumberAt(bar)?.SetWord(word, new Vector2(3.6f, 1) * word.Transform.LocalScale.X);
        PlaceSigns();
    }

    /// <summary>The newest large number. An older one may still be there, such as that of a bomb.</summary>
    HitSign? NumberAt(Transform bar) => m_Signs.FindLast(sign => sign.Target == bar && sign.Number is { IsSmall: false });

    /// <summary>
    /// Shows "MISS" at a target that wasn't hurt, where it was aimed at. The word moves with the target. There is only one at a time, and none while
    /// the target is off the screen.
    /// </summary>
    public void ShowMiss(BattleTargetView target, Vector2 aim)
    {
        var (low, high) = target.Figure;
        var at = new Vector3(Vector2.Clamp(aim, low, high), 0);
        if (!Shows(target.PlayerData) || !m_MissWord.MayShow()) return;
        if (BattleEffect.Show(Assets.Root + "Weapons/Base/MissTxt.prefab", EffectLayer0).Scatter(at) is not { } word) return;
        var way = word.Transform.Position - at;
        var size = new Vector2(3, 1.2f) * word.Transform.LocalScale.X;
        ShowSign(new(word, target.Transform, size, new(way.X, way.Y)) { Aim = at - target.Transform.Position, IsMinor = true }, m_Signs.Count);
        word.PlayOnce("TxtAni");
    }

    /// <summary>
    /// The place for a word about a thing at the shooting range: clear of the crosshair, and over the thing's damage number or, if the clock is too
    /// near, beside it.
    /// </summary>
    public Vector3 PlaceOfWord(Vector3 bar)
    {
        const float over = 1.9f, beside = 2.1f, down = 0.7f, halfWidth = 1.1f, room = 0.9f;
        bool isHigh = bar.Y + over + room > ClockEdge;
        float x = isHigh ? bar.X + (bar.X > FirstPersonCamera.Transform.Position.X ? -beside : beside) : bar.X;
        return new(MathF.Max(Seen.Low.X + halfWidth, MathF.Min(Seen.High.X - halfWidth, x)), isHigh ? MathF.Min(bar.Y - down, ClockEdge - room) : bar.Y + over, bar.Z);
    }
}
