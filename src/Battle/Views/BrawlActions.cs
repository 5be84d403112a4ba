using System.Numerics;

namespace Kx.Battle;

// These records tell what happens between the rounds of a brawl. The rules don't make them. The game hands them directly to the view.

public class BattleViewActionBrawlChooseGun : BattleViewAction
{
    public BattleWeapon weaponData = null!;
    public override BattleViewActionType type => BattleViewActionType.BrawlChooseGun;
}

public class BattleViewActionBrawlChooseProp : BattleViewAction
{
    public List<string> props = [];
    public List<Vector3> propPoss = [];
    public override BattleViewActionType type => BattleViewActionType.BrawlChooseProp;
}

public class BattleViewActionBrawlShowPropBtn : BattleViewAction
{
    public int round;
    public override BattleViewActionType type => BattleViewActionType.BrawlShowPropBtn;
}

public class BattleViewActionBrawlChooseBuff : BattleViewAction
{
    public string iconSid = "", effect = "";
    public Vector3 pos;

    /// <summary>Whether the buff is for the player and not for the gun.</summary>
    public bool isForBody;

    /// <summary>By how much the buff raises the maximum of health.</summary>
    public int addHp;
    public override BattleViewActionType type => BattleViewActionType.BrawlChooseBuff;
}

public class BattleViewActionBrawlChangeGun : BattleViewAction
{
    public BattleWeapon weaponData = null!;
    public override BattleViewActionType type => BattleViewActionType.BrawlChangeGun;
}

public class BattleViewActionBrawlBrawlAddWinHp : BattleViewAction
{
    public float effect;
    public int addHp;
    public int unlockPropCnt;

    /// <summary>Seconds until the new prop is unlocked. Before that, the player reads which one it is.</summary>
    public float unlockAfter;
    public override BattleViewActionType type => BattleViewActionType.BrawlAddWinHp;
}

public class BattleViewActionBrawlShowBuffList : BattleViewAction
{
    public BattleWeapon weaponData = null!;
    public override BattleViewActionType type => BattleViewActionType.BrawlShowBuffList;
}

public class BattleViewActionBrawlSubTransparentWP : BattleViewAction
{
    public override BattleViewActionType type => BattleViewActionType.BrawlSubTransparentWP;
}

public class BattleViewActionBrawlHideWP : BattleViewAction
{
    public override BattleViewActionType type => BattleViewActionType.BrawlHideWP;
}
