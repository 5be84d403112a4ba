/// <summary>Lets one effect through at a time: the words of a fast gun would lie over each other and over the numbers, its flashes flicker.</summary>
public sealed class OneAtATime(float seconds)
{
    float m_Until;

    /// <summary>The one shown last, which may be back in its pool.</summary>
    public SceneObject? Last { get; set; }

    public bool MayShow()
    {
        if (Time.Now < m_Until) return false;
        m_Until = Time.Now + seconds;
        return true;
    }
}
