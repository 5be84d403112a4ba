/// <summary>
/// Decides whether and how one animation track of a figure changes its movement. A view declares which changes are allowed, and then only asks for a
/// state. Each view has its own state numbers. -1 means that nothing plays, 0 that the last movement, or its first loop, has ended.
/// </summary>
public class SpineAnimator : HashObject
{
    public class Transition
    {
        /// <summary>-1 is any state.</summary>
        public int SrcState = -1;
        public int DstState = -1;
        public float MixDuration = 0.2f;

        /// <summary>Whether the new movement replaces the running one at once, instead of waiting for its end.</summary>
        public bool InterruptSrc;
        public bool Loop;
        public float Delay;
    }

    const int Any = -1;

    /// <summary>The allowed changes of movement. The first one that fits is used.</summary>
    public List<Transition> Transitions = [];

    /// <summary>For each state, the requested states that are ignored without a warning. -1 in the first place means all.</summary>
    public Dictionary<int, List<int>>? IgnoreTransitions;

    /// <summary>
    /// The seconds in which the old movement blends into a new one, by the new animation's name. Animations that aren't listed take <see
    /// cref="Transition.MixDuration"/>.
    /// </summary>
    public Dictionary<string, float>? CustomMixDurations;
    public int TrackIndex;

    Action<TrackEntry>? m_OnComplete;
    int m_CurrentState = -1;
    string m_CurrentAniName = "";
    SkeletonPlayer? m_Skeleton;

    public int CurrentState => m_CurrentState;

    /// <summary>Returns null when the request is ignored or not allowed, or when the figure has no such movement.</summary>
    public TrackEntry? TransitionTo(ISkeletonView skeleton, int dstState, string animName, float timeScale)
    {
        if (IgnoreTransitions != null && IgnoreTransitions.TryGetValue(m_CurrentState, out var ignored)
            && (ignored[0] == Any || ignored.Contains(dstState)))
            return null;
        var transition = Transitions.Find(t => t.DstState == dstState && (t.SrcState == m_CurrentState || t.SrcState == Any));
        if (transition == null)
        {
            LogUtil.Instance?.Warn(this, "Invalid TransitionTo - " + dstState, " CurrentState=" + m_CurrentState, " animName=" + animName);
            return null;
        }
        var entry = transition.InterruptSrc ? skeleton.Player.Play(TrackIndex, animName, transition.Loop)
            : skeleton.Player.Queue(TrackIndex, animName, transition.Loop, transition.Delay);
        if (entry == null) return null;
        entry.MixSeconds = MathF.Max(0, CustomMixDurations?.GetValueOrDefault(animName, transition.MixDuration) ?? transition.MixDuration);
        entry.Speed = timeScale;
        m_CurrentState = dstState;
        m_CurrentAniName = animName;
        return entry;
    }

    /// <summary>
    /// Sets what is called when a movement of this track comes to its end. For a looping movement this is the end of its first loop.
    /// </summary>
    public void OnComplete(ISkeletonView skeleton, Action<TrackEntry>? onComplete)
    {
        Leave();
        m_Skeleton = skeleton.Player;
        m_Skeleton.Completed += HandleComplete;
        m_OnComplete = onComplete;
    }

    public void ClearTrack(ISkeletonView skeleton)
    {
        skeleton.Player.ClearTrack(TrackIndex);
        m_CurrentState = -1;
    }

    public override void Recycle()
    {
        base.Recycle();
        Leave();
        (m_CurrentState, m_CurrentAniName, m_OnComplete) = (-1, "", null);
        (Transitions, IgnoreTransitions, CustomMixDurations, TrackIndex) = ([], null, null, 0);   // the next figure has transitions of its own
    }

    void HandleComplete(TrackEntry entry)
    {
        if (entry.Track != TrackIndex || m_CurrentAniName.Length == 0) return;
        if (entry.Animation == m_CurrentAniName)
        {
            m_CurrentState = 0;
            m_CurrentAniName = "";
        }
        m_OnComplete?.Invoke(entry);
    }

    /// <summary>Stops listening to the figure, because a pooled animator must not hear of the figure that it moved before.</summary>
    void Leave()
    {
        if (m_Skeleton != null) m_Skeleton.Completed -= HandleComplete;
        m_Skeleton = null;
    }
}
