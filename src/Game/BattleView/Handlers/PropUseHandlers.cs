/// <summary>Shows the props that the player uses.</summary>
public sealed class BattleViewHandlerSelfUseProp
{
    const string Bomb = Assets.Root + "Props/Bomb/";

    public void HandleViewAction(BattleWorldView worldView, BattleViewActionElemUseProp actUseProp)
    {
        App.EventManager.Fire("Battle:PropEnterCasting", actUseProp, worldView);
        if (actUseProp.propId == BattlePropId.ThrowBomb) Handle_ThrowBomb(worldView, actUseProp);
        else if (actUseProp.propId == BattlePropId.Medicine) PlayUseMedicine(worldView);
        else if (actUseProp.propId == BattlePropId.AddAttack) ScreenPropEffect.OnScreen("Props/AtkUp/Glove.prefab", "Start");
        else if (actUseProp.propId == BattlePropId.StrengthPotion) ScreenPropEffect.OnScreen("Props/AtkUp/Juice.prefab", "Start");
        else if (IsHeardAtOnce(actUseProp.propId)) App.AudioPlayer.PlaySound($"duel_prop_{(int)actUseProp.propId}.ogg");
    }

    /// <summary>Whether the prop sounds when it is used. Others are heard when they explode, or with the effect of their buff.</summary>
    static bool IsHeardAtOnce(BattlePropId prop) =>
        prop is BattlePropId.Hiding or BattlePropId.GroupTreat or BattlePropId.DamageReduced or BattlePropId.AddLevelTime
        or BattlePropId.BarrageLineY or BattlePropId.BarrageCircle or BattlePropId.HealthPotion;

    static void Handle_ThrowBomb(BattleWorldView worldView, BattleViewActionElemUseProp actUseProp)
    {
        var at = (worldView.TargetLayer.FindTargetView(actUseProp.centerInsId)?.Transform
            ?? worldView.FirstPersonCamera.Transform).Position with { Z = 0 };
        var bomb = BattleEffect.Show(Bomb + "EnemyBomb.prefab", worldView.EffectLayer0, at);
        BattleEffect.Show(Bomb + "BombHole.prefab", worldView.BackgroundLayer, at).PlayOnce("BombHoleAnim");
        BattleEffect.Show(Bomb + "BooomTxt.prefab", worldView.EffectLayer1).Scatter(at, bomb).PlayOnce("BoooomTxtAni");
        bomb.PlayOnce("EnemyBombAnim");
        bomb.PlaySound();
    }

    public void PlayUseMedicine(BattleWorldView worldView) => ScreenPropEffect.OnScreen("Props/Medicine/Medicine.prefab", "MedicineAnim");
}

/// <summary>Shows the use of props by all elements except the player.</summary>
public sealed class BattleViewHandlerEnemyUseProp
{
    public void HandleViewAction(BattleWorldView worldView, BattleViewActionElemUseProp actUseProp)
    {
        switch (actUseProp.propId)
        {
            case BattlePropId.ThrowBomb:
                if (actUseProp.centerInsId == worldView.World.SelfPlayerElemInsId) ScreenPropEffect.OnScreen("Props/Bomb/Bomb.prefab", "BombAnim");
                StageTreats.Show(worldView, actUseProp);
                break;
            case BattlePropId.Medicine:
                ShowMedicine(worldView, actUseProp.centerInsId);
                StageTreats.Show(worldView, actUseProp);
                break;
            case BattlePropId.GroupTreat:
                worldView.TargetLayer.FindTargetView(actUseProp.elemInsId)?.UseProp(BattlePropId.GroupTreat);
                foreach (int target in actUseProp.targetInsIds) ShowMedicine(worldView, target);
                break;
            default: StageTreats.Show(worldView, actUseProp); break;
        }
    }

