using static MainUISubView;

/// <summary>One tab of the lobby. The "Click" animation calls the tab's action.</summary>
public sealed class MainButtonAnim : Component
{
    /// <summary>Seconds after a tap until the screen takes touches again, even if another animation has cut off "Click".</summary>
    const float LongestClick = 0.1f;

    public MainUIType TabType;
    public int Index;

    /// <summary>Held from a tap until the tab's action runs, because another button that is pressed in between would open a page over the side page.</summary>
    readonly TouchLock m_Touch = new();

    public bool Selected { get; set; }

    /// <summary>What the tab does. The argument is the tab's object.</summary>
    public Action<SceneObject>? OnAction { get; set; }

    public bool IsUnlocked => GetComponent<LevelUnlockTarget>()?.Unlock ?? true;

    Animator? Animator => GetComponent<Animator>();

    protected override void OnEnable()
    {
        this.Hear(GetComponent<QOButton>()!, OnPointer);
        this.Hear("Main:LevelUpdate", LevelUpate);
        RefreshLockState();
    }

    protected override void OnDisable() => m_Touch.Free();

    void OnPointer(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerClick) OnClick();
    }

    /// <summary>Does the same as a tap by the player.</summary>
    public void OnClick()
    {
        if (IsUnlocked)
        {
            Selected = true;
            Animator?.Play("Click");
            m_Touch.Take();
            this.After(LongestClick, m_Touch.Free);
            return;
        }
        OnAction?.Invoke(Object);
        Animator?.Play("LockClick");
    }

    /// <summary>Called by the "Click" animation.</summary>
    public void OnClickCall()
    {
        m_Touch.Free();
        GetComponent<QOButton>()!.Enabled = true;
        OnAction?.Invoke(Object);
    }

    public void RefreshLockState()
    {
        if (TabType != MainUIType.Home) Animator?.Play(IsUnlocked ? "ButtonDown" : "Lock");
    }

    void LevelUpate(object?[] args)
    {
        if (GetComponent<LevelUnlockTarget>() is { } target
            && target.UnlockLevel == App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel)
            Animator?.Play("ButtonUnlock");
    }
}

/// <summary>Reports clicks on its object, such as a page's background.</summary>
public sealed class MainBgPointer : Component, IPointerClick
{
    public event Action? ClickAction;

    public void OnPointerClick(PointerEvent e)
    {
        LogUtil.Instance?.Log("MainBgPointer OnPointerClick ");
        ClickAction?.Invoke();
    }
}
