/// <summary>What an animator calls the states; a crosshair's clips and triggers go by the same names.</summary>
static class AimStateName
{
    public const string Default = "Default", ShotCut = "ShotCut", Hit = "Hit", Miss = "Miss", CD = "CD";
    public const string Prepare = "Prepare", Prepare1 = "Prepare1", Prepare2 = "Prepare2";
    public const string Disprepare = "Disprepare", Disprepare1 = "Disprepare1", Disprepare2 = "Disprepare2", Disprepare3 = "Disprepare3";
    public const string MirrorDefault = "MirrorDefault", OpenMirror = "OpenMirror", MirrorOpenned = "MirrorOpenned", CloseMirror = "CloseMirror";
}

/// <summary>What follows when the mark of a hit or a miss has faded.</summary>
public enum ShotState { kNone, kToCd, kToDisprepare }
