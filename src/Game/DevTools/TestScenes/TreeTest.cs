using Component = Engine.Component;

/// <summary>A button that starts the behaviour trees which wait for it.</summary>
public sealed class TreeTest : Component
{
    public void Go() => App.EventManager.Fire("Tree:Go");
}

/// <summary>Counts how often an event comes, and lights up for a moment each time.</summary>
public sealed class EventLamp : Component
{
    const float Seconds = 0.3f;

    public string m_Event = "";
    public SceneObject m_Light = null!;
    public Label m_Count = null!;

    int m_Times;
    float m_Until;

    protected override void Awake() => this.HearAlsoHidden(m_Event, OnEvent);

    protected override void Update() => m_Light.SetActive(Time.Now < m_Until);

    void OnEvent(object?[] args)
    {
        m_Count.Text = FormattableString.Invariant($"{++m_Times}");
        m_Until = Time.Now + Seconds;
    }
}
