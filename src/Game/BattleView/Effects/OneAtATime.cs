/// <summary>Lets one effect through at a time: the words of a fast gun would lie over each other and over the numbers, its flashes flicker.</summary>
public sealed class OneAtATime(float seconds)
{
    float m_Until;

    /// <summary>The one shown last, which may be back in its pool.</summary>
    public SceneObject? Last { get; set; }

    public bool IsShown => Time.Now < m_Until;

    public bool MayShow()
    {
        if (IsShown) return false;
        m_Until = Time.Now + seconds;
        return true;
    }
}
