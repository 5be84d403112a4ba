/// <summary>Waits some game seconds, and does so again each time it is run.</summary>
[Serializable]
public class BTActWaitSecNode : BTActionNode
{
    const float Idle = -1;

    public float m_Sec = 1;
    public bool m_RandomBetween;
    public float m_SecMax = 2;

    float m_StartTime = Idle, m_WaitSec = 1;

    public BTActWaitSecNode() { }

    public BTActWaitSecNode(float sec) => m_Sec = sec;

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_StartTime == Idle)
        {
            m_StartTime = Time.Now;
            m_WaitSec = m_RandomBetween ? Chance.Range(m_Sec, m_SecMax) : m_Sec;
        }
        if (Time.Now - m_StartTime < m_WaitSec) return NodeResultType.kRunning;
        m_StartTime = Idle;
        return NodeResultType.kSuccess;
    }
}

/// <summary>
/// Waits for an event, but only once: if the node is run again afterwards, it never ends. A node made in code listens at once, one from a template
/// from its first tick on.
/// </summary>
[Serializable]
public class BTActWaitEventNode : BTActionNode
{
    public string m_Event = "";

    readonly Hearing m_Hearing = new();
    bool m_Listens, m_Come;

    public BTActWaitEventNode() { }

    public BTActWaitEventNode(string eventName)
    {
        m_Event = eventName;
        Listen();
    }

    public override NodeResultType Execute(object?[] objects)
    {
        if (!m_Listens) Listen();
        if (!m_Come) return NodeResultType.kRunning;
        m_Come = false;
        m_Hearing.End();
        return NodeResultType.kSuccess;
    }

    void Listen()
    {
        m_Listens = true;
        m_Hearing.Hear(m_Event, _ => m_Come = true);
    }
}

/// <summary>Waits until a promise resolves. If the promise is rejected, the node waits for ever.</summary>
public class BTActCustomWaitNode(Func<Promise> action) : BTActionNode
{
    NodeResultType m_Result = NodeResultType.kFail;
    bool m_isInvoked;

    public override NodeResultType Execute(object?[] objects)
    {
        if (!m_isInvoked)
        {
            m_isInvoked = true;
            m_Result = NodeResultType.kRunning;
            action().Then(() => { m_Result = NodeResultType.kSuccess; });
        }
        else if (m_Result != NodeResultType.kRunning) m_isInvoked = false;
        return m_Result;
    }
}
