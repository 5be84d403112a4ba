public class BTActBattleWaitSecNode : BTActionNode
{
    const int NotStarted = -1;

    public float m_Sec = 1;

    /// <summary>Waits for a random time between <see cref="m_Sec"/> and <see cref="m_SecMax"/>.</summary>
    public bool m_RandomBetween;
    public float m_SecMax = 2;

    int m_EndFrame = NotStarted;

    public BTActBattleWaitSecNode() { }

    public BTActBattleWaitSecNode(float sec) => m_Sec = sec;

    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        if (m_EndFrame == NotStarted)
        {
            float seconds = m_RandomBetween ? world.Random.NextFloat(m_Sec, m_SecMax) : m_Sec;
            m_EndFrame = world.FrameId + world.Ms2Frame((int)(float)(seconds * 1000f));
        }
        if (m_EndFrame >= world.FrameId) return NodeResultType.kRunning;
        m_EndFrame = NotStarted;
        return NodeResultType.kSuccess;
    }
}
