/// <summary>Shows the bullets that hit the player or his drones.</summary>
public sealed class BattleViewHandlerSelfBeHitBullet
{
    /// <param name="cracks">Where the screen's glass breaks if this shot kills.</param>
    public void HandleViewAction(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit, List<Vector3>? cracks)
    {
        foreach (var (insId, info) in actOnHit.elemOnHitInfos)
        {
            if (insId == worldView.World.SelfPlayerElemInsId) HandleSelfPlayer(worldView, actOnHit, info, cracks);
            else HandleSelfSideElem(worldView, insId, info);
        }
    }

    static void HandleSelfPlayer(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit, BattleElementOnHitInfo info,
        List<Vector3>? cracks)
    {
        if (info.onHitReact == BattleOnHitReact.Immune)
        {
            ShowDodge(worldView, actOnHit.srcElemInsId);
            return;
        }
        // A hit that follows the deciding shot in the same logic frame doesn't count any more: its record has neither damage nor health.
        if (info.damage < 1 || info.hpMax == 0) return;
        worldView.MainUi?.RefreshSelfHp(info.hpCur, info.hpMax);
        worldView.ShakeRig("OnHit");
        var blood = ScreenWounds.ShowBlood();
        if (actOnHit.lastShoot) ScreenWounds.PlayDeath(worldView, blood, cracks ?? []);
        else ScreenWounds.PlayAny(blood);
        blood.PlaySound();
    }

    static void ShowDodge(BattleWorldView worldView, int shooterInsId)
    {
        if (worldView.TargetLayer.FindTargetView(shooterInsId) is not { } shooter) return;
        var effect = BattleEffect.Show(Assets.Root + "FX/Prefab/Scene_eff/Fx_HitDodge.prefab", worldView.EffectLayer0, shooter.Transform.Position);
        effect.PlaySound();
        effect.RecycleAfter(2);
    }

    static void HandleSelfSideElem(BattleWorldView worldView, int insId, BattleElementOnHitInfo info)
    {
        if (worldView.World.GetElement(insId) is not { elemType: BattleElemType.Drone } drone) return;
        var slot = BattleViewHandlerDroneEvent.SlotOf(worldView, drone);
        if (info.damage < 1) slot?.DoAction(drone);
        else slot?.DoOnHit(drone);
    }
}
