/// <summary>Tells the player how to fire if he doesn't touch the screen when the fight begins.</summary>
public sealed class BattleViewHandlerBattleStart
{
    public void HandleViewAction(BattleWorldView worldView, BattleViewActionBattleStart actStart)
    {
        worldView.MainUi?.ToastActive(false);
        worldView.HudCanvas.HideAllPrepareFloatBox();
        worldView.Later(1, () =>
        {
            if (worldView.FightWorld.FightStatus == FightStatus.kFighting && worldView.AimInput is { isPressed: false })
                worldView.MainUi.OrNull()?.toast.ShowAndIdle(App.LocalizeManager.GetText("battlemain_tip_hold_to_fire"));
        });
    }
}

/// <summary>Creates the views of everything that isn't on the player's side.</summary>
public sealed class BattleViewHandlerEnemySpawn
{
    /// <summary>
    /// Creates the opponent and lets him appear. While the versus page covers the street, he appears later, when the halves of that page part.
    /// </summary>
    public void HandlePreSpawnAction(BattleWorldView worldView, BattleViewActionPlayerPreSpawn actSpawn)
    {
        if (Create(worldView, actSpawn.element) is BattlePlayerView player && !worldView.IsDark && !App.GameUIManager.isUIShow(FightPages.Versus)) player.PlaySpawn();
    }

    public void HandleViewAction(BattleWorldView worldView, BattleViewActionPlayerSpawn actSpawn)
    {
        var elem = actSpawn.element;
        var view = worldView.TargetLayer.FindTargetView(elem.insId);
        if (view == null)
        {
            view = Create(worldView, elem);
            if (view == null) return;
            if (actSpawn.needFade) view.FadeIn();
            if (elem.elemType == BattleElemType.Barrage) GuideManager.TellInFight("UseBarrageProp", "Battle:BarragePropShowed", "BarrageProp");
        }
        if (elem.weapon != null)
            view.GunResReference =
                App.GameResManager.GetRes<GunResReferenceEnemy>($"{Assets.Root}Weapons/{elem.weapon.referenceFileId}/RefEnemy.asset");
        worldView.HudCanvas.CreateTargetHpBar(actSpawn, view);
    }

    /// <summary>Creates the view and, if it needs one, its shadow.</summary>
    public static BattleTargetView? Create(BattleWorldView worldView, BattleElement elem)
    {
        var view = worldView.TargetLayer.CreateTargetView(elem);
        if (view?.ShadowPoint != null && worldView.ShadowLayer.AddShadow(elem.insId) is { } shadow) view.SetShadowView(shadow);
        return view;
    }
}

/// <summary>Shows the player's own drones. They are pictures on the fight's page, not figures in the street.</summary>
public sealed class BattleViewHandlerDroneEvent
{
    public void HandleSelfDroneEvent(BattleWorldView worldView, BattleViewActionDroneLifeEvent actDrone)
    {
        if (worldView.MainUi?.Drones.ElementAtOrDefault(actDrone.carryIndex) is not { } slot
            || worldView.World.GetElement(actDrone.elemInsId) is not { } elem)
            return;
        if (actDrone.lifeStep == ElemLifeStep.Dead) slot.DoDying(elem);
        else if (actDrone.lifeStep == ElemLifeStep.Live) slot.DoSpawn(elem);
    }

    /// <summary>The picture on the fight's page that belongs to one of the player's own drones. Null for other elements.</summary>
    public static BattleMainUiDrone? SlotOf(BattleWorldView worldView, BattleElement? elem) =>
        elem != null && worldView.World.GetPlayer(elem.userId)?.drones?.Find(d => d.elemInsId == elem.insId) is { } drone
            ? worldView.MainUi.OrNull()?.Drones.ElementAtOrDefault(drone.carryIndex)
            : null;
}
