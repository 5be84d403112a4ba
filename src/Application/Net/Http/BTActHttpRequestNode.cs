/// <summary>
/// A behaviour-tree action that calls one method of the game server, then succeeds or fails once. The next run calls the method again. The data of
/// the answer is in the holders.
/// </summary>
[Serializable]
public sealed class BTActHttpRequestNode : BTActionNode
{
    /// <summary>The name of the server's method.</summary>
    public string m_Request = "";

    readonly JsonMap? m_Data;
    NodeResultType m_Result = NodeResultType.kRunning;
    bool m_IsRequesting;

    public BTActHttpRequestNode() { }

    public BTActHttpRequestNode(string request, JsonMap? data = null) => (m_Request, m_Data) = (request, data);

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

public class BTActHttpRequest : BTNodeBehaviour<BTActHttpRequestNode>;
