/// <summary>The view of an element that is a skeleton figure, with one <see cref="SpineAnimator"/> for each animation track.</summary>
public sealed class BattleElemViewSpine : BattleElemView
{
    const float AfterDestroyed = 1;

    public SceneObject? m_SpawnParticle, m_DestroyParticle;
    public float m_SpawnFadeDuration = 0.2f, m_SpawnWhiteDelay = 0.2f, m_SpawnWhiteDuration = 0.2f, m_DestroyParticleDelay = 0.2f;
    public Curve m_SpawnWhiteCurve = Curve.Lines((0, 0.6f), (1, 0));

    readonly List<SpineAnimator> m_SpineAnimators = [];
    List<ElemViewSpineAniConfig> m_AniConfs = [];

    public override void SetPlayerData(BattleElement elem)
    {
        base.SetPlayerData(elem);
        m_AniConfs = BattleElemAnimConfig.ElemViewSpineAniConfigDict[elem.prefabId];
        foreach (var (track, config) in m_AniConfs.Index())
        {
            var animator = App.ObjectPool.Create<SpineAnimator>();
            animator.TrackIndex = track;
            animator.Transitions = config.Transitions;
            animator.OnComplete(m_Skeleton!, OnComplete);
            m_SpineAnimators.Add(animator);
        }
    }

    protected override bool Show(ElemViewAniType type, ElemViewAniState state)
    {
        foreach (var (track, config) in m_AniConfs.Index())
        {
            if (!config.AnimationDict.TryGetValue(state, out string? name)) continue;
            if (name.Length == 0) m_SpineAnimators[track].ClearTrack(m_Skeleton!);
            else m_SpineAnimators[track].TransitionTo(m_Skeleton!, (int)type, name, 1);
        }
        return true;
    }

    public override void Spawn()
    {
        base.Spawn();
        m_SpawnParticle?.SetActive(true);
        m_DestroyParticle?.SetActive(false);
        if (m_SpineFade != null) return;
        SetAlpha(0);
        SetOverlay(1);
        StartFade().FadeIn(() => After(m_SpawnWhiteDelay, () => StartFade().FadeWhite(DropFade, m_SpawnWhiteDuration, m_SpawnWhiteCurve)),
            m_SpawnFadeDuration, null);
    }

    public override void PlayDead(Action<PlayerDieState>? action, BattleWorldView worldView, BattleViewActionElemDead? actDead)
    {
        bool alive = m_CurAniType != ElemViewAniType.destroy;
        base.PlayDead(action, worldView, actDead);
        if (alive && m_DestroyParticle != null) After(m_DestroyParticleDelay, () => m_DestroyParticle.SetActive(true));
    }

    void OnComplete(TrackEntry entry)
    {
        if (entry.Loop) return;
        if (entry.Animation == nameof(ElemViewAniState.destroy)) After(AfterDestroyed, ReportDeath);
        else OnMoved();
    }

    public override void Clear()
    {
        base.Clear();
        foreach (var animator in m_SpineAnimators) App.ObjectPool.Destroy(animator);
        m_SpineAnimators.Clear();
        m_Skeleton!.Player.ClearTracks();
    }
}
