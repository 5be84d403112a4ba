namespace Server;

/// <summary>Lets new players begin as if they had played for a long time, with a random gun in hand. For trying things out.</summary>
sealed partial class GameApi
{
    const int VeteranLevel = 30, VeteranStars = 57, VeteranDuels = 80, VeteranWins = 60, VeteranScore = 900, VeteranSkill = 3, VeteranGear = 6, VeteranManuals = 600,
        VeteranRarity = 1, VeteranSetRarity = 2, FreshClothes = 3, CarePackage = 4510004;

    void MakeVeteran()
    {
        p.user.userLevel = VeteranLevel;
        p.prestige.stars = p.starsAtDawn = VeteranStars;
        p.fights.score = VeteranScore;
        p.fights.pvpCnt = VeteranDuels;
        p.fights.pvpWinCnt = VeteranWins;
        p.fights.pvpIdentity = ServerFightOverInfo.Identity.Junior;
        foreach (var prop in Tables.All<TblPropertyData>().Where(prop => prop.type is BattlePropType.ActiveProp or BattlePropType.Drone))
        {
            int id = Id(prop.serverId);
            if (id is Reload or Dodge) continue;
            if (TblPropertyLevel.FromPropSid(Tables, id, VeteranSkill) != null) p.props[id] = new() { propId = id, propCount = 1, propLevel = VeteranSkill };
            // The first drones have the highest levels. The player gets three of `LastBee`, enough to fuse them.
            else if (TblDroneProp.LevelConfFromPropSid(Tables, id, VeteranSkill + 1 - p.drones.Count / 2) is { } drone)
                AddDrones(Id(drone.serverId), id == LastBee ? 3 : 1);
        }
        p.prestige.taskPvpCnt = VeteranDuels;   // all in this season, because each star takes a victory
        CountBest(TaskAction.AllWins, VeteranWins);
        CountBest(TaskAction.AllHeadshots, VeteranDuels);
        ReachSteps();
        // The player owns the skills of all steps, so all steps count as reached, and their rewards as taken.
        foreach (var step in Tables.All<TblPrestigeLevel>()) p.prestige.levelSet![Id(step.serverId)] = 1;
        Give(new Dictionary<int, int> { [Coins] = 20000, [Diamonds] = 500 });
        var manuals = Tables.All<TblWeaponData>().Select(gun => gun.expType).Concat(Tables.All<TblEquipSlot>().Select(slot => slot.expType))
            .Distinct();
        Give(manuals.Select(item => KeyValuePair.Create(Id(item), VeteranManuals)));
        foreach (var gun in p.weapons.Values)
        {
            gun.weaponLevel = VeteranGear;
            gun.skin = FirstLook(gun.weaponId, VeteranGear);
            if (!p.clothes.ContainsKey(gun.skin)) AddCloth(gun.skin, isSet: false);
        }
        foreach (var slot in p.slots.Values) slot.equipSlotLevel = VeteranGear;
        AddClothes();
        p.shop.bought[CarePackage] = new() { goodsId = CarePackage, totalCount = 1 };
        foreach (var cloth in p.clothes.Values.SkipLast(FreshClothes)) cloth.state = ServerClothInfo.State.Read;
        p.user.weaponId = p.weapons.GetAt(Random.Next(p.weapons.Count)).Key;
        (p.droneSets[0], p.skillSets[0]) = ([], []);
        Pack(0);
        p.user.droneList = Drones(0);
        p.user.propSidList = Skills(0);
    }

    /// <summary>
    /// Gives the player all clothes except the rarest outfit, and except rarer pieces that neither another outfit nor the season gives. So there is
    /// something left to wish for.
    /// </summary>
    void AddClothes()
    {
        var sets = Tables.All<TblClothSet>().Where(set => set.isValid == 1 && set.rarity <= VeteranSetRarity).ToArray();
        var given = Tables.All<TblPrestigeLevel>().SelectMany(step => step.firstlevelReward.Keys).Concat(sets.SelectMany(set => set.partList)).ToHashSet();
        foreach (var set in sets) AddCloth(Id(set.serverId), isSet: true);
        foreach (int part in Tables.All<TblClothPart>().Where(part => part.isValid == 1 && (part.rarity <= VeteranRarity || given.Contains(part.serverId)))
            .Select(part => Id(part.serverId)).Where(part => !p.clothes.ContainsKey(part)))
            AddCloth(part, isSet: false);
    }
}
