namespace Kx.Battle;

/// <summary>Warns the opponent shortly before the bomb lands, and then hurts all enemies near the place at which it was aimed.</summary>
public class BattlePropInsBomb : BattlePropInstance
{
    /// <summary>The warning comes this many frames before the explosion.</summary>
    const int WarningRunFrame = 70;

    bool m_FirstUpdate = true, m_Warned;
    int m_WarningOverFrame, m_WarningShowFrame;
    TblBombProp m_BombPropConf = null!;

    public override bool AffectRange => true;

    public override void OnEnter()
    {
        m_BombPropConf = (TblBombProp)propData.effectConf!;
        propData.affectRange = m_BombPropConf.affectRange;
    }

    public override void Update(BattleModel world)
    {
        if (m_FirstUpdate)
        {
            Start(world);
            return;
        }
        if (!m_Warned && m_WarningShowFrame < world.FrameId) Warning(world);
        if (world.FrameId >= m_WarningOverFrame) ArriveAndAffect(world);
    }

    void Start(BattleModel world)
    {
        m_FirstUpdate = false;
        m_WarningOverFrame = world.FrameId + world.Ms2Frame(m_BombPropConf.activeDelay);
        m_WarningShowFrame = m_WarningOverFrame - WarningRunFrame;
    }

    void Warning(BattleModel world)
    {
        m_Warned = true;
        foreach (int id in srcTrace.targetIds)
            if (world.GetElement(id) is { } target) world.SufferWarning(target, propData, world.Frame2Ms(m_WarningOverFrame - world.FrameId));
    }

    void ArriveAndAffect(BattleModel world)
    {
        IsEnd = true;
        if (Caster(world) is not { } caster) return;
        srcTrace.targetIds = RangeTargets(world, caster);
        var arrival = new BattleViewActionPropArrive
        {
            elemInsId = caster.insId,
            elemSide = caster.side,
            propId = propData.propId,
            propLevelId = int.Parse(propData.levelConf.serverId),
            delayDt = propData.delayDt,
            lastDt = propData.lastDt,
            targetInsIds = srcTrace.targetIds,
            centerInsId = srcTrace.centerId,
            targetPos = new(aimCenter, 0),
        };
        world.AddViewAction(arrival);
        foreach (int id in srcTrace.targetIds)
        {
            if (world.GetElement(id) is not { } target) continue;
            var hit = NewHit(target, m_BombPropConf.damage);
            world.OnElementBeHitted(caster, target, hit);
            // The caster's immunity counts here, not the target's. While the caster is immune, the bomb hurts but gives no buff.
            if (m_BombPropConf.enemyBuffId != -1 && !caster.HasStateTag(ElemStateTag.ImmuneDamage))
                GiveBuff(world, target, m_BombPropConf.enemyBuffId);
            arrival.damageTotal += hit.damage;
        }
    }

    /// <summary>Returns the enemies whose rectangle in the picture of the street is within reach of the aim point.</summary>
    List<int> RangeTargets(BattleModel world, BattleElement caster)
    {
        List<int> targets = [];
        float range = propData.affectRange / (float)BattleWorldConfig.PixelsPerUnit;
        foreach (var elem in world.m_Elements)
        {
            if (!elem.gameObject.Active || elem == caster || elem.side == caster.side) continue;
            var at = elem.transform3D;
            float dx = Outside(aimCenter.X, at.pos.X - at.width / 2, at.pos.X + at.width / 2), dy = Outside(aimCenter.Y, at.pos.Y, at.pos.Y + at.height);
            if ((float)(dx * dx) + (float)(dy * dy) <= (float)(range * range)) targets.Add(elem.insId);
        }
        return targets;
    }

    static float Outside(float value, float min, float max) => value < min ? min - value : value > max ? value - max : 0;
}
