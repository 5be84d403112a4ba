/// <summary>Lets one word through at a time: those of a fast gun would lie over each other and over the numbers.</summary>
public sealed class OneWord(float seconds)
{
    float m_Until;

    public bool IsShown => Time.Now < m_Until;

    public bool MayShow()
    {
        if (IsShown) return false;
        m_Until = Time.Now + seconds;
        return true;
    }
}
