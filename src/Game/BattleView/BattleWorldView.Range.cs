// This part belongs to the shooting range, which is won when the last hat is back.
public sealed partial class BattleWorldView
{
    public const string AllHatsPath = PagesPath + "AllHats.prefab";

    public const string HatPath = PagesPath + "HatBack.prefab";

    /// <summary>Seconds in which the player looks at the last hat before it is celebrated.</summary>
    const float LastHatSeen = 0.45f;
    const float SmallHat = 0.5f;

    bool IsRange => FightWorld.BattleType == BattleType.kPvE;

    /// <summary>
    /// What the player looks for at the shooting range, so that no number of another target covers it: ducks with their hats, the face of their
    /// guard, and health bars.
    /// </summary>
    IEnumerable<StreetBox> AimedAtRange()
    {
        List<StreetBox> all = [];
        TargetLayer.ForeachTargetView(view =>
        {
            if (view is BattleDogfaceView) all.Add(new(view.Figure.Low, view.Figure.High with { Y = view.HpBarPoint.Position.Y }));
            else if (view is BattlePlayerView droid) all.Add(droid.Face);
        });
        HudCanvas.ForeachTargetHpBar((_, bar) => { if (bar.Object.ActiveSelf) all.Add(bar.Box); });
        return all;
    }

    /// <summary>Lets the duck's hats leap up from its head and fly to where they are counted.</summary>
    public void BringBackHats(BattleDogfaceView duck)
    {
        const float apart = 0.12f, leap = 0.28f, high = 0.9f, large = 1.25f;
        App.AudioPlayer.PlaySound("duel_hat.ogg");
        var head = UICamera.ScreenToWorld(FirstPersonCamera.WorldToScreen(duck.HpBarPoint.Position));
        for (int i = 0; i < duck.Hats; i++)
        {
            if (BattleEffect.Show(HatPath, App.GameUIManager.FrontFxLayer, head) is not { } hat) return;
            hat.Transform.LocalScale = new(SmallHat);
            new Sequence()
                .AppendInterval(apart * i)
                .Append(hat.Transform.MoveTo(hat.Transform.Position + new Vector3(0, high, 0), leap).SetEase(Ease.OutQuad))
                .Join(hat.Transform.ScaleTo(large, leap).SetEase(Ease.OutBack))
                .AppendCallback(() => FlyToTheOthers(hat));
        }
    }

    void FlyToTheOthers(SceneObject hat)
    {
        const float flight = 0.38f, swollen = 1.7f, settles = 0.3f;
        var counted = MainUi.OrNull()?.HatCounter;
        if (counted == null) hat.Recycle();
        else new Sequence()
            .Append(hat.Transform.MoveTo(counted.Transform.Position, flight).SetEase(Ease.InQuad))
            .Join(hat.Transform.ScaleTo(SmallHat, flight).SetEase(Ease.InQuad))
            .AppendCallback(() =>
            {
                hat.Recycle();
                if (!counted.Alive()) return;
                counted.Transform.LocalScale = new(swollen);
                counted.Transform.ScaleTo(1, settles).SetEase(Ease.OutBack);
            });
    }

    /// <summary>
    /// Celebrates the last hat. The bang of the confetti scares the other ducks away, and destroys flying elements, because they would hang in the
    /// air after the fight.
    /// </summary>
    void CheerForHats()
    {
        ClearSight();
        foreach (var effect in HudCanvas.m_Fallen.Children.ToArray()) effect.Object.Recycle();
        BattleEffect.Show(AllHatsPath, App.GameUIManager.FrontFxLayer).PlayOnce("Show");
        TargetLayer.ForeachTargetView(view =>
        {
            if (view is BattleEffectBallView or BattleOpterisView) view.PlayDead(null, this, null);
            else if (view is not BattleDogfaceView duck || !duck.FlyAway()) return;
            ShadowLayer.RemoveShadow(view.elemInsId);
            HudCanvas.RemoveTargetHpBar(view.elemInsId);
        });
    }
}
