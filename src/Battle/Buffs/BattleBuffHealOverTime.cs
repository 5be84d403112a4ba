namespace Kx.Battle;

/// <summary>
/// Heals in equal parts, the first at once. Parts that are left when the time is over are added then; a buff that is removed early adds nothing more.
/// </summary>
public class BattleBuffHealOverTime : BattleBuff
{
    int m_AddHealthPerTime, m_Addtimes, m_FrameIndex;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        LogUtil.Instance?.Log("HealthPotion On...");
        m_FrameIndex = 0;
        m_Addtimes = m_DurationFrame / m_IntervalFrame + 1;
        m_AddHealthPerTime = (int)MathF.Round(holder.health.max * m_BuffConf.effectList[0]);
    }

    public override void Update(BattleModel world, BattleElement holder)
    {
        if (m_FrameIndex++ % m_IntervalFrame != 0) return;
        LogUtil.Instance?.Log("HealthPotion add...", m_AddHealthPerTime);
        m_Addtimes--;
        var heal = NewViewActionElemOnHeal();
        heal.elemInsId = holder.insId;
        heal.amount = m_AddHealthPerTime;
        world.OnElementBeHeal(null, holder, heal);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder)
    {
        LogUtil.Instance?.Log("HealthPotion Off...", m_Addtimes);
        if (RemoveType != BuffRemoveType.TimeOver || m_Addtimes <= 0) return;
        int before = holder.health.cur;
        holder.health.cur = Math.Min(before + m_AddHealthPerTime * m_Addtimes, holder.health.max);
        var heal = NewViewActionElemOnHeal();
        heal.elemInsId = holder.insId;
        heal.realAmount = holder.health.cur - before;
        world.EntitySum.AddAmount(SumType.Heal, SumInsId, heal.realAmount);
        heal.hpCur = holder.health.cur;
        heal.hpMax = holder.health.max;
        world.AddViewAction(heal);
    }
}