    static void ShowMedicine(BattleWorldView worldView, int insId)
    {
        // The effect isn't shown to a player who has full health already.
        if (insId == worldView.World.SelfPlayerElemInsId && worldView.MainUi.OrNull() is { MissingHealth: > 0 })
            ScreenPropEffect.OnScreen("Props/Medicine/Medicine.prefab", "MedicineAnim");
        if (worldView.TargetLayer.FindTargetView(insId) is not { } view) return;
        var effect = BattleEffect.Show(Assets.Root + "Props/Medicine/EnemyMedicine.prefab", view.Transform);
        effect.PlayOnce("MedicineAnim");
        effect.PlaySound();
    }
}

/// <summary>Shows the player's bombs when they land.</summary>
public sealed class BattleViewHandlerSelfPropArrive
{
    public void HandleViewAction(BattleWorldView worldView, BattleViewActionPropArrive actArrive)
    {
        if (actArrive.propId is not (BattlePropId.HpBomb or BattlePropId.DizzyBomb)) return;
        var effect = BattleEffect.Show($"{Assets.Root}FX/Prefab/Scene_eff/Fx_{(int)actArrive.propId}.prefab", worldView.EffectLayer0,
            actArrive.targetPos);
        effect.PlaySound();
        effect.RecycleAfter(ScreenPropEffect.BlastSeconds);
    }
}

/// <summary>Shows the opponent's bombs when they land on the player.</summary>
public sealed class BattleViewHandlerEnemyPropArrive
{
    public void HandleViewAction(BattleWorldView worldView, BattleViewActionPropArrive actArrive)
    {
        if (worldView.TargetLayer.FindTargetView(actArrive.elemInsId) is BattleEffectBallView bomb) bomb.Burst();
        if (actArrive.centerInsId != worldView.World.SelfPlayerElemInsId || worldView.SelfElemData is not { } own || worldView.LastBlow.IsPlaying) return;
        string? name = own.HasStateTag(ElemStateTag.ImmuneDamage) || own.HasStateTag(ElemStateTag.ImmuneDebuff)
            ? "FX/Prefab/Scene_eff/Fx_HitDodge_big.prefab"
            : actArrive.propId == BattlePropId.DizzyBomb ? "Props/Bomb/DizzyBomb.prefab"
            : actArrive.propId == BattlePropId.HpBomb ? "Props/Bomb/HpBomb.prefab"
            : null;
        if (name == null) return;
        var effect = BattleEffect.Show(Assets.Root + name, App.GameUIManager.BgFXLayer);
        effect.PlaySound();
        effect.RecycleAfter(ScreenPropEffect.BlastSeconds);
        worldView.CoverStreet(ScreenPropEffect.BlastSeconds);
    }
}

/// <summary>Warns the player of a bomb that is on its way to him.</summary>
public sealed class BattleViewHandlerPropWarning
{
    public void HandleViewAction(BattleWorldView worldView, BattleViewActionPropSufferWarning actWarning)
    {
        var world = worldView.World;
        if (actWarning.elemInsId == world.SelfPlayerElemInsId)
            worldView.MainUi?.ShowWarning(actWarning.propConfigId, world.FrameId + world.Ms2Frame(actWarning.warningDt));
    }
}

/// <summary>Lets a prop's button count down while the player can't use the prop.</summary>
public sealed class BattleViewHandlerPropCDStart
{
    public void HandleViewAction(BattleWorldView worldView, BattleViewActionPropCDStart actCd)
    {
        if (actCd.elemInsId == worldView.World.SelfPlayerElemInsId) App.EventManager.Fire("Battle:PropEnterCountDown", actCd, worldView);
    }
}

static class ScreenPropEffect
{
    public const float BlastSeconds = 1.2f;

    /// <summary>Plays an effect over the whole screen, but under the fight's page.</summary>
    public static void OnScreen(string name, string state)
    {
        var effect = BattleEffect.Show(Assets.Root + name, App.GameUIManager.BgFXLayer);
        effect.PlayOnce(state);
        effect.PlaySound();
    }
}
