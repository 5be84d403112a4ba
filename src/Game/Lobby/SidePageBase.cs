/// <summary>A page of the lobby that waits one screen to the right and slides in when the player picks its tab.</summary>
public abstract class SidePageBase : Component
{
    /// <summary>
    /// The page's event handlers. They end when the page begins to slide out, or when a fight has destroyed it, because it mustn't react any more.
    /// </summary>
    protected readonly Hearing m_Hearing = new();

    /// <summary>Whether the page reacts to touches. False as soon as it begins to slide out.</summary>
    protected bool CanBePressed { set => Object.GetOrAddComponent<CanvasGroup>().Interactable = value; }

    protected override void Awake() => OnAwake();

    protected override void OnDestroy() => m_Hearing.End();

    protected abstract void OnAwake();

    protected override void Start()
    {
        var canvas = App.GameobjectFind.Find("Canvas")?.GetComponent<Canvas>();
        if (canvas == null) SceneObject.Destroy(Object);
        else Transform.LocalPosition = new(canvas.ReferenceSize.X, 0, 0);
    }

    /// <summary>Slides the page in. Also hides a toast about the page before, for example about a locked button.</summary>
    public virtual void Pull()
    {
        CanBePressed = true;
        App.GameUIManager.HideToast();
        GetComponent<Animator>()?.Play("Pull");
    }

    /// <summary>Slides the page out. Also hides a toast about this page, because it would make no sense on the next page.</summary>
    public virtual void Push()
    {
        CanBePressed = false;
        m_Hearing.End();
        App.GameUIManager.HideToast();
        GetComponent<Animator>()?.Play(AnotherFollows ? "GiveWay" : "Push");
    }

    /// <summary>Whether another side page follows, and not the home view. Only valid while this page slides out.</summary>
    protected bool AnotherFollows =>
        Object.GetComponentInParent<MainUISubView>()?.NextViewType is not (null or MainUISubView.MainUIType.Home or MainUISubView.MainUIType.None);

    /// <summary>Called by the end of the "Pull" clip.</summary>
    public virtual void OnPulled() => App.EventManager.Fire("MainUI:SideViewPulled");

    /// <summary>Called by the end of the clips "Push" and "GiveWay".</summary>
    public virtual void OnPushed() => App.EventManager.Fire("MainUI:SideViewPushed");
}
