using QoCore.Dc;

namespace Kx.Guide;

/// <summary>Runs one guide as a sequence of steps. A guide that the player skips counts as done, too.</summary>
public sealed partial class UserGuideTreeNode : BTNode
{
    NodeResultType m_ResultType = NodeResultType.kFail;
    BTSequence? m_GuideSequence;
    readonly TouchLock m_Touch = new();
    bool m_StartRunning;

    public GuideData GuideData { get; private set; } = null!;

    public bool Running => m_StartRunning;

    public bool IsEnd => GuideData.guideState == GuideState.kEnd;

    /// <summary>
    /// Whether the guide was skipped or given up. The guide that follows it then doesn't start at once, but when its own page opens.
    /// </summary>
    public bool IsSkipped { get; private set; }

    public void AddGuideData(GuideData guideData) => GuideData = guideData;

    /// <summary>Locks touches until the guide runs.</summary>
    public void Start()
    {
        m_StartRunning = false;
        m_Touch.Take();
    }

    public void StartRunning()
    {
        if (m_StartRunning) return;
        m_StartRunning = true;
        App.EventManager.Fire("Gb:GuideStart");
    }

    public override NodeResultType Execute(object?[] objects)
    {
        if (!m_StartRunning) return NodeResultType.kRunning;
        if (m_ResultType == NodeResultType.kFail) Run();
        if (m_ResultType == NodeResultType.kRunning && m_GuideSequence!.Execute([]) == NodeResultType.kSuccess) SetEnd();
        return IsEnd ? NodeResultType.kSuccess : NodeResultType.kRunning;
    }

    void Run()
    {
        m_Touch.Free();
        m_ResultType = NodeResultType.kRunning;
        GuideData.guideState = GuideState.kExecuting;
        m_GuideSequence = new BTSequence();
        foreach (var step in GuideData.steps)
        {
            if (GetGuideStepData(step) is not { } node) continue;
            node.InitData(GuideData, step);
            m_GuideSequence.AddNode(node);
        }
        GuideDc(true);
        LogUtil.Instance?.Log("GuideManager Run:", GuideData.userGuideConfig.serverId);
    }

    public void SkipGuide()
    {
        IsSkipped = true;
        SetEnd();
    }

    void SetEnd()
    {
        if (IsEnd) return;
        m_Touch.Free();
        SaveGuideDataLocal();
        App.GuideManager.SaveGuideDataNet(GuideData.userGuideConfig.serverId);
        GuideDc(false);
        GuideData.guideState = GuideState.kEnd;
        m_StartRunning = false;
        m_ResultType = NodeResultType.kSuccess;
    }

    /// <summary>Remembers on this device that the guide is done, until the server has confirmed it.</summary>
    void SaveGuideDataLocal()
    {
        string id = GuideData.userGuideConfig.serverId;
        UserStorage.SetInt(id, UserStorage.GetInt(id) + 1);
    }

    void GuideDc(bool start)
    {
        var dc = App.DCModel.CreateDcData<UserGuideDCData>();
        dc.SetData(GuideData.userGuideConfig.serverId, start);
        dc.keyword_index = GuideData.userGuideConfig.funnelArray.ToString(System.Globalization.CultureInfo.InvariantCulture);
        App.DCModel.Send<UserGuideDCData>();
    }

    public override void Recycle()
    {
        base.Recycle();
        m_Touch.Free();
        m_StartRunning = IsSkipped = false;
        m_ResultType = NodeResultType.kFail;
        m_GuideSequence?.ClearNode(App.ObjectPool.Destroy);
        m_GuideSequence = null;
    }
}
