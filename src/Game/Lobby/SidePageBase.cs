/// <summary>A panel of the lobby that waits one screen to the right and slides in when its tab is picked.</summary>
public abstract class SidePageBase : Component
{
    /// <summary>While it's pulled: nothing can be done any more on a page that slides out, nor on one that a fight has swept away.</summary>
    protected readonly Hearing m_Hearing = new();

    /// <summary>False from the moment in which the page begins to leave.</summary>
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

    /// <summary>Also hides a toast about the page before, for example about a locked button.</summary>
    public virtual void Pull()
    {
        CanBePressed = true;
        App.GameUIManager.HideToast();
        GetComponent<Animator>()?.Play("Pull");
    }

    /// <summary>What a toast said of this page would puzzle on the next.</summary>
    public virtual void Push()
    {
        CanBePressed = false;
        m_Hearing.End();
        App.GameUIManager.HideToast();
        GetComponent<Animator>()?.Play(AnotherFollows ? "GiveWay" : "Push");
    }

    /// <summary>While it is pushed: another side page comes, not the home view.</summary>
    protected bool AnotherFollows =>
        Object.GetComponentInParent<MainUISubView>()?.NextViewType is not (null or MainUISubView.MainUIType.Home or MainUISubView.MainUIType.None);

    /// <summary>Called by the end of the "Pull" clip.</summary>
    public virtual void OnPulled() => App.EventManager.Fire("MainUI:SideViewPulled");

    /// <summary>Called by the end of the "Push" clip.</summary>
    public virtual void OnPushed() => App.EventManager.Fire("MainUI:SideViewPushed");
}
