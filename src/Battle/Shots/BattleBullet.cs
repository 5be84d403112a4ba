using System.Numerics;

namespace Kx.Battle;

/// <summary>One shot. It has no time of flight; what it hit is known later in its frame, or when the shooter's machine tells.</summary>
public class BattleBullet
{
    public enum State
    {
        None = 0,
        Emitted = 1,

        /// <summary>The shooter's machine has looked for hits.</summary>
        Collisioned = 2,

        /// <summary>The hits are known and wait to be applied.</summary>
        Damaged = 3,
        Ended = 4,
    }

    public int insId, srcElemInsId, srcElemSide;
    public int emitFrame, endFrame;
    public Vector2 emitAt;
    public List<BattleProjectile> projectiles = [];
    public List<BattleBulletHitted>? hittedInfos;
    public int penetrateLevel;
    public int bulletLeft, bulletMax, projectileCount;
    public bool lastShoot;
    public State state;

    internal int CompareTo(BattleBullet other) => insId != other.insId ? insId.CompareTo(other.insId) : srcElemInsId.CompareTo(other.srcElemInsId);
}

public class BattleProjectile
{
    /// <summary>World units; the shooter's own machine helps the aim by so much.</summary>
    public float aimRadius;
    public Vector2 emitAt;
    public int hitElemInsId;
    public BattlePlayerHitPart hitPart;
    public int penetrateLevel;
}
