namespace Server;

/// <summary>Guns, equipment slots, skills, drones and the five loadout sets.</summary>
sealed partial class GameApi
{
    List<ServerDroneInfo?> Drones(int set) => DroneIds(set).ConvertAll(id => p.drones.GetValueOrDefault(id));

    List<ServerPropInfo?> Skills(int set) => SkillIds(set).ConvertAll(id => p.props.GetValueOrDefault(id));

    ServerEquipSetInfo EquipSets() => new()
    {
        droneSets = new(Enumerable.Range(0, Sets).Select(i => KeyValuePair.Create(i, Drones(i)))),
        propSets = new(Enumerable.Range(0, Sets).Select(i => KeyValuePair.Create(i, Skills(i)))),
    };

    void TellLoadout()
    {
        int set = p.user.equipSetId;
        TellUser(("equipSetId", set), ("droneList", Drones(set)), ("propSidList", Skills(set)));
        Tell("equipSetInfo", EquipSets());
    }

    public void equip_getEquipSet() => Tell("equipSetInfo", EquipSets());

    public void fightprop_list() => Tell("propListInfo", new ServerPropListInfo { props = p.props });

    public void drone_list() => Tell("droneListInfo", DroneList());

    /// <summary>The client shows the drones in this order: the highest level first, and within a level by id.</summary>
    ServerDroneListInfo DroneList() => new() { drones = new(p.drones.OrderByDescending(drone => drone.Value.droneLevel).ThenBy(drone => drone.Key)) };

    /// <summary>Changes a set of skills and drones, and makes it the one in use.</summary>
    public void equip_choose()
    {
        int set = Int("setId");
        List<int> drones = Ints("droneList"), skills = Ints("fightpropList");
        var common = Tables.Single<TblCommon>();
        Check(set is >= 0 and < Sets && drones.Count == DroneSlots && skills.Count == SkillSlots);
        Check(Fits(drones, common.droneUnlockOrder, id => p.drones.GetValueOrDefault(id)?.droneCount ?? 0));
        Check(Fits(skills, common.skillUnlockOrder, id => id is Reload or Dodge || !p.props.ContainsKey(id) ? 0 : 1));
        (p.droneSets[set], p.skillSets[set], p.user.equipSetId) = (drones, skills, set);
        TellLoadout();
    }

    /// <summary>Whether the ids fill only slots that the player's level has opened, and nothing is used more often than it's owned.</summary>
    bool Fits(List<int> ids, OrderedDictionary<int, int> levelOfSlot, Func<int, int> owned)
    {
        return ids.Skip(OpenSlots(levelOfSlot)).All(id => id == 0) && ids.Where(id => id != 0).GroupBy(id => id).All(same => same.Count() <= owned(same.Key));
    }

    int OpenSlots(OrderedDictionary<int, int> levelOfSlot) => levelOfSlot.Count(slot => slot.Value <= p.user.userLevel);

    public void equip_setDefaultId()
    {
        int set = Int("setId");
        Check(set is >= 0 and < Sets);
        Pack(set);
        p.user.equipSetId = set;
        TellLoadout();
    }

    public void weapon_choose()
    {
        int weapon = Int("weaponId");
        Check(p.weapons.ContainsKey(weapon));
        p.user.weaponId = weapon;
    }

    /// <summary>The look of a gun of that level until the player chooses another one.</summary>
    int FirstLook(int gun, int level) => Id(TblWeaponLevel.FromWeaponSid(Tables, gun, level)!.clothPartId);

    public void weapon_levelup()
    {
        var gun = p.weapons.GetValueOrDefault(Int("weaponId")) ?? throw new Refusal(Codes.NotAllowed);
        var next = TblWeaponLevel.FromWeaponSid(Tables, gun.weaponId, gun.weaponLevel + 1) ?? throw new Refusal(Codes.NotAllowed);
        Pay(next.playerLevel, next.levelupCost);
        int oldLook = FirstLook(gun.weaponId, gun.weaponLevel), newLook = Id(next.clothPartId);
        gun.weaponLevel++;
        if (newLook != oldLook)
        {
            GiveClothes(newLook, 1, Gains);
            if (gun.skin == oldLook) gun.skin = newLook;
        }
        TellEntry("weaponListInfo", "weapons", gun.weaponId, gun);
        CountBest(TaskAction.GunLevel, gun.weaponLevel);
        Upgraded();
    }

    public void equipSlot_levelup()
    {
        var slot = p.slots.GetValueOrDefault(Int("equipSlotId")) ?? throw new Refusal(Codes.NotAllowed);
        var next = TblEquipLevel.FromEquipConf(Tables, Conf<TblEquipSlot>(slot.equipSlotId), slot.equipSlotLevel + 1)
            ?? throw new Refusal(Codes.NotAllowed);
        Pay(next.playerLevel, next.levelupCost);
        slot.equipSlotLevel++;
        TellEntry("equipSlotListInfo", "slots", slot.equipSlotId, slot);
        CountBest(TaskAction.SlotLevels, p.slots.Values.Sum(s => s.equipSlotLevel));
        Upgraded();
    }

    public void fightprop_levelup()
    {
        var skill = p.props.GetValueOrDefault(Int("propId")) ?? throw new Refusal(Codes.NotAllowed);
        var next = TblPropertyLevel.FromPropSid(Tables, skill.propId, skill.propLevel + 1) ?? throw new Refusal(Codes.NotAllowed);
        Take(next.levelupCost);
        skill.propLevel++;
        TellEntry("propListInfo", "props", skill.propId, skill);
        TellLoadout();
        Upgraded();
    }

    /// <summary>Turns one drone, and the drones that the next level costs, into one drone of that level.</summary>
    public void drone_levelup()
    {
        int old = Int("droneLevelId");
        Check(Owned(old) > 0);
        var conf = Conf<TblDroneProp>(old);
        var next = TblDroneProp.LevelConfFromPropSid(Tables, conf.propId, conf.level + 1) ?? throw new Refusal(Codes.NotAllowed);
        Take(old, 1);
        Take(next.levelupCost);
        AddDrones(Id(next.serverId), 1);
        foreach (var set in p.droneSets)
            if (Int("inUse") == 1 || set.Count(id => id == old) > Owned(old)) Replace(set, old, Id(next.serverId));
        KeepOwnedDrones();
        TellLoadout();
        Upgraded();
    }

    public void drone_sell()
    {
        int id = Int("droneLevelId"), count = Int("count");
        Check(count > 0 && Owned(id) - count >= p.droneSets.Max(set => set.Count(d => d == id)));
        Take(id, count);
        Give(Conf<TblDroneProp>(id).sellGain?.Select(g => KeyValuePair.Create(g.Key, g.Value * count)));
    }

    static void Replace(List<int> slots, int old, int other)
    {
        if (slots.IndexOf(old) is >= 0 and var at) slots[at] = other;
    }

    /// <summary>Takes drones that the player no longer owns out of all sets.</summary>
    void KeepOwnedDrones()
    {
        foreach (var set in p.droneSets)
            foreach (int id in set.Where(id => id != 0).Distinct().ToArray())
                while (set.Count(d => d == id) > Owned(id)) Replace(set, id, 0);
    }

    void Pay(int playerLevel, IEnumerable<KeyValuePair<int, int>>? cost)
    {
        Check(p.user.userLevel >= playerLevel, Codes.LevelTooLow);
        Take(cost);
    }

    void Upgraded()
    {
        Count(TaskAction.Upgrades, 1);
        RefreshPower();
        Tell("fightOverInfo", p.fights);
    }
}
