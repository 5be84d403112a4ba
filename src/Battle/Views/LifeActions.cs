namespace Kx.Battle;

public class BattleViewActionBattleStart : BattleViewAction
{
    public int randomSeed;
    public override BattleViewActionType type => BattleViewActionType.BattleStart;
}

public class BattleViewActionPlayerSpawn : BattleViewAction
{
    public BattleElement element = null!;
    public bool needFade;
    public override BattleViewActionType type => BattleViewActionType.PlayerSpawn;
}

public class BattleViewActionPlayerPreSpawn : BattleViewAction
{
    public BattleElement element = null!;
    public bool needProtal = true;
    public override BattleViewActionType type => BattleViewActionType.PlayerPreSpawn;
}

public class BattleViewActionElemMove : BattleViewActionOfElement
{
    public override BattleViewActionType type => BattleViewActionType.ElemMove;
}

public class BattleViewActionElemStay : BattleViewActionOfElement
{
    public override BattleViewActionType type => BattleViewActionType.ElemStay;
}

public class BattleViewActionElemDead : BattleViewActionOfElement
{
    public int killerElemInsId;
    public bool isSuicide;
    public BattleDamageSrcType damageSrcType;

    /// <summary>Whether this death decided the fight.</summary>
    public bool lastEnemy;
    public override BattleViewActionType type => BattleViewActionType.ElemDead;
}

public class BattleViewActionPlayerImmediateDie : BattleViewActionOfElement
{
    public override BattleViewActionType type => BattleViewActionType.PlayerImmediateDie;
}

public class BattleViewActionPlayerImmediateDisapper : BattleViewActionOfElement
{
    public override BattleViewActionType type => BattleViewActionType.PlayerImmediateDisapper;
}

public class BattleViewActionDroneLifeEvent : BattleViewActionOfElement
{
    public int carryIndex;
    public int elemSide;
    public ElemLifeStep lifeStep;
    public int droneSid;
    public override BattleViewActionType type => BattleViewActionType.DroneLifeEvent;
}

public class BattleViewActionOpenTower : BattleViewActionOfElement
{
    public override BattleViewActionType type => BattleViewActionType.PvEOpenTower;
}

public class BattleViewActionCloseTower : BattleViewActionOfElement
{
    public override BattleViewActionType type => BattleViewActionType.PvECloseTower;
}
