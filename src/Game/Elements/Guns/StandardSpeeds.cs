/// <summary>
/// Speeds of an animator's states, so that each lasts as long as the gun's table says, times the attack speed. What a state's speed is
/// at attack speed 1 is settled when it is first needed.
/// </summary>
public sealed class StandardSpeeds
{
    readonly Dictionary<string, float> m_StdAnimSpeedDict = new(8);
    float m_AnimSpeed = 1;

    /// <summary>Both times in the same unit.</summary>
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
