/// <summary>The layers of the fight's world, by name.</summary>
public sealed class BattleView : Component
{
    public SceneObject BackgroundLayer = null!;
    public BattleTargetLayer TargetLayer = null!;

    /// <summary>Both are in front of the targets. The first has trails, hits and blood, the second texts and numbers.</summary>
    public SceneObject EffectLayer0 = null!, EffectLayer1 = null!;
    public SceneObject FirstPersonLayer = null!;
    public BattleHudCanvas HudCanvas = null!;
    public SceneObject WeaponWrap = null!;
    public FollowPosition GunFirePointFollwer = null!, GunShellPointFollwer = null!;
    public BattleShadowLayer ShadowLayer = null!;
}
