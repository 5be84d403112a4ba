namespace Kx.Battle;

// Moved by the player's own drawn frames, so it differs from machine to machine. No rule may read it.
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

    /// <summary>How far the gun is raised, and how far the pause after a shot has run: 0 to 100.</summary>
    public float prepareProgress, shootCooldownDtProgress;
    public long lastShotTime;
    public EFireStep fireStep;
    public int prepareStepStartFrame;
    public long prepareStepStartTime;
    public EPrepareStep prepareStep;

    public float prepareStartProgressStep => BattleWorldConfig.ShootPrepareMax / finalShootPrepareStartDt;
    public float prepareEndProgressStep => BattleWorldConfig.ShootPrepareMax / finalShootPrepareEndDt;
    public float shootCooldownDtStep => BattleWorldConfig.ShootPrepareMax / finalShootCooldownDt;

    /// <summary>Milliseconds of the pause after a shot.</summary>
    public float PauseLeft => fireStep == EFireStep.Backward ? finalShootCooldownDt * (1 - shootCooldownDtProgress / BattleWorldConfig.ShootPrepareMax) : 0;
}
