/// <summary>
/// Decides whether and how one track of a figure changes its movement: views declare the changes that are allowed and then only ask for
/// a state. State numbers are the view's own; -1 is none, 0 follows when a movement has come to its end.
/// </summary>
public class SpineAnimator : HashObject
{
    public class Transition
    {
        /// <summary>-1 is any state.</summary>
        public int SrcState = -1;
        public int DstState = -1;
        public float MixDuration = 0.2f;

        /// <summary>Replaces what plays at once, instead of waiting for its end.</summary>
        public bool InterruptSrc;
        public bool Loop;
        public float Delay;
    }

    const int Any = -1;

    /// <summary>Searched in this order.</summary>
    public List<Transition> Transitions = [];

    /// <summary>For a state, the requests that are dropped silently; -1 as the first drops all.</summary>
    public Dictionary<int, List<int>>? IgnoreTransitions;

    /// <summary>Other mix times for single movements.</summary>
    public Dictionary<string, float>? CustomMixDurations;
    public int TrackIndex;

    Action<TrackEntry>? m_OnComplete;
    int m_CurrentState = -1;
    string m_CurrentAniName = "";
    SkeletonPlayer? m_Skeleton;

    public int CurrentState => m_CurrentState;

    /// <summary>Null when the request is ignored, not allowed, or the figure has no such movement.</summary>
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

    /// <summary>Called for every movement of this track that comes to its end, a looping one each time.</summary>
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
        (Transitions, IgnoreTransitions, CustomMixDurations, TrackIndex) = ([], null, null, 0);   // the next figure has rules of its own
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

    /// <summary>A pooled machine must not hear of the figure that it drove before.</summary>
    void Leave()
    {
        if (m_Skeleton != null) m_Skeleton.Completed -= HandleComplete;
        m_Skeleton = null;
    }
}
