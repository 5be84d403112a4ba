using Kx.Battle;

public partial class BTElement
{
    /// <summary>Each call builds new trees, so that one description can stand for many elements.</summary>
    public BattleStageConfig_Player GetPlayerConfig(BattleModel world)
    {
        BTNode? logic = PlayerLogic?.Build(), death = DieLogic?.Build();
        Number(world, Side, logic);
        Number(world, Side, death);
        var data = GetPlayData(world.Config);
        return new()
        {
            player = data,
            curHealth = data.health,
            maxHealth = data.health,
            shootAccuracyFactor = 100,
            weapon = GetWeaponData(world.Config),
            carryProps = string.IsNullOrEmpty(propId) ? null : [GetPropData(world.Config)],
            unlockPropCnt = 1,
            unlockPropSlotCnt = 1,
            side = Side,
            logicBehaviorData = logic,
            dieBehaviorData = death,
            collection = carryCollection ? Collcetion : null,
            lifeStep = PreSpawn ? ElemLifeStep.PreSpawn : ElemLifeStep.WaitSpawn,
            IsHitback = IsHitBack,
            playerName = Name,
        };
    }

    /// <summary>Gives ids to the nodes. They come from the same counter as those of elements.</summary>
    internal static void Number(BattleModel world, SideType side, BTNode? node)
    {
        if (node == null) return;
        node.NodeInsId = world.AllocInsId((int)side);
        foreach (var child in node.ChildNodes) Number(world, side, child);
    }

    public TblPlayerData GetPlayData(IConfigSource tables)
    {
        var data = tables.GetClone<TblPlayerData>(playerId) ?? throw Missing("player model", playerId);
        var cover = coverPlayerData;
        (data.posX, data.posY, data.posZ) = (cover.posX, cover.posY, cover.posZ);
        data.attack = false;
        data.enableAi = cover.openAi;
        data.health = cover.invincible ? -1 : cover.health;
        data.moveSpeed = 0;
        data.scale = cover.scale;
        if (cover.useConfig) return data;
        data.aiShootAccuracy = cover.aiShootAccuracy;
        data.aiShootHeadAccuracy = cover.aiShootHeadAccuracy;
        data.aiShootBodyAccuracy = cover.aiShootBodyAccuracy;
        data.aiShootLimbsAccuracy = cover.aiShootLimbsAccuracy;
        return data;
    }

    public TblWeaponLevel? GetWeaponData(IConfigSource tables)
    {
        if (string.IsNullOrEmpty(weaponId)) return null;
        var data = TblWeaponLevel.FromWeaponSid(tables, weaponId, 1) ?? throw Missing("gun", weaponId);
        if (!coverWeaponData.useConfig)
        {
            data.baseDamage = coverWeaponData.newEffect;
            data.shootCooldownDt = coverWeaponData.shootCooldownDt;
        }
        if (!coverWeaponData.unlimitedBullet) return data;
        data.bulletCapacity = int.MaxValue;
        data.shootPrepareStartDt = data.reloadForwardDt = data.reloadSingleDt = data.reloadBackwardDt = 0;
        return data;
    }

    public TblPropertyLevel GetPropData(IConfigSource tables)
    {
        var data = TblPropertyLevel.FromPropSid(tables, propId, 1) ?? throw Missing("prop", propId);
        if (!coverPropData.useConfig) data.effectList[0] = coverPropData.value;
        return data;
    }

    InvalidDataException Missing(string what, string id) => new($"element \"{Name}\": there is no {what} {id}");
}
