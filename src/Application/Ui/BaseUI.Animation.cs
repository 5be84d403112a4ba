namespace QoCore;

/// <summary>Animations that a page waits for while it opens or closes.</summary>
public abstract partial class BaseUI
{
    /// <summary>
    /// When an animation still plays this many seconds after its length, the page stops waiting for it. Otherwise it would hold the page lock for
    /// ever.
    /// </summary>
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
        // The animator of a hidden page stands still, so its animation would never end. The page doesn't wait for it.
        if (m_QoAnimator is not { IsActiveAndEnabled: true } animator || !animator.Animator.HasState(stateName)) return PromiseUtil.Resolved();
        return new Promise((resolve, _) =>
        {
            // The animator may already be in this state. Starting it again first reports the end of the old run, which doesn't count.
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
            // The handler is added before the start, because the new animation may end during the start: code that has waited for the old one may
            // hide the page then.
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
