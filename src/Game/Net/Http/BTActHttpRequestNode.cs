/// <summary>Asks the game server for one method and answers once how it went; the next run asks again. The answer itself is in the holders.</summary>
public sealed class BTActHttpRequestNode(string m_Request = "", JsonMap? m_Data = null) : BTActionNode
{
    NodeResultType m_Result = NodeResultType.kRunning;
    bool m_IsRequesting;

    public override NodeResultType Execute(object?[] objects)
    {
        if (!m_IsRequesting)
        {
            m_IsRequesting = true;
            m_Result = NodeResultType.kRunning;
            App.GameHttpManager.PostRequestAsync(m_Request, m_Data, HttpPriority.High)
                .Then(_ => m_Result = NodeResultType.kSuccess)
                .Catch(_ => m_Result = NodeResultType.kFail);
        }
        else if (m_Result != NodeResultType.kRunning) m_IsRequesting = false;
        return m_Result;
    }
}
