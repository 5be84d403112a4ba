/// <summary>
/// The dark frame of a gun's sight, which opens and closes in a given time. In fights the sight is shown by <see cref="SightRim"/> instead.
/// </summary>
public sealed class BattleScopeView : Component
{
    Animator m_Animator = null!;
    float m_OnBaseDt = 1000, m_OffBaseDt = 1000;

    protected override void Awake()
    {
        m_Animator = GetComponent<Animator>()!;
        foreach (var clip in m_Animator.Clips)
        {
            if (clip.Name == "On") m_OnBaseDt = clip.Length * 1000;
            if (clip.Name == "Off") m_OffBaseDt = clip.Length * 1000;
        }
    }

    /// <param name="duration">Milliseconds.</param>
    public void ScopeOn(float duration) => Play("On", m_OnBaseDt, duration);

    public void ScopeOff(float duration) => Play("Off", m_OffBaseDt, duration);

    public void SetSpeed(float speed) => m_Animator.SetFloat("OnOffSpeed", speed);

    void Play(string state, float baseDt, float duration)
    {
        SetSpeed(duration > 0 ? baseDt / duration : 1);
        m_Animator.Play(state);
    }
}
