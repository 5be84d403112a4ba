// The shooting range is won when the last hat is back.
public sealed partial class BattleWorldView
{
    public const string AllHatsPath = PagesPath + "AllHats.prefab";

    /// <summary>Until then one looks at the hat itself.</summary>
    const float LastHatSeen = 0.45f;

    bool IsRange => FightWorld.BattleType == BattleType.kPvE;

    /// <summary>What one looks for there, and no number of another target may lie on: ducks with their hats, the droid's face and his bar.</summary>
    IEnumerable<(Vector2 Low, Vector2 High)> AimedAtRange()
    {
        List<(Vector2, Vector2)> all = [];
        TargetLayer.ForeachTargetView(view =>
        {
            if (view is BattleDogfaceView) all.Add((view.Figure.Low, view.Figure.High with { Y = view.HpBarPoint.Position.Y }));
            else if (view is BattlePlayerView droid) all.Add(droid.Face);
        });
        HudCanvas.ForeachTargetHpBar((_, bar) => { if (bar.Object.ActiveSelf) all.Add(bar.Box); });
        return all;
    }

    /// <summary>The bang of the confetti scares the other ducks away.</summary>
    void CheerForHats()
    {
        GameOverClear();
        foreach (var effect in App.GameUIManager.BgFXLayer.Children.ToArray()) effect.Object.Recycle();   // some cover the whole street
        BattleEffect.Show(AllHatsPath, App.GameUIManager.FrontFxLayer).PlayOnce("Show");
        TargetLayer.ForeachTargetView(view =>
        {
            if (view is not BattleDogfaceView duck || !duck.FlyAway()) return;
            ShadowLayer.RemoveShadow(duck.elemInsId);
            HudCanvas.RemoveTargetHpBar(duck.elemInsId);
        });
    }
}
