/// <summary>The effects that show a target's buffs. Buffs of one kind share one effect.</summary>
public abstract partial class BattleTargetView
{
    readonly CountMap<BattleBuffId> m_BuffCountMap = new();
    readonly Dictionary<BattleBuffId, SceneObject> m_BuffObjMap = [];

    /// <summary>Effects taken from the pool. They go back to it together with this view.</summary>
    readonly HashSet<SceneObject> m_ChildDict = [];

    protected int BuffCount(BattleBuffId buffId) => m_BuffCountMap.Count(buffId);

    static string? EffectOf(BattleBuffId buffId) => buffId switch
    {
        BattleBuffId.HealOverTime => "Props/Medicine/EnemyMedicine.prefab",
        BattleBuffId.AttackUp => "Props/AtkUp/EnemyAtkUp.prefab",
        BattleBuffId.Dizzy => "Props/Dizzy/EnemyDizzy.prefab",
        BattleBuffId.Blind => "FX/Prefab/Scene_eff/Fx_ShiMing_enemy.prefab",
        BattleBuffId.AttackSpdUp => "Props/AtkSpeedUp/EnemyAtkSpeedUp.prefab",
        BattleBuffId.AddGunDefense => "Props/Umbrella/EnemyUmbrella.prefab",
        _ => null,
    };

    public virtual void AddEffectObj(BattleBuffId buffId)
    {
        // Blindness is shown on the head. A target without a head, such as a roadblock, doesn't show it.
        bool onHead = buffId == BattleBuffId.Blind;
        var place = onHead ? m_HeadPoint : buffId == BattleBuffId.Dizzy ? m_HpBarPoint : Transform;
        if (m_BuffCountMap.Add(buffId, 1) > 1 || onHead && m_HeadPoint == null || EffectOf(buffId) is not { } template
            || App.NodePool.Create(Assets.Root + template) is not { } effect)
            return;
        RecordChild(effect);
        effect.Transform.SetParent(place, keepWorld: false);
        effect.Transform.LocalPosition = default;
        effect.GetComponent<QOAnimator>()?.Play("Start");
        effect.GetComponent<AudioComponent>()?.SetPlay();
        m_BuffObjMap[buffId] = effect;
    }

    /// <summary>Lets the holder's umbrella, if he has one, react to a bullet that has hit him.</summary>
    public void CatchBullet()
    {
        if (m_BuffObjMap.TryGetValue(BattleBuffId.AddGunDefense, out var umbrella)) umbrella.GetComponent<QOAnimator>()?.Play("Hit");
    }

    public virtual void RemoveEffectObj(BattleBuffId buffId)
    {
        if (m_BuffCountMap.Count(buffId) > 1) m_BuffCountMap.Sub(buffId, 1);
        else if (!m_BuffObjMap.Remove(buffId, out var effect)) m_BuffCountMap.ResetCount(buffId);
        else
        {
            m_BuffCountMap.Sub(buffId, 1);
            End(effect, animated: true);
        }
    }

    public virtual void ClearEffectObj(Action<BattleBuffId>? callback, bool Ani)
    {
        if (m_BuffObjMap.Count == 0) callback?.Invoke(BattleBuffId.None);
        foreach (var (buffId, effect) in m_BuffObjMap.ToArray())
        {
            callback?.Invoke(buffId);
            End(effect, Ani);
        }
        m_BuffObjMap.Clear();
        m_BuffCountMap.Clear();
    }

    void End(SceneObject effect, bool animated)
    {
        RemoveChild(effect);
        if (animated && effect.ActiveInHierarchy && effect.GetComponent<QOAnimator>() is { } animator) animator.PlayAndRecycle("End");
        else App.NodePool.Destroy(effect);
    }

    public void RecordChild(SceneObject child) => m_ChildDict.Add(child);

    public void RemoveChild(SceneObject child) => m_ChildDict.Remove(child);

    void ReturnEffects()
    {
        foreach (var child in m_ChildDict)
            if (child.Alive()) App.NodePool.Destroy(child);
        m_ChildDict.Clear();
        m_BuffObjMap.Clear();
        m_BuffCountMap.Clear();
    }

    /// <summary>Starts or ends the cast movement, by which a target shows some of its buffs.</summary>
    public void HandleBuffEvent(BattleWorldView worldView, BattleViewActionElemBuffEvent actBuff)
    {
        switch (actBuff.buffLogicId)
        {
            case BattleBuffId.DroneAvenge when actBuff.eventData == nameof(BattleBuffDroneAvenge.EventData.ToOn):
            case BattleBuffId.Barrage when actBuff.eventData == "StartHit":
            case BattleBuffId.AuraAttackSpeed when actBuff.buffEvent == BuffEventType.Added:
                Cast(worldView);
                break;
            case BattleBuffId.DroneAvenge when actBuff.eventData == nameof(BattleBuffDroneAvenge.EventData.ToOff):
                EndCast(worldView);
                break;
        }
    }
}
