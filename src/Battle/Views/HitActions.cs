using System.Numerics;

namespace Kx.Battle;

public class BattleViewActionElemReload : BattleViewActionOfElement
{
    public int bulletLeft, bulletMax;
    public BattleShotReload.EStep step;
    public bool isAutoReload;
    public override BattleViewActionType type => BattleViewActionType.ElemReload;
}

/// <summary>All hits of one bullet.</summary>
public class BattleViewActionElemOnHitBullet : BattleViewAction
{
    public int srcElemInsId, srcElemSide;

    /// <summary>The computed damage, and the health that was really lost.</summary>
    public int damage, realDamage;
    public Vector2 worldPos;
    public int hitProjectileCount;
    public List<BattleProjectileHitInfo> projectiles = [];
    public Dictionary<int, BattleElementOnHitInfo> elemOnHitInfos = [];
    public Vector2 aimCenter;
    public int bulletLeft, bulletMax, projectileCount;

    /// <summary>Whether this bullet decided the fight. Set when its target dies.</summary>
    public bool lastShoot;
    public override BattleViewActionType type => BattleViewActionType.ElemOnHitBullet;
}

public class BattleProjectileHitInfo
{
    public int elemInsId;
    public int damage;
    public Vector2 worldPos;
    public BattlePlayerHitPart hitPart;
    public int projectileIndex;
}

/// <summary>What one bullet did to one element.</summary>
public class BattleElementOnHitInfo
{
    public int insId;
    public int hpCur, hpMax;
    public int damage, realDamage;
    public int dodgeFrame, dodgeXDir, dodgeDistance;
    public BattleOnHitReact onHitReact;
    public bool hasHeadHit;
}

/// <summary>A hit by a prop, a bomb or a buff.</summary>
public class BattleViewActionElemOnBombHit : BattleViewActionOfElement
{
    public int srcElemInsId, srcElemSide;
    public int elemSide;
    public int damage, realDamage;
    public BattleOnHitReact onHitReact;
    public int hpCur, hpMax;
    public int hitbackFrame, hitbackXDir, hitbackDistance;
    public string srcSumKey = "";
    public int srcSumInsId = -1;
    public BattleDamageSrcType srcType;
    public int propId;
    public BattlePropType propType;
    public BattlePropSubType propSubType;
    public Vector2 worldPos;
    public bool lastBlow;
    public override BattleViewActionType type => BattleViewActionType.ElemOnHit;
}

public class BattleViewActionElemOnHeal : BattleViewActionOfElement
{
    public int sumInsId;
    public int amount, realAmount;
    public int hpCur, hpMax;
    public override BattleViewActionType type => BattleViewActionType.ElemOnHeal;
}

public enum BattleViewActionErrorType { None = 0, ShootWithoutBullet = 1 }

public class BattleViewActionError : BattleViewAction
{
    public long playerUid;
    public BattleViewActionErrorType errorType;
    public override BattleViewActionType type => BattleViewActionType.Error;
}
