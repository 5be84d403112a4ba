/// <summary>What one gun looks like in the player's own hands. Assets: Weapons/ID/RefSelf.asset.</summary>
public sealed class GunResReferenceSelf : EngineObject
{
    public Template GunPrefab = null!;

    /// <summary>Has the states Show1 to Show3, one of which a shot picks.</summary>
    public Template FireFlamePrefab = null!;
    public Template BulletShellPrefab = null!;
    public Template BulletTrailPrefab = null!;
    public Template BulletTrailLastShotPrefab = null!;
    public Template BulletHoleSmokePrefab = null!;
    public Template AimCenterPrefab = null!;

    /// <summary>Only guns with a sight have one.</summary>
    public Template? ScopePrefab;
    public Template TxtPrefab = null!;
    public Template EnemyOnHitPrefab = null!;
    public Template EnemyOnHitNumberPrefab = null!;
    public Template EnemyPlayerOnHitHeadPrefab = null!;
    public Template EnemyPlayerOnHitBodyPrefab = null!;
}

/// <summary>The same gun in the opponent's hands. Assets: Weapons/ID/RefEnemy.asset.</summary>
public sealed class GunResReferenceEnemy : EngineObject
{
    public Template FireFlamePrefab = null!;
    public Template BulletTrailPrefabMiss = null!;
    public Template BulletTrailPrefabHit = null!;
}
