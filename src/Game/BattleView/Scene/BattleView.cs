/// <summary>The layers of the fight's world, named for the view.</summary>
public sealed class BattleView : Component
{
    public SceneObject BackgroundLayer = null!;
    public BattleTargetLayer TargetLayer = null!;

    /// <summary>Before the targets: trails, hits and blood; then texts and numbers.</summary>
    public SceneObject EffectLayer0 = null!, EffectLayer1 = null!;
    public SceneObject FirstPersonLayer = null!;
    public BattleHudCanvas HudCanvas = null!;
    public SceneObject WeaponWrap = null!;
    public FollowPosition GunFirePointFollwer = null!, GunShellPointFollwer = null!;
    public BattleShadowLayer ShadowLayer = null!;
}
