/// <summary>Settings that many features share.</summary>
[Table("common", Single = true)]
public class TblCommon
{
    public int pvpServerReadyTime, pvpEnterProgressTime;
    public int StreetWidth, StreetDepth;
    public int pvpAiReadyMinTime, pvpAiReadyMaxTime;
    public List<int> pvpBabyWaitTime = null!;

    /// <summary>How much health makes an opponent's health bar 21 units longer.</summary>
    public int fightUiHpSlot;
    public int dodgeT1, dodgeT2;
    public int sensitivityMin, sensitivityMax, sensitivityScale;

    /// <summary>The length of a duel in seconds. pveAimTime isn't used.</summary>
    public int pveAimTime, pvpTime;
    public float pveBrokenHP1, pveBrokenHP2;
    public int loadingTipsAmount, brawlJoinTipsAmount;

    /// <summary>The first and the last tip about the shooting range. Tips are numbered.</summary>
    public List<int> rangeTips = null!;
    public List<int> equipSort = null!;

    /// <summary>
    /// The price of each name change: "1:ITEM:AMOUNT,2:ITEM:AMOUNT". The last entry is also for later changes, and item -1 is free.
    /// </summary>
    public string changeNameCost = null!;
    public int maxNameLength, minNameLength;
    public float atkMod1;
    public List<int> dressBodyTypes = null!, dressClothTypes = null!, dressGunTypes = null!;
    public int graphicBloomOpenLevel = 4, graphicAvatarShadowLevel = 4;
    public List<int> initDress = null!;
    public int pvpTipsRecentFight = 10;
    public List<int> pvpTipsRecentLose = null!;
    public List<int> networkLagLevels = null!;
    public List<float> fpsLevels = null!;
    public int pvpTimeAlarm1 = 10, pvpTimeAlarm2 = 3;
    public List<int> specailBarrageRange = null!;
    public List<float> AtkDroneSpawnOffsets = null!, AssistDroneSpawnOffsets = null!;
    public float aiTauntHpPcnt, aiTauntDeltaFactor;
    public OrderedDictionary<int, int> skillUnlockOrder = null!, droneUnlockOrder = null!;
    public int guideSettlementPVPCount = 2;
    public int guidePVPWinCountIndex1 = 5;
    public string guidePVP3skill = "3139001";
    public int changeUnlockLevel = 2, gearsUnlockLevel = 2, skillUnlockLevel = 2;
    public int EquipUnlockLevel = 3, prestigeUnlockLevel = 4, droneUnlockLevel = 5;
    public int brawlUnlockLevel = 6, setUnlockLevel = 8;
    public List<int> phaseChargeMax = null!;
    public List<float> phaseChargeRate = null!;
    public float tipsChangeTime = 1;
    public int taskTipUnlockLevel = 6;
    public string equipExpAmountIcon = null!;
    public List<int> mainuiTipSize = null!;

    /// <summary>Returns the price of a name change after <paramref name="count"/> earlier ones, or null if it is free.</summary>
    public (int Item, int Amount)? GetNameEditCost(int count)
    {
        string[] entries = changeNameCost.Split(',');
        string[] parts = entries[Math.Min(count, entries.Length - 1)].Split(':');
        return parts[1] == "-1" ? null : (int.Parse(parts[1], CultureInfo.InvariantCulture), int.Parse(parts[2], CultureInfo.InvariantCulture));
    }
}
