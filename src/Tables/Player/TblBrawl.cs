/// <summary>The settings of brawls.</summary>
[Table("brawl", Single = true)]
public class TblBrawl
{
    public int brawlMatchNum, brawlOpenLevel;
    public List<int> brawlStartBaseTime = null!;
    public float brawlStartBabyK, brawlStartBusyK, brawlStartIdleK;
    public int brawlStartBufferTime;
    public List<int> brawlStartAiNum = null!;
    public int brawlBabyNum, brawlMatchReady;
    public int brawlMatchElo1, brawlMatchElo2, brawlMatchEloD1, brawlMatchEloN2, brawlMatchEloD3;
    public int brawlMatchEPD1, brawlMatchEPD2, brawlMatchEPD3;
    public int brawlPickAttentionTime, brawlGunShowNum, brawlPropPickRound, brawlPropShowNum, brawlPropPackNum, brawlPropCountMax, brawlBuffShowNum;
    public float brawlBuffLuckA1, brawlBuffLuckD;
    public int brawlBuffLuckDown;
    public float brawlHPRecoverPCT;
    public int brawlPickAITime, brawlAiMatchDelay;
    public List<int> brawlAiDuelTime = null!;
    public List<float> brawlAiDuelHP = null!;
    public int brawlRankRefresh;
    public List<float> brawlRankWaveT = null!, brawlRankWaveD = null!;
}

/// <summary>A machine player who is met only in brawls. He fights with the values of one of the <see cref="TblAiPlayerData"/>.</summary>
[Table("brawlguest")]
public class TblBrawlGuest
{
    public string serverId = null!, nickName = null!;
    public int avatar, clothSetId;
}

public enum BrawlBufferRarityType { kNormal, kUncommon }

public enum BrawlBuffType
{
    kNone, kSingGunAddDamage, kAllGunAddDamage, kAddPartDamage, kSubAllGunDamage, kSubPartDamage, kMoveSpeed, kShotSpeed, kRefillSpeed, kAddHp, kChangeGun,
}

/// <summary>A buff or a gun that can be chosen between two rounds.</summary>
[Table("brawlchooseitem")]
public class TblBrawlChooseItem
{
    public string serverId = null!, icon = null!, chooseHit = null!, effectDis = null!;
    public BrawlBufferRarityType rarity;
    public int content, subtype, maintype, effectShowType;
}
