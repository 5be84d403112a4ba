/// <summary>A prop, drone or buff that fights know.</summary>
[Table("fightprop")]
public class TblPropertyData
{
    public string name = "", serverId = "";
    public int index = -1, equipIndex = -1;

    /// <summary>The first level; of drones in their own table.</summary>
    public string lvStartId = "";
    public BattlePropType type;
    public BattlePropSubType subType;
    public BattleDamageType damageType;
    public List<BattleTargetType> targetList = null!;
    public bool pvpUse = true, pveUse = true;
    public List<float> effectList = null!;

    /// <summary>The slot that an index of 1000, 2000, … stands for.</summary>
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

    /// <summary>Names the icon.</summary>
    public string resId = null!;

    /// <summary>Of swarms, bombs and potions the first entry is the id of their own record.</summary>
    public List<float> effectList = null!;
    public List<float> aiEffectList = null!, showAttrValues = null!;
    public string attrDesc = null!;
    public int aiBehaviourId = -1;
    public int count = 1;

    /// <summary>A copy of one's own.</summary>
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
    /// <summary>Its duration is the potion's.</summary>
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

    /// <summary>Percent; the other hits go to the body.</summary>
    public int headHitChance;
    public int headDefense, bodyDefense;
    public MoveCoordinateType coordType;

    /// <summary>2: at its owner's place plus the offset.</summary>
    public int spawnPosType;
    public List<float> spawnOffset = null!;
    public int followDelay;

    /// <summary>Of the sine path that it flies.</summary>
    public int ax, bx, ay, by, cx, cy;
    public float timeFactor = 1;
    public int buffId = -1;
    public OrderedDictionary<int, int> sellGain = null!;
    public int specialLvlUp;
    public OrderedDictionary<int, int> levelupCost = null!;

    /// <summary>A copy of one's own.</summary>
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

    /// <summary>Buffs of one number exclude each other; -1 none.</summary>
    public int mutexType = -1;
    public int prefabId = -1;
    public int duration, interval;
    public List<float> effectList = null!, aiEffectList = null!;
}
