using System.Collections;

/// <summary>
/// Base of the launcher's steps. <see cref="Execute"/> starts a step that is new or has failed, and says whether it still runs or has succeeded. Most
/// steps only override <see cref="Begin"/> and report their result later.
/// </summary>
public abstract class BTActLaunNode : BTNode
{
    /// <summary>
    /// For how many seconds a step tries again before the player is asked. Servers that start together with the game are ready by then.
    /// </summary>
    const float Patience = 2;

    protected readonly Hearing m_Hearing = new();
    protected LauncherUI m_LauncerUI = null!;
    protected NodeResultType m_ResultType = NodeResultType.kFail;
    int m_Begun;

    /// <summary>When the step was first tried. Null after a success, or after the player was asked whether to try again.</summary>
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

    /// <summary>Starts the step's work. If it throws because a file is missing, damaged or can't be written, the launch ends.</summary>
    protected virtual void Begin() { }

    protected void Succeed()
    {
        m_Since = null;
        m_ResultType = NodeResultType.kSuccess;
    }

    /// <summary>Starts the step again after a second. When that hasn't helped for a while, asks the player whether to try again.</summary>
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

    /// <summary>
    /// Asks the player whether to try again. Doesn't ask if the launch has gone to another step meanwhile, because that step may be asking something
    /// itself.
    /// </summary>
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
