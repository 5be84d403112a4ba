using System.Net;
using System.Numerics;

namespace Kx.Battle;

public enum BattleInputActionType
{
    None = 0, StartAim = 1, Aim = 2, StopAim = 3, Shoot = 4, RefillBullet = 5, BulletHit = 6, UseProp = 7, EndProp = 8, PropHit = 9, SyncProfile = 10,
    End = 1001,
}

/// <summary>Something that an element does, as an input of the fight.</summary>
public abstract class BattleInputAction
{
    public long userId;
    public int elemInsId;

    /// <summary>The frame in which the action takes effect. 0 is the current one.</summary>
    public int frameId;

    /// <summary>Whether a frame has applied the action. Until then, the action hasn't happened.</summary>
    internal bool isTaken;

    public abstract BattleInputActionType type { get; }
}

public class BattleInputActionStartAim : BattleInputAction
{
    public override BattleInputActionType type => BattleInputActionType.StartAim;
}

public class BattleInputActionAim : BattleInputAction
{
    public Vector2 delta;
    public override BattleInputActionType type => BattleInputActionType.Aim;
}

public class BattleInputActionStopAim : BattleInputAction
{
    public override BattleInputActionType type => BattleInputActionType.StopAim;
}

public class BattleInputActionShoot : BattleInputAction
{
    /// <summary>Where the shooter aims in the picture of the street, in world units.</summary>
    public Vector2 center;
    public override BattleInputActionType type => BattleInputActionType.Shoot;
}

public class BattleInputActionRefillBullet : BattleInputAction
{
    public int bulletCount;
    public override BattleInputActionType type => BattleInputActionType.RefillBullet;
}

public class BattleInputActionBulletHit : BattleInputAction
{
    public int bulletInsId;
    public List<BattleBulletHitted> hitInfos = [];
    public Vector2 center;
    public override BattleInputActionType type => BattleInputActionType.BulletHit;
}

/// <summary>One hit or miss of a projectile. A projectile can have several, because it can pass through a target and hit another one.</summary>
public struct BattleBulletHitted
{
    public Vector2 emitAt;
    public BattlePlayerHitPart hitPart;
    public int hitElemInsId;
    public int projectileIndex;
}

public class BattleInputActionUseProp : BattleInputAction
{
    public int propId;

    /// <summary>A carried prop's slot, or the key (from 1000) of a prop that every player has.</summary>
    public int propIndex;
    public int targetInsId = -1;
    public Vector3 aimCenter;
    public override BattleInputActionType type => BattleInputActionType.UseProp;
}

public class BattleInputActionEndProp : BattleInputAction
{
    public int propId, propIndex;
    public int targetInsId = -1;
    public override BattleInputActionType type => BattleInputActionType.EndProp;
}

public class BattleInputActionSyncProfile : BattleInputAction
{
    string m_NickName = "";

    public string nickName
    {
        get => m_NickName;
        set => m_NickName = WebUtility.UrlDecode(value);
    }

    public int clothSetId;
    public override BattleInputActionType type => BattleInputActionType.SyncProfile;
}

public class BattleInputActionBattleEnd : BattleInputAction
{
    public int winnerSide;
    public override BattleInputActionType type => BattleInputActionType.End;
}
