/// <summary>A skill, drone or other prop that is used in fights.</summary>
[Table("fightprop")]
public class TblPropertyData
{
    public string name = "", serverId = "";
    public int index = -1, equipIndex = -1;

    /// <summary>The id of level 1 in the table `fightpropLevel`, or for drones in `droneprop`.</summary>
    public string lvStartId = "";
    public BattlePropType type;
    public BattlePropSubType subType;
    public BattleDamageType damageType;
    public List<BattleTargetType> targetList = null!;
    public bool pvpUse = true, pveUse = true;
    public List<float> effectList = null!;

    /// <summary>Returns the slot for a prop's index: 0 for 1000, 1 for 2000, and so on.</summary>
    public static int GetPropIndex(int index) => index / 1000 - 1;
}

[Table("fightpropLevel")]
public class TblPropertyLevel
{
    public string serverId = null!;
    public string propId = null!;
    public int level, starLevel;
    public OrderedDictionary<int, int> levelupCost = null!;
    public int playerLevel;

    /// <summary>The id in the icon's file name.</summary>
    public string resId = null!;

    /// <summary>For barrages, bombs and potions the first entry is the id of their own record.</summary>
    public List<float> effectList = null!;
    public List<float> aiEffectList = null!, showAttrValues = null!;
    public string attrDesc = null!;
    public int aiBehaviourId = -1;
    public int count = 1;

    /// <summary>Returns a copy that the caller may change.</summary>
    public static TblPropertyLevel? FromPropConf(IConfigSource tables, TblPropertyData prop, int level) =>
        tables.GetClone<TblPropertyLevel>(LevelId.Of(prop.lvStartId, level));

    public static TblPropertyLevel? FromPropSid(IConfigSource tables, string propId, int level) =>
        tables.Get<TblPropertyData>(propId) is { } prop ? FromPropConf(tables, prop, level) : null;

    public static TblPropertyLevel? FromPropSid(IConfigSource tables, int propId, int level) =>
        FromPropSid(tables, propId.ToString(CultureInfo.InvariantCulture), level);
}

public abstract class PropEffect
{
    public string serverId = null!;
    public int specialLvlUp;
    public OrderedDictionary<int, int> levelupCost = null!;
    public int initCountDown, countDown;
}

[Table("barrageprop")]
public class TblBarrageProp : PropEffect
{
    public int duration;
    public int hp, hp2;
    public int damage;
    public int affectRange1, affectRange2;
    public List<int> formationIdList = null!;
}

[Table("bombprop")]
public class TblBombProp : PropEffect
{
    public int activeDelay;
    public int affectRange;
    public int damage;
    public int hitbackDistance, hitbackTimeMin, hitbackTimeMax;
    public int enemyBuffId = -1;
}

[Table("potionprop")]
public class TblPotionProp : PropEffect
{
    /// <summary>The buff that the potion gives. Reloading by hand uses only the duration of this buff.</summary>
    public int buffId = -1;
}

[Table("barrageformation")]
public class TblBarrageFormation
{
    public string serverId = null!;
    public MoveCoordinateType coord, motionCoord;
    public int amount;
    public List<float> original = null!, spawnOffset = null!, xOffsetRange = null!, yOffsetRange = null!, speed = null!, accele = null!;
    public int spawnGapTime;
}

/// <summary>One level of a drone.</summary>
[Table("droneprop")]
public class TblDroneProp
{
    public string serverId = null!;
    public int propId, level;
    public int activeDelay;
    public int hp, damage, attackInterval;

    /// <summary>The percentage of the drone's hits that are aimed at the head. The others hit any point of the figure.</summary>
    public int headHitChance;
    public int headDefense, bodyDefense;
    public MoveCoordinateType coordType;

    /// <summary>2 means that the drone appears beside its owner and follows him.</summary>
    public int spawnPosType;
    public List<float> spawnOffset = null!;
    public int followDelay;

    /// <summary>How the drone hovers: a is the width of its swing, b a fixed shift and c a steady drift.</summary>
    public int ax, bx, ay, by, cx, cy;
    public float timeFactor = 1;
    public int buffId = -1;
    public OrderedDictionary<int, int> sellGain = null!;
    public int specialLvlUp;
    public OrderedDictionary<int, int> levelupCost = null!;

    /// <summary>Returns a copy that the caller may change.</summary>
    public static TblDroneProp? LevelConfFromPropSid(IConfigSource tables, int propId, int level) =>
        tables.Get<TblPropertyData>(propId) is { } prop ? tables.GetClone<TblDroneProp>(LevelId.Of(prop.lvStartId, level)) : null;
}

[Table("fightbuff")]
public class TblFightBuff
{
    public string serverId = null!;

    /// <summary>The kind of buff.</summary>
    public int logicId = -1;
    public int level = 1;
    public BattlePropType type;
    public BattlePropSubType subType;

    /// <summary>A buff removes others with the same number from its holder. -1 removes none.</summary>
    public int mutexType = -1;
    public int prefabId = -1;
    public int duration, interval;
    public List<float> effectList = null!, aiEffectList = null!;
}
