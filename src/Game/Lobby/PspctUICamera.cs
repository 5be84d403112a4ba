using static MainUISubView;

/// <summary>
/// The view into the lobby's room: it turns towards a side page when that is pulled, and back home. What it sees hangs below its object.
/// </summary>
public sealed class PspctUICamera : Component
{
    const int Layer = 1;

    MainUIType m_lastPulledSubView;

    /// <summary>The camera that the lobby's figures are seen by.</summary>
    public static Camera CameraInstance => WorldRoot.Instance.UICamera;

    protected override void Awake()
    {
        App.EventManager.Add("MainUI:PullSideView", OnPull);
        App.EventManager.Add("MainUI:PushSideView", OnPush);
    }

    protected override void OnDestroy()
    {
        App.EventManager.Remove("MainUI:PullSideView", OnPull);
        App.EventManager.Remove("MainUI:PushSideView", OnPush);
    }

    /// <summary>Between two side pages the room is covered, so there is nothing to turn.</summary>
    void OnPull(object?[] args)
    {
        var pulled = (MainUIType)args[0]!;
        if (m_lastPulledSubView == MainUIType.None) this.PlayState("CameraSidePull" + pulled, Layer);
        m_lastPulledSubView = pulled;
    }

    void OnPush(object?[] args)
    {
        if (args[0] is not MainUIType pushed || pushed != m_lastPulledSubView) return;
        if (args.ElementAtOrDefault(1) is MainUIType next && next is not (MainUIType.None or MainUIType.Home)) return;
        this.PlayState("CameraSidePush" + pushed, Layer);
        m_lastPulledSubView = MainUIType.None;
    }
}
