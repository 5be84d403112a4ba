namespace Kx.Battle;

public partial class BattlePropInstance
{
    /// <summary>Returns null if neither the prop nor its subtype has a class.</summary>
    public static BattlePropInstance? Create(BattleModel world, BattleElement elem, BattleProperty propData, int targetId)
    {
        if (NewKind(propData) is not { } instance) return null;
        instance.srcTrace = new BattleSourceTrace { userId = elem.userId, elementInsId = elem.insId };
        instance.propData = propData;
        instance.startFrame = world.FrameId;
        instance.aimCenter = elem.input.castCenter;
        instance.OnEnter();
        instance.SetTargets(world, elem, targetId);
        return instance;
    }

    static BattlePropInstance? NewKind(BattleProperty prop) => prop.propId switch
    {
        BattlePropId.ThrowBomb => new BattlePropInsThrowBomb(),
        BattlePropId.Medicine => new BattlePropInsMedicine(),
        BattlePropId.FlashBomb => new BattlePropInsFlashBomb(),
        BattlePropId.Hiding => new BattlePropInsHiding(),
        BattlePropId.GroupTreat => new BattlePropInsGroupTreat(),
        BattlePropId.AddLevelTime => new BattlePropInsAddLevelTime(),
        BattlePropId.ManualReload => new BattlePropInsManualReload { m_ReloadPropData = prop },
        BattlePropId.Dodge => new BattlePropInsPotion(),
        _ => prop.propConf.subType switch
        {
            BattlePropSubType.BarrageProp => new BattlePropInsBarrage(),
            BattlePropSubType.BombProp => new BattlePropInsBomb(),
            BattlePropSubType.PotionProp => new BattlePropInsPotion(),
            _ => null,
        },
    };

    public void SetTargets(BattleModel world, BattleElement elem, int targetId)
    {
        int target = AffectRange ? OpposingPlayer(world, elem) : targetId == -1 ? elem.insId : targetId;
        srcTrace.targetIds = [target];
        srcTrace.centerId = target;
    }

    static int OpposingPlayer(BattleModel world, BattleElement elem) =>
        world.GetPlayer(elem.userId == world.SelfUserId ? world.EnemyUserId : world.SelfUserId)?.elemInsId ?? -1;
}
