/// <summary>The states of a crosshair's animator; its clips go by the same names.</summary>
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

/// <summary>Those of the layer on which a rifle's sight opens.</summary>
public enum MirrorState
{
    [EnumStringValue("MirrorDefault")] kMirrorDefault,
    [EnumStringValue("OpenMirror")] kOpenMirror,
    [EnumStringValue("MirrorOpenned")] kMirrorOpenned,
    [EnumStringValue("CloseMirror")] kCloseMirror,
}

/// <summary>What follows when the mark of a hit or a miss has faded, and the trigger for it.</summary>
public enum ShotState
{
    [EnumStringValue("none")] kNone,
    [EnumStringValue("shot_Cd")] kToCd,
    [EnumStringValue("shot_Disprepare")] kToDisprepare,
}

static class StateNames
{
    public static string Text(this Enum state) => PropertyUtil.GetEnumStringValue(state)!;

    /// <summary>The first member, usually none, for a state that has none of its own.</summary>
    public static T Find<T>(StateInfo state) where T : struct, Enum => Array.Find(Enum.GetValues<T>(), member => state.IsName(member.Text()));
}
