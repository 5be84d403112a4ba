using System.Numerics;

namespace Kx.Battle;

/// <summary>One shot. It arrives at once. Its hits are found later in the same frame, or reported by the shooter's device.</summary>
public class BattleBullet
{
    public enum State
    {
        None = 0,
        Emitted = 1,

        /// <summary>The shooter's device has looked for hits.</summary>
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
    /// <summary>In world units: a person's shot that misses by no more than this counts as a hit.</summary>
    public float aimRadius;
    public Vector2 emitAt;
    public int hitElemInsId;
    public BattlePlayerHitPart hitPart;
    public int penetrateLevel;
}
