using System.Numerics;

namespace Kx.Battle;

public class BattleViewActionElemUseProp : BattleViewActionOfElement
{
    public int elemSide;
    public BattlePropId propId;
    public int propLevelId;
    public BattlePropSubType propSubType;
    public int value;
    public List<int> targetInsIds = [];
    public int centerInsId;
    public int useIndex;
    public Vector3 aimCenter;
    public override BattleViewActionType type => BattleViewActionType.ElemUseProp;
}

public class BattleViewActionPropArrive : BattleViewActionOfElement
{
    public int elemSide;
    public BattlePropId propId;
    public int propLevelId;
    public int delayDt, lastDt;
    public int value;
    public List<int> targetInsIds = [];
    public int centerInsId;
    public Vector3 targetPos;
    public int useIndex;

    /// <summary>The damage to all targets together.</summary>
    public int damageTotal;
    public override BattleViewActionType type => BattleViewActionType.PropArrive;
}

public class BattleViewActionPropCDStart : BattleViewActionOfElement
{
    public BattlePropId propType;

    /// <summary>The prop's cooldown in milliseconds.</summary>
    public int CountDownDt;
    public int useIndex;
    public override BattleViewActionType type => BattleViewActionType.PropCDStart;
}

public class BattleViewActionPropSufferWarning : BattleViewActionOfElement
{
    public BattlePropId propConfigId;

    /// <summary>Milliseconds until the prop strikes.</summary>
    public int warningDt;
    public override BattleViewActionType type => BattleViewActionType.PropWarning;
}

public class BattleViewActionElemBuffEvent : BattleViewActionOfElement
{
    public int elemSide;
    public int buffId, buffInsId;
    public BattleBuffId buffLogicId;
    public BuffEventType buffEvent;
    public string? eventData;
    public override BattleViewActionType type => BattleViewActionType.ElemBuffEvent;
}
