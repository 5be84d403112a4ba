namespace QoCore;

/// <summary>Animations that the life cycle of a page waits for.</summary>
public abstract partial class BaseUI
{
    /// <summary>An awaited state that is never left would hold the page lock for ever: given up this long after its own length.</summary>
    const float AnimationGrace = 2;

    protected Promise AwaitOpenAnimation() => TriggerAndAwaitAnimation("Open", "Open");

    protected Promise AwaitCloseAnimation() => TriggerAndAwaitAnimation("Close", "Close");

    protected Promise TriggerAndAwaitAnimation(string trigger, string stateName) => Await(stateName, animator =>
    {
        animator.Animator.SetTrigger(trigger);
        animator.Animator.Advance(0);
    });

    protected Promise AwaitPlayAnimation(string aniName) => Await(aniName, animator =>
    {
        animator.Play(aniName, 0, 0);
        LogUtil.Instance?.Log(this, "aniName:", aniName, "frameCount:", Time.Frame);
    });

    Promise Await(string stateName, Action<QOAnimator> start)
    {
        // The animator of a hidden page stands still, so nothing would ever end.
        if (m_QoAnimator is not { IsActiveAndEnabled: true } animator || !animator.Animator.HasState(stateName)) return PromiseUtil.Resolved();
        return new Promise((resolve, _) =>
        {
            // What this start replaces may be the same state, and its end isn't meant.
            bool replaces = animator.Animator.Current().IsName(stateName), ended = false;
            Tween? watchdog = null;
            void Finish()
            {
                ended = true;
                animator.OnComplete -= Completed;
                watchdog?.Kill();
                LogUtil.Instance?.Log(this, "finish aniName:", stateName, "frameCount:", Time.Frame);
                resolve();
            }
            void Completed(StateInfo state)
            {
                if (!state.IsName(stateName)) return;
                if (replaces) replaces = false;
                else Finish();
            }
            // Heard from the beginning: whoever waited for the state before may hide this page, or open it again, while this one starts.
            animator.OnComplete += Completed;
            start(animator);
            if (ended) return;
            watchdog = Tween.Call(animator.Animator.Current().Length + AnimationGrace, () =>
            {
                LogUtil.Error(this, "animation never ended:", stateName);
                Finish();
            }).SetRealTime();
        });
    }
}
