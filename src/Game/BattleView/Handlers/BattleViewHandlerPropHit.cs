/// <summary>Shows the damage of bombs and props, and the shots that an avenging drone returns.</summary>
public sealed class BattleViewHandlerPropHit
{
    const string Counter = Assets.Root + "Drones/1100049/";

    readonly OneAtATime m_CounterWord = new(0.9f);

    public void HandleViewAction(BattleWorldView worldView, BattleViewActionElemOnBombHit actOnHit)
    {
        if (actOnHit.elemSide != worldView.World.SelfSide) EnemyOnHitted(worldView, actOnHit);
        else if (actOnHit.elemInsId != worldView.World.SelfPlayerElemInsId)
        {
            var elem = worldView.World.GetElement(actOnHit.elemInsId);
            if (elem is { elemType: BattleElemType.Drone }) BattleViewHandlerDroneEvent.SlotOf(worldView, elem)?.DoOnHit(elem);
        }
        else SelfOnHitted(worldView, actOnHit);
    }

    void SelfOnHitted(BattleWorldView worldView, BattleViewActionElemOnBombHit actOnHit)
    {
        var at = new Vector3(actOnHit.worldPos, 0);
        if (actOnHit.srcType == BattleDamageSrcType.Avenge)
        {
            if (m_CounterWord.MayShow()) BattleEffect.Show(Counter + "CounterTxt.prefab", worldView.EffectLayer0).Scatter(at).PlayOnce("TxtAni");
            var trail = BattleEffect.Show(Counter + "BulletTrailEnemyHit.prefab", worldView.EffectLayer0, at);
            if (trail != null) trail.Transform.LocalEuler = new(0, 0, Chance.Range(0, 150) - 75);
            trail.PlayOnce("BulletTrailEnemy");
        }
        if (actOnHit.onHitReact != BattleOnHitReact.Immune)
        {
            worldView.ShakeRig("OnHitBomb");
            var blood = ScreenWounds.ShowBlood();
            if (actOnHit.hpCur < 1) ScreenWounds.PlayDeath(worldView, blood, [GetBrokenPos()]);
            else ScreenWounds.PlayAny(blood);
        }
        if (actOnHit.propSubType == BattlePropSubType.BarrageProp) BarrageHitShow(worldView, actOnHit);
        worldView.MainUi?.RefreshSelfHp(actOnHit.hpCur, actOnHit.hpMax);
    }

    static void EnemyOnHitted(BattleWorldView worldView, BattleViewActionElemOnBombHit actOnHit)
    {
        if (worldView.TargetLayer.FindTargetView(actOnHit.elemInsId) is not { } view) return;
        if (actOnHit.onHitReact == BattleOnHitReact.Immune) worldView.ShowMiss(view, new(view.Transform.Position.X, view.Figure.High.Y));
        else view.BeHitBoom(actOnHit.hitbackXDir);
        bool isBarrage = actOnHit.propSubType == BattlePropSubType.BarrageProp;
        bool barrageOnBarrage = isBarrage && view.PlayerData.elemType == BattleElemType.Barrage;
        if (barrageOnBarrage || actOnHit.damage < 1 || worldView.HudCanvas.FindTargetHpBar(actOnHit.elemInsId) is not { } hpBar) return;
        // A bomb also destroys drones beside the opponent. Their numbers are small and count only the health that they had, because high ones would
        // look like his own loss.
        bool smaller = worldView.IsBesideOpponent(view);
        int taken = smaller ? actOnHit.realDamage : actOnHit.damage;
        // The planes of a swarm count as one shooter. Otherwise each would replace the number of the one before.
        if (taken > 0)
            worldView.ShowNumber(Assets.Root + "Prefabs/Battle/Effect/DamageNumberScene.prefab", hpBar.Transform, taken, headShot: !smaller, shooter: actOnHit.srcSumInsId, smaller: smaller);
        hpBar.TakeHit(actOnHit.hpCur, actOnHit.hpMax);
        if (isBarrage) worldView.TargetLayer.FindTargetView(actOnHit.srcElemInsId)?.Object.PlaySound();
    }

    static void BarrageHitShow(BattleWorldView worldView, BattleViewActionElemOnBombHit actOnHit)
    {
        if (worldView.TargetLayer.FindTargetView(actOnHit.srcElemInsId) is not { } attacker) return;
        bool isDodged = actOnHit.onHitReact == BattleOnHitReact.Immune;
        string name = isDodged ? "Fx_HitDodge" : "Fx_BarrageHit_Self";
        var effect = BattleEffect.Show($"{Assets.Root}FX/Prefab/Scene_eff/{name}.prefab", worldView.EffectLayer0, attacker.Transform.Position);
        (isDodged ? effect : attacker.Object).PlaySound();
        effect.RecycleAfter(2);
    }

    /// <summary>Returns a random place near the screen's lower edge.</summary>
    static Vector3 GetBrokenPos() => new(Chance.Range(50f, 700f) - 375, 50 - App.GameUIManager.GetCanvasSize().Y / 2, 0);
}
