/// <summary>A record that is held back until the last blow lands.</summary>
public sealed class MotionViewAction(BattleViewAction m_ViewAction, Action m_Func)
{
    public BattleViewAction ViewAction => m_ViewAction;

    public void Execute() => m_Func();
}

/// <summary>
/// Shows the end of a won fight in slow motion. The hit, the prop and the death are held back until the blow lands in the <see cref="KillCamera"/>,
/// and then shown together.
/// </summary>
public sealed class BattleViewHandlerSlowMotion
{
    public MotionViewAction? enemyBeHittedAction, selfUsePropAction, selfPropArriveAction;
    readonly List<MotionViewAction> m_EnemyDieActions = [];
    KillCamera? m_Camera;

    /// <summary>
    /// Whether the last blow is being shown. Bullets that were fired earlier and arrive now aren't shown, because their numbers would take the place
    /// of the last one.
    /// </summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Whether the last blow is still on its way. Meanwhile nothing older is shown.</summary>
    public bool IsFlying => m_Camera is { IsThere: false };

    /// <summary>Where in the street the deciding bullet was aimed, while it is shown. Null for skills, which hit the opponent as a whole.</summary>
    public Vector3? Target => enemyBeHittedAction?.ViewAction is BattleViewActionElemOnHitBullet hit ? new(hit.aimCenter, 0) : null;

    public void AddDieAction(MotionViewAction action) => m_EnemyDieActions.Add(action);

    public void PlayShowMotion(BattleWorldView worldView, SlowMotionType type)
    {
        if (IsPlaying) return;
        IsPlaying = true;
        worldView.ClearSight();
        worldView.MainUi?.HideEnemyTips();
        App.GameUIManager.HideToast();   // a toast would cover the word for the last shot
        if (type == SlowMotionType.kNone || worldView.FirstPersonCamera.GetComponent<QOAnimator>() is not { } animator)
        {
            ShowHeld();
            Clear();
            return;
        }
        m_Camera = new(worldView, animator, type, this);
        m_Camera.Begin();
    }

    public void ShowHeld()
    {
        // A record that fails must neither hide the others nor leave the screen locked.
        foreach (var held in (MotionViewAction?[])[enemyBeHittedAction, selfUsePropAction, selfPropArriveAction, .. m_EnemyDieActions])
            if (held != null) Host.Guard(held.Execute);
    }

    public static void PlayDeadShot(SlowMotionType type)
    {
        App.AudioPlayer.PlaySound("duel_hit_last.ogg");
        var words = BattleEffect.Show(Assets.Root + "Weapons/Base/DeadShot.prefab", App.GameUIManager.FrontFxLayer);
        if (words == null) return;
        words.Transform.LocalPosition = Vector3.Zero;
        words.Transform.LocalScale = Vector3.One;
        if (words.GetComponent<FrameEffect>() is { } effect) effect.Word = App.LocalizeManager.GetText(Praise(type));
        words.GetComponent<BattleDeadShotView>()?.SetTextureType(type == SlowMotionType.kWingman ? DeadTextureType.kExecuted
            : DeadTextureType.kDeadShot);
    }

    /// <summary>The text that praises the last blow. Drones, skills and guns each have their own.</summary>
    static string Praise(SlowMotionType type) => type switch
    {
        SlowMotionType.kWingman => "ui_last_blow_drone",
        SlowMotionType.kProp or SlowMotionType.kNone => "ui_last_blow_skill",
        _ => "ui_last_blow_gun",
    };

    public void Clear()
    {
        enemyBeHittedAction = selfUsePropAction = selfPropArriveAction = null;
        m_EnemyDieActions.Clear();
        m_Camera = null;
        IsPlaying = false;
    }
}
