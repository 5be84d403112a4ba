public enum RedPointViewType { kNormal = 0, kNumber = 1, kExclamationMark = 2 }

/// <summary>
/// Shows a badge on a button while its count is at least 1, but not while the button is locked or the page <c>m_NeedHideUI</c> is open.
/// </summary>
public class RedPointView : Component
{
    const string NoPage = "none_vtq";

    public RedPointConst m_RedPointConst;
    public RedPointViewType m_RedPointViewType;
    public SceneObject? m_RedPointObj;

    /// <summary>The lock of the button on which the badge stands. If the template sets none, the parents are searched for it at the start.</summary>
    public LevelUnlockTarget? m_Unlock;

    /// <summary>While this page or sub-view is open the badge is hidden.</summary>
    public string m_NeedHideUI = NoPage;

    /// <summary>Whether the badge waits for a change of its count instead of showing at the start.</summary>
    public bool m_EnableClose;
    public string m_ServerId = "";

    [NonSerialized] RedPointData? m_RedPointData;
    [NonSerialized] bool m_NeedHide, m_Listens, m_Started;

    public string serverId { get => m_ServerId; set => m_ServerId = value; }

    protected override void OnEnable()
    {
        if (m_NeedHideUI != NoPage && !m_Listens) Listen();
        if (!m_Started) return;
        Find();
        if (m_RedPointData != null && !m_EnableClose) RedPointChange();
    }

    protected override void Start()
    {
        m_RedPointObj?.SetActive(false);
        m_Unlock ??= Object.GetComponentInParent<LevelUnlockTarget>();
        if (m_Unlock != null) this.HearAlsoHidden("Main:LevelUpdate", LevelUpdate);
        this.After(0, Begin);
    }

    /// <summary>
    /// Called at the end of the view's first frame, because objects that start in the same frame may still change the badge's count. The view may be
    /// hidden by then.
    /// </summary>
    void Begin()
    {
        m_Started = true;
        var badges = App.RedPointManager;
        badges.Registered += Find;
        WhenDestroyed(() => badges.Registered -= Find);
        Find();
        if (!m_EnableClose) SetRedPointView();
    }

    /// <summary>Looks for the badge's data, which is made only when the badge's count is set for the first time.</summary>
    void Find()
    {
        if (m_RedPointData != null) return;
        m_RedPointData = App.RedPointManager.GetRedPointData(m_RedPointConst, m_ServerId);
        if (m_RedPointData is not { } data) return;
        data.redPointChangeFunc += RedPointChange;
        WhenDestroyed(() => data.redPointChangeFunc -= RedPointChange);
    }

    void LevelUpdate(object?[] args)
    {
        if (m_RedPointData != null) SetRedPointView();
    }

    public void RedPointChange()
    {
        if (m_RedPointData is { pointNum: > 0 }) SetRedPointView();
        else m_RedPointObj?.SetActive(false);
    }

    public void SetRedPointView()
    {
        if (!m_RedPointObj.Alive()) return;
        if (m_RedPointData == null) LogUtil.Instance?.Warn("name:", Object.Name);
        else if (m_RedPointData.pointNum < 1 || m_NeedHide || m_Unlock is { Unlock: false }) m_RedPointObj.SetActive(false);
        else
        {
            m_RedPointObj.SetActive(true);
            if (m_RedPointViewType == RedPointViewType.kNumber) m_RedPointObj.GetComponent<RedDotNumberView>()?.SetData(m_RedPointData.pointNum);
        }
    }

    void Hide(object?[] args) => PageNotice(args, true);

    void Show(object?[] args) => PageNotice(args, false);

    void PageNotice(object?[] args, bool hide)
    {
        if (args.Length == 0 || args[0] as string != m_NeedHideUI) return;
        m_NeedHide = hide;
        if (m_RedPointData != null) SetRedPointView();
    }

    void Listen()
    {
        m_Listens = true;
        foreach (string name in new[] { "Gb:GuideBOpenPage", "Gb:GuideOpenSubView" }) this.HearAlsoHidden(name, Hide);
        foreach (string name in new[] { "Gb:GuideBClosePage", "Gb:GuideClosePage", "Gb:GuideCloseSubView" }) this.HearAlsoHidden(name, Show);
    }
}

/// <summary>The number on a badge.</summary>
public class RedDotNumberView : Component
{
    public Label m_NumTxt = null!;

    public void SetData(int number) => m_NumTxt.Text = number.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
