using System.Net;

namespace Kx.Battle;

/// <summary>All values with which a fight starts.</summary>
public class BattleStageConfig
{
    public long selfUserId;
    public SideType selfSideType, enemySideType;
    public int randomSeed;

    /// <summary>Milliseconds of the server's clock.</summary>
    public long matchSuccessTime, fightStartTime, fightEndTime;
    public TblBasicData basicSetting = null!;

    /// <summary>Bits of <see cref="BattleRuleTag"/>.</summary>
    public int ruleTag;
    public List<Role> roleList = [];
    public List<BattleStageConfig_Player> players = [];

    /// <summary>The elements of a stage, besides the players.</summary>
    public List<BattleStageConfig_Player> elements = [];
    public BattleStageConfig_Settlement? settlement;
    public List<BattleStageConfig_Maker> makers = [];

    /// <summary>Sets the rules of a duel. In a player's first duels, hits give no charge, and there is no clock.</summary>
    public void SetRules(BehaviourTrees trees, bool isFirstFight = false)
    {
        ruleTag = isFirstFight ? 0 : (int)BattleRuleTag.PhaseCharge;
        settlement = trees.CreateSettlement(isFirstFight ? "FakeBattleSettleGuide" : "FakeBattleSettle");
    }
}

/// <summary>A player, or another element of a stage.</summary>
public class BattleStageConfig_Player
{
    /// <summary>The user id of a machine opponent.</summary>
    public const long MachineUserId = -1;

    string m_PlayerName = "";

    public long userId = -1;
    public SideType side;

    /// <summary>Only the elements of a stage have an id before the fight begins.</summary>
    public int elemInsId = -1;
    public bool IsHitback = true;
    public ElemLifeStep lifeStep = ElemLifeStep.PreSpawn;
    public TblPlayerData player = null!;
    public int avatar;
    public int prestigeStar;
    public List<int>? playerClothParts;
    public TblWeaponLevel? weapon;

    /// <summary>One entry for each slot, null if the slot is empty.</summary>
    public List<TblPropertyLevel?>? carryProps;
    public int unlockPropSlotCnt, unlockPropCnt;
    public List<TblBrawlChooseItem>? brawlChooseItems;
    public List<TblDroneProp?>? carryDrones;
    public List<TblEquipLevel>? equips;
    public BTNode? logicBehaviorData, dieBehaviorData;
    public BTCollection? collection;
    public int curHealth, maxHealth;
    public int moveSpeed, dodgeDistance, headDefense, bodyDefense;
    public int shootAccuracyFactor;

    /// <summary>Servers send the name encoded, so it's decoded here.</summary>
    public string playerName
    {
        get => m_PlayerName;
        set => m_PlayerName = WebUtility.UrlDecode(value ?? "");
    }

    /// <summary>Computes speed, dodging distance and defence as the sums of model and equipment.</summary>
    public void Refresh()
    {
        moveSpeed = player.moveSpeed;
        dodgeDistance = player.dodgeDistance;
        headDefense = player.headDefense;
        bodyDefense = player.bodyDefense;
        if (equips == null) return;
        foreach (var equip in equips)
        {
            moveSpeed += equip.moveSpeed;
            dodgeDistance += equip.dodgeDt;
            headDefense += equip.headDefense;
            bodyDefense += equip.bodyDefense;
        }
    }
}

public enum LevelMode { kTime = 0, kCollection = 1, kNone = 1000 }

public class BattleStageConfig_Settlement
{
    public BTCollection? collection;

    /// <summary>The time limit in seconds. -1 keeps the fight's own.</summary>
    public float time = -1;
    public BTNode? behaviorData;
    public LevelMode levelMode;
}

/// <summary>Puts further elements into a stage.</summary>
public class BattleStageConfig_Maker
{
    public BTNode? behaviorData;
    public string playerId = "";
    public float posX, posY, posZ;
}

/// <summary>For tools outside this repository. Machine players don't use this class.</summary>
public class BattleStageConfig_Ai
{
    public int execFrequency, shootAccuracy;
}

public class Role
{
    public SideType Side = SideType.S1;
    public RoleType RoleT;
    public long Uid = -1;
}
