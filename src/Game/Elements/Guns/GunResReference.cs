/// <summary>The templates that show one gun in the player's own hands. Assets: Weapons/ID/RefSelf.asset.</summary>
public sealed class GunResReferenceSelf : EngineObject
{
    public Template GunPrefab = null!;

    /// <summary>Each shot plays one of its animator states Show1 to Show3.</summary>
    public Template FireFlamePrefab = null!;
    public Template BulletShellPrefab = null!;
    public Template BulletTrailPrefab = null!;
    public Template BulletTrailLastShotPrefab = null!;
    public Template BulletHoleSmokePrefab = null!;
    public Template AimCenterPrefab = null!;

    /// <summary>Null for guns without a sight.</summary>
    public Template? ScopePrefab;
    public Template TxtPrefab = null!;
    public Template EnemyOnHitPrefab = null!;
    public Template EnemyOnHitNumberPrefab = null!;
    public Template EnemyPlayerOnHitHeadPrefab = null!;
    public Template EnemyPlayerOnHitBodyPrefab = null!;
}

/// <summary>The templates that show one gun in the opponent's hands. Assets: Weapons/ID/RefEnemy.asset.</summary>
public sealed class GunResReferenceEnemy : EngineObject
{
    public Template FireFlamePrefab = null!;
    public Template BulletTrailPrefabMiss = null!;
    public Template BulletTrailPrefabHit = null!;
}
