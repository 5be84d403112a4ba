/// <summary>The states of a crosshair's animator. Its clips have the same names.</summary>
public enum AimState
{
    [EnumStringValue("None")] kNone,
    [EnumStringValue("Default")] kDefault,
    [EnumStringValue("ShotCut")] kShotCut,
    [EnumStringValue("SightOn")] kSightOn,
    [EnumStringValue("SightOff")] kSightOff,
    [EnumStringValue("Prepare")] kPrepare,
    [EnumStringValue("Prepare1")] kPrepare1,
    [EnumStringValue("Prepare2")] kPrepare2,
    [EnumStringValue("Disprepare")] kDisprepare,
    [EnumStringValue("Disprepare1")] kDisprepare1,
    [EnumStringValue("Disprepare2")] kDisprepare2,
    [EnumStringValue("Disprepare3")] kDisprepare3,
    [EnumStringValue("Hit")] kHit,
    [EnumStringValue("Miss")] kMiss,
    [EnumStringValue("CD")] kCD,
}

/// <summary>The states of a rifle's sight, which has an animator layer of its own.</summary>
public enum MirrorState
{
    [EnumStringValue("MirrorDefault")] kMirrorDefault,
    [EnumStringValue("OpenMirror")] kOpenMirror,
    [EnumStringValue("MirrorOpenned")] kMirrorOpenned,
    [EnumStringValue("CloseMirror")] kCloseMirror,
}

/// <summary>What follows when the mark of a hit or a miss has faded. Each value's text is the name of the animator's trigger for it.</summary>
public enum ShotState
{
    [EnumStringValue("none")] kNone,
    [EnumStringValue("shot_Cd")] kToCd,
    [EnumStringValue("shot_Disprepare")] kToDisprepare,
}

static class StateNames
{
    public static string Text(this Enum state) => PropertyUtil.GetEnumStringValue(state)!;

    /// <summary>Returns the member with the state's name, or the enum's first member when none has it.</summary>
    public static T Find<T>(StateInfo state) where T : struct, Enum => Array.Find(Enum.GetValues<T>(), member => state.IsName(member.Text()));
}
