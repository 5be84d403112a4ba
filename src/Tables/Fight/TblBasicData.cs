/// <summary>Aim and input settings. Fights use the record "1302001".</summary>
[Table("basic")]
public class TblBasicData
{
    public string basicName = "";
    public string serverId = null!;
    public string name = null!;
    public BattleSettingAimInputType inputType = BattleSettingAimInputType.Joystick;
    public bool isAutoReloadWhenEmpty = true;
    public bool isAutoReload;
    public float headDamageRatio = 2;
    public float bodyDamageRatio = 1;
    public float limbsDamageRatio = 0.7f;

    /// <summary>How far the camera and the crosshair can move, in hundredths of a world unit.</summary>
    public List<int> xAimRange = null!;
    public List<int> yAimRange = null!;
}

/// <summary>Records for head, body and limbs. A defence value v prevents the share dfA * v / (dfK + v) of the damage.</summary>
[Table("bodypart")]
public class TblBodyPart
{
    public string serverId = null!;
    public float rate;
    public float dfA;
    public int dfK;
}
