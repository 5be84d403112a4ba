namespace Kx.Battle;

/// <summary>
/// Lets machine players and drones shoot. The random draws and their order are part of the rules, because each draw changes all later ones.
/// </summary>
public partial class BattleAiSystem : IBattleSystem
{
    /// <summary>Reused by every search.</summary>
    readonly List<BattleElement> m_TargetElements = new(16);

    public void Awake(BattleModel world) { }
    public void Start(BattleModel world) { }

    public void Update(BattleModel world)
    {
        for (int i = 0; i < world.m_Elements.Count; i++)
            if (world.m_Elements[i] is { ai: { attack: true } ai, health.isAlive: true, weapon: { } weapon } elem)
                HandleShoot(world, elem, ai, weapon);
    }

    void HandleShoot(BattleModel world, BattleElement elem, BattleAi ai, BattleWeapon weapon)
    {
        var shot = weapon.shot;
        if (elem.HasStateTag(ElemStateTag.DisableAttack) || weapon.IsReloading
            || shot.lastShotFrame + shot.finalShootCooldownFrame >= world.FrameId)
            return;

        var target = world.FrameId < ai.nextAlterTargetFrame ? world.GetElement(elem.targetElemInsId) : null;
        target ??= ChooseTarget(world, elem, ai);
        if (target == null)
        {
            shot.lastShotFrame = world.FrameId; // looks for a target again after the usual pause between shots
            return;
        }
        elem.targetElemInsId = target.insId;
        world.AddInputAction(new BattleInputActionShoot { elemInsId = elem.insId, center = Aim(world, elem, ai, target) });
    }

    BattleElement? ChooseTarget(BattleModel world, BattleElement elem, BattleAi ai)
    {
        elem.targetElemInsId = -1;
        m_TargetElements.Clear();
        world.GetTargetElemsWithPriorityList(elem, ai.targetPriorityList, m_TargetElements);
        BattleElement? best = null;
        if (m_TargetElements.Count > 0)
        {
            ai.RefreshTaste(elem.health.hpPcnt);
            int highest = 0;
            foreach (var candidate in m_TargetElements)
            {
                int draw = (int)(float)(ai.GetTargetTauntFactor(candidate.elemSubType) * candidate.CurrentTauntValue);
                if (best != null && (draw < highest || draw == highest && candidate.insId > best.insId)) continue;
                best = candidate;
                highest = draw;
            }
        }
        ai.nextAlterTargetFrame = world.FrameId + ai.alterTargetCdFrame;
        m_TargetElements.Clear();
        return best;
    }
}
