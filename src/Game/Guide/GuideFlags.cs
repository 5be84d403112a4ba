/// <summary>Makes its object findable for the tutorial.</summary>
public sealed partial class GuideFlag : Component
{
    public string m_GuideKey = "";

    public void SetKey(string key) => m_GuideKey = key;
}

/// <summary>A hint on an object that doesn't hold the player up.</summary>
public sealed partial class WeakGuideFlag : Component
{
    public string m_GuideServerId = "";

    public void SetKey(string serverId) => m_GuideServerId = serverId;
}
