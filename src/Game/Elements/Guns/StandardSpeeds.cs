/// <summary>
/// Speeds of an animator's states, so that each lasts as long as the gun's table says, times the attack speed. What a state's speed is
/// at attack speed 1 is settled when it is first needed.
/// </summary>
public sealed class StandardSpeeds
{
    readonly Dictionary<string, float> _standard = new(8);

    public float AttackSpeed { get; private set; } = 1;

    /// <summary>Both times in the same unit.</summary>
    public float TryAdd(Animator animator, string parameter, float animTime, float configTime)
    {
        if (_standard.TryGetValue(parameter, out float known)) return known;
        float speed = configTime > 0 ? animTime / configTime : 1;
        _standard[parameter] = speed;
        animator.SetFloat(parameter, speed * AttackSpeed);
        return speed;
    }

    public void SetAttackSpeed(Animator animator, float speed)
    {
        if (speed == AttackSpeed) return;
        AttackSpeed = speed;
        foreach (var (parameter, standard) in _standard) animator.SetFloat(parameter, standard * speed);
    }
}
