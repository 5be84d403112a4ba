using static MainUISubView;

/// <summary>
/// The view of the lobby's room. It zooms in when a side page opens, and out again when the home page comes back. For this it moves its object, the
/// parent of everything in the view.
/// </summary>
public sealed class PspctUICamera : Component
{
    const int Layer = 1;

    const float Rise = 0.08f, Fall = 0.02f, Rest = 0.25f;

    MainUIType m_lastPulledSubView;

    /// <summary>1 while the glow grows, 0 while it fades.</summary>
    int m_BloomStatus = 1;

    static Bloom? Glow => CameraInstance.GetComponent<Bloom>();

    /// <summary>The camera that draws the lobby's figures.</summary>
    public static Camera CameraInstance => WorldRoot.Instance.UICamera;

    protected override void Awake()
    {
        LogUtil.Instance?.Log("PspctUICamera Awake==============", Object.Name);
        this.HearAlsoHidden("MainUI:PullSideView", OnPull);
        this.HearAlsoHidden("MainUI:PushSideView", OnPush);
    }

    /// <summary>Called by the "CameraEquipLevelUp" animation. Makes everything bright flare up and then settle at a gentle glow.</summary>
    public void Bloom()
    {
        if ((int)App.SettingManager.RealGraphic < ConfigConst.GetCommonConfig().graphicBloomOpenLevel || Glow is not { } glow) return;
        (glow.Enabled, glow.BloomScale, m_BloomStatus) = (true, 0, 1);
        StartRoutine(Flare(glow));
    }

    System.Collections.IEnumerator Flare(Bloom glow)
    {
        while (glow.Enabled && (m_BloomStatus == 1 || glow.BloomScale > Rest))
        {
            if (m_BloomStatus == 1 && glow.BloomScale < 1) glow.BloomScale += Rise;
            else (m_BloomStatus, glow.BloomScale) = (0, glow.BloomScale - Fall);
            yield return null;
        }
    }

    public void DisBloom()
    {
        if (Glow is { } glow) (glow.Enabled, glow.BloomScale) = (false, 0);
    }

    /// <summary>Zooms in, except between two side pages: the room is covered then.</summary>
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
