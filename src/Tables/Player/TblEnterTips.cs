public enum TipsType { kType1 = 1, kType2, kType3, kType4, kType5, kType6, kType7, kType8 }

/// <summary>A hint shown while the player waits.</summary>
[Table("tips")]
public class TblEnterTips
{
    public string serverId = null!, textId = null!, picId = null!;
    public int userLevel;
    public List<int> modeType = null!;
    public string lastEnemyShot = null!, LastEnemyGear = null!;
    public TipsType tipsType;
}
