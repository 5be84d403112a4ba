/// <summary>A bubble beside the rank button that tells at which level the season opens.</summary>
public sealed class MainRankLockView : Component
{
    const float ShowTime = 2;

    public Label m_Text1 = null!, m_Text2 = null!;

    float m_HideTimer;
    bool m_Show;

    QOAnimator Moves => GetComponent<QOAnimator>()!;

    /// <summary>From now on a press on another button closes the bubble, because that button's message may come in the same place.</summary>
    protected override void OnEnable()
    {
        this.Hear("Bt:PointerState", OnButton);
        App.EventManager.Fire(ChatScreen.PlaceTaken, 1);
    }

    void OnButton(object?[] args)
    {
        if (m_Show && args.ElementAtOrDefault(1) as string != Rect.Parent!.Object.Name) m_HideTimer = 0;
    }

    /// <summary>Shows the bubble. If it is already open, it only stays longer.</summary>
    public void Show(int unlockLevel)
    {
        App.GameUIManager.HideToast();
        App.AudioPlayer.PlaySound("game_denied.ogg");
        Object.SetActive(true);
        m_Text1.SetKey("reputation_lock_level_hit1");
        m_Text2.SetKey("reputation_lock_level_hit2", unlockLevel);
        bool opens = !m_Show;
        m_HideTimer = ShowTime;
        m_Show = true;   // must come first: Play ends a closing animation that still runs, and that would hide the bubble
        if (opens) Moves.Play("TextDialogOpen");
    }

    protected override void OnDisable()
    {
        m_Show = false;
        App.EventManager.Fire(ChatScreen.PlaceTaken, -1);
    }

    protected override void Update()
    {
        if (!m_Show || (m_HideTimer -= Time.Delta) >= 0) return;
        m_Show = false;
        Moves.PlayAndOnComplete("TextDialogClose", () => Object.SetActive(m_Show));
    }
}
