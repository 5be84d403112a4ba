namespace Kx.Battle;

/// <summary>The buffs of one element, in the order in which they were added.</summary>
public class BattleBuffList : HashObject
{
    public List<BattleBuff> buffs = [];

    public void AddOne(BattleModel world, BattleElement holder, BattleBuff? buff)
    {
        if (buff == null) return;
        if (buff.BuffSubType == BattlePropSubType.NegativeBuff && holder.HasStateTag(ElemStateTag.ImmuneDebuff))
        {
            world.Pool.Destroy(buff);
            return;
        }
        buff.HoldElem = holder;
        buff.InsId = world.AllocInsId(holder.side);
        DisplaceRivals(world, buff);
        buffs.Add(buff);
        if (buff.SumInsId == -1) buff.SumInsId = holder.sumInsId;
        buff.OnAdded(world, holder);
        buff.AddEventViewAction(world, BuffEventType.Added, null);
        buff.ListenForInterrupt();
    }

    /// <summary>Runs backwards, so that buffs that are added during this update wait for the next frame.</summary>
    public void Update(BattleModel world, BattleElement holder)
    {
        for (int i = buffs.Count - 1; i >= 0; i--)
        {
            var buff = buffs[i];
            if (buff.RemoveType == BuffRemoveType.None)
            {
                if (world.FrameId < buff.EndFrame)
                {
                    buff.Update(world, holder);
                    continue;
                }
                buff.BeTimeover(world);
            }
            buffs.RemoveAt(i);
            world.Pool.Destroy(buff);
        }
    }

    /// <summary>Removes the positive buffs that can be dispersed. <paramref name="subType"/> isn't used.</summary>
    public void OnBeDisperse(BattleModel world, BattleElement holder, BattlePropSubType subType)
    {
        for (int i = 0; i < buffs.Count; i++)
            if (buffs[i] is { RemoveType: BuffRemoveType.None, BuffSubType: BattlePropSubType.PositiveBuff } buff
                && buff.StateTag.Has((int)BuffStateTag.Dispersable))
                buff.BeDisperse(world);
    }

    public void OnHoldElemDead(BattleModel world, BattleElement holder)
    {
        for (int i = 0; i < buffs.Count; i++)
            if (buffs[i].RemoveType == BuffRemoveType.None) buffs[i].BeHoldElemDead(world);
    }

    public void Recycle(ObjectPool pool)
    {
        foreach (var buff in buffs) pool.Destroy(buff);
        buffs.Clear();
    }

    public BattleBuff? FindBuff(int buffId)
    {
        foreach (var buff in buffs)
            if (buff.BuffId == buffId) return buff;
        return null;
    }

    /// <summary>Removes the older buffs of the same mutex group.</summary>
    void DisplaceRivals(BattleModel world, BattleBuff newcomer)
    {
        if (newcomer.MutexType == -1) return;
        for (int i = 0; i < buffs.Count; i++)
            if (buffs[i].RemoveType == BuffRemoveType.None && buffs[i].MutexType == newcomer.MutexType) buffs[i].BeMutexed(world);
    }
}
