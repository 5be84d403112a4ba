public enum GearType { DRONE = 0, SKILL = 1 }

/// <summary>One copy of a drone, or a skill, as the gear page lists it.</summary>
public class GearInfo
{
    public GearType gearType;
    public IServerGearInfo data = null!;
    public bool inUse;

    /// <summary>The first set that holds it; -1 none.</summary>
    public int inSet = -1;

    /// <summary>A drone that the last answer gave.</summary>
    public bool isNew;
}

public class GearAttr
{
    public string name = "";
    public float value;

    /// <summary>Whose it is; 0 is a drone's.</summary>
    public int skill;
}

public class GearLevelUpRequire
{
    /// <summary>A resource, or the gear itself when copies of it are used up.</summary>
    public int resId;
    public int resCount;

    /// <summary>What can be spared.</summary>
    public int resRetainCount;

    /// <summary>Of the copies; -1 for a resource.</summary>
    public int level = -1;
}

public class GearLevelUpRequiresAttr
{
    public List<GearLevelUpRequire> requires = [];

    public void AddRequre(GearLevelUpRequire require) => requires.Add(require);

    public void Clear() => requires.Clear();

    public bool RequireEnough() => requires.TrueForAll(r => r.resRetainCount >= r.resCount);

    public bool Enough => RequireEnough();
}
