/// <summary>
/// Sets the speeds of an animator's states, so that each state lasts as long as the gun's table says, divided by the attack speed. A state's speed at
/// attack speed 1 is set once, when it is first needed.
/// </summary>
public sealed class StandardSpeeds
{
    readonly Dictionary<string, float> m_StdAnimSpeedDict = new(8);
    float m_AnimSpeed = 1;

    /// <summary>Both times must have the same unit.</summary>
    public float TryAddStandardSpeed(Animator animator, string parameter, float animTime, float configTime)
    {
        if (m_StdAnimSpeedDict.TryGetValue(parameter, out float known)) return known;
        float speed = configTime > 0 ? animTime / configTime : 1;
        m_StdAnimSpeedDict[parameter] = speed;
        animator.SetFloat(parameter, speed * m_AnimSpeed);
        return speed;
    }

    public void SetAttackSpeed(Animator animator, float speed)
    {
        if (speed == m_AnimSpeed) return;
        m_AnimSpeed = speed;
        foreach (var (parameter, standard) in m_StdAnimSpeedDict) animator.SetFloat(parameter, standard * speed);
    }
}
