using System.Collections;

/// <summary>
/// A launch step. Its result says: failed, so start it (again); running; or success. Most steps only say how they begin, and settle the result later.
/// </summary>
public abstract class BTActLaunNode : BTNode
{
    /// <summary>Seconds in which servers that begin together with the game are there.</summary>
    const float Patience = 2;

    protected readonly Hearing m_Hearing = new();
    protected LauncherUI m_LauncerUI = null!;
    protected NodeResultType m_ResultType = NodeResultType.kFail;
    int m_Begun;

    /// <summary>The first try since it last went well, or since the player was asked.</summary>
    float? m_Since;

    public override BTNodeType NodeType => BTNodeType.kAction;

    public virtual void InitData(LauncherUI launcherUI)
    {
        m_LauncerUI = launcherUI;
        m_ResultType = NodeResultType.kFail;
    }

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_ResultType == NodeResultType.kFail)
        {
            m_ResultType = NodeResultType.kRunning;
            m_Begun++;
            m_Since ??= Time.Now;
            try
            {
                Begin();
            }
            catch (Exception e) when (e is IOException or FormatException or UnauthorizedAccessException or System.Text.Json.JsonException or System.Xml.XmlException)
            {
                LogUtil.Error("the launch can't go on:", e.Message);
                m_LauncerUI.TellBroken(e);
            }
        }
        return m_ResultType;
    }

    /// <summary>Files of the package that are missing or damaged end the launch here.</summary>
    protected virtual void Begin() { }

    protected void Succeed()
    {
        m_Since = null;
        m_ResultType = NodeResultType.kSuccess;
    }

    /// <summary>Starts the step anew after a moment. When that hasn't helped for a while, the player decides whether to go on.</summary>
    protected void TryAgain()
    {
        if (m_ResultType != NodeResultType.kRunning) return;
        if (Time.Now - m_Since < Patience) App.Instance.StartRoutine(TryLater(m_Begun));
        else
        {
            m_Since = null;
            AskRetry(() => m_ResultType = NodeResultType.kFail);
        }
    }

    /// <summary>Not when the launch has gone elsewhere meanwhile: it would take the place of what is asked there, and its answer would lead nowhere.</summary>
    protected void AskRetry(Action again)
    {
        if (m_ResultType == NodeResultType.kRunning) m_LauncerUI.AskRetry(again);
    }

    IEnumerator TryLater(int begun)
    {
        yield return new WaitRealSeconds(1);
        if (begun == m_Begun && m_ResultType == NodeResultType.kRunning) m_ResultType = NodeResultType.kFail;
    }

    public virtual void Reset() => m_ResultType = NodeResultType.kFail;

    public override void Recycle()
    {
        m_Hearing.End();
        m_LauncerUI = null!;
        m_ResultType = NodeResultType.kFail;
    }
}
