/// <summary>A record that the slow motion shows at its height.</summary>
public sealed class MotionViewAction(BattleViewAction m_ViewAction, Action m_Func)
{
    public BattleViewAction ViewAction => m_ViewAction;

    public void Execute() => m_Func();
}

/// <summary>
/// The last frame of a won fight: the hit, the prop and the death are held back, and shown together when the <see cref="KillCamera"/> is there.
/// </summary>
public sealed class BattleViewHandlerSlowMotion
{
    public MotionViewAction? enemyBeHittedAction, selfUsePropAction, selfPropArriveAction;
    readonly List<MotionViewAction> m_EnemyDieActions = [];
    KillCamera? m_Camera;

    /// <summary>What was fired before the last blow and arrives now isn't shown any more: it would take its number's place.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>What kills is on its way: nothing older is told any more.</summary>
    public bool IsFlying => m_Camera is { IsThere: false };

    /// <summary>Of the bullet that decides the fight, in the street, as long as it is shown. Skills go for the whole opponent.</summary>
    public Vector3? Target => enemyBeHittedAction?.ViewAction is BattleViewActionElemOnHitBullet hit ? new(hit.aimCenter, 0) : null;

    public void AddDieAction(MotionViewAction action) => m_EnemyDieActions.Add(action);

    public void PlayShowMotion(BattleWorldView worldView, SlowMotionType type)
    {
        if (IsPlaying) return;
        IsPlaying = true;
        worldView.ClearSight();
        worldView.MainUi?.HideEnemyTips();
        App.GameUIManager.HideToast();   // what a last press was answered would lie on the word for the last shot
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
        // One that fails must neither hide the others nor keep the player locked out.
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

    /// <summary>To whom the honour is due.</summary>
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
