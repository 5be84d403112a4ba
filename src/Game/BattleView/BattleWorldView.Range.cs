// The shooting range is won when the last hat is back.
public sealed partial class BattleWorldView
{
    public const string AllHatsPath = PagesPath + "AllHats.prefab";

    /// <summary>Until then one looks at the hat itself.</summary>
    const float LastHatSeen = 0.45f;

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
