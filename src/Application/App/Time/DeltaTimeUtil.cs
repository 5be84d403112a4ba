using EngineTime = Engine.Time;

/// <summary>Frame statistics: the average frame length since the last <see cref="Clear"/>, and the frame rate over each real second.</summary>
public class DeltaTimeUtil : HashObject
{
    const float m_UpdateInterval = 1;

    float m_DeltaTime;
    long m_FrameCount;
    float m_StartTime = EngineTime.Now, m_EndTime = EngineTime.Now;
    int m_FrameRate = EngineTime.TargetFrameRate;
    float m_LastInterval = EngineTime.RealNow;
    int m_Frames;

    public int FrameRate => m_FrameRate;

    /// <summary>The average length of a frame since the last <see cref="Clear"/>, in game seconds.</summary>
    public float DeltaTime
    {
        get
        {
            if (m_EndTime == EngineTime.Now) return m_DeltaTime;
            m_EndTime = EngineTime.Now;
            return m_DeltaTime = (m_EndTime - m_StartTime) / m_FrameCount;
        }
    }

    public void Update()
    {
        m_FrameCount++;
        m_Frames++;
        if (EngineTime.RealNow <= m_LastInterval + m_UpdateInterval) return;
        m_FrameRate = (int)MathF.Ceiling(m_Frames / (EngineTime.RealNow - m_LastInterval));
        m_Frames = 0;
        m_LastInterval = EngineTime.RealNow;
    }

    public void Clear()
    {
        m_FrameCount = 0;
        m_StartTime = m_EndTime = EngineTime.Now;
        m_DeltaTime = EngineTime.Delta;
    }
}
