/// <summary>Shows deaths. When the opponent dies, his drones die, too. When the player dies, his own camera turns to the winner.</summary>
public sealed class BattleViewHandlerPlayerDead
{
    const string CloseUp = "CameraSelfDie";

    BattleWorldView m_WorldView = null!;
    BattleTargetView? m_EnemyView;

    /// <summary>The death of the player himself.</summary>
    BattleViewActionElemDead? m_ActDead;

    bool m_SelfDeadAni;

    public void HandleEnemyViewAction(BattleWorldView worldView, BattleViewActionElemDead actDead)
    {
        LogUtil.Instance?.Log("BattleViewActionType.PlayerDead:Enemy");
        if (worldView.TargetLayer.FindTargetView(actDead.elemInsId) is not { } view) return;
        if (view.ShadowPoint != null) worldView.ShadowLayer.RemoveShadow(actDead.elemInsId);
        if (view is BattlePlayerView) App.AudioPlayer.PlaySound("duel_enemy_die.ogg");
        if (view is BattleDogfaceView { Hats: > 0 } duck) worldView.BringBackHats(duck);
        if (actDead.isSuicide) worldView.HudCanvas.RemoveTargetHpBar(actDead.elemInsId);   // its health bar isn't empty, so it doesn't hide by itself
        view.PlayDead(state => PlayerDieAction(worldView, view, actDead, state), worldView, actDead);
    }

    static void PlayerDieAction(BattleWorldView worldView, BattleTargetView view, BattleViewActionElemDead actDead, PlayerDieState state)
    {
        switch (state)
        {
            case PlayerDieState.kChangeParent:
                view.Transform.SetParent(worldView.BackgroundLayer);
                view.Transform.SetAsFirstSibling();
                if (view.GetComponent<SortingGroup>() is { } sorting) sorting.SortingLayer = "Default";
                break;
            // All other targets disappear with the opponent, but not with the guard of the shooting range.
            case PlayerDieState.kNoise2 when actDead.elemInsId == worldView.World.EnemyPlayerElemInsId: ClearOthers(worldView, actDead); break;
            case PlayerDieState.kComplete:
                if (view is BattlePlayerView { HasLeftThings: true }) worldView.TargetLayer.LeaveTargetView(actDead.elemInsId);
                else worldView.TargetLayer.RemoveTargetView(actDead.elemInsId);
                worldView.HudCanvas.RemoveTargetHpBar(actDead.elemInsId);
                break;
        }
    }

    static void ClearOthers(BattleWorldView worldView, BattleViewActionElemDead actDead)
    {
        LogUtil.Instance?.Log("clear all drone");
        worldView.TargetLayer.ForeachTargetView(other =>
        {
            int insId = other.elemInsId;
            if (insId == actDead.elemInsId) return;
            LogUtil.Instance?.Log("clear drone serverId:", insId);
            if (other.ShadowPoint != null) worldView.ShadowLayer.RemoveShadow(insId);
            worldView.HudCanvas.RemoveTargetHpBar(insId);
            other.PlayDead(_ => worldView.TargetLayer.RemoveTargetView(insId), worldView, actDead);
        });
    }

    public void HandleSelfSideViewAction(BattleWorldView worldView, BattleViewActionElemDead actDead, BattleElement elem)
    {
        if (elem.elemType == BattleElemType.Barrage) HandleEnemyViewAction(worldView, actDead);
        else if (elem.elemType == BattleElemType.Drone) BattleViewHandlerDroneEvent.SlotOf(worldView, elem)?.DoDying(elem);
    }

    public void HandleSelfViewAction(BattleWorldView worldView, BattleViewActionElemDead actDead)
    {
        if (m_SelfDeadAni) return;
        m_ActDead = actDead;
        m_SelfDeadAni = true;
        LogUtil.Instance?.Log("BattleViewActionType.PlayerDead:You");
        MySelfDeadAnimation(worldView, actDead.killerElemInsId, () => m_SelfDeadAni = false);
    }

    void MySelfDeadAnimation(BattleWorldView worldView, int killer, Action done)
    {
        m_WorldView = worldView;
        m_EnemyView = WinnerOf(worldView, killer);
        if (m_EnemyView == null) LogUtil.Error("enemyview is null，enemyUid:", killer);
        else m_EnemyView.StopMove();   // the simulation stands still from now on, so he would walk on the spot
        worldView.TargetLayer.ForeachTargetView(view =>
        {
            if (view.ShadowPoint != null) worldView.ShadowLayer.RemoveShadow(view.elemInsId);
        });
        var animator = worldView.FirstPersonCamera.GetComponent<QOAnimator>()!;
        var fight = worldView.FightWorld;
        void OnEvent(string name)
        {
            if (!fight.IsLeft) OnCameraEvent(name);
        }
        animator.OnEvent += OnEvent;
        animator.PlayAndOnComplete(CloseUp, () =>
        {
            done();
            animator.OnEvent -= OnEvent;
            if (fight.IsLeft) CameraMove.CameraRecover(worldView);
        });
        App.AudioPlayer.PlaySound("duel_killed_closeup.ogg");
    }

