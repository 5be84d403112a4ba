/// <summary>The hand with which guides and hints point at something.</summary>
public sealed class GuideHandView : Component
{
    public const string Path = Assets.Root + "UserGuide/GuideHand.prefab";

    /// <summary>The parent of the hand's picture.</summary>
    public UiRect m_Arm = null!;

    QOAnimator m_QOAnimator = null!;
    Action? m_HideCb;

    protected override void Awake()
    {
        m_QOAnimator = GetComponent<QOAnimator>()!;
        m_QOAnimator.OnComplete += state =>
        {
            if (state.IsName("GuideHandDisappear")) m_HideCb?.Invoke();
        };
    }

    /// <summary>Moves the hand so that its finger ends at this distance from the target instead of on it.</summary>
    public void StandOff(float distance) => m_Arm.AnchoredPosition = distance * Vector2.Normalize(new(26, -56));

    public void Show() => m_QOAnimator.Play("GuideHandAppear");

    public void Hide(Action? callback)
    {
        m_HideCb = callback;
        m_QOAnimator.Animator.SetBool("HandDisappear", true);
        m_QOAnimator.Animator.SetTrigger("HandDisappear");
    }
}

/// <summary>Tells the guides that its object has appeared. Pages call <see cref="ShowFinish"/> when the object has stopped moving.</summary>
public sealed class GuideTargetShowed : Component
{
    public string m_GuideKey = "";

    public void ShowFinish() => App.EventManager.Fire("Gb:GuideShowTarget", m_GuideKey);
}

/// <summary>Shows a hand on a button of the lobby for a moment, when a task sends the player to it.</summary>
public sealed class TaskGuideView : Component
{
    enum HandState { kHide, kShow }

    const float m_HideTime = 3;

    /// <summary>The name that tasks use for the button, such as "FightBtn".</summary>
    public string m_TaskGuideName = "";

    SceneObject? m_GuideGameobject;
    float m_HideTimer;
    HandState m_HandState;

    protected override void OnEnable() => this.Hear("Gb:TaskGuide", TaskGuide);

    protected override void OnDisable() => DestroyHand();

    void DestroyHand()
    {
        SceneObject.Destroy(m_GuideGameobject);
        m_GuideGameobject = null;
        m_HandState = HandState.kHide;
    }

    void TaskGuide(object?[] args)
    {
        if (args.Length == 0 || args[0] as string != m_TaskGuideName) return;
        DestroyHand();
        m_GuideGameobject = App.GameResManager.GetInstGameObject(GuideHandView.Path)!;
        m_GuideGameobject.Transform.SetParent(Transform, keepWorld: false);
        m_GuideGameobject.Transform.Position = GuidePlaces.CenterOf(Rect);
        m_GuideGameobject.GetComponent<GuideHandView>()!.Show();
        (m_HideTimer, m_HandState) = (m_HideTime, HandState.kShow);
    }

    protected override void Update()
    {
        if (m_HandState == HandState.kHide || (m_HideTimer -= Time.Delta) >= 0) return;
        m_HandState = HandState.kHide;
        m_GuideGameobject.OrNull()?.GetComponent<GuideHandView>()!.Hide(DestroyHand);
    }
}
