namespace Kx.Battle;

/// <summary>Values that are the same in every fight.</summary>
public static class BattleWorldConfig
{
    /// <summary>Centimetres in a world unit.</summary>
    public const int PixelsPerUnit = 100;
    public const float ShootPrepareMax = 100;
    public const int BgCount = 4;
    public const string BasicSid = "1302001";

    /// <summary>The depth at which the field begins, and its length from there to the opponent's end.</summary>
    public const float BattleFieldSelfZ = 100, BattleFieldZLength = 964;

    /// <summary>Milliseconds before a machine player or a drone may choose another target.</summary>
    public const int AiAlterTargetCd = 2000;
    public const int CarryPropCntMax = 3, CarryDroneCntMax = 4;

    /// <summary>Player level from which results can show the fight's graph.</summary>
    public const int EnableGraphUserLevel = 5;
    public const float SpeedFactorMax = 5;

    /// <summary>For tools outside this repository, as is BulletCollisionDistance. No fight reads these values.</summary>
    public const int FloatAccuracy = 1000, EnablePhaseChargePvpCnt = 3;
    public static readonly int[] BulletCollisionDistance = [100, 200, 250];

    /// <summary>How much each type of scope magnifies, in percent.</summary>
    public static readonly int[] SightRatio = [100, 120, 200, 300, 400];
}