    /// <summary>The figure that celebrates the player's death. Drones can't, so their owner does or, at the shooting range, the guard.</summary>
    static BattleTargetView? WinnerOf(BattleWorldView worldView, int killer)
    {
        var layer = worldView.TargetLayer;
        var view = layer.FindTargetView(killer);
        if (view is BattlePlayerView) return view;
        BattleTargetView? player = layer.FindTargetView(worldView.World.EnemyPlayerElemInsId);
        layer.ForeachTargetView(other => player ??= other as BattlePlayerView);
        return player ?? view;
    }

    /// <summary>Null if the winner has left the street meanwhile: his view is then back in the pool, and empty.</summary>
    BattleTargetView? Winner => m_EnemyView != null && m_WorldView.TargetLayer.FindTargetView(m_EnemyView.elemInsId) == m_EnemyView ? m_EnemyView : null;

    void OnCameraEvent(string name)
    {
        switch (name)
        {
            case "enemyWin" when Winner is { } winner:
                winner.Win();
                (winner as BattlePlayerView)?.ThrowShadow(m_WorldView);
                m_WorldView.HudCanvas.RemoveTargetHpBar(winner.elemInsId);
                m_WorldView.ClearOthers(winner.elemInsId);
                break;
            case "cameraFocus" when Winner is { } winner: CameraFocusTarget(winner); break;
            case "closeBattleUI":
                App.GameUIManager.RemoveRoot(BattleWorldView.MainUiPath);
                m_WorldView.FirstPersonLayer.SetActive(false);
                m_WorldView.GameOverClear();
                break;
            case "showLoseUI":
                m_WorldView.Later(0.1f, () => CameraMove.CameraRecover(m_WorldView));
                m_WorldView.TargetLayer.ForeachTargetView(m_WorldView.RemoveElementView);
                break;
        }
    }

    void CameraFocusTarget(BattleTargetView target)
    {
        var place = target.cameraTarget.Position;
        CameraMove.AlignPlayerView(m_WorldView, place with { X = m_WorldView.WithinAimRange(new(place.X, place.Y)).X });
    }

    /// <summary>Hides the figure that has killed the player, before the next page comes.</summary>
    public void ResetScene()
    {
        if (m_ActDead is not { killerElemInsId: var killer }) return;
        m_WorldView.TargetLayer.FindTargetView(killer)?.Object.SetActive(false);
        m_WorldView.HudCanvas.FindTargetHpBar(killer)?.Object.SetActive(false);
        m_WorldView.ShadowLayer.RemoveShadow(killer);
    }

    public void EndBattle() { }
}

/// <summary>Tells the first-person camera where to look. The camera's animations say how fast it moves there.</summary>
static class CameraMove
{
    const float BackTime = 0.4f;

    public static void AlignPlayerView(BattleWorldView worldView, Vector3 target)
    {
        if (worldView.FirstPersonCamera.GetComponent<QOAlignTransform>() is not { } align) return;
        var home = worldView.Rig.Transform.Position;
        var here = align.Transform.LocalPosition;
        (align.x, align.y) = (here.X, here.Y);
        align.align = new(target.X - home.X - here.X, target.Y - home.Y - here.Y, 0);
        align.Enabled = true;
    }

    /// <summary>How far the camera has moved towards what it was told to look at, 0 to 1.</summary>
    public static float Share(BattleWorldView worldView) => worldView.FirstPersonCamera.OrNull()?.GetComponent<QOAlignTransform>()?.moveCurve ?? 0;

    /// <param name="towards">The x in the street at which the camera looks from then on.</param>
    public static void CameraRecover(BattleWorldView worldView, float towards = 0)
    {
        if (worldView.FirstPersonCamera.GetComponent<QOAlignTransform>() is not { } align) return;
        var here = align.Transform.LocalPosition;
        align.AlginRecover();
        align.Enabled = false;
        var home = align.Transform.LocalPosition;
        align.Transform.LocalPosition = here;
        align.Transform.MoveLocalTo(home + new Vector3(towards, 0, 0), BackTime).SetEase(Ease.InOutSine);
    }
}
