/// <summary>A stage with two given fighters, their guns and their props.</summary>
[Table("fightstage")]
public class TblFightStage
{
    public string serverId = null!, name = null!;
    public string settingId = null!;
    public string selfId = null!, selfWeaponId = null!, selfPropId = null!;
    public string enemyId = null!, enemyWeaponId = null!, enemyPropId = null!;
}

[Table("pvelevel")]
public class TblPveLevel
{
    public string serverId = null!;
    public int levelType, scene;
}

[Table("pvpaicreate", Single = true)]
public class TblPvpAiCreate
{
    public List<int> aiShootDelayRg = null!;

    /// <summary>After so many defeats in a row the next opponent is a machine player.</summary>
    public int mutiLostCnt;
}

/// <summary>The measures of the street in fights.</summary>
public class TblSceneData
{
    public int ServerId;
    public int StreetWidth = 500, StreetDepth = 2000;
    public int StreetFarY = -72, StreetNearY = -1024, StreetFarX = 122;
    public float StreetSlope = 1.6f;
    public float VanishingPointRatio = 0.49804688f;
}

/// <summary>What a fighter still had when the connection broke.</summary>
public class TblReconnectData
{
    public int curHp, bulletLeft;
    public List<int> propLefts = null!;
}
