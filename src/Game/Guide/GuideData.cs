using System.Globalization;

public enum GuideState { kUnplayed = 0, kExecuting = 1, kEnd = 2 }

/// <summary>One guide that the player hasn't done yet.</summary>
public sealed class GuideData : HashObject
{
    public TblUserGuide userGuideConfig = null!;
    public GuideState guideState;
    public List<GuideStepData> steps = [];
}

public sealed class GuideStepData : HashObject
{
    public TblUserGuideStep userGuideStepConfig = null!;
    public GuideState guideStepState;
}

/// <summary>An object of a page that guides can point at.</summary>
public sealed class GuideFlagData : HashObject
{
    public SceneObject gameObject = null!;

    public void SetData(SceneObject target) => gameObject = target;
}

public static class GuideTriggerDefine
{
    public const string GuideDroneLevelUp = nameof(GuideDroneLevelUp), GuideGunLevelUp = nameof(GuideGunLevelUp),
        GuidePVPWinCountIndex1 = nameof(GuidePVPWinCountIndex1);
}

/// <summary>Conditions that a guide can require besides its trigger.</summary>
public static class GuideTriggerCondition
{
    /// <summary>Whether the player has everything that some drone needs for its next level.</summary>
    public static bool GuideDroneLevelUp()
    {
        bool ready = false;
        var model = App.ModelManager.GetModel<GearModel>();
        model.GetAllDrones(drones => ready = drones?.Exists(drone =>
            GearModel.CanGearUpgrade(drone.data) && model.GetGearLevelUpRequiresAttr(drone) is { Enough: true }) ?? false);
        return ready;
    }

    /// <summary>Whether the player can upgrade some gun now.</summary>
    public static bool GuideGunLevelUp() => App.ModelManager.GetModel<EquipModel>().Equips.Values
        .Any(equip => equip.type == EquipModel.EquipType.Weapon && equip.state.Has(EquipModel.EquipState.CanLevelUp));

    /// <summary>
    /// Whether the player has won at least as many duels as the table demands. He may have won more, because a guide can't run in every duel.
    /// </summary>
    public static bool GuidePVPWinCountIndex1() =>
        App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.pvpWinCnt >= ConfigConst.GetCommonConfig().guidePVPWinCountIndex1;

    /// <summary>Whether the player's level lies between these two, both included. -1 means no limit.</summary>
    public static bool IsLevelWithin(int from, int to)
    {
        int level = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel;
        return (from == -1 || level >= from) && (to == -1 || level <= to);
    }

    public static int Id(string serverId) => int.Parse(serverId, CultureInfo.InvariantCulture);
}
