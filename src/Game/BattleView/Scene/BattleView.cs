/// <summary>The layers of the fight's world, by name.</summary>
public sealed class BattleView : Component
{
    public SceneObject BackgroundLayer = null!;
    public BattleTargetLayer TargetLayer = null!;

    /// <summary>Both are in front of the targets. Trails, hits and blood are on the first, numbers on the second, words on both.</summary>
    public SceneObject EffectLayer0 = null!, EffectLayer1 = null!;
    public SceneObject FirstPersonLayer = null!;
    public BattleHudCanvas HudCanvas = null!;
    public SceneObject WeaponWrap = null!;
    public FollowPosition GunFirePointFollwer = null!, GunShellPointFollwer = null!;
    public BattleShadowLayer ShadowLayer = null!;
}
