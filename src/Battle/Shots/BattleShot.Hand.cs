namespace Kx.Battle;

// These values change with the local player's drawn frames, so they differ between devices. No rule may read them.
public partial class BattleShot
{
    public enum EFireStep
    {
        None = 0,
        Forward = 1,
        Fire = 2,
        Backward = 3,
    }

    public enum EPrepareStep
    {
        None = 0,
        Start = 1,
        Prepared = 2,
        End = 3,
    }

    /// <summary>How far the gun is raised, and how much of the pause after a shot is over: 0 to 100.</summary>
    public float prepareProgress, shootCooldownDtProgress;
    public long lastShotTime;
    public EFireStep fireStep;
    public int prepareStepStartFrame;
    public long prepareStepStartTime;
    public EPrepareStep prepareStep;

    public float prepareStartProgressStep => BattleWorldConfig.ShootPrepareMax / finalShootPrepareStartDt;
    public float prepareEndProgressStep => BattleWorldConfig.ShootPrepareMax / finalShootPrepareEndDt;
    public float shootCooldownDtStep => BattleWorldConfig.ShootPrepareMax / finalShootCooldownDt;

    /// <summary>Milliseconds that are left of the pause after a shot.</summary>
    public float PauseLeft => fireStep == EFireStep.Backward ? finalShootCooldownDt * (1 - shootCooldownDtProgress / BattleWorldConfig.ShootPrepareMax) : 0;
}
