namespace Kx.Battle;

public enum BattleViewActionType
{
    None = 0, BattleStart = 1, PlayerReady = 2, PlayerSpawn = 3, ElemMove = 4, ElemStay = 5, ElemShoot = 6, ElemReload = 7, ElemOnHitBullet = 8,
    ElemDoHit = 9, ElemOnHit = 10, ElemOnHeal = 11, ElemDead = 12, PlayerImmediateDie = 13, PlayerImmediateDisapper = 14, Collect = 15,
    SlowMotion = 16,
    NormalMotion = 17, LevelInit = 18, Result = 19, ElemUseProp = 20, PropCDStart = 21, PropCDEnd = 22, PropWarning = 23, ElemBuffEvent = 24,
    DroneLifeEvent = 25, Error = 26, PlayerPreSpawn = 27, PvEOpenTower = 28, PvECloseTower = 29, BrawlChooseGun = 30, BrawlChooseProp = 31,
    BrawlShowPropBtn = 32, BrawlChooseBuff = 33, BrawlChangeGun = 34, BrawlAddWinHp = 35, BrawlShowBuffList = 36, BrawlSubTransparentWP = 37,
    BrawlHideWP = 38, PropArrive = 39,
}

/// <summary>
/// Something that the player should see or hear. The rules keep these records until the view takes them out, and never call the view. The fight's log
/// uses the names of their fields.
/// </summary>
public class BattleViewAction
{
    public int frameId;

    public virtual BattleViewActionType type => BattleViewActionType.None;
}

/// <summary>Something that happened to one element.</summary>
public abstract class BattleViewActionOfElement : BattleViewAction
{
    public int elemInsId;
}
