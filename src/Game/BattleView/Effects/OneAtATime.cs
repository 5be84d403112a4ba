/// <summary>
/// Lets through one effect at a time. Otherwise the words of a fast gun would lie over each other and over the numbers, and the opponent would
/// flicker when it hits him.
/// </summary>
public sealed class OneAtATime(float seconds)
{
    float m_Until;

    /// <summary>The effect that was shown last. It may be back in its pool.</summary>
    public SceneObject? Last { get; set; }

    public bool MayShow()
    {
        if (Time.Now < m_Until) return false;
        m_Until = Time.Now + seconds;
        return true;
    }
}
