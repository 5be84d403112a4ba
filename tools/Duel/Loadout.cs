using Kx.Battle;

/// <summary>What a machine player takes into a duel.</summary>
public sealed record Loadout
{
    /// <summary>The id of the basic values of a duelist whom a machine plays.</summary>
    const string Model = "1301002";

    public int Gun { get; init; } = 1001001;
    public int Level { get; init; } = 3;

    /// <summary>The level of skills and drones, if it isn't the gun's level.</summary>
    public int? GearLevel { get; init; }

    /// <summary>The ids of the skills, by slot.</summary>
    public int[] Props { get; init; } = [];
    public int[] Drones { get; init; } = [];

    /// <summary>The ids of the buffs chosen in a brawl.</summary>
    public int[] Picks { get; init; } = [];

    /// <summary>Percent of the gun's usual accuracy.</summary>
    public int Accuracy { get; init; } = 100;

    /// <summary>One of the game's machine opponents, or null. If set, health, defence, movement and aiming are his.</summary>
    public TblAiPlayerData? Character { get; init; }

    public BattleStageConfig_Player ToPlayer(BattleServices services, long userId, SideType side)
    {
        var tables = services.Config;
        var weapon = TblWeaponLevel.FromWeaponSid(tables, Gun, Level)!;
        var model = tables.GetClone<TblPlayerData>(Model)!;
        if (Character != null) model.OverrideAiPlayerData(Character);
        else model.OverrideAiAccuracy(weapon);
        List<TblEquipLevel> equips = [.. tables.All<TblEquipSlot>().Select(slot => TblEquipLevel.FromEquipConf(tables, slot, Level)!)];
        int health = Character?.health ?? equips.Sum(equip => equip.health);
        var player = new BattleStageConfig_Player
        {
            userId = userId,
            side = side,
            playerName = Character?.nickName ?? "machine " + userId,
            player = model,
            weapon = weapon,
            curHealth = health,
            maxHealth = health,
            shootAccuracyFactor = Accuracy,
            equips = Character == null ? equips : null,
            unlockPropCnt = BattleWorldConfig.CarryPropCntMax,
            unlockPropSlotCnt = BattleWorldConfig.CarryPropCntMax,
            carryProps = [.. Props.Select(prop => TblPropertyLevel.FromPropSid(tables, prop, GearLevel ?? Level))],
            carryDrones = [.. Drones.Select(drone => TblDroneProp.LevelConfFromPropSid(tables, drone, GearLevel ?? Level))],
            brawlChooseItems = [.. Picks.Select(tables.Need<TblBrawlChooseItem>)],
        };
        player.logicBehaviorData = services.Trees.OpponentLogic(Character, player.carryProps);
        return player;
    }
}
