public enum GearType { DRONE = 0, SKILL = 1 }

/// <summary>An entry in the gear page's list: a skill, or a single copy of a drone.</summary>
public class GearInfo
{
    public GearType gearType;
    public IServerGearInfo data = null!;
    public bool inUse;

    /// <summary>The index of the first set that holds the item; -1 if none does.</summary>
    public int inSet = -1;

    /// <summary>Whether the player got this drone since he last looked at his drones. False for one that a set holds.</summary>
    public bool isNew;
}

public class GearAttr
{
    public string name = "";
    public float value;

    /// <summary>The id of the skill that has this attribute; 0 if a drone has it.</summary>
    public int skill;
}

public class GearLevelUpRequire
{
    /// <summary>The id of a resource, or of the drone or skill itself if the upgrade uses up copies of it.</summary>
    public int resId;
    public int resCount;

    /// <summary>How many the player can spare. Of drones, those in a set don't count.</summary>
    public int resRetainCount;

    /// <summary>The level of the copies that the upgrade uses up; -1 for a resource.</summary>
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
