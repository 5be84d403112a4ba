// Words about a hit: that it was the head, or nothing. They leave numbers, crosshair and face readable.
public sealed partial class BattleWorldView
{
    readonly OneAtATime m_MissWord = new(0.8f);

    public bool ShowsHeadshot => m_Signs.Exists(static sign => sign.HasWord);

    /// <summary>There is something to read at the opponent: what only adds to the noise waits.</summary>
    public bool HasNews => ShowsHeadshot || m_Tips != null;

    /// <summary>Each number that tells of one is called so once. Beside another's the word would tell a lie.</summary>
    public void ShowHeadshotWord(Transform bar)
    {
        if (m_SlowMotionHandler.IsFlying || ShowsHeadshot || NumberAt(bar)?.Number is not { IsHeadShot: true, IsNamed: false } number) return;
        if (BattleEffect.Show(Assets.Root + "Weapons/Base/CritTxt.prefab", EffectLayer1).Scatter(bar.Position) is not { } word) return;
        number.IsNamed = true;
        PlaceHeadshotWord(word, bar);
        word.PlayOnce("CritTxtAni");
    }

    /// <summary>Over the number that was just shown, if there is room.</summary>
    public void PlaceHeadshotWord(SceneObject word, Transform bar)
    {
        NumberAt(bar)?.SetWord(word, new Vector2(3.6f, 1) * word.Transform.LocalScale.X);
        PlaceSigns();
    }

    HitSign? NumberAt(Transform bar) => m_Signs.Find(sign => sign.Target == bar && sign.Number is { IsSmall: false });

    /// <summary>At the target that wasn't hurt, where it was aimed at, and with it: one at a time, and none while it is out of the picture.</summary>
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
    /// For a word about a target that was just hit: clear of the crosshair and the number, over them or, too near to the clock, beside them.
    /// </summary>
    public Vector3 PlaceOfWord(Vector3 bar)
    {
        const float over = 1.9f, beside = 2.1f, down = 0.7f, halfWidth = 1.1f, room = 0.9f;
        bool isHigh = bar.Y + over + room > ClockEdge;
        float x = isHigh ? bar.X + (bar.X > FirstPersonCamera.Transform.Position.X ? -beside : beside) : bar.X;
        return new(MathF.Max(Seen.Low.X + halfWidth, MathF.Min(Seen.High.X - halfWidth, x)), isHigh ? MathF.Min(bar.Y - down, ClockEdge - room) : bar.Y + over, bar.Z);
    }
}
