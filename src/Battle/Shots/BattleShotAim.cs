using System.Numerics;

namespace Kx.Battle;

/// <summary>
/// A gun's scope, and how the aiming finger moves the crosshair. The values change with the local player's drawn frames, so rules may set them, but
/// not read them.
/// </summary>
public class BattleShotAim
{
    /// <summary>-1 while the player is dizzy, because then aiming goes the other way.</summary>
    public float directFactor = 1;
    public Vector2 center;
    public bool enableSight;
    public SightRatio sightRatioType;

    /// <summary>The scope's magnification in percent.</summary>
    public int sightRatio = 100;
    public float sightRatioCur = 100, sightRatioSaved = 100;
    public int sightSwitchStartFrame;
    public long sightSwitchStartTime;
    public int sightOnCostFrame, finalSightOnCostFrame, sightOffCostFrame, finalSightOffCostFrame;
    public int sightOnDt, finalSightOnDt, sightOffDt, finalSightOffDt;
    public SightSwitchStatus sightSwitchStatus;

    /// <summary>Percent.</summary>
    public int sightOnSensitivity = 100, sightOffSensitivity = 100;
    public bool isAiming;

    float m_AttackSpeed = 1;

    public bool isSightOn => sightSwitchStatus == SightSwitchStatus.On;
    public float sightOningRatio => (sightRatio - sightRatioCur) / (sightRatio - 100);

    public void ModifySpeed(float delta)
    {
        m_AttackSpeed += delta;
        float speed = Math.Min(BattleWorldConfig.SpeedFactorMax, m_AttackSpeed);
        finalSightOnDt = BattleShot.Faster(sightOnDt, speed);
        finalSightOffDt = BattleShot.Faster(sightOffDt, speed);
        finalSightOnCostFrame = BattleShot.Faster(sightOnCostFrame, speed);
        finalSightOffCostFrame = BattleShot.Faster(sightOffCostFrame, speed);
    }
}

public enum SightSwitchStatus
{
    Off = 0,
    Oning = 1,
    On = 2,
    Offing = 3,
}
