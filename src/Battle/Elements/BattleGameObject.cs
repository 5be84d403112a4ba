namespace Kx.Battle;

/// <summary>Whether the element is in play, and since when.</summary>
public class BattleGameObject
{
    bool m_Active, m_Awake;
    float m_ActiveTime;

    public bool Active => m_Active;

    /// <summary>When the element came into play, in seconds since the start of the fight.</summary>
    public float ActiveTime => m_ActiveTime;

    public void SetActive(BattleModel world, bool active)
    {
        m_Active = active;
        if (active && !m_Awake) AwakeObject(world);
    }

    public void AwakeObject(BattleModel world)
    {
        m_ActiveTime = world.FrameId * BattleModel.m_LogicFrameTime / 1000f;
        m_Awake = true;
    }
}
